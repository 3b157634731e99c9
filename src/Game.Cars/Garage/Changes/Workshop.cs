namespace Game.Cars;

/// <summary>
/// All that can be changed about the look of a car, card by card. Whoever adds something writes its class, its card and what cars wear of it:
/// panel, title, help, price, purchase and the way back follow.
/// </summary>
public sealed class Workshop
{
    /// <summary>Every car is dressed by them, in the hall as on the road.</summary>
    static readonly Action<CarLook>[] wears = [FinishChange.Wear, VinylChange.Wear, WindowChange.Wear, GlowChange.Wear, LampChange.Wear];

    public readonly Job Paint, Metal, Vinyls, Lights;

    /// <summary>What two pages of the garage offer, in the order of their cards. Nothing stands on both, or nobody would know which is which.</summary>
    public readonly Job[] Looks, Parts;

    readonly Job[] all;

    public Workshop(MainGarageManager garage)
    {
        Paint = new("Paint", "paint", [.. PaintArea.All.Select(area => new PaintChange(garage, area))]) { Heading = "Colour" };
        Metal = new("Metal", "metal", [.. PaintArea.All.Select(area => new MetalChange(garage, area))]) { Heading = "Finish" };
        Vinyls = new("Vinyls", "vinyl", new VinylChange(garage, "Camouflage", "Camouflage", 700), new VinylChange(garage, "Plain", "Plain", 600),
            new VinylChange(garage, "Colorful", "Colourful", 700));
        Lights = new("Lights", "lights", new GlowChange(garage), new LampChange(garage, isBehind: false), new LampChange(garage, isBehind: true))
        {
            Menu = "Leds",
        };
        Looks =
        [
            Paint, Metal, Vinyls, new("Rims", "rims", new RimChange(garage)), new("Tyres", "tyres", new TireChange(garage)) { Menu = "Rims" }, Lights,
            new("Windows", "tint", new WindowChange(garage)) { Menu = "WindowTint", Heading = "Tint" },
            new("Stance", "suspension", new StanceChange(garage)) { Menu = "TuningStance" },
        ];
        Parts = [new("Hoods", "hood", new HoodChange(garage)), new("Spoilers", "wing", new SpoilerChange(garage))];
        all = [.. Looks, .. Parts];
    }

    public static void Wear(CarLook car)
    {
        foreach (var wear in wears) wear(car);
    }

    /// <summary>The only one of its type, or the first.</summary>
    public T Get<T>() where T : Change => all.SelectMany(static job => job.Changes).OfType<T>().First();

    public Job Of(Change change) => all.First(job => job.Changes.Contains(change));
}
