/*
 * Turns a data entry into a shot that bosses can fire. Make creates the ShotWeapon that the entry
 * names and fills in its members, and Build then dresses it by its type: a SmashShot gets a
 * FloorWave, a RocketShot goes through Rocket for its model, trail, landing ring and burst, and
 * other kinds stand alone. An entry may refer to another shot by name, so that one has to be in
 * the dictionary first.
 */
using Game.Mission.Boss;
using Game.Particles;

namespace RooftopRedline.Content;

/// <summary>What bosses throw, and the waves that their blows send over the floor.</summary>
static class BossShots
{
    const float Fair = 0.8f;                           // seconds
    const string Kind = "Type", Bursts = "Bursts", Flies = "Flies";

    static readonly int walls = Layers.Mask(Layers.ComplexStaticObject);
    static readonly Colour dust = Colour.FromHex(0xCFCBC2), hot = Colour.FromHex(0xFFD35A);

    /// <summary>The shot itself, without its looks.</summary>
    public static ShotWeapon Make(DataNode entry, IReadOnlyDictionary<string, Template> others)
    {
        var kind = entry.Get(Kind);
        var type = typeof(ShotWeapon).Assembly.GetType($"{typeof(ShotWeapon).Namespace}.{kind.Text}");
        // The name has to be that of a class in ShotWeapon's own namespace and assembly. An
        // unknown name gives null, which fails here just like a type of another sort.
        if (type?.IsAssignableTo(typeof(ShotWeapon)) != true) throw kind.Fault($"there is no kind of shot called {kind.Text}.");
        var shot = (ShotWeapon)Activator.CreateInstance(type)!;
        shot.StoppedBy = walls;
        // Stands before Fill, so a time given in the entry can still replace this one.
        if (shot is RocketShot thrown) thrown.LeastTime = Fair;
        // Takes the members that need more than a plain value. A name ending in "offset" becomes a
        // curve: [[0, 0], [1, 2]] gives the keys (0, 0) and (1, 2). Type, Bursts and Flies are
        // read by this class and don't belong to the shot, so they are reported as dealt with.
        entry.Fill(shot, (member, value) =>
        {
            if (member.EndsWith("offset", StringComparison.Ordinal))
                value.WriteInto(shot, member, _ => new Curve([.. value.Items.Select(static key => (key.As<float[]>()[0], key.As<float[]>()[1]))]));
            else if (member == nameof(LaserRingShot.m_ShotPrefab))
                value.WriteInto(shot, member,
                    _ => others.GetValueOrDefault(value.Text) ?? throw value.Fault($"there is no shot called {value.Text}."));
            else return member is Kind or Bursts or Flies;
            return true;
        });
        return shot;
    }

    public static SceneObject Build(string name, DataNode entry, IReadOnlyDictionary<string, Template> others) => Make(entry, others) switch
    {
        SmashShot blast => new(name) { blast, new FloorWave($"Shots/shot_{name}", blast) },
        RocketShot rocket => Rocket(name, rocket, entry[Flies]?.Text, entry[Bursts]?.Text),
        var row => new(name) { row },
    };

    static SceneObject Rocket(string name, RocketShot rocket, string? flies, string? bursts)
    {
        rocket.m_Model = new("Look")
        {
            new MovingModel($"Shots/shot_{name}") { KeepsDetail = true },
            new NearFade { HeadHeight = 0, Gone = 2.7f, Whole = 3.6f },     // or it would fill the picture as it flies past him
            new SceneObject("Explosion", scale: Vector3.Zero),          // the model brings its own bang
            new Trail { Width = 0.3f, LifeTime = 0.35f, Colour = hot.Fade(0.6f), Shines = true },
            new Glow { Colour = hot, Strength = 1, Reach = 4, Halo = 0.6f },
        };
        // Begins switched off, or puff, sparks and flash would go off at the launch. The puff
        // follows the radius: at 3 it throws 6 + 12 = 18 grains with speeds from 3 to 7.8.
        rocket.m_Explotion = new("Burst", angles: VehicleDamage.Upwards, isOn: false)
        {
            Puff(rocket.m_ExplosionRadius), new SceneObject("Sparks") { Sparks() },
            new SceneObject("Flash")
            {
                new Glow { Colour = hot, Strength = 1.2f, Reach = 7, Halo = 1.5f }, new DelayedDisableObject { Delay = 0.15f },
            },
        };
        if (bursts != null) rocket.m_Explotion.Add(new NamedSound(bursts));
        var built = new SceneObject(name) { rocket, new LandingRing(rocket), rocket.m_Model, rocket.m_Explotion };
        if (flies != null) built.Add(new NamedSound(flies));
        return built;
    }

    /// <summary>As wide as it hurts.</summary>
    static Particles Puff(float radius) => new()
    {
        Burst = 6 + (int)(radius * 4), Rate = 0, Spot = Spot.Puff, LifeTime = (0.3f, 0.9f),
        Speed = (radius, radius * 2.6f), Size = (0.12f * radius, 0.24f * radius), Spread = 88,
        Drag = 3.5f, Growth = 1.6f, Vanishing = 0.6f, First = dust, Last = dust,
    };

    /// <summary>
    /// The same for each rocket, whatever its radius, unlike Puff. They are pulled down and fade
    /// out to nothing.
    /// </summary>
    static Particles Sparks() => new()
    {
        Burst = 24, Rate = 0, Spot = Spot.Spark, Shines = true, LifeTime = (0.3f, 0.8f),
        Speed = (4, 14), Size = (0.06f, 0.12f), Spread = 80, Drag = 0.8f,
        Pull = new(0, -12, 0), Stretch = 0.045f, First = hot, Last = hot.Fade(0), SortingOrder = 2,
    };
}
