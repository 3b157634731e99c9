namespace Game.Character.CharacterController;

/// <summary>Water carries him. Up quays, boats and steps he pulls himself, also if he has never learned to climb.</summary>
sealed class Swimming(AnimationController hero) : Movement(hero)
{
    const float Brake = 0.86f;              // share of a dive's speed that a step leaves

    bool wasIn;

    /// <summary>Metres per second downwards that are left of his dive.</summary>
    public float Sinking => Math.Min(0, Body.Velocity.Y) * Brake;

    /// <summary>Whatever he did before, he swims.</summary>
    public void Float()
    {
        if (Hero.IsSwimming && !Hero.IsRopeFlying)
        {
            if (!wasIn && Body.Velocity.Y < -1) Hero.LandedEvent.Raise(-Body.Velocity.Y);
            Body.FeelsGravity = false;
            Hero.Begin(this);
            State = AnimState.Move;
            Hero.Leap.Forget();
        }
        wasIn = Hero.IsSwimming;
    }

    /// <summary>Whoever swims at something wants to get out.</summary>
    public void GetOut()
    {
        if (Hero.hasWall = Hero.Barriers.RunsAtAWall()) Hero.Begin(Hero.Wall);
        else if (SwimsAtALedge(out var ledge)) Hero.Lift.To(ledge, overEdge: true);
    }

    /// <summary>Steps and rocks too low to be climbed, which would hold up his feet for ever.</summary>
    bool SwimsAtALedge(out Vector3 ledge)
    {
        const float stride = 0.7f, highest = 1.7f, sole = 0.05f;        // metres ahead, and above his soles
        ledge = default;
        if (Input.camMove.Length() < 0.7f || Body.Velocity.Level.Length() > 0.5f) return false;
        var above = Transform.Position + Transform.Forward * stride + Vector3.UnitY * highest;
        if (!Queries.Ray(above, -Vector3.UnitY, highest - sole, out var top, Layers.Ground, Body, withTriggers: false)
            || Hero.IsClimbAngle(top.Normal)) return false;
        ledge = top.Point;
        float radius = Capsule.Radius;
        return !Queries.Sweep(ledge + Vector3.UnitY * (radius + sole), radius * 0.9f, Vector3.UnitY, Capsule.Height - 2 * radius, out _,
            Layers.Ground, Body, withTriggers: false);
    }
}
