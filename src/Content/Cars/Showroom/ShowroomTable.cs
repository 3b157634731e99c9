namespace RooftopRedline.Content;

/// <summary>All that the car game sells, from its table among the assets.</summary>
public sealed record ShowroomTable(CarPlan[] Cars, PartPlan[] Rims, PartPlan[] Tires, PartPlan[] Hoods, PartPlan[] Spoilers,
    Dictionary<string, VinylPlan[]> Vinyls, MetalPlan[] MetallicButtons)
{
    static readonly PerWorld<ShowroomTable> table = new(static () => DataFile.Read<ShowroomTable>("Showroom/cars"));

    public static ShowroomTable Current => table.Value;
}
