using System.Text.Json.Serialization;

namespace RooftopRedline.Content;

/// <summary>All that the car game sells and gives, from its table among the assets. A line that nobody reads is a mistake.</summary>
/// <param name="Rewardamounts">For a video and a word in the store, none, then for each count of adverts.</param>
/// <param name="Rewardevideototallamount">How many adverts that takes.</param>
[JsonUnmappedMemberHandling(JsonUnmappedMemberHandling.Disallow)]
public sealed record ShowroomTable(CarPlan[] Cars, PartPlan[] Rims, PartPlan[] Tires, PartPlan[] Hoods, PartPlan[] Spoilers,
    Dictionary<string, VinylPlan[]> Vinyls, MetalPlan[] MetallicButtons,
    int[] Rewardamounts, int[] Rewardevideototallamount)
{
    static readonly PerWorld<ShowroomTable> table = new(static () => DataFile.Read<ShowroomTable>("Showroom/cars"));

    public static ShowroomTable Current => table.Value;
}
