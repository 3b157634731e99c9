namespace Game.Character.CharacterController;

/// <summary>Leaves and bicycles carry nobody: whoever comes to rest in them slips off at the nearest side.</summary>
sealed class Footholds(AnimationController hero) : HeroPart(hero)
{
    static readonly int things = Layers.Mask(Layers.ComplexStaticObject, Layers.BigDynamic);

    /// <returns>Whether he does.</returns>
    public bool SlipsOff()
    {
        const float pace = 1.5f;                        // metres per second
        const float step = 0.2f, farthest = 2;          // metres
        if (HasFoothold(Transform.Position)) return false;
        for (float far = step; far < farthest; far += step)
            for (int heading = 0; heading < 360; heading += 30)
            {
                var way = Vector3.Transform(Vector3.UnitZ, Rotations.About(Vector3.UnitY, heading));
                if (!HasFoothold(Transform.Position + way * far) || !IsGroundBelow(Transform.Position + way * far) || Hero.Hurdles.IsBlocked(way, far)) continue;
                Body.Add(Push.VelocityChange, way * pace - Body.Velocity.Level);
                return true;
            }
        return false;
    }

    bool IsGroundBelow(Vector3 feet)
    {
        const float deepest = 2;                        // metres: such things stand on roofs, too
        return Queries.Ray(feet, -Vector3.UnitY, deepest, out _, Layers.Road, Body, withTriggers: false);
    }

    /// <summary>Also where there is nothing of that kind below his feet. The rim of a thing holds him, too.</summary>
    bool HasFoothold(Vector3 feet)
    {
        const float knee = 0.5f, sole = 0.3f, around = 0.05f;           // metres above and below his feet, and beside him
        float wide = Capsule.Radius + around;
        if (!Queries.Sweep(feet + Vector3.UnitY * (knee + wide), wide, -Vector3.UnitY, knee + sole, out var floor, things, Body, withTriggers: false)) return true;
        return floor.Collider.Body is { } body
            ? body.Object.Find<DrivableVehicle>()?.GetVehicleType() is not (VehicleType.Bicycle or VehicleType.Motorbike)
            : floor.Collider.Object.Find<PseudoDynamicObject>() is not ({ HasRoof: true } or { IsFrame: true });
    }
}
