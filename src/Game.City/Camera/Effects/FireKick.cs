using Game.Character.Utils;

namespace Game.Character.CameraEffects;

/// <summary>A shot throws the view up; it comes back by itself.</summary>
public sealed class FireKick : CameraEffect
{
    public float KickTime;              // seconds on the way up
    public float KickAngle;             // degrees

    protected override void OnPlay()
    {
        diff = Vector3.Zero;
        KickTime = float.Clamp(KickTime, 0, Length);
    }

    protected override void OnUpdate()
    {
        float angle = timeout < KickTime ? Interpolation.LerpS2(0, KickAngle, timeout / KickTime)
            : Interpolation.LerpS(KickAngle, 0, MathF.Min(Safe.Divide(timeout - KickTime, Length - KickTime), 1));
        Turn(new(-angle, 0, 0));
    }
}
