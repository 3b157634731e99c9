namespace Game.Character.CharacterController;

/// <summary>Whether somebody in a bad fall gets hold of a wall if he pushes on where he looks: nobody is told to catch what he can't.</summary>
sealed class Rescue(AnimationController hero) : HeroPart(hero)
{
    const float Glance = 0.12f, Longest = 5;            // seconds
    const float Chest = 1.1f;                           // metres above his soles
    const float Stick = 0.8f, Drift = 2.5f;             // of his speed, without a sprint; metres per second that the air adds

    public bool IsInReach()
    {
        const float flat = 0.5f;            // upward part of a normal
        var push = (Input.camMove.Length() > 0.5f ? Input.camMove : Hero.Eye.Forward).Level.Normalized;
        var (place, speed, glide) = (Transform.Position + Vector3.UnitY * Chest, Body.Velocity, Hero.Glide);
        var (steered, glides) = (push * (Stick * Hero.airSpeed + Drift), push * (glide.Speed + Stick * glide.SteeringSpeed));
        for (float time = 0; time < Longest; time += Glance)
        {
            var level = speed.Y < -glide.FallSpeed ? glides : Vector3.Lerp(speed.Level, steered, 1 - MathF.Exp(-Hero.airControl * Glance));
            speed = level with { Y = speed.Y + PhysicsWorld.Gravity.Y * Glance };
            if (Queries.Sweep(place, Hero.Hurdles.Slim, speed, speed.Length() * Glance, out var hit, Layers.Road, Body, withTriggers: false))
                return hit.Normal.Y < flat && HasHold(hit.Point, -hit.Normal.Level.Normalized);
            place += speed * Glance;
        }
        return false;
    }

    /// <summary>There, or a little below: at this speed he has it only then, if he isn't on the ground before.</summary>
    bool HasHold(Vector3 place, Vector3 ahead)
    {
        const float before = 0.5f, below = 1.5f;        // metres
        place -= ahead * before;
        var feet = place - Vector3.UnitY * Chest;
        return Hero.EnableClimbWalls && Hero.Wall.Sensors is { } sensors
            && !Queries.Ray(place, -Vector3.UnitY, Chest + 2 * below, out _, Layers.Road, Body, withTriggers: false)
            && (sensors.FindHold(feet, ahead, 2 * before) ?? sensors.FindHold(feet - Vector3.UnitY * below, ahead, 2 * before)) is { } wall && Hero.IsClimbAngle(wall.Normal);
    }
}
