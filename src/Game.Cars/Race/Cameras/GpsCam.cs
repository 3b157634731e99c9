namespace Game.Cars;

/// <summary>Carries an eye above a car, for a map in it that is dark while the camera is off.</summary>
public sealed class GpsCam : Component
{
    public Material? MiniMapMaterial;
    public Colour MiniMapOffColor = new(0, 0, 0), MiniMapOnColor = new(0.5f, 0.5f, 0.5f);
    public Transform? transform, mapTarget;             // what is moved, and where to

    protected override void Enabled() => MiniMapMaterial?.Colour = MiniMapOnColor;
    protected override void Disabled() => MiniMapMaterial?.Colour = MiniMapOffColor;

    protected override void Frame()
    {
        if (mapTarget != null) transform?.Place(mapTarget.Position, mapTarget.Rotation);
    }
}
