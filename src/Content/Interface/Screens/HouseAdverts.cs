/*
 * Builds the advert page, hidden at first, together with the components that run it. LocalAdverts,
 * the clock and the close button all work on the same OfflineAdsFullscreen, which in turn holds
 * the button.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Adverts of the city's own shops, for as long as no service brings others.</summary>
public static class HouseAdverts
{
    public static SceneObject Build()
    {
        // View and button need each other: the button is made first for the view to hold, and gets
        // its click once the view exists.
        var close = Button.Round("close").TopRight(56, 48).Hidden();
        var left = new Text("", TextStyle.Strong);
        var view = new OfflineAdsFullscreen { CloseButton = close };
        close.Clicked = _ => view.CloseButtonClick();
        close.Add(new BackButton());
        // Countdown and close button share one corner. AdvertClock makes the "Left" tag
        // transparent when time is up, which leaves the place to the button.
        var page = new Panel("Video")
        {
            new Picture("arrows") { Ratio = 100f / 110, Tint = Palette.Pure.Fade(0.34f) }.Wide(820).Centre(),
            new Column(14)
            {
                new Icon("shop", 120), new Text("Corner Supply", TextStyle.Giant) { Side = 0.5f }, new Text("You came in for one thing.", TextStyle.Heading) { Side = 0.5f },
            }.Aligned(0, 0.5f).Centre(),
            new Element("Left") { left.Centre() }.On(Skin.Tag).In(Palette.Pure).Sized(64).TopRight(56, 48),
            close,
            view,
            new AdvertClock { View = view, Words = left },
            new FreeCursor(),
        }.On(new Skin(0, Palette.Amber)).Hidden();
        return new("Adverts")
        {
            new AdHolder(), new LocalAdverts { View = view }, new CallBackMethodCall(),
            new Canvas("Canvas", order: 100) { new Element("Views") { page }.Fill() },
        };
    }
}
