/*
 * Sets off explosions, projectiles, fires and effects on small stages and measures what they do,
 * mostly as health lost by a Dummy. Take and Fire get a blast or a shot from the pool, and the
 * caller then starts it with Init. Time passes only through Advance or AdvanceUntil, so the order
 * of firing, waiting and measuring is part of each test. Used objects go back to the pool and come
 * out again, which is why several tests look at the second use as well. The last test leaves the
 * small stages for the city itself.
 */
namespace Game.Tests;

/// <summary>Explosions, shots that fly, and what is seen of both.</summary>
public sealed class BlastTests
{
    static SceneObject Wall(Vector3 place) => new("Wall", place, layer: Layers.SimpleStaticObject) { new BoxCollider(8, 6, 0.5f) };

    /// <summary>
    /// Counts from 1000, so it is right only for a Dummy that started with that much. The loss adds
    /// up over a test unless the health is set again.
    /// </summary>
    static float LossOf(HeroStage stage, string name) => 1000 - stage.Play.World.Find(name)!.Get<Dummy>().Health.Current;

    static Explosion Take(Vector3 place) => PoolManager.Instance.GetFromPool<Explosion>(Blasts.Cork, place, Quaternion.Identity);

    /// <summary>
    /// The velocity must have a direction, since Looking can come back without a rotation and Value
    /// would then throw. The speed is set on the body here, before the caller's Init.
    /// </summary>
    static T Fire<T>(Template shot, Vector3 from, Vector3 velocity) where T : Projectile
    {
        var fired = PoolManager.Instance.GetFromPool<T>(shot, from, Rotations.Looking(velocity)!.Value);
        fired.Object.Get<Body>().Velocity = velocity;
        return fired;
    }

    [Fact]
    public void ABlastHurtsEachOnceAndLessFartherAway()
    {
        using var stage = new HeroStage(things: static () => [Dummy.Standing("Target", new(0, 0, 30))]);
        stage.Play.Advance(0.2f);
        Take(new(0, 1, 24.7f)).Init(null, damage: 100, range: 10);
        // The blast is 5.3 metres from the target's axis. A loss of 50 fits a linear fall at five
        // of the ten metres, which is about the distance to its near side. The hero, far out of
        // range, loses nothing.
        Assert.Equal(50, LossOf(stage, "Target"), tolerance: 1);
        Assert.Equal(100, stage.Player.Health.Current);
    }

    /// <summary>On the foot of a pillar it was a black star that hung in the air.</summary>
    [Theory]
    [InlineData(0, 0, 5, 5)]
    [InlineData(20, 2, 0.5f, 1)]
    [InlineData(20.4f, 2, 0, 0.4f)]
    public void SootIsNoLargerThanWhatBearsIt(float x, float height, float least, float most)
    {
        using var stage = new HeroStage(things: static () => [HeroStage.Block(new(20, 0, 0), new(1, 2, 1))]);
        stage.Play.Advance(0.1f);
        // Five metres are asked for. Open ground grants them all, the middle of the pillar's top
        // at most one, and a place 0.1 from its edge at most 0.4.
        Assert.InRange(Scars.RoomFor(new(x, height, 0), Vector3.UnitY, 5), least, most);
    }

    [Fact]
    public void WhoLiesThereIsHurtOnceByABlastOrAFireNotOnEachBone()
    {
        using var stage = new HeroStage(things: static () => [HeroStage.NoStreets()]);
        var person = PoolManager.Instance.GetFromPool<HumanoidStatusNPC>(CityPeople.TemplateOf("Builder"), new(20, 0, 0), Quaternion.Identity);
        // From here on he is a ragdoll of many colliders, each of which the blast and the fire
        // could find separately.
        person.ReplaceOnRagdoll(canWakeUp: true);
        stage.Play.Advance(0.3f);
        var lying = stage.Play.FindAll<RagdollStatus>().Single();
        float before = lying.Health.Current;
        Take(new(20, 0.5f, 1)).Init(null, damage: 20, range: 10);
        // The blast can do 20 at most, so a second count for another bone would break the upper
        // bound.
        Assert.InRange(before - lying.Health.Current, 10, 20.1f);

        before = lying.Health.Current;
        // Equal radii keep the fire from growing. In 0.7 seconds with a period of 0.5 there is
        // time for one or two tics of 10, hence 10 to 20 in all, however many bones lie in it.
        var area = new DamageOverTimeArea { AffectedLayers = Layers.Loose, MinRadius = 5, MaxRadius = 5, TicPeriod = 0.5f, DamagePerTic = 10 };
        stage.Play.World.Add(new SceneObject("Fire", lying.Transform.Position, layer: Layers.BodySensor) { new SphereCollider(5), area });
        stage.Play.Advance(0.7f);
        Assert.InRange(before - lying.Health.Current, 10, 20.1f);
    }

    /// <summary>Out of his burning car in time, he is thrown and singed. Beside it he dies.</summary>
    [Theory]
    [InlineData(0.8f, true)]
    [InlineData(2.5f, false)]
    [InlineData(4, false)]
    public void WhoeverRunsFromHisBurningCarLives(float away, bool dies)
    {
        using var stage = new HeroStage(things: static () => [HeroStage.NoStreets()]);
        var (play, riding) = (stage.Play, PlayerInteractionsManager.Instance);
        play.Advance(0.3f);
        var car = HeroStage.Park<DrivableCar>(CityCars.Notary, x: 20);
        riding.InstantEnterVehicle(car, false);
        play.Advance(0.5f);
        var status = car.GetVehicleStatus();
        // Four fifths of its health set the car on fire without destroying it, which leaves him
        // time to get out.
        status.OnHit(DamageType.Instant, null, status.Health.Max * 0.8f, car.Transform.Position, Vector3.UnitY, 0);
        Assert.True(status.IsBurning);
        riding.InstantExitVehicle(false);
        // Getting out takes a while, and his place may be set only once he is active again.
        play.AdvanceUntil(() => stage.Player.IsActive, atMost: 4);
        // The 0.9 stands for the way from the middle of the car to its side, so that the number
        // given is the distance from the bodywork.
        stage.Player.Transform.Position = car.Transform.Position + Vector3.UnitX * (0.9f + away);
        stage.Player.Health.Set(60);
        status.Die();
        bool hasDied = false;
        // Looks every tenth of a second for six seconds and remembers any death, since he may be
        // alive again by the end.
        for (int i = 0; i < 60; i++, play.Advance(0.1f)) hasDied |= stage.Player.Dead;
        Assert.Equal(dies, hasDied);
    }

    [Fact]
    public void AShotIntoTheSkyComesBackToItsPool()
    {
        using var stage = new HeroStage();
        var launcher = (RangeWeaponProjectile)stage.Draw(WeaponSlotTypes.Heavy);
        // Aimed steeply upwards, where nothing is in the way, so the projectile has to end by its
        // own rule and not by a hit.
        launcher.Attack(stage.Player, Vector3.UnitY * 5 + Vector3.UnitZ);
        Assert.Single(stage.Play.FindAll<BallisticProjectile>());
        stage.Play.Advance(11);
        Assert.Empty(stage.Play.FindAll<BallisticProjectile>());
    }

    [Fact]
    public void ACandleLeavesAFireThatSpreadsHurtsWhoStandsInItAndGoesOut()
    {
        using var stage = new HeroStage(things: static () =>
        [
            new("Wall", position: new(21.5f, 5, 0), layer: Layers.Terrain) { new BoxCollider(2, 10, 10) },
            Dummy.Standing("Near", new(20, 0, 1)), Dummy.Standing("Far", new(20, 0, 3.2f)), Dummy.Standing("Away", new(20, 0, 6)),
        ]);
        var play = stage.Play;
        play.Advance(0.2f);
        for (int time = 0; time < 2; time++)            // the second fire is the first one, used again
        {
            // It flies at the wall, whose face is at 20.5, and strikes five metres up. Its own
            // damage is zero, so whatever the dummies lose comes from the fire.
            Fire<Projectile>(Shots.Candle, new(15, 5, 0), new(60, 0, 0)).Init(stage.Player, 0, 0, DamageType.Explosion, 0);
            play.AdvanceUntil(() => play.FindAll<DamageOverTimeArea>().Count > 0, atMost: 2);
            // Full health again, so that the second round is held to the same bounds as the first.
            foreach (string name in (string[])["Near", "Far", "Away"]) HealthOf(name).Set(1000);
            play.Advance(1.1f);
            Assert.InRange(HealthOf("Near").Current, 970, 995);          // it has run down the wall
            // After a second the fire is still too small for the one at 3.2 metres. Four seconds
            // later it has reached him, and he has lost less than the one who stood in it from the
            // beginning.
            Assert.Equal(1000, HealthOf("Far").Current);
            play.Advance(4);
            Assert.InRange(HealthOf("Near").Current, 880, 920);
            Assert.InRange(HealthOf("Far").Current, 920, 985);

            play.World.Find("Far")!.Transform.Position += new Vector3(20, 0, 0);
            // A moment for the fire to notice that he has left, before his health is noted.
            play.Advance(0.1f);
            float left = HealthOf("Far").Current;
            play.Advance(5);
            // Who has left isn't hurt any more, and the one at six metres was never reached.
            Assert.Equal((left, 1000), (HealthOf("Far").Current, HealthOf("Away").Current));
            float near = HealthOf("Near").Current;
            play.Advance(5);
            // More than ten seconds after it began the fire no longer hurts, and its area is gone
            // from the scene.
            Assert.Equal(near, HealthOf("Near").Current);
            Assert.Empty(play.FindAll<DamageOverTimeArea>());
            // Puts him back for the second round.
            play.World.Find("Far")!.Transform.Position -= new Vector3(20, 0, 0);
        }

        CharacterStat HealthOf(string name) => play.World.Find(name)!.Get<Dummy>().Health;
    }

    /// <summary>Ten seconds of it, so that whatever goes back late does so in between.</summary>
    [Fact]
    public void AHundredBlastsASecondNeitherFailNorPileUp()
    {
        using var stage = new HeroStage(things: static () => [Dummy.Standing("Victim", new(30, 0, 0.5f))]);
        stage.Play.Advance(0.2f);
        // Taken before the first blast, so that the last check compares only what the blasts have
        // borrowed.
        int before = PoolManager.Instance.ItemInUseCount;
        for (int i = 0; i < 1000; i++)
        {
            Take(new(30 + i % 7, 0.2f, 3)).Init(null, damage: 3, range: 6, force: 500);
            // Ten blasts and then a tenth of a second make a hundred a second, for ten seconds.
            if (i % 10 == 9) stage.Play.Advance(0.1f);
        }
        Assert.True(stage.Play.World.Find("Victim")!.Get<Dummy>().IsDead);
        stage.Play.Advance(10);
        // Once all has faded, as many things are in use as before. A blast or one of its effects
        // that never went back would show here.
        Assert.Equal(before, PoolManager.Instance.ItemInUseCount);
    }

    [Fact]
    public void WallsShelterAndWhoIsSparedFeelsNothing()
    {
        using var stage = new HeroStage(things: static () =>
        [
            Dummy.Standing("Open", new(30, 0, -4)), Dummy.Standing("Sheltered", new(30, 0, 4)), Dummy.Standing("Spared", new(26, 0, 0)),
            Wall(new(30, 3, 2)),
        ]);
        stage.Play.Advance(0.2f);
        Take(new(30, 1, 0)).Init(null, damage: 100, range: 10, force: 0, spared: stage.Play.World.Find("Spared")!);
        // He stands four metres off with a range of ten, so about 60 to 70 of the 100 reach him.
        // The one behind the wall is just as near and loses nothing.
        Assert.InRange(LossOf(stage, "Open"), 60, 70);
        Assert.Equal((0, 0), (LossOf(stage, "Sheltered"), LossOf(stage, "Spared")));
        Take(new(30, 1, 0)).Init(null);             // with what was given last
        // The loss is the sum of both blasts, and twice 60 to 70 gives the bounds. The second one
        // has thus taken over the damage and range of the first.
        Assert.InRange(LossOf(stage, "Open"), 120, 140);
    }

    [Fact]
    public void FriendsDoNotStopTheHerosShellAndItsSmokeStaysBehind()
    {
        using var stage = new HeroStage(things: static () =>
            [Dummy.Standing("Friend", new(30, 0, 5), faction: Faction.Player), Dummy.Standing("Enemy", new(30, 0, 20))]);
        stage.Play.Advance(0.2f);
        // At 40 metres a second it passes the friend at z 5 and comes to the enemy at z 20 in less
        // than half a second.
        Fire<BallisticProjectile>(Shots.Cork, new(30, 1, 2), new(0, 1, 40)).Init(stage.Player, -1, 40, DamageType.Explosion, 0);
        stage.Play.AdvanceUntil(() => !stage.Play.FindAll<BallisticProjectile>().Any(), atMost: 2);
        Assert.Equal(0, LossOf(stage, "Friend"));
        // The enemy loses the 40 given to Init and the damage of the blast on top. The friend, 15
        // metres before the burst, loses nothing.
        Assert.InRange(LossOf(stage, "Enemy"), 40 + 100, 40 + 170);
        // The smoke is an object of its own that outlasts the shell, and is gone within three
        // seconds.
        Assert.NotNull(stage.Play.World.Find("Whiff(Clone)"));
        stage.Play.Advance(3);
        Assert.Null(stage.Play.World.Find("Whiff(Clone)"));
    }

    /// <summary>While he still turns round, the muzzle is on his other side.</summary>
    [Fact]
    public void NobodyShootsHimselfInTheBack()
    {
        foreach (var launcher in (Template[])[HeavyGuns.CorkGun, HeavyGuns.Birthday])
        {
            // The wall stands behind him and carries a Dummy, so that a hit on it can be measured.
            using var stage = new HeroStage(things: static () => [new("House", new(0, 0, -14),
                layer: Layers.SimpleStaticObject) { new BoxCollider(40, 40, 1), new Dummy { Health = { Max = 1000 } } }]);
            var (play, hero) = (stage.Play, stage.Player);
            play.Advance(0.3f);
            var weapon = stage.Draw(launcher);
            play.Hold(Key.MouseRight);
            play.Advance(1);
            // The shot begins a metre before him and goes back through the place where he stands.
            // What it finds must be the house and not the hero.
            Assert.Equal("House", TargetManager.Instance!.ShootFromAt(hero, new(0, 1, 1), -Vector3.UnitZ, 50).TargetObject?.Name);
            weapon.Attack(hero, -Vector3.UnitZ);
            play.Advance(1);
            // Neither hurt nor thrown down: his health is full and his own object is still the
            // active one.
            Assert.Equal((hero.Health.Max, true), (hero.Health.Current, stage.Hero.IsActive));
            Assert.InRange(LossOf(stage, "House"), 30, 1000);
        }
    }

    /// <summary>Once it had gone off right before the muzzle, no blast of its kind threw anybody any more.</summary>
    [Fact]
    public void AShotAtArmsLengthLeavesTheNextBlastItsForce()
    {
        using var stage = new HeroStage(things: static () => [Dummy.Standing("Close", new(0, 0, 1.5f))]);
        stage.Play.Advance(0.3f);
        var launcher = (RangeWeaponProjectile)stage.Draw(HeavyGuns.Birthday);
        stage.Play.Advance(1);
        launcher.AttackBelow(stage.Play.World.Find("Close")!.Get<Dummy>());
        // The pool may hand out the blast that was just used. Its force is read without calling
        // Init, so a value lowered for the close shot would show against the prototype's.
        Assert.Equal(Blasts.Candle.Prototype.Get<Game.Effects.Explosion>().MaxForce, PoolManager.Instance.GetFromPool<Game.Effects.Explosion>(Blasts.Candle, new(60, 0, 0), Quaternion.Identity).MaxForce);
    }

    [Fact]
    public void AShotBurstsOnTheWaterAndNotAtTheBottom()
    {
        // The lake is eight metres deep with its surface at height 8, where the swimmer is. It is
        // a trigger, so the shell has to heed this layer although nothing solid is there.
        using var stage = new HeroStage(things: static () => [Dummy.Standing("Swimmer", new(30, 8, 2)),
            new("Lake", new(30, 4, 0), layer: Layers.Water) { new BoxCollider(20, 8, 20) { IsTrigger = true } }]);
        stage.Play.Advance(0.2f);
        // It falls three metres to the surface in about 0.15 seconds and is then at z -1.5, 3.5
        // metres from the swimmer. At the bottom it would burst some eight metres below him.
        Fire<BallisticProjectile>(Shots.Cork, new(30, 11, -3), new(0, -20, 10)).Init(stage.Player, -1, 40, DamageType.Explosion, 0);
        stage.Play.Advance(1);
        Assert.InRange(LossOf(stage, "Swimmer"), 50, 170);
    }

    /// <summary>A missile that follows somebody who runs away, one whose target is gone before it comes, and one that is sent to a place in the air.</summary>
    [Fact]
    public void MissilesFollowTheirTargetOrWaitAtTheirPlace()
    {
        var missile = Shots.Build("FanCandle", mass: 4, hangs: false, Blasts.Note,
            static () => new HomingProjectile { Speed = 20, FirstPoint = new(0, 0, 2), ExplosionRange = 2 });
        using var stage = new HeroStage(things: static () => [Dummy.Standing("Runner", new(30, 0, 20))]);
        stage.Play.Advance(0.2f);
        var runner = stage.Play.World.Find("Runner")!;
        Fire<HomingProjectile>(missile, new(30, 1, 0), Vector3.UnitZ).Init(runner.Get<Dummy>(), null, 50, 30, DamageType.Explosion, 0);
        for (int i = 0; i < 100 && LossOf(stage, "Runner") == 0; i++)
        {
            // 0.2 metres a step is 12 metres a second sideways, against the missile's 20. It can
            // catch him only by turning after him, and the loop ends with the first loss.
            runner.Transform.Position += new Vector3(0.2f, 0, 0);
            stage.Play.Advance(1 / 60f);
        }
        // The two damages given were 50 and 30. More than 30 and no more than 80 means that he
        // took at least part of both.
        Assert.InRange(LossOf(stage, "Runner"), 31, 80);

        var late = Fire<HomingProjectile>(missile, runner.Transform.Position + new Vector3(0, 1, -20), Vector3.UnitZ);
        late.Init(runner.Get<Dummy>(), null, 50, 30, DamageType.Explosion, 0);
        stage.Play.Advance(0.5f);
        // It needs about a second for the 20 metres, so the target vanishes when it is halfway. It
        // must still end and not fly on for ever.
        runner.IsOn = false;
        stage.Play.Advance(1);
        Assert.False(late.Object.IsActive);

        // The rocket before it has thrown away what stood there, and this one lay on the pavement and burnt.
        var crate = new SceneObject("Crate", new(40, 1, 0), layer: Layers.SmallDynamic) { new BoxCollider(1, 1, 1) };
        stage.Play.World.Add(crate);
        stage.Play.Advance(0.1f);
        var second = Fire<HomingProjectile>(missile, new(40, 1, -20), Vector3.UnitZ);
        second.Init(new Vector3(40, 1, -0.5f), null, 50, 30, DamageType.Explosion, 0);
        // The order matters: the crate still stands at that place when Init is called, and is gone
        // before the missile arrives. It has to burst there all the same.
        crate.IsOn = false;
        stage.Play.Advance(1.5f);
        Assert.False(second.Object.IsActive);

        var waiting = Fire<HomingProjectile>(missile, new(30, 1, -20), Vector3.UnitZ);
        // Here nothing stands at the place when it is sent, so it has to hover there and stay
        // active.
        waiting.Init(new Vector3(30, 8, -10), null, 50, 30, DamageType.Explosion, 0);
        stage.Play.Advance(3);
        Assert.InRange(Vector3.Distance(new(30, 8, -10), waiting.Transform.Position), 0, 0.1f);
        Assert.True(waiting.Object.IsActive);
    }

    [Fact]
    public void AFireThatStandsInTheCityBurnsWhileItIsOn()
    {
        var (near, spared) = (Dummy.Standing("Near", new(30, 0, 0)), Dummy.Standing("Spared", new(30.5f, 0, 0)));
        var area = new DamageOverTimeArea { AffectedLayers = Layers.Loose, MinRadius = 2, MaxRadius = 2, TicPeriod = 0.5f, DamagePerTic = 10 };
        var fire = new SceneObject("Fire", new(30, 0, 0), layer: Layers.BodySensor, isOn: false) { new SphereCollider(2), area };
        using var stage = new HeroStage(things: () => [near, spared, fire]);
        // The ignored one stands half a metre from the middle, well inside the radius, so only
        // this call can keep him unhurt.
        area.SetIgnorable([spared.Get<Dummy>()]);
        Assert.Equal(0, LossAfter(1));
        fire.IsOn = true;
        // In 2.2 seconds a period of 0.5 gives four or five tics of 10.
        Assert.InRange(LossAfter(2.2f), 40, 50);
        near.Transform.Position += new Vector3(0, 0, 9);
        // Lets the fire notice that he has left before the loss is measured.
        stage.Play.Advance(0.1f);
        Assert.Equal(0, LossAfter(1));
        near.Transform.Position -= new Vector3(0, 0, 9);
        // He is back inside by now, so it is the switch that spares him and not the distance.
        fire.IsOn = false;
        Assert.Equal(0, LossAfter(1));
        Assert.Equal(0, LossOf(stage, "Spared"));

        // Lets time pass itself, so each call measures a new stretch that begins where the last
        // one ended.
        float LossAfter(float seconds)
        {
            float before = LossOf(stage, "Near");
            stage.Play.Advance(seconds);
            return LossOf(stage, "Near") - before;
        }
    }

    [Fact]
    public void EffectsLastAsLongAsTheyWereStartedFor()
    {
        var (once, twice, endless, shown) = (new BaseFX { EffectDuration = 1 }, new BaseFX { EffectDuration = 1, StackableDuration = true },
            new BaseFX { EffectDuration = 0 }, new SceneObject("Shown", isOn: false));
        var look = new BaseGameObjectsVFX { GameObjects = [shown], EffectDuration = 1 };
        using var play = PlaySession.Open(new SceneObject("Effects") { once, twice, endless, look }, shown);
        BaseFX[] all = [once, twice, endless, look];
        foreach (var effect in all) effect.StartEffect();
        play.Advance(0.5f);
        // All are started again at 0.5. The plain one then lasts until 1.5 at the latest, while
        // the stacking one adds its second and lasts until 2.
        foreach (var effect in all) effect.StartEffect();
        Assert.True(shown.IsActive);
        play.Advance(1.2f);
        // At 1.7 the plain ones are over and the stacking one still runs. At 2.2 it has ended too,
        // and a duration of zero goes on without end.
        Assert.Equal((false, true, true, false), (once.effectIsActive, twice.effectIsActive, endless.effectIsActive, shown.IsActive));
        play.Advance(0.5f);
        Assert.Equal((false, true), (twice.effectIsActive, endless.effectIsActive));
    }

    /// <summary>In the city itself: a shop front with its panes, the wall above them, a taxi.</summary>
    [Fact]
    public void WhatIsStruckShowsWhatItIsMadeOf()
    {
        using var play = PlaySession.Open("Game");
        var front = new Vector3(-53.7f, 4.4f, -69.5f);
        // The city wakes around the main camera, so the game's own gives way to one that stands
        // before the shop front.
        play.World.Graphics.MainCamera!.IsMain = false;
        play.World.Add(new SceneObject("Eye", new(-55.6f, 4.4f, -69.5f), new(0, 90, 0)) { new Camera { IsMain = true } });
        // Until the sector is active, the rays below could find nothing to strike.
        play.AdvanceUntil(() => SectorManager.Instance.IsInActiveSector(front), atMost: 3);
        play.Advance(1);
        Assert.Equal(Stuff.Glass, Strike(front));
        Assert.Equal(Stuff.Stone, Strike(front with { Y = 7.3f }));
        Assert.Equal(Stuff.Stone, Strike(new(-57, 2, -68.7f)));

        var taxi = World.Current.Assets.Get<Mesh>("Cars/taxi");
        var model = play.World.Add(new SceneObject("Taxi") { new MovingModel(taxi) }).Get<MovingModel>();
        // A metre behind the tail, at four fifths of the car's height, where the line forward
        // meets the rear window. At 0.8 metres it meets the bodywork instead.
        var behind = new Vector3(0, taxi.Bounds.High.Y * 0.8f, taxi.Bounds.Low.Z - 1);
        Assert.True(Stuffs.IsGlass(model.CoatBetween(behind, behind + Vector3.UnitZ * 3)));
        Assert.False(Stuffs.IsGlass(model.CoatBetween(behind with { Y = 0.8f }, behind with { Y = 0.8f, Z = 0 })));

        // Sends a ray from the camera through the place, up to 20 metres, and names the material
        // of the first solid thing. It fails the test if nothing is struck.
        Stuff Strike(Vector3 place)
        {
            var (eye, queries) = (play.World.Graphics.MainCamera!.Transform.Position, play.World.Physics.Queries);
            Assert.True(queries.Ray(eye, place - eye, 20, out var hit, Layers.Solids, withTriggers: false));
            return Stuffs.Of(hit, (place - eye).Normalized, play.World.Graphics).Stuff;
        }
    }
}
