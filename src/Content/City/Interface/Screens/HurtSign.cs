using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>A red arrow around the middle of the screen, to the side from which the hero has just been hurt.</summary>
[Order(50)]         // when the camera has its place
sealed class HurtSign : Element
{
    const float Round = 460, Arrow = 150;           // units
    const float Lasts = 1.5f;                       // seconds

    Player? hero;
    HitEntity? attacker;
    double until;

    public HurtSign() : base("Hurt")
    {
        this.Sized(Round).Centre();
        IsTouchable = false;
        Add(new Element("Side") { new Icon("up", Arrow, Palette.Red) { Rim = 3 }.Centre() }.Sized(Arrow).Around(0.5f, 1));
    }

    protected override void Late()
    {
        ListenTo(PlayerManager.Instance?.Player);
        Alpha = attacker.IsAlive && Clock.GameTime < until ? MathF.Min(1, (float)(until - Clock.GameTime) / Lasts * 2) : 0;
        if (Alpha == 0 || World.Graphics.MainCamera is not { } camera) return;
        var way = attacker!.Transform.Position - PlayerInteractionsManager.Instance.GetPlayerPosition();
        Angle = Angles.Between(Angles.Heading(camera.Transform.Forward), Angles.Heading(way));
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
        (attacker, until) = (by, Clock.GameTime + Lasts);
        if (GameEventManager.IsHere) GameEventManager.Instance.Arrow?.AwayUntil = until + Lasts;        // one red arrow is enough
    }
}
