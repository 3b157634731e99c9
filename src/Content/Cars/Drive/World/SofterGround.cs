namespace RooftopRedline.Content;

/// <summary>Tells cars how soft the ground is that they drive on.</summary>
sealed class SofterGround : Component
{
    const float Meadow = 0.45f;

    protected override void Created() => (RoadCar.LoosenessOf, RoadCar.IsRoad) = (Looseness, IsRoad);

    /// <summary>Outside the city the land is one piece, roads and all.</summary>
    static bool IsRoad(Collider ground)
        => ground.Object.Find<Footing>() is { } footing ? footing.Surface == Surface.Road : ground.Object.Name.EndsWith("/ground");

    static float Looseness(Collider ground) => ground.Object.Find<Footing>()?.Surface switch
    {
        Surface.Grass => Meadow,
        Surface.Sand => 1,
        Surface.Path => 0.25f,
        Surface.Rock => 0.3f,
        null when ground.Object.Name == "Countryside/ground" => Meadow,
        _ => 0,
    };
}
