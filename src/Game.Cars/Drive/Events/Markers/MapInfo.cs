namespace Game.Cars;

/// <summary>A box on the map that belongs to a place. One is open at a time.</summary>
public sealed class MapInfo : Component
{
    public Transform? Place { get; private set; }

    internal static void Open(SceneObject info, Transform over)
    {
        foreach (var other in info.Parent!.Children)
            if (other.Find<MapInfo>() != null) other.IsOn = false;
        info.Get<MapInfo>().Place = over;
        info.IsOn = true;
        Tweeners.ScaleTweener(info.Children[0]);
    }
}
