namespace Game.Cars.Tests;

/// <summary>
/// Somebody who has never driven here and knows nothing but the picture of a moment ago: where the road goes, and whether the sign says
/// "Brake!". He answers four times a second, with a tap of a key or by holding it.
/// </summary>
sealed class Newcomer(PlaySession play, UiManager race)
{
    const float Late = 0.25f, Looks = 0.25f;            // seconds until he answers, and between two looks
    const float Ahead = 8, Later = 0.8f;                // metres, and seconds of his way, at which he looks at the road

    /// <summary>Seconds for which he presses a key when the road lies by so many degrees beside the middle of the picture.</summary>
    static readonly (float Aside, float Pressed)[] taps = [(2, 0), (4, 0.05f), (6, 0.1f), (9, 0.2f), (float.MaxValue, Looks)];

    readonly Queue<(double Time, float Aside, bool Warned)> pictures = new();
    double looksAt, letsGoAt;
    bool brakes;

    CarEngine Car => race.car[0];

    public void Drive()
    {
        double now = play.Clock.GameTime;
        var track = race.carControl[0];
        var road = track._waypointManager.GetRoutePosition(track._progressDistance + Ahead + Car.GetCurrentMPS() * Later);
        pictures.Enqueue((now, Angles.Heading(Car.Transform.ToLocal(road)), play.Find<BendSign>().IsWarning));
        while (pictures.Peek().Time < now - Late) pictures.Dequeue();
        if (now >= letsGoAt) Steer(0);
        if (now >= looksAt) Answer(now);
        play.Press(Key.W, !brakes);
        play.Press(Key.S, brakes);
        play.Advance(1 / 60f);
    }

    void Answer(double now)
    {
        looksAt = now + Looks;
        (_, float aside, brakes) = pictures.Peek();
        float pressed = taps.First(tap => MathF.Abs(aside) < tap.Aside).Pressed;
        letsGoAt = now + pressed;
        Steer(pressed == 0 ? 0 : MathF.Sign(aside));
    }

    void Steer(int side)
    {
        play.Press(Key.A, side < 0);
        play.Press(Key.D, side > 0);
    }
}
