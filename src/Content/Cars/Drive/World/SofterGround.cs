namespace RooftopRedline.Content;

/// <summary>Tells cars how soft the ground is that they drive on.</summary>
sealed class SofterGround : Component
{
    const float Meadow = 0.45f;
    const float Grit = 0.15f;               // on firm ground
    const float Land = 0.2f;                // roads and all, so nobody sinks in

    protected override void Created() => (RoadCar.LoosenessOf, RoadCar.IsRoad, RoadCar.IsLand) = (Looseness, IsRoad, IsLand);

    /// <summary>Of the city. The valley has hills to fly over.</summary>
    static bool IsLand(Collider ground) => ground.Object.Find<Footing>() != null;

    /// <summary>Outside the city the land is one piece, roads and all.</summary>
    static bool IsRoad(Collider ground)
        => ground.Object.Find<Footing>() is { } footing ? footing.Surface == Surface.Road : ground.Object.Name.EndsWith("/ground");

    static float Looseness(Collider ground) => ground.Object.Find<Footing>()?.Surface switch
    {
        Surface.Grass => Meadow,
        Surface.Sand => 1,
        Surface.Path or Surface.Rock => Grit,
        null when ground.Object.Name == "Countryside/ground" => Land,
        _ => 0,
    };
}
