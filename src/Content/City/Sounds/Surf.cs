namespace RooftopRedline.Content;

/// <summary>
/// The sea is as loud as its shore is near. Nobody knows all of that line, so it is felt for: each look tries two of eight directions.
/// </summary>
sealed class Surf : Component
{
    const int Directions = 8, AtOnce = 2;
    const float Reach = 90;                             // metres
    const float High = 60, Tide = 1;                    // metres above the sea: where a look begins, and what still is sea
    const float Wide = 35;                              // metres; no canal is
    const float LookEvery = 0.5f, Softly = 0.45f;       // seconds; the beaches themselves are louder

    static readonly float[] steps = [0, 12, 25, 45, 70];                // metres
    static readonly int seen = Layers.Mask(Layers.Water, Layers.Terrain);

    readonly SoundSource waves = new() { Path = "Sounds/beach", Loops = true, PlaysAtOnce = true, IsFlat = true, Volume = 0 };
    readonly float[] away = new float[Directions];      // metres to the water
    int next;

    protected override void Created()
    {
        Object.Add(waves);
        Array.Fill(away, Reach);
    }

    protected override void Started() => Every(LookEvery, Look);

    void Look()
    {
        if (World.Graphics.MainCamera is not { } ears) return;
        var here = ears.Transform.Position;
        for (int i = 0; i < AtOnce; i++, next = (next + 1) % Directions) away[next] = Feel(here, next * MathF.Tau / Directions);
        float nearest = MathF.Min(Reach, away.Min() + MathF.Max(0, here.Y));
        waves.Volume = Softly * (1 - nearest / Reach);
    }

    float Feel(Vector3 here, float direction)
    {
        var (side, ahead) = MathF.SinCos(direction);
        Vector3 way = new(side, 0, ahead), across = new(ahead, 0, -side);
        foreach (float step in steps)
        {
            var place = here + way * step;
            if (IsSea(place) && IsSea(place + way * Wide) && (IsSea(place + across * Wide) || IsSea(place - across * Wide))) return step;
        }
        return Reach;
    }

    bool IsSea(Vector3 place) => World.Physics.Queries.Ray(place with { Y = High }, -Vector3.UnitY, High + Tide, out var hit, seen)
        && hit.Object.Layer == Layers.Water && hit.Point.Y < Tide;
}
