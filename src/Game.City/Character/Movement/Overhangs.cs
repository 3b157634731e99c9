namespace Game.Character.CharacterController;

/// <summary>
/// Balconies, porches and awnings have no body that would stop a climber. He swings out round them: he feels how far up each distance from the wall
/// is free.
/// </summary>
sealed class Overhangs(AnimationController hero) : HeroPart(hero)
{
    const int Lanes = 14, Looks = 3;        // distances from the wall; how many he feels in a step
    const float Lane = 0.28f;               // metres; he is as thick as two
    const float Rail = 1.05f;               // metres that it is high
    const float Hands = 2.1f, Ahead = 1.5f; // metres above his soles, and beyond that
    const float Shoulders = 0.25f;          // metres
    const float Softness = 0.13f;           // seconds
    const float Creeps = 0.6f;              // metres per second up, while he swings out

    readonly float[] ceilings = new float[Lanes];           // heights at which something begins
    int next;
    float wanted, speed;                    // metres from where he would touch the wall
    bool isFenced;                          // a rail is between him and the street

    /// <summary>He is out of touch with the wall, until he has it again.</summary>
    public bool IsOut { get; private set; }

    public Hit? Wall { get; private set; }

    /// <summary>Metres that he is further from it than usual.</summary>
    public float Away => IsOut && Wall is { } wall ? MathF.Max(wanted, wall.Distance - Capsule.Radius) : 0;

    public void Forget()
    {
        (wanted, speed, IsOut, Wall) = (0, 0, false, null);
        ceilings.AsSpan().Fill(float.PositiveInfinity);
    }

    public void Feel(int solid)
    {
        const float chest = 1, reach = 1, touch = 0.05f;            // metres
        if (!Queries.Ray(Transform.Position + Vector3.UnitY * chest, Transform.Forward, Away + reach, out var wall, solid, Body, withTriggers: false)) return;
        int looks = Wall == null ? Lanes : Looks;
        Wall = wall;
        var foot = Transform.Position + Transform.Forward * wall.Distance;
        isFenced = wanted < Lane && FirstIn(foot, Lane, 0.1f, -Rail) < float.PositiveInfinity;
        for (int i = 0; i < looks; i++, next = (next + 1) % Lanes)
            ceilings[next] = FirstIn(foot, (next + 0.5f) * Lane, isFenced ? 0.2f : -Rail, Hands + (Hero.Forward > 0 ? Ahead : 0));
        wanted = Damp.Towards(wanted, isFenced ? 0 : FirstFree() * Lane, ref speed, Softness, Clock.FrameTime);
        IsOut = wanted > touch || IsOut && wall.Distance - Capsule.Radius > touch;
    }

    /// <summary>The height of the first thing between two heights above his soles.</summary>
    float FirstIn(Vector3 foot, float outside, float low, float high)
    {
        float share = 1;
        foreach (float aside in (ReadOnlySpan<float>)[-Shoulders, Shoulders])
        {
            var place = foot - Transform.Forward * outside + Transform.Right * aside;
            share = MathF.Min(share, World.Graphics.ShareToOverhang(place + Vector3.UnitY * low, place + Vector3.UnitY * high));
        }
        return share < 1 ? foot.Y + float.Lerp(low, high, share) : float.PositiveInfinity;
    }

    int FirstFree()
    {
        for (int lane = 0; lane + 1 < Lanes; lane++)
            if (float.IsPositiveInfinity(MathF.Min(ceilings[lane], ceilings[lane + 1]))) return lane;
        return 0;                           // nobody gets round that
    }

    /// <summary>Up, and into the wall: he doesn't rise faster than he gets out of the way.</summary>
    public (float Up, float Into) Steer(float up, float pressing)
    {
        const float soon = 0.15f, at = 0.05f, fastest = 5;          // seconds; metres per second
        if (Wall is not { } wall) return (up, pressing);
        int lane = Math.Min((int)(wanted / Lane + 0.4f), Lanes - 2);
        float room = MathF.Min(ceilings[lane], ceilings[lane + 1]) - Transform.Position.Y - Capsule.Height;
        if (room > 0) up = MathF.Min(up, MathF.Max(Creeps, room / soon));
        return (up, wanted < 0.01f ? pressing : Math.Clamp((wall.Distance - Capsule.Radius - wanted) / at, -fastest, pressing));
    }
}
