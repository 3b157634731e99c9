namespace RooftopRedline.Content;

/// <summary>Whoever stops at the player's bumper is seen through, as rivals in a race are: his roof would fill the picture.</summary>
sealed class SeesPastTraffic : Component
{
    const float LooksEvery = 0.5f;          // seconds

    protected override void Created() => Every(LooksEvery, Look);

    static void Look()
    {
        foreach (var car in TrafficManager.Instance.Cars)
            if (car.Object.Find<SeenThrough>() == null) car.Object.Add(new SeenThrough());
    }
}
