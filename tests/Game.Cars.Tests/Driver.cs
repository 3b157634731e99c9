namespace Game.Cars.Tests;

/// <summary>
/// Somebody at the wheel who has steering, gas and brake, and looks ahead along the way. He presses keys, as a player does, and thinks of
/// something new ten times a second only.
/// </summary>
sealed class Driver
{
    const float Spacing = 2;                            // metres between the points of his way
    const int Bend = 4;                                 // points on either side by which he judges a bend
    const float ThinksEvery = 0.05f;                    // seconds
    const float Brakes = 5.5f;                          // metres per second per second that he counts on

    const float MostNeeded = 13, SlidesTo = 8, Slid = 24, TooFar = 42;           // metres per second, and degrees
    const float Calm = 0.75f;                           // of what he dares in a slide, once he needs no more of them
    const float Wide = 6;                               // metres beside his way at which he lets a slide go
    const float SeesBoxes = 45, Gives = 3.2f;           // metres
    const float Lost = 9, Fallen = 3;                   // metres beside his way, and below it
    const float Patience = 1.2f, BacksFor = 1.4f, Boards = 1.5f;      // seconds
    const float Gently = 5;                             // metres per second, onto a ferry
    const float SameTrouble = 6;                        // seconds after which he thinks of another one

    /// <summary>He wants to go sideways: a pull at the hand brake in each bend, then the gas.</summary>
    public bool Slides;

    /// <summary>Metres per second that he thinks are enough.</summary>
    public float Fastest = float.MaxValue;

    /// <summary>He drives into these, and around those.</summary>
    public string Hunts = "", Shuns = "";

    readonly PlaySession play;
    readonly List<SceneObject> things = [];
    readonly List<Vector3> way = [];
    readonly List<PlatformMover> movers;
    readonly float[] limits;                            // metres per second at each point
    readonly bool isLoop;
    double thinksAt, stoodSince, backsUntil, boardsUntil;
    float steered;
    int tries;
    bool pulls, slides;

    public int At { get; private set; }

    /// <param name="dares">Metres per second per second to the side.</param>
    public Driver(PlaySession play, IReadOnlyList<Vector3> line, float dares = 6)
    {
        this.play = play;
        movers = play.FindAll<PlatformMover>();
        isLoop = line.Count > 2 && Vector3.Distance(line[0], line[^1]) < 1;
        Lay(line);
        limits = new float[way.Count];
        for (int i = 0; i < way.Count; i++) limits[i] = MathF.Sqrt(dares * RadiusAt(i));
        // From the end backwards, so that he begins to brake in time.
        for (int round = 0; round < 2; round++)
            for (int i = way.Count - 1; i >= 0; i--)
            {
                float next = limits[Step(i, 1)];
                limits[i] = MathF.Min(limits[i], MathF.Sqrt(next * next + 2 * Brakes * Spacing));
            }
    }

    static Transform Car => TheManager.carObject.Transform;

    public Vector3 Ahead(float metres)
    {
        int steps = (int)(metres / Spacing);
        return Vector3.Lerp(way[Step(At, steps)], way[Step(At, steps + 1)], metres / Spacing - steps);
    }

    /// <summary>Once for each picture.</summary>
    public void Drive()
    {
        if (play.Clock.GameTime < thinksAt) return;
        thinksAt = play.Clock.GameTime + ThinksEvery;
        Find();
        if (IsLost())
        {
            play.Press(Key.R, !play.World.Input.IsHeld(Key.R));
            return;
        }
        play.Press(Key.R, false);
        float speed = TheManager.kerv_controller.speed / 3.6f;
        if (BacksOut(speed)) return;
        var goal = (Prey() ?? Around(Ahead(5 + speed * 0.42f))) - Car.Position;
        float off = Angles.Between(Car.Angles.Y, Angles.Heading(goal));
        SteerTo(Math.Clamp(off / 16, -1, 1));
        float limit = MathF.Min(Fastest, MathF.Min(limits[Step(At, 1)], Road(speed)));
        play.Press(Key.W, speed < limit);
        play.Press(Key.S, speed > limit + 1.5f);
        if (Slides) Slide(speed);
    }

    /// <summary>A drift counts once it is over.</summary>
    static bool HasSlidEnough
        => TheManager.menuController is { } run && run.DriftExtreme.currentDriftPoints + run.Scores.scoreToShow >= run.Run.requiredPointsToComplete;

    /// <summary>Where there is a finish he still has to meet it.</summary>
    static bool HasFinish => TheManager.menuController is { eventProperties.driftCheckpointMode: true };

    /// <summary>Fallen from a road in the air.</summary>
    bool IsLost()
    {
        var off = Car.Position - way[At];
        return TheManager.menuController.Parkour.returnParkourButton.IsShown && (off.Y < -Fallen || off.Level.Length() > Lost);
    }

    /// <summary>Whoever stands before a wall goes back a little; before the same one again, farther and round it.</summary>
    bool BacksOut(float speed)
    {
        double now = play.Clock.GameTime;
        if (speed > 1 || !play.World.Input.IsHeld(Key.W)) stoodSince = now;
        if (now - stoodSince > Patience)
        {
            tries = now - backsUntil < SameTrouble ? tries + 1 : 1;
            backsUntil = now + BacksFor * Math.Min(tries, 3);
            if (tries >= 3) Ask();
        }
        if (now > backsUntil) return false;
        stoodSince = now;
        play.Press(Key.W, false);
        play.Press(Key.Space, false);
        play.Press(Key.S, true);
        SteerTo(tries == 1 ? 0 : tries % 2 * 2 - 1);
        return true;
    }

    /// <summary>To be put on the road: twice the same key.</summary>
    void Ask()
    {
        LetGo();
        for (int i = 0; i < 2; i++)
        {
            play.Tap(Key.R);
            play.Advance(0.5f);
        }
        tries = 0;
        backsUntil = 0;
    }

    /// <summary>How fast he may be to stand before the next hole over which something goes to and fro, until it is there.</summary>
    float Road(float speed)
    {
        if (movers.Count == 0) return float.MaxValue;
        if (play.Clock.GameTime < boardsUntil) return Gently;
        for (float ahead = 3; ahead < 8 + speed * 2; ahead++)
        {
            if (IsFirm(ahead) || IsFirm(ahead + 1) || !movers.Exists(mover => Vector3.Distance(mover.Transform.Position, Ahead(ahead)) < 24))
                continue;
            return MathF.Sqrt(2 * Brakes * MathF.Max(0, ahead - 4));
        }
        if (speed < 1) boardsUntil = play.Clock.GameTime + Boards;
        return float.MaxValue;
    }

    bool IsFirm(float ahead)
        => play.World.Physics.Queries.Ray(Ahead(ahead) + Vector3.UnitY * 2, -Vector3.UnitY, 5, out _, Layers.Ground, withTriggers: false);

    /// <summary>Keeps the nose inside the bend while the car follows the road: the hand brake begins it, gas and steering hold it.</summary>
    void Slide(float speed)
    {
        var car = TheManager.kerv_controller;
        int ahead = Step(At, (int)(speed * 0.45f / Spacing));
        if (HasSlidEnough) play.Press(Key.W, HasFinish && speed < limits[Step(At, 1)] * Calm);
        bool isWide = (Car.Position - way[At]).Level.Length() > Wide;
        slides = !HasSlidEnough && !isWide && RadiusAt(ahead) < 75 && speed > (slides ? SlidesTo : MathF.Min(MostNeeded, limits[At] * 0.85f));
        if (!slides)
        {
            play.Press(Key.Space, false);
            return;
        }
        float off = Angles.Between(Car.Angles.Y + car.SlipAngle, Angles.Heading(Ahead(4 + speed * 0.5f) - Car.Position));
        float wanted = -MathF.Sign(TurnAt(ahead)) * Slid;
        SteerTo(Math.Clamp(off / 20 + (car.SlipAngle - wanted) / 22, -1, 1));
        float slip = MathF.Abs(car.SlipAngle);
        pulls = slip < Slid / 2 || pulls && slip < Slid;
        play.Press(Key.Space, pulls);
        play.Press(Key.W, speed < limits[At] * (slip is > 8 and < TooFar ? 1.05f : 1));
        play.Press(Key.S, false);
    }

    /// <summary>The nearest thing ahead that he is after and can still reach.</summary>
    Vector3? Prey()
    {
        if (Hunts == "") return null;
        Vector3? best = null;
        float least = SeesBoxes;
        things.Clear();
        play.World.FindAllTagged(Hunts, things);
        foreach (var thing in things)
        {
            var way = thing.Transform.Position - Car.Position;
            float off = MathF.Abs(Angles.Between(Car.Angles.Y, Angles.Heading(way))), far = way.Length();
            if (far < least && off < 4 + far * 0.9f && off < 35) (best, least) = (thing.Transform.Position, far);
        }
        return best;
    }

    Vector3 Around(Vector3 goal)
    {
        if (Shuns == "") return goal;
        things.Clear();
        play.World.FindAllTagged(Shuns, things);
        foreach (var thing in things)
        {
            var seen = Car.ToLocal(thing.Transform.Position);
            if (seen.Z is > 0 and < 30 && MathF.Abs(seen.X) < 2) goal += Car.Right * (seen.X > 0 ? -Gives : Gives);
        }
        return goal;
    }

    public void LetGo()
    {
        foreach (var key in (ReadOnlySpan<Key>)[Key.W, Key.A, Key.S, Key.D, Key.Space]) play.Release(key);
    }

    /// <summary>Keys know all or nothing, and the wheel follows them softly: he taps.</summary>
    void SteerTo(float wanted)
    {
        steered = TheManager.kerv_controller.steerInput;
        play.Press(Key.D, wanted > steered + 0.08f && wanted > 0);
        play.Press(Key.A, wanted < steered - 0.08f && wanted < 0);
    }

    void Find()
    {
        int best = At;
        bool wasMoved = Vector3.Distance(way[At], Car.Position) > Lost;
        for (int ahead = 0; ahead < (wasMoved ? way.Count : 30); ahead++)
        {
            int i = wasMoved ? ahead : Step(At, ahead);
            if (Vector3.DistanceSquared(way[i], Car.Position) < Vector3.DistanceSquared(way[best], Car.Position)) best = i;
        }
        At = best;
    }

    int Step(int from, int by) => isLoop ? (from + by) % way.Count : Math.Min(from + by, way.Count - 1);

    void Lay(IReadOnlyList<Vector3> line)
    {
        for (int i = 0; i + 1 < line.Count; i++)
        {
            int steps = Math.Max(1, (int)MathF.Round(Vector3.Distance(line[i], line[i + 1]) / Spacing));
            for (int k = 0; k < steps; k++) way.Add(Vector3.Lerp(line[i], line[i + 1], (float)k / steps));
        }
        if (!isLoop) way.Add(line[^1]);
        Smooth();
    }

    void Smooth()
    {
        for (int round = 0; round < 3; round++)
            for (int i = 1; i + 1 < way.Count; i++) way[i] = (way[i - 1] + way[i] * 2 + way[i + 1]) / 4;
    }

    float RadiusAt(int i)
    {
        float turn = MathF.Abs(TurnAt(i)) * Angles.ToRadians;
        return turn < 0.01f ? 10_000 : Bend * Spacing / turn;
    }

    /// <summary>Degrees to the right by which the way turns around a point.</summary>
    float TurnAt(int i)
    {
        Vector3 a = way[isLoop ? (i - Bend + way.Count) % way.Count : Math.Max(0, i - Bend)], b = way[i], c = way[Step(i, Bend)];
        return a == b || b == c ? 0 : Angles.Between(Angles.Heading(b - a), Angles.Heading(c - b));
    }
}
