/*
 * Shows a burst of stars where the player kills somebody. Build makes one object that holds a
 * BloodSFX with a gold and a pale star prefab, and beside it the component that listens to
 * PlayerKillEvent from Started until Destroyed. Show lets through three kinds of victim and emits
 * by way of BloodSFX.Instance.
 */
using Game.Particles;

namespace RooftopRedline.Content;

/// <summary>Stars for everybody whom the hero finishes off.</summary>
sealed class KnockOuts : Component
{
    static readonly Colour gold = Colour.FromHex(0xFFC23C), cream = Colour.FromHex(0xFFF4D6);

    public static SceneObject Build() => new("Knock-outs")
    {
        new BloodSFX { BloodSFXPrefabs = [Stars("Gold stars", gold), Stars("Pale stars", cream)] },
        new KnockOuts(),
    };

    protected override void Started() => EntityManager.Instance.PlayerKillEvent += Show;
    /// <summary>
    /// Show is static, so the event would go on calling it after this component is gone, and a
    /// second scene would then emit twice for each kill.
    /// </summary>
    protected override void Destroyed() => EntityManager.Instance.PlayerKillEvent -= Show;

    static void Show(HitEntity victim)
    {
        if (victim is HumanoidStatusNPC or RagdollStatus or DriverStatus)
            BloodSFX.Instance?.Emit(victim.Transform.Position + victim.NPCShootVectorOffset);
    }

    /// <summary>
    /// The longest star lives 1.1 and the ring 0.28, so both have vanished before the delay of 1.4
    /// ends.
    /// </summary>
    static Template Stars(string name, Colour colour) => new(name, () => new SceneObject(name, angles: VehicleDamage.Upwards)
    {
        new DelayedDisableObject { Delay = 1.4f },
        new Particles
        {
            Burst = 9, Rate = 0, Spot = Spot.Star, IsLit = false, LifeTime = (0.5f, 1.1f), Speed = (2, 4.5f), Spread = 75, Drag = 1.5f,
            Size = (0.2f, 0.42f), Spin = 240, Vanishing = 0.5f, Pull = new(0, -3, 0), First = colour, Last = colour,
        },
        new SceneObject("Ring")
        {
            new Particles
            {
                Burst = 1, Rate = 0, Spot = Spot.Ring, IsLit = false, LifeTime = (0.28f, 0.28f), Speed = (0, 0), Size = (0.7f, 0.7f), Growth = 3.4f,
                First = cream, Last = colour.Fade(0),
            },
        },
    });
}
