namespace Game.Character.Extras;

/// <summary>A mark on the ground that pulses twice when it is set.</summary>
public sealed class RTSProjector : Component
{
    public float AnimTimeout = 0.6f;                // seconds
    public float Distance = 2;                      // metres above the place
    public float FovMax = 40, FovMin = 20;          // degrees

    static readonly PerWorld<RTSProjector?> instance = new();

    WorldSprite projector = null!;
    float timeout;

    public static RTSProjector? Instance => instance.Found;

    protected override void Created() => (instance.Value, projector) = (this, Object.Get<WorldSprite>());

    public void Project(Vector3 pos, Colour color)
    {
        projector.Colour = color;
        timeout = AnimTimeout;
        Enable();
        Widen(FovMax);
        Transform.Position = pos + Vector3.UnitY * Distance;
    }

    public void Enable() => projector.IsOn = true;
    public void Disable() => projector.IsOn = false;

    protected override void Frame()
    {
        timeout -= Clock.FrameTime;
        float left = timeout / AnimTimeout, share = left > 0.5f ? 2 * (left - 0.5f) : 2 * left;
        Widen(timeout > 0 ? Blend.Free(FovMin, FovMax, share) : FovMax);
    }

    /// <summary>As much of the ground as light from there would hit.</summary>
    void Widen(float fieldOfView) => projector.Size = new(2 * Distance * MathF.Tan(fieldOfView / 2 * Angles.ToRadians));
}
