/*
 * Follows the hunt for the hero from a crime until he is forgotten: who comes, when they shoot,
 * what counts as a crime, and where they look once he is out of sight. Some tests play the whole
 * city, the others a HeroStage with just the walls, water and ways they need. OneStreet gives a
 * street and a hero who is already wanted, Send puts a halted police car on it, and Officer places
 * a policeman on foot. How much he is wanted is held as a relation to the police, 0 at peace and
 * lower with each star, which the tests set through ChangePlayerRelations and read back.
 * TrafficManager and FactionsManager belong to the running stage, so the stage is opened before
 * they are used.
 */
using RooftopRedline.Engine.Navigation;
using RooftopRedline.Engine.Ui;

namespace Game.Tests;

public sealed class PoliceTests
{
    /// <summary>
    /// They come by car, even into a full street, stop by a hero who stands still and go on by foot. Each keeps his place until he has gone.
    /// </summary>
    [Fact]
    public void WantedStarsBringPoliceUntilItCalmsDown()
    {
        using var play = PlaySession.Open("Game");
        var traffic = play.Find<TrafficManager>();
        play.Advance(seconds: 15);
        // The street must be full before police are called, as the test is about their getting
        // through even then.
        Assert.True(play.FindAll<TrafficDriver>().Count >= traffic.MaxCountVehicles);
        Assert.Equal(0, traffic.currentCopsVehicleCount);

        Autopilot? arrived = null;
        // At most 45 rounds of 2 seconds, thus a minute and a half. His relation is pushed down
        // again in rounds 0, 10, 20, 30 and 40, every 20 seconds.
        for (int i = 0; arrived == null && i < 45; i++)
        {
            // or they forget him
            if (i % 10 == 0) FactionsManager.Instance.ChangePlayerRelations(Faction.Police, PlayerRelations.HostileRelationsTreshold);
            play.Advance(seconds: 2);
            // who was wedged gets out farther away
            arrived = play.FindAll<Autopilot>().Find(pilot => pilot.DriverExit && Distance(pilot) < 22);
        }
        Assert.NotNull(arrived);
        Assert.Contains(play.FindAll<BaseNPC>(), static npc => npc.StatusNpc.Faction == Faction.Police);
        Assert.InRange(traffic.currentCopsVehicleCount, 1, 20);

        traffic.CalmDownCops();
        Assert.Empty(play.FindAll<Autopilot>());
        // With the autopilots gone, the counter has to match the policemen who are left on foot.
        // If it stayed higher, the places of cars that no longer exist would remain taken.
        Assert.Equal(play.FindAll<BaseNPC>().Count(static npc => npc.StatusNpc.Faction == Faction.Police), traffic.currentCopsVehicleCount);

        static float Distance(Autopilot pilot) => Vector3.Distance(pilot.Root.Transform.Position, PlayerManager.Instance.Player.Transform.Position);
    }

    /// <summary>A car that is wedged where he can see it doesn't stand there for good with its crew.</summary>
    [Fact]
    public void WhoIsStuckGoesOnByFoot()
    {
        using var stage = OneStreet();
        var pilot = Send(north);
        // One wall behind and one before the car, 3.2 from its middle and across its path, so it
        // can't leave the spot by itself.
        foreach (int end in (int[])[-1, 1])
            stage.Play.World.Add(new SceneObject("Wall", pilot.Root.Transform.Position + pilot.Root.Transform.Forward * end * 3.2f,
                layer: Layers.SimpleStaticObject) { new BoxCollider(6, 2, 1) });
        stage.Play.AdvanceUntil(() => pilot.DriverExit, atMost: 10);
        Assert.Contains(stage.Play.FindAll<BaseNPC>(), static npc => npc.StatusNpc.Faction == Faction.Police);
    }

    /// <summary>Figures and what can be hit of them are used again at once.</summary>
    [Theory, InlineData(true), InlineData(false)]
    public void ADriverAnswersForNoOtherCar(bool isShot)
    {
        using var stage = OneStreet();
        var before = Send(north);
        // Both are kept now, because the car's link to its driver may be gone once he has been
        // shot or has got out.
        var (car, dummy) = (before.Vehicle!, before.Vehicle!.DummyDriver!);
        if (isShot) car.CurrentDriver!.Die();
        else before.DropPassangers();
        var after = Send(south);
        // The second car must stay where it is while the first one is dealt with.
        after.IsOn = false;
        stage.Play.AdvanceUntil(() => !dummy.IsActive, atMost: 4);
        // The first car dies after its driver's figure has been put away. If it still held on to
        // him, this would also kill or hide the driver whom the second car may have got from the
        // pool.
        car.GetVehicleStatus().Die();
        // The driver must be alive, active and seated below his own car, not merely present.
        Assert.True(after.Vehicle!.CurrentDriver is { Dead: false, IsActive: true } driver && driver.Object.IsWithin(after.Vehicle.Object));
    }

    /// <summary>
    /// The car is hit by the hero while a wall stands close along its left side, and must then stay
    /// where it is without a crew. At the end the count of police is checked too: once the people
    /// and then the car are back in the pool, it has to be 0.
    /// </summary>
    [Fact]
    public void ACarWithoutItsCrewStandsStill()
    {
        using var stage = OneStreet();
        var car = Send(north).Vehicle!;
        stage.Play.World.Add(new SceneObject("Wall", car.Transform.Position - car.Transform.Right * 1.6f, layer: Layers.SimpleStaticObject)
        {
            new BoxCollider(0.2f, 2, 6),
        });
        car.GetVehicleStatus().OnHit(DamageType.MeleeHit, stage.Player, 1, Vector3.Zero, Vector3.UnitX, 0);
        stage.Play.Advance(3);
        // Taken after 3 seconds, so that the way the car rolled while its crew got out doesn't
        // count. In the next 5 it may shift by half a metre at most.
        var place = car.Transform.Position;
        stage.Play.Advance(5);
        Assert.InRange(Vector3.Distance(place, car.Transform.Position), 0, 0.5f);
        foreach (var npc in stage.Play.FindAll<BaseNPC>()) PoolManager.Instance.ReturnToPool(npc);
        PoolManager.Instance.ReturnToPool(car);
        Assert.Equal(0, TrafficManager.Instance.currentCopsVehicleCount);
    }

    /// <summary>
    /// The links refer to places in m_Details: north is 0 and south is 1, so changing their order
    /// there means changing the indices here.
    /// </summary>
    static readonly RoadMapPoint north = new() { Point = new(3, 0, 45), links = [new() { index = 1 }] },
        south = new() { Point = new(3, 0, -60), links = [new() { index = 0 }] };

    /// <summary>It leads past the hero, who is wanted.</summary>
    static HeroStage OneStreet()
    {
        var stage = new HeroStage(things: static () =>
        [
            new("Ways") { new NavigationSurface(AgentKind.Cars, 200) },
            new("Traffic")
            {
                new TrafficManager
                {
                    // No ordinary traffic is allowed and the drivers' weights are empty, so the
                    // cars that Send brings are from the police list.
                    m_CopsSpawnList = Police.Cars, VehicleDriversWeight = StreetDrivers.Weights([]), MaxCountVehicles = 0,
                    m_RoadMapCars = new() { m_Details = [north, south] }, m_RoadMapPedestrian = new(),
                },
            },
        ]);
        stage.Play.Advance(1);
        // Half of the hostile threshold already makes him wanted. It is done after the first
        // second, when the managers are running.
        FactionsManager.Instance.ChangePlayerRelations(Faction.Police, PlayerRelations.HostileRelationsTreshold / 2);
        return stage;
    }

    /// <summary>A police car, which stands.</summary>
    static Autopilot Send(RoadMapPoint from)
    {
        Assert.True(TrafficManager.Instance.SpawnVehicleAtPoint(from));
        // The search is limited to 8 around the starting point because an earlier car may still be
        // on the street. North and south are 105 apart, so they can't be confused.
        var pilot = World.Current.FindAll<Autopilot>().Find(pilot => Vector3.Distance(pilot.Transform.Position, from.Point) < 8)!;
        // The car may come with some speed; halted, it is still near its starting point when the
        // test builds walls around it or gives it a new order.
        pilot.Root.Velocity = Vector3.Zero;
        return pilot;
    }

    /// <summary>
    /// In an officer's sight the relation stays as it is, even for half a minute. Behind a house it
    /// first holds for a while, then climbs back to 0. The second half checks that an officer who
    /// is fighting him goes back to his quiet controller once the relations are reset.
    /// </summary>
    [Fact]
    public void HeIsForgottenOnlyOutOfTheirSight()
    {
        using var stage = new HeroStage(things: static () => [new("Ways") { new NavigationSurface(AgentKind.People, 120) }, HeroStage.NoStreets()]);
        var (play, factions) = (stage.Play, FactionsManager.Instance);
        play.AdvanceUntil(() => TrafficManager.Instance.Awaked, atMost: 12);
        var officer = PoolManager.Instance.GetFromPool<BaseNPC>(CityPeople.TemplateOf("Officer"), new(0, 0, 16), Quaternion.Identity);
        TrafficManager.Instance.TakePedestrianSlot(officer);
        // This is the controller he must return to when the fight is over, which the last line of
        // the test compares.
        officer.QuietControllerType = NPCControllerType.Simple;
        officer.ChangeController(NPCControllerType.Simple);
        factions.CommitedACrime();
        play.Advance(seconds: 0.8f);
        Assert.True(factions.IsPlayerWanted);           // a single one, but before his eyes
        factions.ChangePlayerRelations(Faction.Police, -2);
        play.Advance(seconds: 30);
        Assert.Equal(-4, factions.GetPlayerRelationsValue(Faction.Police));

        // The wall stands at z = 8, halfway to the officer at 16, and is 20 wide and 6 high, so it
        // cuts the line between them.
        play.World.Add(new SceneObject("House", new(0, 3, 8), layer: Layers.SimpleStaticObject) { new BoxCollider(20, 6, 1) });
        // After 9 seconds out of sight nothing has changed yet, after 14 the relation is between
        // -3 and -1.5, and after 20 it is 0: there is a delay first and then a gradual return.
        play.Advance(seconds: 9);
        Assert.Equal(-4, factions.GetPlayerRelationsValue(Faction.Police));
        play.Advance(seconds: 5);
        Assert.InRange(factions.GetPlayerRelationsValue(Faction.Police), -3, -1.5f);
        play.Advance(seconds: 6);
        Assert.Equal(0, factions.GetPlayerRelationsValue(Faction.Police));

        // And whoever is still at him then stops.
        for (int i = 0; i < 2; i++) factions.CommitedACrime();
        officer.FightAgainst(stage.Player);
        play.Advance(seconds: 1);
        var mark = officer.Object.Child("Mark")!;
        Assert.Equal((NPCControllerType.Smart, true), (officer.CurrentControllerType, mark.IsOn));
        factions.ResetPoliceRelations();
        play.Advance(seconds: 1);
        Assert.Equal((NPCControllerType.Simple, false), (officer.CurrentControllerType, mark.IsOn));
    }

    /// <summary>A driver can't take cover: with one star officers only aim at him, with two they leave him time, with three it's a war.</summary>
    [Theory]
    [InlineData(1, 100, 100)]
    [InlineData(2, 70, 97)]
    [InlineData(3, 0, 65)]
    public void OfficersArePatientWithWhoeverSitsInACar(int stars, float least, float most)
    {
        using var stage = new HeroStage(things: static () => [new("Ways") { new NavigationSurface(AgentKind.People, 120) }, HeroStage.NoStreets()]);
        var play = stage.Play;
        play.AdvanceUntil(() => TrafficManager.Instance.Awaked, atMost: 12);
        // Parked at x = 3; the officers are later placed 9 to either side of it, at -6 and 12.
        PlayerInteractionsManager.Instance.InstantEnterVehicle(HeroStage.Park<DrivableCar>(CityCars.Clementine, x: 3), false);
        play.Advance(seconds: 2);
        FactionsManager.Instance.ChangePlayerRelations(Faction.Police, -stars * PlayerRelations.OneStarWeight);
        foreach (int side in (int[])[-1, 1])
        {
            var officer = PoolManager.Instance.GetFromPool<BaseNPC>(CityPeople.TemplateOf("Officer"), new(3 + side * 9, 0, 0), Quaternion.Identity);
            TrafficManager.Instance.TakePedestrianSlot(officer);
            // PlayerAsTarget is used here instead of the figure of the player, since he sits in a
            // car.
            officer.FightAgainst(PlayerManager.Instance.PlayerAsTarget);
        }
        play.Advance(seconds: 20);
        // The ranges leave gaps between them. With one star his health must be untouched, with two
        // he has to be hit but not badly, and with three he must have lost at least 35.
        Assert.InRange(stage.Player.Health.Current, least, most);
    }

    /// <summary>From below the wall he can't be seen: they step back until he can.</summary>
    [Fact]
    public void ARoofIsNoRefugeFromOfficersInTheStreet()
    {
        // The house is 7 high and reaches from z = -2 to 14, so the hero stands on its roof 2 from
        // the edge. The officer starts at z = -4, just below the wall, from where the roof hides
        // him.
        using var stage = new HeroStage(height: 7.1f, things: static () =>
        [
            new("House", new(0, 3.5f, 6), layer: Layers.SimpleStaticObject) { new BoxCollider(16, 7, 16) },
            new("Ways") { new NavigationSurface(AgentKind.People, 120) }, HeroStage.NoStreets(),
        ]);
        stage.Play.Advance(seconds: 1);
        FactionsManager.Instance.ChangePlayerRelations(Faction.Police, -3 * PlayerRelations.OneStarWeight);
        Officer(new(0, 0, -4)).FightAgainst(stage.Player);
        // Any loss of health will do, as it shows that the officer has found a place to shoot
        // from. The wait is the test's last check, so it relies on AdvanceUntil failing at its
        // limit.
        stage.Play.AdvanceUntil(() => stage.Player.Health.Current < stage.Player.Health.Max, atMost: 25);
    }

    /// <summary>Also one who is steered by what steered another before.</summary>
    [Fact]
    public void EachOfficerCallsBeforeHeShoots()
    {
        using var stage = new HeroStage(things: static () => [new("Ways") { new NavigationSurface(AgentKind.People, 120) }, HeroStage.NoStreets()]);
        stage.Play.Advance(seconds: 1);
        FactionsManager.Instance.ChangePlayerRelations(Faction.Police, -2 * PlayerRelations.OneStarWeight);
        // The second round matters most: the officer of the first has gone back to the pool, so
        // whatever remembers that a call was made must have been cleared for the next one.
        for (int i = 0; i < 2; i++)
        {
            var officer = Officer(new(0, 0, 9));
            officer.FightAgainst(stage.Player);
            stage.Play.Advance(seconds: 1.8f);
            var gun = officer.Object.FindBelow<RangedWeapon>()!;
            // After 1.8 seconds the magazine must still be full; then a shot has to follow within
            // 3 more. Together they prove that he waits, but doesn't wait for good.
            Assert.Equal(gun.AmmoCartridgeCapacity, gun.ammoInCartridgeCount);
            stage.Play.AdvanceUntil(() => gun.ammoInCartridgeCount < gun.AmmoCartridgeCapacity, atMost: 3);
            PoolManager.Instance.ReturnToPool(officer);
        }
    }

    /// <summary>Whoever has brushed a pavement isn't shot for it.</summary>
    [Theory]
    [InlineData(1, WeaponArchetype.Melee)]
    [InlineData(2, WeaponArchetype.Ranged)]
    public void WithOneStarTheyComeWithBatons(int stars, WeaponArchetype armed)
    {
        using var stage = new HeroStage(things: static () => [new("Ways") { new NavigationSurface(AgentKind.People, 120) }, HeroStage.NoStreets()]);
        stage.Play.Advance(seconds: 1);
        FactionsManager.Instance.ChangePlayerRelations(Faction.Police, -stars * PlayerRelations.OneStarWeight);
        var officer = Officer(new(0, 0, 12));
        officer.FightAgainst(stage.Player);
        stage.Play.Advance(seconds: 1);
        // The cast also demands that FightAgainst has given him the Smart controller; with another
        // one the test throws here.
        Assert.Equal(armed, ((SmartHumanoidController)officer.CurrentController!).WeaponController.CurrentArchetype);
        // It isn't enough that he carries a baton. He starts 12 away and must reach the hero and
        // hurt him.
        if (armed == WeaponArchetype.Melee) stage.Play.AdvanceUntil(() => stage.Player.Health.Current < stage.Player.Health.Max, atMost: 12);
    }

    /// <summary>Also across a wide street. He calls while he still runs.</summary>
    [Fact]
    public void AnOfficerWhoHearsAShotAnswersInTime()
    {
        using var stage = new HeroStage(things: static () => [new("Ways") { new NavigationSurface(AgentKind.People, 120) }, HeroStage.NoStreets()]);
        stage.Play.AdvanceUntil(() => TrafficManager.Instance.Awaked, atMost: 12);
        stage.Draw(Guns.Gull9);
        // About 34 from the middle of the stage, which is the width of the street that he has to
        // answer across.
        var officer = Officer(new(12, 0, 32));
        stage.Play.Hold(Key.MouseLeft);
        stage.Play.Advance(seconds: 0.5f);
        stage.Play.Release(Key.MouseLeft);
        stage.Play.Advance(seconds: 0.5f);
        Assert.True(FactionsManager.Instance.IsPlayerWanted);
        // One star would bring him with a baton, as WithOneStarTheyComeWithBatons shows. The
        // weight of another is added to what the shots have cost, so that he draws a gun.
        FactionsManager.Instance.ChangePlayerRelations(Faction.Police, -PlayerRelations.OneStarWeight);
        // He may not have a gun in his hand at first. The pattern then simply fails and the wait
        // goes on, where a direct access would throw.
        stage.Play.AdvanceUntil(() => officer.Object.FindBelow<RangedWeapon>() is { } gun && gun.ammoInCartridgeCount < gun.AmmoCartridgeCapacity,
            atMost: 4);
    }

    /// <summary>
    /// Five shots are fired with a student near or far. Without a job the near one reports him and
    /// the one 60 away doesn't. With a job for all five shots he isn't reported, nor if the job
    /// ends after three and two more follow.
    /// </summary>
    [Theory]
    [InlineData(10, 0, true)]
    [InlineData(60, 0, false)]
    [InlineData(10, 5, false)]
    [InlineData(10, 3, false)]          // his finger was still on the trigger as the last one fell
    public void WhoeverGoesOnShootingAmongPeopleIsReported(float distance, int shotsForHisJob, bool isWanted)
    {
        using var stage = new HeroStage(things: static () => [new("Ways") { new NavigationSurface(AgentKind.People, 160) }, HeroStage.NoStreets()]);
        stage.Play.AdvanceUntil(() => TrafficManager.Instance.Awaked, atMost: 12);
        stage.Draw(Guns.Gull9);
        PoolManager.Instance.GetFromPool<BaseNPC>(CityPeople.TemplateOf("Student"), new(distance, 0, 0), Quaternion.Identity);
        if (shotsForHisJob > 0)
        {
            // A marked job with a ComboTask stands for a fight that he has been sent into. The
            // officer 12 behind him makes it harder: even before a policeman these shots must not
            // count.
            GameEventManager.Instance.MarkedQwest = new([new ComboTask()]);
            Officer(new(0, 0, -12));
        }
        // The job is taken away just before the shot whose number is shotsForHisJob. With 3, shots
        // 0 to 2 belong to it and 3 and 4 don't; with 5 that number is never reached, so it lasts
        // to the end.
        for (int shot = 0; shot < 5; shot++)
        {
            if (shot == shotsForHisJob) GameEventManager.Instance.MarkedQwest = null;
            stage.Play.Hold(Key.MouseLeft);
            stage.Play.Advance(seconds: 0.1f);
            stage.Play.Release(Key.MouseLeft);
            stage.Play.Advance(seconds: 0.4f);
        }
        Assert.Equal(isWanted, FactionsManager.Instance.IsPlayerWanted);
    }

    /// <summary>Rockets in the middle of the town brought nobody.</summary>
    [Theory]
    [InlineData(true), InlineData(false)]
    public void TheGunsOfAMachineAreHeardToo(bool isTank)
    {
        using var stage = new HeroStage(things: static () => [new("Ways") { new NavigationSurface(AgentKind.People, 160) }, HeroStage.NoStreets()]);
        stage.Play.AdvanceUntil(() => TrafficManager.Instance.Awaked, atMost: 12);
        DrivableVehicle machine = isTank ? HeroStage.Park<DrivableTank>(Fleet.GrandPiano, x: 5) : HeroStage.Park<DrivableMech>(Fleet.WindowSpider, x: 5);
        PlayerInteractionsManager.Instance.InstantEnterVehicle(machine, false);
        stage.Play.Advance(seconds: 4);
        PoolManager.Instance.GetFromPool<BaseNPC>(CityPeople.TemplateOf("Student"), new(20, 0, 0), Quaternion.Identity);
        // The two machines fire by different buttons, the tank by the left and the mech by the
        // right one. It is held until somebody has reported him, for at most 12 seconds.
        stage.Play.Hold(isTank ? Key.MouseLeft : Key.MouseRight);
        stage.Play.AdvanceUntil(() => FactionsManager.Instance.IsPlayerWanted, atMost: 12);
    }

    /// <summary>
    /// The last value is the relation to the police afterwards, not a number of crimes: 0 means
    /// that the blow was excused. Hitting back at a student is, striking him first isn't, and an
    /// officer may not be struck even if he began.
    /// </summary>
    [Theory]
    [InlineData("Student", true, 0)]
    [InlineData("Student", false, -1)]
    [InlineData("Officer", true, -1)]
    public void WhoeverStrikesBackIsNoCriminal(string who, bool hasBegun, float crimes)
    {
        using var stage = new HeroStage(things: static () => [new("Ways") { new NavigationSurface(AgentKind.People, 160) }, HeroStage.NoStreets()],
            quests: static () => new("Society") { new FactionsManager { m_RelationManager = Alliances.Build() }, new GameEventManager() });
        stage.Play.AdvanceUntil(() => TrafficManager.Instance.Awaked, atMost: 12);
        var other = PoolManager.Instance.GetFromPool<BaseNPC>(CityPeople.TemplateOf(who), new(0, 0, 1.5f), Quaternion.Identity).StatusNpc;
        // The other's blow has to come first, so that the hero's own, which follows in the same
        // moment, can count as an answer.
        if (hasBegun) stage.Player.OnHit(DamageType.MeleeHit, other, 1, default, Vector3.UnitZ, 0);
        other.OnHit(DamageType.MeleeHit, stage.Player, 1, other.Transform.Position, Vector3.UnitZ, 0);
        Assert.Equal(crimes, FactionsManager.Instance.GetPlayerRelationsValue(Faction.Police));
    }

    /// <summary>Whoever a job sets him against has a street behind him.</summary>
    [Theory]
    [InlineData(DamageType.Bullet, 1, true, true, 0)]
    [InlineData(DamageType.Bullet, 1, true, false, -2)]
    [InlineData(DamageType.Bullet, 1, false, true, -2)]
    [InlineData(DamageType.Bullet, 900, true, true, -1)]            // somebody is dead
    [InlineData(DamageType.Explosion, 1, true, true, -2)]
    public void AStrayShotIsNoCrimeWhileHisJobIsAFight(DamageType how, float harm, bool isAskedToFight, bool areTheyThere, float crimes)
    {
        using var stage = new HeroStage(things: static () => [new("Ways") { new NavigationSurface(AgentKind.People, 160) }, HeroStage.NoStreets()],
            quests: static () => new("Society") { new FactionsManager { m_RelationManager = Alliances.Build() }, new GameEventManager() });
        stage.Play.AdvanceUntil(() => TrafficManager.Instance.Awaked, atMost: 12);
        if (isAskedToFight) GameEventManager.Instance.MarkedQwest = new([new ComboTask()]);
        // The foe stands 12 ahead and the student 20, slightly to the side, so the student is
        // behind the one who is fought.
        if (areTheyThere) PoolManager.Instance.GetFromPool<BaseNPC>(CityPeople.TemplateOf("VelvetRunner"), new(0, 0, 12), Quaternion.Identity);
        var student = PoolManager.Instance.GetFromPool<BaseNPC>(CityPeople.TemplateOf("Student"), new(3, 0, 20), Quaternion.Identity).StatusNpc;
        var car = HeroStage.Park<DrivableCar>(CityCars.Notary, x: -4);
        var model = Fleet.TemplateOf(CityCars.Notary);
        // The car needs somebody in it, so a driver is taken from the pool by hand, placed below
        // the car and then bound to it by InitDriver.
        var driver = PoolManager.Instance.GetFromPool<DummyDriver>(StreetDrivers.Weights([model]).GetVehicleDriver(model)!, car.Transform.Position, Quaternion.Identity);
        driver.Object.SetParent(car.Object);
        driver.InitDriver(car);
        // Two blows, one on the student and one on the car with its driver, each of which can cost
        // 1. So -2 means that both counted, 0 that both were excused, and -1 that the car was but
        // the dead student wasn't.
        foreach (var (behind, damage) in new (HitEntity, float)[] { (student, harm), (car.GetVehicleStatus(), 1) })
            behind.OnHit(how, stage.Player, damage, behind.Transform.Position, Vector3.UnitZ, 0);
        Assert.Equal(crimes, FactionsManager.Instance.GetPlayerRelationsValue(Faction.Police));
    }

    /// <summary>No street leads there, and some of those who come have to turn first. To a mole across the bay they used to drive through the water, and sank.</summary>
    [Theory]
    [InlineData(-125, -100, 20)]
    [InlineData(-63, -370, 50)]
    public void ASquareIsNoRefugeEitherNorIsAMole(float x, float z, float within)
    {
        using var play = PlaySession.Open("Game", seed: 3);
        var hero = PlayerManager.Instance.Player;
        hero.Immortal = true;
        PlayerInteractionsManager.Instance.TeleportPlayerToPosition(new Vector3(x, 2.8f, z));
        play.Advance(seconds: 15);
        for (int crime = 0; crime < 4; crime++) FactionsManager.Instance.CommitedACrime();
        // The limit is wider for the mole, 50 instead of 20, because no road leads there and the
        // last part has to be done on foot or not at all. One policeman within it is enough.
        play.AdvanceUntil(() => play.FindAll<BaseNPC>().Exists(npc => npc.StatusNpc.Faction == Faction.Police
            && Vector3.Distance(npc.Transform.Position, hero.Transform.Position) < within), atMost: 30);
    }

    /// <summary>And whoever comes down beside people again and again doesn't get a star for it in the end, nor does anybody die of a robot's feet.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void OneLandingIsOneAccident(bool isRobot)
    {
        using var stage = new HeroStage(things: static () => [new("Ways") { new NavigationSurface(AgentKind.People, 120) }, HeroStage.NoStreets()],
            quests: static () => new("Society") { new FactionsManager { m_RelationManager = Alliances.Build() }, new GameEventManager() });
        stage.Play.Advance(seconds: 1);
        var hero = isRobot ? stage.BecomeRobot() : stage.Player;
        hero.UseSuperLandingExplosion = true;
        for (int landing = 0; landing < 3; landing++)
        {
            // Three builders at -1.5, 0 and 1.5 to the side and 2 ahead, placed anew for each
            // landing, so that several people are struck at once.
            for (int i = -1; i <= 1; i++)
                PoolManager.Instance.GetFromPool<BaseNPC>(CityPeople.TemplateOf("Builder"), hero.Transform.Position + new Vector3(i * 1.5f, 0, 2), Quaternion.Identity);
            hero.LandingExplosion();
            // Checked in all three rounds with the same value: three people hit by one landing
            // cost 1 and not 3, and the second and third landing add nothing to it.
            Assert.Equal(-1, FactionsManager.Instance.GetPlayerRelationsValue(Faction.Police));
            stage.Play.Advance(seconds: 3);
        }
    }

    /// <summary>Stars came from nowhere.</summary>
    [Fact]
    public void WhoeverIsWantedReadsWhatFor()
    {
        using var stage = new HeroStage(things: static () => [new("Ways") { new NavigationSurface(AgentKind.People, 120) }, HeroStage.NoStreets()]);
        stage.Play.Advance(seconds: 1);
        // As many crimes of one kind as a star weighs, so that the star is reached by shots alone
        // and the message has a single reason to name.
        for (int i = 0; i < PlayerRelations.OneStarWeight; i++) FactionsManager.Instance.CommitedACrime(Crime.Shots);
        stage.Play.Advance(seconds: 0.1f);
        Assert.True(IsSaid("Wanted: shots in the street"));
        stage.Play.Advance(seconds: 4);
        Assert.False(IsSaid("Wanted: shots in the street"));

        // Compares the whole text, so a message with other words around these isn't found.
        bool IsSaid(string words) => stage.Play.FindAll<Text>().Exists(text => text.Value == words);
    }

    /// <summary>A roof used to end every hunt.</summary>
    [Theory, InlineData(2, false), InlineData(3, true)]
    public void FromTheThirdStarOnTheyComeUpToHisRoof(int stars, bool comesUp)
    {
        // It has to be a constant: the static lambda below can't capture a local variable, but may
        // use a const.
        const float roof = 8;
        using var stage = new HeroStage(height: roof, things: static () =>
        [
            new("Ways") { new NavigationSurface(AgentKind.People, 120) }, HeroStage.NoStreets(),
            new("House", new(0, roof / 2, 0), layer: Layers.SimpleStaticObject) { new BoxCollider(36, roof, 36) },
        ]);
        stage.Play.AdvanceUntil(() => TrafficManager.Instance.Awaked, atMost: 12);
        FactionsManager.Instance.ChangePlayerRelations(Faction.Police, -stars * PlayerRelations.OneStarWeight);
        // The house reaches from -18 to 18, so the two start 2 outside its walls at -20 and 20, on
        // the ground.
        foreach (int side in (int[])[-1, 1]) Officer(new(side * 20, 0, 0)).FightAgainst(stage.Player);
        stage.Play.Advance(seconds: 20);
        // Somebody higher than 7, with the roof at 8, has come up. With two stars nobody may be
        // there after the same 20 seconds.
        Assert.Equal(comesUp, stage.Play.FindAll<BaseNPC>().Exists(static npc => npc.Transform.Position.Y > roof - 1));
    }

    /// <summary>They drove straight to wherever he hid, and others came out of every side street: no chase at four stars ever ended.</summary>
    [Fact]
    public void WhoeverIsOutOfSightIsLookedForWhereTheyLostHim()
    {
        using var stage = OneStreet();
        // His place is kept at the start, because at the end the car must have stopped near here
        // and not where he has been carried since.
        var (play, place) = (stage.Play, stage.Hero.Transform.Position);
        play.AdvanceUntil(static () => TrafficManager.Instance.Awaked, atMost: 12);
        var officer = Officer(new(0, 0, 20));
        play.Advance(1);
        Assert.True(FactionsManager.Instance.IsPlayerSeen);
        PoolManager.Instance.ReturnToPool(officer);
        play.Advance(4);
        // With the one officer gone and nobody seeing him for 4 seconds, no further police may be
        // sent. The crime that follows makes him known again and allows it once more.
        Assert.False(TrafficManager.Instance.CheckCopsSpawn());
        FactionsManager.Instance.CommitedACrime();      // heard, and he is known again
        play.Advance(0.5f);
        Assert.True(TrafficManager.Instance.CheckCopsSpawn());
        var pilot = Send(north);
        play.Advance(1);
        PlayerInteractionsManager.Instance.TeleportPlayerToPosition(new Vector3(-90, 0, 0));
        play.AdvanceUntil(() => pilot.DriverExit, atMost: 12);
        // He is 90 away by now. A car that stopped within 25 of the old place has gone by what the
        // police knew and not by where he really is.
        Assert.InRange(Vector3.Distance(pilot.Root.Transform.Position, place), 0, 25);
    }

    /// <summary>Officers stood below his roof for good, however often he had moved on unseen; and the first ones came to him, not to where it had happened.</summary>
    [Theory, InlineData(true), InlineData(false)]
    public void NobodyTellsThemWhereHeHides(bool wasSeen)
    {
        using var stage = OneStreet();
        var play = stage.Play;
        // Two long walls at x = -14 and -30, 10 high and 90 long. Hide(-17) puts him between them,
        // Hide(-32) behind both, and the officer starts on the near side of the first.
        foreach (int x in (int[])[-14, -30])
            play.World.Add(new SceneObject("House", new(x, 5, 0), layer: Layers.SimpleStaticObject) { new BoxCollider(1, 10, 90) });
        play.World.Add(new SceneObject("Ways on foot") { new NavigationSurface(AgentKind.People, 200) });
        play.AdvanceUntil(static () => TrafficManager.Instance.Awaked, atMost: 12);
        FactionsManager.Instance.CommitedACrime();
        play.Advance(1.5f);
        // If he wasn't seen, he is gone before the officer appears, so the officer is told to
        // fight somebody whose place he can't know.
        if (!wasSeen) Hide(-32);
        var officer = Officer(new(0, 0, 20));
        officer.FightAgainst(stage.Player);
        play.Advance(1);
        Assert.Equal(wasSeen, FactionsManager.Instance.IsPlayerSeen);
        if (wasSeen)
        {
            Hide(-17);
            play.Advance(6);                // so long they know round which corner he went
            Hide(-32);
        }
        for (int second = 0; second < 12; second++)
        {
            play.Advance(1);
            // Checked after each of the 12 seconds, not just at the end, so an officer who went
            // behind the second wall and came back would be caught as well. He must also not have
            // been put away meanwhile.
            Assert.True(officer.IsActive && officer.Transform.Position.X > -30);
        }
        Assert.False(FactionsManager.Instance.IsPlayerSeen);

        static void Hide(float x) => PlayerInteractionsManager.Instance.TeleportPlayerToPosition(new Vector3(x, 0, 0));
    }

    /// <summary>Whoever stopped as soon as they had lost him stood exactly where they went to look.</summary>
    [Fact]
    public void TheyLookForHimSomeWayBehindWhereHeHides()
    {
        using var stage = OneStreet();
        stage.Play.AdvanceUntil(static () => TrafficManager.Instance.Awaked, atMost: 12);
        var officer = Officer(new(0, 0, 20));
        stage.Play.Advance(1);
        // From here on nobody sees the hero, and what follows depends on what the police remember.
        PoolManager.Instance.ReturnToPool(officer);
        stage.Play.Advance(1);
        PlayerInteractionsManager.Instance.TeleportPlayerToPosition(new Vector3(-90, 0, 0));
        stage.Play.Advance(4);
        // He hides at x = -90, and the place where they look must lie 20 to 40 short of it: moved
        // on from where he was last seen, but not up to him.
        Assert.InRange(TrafficManager.Instance.LostAt!.Value.X, -70, -50);
    }

    /// <summary>Out of each street before him came another one: by car hardly any chase ended.</summary>
    [Theory, InlineData(0, true), InlineData(25, false)]
    public void WhoeverDrivesAwayIsFollowed(float speed, bool comeFromAhead)
    {
        using var stage = OneStreet();
        // OneStreet has made him wanted already. This is taken back, so that no car comes before
        // he is on his way.
        FactionsManager.Instance.ResetPoliceRelations();
        stage.Play.AdvanceUntil(static () => TrafficManager.Instance.Awaked, atMost: 12);
        stage.Play.World.Add(HeroStage.Block(new(9, 0, -66), new(20, 6, 1)));       // out of his sight, or nobody would come from there at all
        var car = HeroStage.Park<DrivableCar>(CityCars.Notary, x: -4, z: -180);
        PlayerInteractionsManager.Instance.InstantEnterVehicle(car, false);
        stage.Play.Advance(4);                      // he has been carried there, and as many come at once
        // Forty steps of a tenth of a second. The sums of 0.1f aren't exact, so the moment of one
        // second is caught by a narrow window that holds a single step, where a comparison with 1
        // could miss it.
        for (float time = 0; time < 4; time += 0.1f)
        {
            if (time is > 0.95f and < 1.05f) FactionsManager.Instance.ChangePlayerRelations(Faction.Police, -3 * PlayerRelations.OneStarWeight);
            // Set anew at each step, so neither friction nor the missing driver's foot slows the
            // car. At 25 it covers about 100 in the four seconds, at 0 it stays.
            car.MainRigidbody.Velocity = car.Transform.Forward * speed;
            stage.Play.Advance(0.1f);
        }
        Assert.Equal(comeFromAhead, stage.Play.FindAll<Autopilot>().Count > 0);
    }

    /// <summary>Out of their sight he takes another car. Whoever has seen him get in knows it.</summary>
    [Theory, InlineData(false, false), InlineData(true, true)]
    public void AnotherCarHidesHim(bool sawTheChange, bool isSeen)
    {
        using var stage = OneStreet();
        var play = stage.Play;
        play.AdvanceUntil(static () => TrafficManager.Instance.Awaked, atMost: 12);
        FactionsManager.Instance.CommitedACrime();
        // The two cases differ in when the officer comes: before the hero gets into the car or
        // after it. His place is the same, so what he can see now is equal and just his knowledge
        // differs.
        if (sawTheChange) Officer(new(0, 0, 25));
        play.Advance(3);
        PlayerInteractionsManager.Instance.InstantEnterVehicle(HeroStage.Park<DrivableCar>(CityCars.Clementine, x: 3), false);
        play.Advance(1);
        if (!sawTheChange) Officer(new(0, 0, 25));
        play.Advance(3);
        Assert.Equal(isSeen, FactionsManager.Instance.IsPlayerSeen);
    }

    /// <summary>They drove straight to the station where he came up.</summary>
    [Fact]
    public void WhoeverTakesATrainIsLookedForWhereHeWentDown()
    {
        using var stage = OneStreet();
        stage.Play.AdvanceUntil(static () => TrafficManager.Instance.Awaked, atMost: 12);
        var officer = Officer(new(0, 0, 20));
        stage.Play.Advance(1);
        // While an officer has him in sight there is no place where he was lost.
        Assert.Null(TrafficManager.Instance.LostAt);
        PoolManager.Instance.ReturnToPool(officer);
        // This has to come before the teleport, as it stands for going down into the station: the
        // place that is kept must be the one he leaves.
        TrafficManager.Instance.Mislead();
        PlayerInteractionsManager.Instance.TeleportPlayerToPosition(new Vector3(-90, 0, 0));
        stage.Play.Advance(1);
        // Within 3 of where he went down. Compare TheyLookForHimSomeWayBehindWhereHeHides, where
        // the same teleport without Mislead draws the place more than 50 along.
        Assert.InRange(TrafficManager.Instance.LostAt!.Value.Length(), 0, 3);
        Assert.False(TrafficManager.Instance.CheckCopsSpawn());
    }

    /// <summary>
    /// The hero swims in water that lies across the street. The car has to stop and let its crew
    /// out before it is deep in it.
    /// </summary>
    [Fact]
    public void TheCrewAwaitsASwimmerOnTheQuay()
    {
        using var stage = OneStreet();
        // The box hangs below its object, from y = 0 to 3, and reaches from z = -30 to 20. The car
        // starts at 45, so it has 25 to stop in.
        stage.Play.World.Add(new SceneObject("Water", new(0, 3, -5), layer: Layers.Water)
            { new BoxCollider(60, 3, 50) { IsTrigger = true, Centre = new(0, -1.5f, 0) } });
        stage.Play.Advance(1);
        // If he merely stood on the ground here, the car would have no reason to stop at the edge
        // and the test would show nothing.
        Assert.True(stage.Player.IsInWater);
        stage.Play.Hold(Key.W);
        var pilot = Send(north);
        stage.Play.AdvanceUntil(() => pilot.DriverExit, atMost: 8);
        Assert.False(pilot.Vehicle!.DeepInWater);
    }

    /// <summary>One after the other drove off the quay beside him at full speed, or crept over its edge where the way to him ended.</summary>
    [Theory]
    [InlineData(196, -284)]
    [InlineData(6, -432)]
    [InlineData(-372, -168)]                // a beach
    public void NoPoliceCarFollowsASwimmerIntoTheSea(float x, float z)
    {
        using var play = PlaySession.Open("Game", seed: 6);
        PlayerManager.Instance.Player.Immortal = true;
        PlayerInteractionsManager.Instance.TeleportPlayerToPosition(new Vector3(x, -1, z));
        play.Advance(13);
        FactionsManager.Instance.ChangePlayerRelations(Faction.Police, -4 * PlayerRelations.OneStarWeight);
        // Remembered over all seconds, since a car that has let out its crew may be gone later.
        // Without it the test would also pass if no police came at all.
        bool hasCome = false;
        for (int second = 0; second < 30; second++)
        {
            play.Advance(1);
            var pilots = play.FindAll<Autopilot>();
            hasCome |= pilots.Exists(static pilot => pilot.DriverExit);
            // A car counts while its crew is still aboard. The property pattern is false for an
            // autopilot without a vehicle, so that case doesn't throw.
            Assert.DoesNotContain(pilots, static pilot => pilot is { DriverExit: false, Vehicle.DeepInWater: true });        // the next one may push an empty one in
        }
        Assert.True(hasCome);
    }

    /// <summary>
    /// An officer stands 70 away. He sees a swimmer, but not one behind a bridge, and not somebody
    /// on dry ground at the same distance.
    /// </summary>
    [Theory]
    [InlineData(true, false, true)]
    [InlineData(true, true, false)]         // not through a bridge, however far off that is
    [InlineData(false, false, false)]
    public void SwimmersAreSeenFromFarAway(bool swims, bool isHidden, bool isSeen)
    {
        using var stage = OneStreet();
        // At z = 62, thus close before the officer at 70, and 10 high from the ground up, so that
        // it cuts his view entirely.
        if (isHidden) stage.Play.World.Add(new SceneObject("Bridge", new(0, 5, 62), layer: Layers.SimpleStaticObject) { new BoxCollider(60, 10, 1) });
        if (swims) stage.Play.World.Add(new SceneObject("Water", new(0, 3, 0), layer: Layers.Water)
            { new BoxCollider(40, 3, 40) { IsTrigger = true, Centre = new(0, -1.5f, 0) } });
        stage.Play.AdvanceUntil(static () => TrafficManager.Instance.Awaked, atMost: 12);
        Officer(new(0, 0, 70));
        FactionsManager.Instance.ChangePlayerRelations(Faction.Police, -PlayerRelations.OneStarWeight);
        stage.Play.Advance(1);
        Assert.Equal(isSeen, FactionsManager.Instance.IsPlayerSeen);
    }

    /// <summary>
    /// An officer from the pool who also takes a pedestrian's slot at the traffic manager, so a
    /// stage with one must be running. He does nothing against the hero by himself here; a test
    /// that wants a fight calls FightAgainst.
    /// </summary>
    static BaseNPC Officer(Vector3 place)
    {
        var officer = PoolManager.Instance.GetFromPool<BaseNPC>(CityPeople.TemplateOf("Officer"), place, Quaternion.Identity);
        TrafficManager.Instance.TakePedestrianSlot(officer);
        return officer;
    }

    /// <summary>
    /// A hatchback at 6 or 12 costs him some of his good relations but no star; at 15 it does, as a
    /// scooter does at 14.
    /// </summary>
    [Theory]
    [InlineData("hatchback", 6, false)]
    [InlineData("hatchback", 12, false)]
    [InlineData("hatchback", 15, true)]
    [InlineData("scooter", 14, true)]
    public void WhoeverBrushesSomebodyWithHisCarIsNotWantedYet(string model, float speed, bool isWanted)
    {
        using var stage = new HeroStage(things: static () => [new("Ways") { new NavigationSurface(AgentKind.People, 120) }, HeroStage.NoStreets()],
            quests: static () => new("Society") { new FactionsManager { m_RelationManager = Alliances.Build() }, new GameEventManager() });
        var play = stage.Play;
        play.AdvanceUntil(() => TrafficManager.Instance.Awaked, atMost: 12);
        var car = HeroStage.Park<DrivableVehicle>(Fleet.All.First(plan => plan.Model == model), x: 3);
        PlayerInteractionsManager.Instance.InstantEnterVehicle(car, false);
        play.Advance(seconds: 2);
        // A witness beside the car, about 11 away, so that it isn't for want of police that a slow
        // bump goes without a star.
        Meet("Officer", new(12, 0, -6));
        // Three students in a row 4, 4.8 and 5.6 ahead of the car, so it meets them one after the
        // other and several bumps have to be judged together.
        for (int i = 0; i < 3; i++) Meet("Student", car.Transform.Position + car.Transform.Forward * (4 + i * 0.8f));
        car.MainRigidbody.Velocity = car.Transform.Forward * speed;
        // First the relation must fall below 0, which proves that somebody was hit and it was
        // noticed. Without this a car that missed them would pass as one that isn't wanted.
        play.AdvanceUntil(() => FactionsManager.Instance.GetPlayerRelationsValue(Faction.Police) < 0, atMost: 2);
        play.Advance(seconds: 1);
        Assert.Equal(isWanted, FactionsManager.Instance.IsPlayerWanted);

        // Both the present controller and the one for quiet times are set to Simple, so that the
        // person has the same one now and when he calms down.
        static void Meet(string name, Vector3 place)
        {
            var npc = PoolManager.Instance.GetFromPool<BaseNPC>(CityPeople.TemplateOf(name), place, Quaternion.Identity);
            TrafficManager.Instance.TakePedestrianSlot(npc);
            npc.QuietControllerType = NPCControllerType.Simple;
            npc.ChangeController(NPCControllerType.Simple);
        }
    }
}
