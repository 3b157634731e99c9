/*
 * Draws a flat circle as one line of short pieces, and tells where on the floor a blow in the air
 * will reach. The owner adds Line to its own object and calls Draw whenever the circle moves,
 * grows or changes its strength.
 */
namespace RooftopRedline.Content;

/// <summary>A circle of light that lies on the floor.</summary>
sealed class GroundRing
{
    const int Corners = 40;
    const float Above = 0.07f;                          // metres

    /// <summary>
    /// One point more than there are corners: the last falls on the first and closes the circle.
    /// </summary>
    static readonly Vector3[] round = [.. Enumerable.Range(0, Corners + 1).Select(static i => new Vector3(MathF.Sin(i * MathF.Tau / Corners), 0,
        MathF.Cos(i * MathF.Tau / Corners)))];

    readonly Vector3[] corners = new Vector3[Corners + 1];

    public readonly Line Line = new() { Shines = true, Strength = 0 };

    public void Draw(Vector3 middle, float radius, float strength)
    {
        Line.Strength = strength;
        if (strength <= 0) return;
        for (int i = 0; i <= Corners; i++) corners[i] = middle + round[i] * radius + Vector3.UnitY * Above;
        Line.Draw(corners);
    }

    /// <summary>The floor below a place, and how wide a ball around that place is there.</summary>
    public static (Vector3 Middle, float Radius) Under(Vector3 place, float radius)
    {
        // The ray starts half a metre higher, so a place right on the floor still finds it.
        // Without ground within reach, place and radius come back unchanged.
        const float Deep = 20;
        var queries = World.Current.Physics.Queries;
        if (!queries.Ray(place + Vector3.UnitY * 0.5f, -Vector3.UnitY, Deep, out var floor, Layers.Ground, withTriggers: false))
            return (place, radius);
        float high = place.Y - floor.Point.Y;
        // Pythagoras on the ball: with radius 5 and its middle 3 above the floor, the circle is 4
        // wide from its middle. A ball that doesn't reach the floor gives 0, not the root of a
        // negative number.
        return (floor.Point, MathF.Sqrt(MathF.Max(0, radius * radius - high * high)));
    }
}
