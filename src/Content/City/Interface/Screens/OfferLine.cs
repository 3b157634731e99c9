using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Something on offer, at the edge of the running game. Only its key asks further; it leaves when nobody wants it.</summary>
sealed class OfferLine : Element
{
    const float Away = 800;                         // units

    readonly Text title = new("", TextStyle.Strong);
    readonly PanelAnimator slide = new(Motion.Across, Away);

    public OfferLine(string name, string about, Action taken) : base(name)
    {
        Line = new Row(12) { slide, new KeyCap(Key.Y), title, new Text(about, TextStyle.Small, Palette.Pure.Fade(0.8f)) }
            .On(Skin.Glass).Padded(18, 0).High(52).BottomRight(0, 0).Clickable(taken, Key.Y).Hidden().Named("Offer");
        Add(Line);
    }

    public Element Line { get; }

    /// <param name="offered">Nothing: it leaves.</param>
    public void Show(string? offered)
    {
        if (offered != null) title.Value = offered;
        if (offered != null == (Line.IsShown && slide.Open)) return;
        slide.Open = offered != null;
        if (offered != null) Line.IsShown = true;
    }
}
