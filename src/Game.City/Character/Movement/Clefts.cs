namespace Game.Character.CharacterController;

/// <summary>Between two roofs of about one height whoever keeps running leaps over what he surely clears.</summary>
sealed class Clefts(AnimationController hero) : HeroPart(hero)
{
    const float Ahead = 0.9f, Tread = 0.15f;            // metres that he looks, and between two looks
    const float Deep = 2.2f;                            // metres; what is less deep he runs through
    const float Higher = 1;                             // metres above his soles at which the next roof may lie
    const float Clears = 0.25f, Lands = 0.45f, Stops = 1.2f;        // metres above its rim, behind that, and in which he comes to a stop
    const float Least = 2;                              // metres per second upwards

    // Metres to the next roof, and down to it. Who sprints over the roofs doesn't mean to stop there.
    float Widest => Input.sprint ? 5 : 3.3f;
    float Lower => Input.sprint ? 2.5f : 1.2f;

    /// <summary>Then he runs on to its rim, and takes off there.</summary>
    public bool IsBefore(Vector3 wanted)
    {
        var (way, feet) = (wanted.Normalized, Transform.Position);
        if (HasGround(feet + way * Ahead, Deep) || !Hero.Hurdles.MayLeap(wanted)) return false;
        float rim = 0, next = Ahead + Tread;
        while (rim < Ahead && HasGround(feet + way * (rim + Tread), Deep)) rim += Tread;
        while (next < rim + Widest && !HasGround(feet + way * next, Lower)) next += Tread;
        if (next >= rim + Widest || !FindGround(feet + way * (next + Lands), Lower, out var roof)) return false;

        var speed = Hero.Hurdles.SpeedOver(wanted);
        float time = (next - rim + Lands) / speed.Length(), higher = roof.Point.Y - feet.Y + Clears;
        float up = MathF.Max(Least, higher / time - PhysicsWorld.Gravity.Y * time / 2);
        var waist = Hero.Hurdles.Waist + Vector3.UnitY * MathF.Max(0, higher);
        if (Hero.Hurdles.MeetsBody(waist, Capsule.Radius, way, next + Lands, Layers.Road, out _)
            || !Hero.Player!.LandsWell(feet + way * rim, speed with { Y = up }) || Hero.Player.LandsAt is not { } landing
            || landing.Y < feet.Y - Lower || !HasGround(landing + way * Stops, Deep)) return false;
        Hero.Hurdles.PlanLeap(up, rim - Tread);
        return true;
    }

    bool HasGround(Vector3 feet, float deepest) => FindGround(feet, deepest, out _);

    bool FindGround(Vector3 feet, float deepest, out Hit ground)
        => Queries.Ray(feet + Vector3.UnitY * Higher, -Vector3.UnitY, Higher + deepest, out ground, Layers.Surface, Body);
}
