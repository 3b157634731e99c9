/*
 * Throws out debris for a few kinds of things, told apart by the name of their mesh. Of only
 * returns the action for such a name, without running it. Each action goes through Burst, which
 * puts a short-lived object with particle bursts into the current world; the stall's action then
 * adds fruit, solid crates and snacks. Pieces sets up each burst, so they share the same pull,
 * spread and lifetime.
 */
namespace RooftopRedline.Content;

/// <summary>What is left of a market stall that somebody drove through: crates that tumble, boards, and fruit everywhere. A pergola leaves boards and leaves.</summary>
static class StallSpill
{
    const float Counter = 0.9f;             // metres above the ground
    const float Fruit = 2.5f, Crates = 15;  // seconds until they are gone
    const float CrateSize = 0.55f;          // metres

    static readonly string[] goods = ["orange", "red", "lemon", "grass"];

    /// <summary>Nothing for what stays in one piece.</summary>
    public static Action<SceneObject>? Of(Mesh thing) => thing.Name switch
    {
        "market_stall" => Throw,
        "pergola" or "roof_garden" => static thing => Burst(thing, "wood_light", "wood_light", "wood", "leaf"),
        "playground" => static thing => Burst(thing, "wood_light", "red", "teal", "mustard"),
        _ => null,
    };

    static void Throw(SceneObject stall)
    {
        var spill = Burst(stall, "wood", "orange", "white");
        foreach (string colour in goods) spill.Add(new SceneObject("Fruit") { Pieces(colour, Spot.Puff, 30, (0.13f, 0.2f), 0) });
        // One crate for each entry of goods, in a row: the offsets are -1.005, -0.335, 0.335 and
        // 1.005 metres, so crates 0.55 wide start 0.12 apart.
        for (int i = 0; i < goods.Length; i++) World.Current.Add(Crate(stall.Transform, new((i - 1.5f) * 0.67f, Counter, 0))).Destroy(Crates);
        Snacks.Spill(stall.Transform.Position);
    }

    static SceneObject Burst(SceneObject thing, params ReadOnlySpan<string> boards)
    {
        var spill = new SceneObject("Spill", thing.Transform.Position + Vector3.UnitY * Counter, new(-90, 0, 0));
        foreach (string colour in boards) spill.Add(new SceneObject("Boards") { Pieces(colour, Spot.Scrap, 10, (0.15f, 0.45f), 500) });
        // The fruit that Throw adds later hangs on this object and goes with it.
        World.Current.Add(spill).Destroy(Fruit);
        PointSoundManager.Instance?.PlaySoundAtPoint(spill.Transform.Position, SoundKit.Any("impact_wood"));
        return spill;
    }

    static SceneObject Crate(Transform stall, Vector3 at)
    {
        // Only the look is scaled, so the collider beside it keeps its size in metres.
        var look = new SceneObject("Look", scale: new(CrateSize)) { new MovingModel(Array.Find(CityObjects.Map.Pieces, static piece => piece.Name == "crate")!.Closed) };
        return new("Crate", stall.ToWorld(at), stall.Angles, layer: Layers.SmallDynamic)
        {
            new Body { Mass = 8 }, new BoxCollider(CrateSize, CrateSize, CrateSize) { Centre = new(0, CrateSize / 2, 0) }, look,
        };
    }

    static Particles Pieces(string colour, Spot shape, int count, (float, float) size, float spin)
    {
        // A name that the palette lacks throws here.
        var paint = PaletteColours.Find(colour)!.Value;
        return new()
        {
            Burst = count, Rate = 0, Duration = 0, Spot = shape, LifeTime = (0.8f, 1.4f), Speed = (2.5f, 9), Spread = 45, Size = size, Spin = spin,
            Area = new(2.4f, 0.8f, 0.3f), Vanishing = 0.12f, Pull = new(0, -13, 0), First = paint, Last = paint,
        };
    }
}
