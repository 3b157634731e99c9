namespace Game.Cars;

/// <summary>Looks back from a car. Whatever shows its picture is dark while it is off.</summary>
public sealed class MirrorCam : Component
{
    public Material? RearViewMaterial;
    public Colour RearViewOffColor = new(0, 0, 0), RearViewOnColor = new(0.5f, 0.5f, 0.5f);
    public Transform? mirrorTarget;

    protected override void Enabled() => RearViewMaterial?.Colour = RearViewOnColor;

    protected override void Disabled()
    {
        RearViewMaterial?.Colour = RearViewOffColor;
        Object.Find<Camera>()?.DrawOnce();
    }

    protected override void Frame()
    {
        if (mirrorTarget != null) Transform.Place(mirrorTarget.Position, mirrorTarget.Rotation);
    }
}
