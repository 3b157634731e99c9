namespace RooftopRedline.Content;

/// <summary>Who keeps watch in the city, and who is never in a good mood. Whoever drove them out finds others there five minutes later.</summary>
static class Guards
{
    const float RespawnTime = 300;              // seconds

    public static SceneObject Build() => new("Guards")
    {
        // Weathercocks squeak, and Ombrell & Ombrell like it quiet.
        Post("OmbrellGuard", new(403.1f, 36.6f, 255.7f), 270), Post("OmbrellGuard", new(-149.2f, 20.7f, -15.4f), 90),
        Post("OmbrellGuard", new(300.2f, 30.3f, 121.3f), 90, takenInBy: "GoodsLift"),
        // The quarry crew doesn't like to be watched at work.
        Post("QuarryForeman", new(424, 28.7f, 408), 90), Post("QuarryHand", new(427, 29.5f, 399), 60), Post("QuarryHand", new(421, 28.3f, 414), 120),
        Post("VelvetTailor", new(372, 2.5f, -266), 0), Post("VelvetPillow", new(438, 10.5f, -14), 0),
    };

    static SceneObject Post(string who, Vector3 place, float facing, string? takenInBy = null) => new(who, place, new(0, facing, 0))
    {
        new ObjectRespawner { ObjectPrefab = CityPeople.TemplateOf(who), RespawnTime = RespawnTime }, new Sentry { TakenInBy = takenInBy },
    };
}
