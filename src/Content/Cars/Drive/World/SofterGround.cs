namespace RooftopRedline.Content;

/// <summary>Tells cars how soft the ground is that they drive on.</summary>
sealed class SofterGround : Component
{
    const float Meadow = 0.45f;

    protected override void Created() => RoadCar.LoosenessOf = static ground => ground.Object.Find<Footing>()?.Surface switch
    {
        Surface.Grass => Meadow,
        Surface.Sand => 1,
        Surface.Path => 0.25f,
        Surface.Rock => 0.3f,
        null when ground.Object.Name == "Countryside/ground" => Meadow,
        _ => 0,
    };
}
