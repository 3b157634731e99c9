/*
 * Plays through what the hero can pick up: money, food, hidden collections, weapons and rounds.
 * Most tests open a HeroStage, whose scene comes from a callback, put the hero on a thing by
 * setting his position, and let a little time pass so that the pickup can react. Others open the
 * whole "Game" and teleport him, since parts of the city sleep until he is near. Tests about what
 * is kept for the next day open several stages over one MemoryFile. Found and Hidden at the end
 * build the things that several tests share.
 */
using RooftopRedline.Engine.Navigation;

namespace Game.Tests;

public sealed class TreasureTests
{
    [Fact]
    public void LootHelpsWhoNeedsItAndNeverPilesUp()
    {
        using var stage = new HeroStage();
        stage.Play.Advance(0.3f);
        var loot = PickUpManager.Instance;
        // Only 20 of the 24 stay, because the manager keeps a limit on money that lies about.
        for (int i = 0; i < 24; i++) loot.GenerateMoneyOnPoint(new(20 + i, 0, 0));
        Assert.Equal(20, stage.Play.FindAll<MoneyPickup>().Count);
        // Returning five leaves 15, so the next five fit again. Had the manager gone on counting
        // those that went back to the pool, fewer than 20 would lie there at the end.
        foreach (var left in stage.Play.FindAll<MoneyPickup>().TakeLast(5)) left.ReturnToPool();         // with their part of the city
        for (int i = 0; i < 5; i++) loot.GenerateMoneyOnPoint(new(60 + i, 0, 0));
        Assert.Equal(20, stage.Play.FindAll<MoneyPickup>().Count);

        stage.Player.Health.Set(90);
        // Both packs lie where he stands. At 90 he needs one of them, and after it the second has
        // nothing left to heal, so exactly one remains.
        for (int i = 0; i < 2; i++) loot.GenerateHealthPackOnPoint(Vector3.Zero, HealthPackType.Small);
        stage.Play.Advance(1);
        var needless = Assert.Single(stage.Play.FindAll<HealthPickup>());           // he is well
        var words = stage.Play.Find<HandsNews>().Object.FindBelow<RooftopRedline.Engine.Ui.Text>()!;
        Assert.Equal("", words.Value);              // the other one has just healed him
        stage.Play.Advance(5);
        Assert.StartsWith("Food heals", words.Value);
        // The distance is taken on the ground plane from the origin, where he stands, and to
        // RotateCenter, not to the pickup's own position.
        Assert.InRange(Aside(needless.RotateCenter!.Transform.Position), 0.7f, 1);   // and it doesn't stick out of him
        stage.Player.Health.Set(50);
        // He goes nine metres away and comes back, so that he reaches the pack anew now that he
        // needs it. The small pack gives 20, hence 50 becomes 70, rounded so that a fraction
        // doesn't matter, and no pack is left.
        stage.Hero.Transform.Position = new(0, 0, 9);
        stage.Play.Advance(0.2f);
        stage.Hero.Transform.Position = Vector3.Zero;
        stage.Play.Advance(0.2f);
        Assert.Equal((70, 0), (MathF.Round(stage.Player.Health.Current), stage.Play.FindAll<HealthPickup>().Count));

        static float Aside(Vector3 place) => new Vector2(place.X, place.Z).Length();
    }

    /// <summary>He came to at Drift Square, and held the bat that lay there.</summary>
    [Fact]
    public void NobodyWakesUpOnAWeapon()
    {
        using var play = PlaySession.Open("Game");
        // Each cache is measured against the foot of each bed place, and the message names the
        // pair that lies too close. Height counts in the distance as well.
        foreach (var cache in play.World.Find("Caches")!.Children)
            foreach (var place in play.FindAll<NearestBed>()[0].Places) Assert.True(Vector3.Distance(cache.Transform.Position, place.Foot) > 2, $"{cache.Name} at {place.Name}");
    }

    /// <summary>A stall that he grazes drops fruit before his wheels.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void OnlyWhoeverWalksReadsThatFoodCanWait(bool drives)
    {
        using var stage = new HeroStage();
        var car = HeroStage.Park<DrivableCar>(CityCars.Notary, x: 3);
        stage.Play.Advance(6);
        if (drives) PlayerInteractionsManager.Instance.InstantEnterVehicle(car, false);
        stage.Play.Advance(0.5f);
        int needless = 0;
        // The listener joins only after the waiting and the getting in, so that it counts nothing
        // but what this one pack causes.
        PickUpManager.Instance.NeedsNone += () => needless++;
        PickUpManager.Instance.GenerateHealthPackOnPoint(drives ? car.Transform.Position : stage.Hero.Transform.Position, HealthPackType.Small);
        stage.Play.Advance(1);
        Assert.Single(stage.Play.FindAll<HealthPickup>());
        // The pack stays in both cases, as checked above, and only the notice differs: none while
        // he drives, at least one while he walks.
        Assert.Equal(drives, needless == 0);
    }


    /// <summary>One stood inside the hut on a roof, and the map led everybody there.</summary>
    [Fact]
    public void WhateverIsHiddenCanBeSeenAndReached()
    {
        using var play = PlaySession.Open("Game", seed: 1);
        play.Advance(1);
        var queries = play.World.Physics.Queries;
        List<ObjectRespawner> places = [];
        // Inactive ones are asked for too, since most of the city sleeps while he is far from it,
        // and the count of 36 would otherwise depend on where he begins.
        play.Find<Glint>().Finds.FindAllBelow(places, alsoInactive: true);
        Assert.Equal(36, places.Count);
        foreach (var place in places)
        {
            // The point lies 0.3 above the place, so that the lines drawn to it don't end in the
            // ground.
            var thing = place.Transform.Position + Vector3.UnitY * 0.3f;
            PlayerInteractionsManager.Instance.TeleportPlayerToPosition(thing + new Vector3(6, 30, 0));
            play.Advance(0.5f);             // that part of the city wakes up
            int seen = 0;
            for (int turn = 0; turn < 360; turn += 30)
            {
                // Twelve eyes stand around the thing, one for each 30 degrees, all 12 metres away.
                // Tilted by 25 degrees, each is about 10.9 metres off on the level and 5.1 in
                // height.
                var eye = thing + Vector3.Transform(Vector3.UnitZ, Rotations.FromAngles(new(-25, turn, 0))) * 12;
                // Line tells whether something is in the way, so a side counts when it finds
                // nothing. Triggers are left out, or the pickup's own could block the view.
                if (!queries.Line(eye, thing, out _, Layers.Ground, withTriggers: false)) seen++;
            }
            Assert.True(seen >= 4, $"{place.Object.Name} is seen from {seen} sides of 12.");
            // Ground must lie within two metres below. Water is enough by itself. Elsewhere a ball
            // of radius 0.29 rises from 0.4 to 1.6 above the ground and may touch nothing, which
            // keeps a column free from 0.11 to 1.89, about the room that a standing person takes.
            bool isInReach = queries.Ray(thing, -Vector3.UnitY, 2, out var ground, Layers.Surface) && (ground.Collider.Layer == Layers.Water
                || !queries.Sweep(ground.Point + Vector3.UnitY * 0.4f, 0.29f, Vector3.UnitY, 1.2f, out _, Layers.Ground, withTriggers: false));
            Assert.True(isInReach, $"Nobody can stand at {place.Object.Name}.");
        }
    }

    /// <summary>The map leads him to the nearest shop that has something, and there it lies.</summary>
    [Fact]
    public void WhoeverIsHurtIsLedToSomethingToEat()
    {
        using var play = PlaySession.Open("Game");
        var hero = PlayerManager.Instance.Player;
        var mark = play.Find<Snacks>().Object.Child("Nearest")!;
        play.Advance(seconds: 2);
        // Nothing is marked while he is well, so the mark that comes later is owed to the lost
        // health.
        Assert.False(mark.IsOn);
        hero.Health.Set(50);
        for (int i = 0; i < 2; i++)         // it is his now, so there is another way to go
        {
            float before = hero.Health.Current;
            play.Advance(seconds: 1.2f);
            Assert.True(mark.IsOn);
            PlayerInteractionsManager.Instance.TeleportPlayerToPosition(mark.Transform.Position);
            play.Advance(seconds: 1);
            // The health before was read ahead of both waits, so whatever else heals him in these
            // 2.2 seconds has to fit into the five points above the 20 of the meal.
            Assert.InRange(hero.Health.Current, before + 20, before + 25);
            // Back to 50, or the second round would begin with less need, and its bounds would be
            // tested against another start.
            hero.Health.Set(50);
        }
    }

    /// <summary>Also in parts of the city that slept when he began, and where there is nothing around him.</summary>
    [Theory, InlineData(370, 230, 60), InlineData(-85, 70, 200)]
    public void SomethingBeckonsWhereverHeIs(float x, float z, float atMost)
    {
        using var play = PlaySession.Open("Game");
        play.Advance(1);
        PlayerInteractionsManager.Instance.TeleportPlayerToPosition(new Vector3(x, 60, z));
        play.Advance(1.2f);
        var star = play.Find<Glint>().Object.Child("Star")!;
        // The star is asked for 1.2 seconds after the jump, which leaves the part of the city
        // around him time to wake up.
        Assert.True(star.IsOn);
        Assert.InRange((star.Transform.Position - new Vector3(x, 0, z)).Level.Length(), 0, atMost);
    }

    /// <summary>It hung in the air where its stall had stood.</summary>
    [Fact]
    public void TheFruitOfAStallFallsWithIt()
    {
        using var play = PlaySession.Open("Game");
        Vector3 stall = new(-149.9f, 2.9f, -74.3f);
        PlayerInteractionsManager.Instance.TeleportPlayerToPosition(stall + new Vector3(-3, 0.3f, 6));
        // Waits for fruit within two metres of the stall, because without any the last check would
        // hold by itself.
        play.AdvanceUntil(HasFruit, atMost: 10);
        // The stall is recognised by the place where it first stood, within a metre, and is then
        // turned into a loose body without any push.
        play.FindAll<PseudoDynamicObject>().Find(prop => Vector3.Distance(prop.InitialPosition, stall) < 1)!.ReplaceOnDynamic(Vector3.Zero, Vector3.Zero);
        play.Advance(seconds: 0.1f);
        // In a tenth of a second a free fall covers only about five centimetres, so the fruit has
        // to go with the stall at once.
        Assert.False(HasFruit());

        bool HasFruit() => play.FindAll<HealthPickup>().Exists(fruit => Vector3.Distance(fruit.Transform.Position, stall) < 2);
    }

    [Fact]
    public void WhatWasFoundStaysFoundAndTheLastOneCompletesTheSet()
    {
        // The file and the achievement outlive the three stages. Each day opens on what the day
        // before has stored, and the list of completed sets goes on growing if a set is announced
        // twice.
        var file = new MemoryFile();
        var sets = new Sets();
        for (int day = 0; day < 3; day++)
        {
            using var stage = new HeroStage(store: file, things: Hidden);
            GameEventManager.Instance.activeAchievements.Add(sets);
            stage.Play.Advance(0.3f);
            // Day 0 begins with two things and no money, day 1 with one and 2000, day 2 with none
            // and 4000. Each find is thus worth 2000, and the finished set adds nothing to the
            // money.
            Assert.Equal((2 - day, day * 2000), (stage.Play.FindAll<CollectionPickup>().Count, PlayerInfoManager.Money));
            // He stands at 50, then 80, then 110. The first two are the places that Hidden builds,
            // and at the third there is nothing.
            stage.Hero.Transform.Position = new(50 + day * 30, 0, 0);
            stage.Play.Advance(0.2f);
            // The set is complete on day 1. On day 2 the list must still hold one name, which
            // shows that loading a finished set doesn't announce it again.
            Assert.Equal(day == 0 ? [] : ["Qorvin"], sets.Complete);
            UIGame.Instance.Pause();
            // The stored flags follow the order of the places, Near before Far, and are read after
            // the pause.
            Assert.Equal([true, day > 0], BaseProfile.ResolveArray<bool>("Collections")!);
        }
        // The entry of the second place is overwritten inside the callback, before the places are
        // built, so that they already meet the unreadable value. Only that place counts as not
        // found, while the first keeps its flag.
        using var damaged = new HeroStage(store: file, things: static () =>
        {
            World.Current.Store.Set("v1_3_Collections1", "scrap");
            return Hidden();
        });
        damaged.Play.Advance(0.3f);
        Assert.Single(damaged.Play.FindAll<CollectionPickup>());            // not all of them
    }

    /// <summary>Players ran past at a metre, three or four times, and at two where it was large.</summary>
    [Theory]
    [InlineData(1.8f, 0, 1, true), InlineData(2.5f, 0, 1, false)]
    [InlineData(2.5f, 0, 2, true), InlineData(3.5f, 0, 2, false)]
    [InlineData(1, 1, 1, true), InlineData(1, 4, 1, false)]
    public void WhatHePassesWithinAnArmsLengthIsHis(float aside, float above, float size, bool isTaken)
    {
        using var stage = new HeroStage(things: Hidden);
        stage.Play.Advance(0.3f);
        foreach (var thing in stage.Play.FindAll<CollectionPickup>()) thing.Object.Get<SphereCollider>().Radius = size;
        // The near thing is at height 1, so both numbers are offsets from its centre. With radius
        // 1 he gets it at 1.8 and not at 2.5, with radius 2 at 2.5 and not at 3.5: he reaches
        // somewhat beyond the collider, but less than 1.5 metres.
        stage.Hero.Transform.Position = new(50, 1 + above, aside);
        // So short a time that he hardly falls from where he was put.
        stage.Play.Advance(0.05f);
        Assert.Equal(isTaken ? 1 : 2, stage.Play.FindAll<CollectionPickup>().Count);
    }

    [Fact]
    public void NothingIsLostInAWallOrOverTheEdgeOfARoof()
    {
        // The roof spans 45 to 55 in x with its top at height 10, and the chimney on it spans 51.5
        // to 52.5.
        using var stage = new HeroStage(things: static () =>
        [
            new("Roof", position: new(50, 5, 0), layer: Layers.SimpleStaticObject) { new BoxCollider(10, 10, 10) },
            new("Chimney", position: new(52, 12, 0), layer: Layers.SimpleStaticObject) { new BoxCollider(1, 4, 1) },
        ]);
        stage.Play.Advance(0.1f);
        var guard = stage.Play.World.Add(new SceneObject("Guard", position: new(51, 10, 0))).Transform;
        // Beside looks a metre ahead. The chimney's face at 51.5 is in the way, so the thing lands
        // 0.3 before it, at 51.2. In the other direction the metre is free and gives 50.
        Assert.Equal(new(51.2f, 10, 0), PickUpManager.Beside(guard, Vector3.UnitX), Near);
        Assert.Equal(new(50, 10, 0), PickUpManager.Beside(guard, -Vector3.UnitX), Near);
        guard.Position = new(54.5f, 10, 0);
        // A metre from 54.5 would be 55.5, past the edge at 55, so the thing stays where the guard
        // is.
        Assert.Equal(guard.Position, PickUpManager.Beside(guard, Vector3.UnitX), Near);

        static bool Near(Vector3 a, Vector3 b) => Vector3.Distance(a, b) < 0.01f;
    }

    /// <summary>
    /// Notes the name of each completed collection, so that a test can tell one announcement from
    /// two.
    /// </summary>
    sealed class Sets : Achievement
    {
        public readonly List<string> Complete = [];

        public override void PickUpCollectionEvent(string collectionName) => Complete.Add(collectionName);
    }

    [Theory]
    [InlineData(true, false, NPCControllerType.Smart, NPCControllerType.Smart)]
    [InlineData(false, true, NPCControllerType.Smart, NPCControllerType.Simple)]            // calms down
    [InlineData(false, false, NPCControllerType.Simple, NPCControllerType.Simple)]
    public void GuardsNeverRest(bool isGuard, bool isManiac, NPCControllerType first, NPCControllerType later)
    {
        // Kept outside the stage, since the test asks this respawner for the person it has made.
        var post = new ObjectRespawner { ObjectPrefab = CityPeople.TemplateOf("OmbrellGuard"), SpawnGuardNpc = isGuard, SpawnManiacNpc = isManiac };
        using var stage = new HeroStage(things: () =>
        [
            new("Ways") { new NavigationSurface(AgentKind.People, 120) },
            HeroStage.NoStreets(),
            new("Post", position: new(40, 0, 0)) { post },
        ]);
        stage.Play.Advance(1);
        var npc = post.ControlledObject!.Get<BaseNPC>();
        Assert.Equal(first, npc.CurrentControllerType);
        stage.Play.Advance(20);
        // Twenty seconds without a fight turn the maniac to the simple controller, while the guard
        // keeps the smart one.
        Assert.Equal(later, npc.CurrentControllerType);
    }

    [Fact]
    public void APlaceTakesAnotherThingAndWaitsForWhoWasKilledThere()
    {
        static Template Named(string name) => new(name, () => new SceneObject(name) { new Dummy() });
        var place = new ControlableObjectRespawner { ObjectPrefab = Named("First"), ObjectType = RespawnedObjectType.Entity, RespawnTime = 5 };
        using var stage = new HeroStage(things: () => [new("Place", position: new(50, 0, 0)) { place }]);
        stage.Play.Advance(0.3f);
        var first = place.GetControlledObject()!;
        // Without an instant return the thing that stands there stays, and the replacement shows
        // only when the place next fills. With it, below, the first goes off and the new one
        // stands there at once.
        place.SetNewObject(Named("Second"), RespawnedObjectType.None, instantReturn: false);
        Assert.Same(first, place.GetControlledObject());
        place.SetNewObject(Named("Third"), RespawnedObjectType.None, instantReturn: true);
        var third = place.GetControlledObject()!;
        Assert.False(first.IsOn);
        Assert.StartsWith("Third", third.Name);

        third.Get<Dummy>().OnHit(DamageType.Bullet, stage.Player, damage: 1000, Vector3.Zero, Vector3.Zero, defenceReduction: 0);
        PoolManager.Instance.ReturnToPool(third);
        // A tuple is assigned from left to right, so this turns the place off and then on again,
        // which makes it decide anew whether to fill itself.
        void ComeBack() => (place.IsOn, place.IsOn) = (false, true);
        ComeBack();
        // Hardly any time has passed since the death, so the place stays empty. After 5.1 seconds
        // the RespawnTime of 5 is over and the same switch fills it.
        Assert.Null(place.GetControlledObject());
        stage.Play.Advance(5.1f);
        ComeBack();
        Assert.NotNull(place.GetControlledObject());
    }

    [Fact]
    public void AFoundWeaponIsDrawnAndASecondOneBringsRounds()
    {
        using var stage = new HeroStage(things: () => [Found(20), Found(40)]);
        stage.Play.Advance(0.3f);
        stage.Hero.Transform.Position = new(20, 0, 0);
        stage.Play.Advance(0.2f);
        // Nothing was chosen beforehand, so the gun in his hand got there by being found.
        var gun = (RangedWeapon)stage.Player.WeaponController.CurrentWeapon!;
        int rounds = gun.AmmoCount;
        Assert.Equal("Town Crier", gun.Name);
        stage.Hero.Transform.Position = new(40, 0, 0);
        stage.Play.Advance(0.2f);
        Assert.Same(gun, stage.Player.WeaponController.CurrentWeapon);
        // The second one of a kind adds a single stack of its rounds and leaves the same instance
        // in his hand.
        Assert.Equal(rounds + AmmoManager.Instance!.GetContainer(AmmoTypes.cal12)!.PerStackAmount, gun.AmmoCount);
    }

    /// <summary>A club that lay before the guards took the place of the gun with which he had come for them.</summary>
    [Fact]
    public void WhoeverHoldsAWeaponKeepsItInHisHand()
    {
        using var stage = new HeroStage(things: () => [Found(20, Blades.Crowbar)]);
        stage.Play.Advance(0.3f);
        var weapons = stage.Player.WeaponController;
        // He draws from the additional slot before he reaches the crowbar. That sets this case
        // apart from the one above, where the found weapon is drawn.
        weapons.ChooseSlot(weapons.WeaponSet.FirstSlotOfType(WeaponSlotTypes.Additional));
        stage.Hero.Transform.Position = new(20, 0, 0);
        stage.Play.Advance(0.2f);
        Assert.Contains(weapons.WeaponSet.Slots, static slot => slot.WeaponInstance?.Name == "Second Key");
        Assert.Equal("Gull 9", weapons.CurrentWeapon!.Name);
    }

    /// <summary>His pistol lay at home, and he read that no gun of his took them.</summary>
    [Theory]
    [InlineData(AmmoTypes.mm9, false, "For your Gull 9")]
    [InlineData(AmmoTypes.mm9, true, "For your Gull 9, which you left at home")]
    [InlineData(AmmoTypes.cal12, false, "No gun of yours takes them")]
    public void FoundRoundsNameTheGunThatTakesThem(AmmoTypes rounds, bool isAtHome, string told)
    {
        using var stage = new HeroStage();
        stage.Play.Advance(0.3f);
        // Slot 2 holds the Gull 9, so he still owns the gun but doesn't carry it.
        if (isAtHome) stage.Player.WeaponController.UnEquipWeapon(2);
        stage.Play.World.Add(new SceneObject("Rounds") { new BulletsPickup { BulletType = rounds } }).Get<BulletsPickup>().TakePickUp();
        Assert.Contains(told, QuestStage.Lines);
    }

    /// <summary>Found ones fill the free slots that he has bought, then take the place of their own kind.</summary>
    [Fact]
    public void FoundWeaponsAreStillThereTomorrowAndCanBeChosen()
    {
        var file = new MemoryFile();
        string[] Carried(HeroStage stage)
            => [.. stage.Player.WeaponController.WeaponSet.Slots.Select(static slot => slot.WeaponInstance?.Name ?? "")];
        // The block closes the first stage before the second opens on the same file.
        using (var stage = new HeroStage(store: file, things: () => [Found(20), Found(30, Guns.Surveyor), Found(40, Guns.Magistrate)]))
        {
            stage.Play.Advance(0.3f);
            Assert.Equal(["Fists", "Third Base", "Gull 9", "Ferryman", "Cork Gun", "", ""], Carried(stage));
            ShopManager.Instance!.Give(ItemsManager.Instance.GetItem(Holsters.Second)!, onBuy: false);
            foreach (float x in (float[])[20, 30, 40])
            {
                // Town Crier takes the slot that the holster has opened, number 5. No free one is
                // left after that, so Surveyor replaces Ferryman in slot 3 and Magistrate replaces
                // Gull 9 in slot 2.
                stage.Hero.Transform.Position = new(x, 0, 0);
                stage.Play.Advance(0.2f);
            }
            stage.Player.WeaponController.UnEquipWeapon(4);
            // No slot has this index, and the call must leave the others as they are.
            stage.Player.WeaponController.UnEquipWeapon(-1);
        }
        using var tomorrow = new HeroStage(store: file);
        var play = tomorrow.Play;
        play.Advance(0.3f);
        Assert.Equal(["Fists", "Third Base", "Magistrate", "Surveyor", "", "Town Crier", ""], Carried(tomorrow));

        play.Tap(Key.Tab);
        double now = play.Clock.GameTime;
        play.Advance(0.5f);
        play.Tap(Key.Five);                     // empty
        // Half a second was played with the choice open, yet game time has hardly moved. The key
        // for the empty fifth slot must not end the choice.
        Assert.Equal(now, play.Clock.GameTime, tolerance: 0.05);
        // Names and keys count from one, so Slot 6 is index 5, where Town Crier lies. Choosing it
        // lets the clock run again, as the last check shows.
        play.Click("UI/Canvas/Weapons/Column/Slots/Slot 6");
        play.Advance(0.5f);
        Assert.Equal("Town Crier", tomorrow.Player.WeaponController.CurrentWeapon!.Name);
        Assert.True(play.Clock.GameTime > now + 0.3);
    }

    static SceneObject Found(float x) => Found(x, Guns.TownCrier);

    /// <summary>
    /// A trigger of radius 1 that gives the weapon as soon as he is moved onto it. Tests space
    /// these ten metres or more apart, so that he takes one at a time.
    /// </summary>
    static SceneObject Found(float x, Template weapon) => new("Found", position: new(x, 0, 0), layer: Layers.Places)
    {
        new SphereCollider(1) { IsTrigger = true }, new WeaponPickup { GameItemWeaponId = Arms.NumberOf(weapon) },
    };

    /// <summary>
    /// Two places of one collection, 30 metres apart, so that he never reaches both at once. Each
    /// call builds new objects, as each stage needs its own.
    /// </summary>
    internal static SceneObject[] Hidden()
    {
        var cock = new Template("Cock", static () => new("Cock", layer: Layers.Places) { new SphereCollider(1) { IsTrigger = true },
            new CollectionPickup { m_ShowedName = "cocks" } });
        var hidden = new SceneObject("Hidden")
        {
            new SceneObject("Near", position: new(50, 1, 0)) { new ObjectRespawner { ObjectPrefab = cock } },
            new SceneObject("Far", position: new(80, 1, 0)) { new ObjectRespawner { ObjectPrefab = cock } },
        };
        // Added afterwards, because the manager refers to the very object it sits on, which can't
        // be named inside its own initializer.
        hidden.Add(new CollectionPickUpsManager { collectionsContainer = hidden });
        return [hidden];
    }
}
