namespace Game.Cars.Tests;

/// <summary>
/// Somebody who has never driven here and knows nothing but the picture of a moment ago: where the road goes, and whether the sign says
/// "Brake!". He answers by holding a key the longer the farther the road lies aside.
/// </summary>
/// <param name="looks">Seconds between two looks.</param>
/// <param name="late">Seconds until he answers.</param>
/// <param name="begins">Second of his first look.</param>
sealed class Newcomer(PlaySession play, UiManager race, float looks = 0.25f, float late = 0.25f, float begins = 0)
{
    public bool Brakes = true;

    const float Ahead = 8;                              // metres
    const float Turns = 35, Straight = 2;               // degrees for which he holds a key for a second, and doesn't touch it

    readonly float later = 0.65f * (1 + looks);         // seconds of his way at which he looks at the road
    readonly Queue<(double Time, float Aside, bool Warned)> pictures = new();
    double looksAt = begins, letsGoAt;
    bool brakes;

    CarEngine Car => race.car[0];

    public void Drive()
    {
        double now = play.Clock.GameTime;
        var track = race.carControl[0];
        var road = track._waypointManager.GetRoutePosition(track.Here + Ahead + Car.GetCurrentMPS() * later);
        pictures.Enqueue((now, Angles.Heading(Car.Transform.ToLocal(road)), play.Find<BendSign>().IsWarning));
        while (pictures.Peek().Time < now - late) pictures.Dequeue();
        if (now >= letsGoAt) Steer(0);
        if (now >= looksAt) Answer(now);
        brakes &= Brakes;
        play.Press(Key.W, !brakes);
        play.Press(Key.S, brakes);
        play.Advance(1 / 60f);
    }

    void Answer(double now)
    {
        looksAt = now + looks;
        (_, float aside, brakes) = pictures.Peek();
        if (MathF.Abs(aside) < Straight) return;
        letsGoAt = now + MathF.Min(looks, MathF.Abs(aside) / Turns);
        Steer(MathF.Sign(aside));
    }

    void Steer(int side)
    {
        play.Press(Key.A, side < 0);
        play.Press(Key.D, side > 0);
    }
}
