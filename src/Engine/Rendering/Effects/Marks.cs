namespace RooftopRedline.Engine;

/// <summary>What stays on walls and ground for a while: burns, holes. One does for a whole scene; the oldest give way.</summary>
public sealed class Marks : Effect
{
    public float LifeTime = 40, Fading = 8;     // seconds

    const int Most = 128;
    const float Above = 0.02f;                  // metres off the surface, or they would flicker
    const float Deep = 0.3f;                    // metres behind it, where its house is

    readonly Mark[] marks = new Mark[Most];
    int next;

    public void Add(Vector3 place, Vector3 normal, float size, Spot spot, Colour colour)
    {
        var turn = Rotations.FromTo(Vector3.UnitZ, normal) * Rotations.About(Vector3.UnitZ, World.Random.Between(0, 360));
        var (right, up) = (Vector3.Transform(Vector3.UnitX, turn), Vector3.Transform(Vector3.UnitY, turn));
        var paint = new EffectPaint(colour) { Spot = spot, IsLit = true };
        int house = World.Graphics.HouseAt(place - normal * Deep, Deep)?.Number ?? 0;
        marks[next] = new(place + normal * Above, right * (size / 2), up * (size / 2), paint, Clock.GameTime + LifeTime, house);
        next = (next + 1) % Most;
    }

    internal override void Draw(EffectFaces faces)
    {
        const float near = 3;                   // metres: farther on a breached wall stands
        var breach = World.Graphics.MainCamera?.Breach;
        foreach (var (place, right, up, paint, end, house) in marks)
        {
            if (breach is { } wall && Plane.DotCoordinate(wall, place) < 0 && Vector3.Distance(place, faces.Sight.Eye) < near) continue;
            float left = MathF.Min((float)(end - Clock.GameTime) / Fading, faces.Houses.LeftOf(house));
            if (left <= 0) continue;
            faces.Add(place - right - up, place + right - up, place + right + up, place - right + up,
                paint with { Colour = paint.Colour.Fade(left) });
        }
    }

    readonly record struct Mark(Vector3 Place, Vector3 Right, Vector3 Up, EffectPaint Paint, double End, int House);
}
