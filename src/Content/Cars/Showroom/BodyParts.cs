namespace RooftopRedline.Content;

/// <summary>Hoods and spoilers, made for the shape of each car.</summary>
static class BodyParts
{
    public static IEnumerable<Template> Templates => ShowroomTable.Current.Cars.SelectMany(static car => (Template[])
    [
        .. ShowroomTable.Current.Hoods.Select(part => Of(car, "Hoods", part)),
        .. ShowroomTable.Current.Spoilers.Select(part => Of(car, "Spoilers", part)),
    ]);

    static Template Of(CarPlan car, string kind, PartPlan part) => new($"CarParts/{car.CarID}/{kind}/{part.PartNo}", () =>
    {
        var built = new SceneObject($"{kind} {part.PartNo}") { new PartProperties { partNo = part.PartNo, name = part.Name, price = part.Price } };
        // What the car came with is there already.
        if (part.PartNo != CarAssembly.OwnPart)
            built.Add(CarPaint.Wear(new MovingModel($"Showroom/Parts/{car.CarID}/{kind}/{part.PartNo}") { KeepsDetail = true, IsPolished = true }));
        return built;
    });
}
