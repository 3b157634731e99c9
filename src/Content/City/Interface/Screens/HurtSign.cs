using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>A soft red arc around what he aims at, on the side from which the hero has just been hurt, and a dull knock from there.</summary>
[Order(50)]         // when the camera has its place
sealed class HurtSign : Element
{
    const float Round = 300, Width = 12, Half = 26;         // units, and degrees to each side
    const float Lasts = 1.5f, Quiet = 0.25f;                // seconds; the last one between two knocks
    const float Near = 3;                                   // metres from which one hears it

    Player? hero;
    HitEntity? attacker;
    Sound? knock;
    double until;
    float side;                                             // degrees from the top

    public HurtSign() : base("Hurt")
    {
        this.Sized(Round).Centre();
        IsTouchable = false;
    }

    protected override void Started() => knock = SoundKit.Any("punch");

    protected override void Late()
    {
        ListenTo(PlayerManager.Instance?.Player);
        Alpha = attacker.IsAlive && Clock.GameTime < until ? MathF.Min(1, (float)(until - Clock.GameTime) / Lasts * 2) : 0;
        if (Alpha == 0 || World.Graphics.MainCamera is not { } camera) return;
        side = Angles.Between(Angles.Heading(camera.Transform.Forward), Angles.Heading(Way));
    }

    Vector3 Way => attacker!.Transform.Position - PlayerInteractionsManager.Instance.GetPlayerPosition();

    protected override void Draw(Quads quads)
    {
        var middle = new Vector2(Round / 2);
        quads.Arc(middle, Round / 2, Width * 2, side - Half, side + Half, Palette.Red.Fade(0.25f));
        quads.Arc(middle, Round / 2 - Width / 2, Width, side - Half * 0.8f, side + Half * 0.8f, Palette.Red.Fade(0.8f));
    }

    /// <summary>He may have become somebody else.</summary>
    void ListenTo(Player? now)
    {
        if (now == hero) return;
        if (hero.IsAlive) hero.DamageEvent -= Feel;
        hero = now;
        if (hero != null) hero.DamageEvent += Feel;
    }

    void Feel(float damage, HitEntity? by)
    {
        if (by == null || by == hero) return;
        attacker = by;
        if (Clock.GameTime > until - Lasts + Quiet)
            PointSoundManager.Instance?.PlaySoundAtPoint(PlayerInteractionsManager.Instance.GetPlayerPosition() + Way.Normalized * Near, knock);
        until = Clock.GameTime + Lasts;
    }
}
