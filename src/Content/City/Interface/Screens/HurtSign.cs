using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>
/// A soft red arc on the side from which the hero has just been hurt, and a knock from there. It lies around what he aims at, or around the car
/// that he drives; a shot that only strikes the car is amber.
/// </summary>
[Order(50)]         // when the camera has its place
sealed class HurtSign : Element
{
    const float Round = 300, RoundCar = 620, Half = 26;     // units, and degrees to each side
    const float Width = 12, WidthCar = 20;
    const float Lasts = 1.5f, Quiet = 0.25f;                // seconds; the last one between two knocks
    const float Far = 200;                                  // metres: he has been taken elsewhere meanwhile
    const float Near = 3;                                   // metres from which one hears it

    static readonly Colour rim = Palette.White.Fade(0.9f);  // or it would be lost before red roofs

    Player? hero;
    VehicleStatus? ride;
    HitEntity? attacker;
    Sound[] knocks = [], clangs = [];
    double until;
    float side;                                             // degrees from the top
    Colour colour;

    public HurtSign() : base("Hurt")
    {
        this.Sized(RoundCar).Centre();
        IsTouchable = false;
    }

    protected override void Started() => (knocks, clangs) = (SoundKit.All("punch"), SoundKit.All("impact_metal"));

    protected override void Late()
    {
        Follow(PlayerManager.Instance?.Player, PlayerInteractionsManager.Instance is { inVehicle: true } riding ? riding.LastDrivableVehicle : null);
        Alpha = attacker.IsAlive && Clock.GameTime < until && Way.Length() < Far ? MathF.Min(1, (float)(until - Clock.GameTime) / Lasts * 2) : 0;
        if (Alpha == 0 || World.Graphics.MainCamera is not { } camera) return;
        side = Angles.Between(Angles.Heading(camera.Transform.Forward), Angles.Heading(Way));
    }

    Vector3 Way => attacker!.Transform.Position - PlayerInteractionsManager.Instance.GetPlayerPosition();

    protected override void Draw(Quads quads)
    {
        var middle = new Vector2(RoundCar / 2);
        var (round, width) = ride == null ? (Round, Width) : (RoundCar, WidthCar);
        quads.Arc(middle, round / 2 - width / 4, width * 1.5f, side - Half * 0.84f, side + Half * 0.84f, rim);
        quads.Arc(middle, round / 2 - width / 2, width, side - Half * 0.8f, side + Half * 0.8f, colour);
    }

    /// <summary>He may have become somebody else, or sit in another car.</summary>
    void Follow(Player? now, DrivableVehicle? vehicle)
    {
        if (now != hero)
        {
            if (hero.IsAlive) hero.DamageEvent -= Feel;
            hero = now;
            if (hero != null) hero.DamageEvent += Feel;
        }
        var status = vehicle?.GetVehicleStatus();
        if (status == ride) return;
        if (ride.IsAlive) ride.DamageEvent -= Rattle;
        ride = status;
        if (ride != null) ride.DamageEvent += Rattle;
    }

    void Feel(float damage, HitEntity? by)
    {
        if (by != hero) Show(by, Palette.Red, knocks);
    }

    /// <summary>What he runs into is no attack.</summary>
    void Rattle(float damage, HitEntity? by)
    {
        if (ride!.LastDamageType == DamageType.Collision || by == hero || Clock.GameTime < until && colour == Palette.Red) return;
        Show(by, Palette.Amber, clangs);
    }

    void Show(HitEntity? by, Colour ink, Sound[] sounds)
    {
        if (by == null) return;
        (attacker, colour) = (by, ink);
        if (Clock.GameTime > until - Lasts + Quiet)
            PointSoundManager.Instance?.PlaySoundAtPoint(PlayerInteractionsManager.Instance.GetPlayerPosition() + Way.Normalized * Near, World.Random.Pick(sounds));
        until = Clock.GameTime + Lasts;
    }
}
