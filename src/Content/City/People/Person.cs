namespace RooftopRedline.Content;

/// <summary>One kind of person in the streets.</summary>
/// <param name="Look">The model.</param>
/// <param name="Walk">The walk that suits it.</param>
/// <param name="StreetShare">How often one meets it.</param>
public sealed record Person(string Name, string Look, string Walk, Faction Faction, float Health, ActionType Temper, int StreetShare = 0)
{
    public float Experience { get; init; }              // for knocking him out
    public Template Kit { get; init; } = WeaponKits.BareHands;
    public string Voice { get; init; } = "man";
    public float SprintTime { get; init; } = 8;         // seconds that he runs for his life
    public Colour Cloth { get; init; } = new(1, 1, 1);  // over all of him, for those who share a model
    public (DamageType Kind, float Share)[] Defence { get; init; } = [];
}
