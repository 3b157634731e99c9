namespace RooftopRedline.Content;

/// <summary>
/// The player is seen over the line first, and if somebody is close to him there, as on a photograph. Then the car that has won stands still
/// before the stands, while the last ones still race past it.
/// </summary>
sealed class WinnersPlace(UiManager race, RaceClock clock, Transform eye) : Component
{
    static readonly Vector3 place = new(174.6f, 5.06f, 8), heading = new(0, -18, 0);      // beside the track, in the sun
    static readonly Vector3 firstLook = new(170.6f, 5.7f, 16.5f), lastLook = new(169.2f, 6.2f, 15.5f), middle = new(171.2f, 5.9f, 8);

    const float Drifts = 25;                        // seconds from the first look to the last
    const float SeenHome = 2;                       // seconds in which he comes up to the eye, which never stands in his way
    const float Beside = 8, Above = 1.3f, High = 5, Farthest = 100, Nearest = 16;     // metres from the middle of the line, and between him and the eye at last
    const float Seen = 3.4f, Widest = 40;           // metres that it sees above and below him, however far he is; degrees

    public const float Close = 0.5f;                // seconds between him and the next one
    const float FarBeyond = 7, FarBeside = 9;       // where the eye stands then, to see both from aside
    const float PhotographSeen = 0.9f;              // seconds, most of them after it
    const float Still = 0.03f, StillFor = 0.9f, Slow = 0.3f, SlowFor = 0.9f;        // pace of time, and real seconds

    static readonly string[] paper = ["coral", "lemon", "teal", "white"];

    readonly Camera lens = eye.Object.Get<Camera>();
    readonly SceneObject seen = new("Seen", new(0, 1, 0));
    CarEngine winner = null!;
    bool isHome, comesUp;

    protected override void Frame()
    {
        if (!isHome && race.HasFinished) SeeHome();
        if (comesUp) lens.FieldOfView = MathF.Min(Widest, 2 * MathF.Atan(Seen / Vector3.Distance(eye.Position, seen.Transform.Position)) * Angles.ToDegrees);
    }

    void SeeHome()
    {
        isHome = true;
        race.car[0].Object.Add(seen);
        eye.Object.Get<StaticCam>().target = seen.Transform;
        int[] order = [.. Enumerable.Range(0, race.car.Length)];
        clock.Order(order);
        winner = race.car[order[0]];        // later others may have passed him
        bool isClose = IsClose;
        float pace = race.car[0].GetCurrentMPS(), beyond = MathF.Min(Farthest, Nearest + pace * SeenHome);
        comesUp = !isClose;
        var line = race.carControl[0]._waypointManager.GetRoutePoint(isClose ? FarBeyond : beyond);
        var right = Vector3.Cross(Vector3.UnitY, line.direction).Normalized;
        float hisSide = MathF.Sign(Vector3.Dot(race.car[0].Transform.Position - line.position, right));
        eye.Position = line.position + right * (isClose ? hisSide * FarBeside : Beside) + Vector3.UnitY * (isClose ? Above : High);
        if (isClose) StartRoutine(Photograph());
        After(isClose ? PhotographSeen : MathF.Min(SeenHome, (Farthest - Nearest) / pace), TakePlace);
    }

    bool IsClose => Enumerable.Range(1, race.car.Length - 1).Any(other
        => MathF.Abs(race.carControl[other]._progressDistance - race.carControl[0]._progressDistance) < Close * race.car[0].GetCurrentMPS());

    IEnumerator<Wait> Photograph()
    {
        World.Audio.Play(SoundKit.Any("speed_camera"));
        Clock.Scale = Still;
        yield return Wait.ForRealSeconds(StillFor);
        Clock.Scale = Slow;
        yield return Wait.ForRealSeconds(SlowFor);
        Clock.Scale = 1;
    }

    void TakePlace()
    {
        (comesUp, lens.FieldOfView) = (false, Widest);
        Park(winner);
        seen.SetParent(null);
        seen.Transform.Position = middle;
        eye.Position = firstLook;
        eye.MoveTo(lastLook, Drifts);
        foreach (var car in race.car) car.Object.Find<SeenThrough>()?.Least = 0;
        if (race.Place == 1) World.Add(Confetti());
    }

    static void Park(CarEngine winner)
    {
        var car = winner.Object;
        car.Find<AiControl>()?.IsOn = false;
        winner._start = winner.IsOn = false;
        winner.Halt();
        car.Get<Body>().IsKinematic = true;
        car.Transform.Place(place, Rotations.FromAngles(heading));
    }

    /// <summary>From the stands, for the player alone.</summary>
    static SceneObject Confetti()
    {
        var confetti = new SceneObject("Confetti", place + new Vector3(-1, 3.5f, 2), new(90, 0, 0));
        foreach (string colour in paper)
        {
            var paint = PaletteColours.Find(colour)!.Value;
            confetti.Add(new SceneObject(colour)
            {
                new Particles
                {
                    Burst = 60, Rate = 14, Duration = 9, Spot = Spot.Scrap, Area = new(11, 11, 6), LifeTime = (4, 7), Speed = (0.6f, 1.6f),
                    Spread = 40, Size = (0.06f, 0.12f), Spin = 400, Vanishing = 0.1f, Pull = new(0.1f, -0.5f, 0), Drag = 0.5f,
                    First = paint, Last = paint,
                },
            });
        }
        return confetti;
    }
}
