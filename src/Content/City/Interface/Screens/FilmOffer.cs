using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Help for a film, offered at the edge of the running game. Only its key asks further; it leaves when nobody wants it.</summary>
sealed class FilmOffer : Element
{
    const float Away = 800;                         // units

    readonly Text why = new("", TextStyle.Strong);
    readonly PanelAnimator slide = new(Motion.Across, Away);
    readonly Element line;

    public FilmOffer() : base("Film")
    {
        line = new Row(12) { slide, new KeyCap(Key.Y), why, new Text("A film begins on the beach", TextStyle.Small, Palette.Pure.Fade(0.8f)) }
            .On(Skin.Glass).Padded(18, 0).High(52).BottomRight(0, 0).Clickable(static () => HelpfullAdsManager.Instance?.Ask(), Key.Y).Hidden()
            .Named("Offer");
        Add(line);
    }

    protected override void Frame()
    {
        var offered = HelpfullAdsManager.Instance?.Offered;
        if (offered != null) why.Value = offered.Title;
        if (offered != null == (line.IsShown && slide.Open)) return;
        slide.Open = offered != null;
        if (offered != null) line.IsShown = true;
    }
}
