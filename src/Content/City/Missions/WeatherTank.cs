namespace RooftopRedline.Content;

/// <summary>Glass with weather behind it: it splinters where it is hit, and some of that runs out. It never breaks.</summary>
sealed class WeatherTank : Component
{
    public const string Name = "solid_tank";

    const float Radius = 1.48f;             // metres; its body is a box
    const double Runs = 2.5, Gush = 0.2;    // seconds

    Debris? debris;
    Vector3 hole, outwards;
    double until, next;

    public void Splinter(Vector3 hit, Debris with)
    {
        outwards = (hit - Transform.Position).Level.Normalized;
        hole = (Transform.Position + outwards * Radius).Level + Vector3.UnitY * hit.Y;
        (debris, next, until) = (with, Clock.GameTime, Clock.GameTime + Runs);
        with.Emit(Stuff.Glass, hole, outwards);
        Scars.Instance?.Crack(hole, outwards);
    }

    protected override void Frame()
    {
        if (debris == null || Clock.GameTime < next || Clock.GameTime > until) return;
        debris.Emit(Stuff.Water, hole, outwards);
        next = Clock.GameTime + Gush;
    }
}
