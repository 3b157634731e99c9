namespace Game.Character.CharacterController;

/// <summary>A swimmer who gets nowhere, below a jetty or in a corner beside its stairs, goes on along the wall until he is past it, or can get out.</summary>
sealed class Shores(AnimationController hero) : HeroPart(hero)
{
    const float Tread = 0.45f, Room = 0.7f;             // metres
    const float Patience = 0.6f, Longest = 12;          // seconds
    const float Same = 0.7f;                            // cosine of two ways that are one

    static readonly int solid = Layers.Road | Layers.Mask(Layers.ComplexStaticObject, Layers.BigDynamic);

    Vector3 here, wish, way;
    float heldUp, side;                     // seconds; 1: the wall is on his left
    double began = double.NegativeInfinity;
    bool wasBelowDeck;

    Vector3 Chest => Transform.Position + Vector3.UnitY * Capsule.Height / 2;

    public Vector3 PastWalls(Vector3 wanted)
    {
        if (side != 0 && (wanted.Length() < 0.5f || Vector3.Dot(wanted.Normalized, wish) < Same || IsPast())) side = heldUp = 0;
        if (side == 0 && !IsHeldUp(wanted)) return wanted;
        return (Follow() ?? wish) * wanted.Length();
    }

    bool IsHeldUp(Vector3 wanted)
    {
        heldUp = wanted.Length() > 0.7f && Vector3.Distance(here, Transform.Position) < Tread ? heldUp + Clock.StepLength : 0;
        if (heldUp == 0) here = Transform.Position;
        if (heldUp < Patience) return false;
        (wish, began, wasBelowDeck) = (wanted.Normalized, Clock.GameTime, Hero.Barriers.IsUnderADeck());
        foreach (float turn in (ReadOnlySpan<float>)[30, 60, 90, 120, 150, 180])
            foreach (float to in (ReadOnlySpan<float>)[1, -1])
            {
                way = Turned(wish, turn * to);
                if (!IsFree(way, Room)) continue;
                side = to;
                return true;
            }
        return false;
    }

    /// <summary>He has got further than where he was held up, and the way is free; or no deck is above him, and he can climb out.</summary>
    bool IsPast()
    {
        const float further = 0.3f, free = 1.5f;        // metres
        return Clock.GameTime > began + Longest || wasBelowDeck && !Hero.Barriers.IsUnderADeck()
            || Vector3.Dot(Transform.Position - here, wish) > further && IsFree(wish, free);
    }

    /// <summary>As close to the wall as he can, round each corner.</summary>
    Vector3? Follow()
    {
        const int step = 20, inwards = -80, most = 180; // degrees
        for (int turn = inwards; turn <= most; turn += step)
            if (Turned(way, turn * side) is var next && IsFree(next, Room)) return way = next;
        return null;
    }

    bool IsFree(Vector3 next, float far) => !Queries.Sweep(Chest, Hero.Hurdles.Slim, next, far, out _, solid, Body, withTriggers: false);

    static Vector3 Turned(Vector3 way, float degrees) => Vector3.Transform(way, Rotations.About(Vector3.UnitY, degrees));
}
