namespace RooftopRedline.Content;

/// <summary>White steam for a while after a hard blow, and black smoke once the car is battered, until somebody mends it.</summary>
sealed class EngineSmoke : Component
{
    const float Thin = 12, Thick = 16;      // puffs a second
    const float Steams = 0.35f;             // damage

    static readonly Colour steam = new(0.95f, 0.96f, 0.97f, 0.5f), soot = new(0.2f, 0.2f, 0.22f, 0.65f);

    protected override void Frame()
    {
        var (puffs, damage) = (Object.Get<Particles>(), TheManager.kerv_controller.Damage);
        puffs.Rate = damage > CarDamage.Battered ? Thick : TheManager.menuController.Damage.IsSmoking ? Thin : 0;
        puffs.First = Blend.Linear(steam, soot, Blend.ShareOf(damage, Steams, CarDamage.Battered));
        puffs.Last = puffs.First with { A = 0 };
    }
}
