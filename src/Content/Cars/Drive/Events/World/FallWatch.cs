namespace RooftopRedline.Content;

/// <summary>Notices when the car has left a road in the air, and says how it gets back there.</summary>
sealed class FallWatch(IReadOnlyList<Vector3> way) : Component
{
    const float LooksEvery = 0.1f;          // seconds
    const float Beside = 9, Below = 3;      // metres
    const float FallsBelow = 0.8f;          // metres: who is in the air there has missed the road, and is praised for no jump

    bool wasOff;

    protected override void Created() => Every(LooksEvery, Look);

    void Look()
    {
        var menu = TheManager.menuController;
        bool isOff = menu.Run.IsEventRunning && !IsOnWay(TheManager.carObject.Transform.Position);
        if (isOff == wasOff) return;
        wasOff = isOff;
        if (!isOff)
        {
            menu.Parkour.DisableReturnParkourAdvisor();
            return;
        }
        menu.Parkour.FalledFromParkour();
        menu.Parkour.ActivateReturnParkourAdvisor();
    }

    /// <summary>Somewhere over it, however high, or a little below.</summary>
    bool IsOnWay(Vector3 car)
    {
        float below = TheManager.carCollision.grounded ? Below : FallsBelow;
        for (int i = 1; i < way.Count; i++)
        {
            Vector3 along = way[i] - way[i - 1], off = car - way[i - 1];
            float share = Math.Clamp(Safe.Divide(Vector3.Dot(off.Level, along.Level), along.Level.LengthSquared()), 0, 1);
            off -= along * share;
            if (off.Level.LengthSquared() < Beside * Beside && off.Y > -below) return true;
        }
        return false;
    }
}
