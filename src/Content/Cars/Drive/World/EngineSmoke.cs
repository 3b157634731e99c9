namespace RooftopRedline.Content;

/// <summary>White steam for a while after a hard blow, and black smoke once the car is battered, until somebody mends it.</summary>
sealed class EngineSmoke : Component
{
    const float Thin = 12, Thick = 16;      // puffs a second
    const float Steams = 0.35f;             // damage
    const float SteamLasts = 12;            // seconds

    static readonly Colour steam = new(0.95f, 0.96f, 0.97f, 0.5f), soot = new(0.2f, 0.2f, 0.22f, 0.65f);

    float known, left;

    protected override void Frame()
    {
        var (puffs, damage) = (Object.Get<Particles>(), TheManager.kerv_controller.Damage);
        left = damage > known ? SteamLasts : left - Clock.FrameTime;
        known = damage;
        puffs.Rate = damage > CarRescue.Battered ? Thick : left > 0 ? Thin : 0;
        puffs.First = Blend.Linear(steam, soot, Blend.ShareOf(damage, Steams, CarRescue.Battered));
        puffs.Last = puffs.First with { A = 0 };
    }
}
