namespace Game.Tests;

/// <summary>The real hero, with all that belongs to him and what he has bought after some hours, alone on an empty plain.</summary>
sealed class HeroStage : IDisposable
{
    static readonly Landmark[] places =
    [
        new("hospital", "Hospital", new(150, 0, 190), default, Facing: 90), new("police", "Police", new(80, 0, 50), default, Facing: 180),
        new("port", "Marina", new(-40, 0, -270), default, Facing: 0), new("port", "Cargo port", new(240, 0, -190), default, Facing: 0),
    ];

    public readonly PlaySession Play;
    public readonly SceneObject Hero;

    public HeroStage(float height = 0, ISaveFile? store = null, Func<SceneObject[]>? things = null, Achievement[]? goals = null,
        Func<SceneObject>? quests = null, TimeProvider? calendar = null, int rate = 60)
    {
        var hero = HeroTemplate.Hero;
        SceneObject? built = null;
        Play = PlaySession.Open(() =>
        {
            built = hero.Build("Hero");
            built.Transform.Position = new(0, height, 0);
            var services = new SceneObject("Services") { new PoolManager(), new GameManager(), new SectorManager() };
            services.Add(quests?.Invoke() ?? new("Society") { new FactionsManager(), new GameEventManager() });
            foreach (var goal in goals ?? []) services.Children[0].Add(new SceneObject("Goal") { goal });
            return
            [
                new("Ground", position: new(0, -1, 0), layer: Layers.Terrain) { new BoxCollider(2000, 2, 2000) },
                services, .. LastingServices.Build(), GameCamera.Build(built.Transform, new(0, 2, -4)), .. WeaponServices.Build(),
                .. HeroServices.Build(), GameScreens.Build(places), built, .. things?.Invoke() ?? [],
            ];
        }, store, calendar, rate);
        Hero = built!;
        if (PlayerStoreProfile.CurrentLoadout.Weapons.Count == 0) BeginnerKit.Give();
    }

    public Player Player => Hero.Get<Player>();

    /// <summary>Whether he gets hold of a wall meanwhile, as far above the street as given.</summary>
    public bool Climbs(float seconds, float above = float.NegativeInfinity)
    {
        const float step = 0.05f;           // seconds
        bool climbs = false;
        for (float time = 0; time < seconds; time += step)
        {
            Play.Advance(step);
            climbs |= Hero.Get<AnimationController>().IsWallClimbing && Hero.Transform.Position.Y > above;
        }
        return climbs;
    }

    /// <summary>In metres per second, until he has come so far to the north.</summary>
    public float SlowestUntil(float north, float atMost)
    {
        float slowest = float.MaxValue;
        Play.AdvanceUntil(() =>
        {
            slowest = MathF.Min(slowest, Hero.Get<Body>().Velocity.Level.Length());
            return Hero.Transform.Position.Z > north;
        }, atMost);
        return slowest;
    }

    /// <summary>By what the shop sells. He is another one from then on.</summary>
    public Player BecomeRobot() => BecomeRobot(Play);

    public static Player BecomeRobot(PlaySession play)
    {
        var item = ItemsManager.Instance.GetItem(OtherHeroes.Robot)!;
        ShopManager.Instance!.Give(item, onBuy: false);
        ShopManager.Instance.Equip(item, equipOnly: false);
        play.Advance(1.5f);                 // he has landed
        return PlayerManager.Instance.Player;
    }

    /// <summary>Whoever walks the streets asks for them, even where there are none.</summary>
    public static SceneObject NoStreets() => new("Traffic") { new TrafficManager { m_RoadMapPedestrian = new(), m_RoadMapCars = new() } };

    /// <summary>He takes what he carries there into his hand.</summary>
    public Weapon Draw(WeaponSlotTypes slot)
    {
        Play.Advance(0.3f);
        Player.WeaponController.ChooseSlot(Player.WeaponController.WeaponSet.FirstSlotOfType(slot));
        return Player.WeaponController.CurrentWeapon!;
    }

    /// <summary>A weapon that he gets from nowhere, in his hand.</summary>
    public Weapon Draw(Template weapon, int slot = 5)
    {
        Player.WeaponController.EquipWeapon(ItemOf(weapon), slot, temporary: false);
        Player.WeaponController.ChooseSlot(slot);
        return Player.WeaponController.CurrentWeapon!;
    }

    /// <summary>With its nose to the north, just above the ground.</summary>
    public static T Park<T>(VehiclePlan plan, float x, float z = 0) where T : DrivableVehicle
        => PoolManager.Instance.GetFromPool<T>(Fleet.TemplateOf(plan), new(x, 0.05f, z), Quaternion.Identity);

    /// <param name="at">The middle of its lower side.</param>
    public static SceneObject Block(Vector3 at, Vector3 size, int layer = Layers.SimpleStaticObject)
        => new("Block", position: at + Vector3.UnitY * size.Y / 2, layer: layer) { new BoxCollider(size.X, size.Y, size.Z) };

    public static void Press(PlaySession play, Key key)
    {
        play.Hold(key);
        play.Advance(0.05f);
        play.Release(key);
    }

    public static GameItemWeapon ItemOf(Template weapon) => (GameItemWeapon)ItemsManager.Instance.GetItem(Arms.NumberOf(weapon))!;

    public void Dispose() => Play.Dispose();
}
