using Game.Character.Utils;

namespace Game.Character.CameraEffects;

/// <summary>The camera stands still and answers.</summary>
public abstract class Nod : CameraEffect
{
    public float Angle = 1;             // degrees
    public float Speed = 10;            // radians per second

    Vector3 origPos;

    /// <summary>Pitch for yes, yaw for no.</summary>
    protected abstract Vector3 Axis { get; }

    protected override void OnPlay()
    {
        diff = Vector3.Zero;
        origPos = corvaneCamera.Transform.Position;
    }

    protected override void OnUpdate()
    {
        var eye = corvaneCamera.Transform;
        eye.Position = fadeState == FadeState.FadeOut ? Interpolation.LerpS2(origPos, eye.Position, fadeOutNormalized) : origPos;
        Turn(Axis * MathF.Sin(timeout * Speed) * Angle * Fade);
    }
}
