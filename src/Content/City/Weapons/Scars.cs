namespace RooftopRedline.Content;

/// <summary>Burns and holes that fights leave in the city.</summary>
public sealed class Scars : Component
{
    static readonly Colour soot = Colour.FromHex(0x1E1A1A), frost = Colour.FromHex(0xF2FAFC);

    static readonly PerWorld<Scars?> instance = new();

    Marks marks = null!;

    public static Scars? Instance => instance.Living;

    protected override void Created() => (instance.Value, marks) = (this, Object.Get<Marks>());

    /// <summary>No larger than what bears it: beside a ledge it would hang in the air.</summary>
    public void Burn(Vector3 place, Vector3 normal, float size)
    {
        const float least = 0.5f;           // metres
        float room = RoomFor(place, normal, size);
        if (room >= least) marks.Add(place, normal, room, Spot.Scorch, soot.Fade(0.85f));
    }

    public void Pierce(Vector3 place, Vector3 normal) => marks.Add(place, normal, 0.3f, Spot.Scorch, soot);
    public void Crack(Vector3 place, Vector3 normal) => marks.Add(place, normal, 0.8f, Spot.Crack, frost);

    /// <summary>Metres across, as far as the surface goes on to all sides. A kerb doesn't end it.</summary>
    public static float RoomFor(Vector3 place, Vector3 normal, float size)
    {
        const float stride = 0.25f, uneven = 0.35f;         // metres
        const int ways = 8;
        var flat = Rotations.FromTo(Vector3.UnitZ, normal);
        float half = size / 2;
        for (int way = 0; way < ways; way++)
        {
            var aside = Vector3.Transform(Vector3.UnitX, flat * Rotations.About(Vector3.UnitZ, way * 360f / ways));
            for (float away = stride; away < half; away += stride)
                if (!World.Current.Physics.Queries.Ray(place + aside * away + normal * uneven, -normal, 2 * uneven, out _, Layers.Ground, withTriggers: false))
                    half = away - stride;
        }
        return 2 * half;
    }
}
