using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>
/// What the card of a thing shows: its portrait, taken when somebody first looks, or its sign. An ability has both, since he looks much the same
/// in many of them.
/// </summary>
sealed class Portrait : Picture
{
    static readonly Colour[] grounds =
    [
        .. new uint[] { 0xCFE3DC, 0xF3CDB0, 0xD5DCE4, 0xF2DFA6, 0xE2DACB, 0xD9E2CF, 0xE0DBEA, 0xC9D3D6 }.Select(Colour.FromHex),
    ];

    readonly Icon sign = new("", 96, Palette.Charcoal), skill = new("", 54, Palette.Charcoal);

    public Portrait() : base("", Fit.Cover)
    {
        Add(sign.Centre().Hidden());
        Add(skill.TopLeft(14, 14).Hidden());
    }

    public void Show(GameItem item)
    {
        if (Texture != null || sign.IsShown) return;
        Tint = grounds[item.ID % grounds.Length];
        bool canPose = item.PreviewVariables.PreviewModel != null || item is GameItemAbility or GameItemSkin;
        sign.IsShown = !canPose || Studio.Instance == null;
        if (sign.IsShown)
        {
            sign.Sign = item.ShopVariables.ItemIcon;
            return;
        }
        skill.IsShown = item is GameItemAbility;
        if (skill.IsShown) skill.Sign = item.ShopVariables.ItemIcon;
        (Texture, Tint) = (Studio.Instance!.PictureOf(item, ground: Tint), Palette.Pure);
    }
}
