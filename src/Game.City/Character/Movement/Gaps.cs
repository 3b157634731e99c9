namespace Game.Character.CharacterController;

/// <summary>Two houses leave a gap through which one sees the street, but no runner fits: he goes through with his shoulders drawn in.</summary>
sealed class Gaps(AnimationController hero) : HeroPart(hero)
{
    const float Narrowest = 0.17f;          // metres from his middle to each side
    const double GetsIn = 0.4;              // seconds

    float usual;                            // metres, while he is narrower than that
    double isIn;                            // when he has got between the walls

    /// <summary>He can't go that way as he is, and could like this.</summary>
    public bool Squeezes(Vector3 way, float length)
    {
        const float runUp = 0.2f;           // metres: no sweep meets what he leans against already
        var (hurdles, waist) = (Hero.Hurdles, Hero.Hurdles.Waist);
        if (usual != 0 || !hurdles.MeetsBody(waist - way * runUp, Capsule.Radius, way, length + runUp, Layers.Road, out _)
            || hurdles.MeetsBody(waist, Narrowest, way, length, Layers.Road, out _) || !hurdles.IsGroundBelow(waist + way * length)) return false;
        (usual, Capsule.Radius, isIn) = (Capsule.Radius, Narrowest, Clock.StepTime + GetsIn);
        return true;
    }

    /// <summary>As soon as there is room on one side.</summary>
    public void Leave()
    {
        if (usual == 0 || Clock.StepTime < isIn || IsBetweenWalls()) return;
        (Capsule.Radius, usual) = (usual, 0);
    }

    bool IsBetweenWalls()
    {
        var waist = Hero.Hurdles.Waist;
        for (int turn = 0; turn < 180; turn += 30)
        {
            var side = Vector3.Transform(Vector3.UnitX, Rotations.About(Vector3.UnitY, turn)) * (usual + Narrowest);
            if (Queries.Line(waist, waist + side, out _, Layers.Road, Body, withTriggers: false)
                && Queries.Line(waist, waist - side, out _, Layers.Road, Body, withTriggers: false)) return true;
        }
        return false;
    }
}
