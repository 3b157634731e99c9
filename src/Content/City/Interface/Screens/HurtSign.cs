using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>
/// Three red strokes that come from where the hero has just been hurt, and a knock from there. They stand around what he aims at, or around the
/// whole car that he drives: on its back they would look painted. A shot that only strikes the car is amber.
/// </summary>
[Order(50)]         // when the camera has its place
sealed class HurtSign : Element
{
    static readonly Vector2 around = new(250), aroundCar = new(760, 505);      // units from the middle
    const float Long = 58, Short = 36, Width = 11, Rim = 5, Apart = 26;        // units; the last between two strokes
    const float Spread = 0.25f;                             // how much they draw together towards him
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
        this.Sized(aroundCar.X * 2, aroundCar.Y * 2).Centre();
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
        var middle = new Vector2(Rect.Width, Rect.Height) / 2;
        var reach = ride == null ? around : aroundCar;
        var (sine, cosine) = MathF.SinCos(side * Angles.ToRadians);
        var at = new Vector2(sine, cosine) * reach;
        var (way, across) = (Vector2.Normalize(at), new Vector2(cosine, -sine) * Apart);
        foreach (var (ink, more) in (ReadOnlySpan<(Colour, float)>)[(rim, Rim), (colour, 0)])
            for (int stroke = -1; stroke <= 1; stroke++)
            {
                var end = middle + at + across * stroke;
                quads.Line(end - (way + across / Apart * (stroke * Spread)) * (stroke == 0 ? Long : Short), end, Width + more, ink);
            }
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
