namespace Game.Cars;

/// <summary>Goes to and fro for ever, and takes along whoever stands on it.</summary>
public sealed class PlatformMover : Component
{
    public Vector3 moveDistance;            // metres, as seen from its parent
    public float movingTime = 1;            // seconds; one way takes half as long again

    const float Slower = 1.5f;

    protected override void Started()
    {
        var swing = Transform.MoveTo(Transform.LocalPosition + moveDistance, movingTime * Slower);
        (swing.IsLocal, swing.SwingsBack, swing.Ease) = (true, true, Ease.InOutCubic);
    }
}
