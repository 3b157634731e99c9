namespace Game.Character.CharacterController;

/// <summary>
/// Whoever pushes on and gets nowhere, in a corner, between a tree and a wall, among people who chat, gets out by himself: over what is low, else
/// past it or through a narrow gap, and at last with a hop.
/// </summary>
sealed class WayOut(AnimationController hero) : HeroPart(hero)
{
    const float Ahead = 0.3f, Tread = 0.25f, Room = 0.9f, Detour = 0.45f;           // cosine, metres, metres, seconds
    const float Patience = 0.35f, LongPatience = 0.6f, LongestPatience = 0.9f;          // seconds: in a crowd, before walls, and where he climbs them later
    const float Spot = 1;                               // metres
    const int MostLeaps = 3;                            // in one place
    const float Hop = 5;                                // metres per second

    static readonly int crowd = Layers.Mask(Layers.ComplexStaticObject, Layers.SmallDynamic, Layers.Character), solid = Layers.Road | crowd;

    float heldUp, lasts, lastSide = 1;                  // seconds
    int tries;                              // in this place
    Vector3 here, way, tried;

    /// <summary>He has pushed on for a moment, and got nowhere.</summary>
    public bool IsNeeded => heldUp > Patience;

    /// <summary>Where he goes instead, for a moment.</summary>
    public Vector3? Find(Vector3 wanted, float haste)
    {
        lasts -= Clock.StepLength;
        if (lasts > 0) return way;
        bool pushes = haste > 0.7f && Vector3.Dot(Transform.Forward, wanted) > Ahead;
        heldUp = pushes && Vector3.Distance(here, Transform.Position) < Tread ? heldUp + Clock.StepLength : 0;
        if (heldUp == 0) here = Transform.Position;
        bool isInCrowd = heldUp > Patience && Hero.Hurdles.MeetsBody(Hero.Hurdles.Waist, Capsule.Radius, wanted, Room / 2, crowd, out _);
        if (!isInCrowd && (heldUp < (Barriers.IsBeforeMachine ? LongestPatience : LongPatience) || Hero.Barriers.IsFighting())) return null;
        if (Vector3.Distance(tried, Transform.Position) > Spot) (tried, tries) = (Transform.Position, 0);
        (bool hasWay, heldUp) = (tries < MostLeaps && LeapsOver(wanted) || SqueezesThrough(wanted), 0);
        if (!hasWay && Hero.IsHeldAtAnEdge) return null;            // a word names the key
        if (!hasWay) hasWay = tries != 1 && GoesPast(wanted);
        if (!hasWay && tries <= 1 && !Barriers.IsBeforeMachine) HopOn(wanted);
        tries++;
        return hasWay ? way : null;
    }

    bool LeapsOver(Vector3 wanted)
    {
        foreach (float turn in (ReadOnlySpan<float>)[0, 25, -25, 45, -45])
        {
            way = Turned(wanted, turn);
            if (Hero.Hurdles.LeapsFromStanding(way, wanted)) return true;
        }
        return false;
    }

    bool SqueezesThrough(Vector3 wanted)
    {
        foreach (float turn in (ReadOnlySpan<float>)[0, 6, -6, 12, -12, 20, -20])
        {
            way = Turned(wanted, turn);
            if (!Hero.Gaps.Squeezes(way, Room)) continue;
            lasts = Detour;
            return true;
        }
        return false;
    }

    bool GoesPast(Vector3 wanted)
    {
        var waist = Hero.Hurdles.Waist;
        foreach (float turn in (ReadOnlySpan<float>)[40, 65, 90, 115])
            foreach (float side in (ReadOnlySpan<float>)[lastSide, -lastSide])
            {
                way = Turned(wanted, turn * side);
                if (Hero.Hurdles.MeetsBody(waist, Hero.Hurdles.Slim, way, Room, solid, out _)
                    || !Hero.Hurdles.IsGroundBelow(waist + way * Room)) continue;
                (lasts, lastSide) = (Detour, side);
                return true;
            }
        return false;
    }

    /// <summary>Where the way past has led him back here. Whoever gets nowhere by that won't by the next one.</summary>
    void HopOn(Vector3 wanted)
    {
        if (!Input.BacksAway && !Hero.Hurdles.MeetsRoofed(wanted) && Hero.Player!.LandsWell(Transform.Position + Vector3.UnitY, wanted * Hero.airSpeed)) Hero.Leap.Begin(Hop);
    }

    static Vector3 Turned(Vector3 wanted, float degrees) => Vector3.Transform(wanted, Rotations.About(Vector3.UnitY, degrees));
}
