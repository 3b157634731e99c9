namespace RooftopRedline.Content;

/// <summary>Notices when the car has left a road in the air, and says how it gets back there.</summary>
sealed class FallWatch(IReadOnlyList<Vector3> way) : Component
{
    const float LooksEvery = 0.1f;          // seconds
    const float Beside = 9, Below = 3;      // metres
    const float FallsBelow = 0.8f;          // metres: who is in the air there has missed the road, and is praised for no jump

    const float Deep = 1.5f;                // metres from the way down to the land on which it lies

    bool wasOff;
    bool[]? isLand;                         // below each point of the way: nobody falls there, and may drive where he likes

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

    /// <summary>Somewhere over it, however high, or a little below; or beside a piece of it that leads over land.</summary>
    bool IsOnWay(Vector3 car)
    {
        isLand ??= [.. way.Select(IsLand)];
        float below = TheManager.carCollision.grounded ? Below : FallsBelow, nearest = float.PositiveInfinity;
        bool isBesideLand = false;
        for (int i = 1; i < way.Count; i++)
        {
            Vector3 along = way[i] - way[i - 1], off = car - way[i - 1];
            float share = Math.Clamp(Safe.Divide(Vector3.Dot(off.Level, along.Level), along.Level.LengthSquared()), 0, 1);
            off -= along * share;
            float aside = off.Level.LengthSquared();
            if (aside < Beside * Beside && off.Y > -below) return true;
            if (aside < nearest) (nearest, isBesideLand) = (aside, isLand[i - 1] && isLand[i]);
        }
        return isBesideLand;
    }

    bool IsLand(Vector3 place)
        => World.Physics.Queries.Ray(place + Vector3.UnitY, -Vector3.UnitY, Deep + 1, out var hit, Layers.Ground, withTriggers: false) && CourseKit.IsLand(hit.Collider.Object.Name);
}
