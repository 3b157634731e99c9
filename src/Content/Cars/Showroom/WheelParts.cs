namespace RooftopRedline.Content;

/// <summary>Rims and tyres for the left side of any car, as large as the place where they are put.</summary>
static class WheelParts
{
    const float Width = 0.5f, Diameter = 1.45f;         // metres of a rim with its tyre, as modelled

    public static IEnumerable<Template> Templates
        => ShowroomTable.Current.Rims.Select(static part => new Template("Wheels/Rims/" + part.PartNo, () => Rim(part)))
            .Concat(ShowroomTable.Current.Tires.Select(static part => new Template($"Wheels/Tires/Standard/{part.PartNo}_Tire", () => Tire(part))));

    /// <summary>What a place for a wheel has to be scaled by.</summary>
    public static Vector3 Scale(float radius, float width) => new(width / Width, 2 * radius / Diameter, 2 * radius / Diameter);

    public static MovingModel Model(string path) => CarPaint.Wear(new MovingModel("Showroom/" + path) { IsPolished = true });

    static SceneObject Rim(PartPlan part) => new("Rim " + part.PartNo)
    {
        new PartProperties { partNo = part.PartNo, name = part.Name, price = part.Price },
        Model("Rims/" + part.PartNo),
        new SceneObject("Disc") { Disc() },
    };

    /// <summary>A bright ring on a dark bell.</summary>
    static MovingModel Disc()
    {
        var all = World.Current.Graphics.Materials;
        return new MovingModel("Showroom/Brakes/disc") { IsPolished = true }
            .Wear("chrome", all["CarMaterials/disk"]).Wear("trim", all["CarMaterials/diskDiffuse"]);
    }

    static SceneObject Tire(PartPlan part)
    {
        float size = CarAssembly.CurrentRimSize(part.PartNo);
        return new("Tyre " + part.PartNo)
        {
            new PartProperties { partNo = part.PartNo, name = part.Name, price = part.Price },
            new SceneObject("Rubber", scale: new(1, size, size)) { Model("Tyres/" + part.PartNo) },
        };
    }
}
