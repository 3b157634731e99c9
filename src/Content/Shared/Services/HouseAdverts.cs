using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Adverts of our own, for as long as no service brings others.</summary>
public static class HouseAdverts
{
    public static SceneObject Build()
    {
        var advert = new HouseAdvert();
        return new("Adverts")
        {
            new AdHolder(), new LocalAdverts { View = advert.View }, new CallBackMethodCall(),
            new Canvas("Canvas", order: 100) { new Element("Views") { advert }.Fill() },
        };
    }
}
