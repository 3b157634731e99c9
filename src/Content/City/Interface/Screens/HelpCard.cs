/*
 * Shows what HelpfullAdsManager currently offers and sends the answer back. Frame compares the
 * offer with the one last drawn, and fills the card or slides it away when they differ. Buttons
 * and keys only tell the manager; the card itself reacts once the manager's offer has changed.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Help for an advert, offered beside the running game. It leaves when its line has run out.</summary>
sealed class HelpCard : Element
{
    const float Width = 640, Height = 60;

    readonly Element sign = new Element("Sign").Sized(132), card;
    readonly Text title = new("", TextStyle.SmallHeading) { IsParagraph = true }, message = new("", ink: Palette.AsphaltLight) { IsParagraph = true };
    /// <summary>
    /// Away is 640 + 100 = 740, more than the width of the card.
    /// </summary>
    readonly PanelAnimator slide = new(Motion.Across, away: Width + 100);
    readonly PaperBar rest = new(Palette.Black);
    /// <summary>
    /// The offer that the card was last told about, or null for none. It keeps Frame from filling
    /// the card anew at each call.
    /// </summary>
    HelpfulAds? shown;

    public HelpCard() : base("Help")
    {
        var no = new Button("NO", static () => Answer(false)) { Key = Key.N }.With(new KeyCap(Key.N)).High(Height).Wide(180);
        no.Add(new BackButton());
        var yes = new Button("5 S ADVERT", static () => Answer(true)) { Key = Key.Y }.With(new KeyCap(Key.Y)).High(Height);
        card = new Element("Card")
        {
            slide,
            new Row(26)
            {
                sign, new Column(4) { title, message, new Space(12), new Row(12) { no, yes } }.Growing(),
            }.Padded(new Sides(26, 26, 30, 32)).FullWidth(),
            rest.High(5).Bottom(10).FullWidth(40, 40),
            new Element("Close") { Key = Key.Enter, Clicked = static _ => Answer(false) }.Sized(0),        // nobody gets an advert by mistake
        }.On(Skin.Floating).In(Palette.Black).Wide(Width).BottomRight(0, 0).Hidden();
        Add(card);
    }

    static void Answer(bool accepted)
    {
        // The keys do nothing while there is no offer.
        if (HelpfullAdsManager.Instance is { Offered: not null } offers) offers.SelectionChoosed(accepted);
    }

    protected override void Frame()
    {
        if (HelpfullAdsManager.Instance is not { } offers) return;
        // Stands before the early return, because the bar must go on shrinking while the offer
        // stays the same.
        rest.Share = offers.Left;
        if (offers.Offered == shown) return;
        shown = offers.Offered;
        // Texts and sign are left as they are, so that the card doesn't go blank while it slides
        // out.
        if (shown == null) slide.Open = false;
        else Fill(shown);
    }

    void Fill(HelpfulAds help)
    {
        (title.Value, message.Value) = (help.Title, help.Message);
        // Without this the signs of earlier offers would pile up in the holder.
        sign.Object.Empty();
        var (picture, ground) = Look(help.HelpType());
        sign.Add(new DrawnSign(picture, 132, ground));
        slide.Open = true;
        // The constructor hides the card; from the first offer on only the slide takes it away.
        card.IsShown = true;
    }

    static (string Sign, Colour Ground) Look(HelpfullAdsType kind) => kind switch
    {
        HelpfullAdsType.Heal => ("health", Palette.Mint),
        HelpfullAdsType.Time => ("time", Palette.Sky),
        HelpfullAdsType.Stamina => ("breath", Palette.Lemon),
        HelpfullAdsType.VehicleRepair => ("repair", Palette.Peach),
        HelpfullAdsType.Ammo => ("ammo", Palette.Sky),
        HelpfullAdsType.Ressurect => ("rescue", Palette.Rose),
        HelpfullAdsType.FreeGems => ("gems", Palette.Mint),
        _ => ("money", Palette.Lemon),
    };
}
