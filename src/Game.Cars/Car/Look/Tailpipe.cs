namespace Game.Cars;

/// <summary>The end of an exhaust: it lets out a puff when a gear is changed, and a flame while nitro burns.</summary>
public sealed class Tailpipe : Component
{
    public required SceneObject Flame;
    public (float Least, float Most) Length = (0.7f, 1.3f);     // times its own, as it flickers

    RoadCar car = null!;
    ExhaustParticleSpawner puffs = null!;
    RandomSource random = null!;
    bool wasChanging;

    protected override void Created()
        => (car, puffs, random) = (Object.FindAbove<RoadCar>()!, Object.Get<ExhaustParticleSpawner>(), new RandomSource(Object.Id));

    protected override void Frame()
    {
        Flame.IsOn = car.BurnsNitro;
        if (car.BurnsNitro) Flame.Transform.LocalScale = new(1, 1, random.Between(Length.Least, Length.Most));
        if (car.changingGear && !wasChanging) puffs.SpawnParticle();
        wasChanging = car.changingGear;
    }
}
