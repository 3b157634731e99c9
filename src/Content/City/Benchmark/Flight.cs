namespace RooftopRedline.Content;

/// <summary>Carries the camera straight on, also while the picture halts.</summary>
public sealed class Flight : Component
{
    public Vector3 Velocity;                // metres per real second

    protected override void Frame() => Transform.Position += Velocity * Clock.RealFrameTime;
}
