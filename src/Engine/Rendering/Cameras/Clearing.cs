using System.Runtime.InteropServices;

namespace RooftopRedline.Engine;

/// <summary>
/// Takes trees, sunshades and signs out of the picture while they hide whom the camera follows or stand right before it, and lines while
/// they would run through him. Each goes as a whole and comes back: a hole in a thing looks broken.
/// </summary>
sealed class Clearing
{
    public const int Most = 8;

    const float Vanishing = 0.15f, Returning = 0.3f, Patience = 0.25f;      // seconds; the last until something may come back
    const float Near = 0.4f;                // share of the way to the one whom it follows in which nothing fills the picture
    const float NearDriver = 0.8f;          // the same above whoever drives: he is below the next crown in no time
    const float Aside = 0.6f;               // of the way to the picture's edge
    const float Post = 0.15f;               // the same, between two looks
    const int ToHim = 2, ToAllOfHim = 5;    // looks
    const float Reach = 12;                 // metres from the eye to squares in which something may be in the way
    const float Waist = 1, Sole = 0.3f;     // metres
    const float Broad = 0.3f, Slim = 0.14f; // of what is followed; and of somebody from side to side, or the wall beside him would count
    const float OnlyAround = 2;             // added to the share of what he stands on: it opens around him alone, or he would stand in the air

    const float Faint = 0.3f, Stops = 5;    // what is left of things that a vehicle may stand against, and so many metres from its middle

    record struct Gone(int Sign, Vector3 Place, float Left, double SeenAt, bool Carries, float Least);

    readonly List<Gone> gone = [];
    readonly List<(Vector3 From, Vector3 To)> looks = [];
    Vector3 feet, ahead;                    // of whom it follows

    /// <summary>What is missing: the numbers that name it, in two rows, and how far what is left of it is from 1, in two more.</summary>
    public static void Fill(Span<Vector4> rows, Clearing? clearing)
    {
        var values = MemoryMarshal.Cast<Vector4, float>(rows);
        values[..Most].Fill(-1);
        values[Most..].Clear();
        for (int i = 0; i < clearing?.gone.Count; i++)
            (values[i], values[Most + i]) = (clearing.gone[i].Sign, clearing.gone[i].Left + (clearing.gone[i].Carries ? OnlyAround : 0) - 1);
    }

    public void List(List<Vector3> missing)
    {
        missing.Clear();
        foreach (var thing in gone)
            if (!thing.Carries) missing.Add(thing.Place);
    }

    /// <param name="passed">Seconds since the last picture; endless if this one shows something else: what is in its way has never been there.</param>
    public void Look(StillGrid grid, Sight sight, Transform subject, float size, bool clings, double now, float passed)
    {
        if (float.IsInfinity(passed)) gone.Clear();
        (feet, ahead) = (subject.Position, subject.Forward);
        FindWays(sight, subject.Position + Vector3.UnitY * Waist, size * Broad, size * (size > Camera.PersonSize ? Broad : Slim), above: size > Camera.PersonSize ? NearDriver : Near);
        foreach (var block in grid.Near(sight.Eye, Reach))
            foreach (ref readonly var ball in block.GivingWay.AsSpan())
            {
                ref readonly var piece = ref block.Pieces[ball.Piece];
                if (piece.IsStrung && piece.RunsThrough(feet + Vector3.UnitY * Waist))
                {
                    Report(piece.Sign, piece, now, carries: false, least: 0);
                    continue;
                }
                if (!IsInTheWay(piece, ball, looks.Count) && !IsAround(piece, ball, sight))
                {
                    if (StandsOn(piece, ball)) Hold(piece, now);
                    continue;
                }
                // What he stands on, in or clings to stays, unless it hides him. A counter stays anyway, but for an eye as low, or right above it.
                bool isAtCounter = piece.IsAtCounter(feet.Y - Sole), standsOnIt = Carries(piece, ball, clings), carries = piece.IsRoomy || !isAtCounter && standsOnIt;
                if (!carries || IsInTheWay(piece, ball, piece.IsRoomy ? ToAllOfHim : ToHim)) Report(piece.Sign, piece, now, carries, size > Camera.PersonSize && IsAhead(piece) ? Faint : 0);
                else if (StandsOn(piece, ball)) Hold(piece, now);
                if (!standsOnIt && (piece.IsAtCounter(sight.Eye.Y) || isAtCounter && IsAround(piece, ball, sight))) Report(piece.CounterSign, piece, now, carries: false, least: 0);
            }
        for (int i = gone.Count - 1; i >= 0; i--)
        {
            var thing = gone[i];
            float left = now - thing.SeenAt > Patience ? thing.Left + passed / Returning : thing.Left - passed / Vanishing;
            if (left >= 1 && now - thing.SeenAt > Patience) gone.RemoveAt(i);
            else gone[i] = thing with { Left = Math.Clamp(left, thing.Least, 1) };
        }
    }

    /// <summary>To him from head to foot and from side to side, and a little way into the whole picture.</summary>
    void FindWays(Sight sight, Vector3 goal, float high, float broad, float above)
    {
        looks.Clear();
        var (right, up) = (sight.Right.Normalized * broad, sight.Up.Normalized * high);
        foreach (var to in (ReadOnlySpan<Vector3>)[goal, goal + up, goal + right, goal - right, goal - up]) looks.Add((sight.Eye, to));
        float far = Vector3.Distance(sight.Eye, goal), near = far * Near;
        for (float x = -Aside; x <= Aside; x += Aside)
            for (float y = -Aside; y <= Aside; y += Aside)
                looks.Add((sight.Eye, sight.Eye + (sight.Forward + sight.Right * x + sight.Up * y) * (y > 0 ? far * above : near)));
        // Posts are slim.
        for (float x = -Aside + Post; x < Aside; x += Post) looks.Add((sight.Eye, sight.Eye + (sight.Forward + sight.Right * x) * near));
    }

    /// <param name="most">Of the looks, which begin with those to his middle and his head.</param>
    bool IsInTheWay(in StillPiece piece, in StillBall ball, int most)
    {
        for (int i = 0; i < most; i++)
            if (Touches(piece, ball, looks[i].From, looks[i].To)) return true;
        return false;
    }

    /// <summary>The eye stands below an arch that would frame the whole picture.</summary>
    static bool IsAround(in StillPiece piece, in StillBall ball, Sight sight)
    {
        const float beside = 2.5f;          // metres
        var (eye, right) = (sight.Eye, sight.Right.Normalized * beside);
        return Touches(piece, ball, eye, eye + right) && Touches(piece, ball, eye, eye - right) && Touches(piece, ball, eye, eye + Vector3.UnitY * beside);
    }

    bool StandsOn(in StillPiece piece, in StillBall ball)
    {
        const float heel = 0.3f;                            // metres
        if (Touches(piece, ball, feet + Vector3.UnitY * Waist, feet - Vector3.UnitY * Waist)) return true;
        // One heel on its edge is enough.
        foreach (var aside in (ReadOnlySpan<Vector3>)[new(heel, 0, 0), new(-heel, 0, 0), new(0, 0, heel), new(0, 0, -heel)])
            if (Touches(piece, ball, feet + aside + Vector3.UnitY * heel, feet + aside - Vector3.UnitY * heel)) return true;
        return false;
    }

    bool Carries(in StillPiece piece, in StillBall ball, bool clings)
    {
        const float foot = 0.5f;                            // metres
        var chest = feet + Vector3.UnitY * Waist;
        if (StandsOn(piece, ball)) return true;
        if (!clings || piece.IsSmooth) return false;
        // A palm leans away from his hands: high up he holds on to what stands upright above its foot.
        return IsAtHand(piece, ball, chest) || IsAtHand(piece, ball, chest with { Y = MathF.Min(chest.Y, piece.Place.Translation.Y + foot) });
    }

    /// <summary>A trunk is slim, and he may hold it at a slant.</summary>
    bool IsAtHand(in StillPiece piece, in StillBall ball, Vector3 chest)
    {
        const float arm = 1.2f;             // metres
        var right = Vector3.Cross(Vector3.UnitY, ahead);
        for (float side = -1; side <= 1; side += 0.25f)
            if (Touches(piece, ball, chest, chest + (ahead + right * side) * arm)) return true;
        return false;
    }

    static bool Touches(in StillPiece piece, in StillBall ball, Vector3 from, Vector3 to)
    {
        if (!ball.Touches(from, to - from)) return false;
        if (piece.IsStrung || piece.IsThin) return piece.HangsBefore(from, to);
        var touch = new MeshTouch(from, to);
        touch.Feel(piece.Mesh, piece.Place);
        return touch.Share < 1;
    }

    /// <summary>Its driver has to see why it doesn't go on.</summary>
    bool IsAhead(in StillPiece piece)
    {
        var way = piece.Place.Translation.Level - feet.Level;
        return way.Length() < Stops && Vector3.Dot(way, ahead) > 0;
    }

    /// <summary>An awning or a balcony on which he stands is there, though its house gives way.</summary>
    void Hold(in StillPiece piece, double now)
    {
        if (gone.Count == Most && gone.FindIndex(static thing => !thing.Carries) is >= 0 and var other && Find(piece.Sign) < 0) gone.RemoveAt(other);
        Report(piece.Sign, piece, now, carries: true, least: 1);
    }

    void Report(int sign, in StillPiece piece, double now, bool carries, float least)
    {
        int known = Find(sign);
        if (known >= 0) gone[known] = gone[known] with { SeenAt = now, Carries = carries, Least = least };
        else if (gone.Count < Most) gone.Add(new(sign, piece.Place.Translation, 1, now, carries, least));
    }

    int Find(int sign)
    {
        for (int i = 0; i < gone.Count; i++)
            if (gone[i].Sign == sign) return i;
        return -1;
    }
}
