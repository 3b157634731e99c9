using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>
/// Stands over a place that a quest leads to. It fades for whoever stands in it, and its ring beats. While somebody speaks it doesn't stand in the
/// picture.
/// </summary>
sealed class QuestLight : Component
{
    public float Radius = 1.5f, Height = 14;        // metres
    public float Rises;                             // metres that its ring climbs, where one may fly through

    const int Corners = 32;
    const float Floor = 0.12f;                      // metres above the ground
    const float Beat = 1.4f;                        // seconds
    const float Far = 16;                           // metres from which it is at its brightest

    readonly Line beam = new() { Width = 0.7f, Colour = Palette.Red.Fade(0.3f), Heart = Palette.Amber.Fade(0.5f), Shines = true },
        ring = new() { Width = 0.16f, Colour = Palette.Red, Shines = true },
        wave = new() { Width = 0.08f, Colour = Palette.Red, Shines = true };
    readonly Vector3[] circle = new Vector3[Corners + 1];

    protected override void Created()
    {
        Object.Add(beam);
        Object.Add(ring);
        Object.Add(wave);
    }

    protected override void Frame()
    {
        if (World.Graphics.MainCamera is not { } eye) return;
        if (DialogManager.IsSpeaking)
        {
            beam.Strength = ring.Strength = wave.Strength = 0;
            return;
        }
        ring.Strength = 1;
        var foot = Transform.Position;
        float near = Math.Clamp((Vector3.Distance(eye.Transform.Position, foot) - Radius) / Far, 0.15f, 1);
        beam.Strength = near;
        beam.Draw(foot, foot + Vector3.UnitY * Height);
        Draw(ring, foot + Vector3.UnitY * Rises / 2, Radius);
        float beat = (float)(Clock.GameTime / Beat % 1);
        wave.Strength = 1 - beat;
        if (Rises > 0) Draw(wave, foot + Vector3.UnitY * Rises * beat, Radius);
        else Draw(wave, foot, Radius * (1 - beat * 0.5f));         // inwards: outside its ring nothing counts
    }

    void Draw(Line line, Vector3 middle, float radius)
    {
        for (int i = 0; i <= Corners; i++)
        {
            var (sine, cosine) = MathF.SinCos(i * MathF.Tau / Corners);
            circle[i] = middle + new Vector3(sine * radius, Floor, cosine * radius);
        }
        line.Draw(circle);
    }
}
