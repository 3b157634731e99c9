namespace RooftopRedline.Content;

/// <summary>Goes round whatever it hangs on.</summary>
public sealed class Satellite : Component
{
    public float Speed = 150;               // degrees per second

    protected override void Frame() => Transform.Circle(Object.Parent!.Transform.Position, Speed * Clock.FrameTime);
}
