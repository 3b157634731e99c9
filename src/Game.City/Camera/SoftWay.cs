namespace Game.Character;

/// <summary>
/// Where a roof's edge or a corner comes between, the eye has to be nearer at once. It is seen to get there within a moment, as far as nothing stands on
/// the way.
/// </summary>
sealed class SoftWay
{
    const float Fastest = 6;                    // metres per second, as seen from whom it follows, at which nobody minds
    const float Seconds = 0.08f;                // until it is there
    const float Unseen = 0.001f;                // metres that are not worth looking for walls
    const float Cut = 8;                        // metres: so far it hasn't gone

    Vector3 lag, lagVelocity;                   // from the eye to where it is seen

    /// <summary>It is somewhere else at once.</summary>
    public bool IsCut { get; private set; }

    /// <summary>Where the eye is seen that has to be there now.</summary>
    public Vector3 Follow(Vector3 eye, LastPicture last, CameraCollision walls)
    {
        var jump = eye - last.Expected;
        float length = jump.Length(), time = walls.Clock.FrameTime;
        IsCut = last.IsCut || length > Cut;
        if (IsCut)
        {
            lag = lagVelocity = Vector3.Zero;
            return eye;
        }
        lag = Damp.Towards(Vector3.Transform(lag, last.Turn), Vector3.Zero, ref lagVelocity, Seconds, time);
        if (length > Fastest * time) lag -= jump * (1 - Fastest * time / length);
        if (lag.Length() < Unseen) return eye;
        lag = Free(eye, walls) - eye;
        return eye + lag;
    }

    /// <summary>Where it has been, or a little above that: parapets and ridges are in the way of whoever falls. Whichever is nearer.</summary>
    Vector3 Free(Vector3 eye, CameraCollision walls)
    {
        const float step = 0.12f, highest = 0.6f;           // metres
        var (wanted, free) = (eye + lag, walls.SlipPastWalls(eye, eye + lag));
        float most = MathF.Min(highest, Vector3.Distance(wanted, free));
        for (float up = step; up < most; up += step)
        {
            var to = wanted + Vector3.UnitY * up;
            if (walls.SlipPastWalls(eye, to) == to) return to;
        }
        return free;
    }
}
