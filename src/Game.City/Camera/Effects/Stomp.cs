namespace Game.Character.CameraEffects;

/// <summary>Something heavy steps beside the hero: the camera bounces.</summary>
public sealed class Stomp : CameraEffect
{
    public float Mass, Distance, Strength, Damping;

    readonly Spring spring = new();

    protected override void OnPlay() => spring.Setup(Mass, Distance, Strength, Damping);

    protected override void OnUpdate() => corvaneCamera.Transform.Position += Vector3.UnitY * spring.Calculate(Clock.FrameTime) * Fade;
}
