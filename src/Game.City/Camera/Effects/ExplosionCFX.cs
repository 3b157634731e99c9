namespace Game.Character.CameraEffects;

/// <summary>Shakes the camera, and pushes it along the line to the explosion.</summary>
public sealed class ExplosionCFX : Shake
{
    public float Mass, Distance, Strength, Damping;
    public Vector3 position;            // of the explosion

    readonly Spring posSpring = new();
    Vector3 v0;

    protected override void OnPlay()
    {
        base.OnPlay();
        posSpring.Setup(Mass, Distance, Strength, Damping);
        v0 = (position - corvaneCamera.Transform.Position).Normalized;
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        corvaneCamera.Transform.Position += v0 * posSpring.Calculate(Clock.FrameTime) * Fade;
    }
}
