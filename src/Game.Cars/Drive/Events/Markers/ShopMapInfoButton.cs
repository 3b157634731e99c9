namespace Game.Cars;

/// <summary>Clicked on the map, a shop says what it is.</summary>
public sealed class ShopMapInfoButton : Component
{
    /// <summary>Its first child is the box that grows open.</summary>
    public SceneObject? infoParent;

    public void OnClick()
    {
        if (infoParent != null) MapInfo.Open(infoParent, over: Transform);
    }
}
