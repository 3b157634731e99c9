using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>A card that offers its place for sale. Only the one in the middle does; the others come there first.</summary>
public sealed class MapButton : Component
{
    public MainGarageManager mgm = null!;

    protected override void Created() => Object.Get<Element>().Clicked += _ => Offer();

    void Offer()
    {
        var keeper = Object.Get<MapKeeper>();
        if (keeper == mgm.maps.CurrentMap) mgm.maps.UnlockMap();
        else mgm.maps.CentreOn(keeper);
    }
}
