namespace Game.Character.CameraEffects;

/// <summary>Trembles about the direction in which the camera looks.</summary>
public abstract class Shake : CameraEffect
{
    public float Size = 1;          // about as many degrees
    public float Speed = 10;

    protected override void OnPlay() => diff = Vector3.Zero;

    /// <summary>The horizon stays level.</summary>
    protected override void OnUpdate() => Turn(SmoothRandom.GetVector3(Speed) * Size * Fade * new Vector3(1, 1, 0));
}
