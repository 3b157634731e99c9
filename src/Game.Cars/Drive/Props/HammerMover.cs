namespace Game.Cars;

/// <summary>Swings from where it hangs to the other side and back.</summary>
public sealed class HammerMover : Component
{
    public float rotateZ;                   // degrees

    const float OneWay = 3;                 // seconds

    protected override void Started()
    {
        var swing = Transform.TurnTo(Transform.Angles with { Z = rotateZ }, OneWay);
        (swing.SwingsBack, swing.Ease, swing.Axes) = (true, Ease.InOutQuadratic, Vector3.UnitZ);
    }
}
