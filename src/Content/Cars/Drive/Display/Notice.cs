using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>A line on dark glass that comes, can be read, and goes.</summary>
sealed class Notice : Row
{
    /// <summary>At the right: something was found.</summary>
    public static Notice Found(string icon, Colour ink, float lasts, params ReadOnlySpan<Element> words)
    {
        var notice = new Notice(new Icon(icon, 34, ink), words);
        notice.Add(new ElementTween(Motion.Across, 60, 0, 0.3f) { Ease = Ease.OutQuint });
        return notice.Going(lasts);
    }

    /// <summary>In the middle: what the driver must know now.</summary>
    public static Notice Warning(string icon, Colour disc, params ReadOnlySpan<Element> words)
    {
        var notice = new Notice(Disc(icon, disc), words);
        notice.Add(new ElementTween(Motion.Up, 40, 0, 0.3f) { Ease = Ease.OutQuint });
        return notice.Top(-5);
    }

    /// <summary>At the right: a sign by the road.</summary>
    public static Notice Sign(string icon, Colour disc, params ReadOnlySpan<Element> words)
    {
        var notice = new Notice(Disc(icon, disc), words);
        notice.Add(new ElementTween(Motion.Across, 60, 0, 0.3f) { Ease = Ease.OutQuint });
        return notice;
    }

    static Element Disc(string icon, Colour colour) => new Element("Disc") { new Icon(icon, 32).Centre() }.On(new Skin(99, colour)).Sized(54);

    Notice(Element picture, ReadOnlySpan<Element> words) : base(18)
    {
        this.On(Skin.Glass).Padded(new(18, 16, 26, 16)).Hidden();
        Add(picture);
        Add(words);
    }

    Notice Going(float after)
    {
        Add(new ElementTween(Motion.CrossAlpha, 1, 0, 0.4f) { Delay = after, HidesAfterwards = true });
        return this;
    }
}
