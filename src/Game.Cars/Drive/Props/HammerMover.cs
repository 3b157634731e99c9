namespace Game.Cars;

/// <summary>Swings from where it hangs to the other side and back.</summary>
public sealed class HammerMover : Component
{
    public float rotateZ;                   // degrees

    const float OneWay = 3;                 // seconds

    Tween? swing;
    Vector3 hung;

    protected override void Started()
    {
        hung = Transform.Angles;
        Swing();
    }

    /// <summary>It hangs still at first.</summary>
    internal void BeginAnew(float after)
    {
        if (swing == null) return;
        swing.Stop();
        Transform.Angles = hung;
        After(after, Swing);
    }

    void Swing()
    {
        swing = Transform.TurnTo(Transform.Angles with { Z = rotateZ }, OneWay);
        (swing.SwingsBack, swing.Ease, swing.Axes) = (true, Ease.InOutQuadratic, Vector3.UnitZ);
    }
}
