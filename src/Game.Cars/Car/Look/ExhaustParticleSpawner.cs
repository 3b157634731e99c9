namespace Game.Cars;

/// <summary>Lets a puff out of the exhaust, on the road only.</summary>
public sealed class ExhaustParticleSpawner : Component
{
    public Template exhaustParticle = null!;

    public void SpawnParticle()
    {
        if (World.Scenes.Active.Name is "TuningShop" or "CarShop" or "MainGarage") return;
        World.Instantiate(exhaustParticle, Transform.Position, Transform.Rotation, Object.FindAbove<RoadCar>()!.chassis);
    }
}
