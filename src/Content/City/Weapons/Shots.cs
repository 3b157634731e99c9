/*
 * Builds the projectiles that launchers fire, as templates. Build takes the projectile from a
 * given function and fits it with a body, a collider, a model, a trail and the smoke that outlasts
 * it. Two things decide the looks: whether the shot hangs, and whether it is a BallisticProjectile
 * or a HomingProjectile. Cork and Candle are made here, and VehicleGuns makes its shells by the
 * same method.
 */
namespace RooftopRedline.Content;

/// <summary>What launchers fire. Each draws smoke behind it, which hangs in the air after its end.</summary>
public static class Shots
{
    const float SmokeLasts = 2.2f;                  // seconds

    static readonly Colour pale = Colour.FromHex(0xF4F1EA), flame = Colour.FromHex(0xFFB347);

    static readonly Template whiff = Smoke("Whiff", rate: 40, size: 0.12f, lasts: 0.7f),
        plume = Smoke("Plume", rate: 150, size: 0.38f, lasts: SmokeLasts),
        farPlume = Smoke("Far plume", rate: 110, size: 1.1f, lasts: SmokeLasts);            // seen from behind, over half the city

    public static readonly Template Cork = Build("Cork", mass: 3, hangs: true, blast: Blasts.Cork, static () => new BallisticProjectile
    {
        ProjectileDamage = 40, ExplosionDamage = 170, ExplosionRange = 5, ExplosionForce = 700,
    });

    public static readonly Template Candle = Build("Candle", mass: 5, hangs: false, blast: Blasts.Candle, static () => new EffectAreaProjectile
    {
        ProjectileDamage = 120, ExplosionDamage = 420, ExplosionRange = 8, AreaEffectPrefab = Fires.Wax,
    });

    /// <param name="hangs">It falls as it flies; others burn their way.</param>
    public static Template Build(string model, float mass, bool hangs, Template blast, Func<Projectile> make) => new($"shot_{model}", () =>
    {
        var shot = make();
        // Wide, pale smoke to begin with; a ballistic shot has it overwritten below by a thin,
        // short streak.
        var trail = new Trail { Width = 0.25f, LifeTime = 1.1f, Colour = pale.Fade(0.7f), Spot = Spot.Smoke };
        (shot.ExplosionPrefab, shot.Trail) = (blast, trail);
        (shot.DetachedTrail, shot.DetachedTrailLifeTime) = (hangs ? whiff : shot is HomingProjectile ? farPlume : plume, SmokeLasts);
        // This goes by type and not by hangs: Cork gets a pale streak that doesn't shine, LowNote
        // a shining one in flame colour.
        if (shot is BallisticProjectile)
        {
            (trail.Width, trail.LifeTime, trail.Shines, trail.Colour) = (0.12f, 0.25f, !hangs, (hangs ? pale : flame).Fade(0.7f));
        }
        var built = new SceneObject($"shot_{model}")
        {
            new Body { Mass = mass, IsFast = true, FeelsGravity = hangs },
            new SphereCollider(0.12f),
            shot,
            trail,
            new MovingModel($"Shots/shot_{model}"),
            new SceneObject("Explosion", scale: Vector3.Zero),      // the model brings its own bang
        };
        // What follows belongs to shots that burn: the glow, the rocket's sound and, for homing
        // ones, a broad flame.
        if (hangs) return built;
        if (shot is HomingProjectile) built.Add(new SceneObject("Flame") { new Trail { Width = 1.1f, LifeTime = 0.3f, Colour = flame } });
        built.Add(new Glow { Colour = flame, Strength = 2, Reach = 9, Halo = shot is HomingProjectile ? 3 : 1.2f });
        built.Add(new SoundSource { Path = "Sounds/rocket_loop", Loops = true, PlaysAtOnce = true, Range = 70 });
        return built;
    });

    static Template Smoke(string name, float rate, float size, float lasts) => new(name, () => new SceneObject(name)
    {
        new Particles
        {
            // No puff outlives lasts, so rate times lasts is the most that can be in the air at
            // once: 150 a second for 2.2 s makes 330 for the plume. A lower cap would tear gaps
            // into it.
            PlaysAtOnce = false, Rate = rate, Most = (int)(rate * lasts), Spot = Spot.Puff, LifeTime = (lasts * 0.5f, lasts), Speed = (0, 0.5f),
            Spread = 180, Size = (size * 0.7f, size * 1.2f), Growth = 2.2f, Vanishing = 0.7f, First = flame, Middle = (pale, 0.06f), Last = pale,
        },
    });
}
