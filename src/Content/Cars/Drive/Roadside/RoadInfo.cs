using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Pointed at on the map, a road says where it leads, and what the way there costs: nobody drives through the whole town to a closed one.</summary>
sealed class RoadInfo(string map, ShopMapInfoButton box) : Component
{
    public Text Place = null!, State = null!;

    public void Tell()
    {
        var place = MapKeeper.Of(World, map);
        Place.Value = place.mapTitle;
        if (place.IsOpen) State.Value = "Drive on to it";
        else State.Write($"Closed: {place.mapPrice:N0} in the garage");
        box.OnClick();
    }
}
