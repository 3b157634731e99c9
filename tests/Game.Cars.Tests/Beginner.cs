namespace Game.Cars.Tests;

/// <summary>
/// Somebody with four keys in his first races: he answers late, presses and lets go in steps, aims roughly, and finds out for each bend how fast
/// he can take it.
/// </summary>
sealed class Beginner(int seed)
{
    const float Reaction = 0.25f, Decides = 0.12f;      // seconds until he answers, and between two thoughts
    const float Foresight = 0.45f;                      // of what the wheel will do before he sees it; it comes with the races
    const float Beside = 10.5f;                         // metres from the middle, where he notices that he was too fast
    const int Bends = 30, Races = 6;                    // of a lap; until he has nothing more to learn

    readonly Random random = new(seed);
    readonly float[] courage = [.. Enumerable.Repeat(0.95f, Bends)];
    readonly Queue<(double Time, float Bearing, float Speed)> seen = new();

    PlaySession play = null!;
    UiManager race = null!;
    float skill, aside, wish, mood, stuck;
    double thinksAt, nitroEnds;
    int races, lastBend;
    bool wasBeside;

    CarEngine Car => race.car[0];
    TrackManager Track => race.carControl[0];
    WaypointManager Way => Track._waypointManager;
    float Doubt => random.NextSingle() * 2 - 1;

    public void Race(PlaySession play)
    {
        (this.play, race, skill) = (play, play.Find<UiManager>(), MathF.Min(1, races++ / (float)Races));
        (mood, thinksAt, nitroEnds, stuck) = (1, 0, 0, 0);
        seen.Clear();
        for (int frames = 60 * 400; frames > 0 && !race.HasFinished; frames--)
        {
            Look();
            Learn();
            play.Advance(1 / 60f);
        }
    }

    void Look()
    {
        var (now, speed, at) = (play.Clock.GameTime, Car.GetCurrentMPS(), Track.Here);
        if (random.Next(100) == 0) wish = Doubt * (2 - skill);
        aside += (wish - aside) * 0.02f;
        var aim = Way.GetRoutePoint(at + 12 + speed * (0.5f + 0.1f * skill));
        var right = new Vector3(aim.direction.Z, 0, -aim.direction.X);
        seen.Enqueue((now, Angles.Heading(Car.Transform.ToLocal(aim.position + right * aside)), speed));
        while (seen.Peek().Time < now - Reaction) seen.Dequeue();
        if (now < thinksAt) return;
        thinksAt = now + Decides * (1 + Doubt * 0.3f);
        float known = Foresight + (0.9f - Foresight) * skill;
        Press(seen.Peek().Bearing - Car.Object.Get<Body>().Spin.Y * Angles.ToDegrees * Reaction * known, speed, Allowed(at + Doubt * 5));
    }

    void Press(float bearing, float speed, float allowed)
    {
        float turned = 4.5f - 1.5f * skill;
        play.Press(Key.A, bearing < -turned);
        play.Press(Key.D, bearing > turned);
        play.Press(Key.W, speed < allowed);
        play.Press(Key.S, speed > allowed + 3);
        bool isStraight = MathF.Abs(bearing) < 4 && speed > 15 && allowed > speed + 14;
        if (isStraight && TheManager.kerv_controller.NoS > 30) nitroEnds = play.Clock.GameTime + 3;
        if (allowed < speed + 4 || MathF.Abs(bearing) > 8) nitroEnds = 0;
        play.Press(Key.LeftShift, play.Clock.GameTime < nitroEnds);
    }

    /// <summary>Beside the road he was too fast for what led there; where nothing happened he tries a little more.</summary>
    void Learn()
    {
        var (at, way) = (Track.Here, Way.GetRoutePoint(Track.Here));
        int bend = BendAt(at);
        bool isBeside = (Car.Transform.Position - way.position).Level.Length() > Beside;
        if (isBeside && !wasBeside)
            for (int i = 0; i < 4; i++) courage[(bend - i + Bends) % Bends] *= 0.965f;
        if (bend != lastBend && !isBeside) courage[lastBend] = MathF.Min(1.1f, courage[lastBend] + 0.015f);
        if (bend != lastBend) mood = 1 + Doubt * (0.06f - 0.03f * skill);
        (wasBeside, lastBend) = (isBeside, bend);
        bool isLost = race.running && (Car.GetCurrentMPS() < 3 || Vector3.Dot(Car.Transform.Forward, way.direction) < -0.2f);
        stuck = isLost ? stuck + 1 / 60f : 0;
        if (stuck < 2) return;
        stuck = 0;
        play.Tap(Key.R);
    }

    static int BendAt(float at) => (int)(at / TrackManager.LapLength * Bends) % Bends;

    float Allowed(float at) => KeyboardDriver.Allowed(Car, Way, at, 1.2f, 16) * courage[BendAt(MathF.Max(0, at))] * mood;
}
