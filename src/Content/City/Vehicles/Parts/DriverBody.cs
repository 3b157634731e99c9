namespace RooftopRedline.Content;

/// <summary>What can be hit of the hero while he sits in a vehicle: it lies inside the cabin, where a shot finds it behind the door.</summary>
static class DriverBody
{
    public static readonly Template Template = new("Driver", () => new SceneObject("Driver", layer: Layers.Character)
    {
        new CapsuleCollider(0.22f, 0.8f),
        new DriverStatus { HitEffect = HitEffectType.Blood },
        new IgnoreCollision(),
        new CharacterSource(),
    });
}
