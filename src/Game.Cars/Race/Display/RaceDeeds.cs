namespace Game.Cars;

/// <summary>What the player did in a race, besides finishing it.</summary>
public sealed class RaceDeeds : Component
{
    public UiManager race = null!;

    const float Sorting = 4;                // seconds after the start in which places change by themselves

    float began = float.MaxValue;
    int place;

    public float Led { get; private set; }              // seconds in front
    public int Overtaken { get; private set; }          // how many times he passed somebody
    public int Fastest { get; private set; }            // by his own dial

    protected override void Frame()
    {
        if (!race.running || race.HasFinished) return;
        float now = (float)Clock.GameTime;
        began = MathF.Min(began, now);
        if (race.Place == 1) Led += Clock.FrameTime;
        if (now > began + Sorting) Overtaken += Math.Max(0, place - race.Place);
        place = race.Place;
        Fastest = Math.Max(Fastest, race.ShownSpeed);
    }
}
