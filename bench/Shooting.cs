/*
 * Measures what a gunfight adds to a step of the world. Build sets up the ground, the services, a
 * hero with his camera and two rows of fighters; Print first times them while they have no
 * victims, then gives each one a victim and times the same step again. The difference is the cost
 * of shooting. A Fighter attacks from its own Step, and its gun calls back Fired and Hurt.
 */
using Game.Character;
using Game.Character.CharacterController;
using Game.Enemy;
using Game.Factions;
using Game.GlobalComponent;
using Game.GlobalComponent.Qwest;
using Game.Managers;
using Game.Weapons;
using RooftopRedline.Content;

namespace RooftopRedline.Bench;

/// <summary>Thirty people in two rows who shoot at each other as fast as they can.</summary>
static class Shooting
{
    const int Fighters = 30;

    sealed class Fighter : HitEntity
    {
        public RangedWeapon Gun = null!;
        /// <summary>
        /// While this is null he holds his fire, which the first measurement relies on.
        /// </summary>
        public Fighter? Victim;

        protected override void Created()
        {
            base.Created();
            (Immortal, HitEffect) = (true, HitEffectType.Blood);
            Initialization(setUpHealth: true, registerIManager: true);
            Gun = Object.FindBelow<RangedWeapon>()!;
            // Ammunition that does not run out and fighters who are immortal keep the load the
            // same through all steps.
            Gun.Init();
            (Gun.IsFiniteAmmo, Gun.InflictDamageEvent, Gun.PerformAttackEvent) = (false, Hurt, Fired);
        }

        protected internal override void Step()
        {
            // Asks the gun in each step, so its own state sets the pace.
            if (Victim != null && Gun.GetRangedAttackState() == RangedAttackState.Shoot) Gun.Attack(this, Victim);
        }

        void Fired(Weapon weapon) => WeaponManager.Instance!.StartShootSFX(Gun.Muzzle!, Gun.ShotSfx);

        static void Hurt(Weapon weapon, HitEntity? owner, HitEntity victim, Vector3 place, Vector3 way, float defenceReduction)
            => victim.OnHit(weapon.WeaponDamageType, owner, weapon.Damage, place, way, defenceReduction);
    }

    public static void Print()
    {
        using var world = new World(GameWorld.Surroundings() with { Seed = 1 });
        world.Scenes.Load(new Scene("Range", Build));
        // Lets the scene settle before anything is timed.
        for (int i = 0; i < 10; i++) world.RunFrame(Clock.StepLength);
        var fighters = world.FindAll<Fighter>();
        double still = Measure.Print("a step of thirty who hold a gun", () => world.RunFrame(Clock.StepLength), times: 100);
        // Flips the lowest bit, so that 0 and 1, or 6 and 7, aim at each other. Build puts such a
        // pair face to face, and this counts on the list keeping that order.
        for (int i = 0; i < Fighters; i++) fighters[i].Victim = fighters[i ^ 1];
        double shooting = Measure.Print("the same while all of them shoot", () => world.RunFrame(Clock.StepLength), times: 100);
        // Divided by 1000 to show milliseconds.
        Console.WriteLine($"{"shooting costs",-70} {(shooting - still) / 1000,9:0.00} ms\n");
    }

    static IEnumerable<SceneObject> Build()
    {
        // Two metres thick with its middle at -1, so that the top lies at 0, where the fighters
        // stand.
        yield return new("Ground", position: new(0, -1, 0), layer: Layers.Terrain) { new BoxCollider(1000, 2, 1000) };
        yield return new("Services") { new PoolManager(), new GameManager(), new SectorManager(), new FactionsManager(), new GameEventManager() };
        foreach (var part in LastingServices.Build()) yield return part;
        // Built before the camera, which needs his transform, but handed over after the services.
        var hero = HeroTemplate.Hero.Build("Hero");
        yield return GameCamera.Build(hero.Transform, new(0, 2, -4));
        foreach (var part in WeaponServices.Build()) yield return part;
        foreach (var part in HeroServices.Build()) yield return part;
        yield return GameScreens.Build(CityObjects.Map.Landmarks);
        yield return hero;
        for (int i = 0; i < Fighters; i++)
        {
            var gun = Guns.SewingMachine.Build();
            gun.Transform.LocalPosition = new(0, 1.4f, 0.5f);
            // Whole division puts both of a pair at the same x: 6 and 7 stand at 16. The odd one
            // is 12 m away and turned by 180 degrees, so that they look at each other.
            yield return new("Fighter", position: new(10 + i / 2 * 2, 0, i % 2 * 12), angles: new(0, i % 2 * 180, 0), layer: Layers.Character)
            {
                new Body { Mass = 80, IsKinematic = true }, new CapsuleCollider(0.3f, 1.8f) { Centre = new(0, 0.9f, 0) }, gun,
                new Fighter { Faction = i % 2 == 0 ? Faction.Gang : Faction.Police, NpcShootVectorOffset = new(0, 1.3f, 0) },
            };
        }
    }
}
