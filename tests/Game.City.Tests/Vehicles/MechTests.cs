/*
 * Drives a walking machine through simulated time and checks where it goes, what it fires at and
 * what becomes of its rider. Before each test the constructor parks a machine, lets the world
 * settle and seats the hero, so a test starts out already riding. A test then adds obstacles,
 * holds or taps keys, advances the clock and compares positions, headings or health with
 * tolerances. The stage and the current machine are the shared state; tests of the spider get out
 * first and then swap the machine through TakeOn. At the start the machine faces along negative Z,
 * and its front is the reverse of its transform's Forward.
 */
using RooftopRedline.Engine.Animation;
using RooftopRedline.Engine.Navigation;
using RooftopRedline.Engine.Ui;

namespace Game.Tests;

/// <summary>The hero in machines that walk, on an empty plain.</summary>
public sealed class MechTests : IDisposable
{
    readonly HeroStage stage = new();
    /// <summary>
    /// The machine that GetIn enters and the tests measure. TakeOn replaces it, so a test should
    /// read it afresh after calling that.
    /// </summary>
    DrivableMech mech;

    /// <summary>
    /// xUnit builds a new instance for each case of a theory too, so no case inherits position,
    /// keys or damage from another.
    /// </summary>
    public MechTests() => mech = TakeOn(Fleet.SiteManager, x: 5);

    /// <summary>
    /// Sets the field before calling GetIn, which reads it. It also returns the machine, so that
    /// the constructor visibly assigns the non-nullable field.
    /// </summary>
    DrivableMech TakeOn(VehiclePlan plan, float x)
    {
        mech = HeroStage.Park<DrivableMech>(plan, x);
        Play.Advance(seconds: 1);
        GetIn();
        return mech;
    }

    PlaySession Play => stage.Play;
    static PlayerInteractionsManager Riding => PlayerInteractionsManager.Instance;

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// Leaves four seconds after the entry, so that a test's first key meets a machine that is
    /// ready to walk. Entering anew after getting out takes the same path.
    /// </summary>
    void GetIn()
    {
        Riding.InstantEnterVehicle(mech, false);
        Play.Advance(seconds: 4);
    }

    [Fact]
    public void StampsAheadTurnsOnceForEachPressAndLetsHimOut()
    {
        // Ahead is negative Z, so walking lowers Z. The narrow range for Y shows that the feet
        // neither sink into the plain nor leave it.
        Play.Hold(Key.W);
        Play.Advance(seconds: 4);
        Play.Release(Key.W);
        Play.Advance(seconds: 1);
        Assert.InRange(mech.Transform.Position.Z, -24, -14);
        Assert.InRange(mech.Transform.Position.Y, -0.05f, 0.05f);

        // One quarter turn belongs to one press: five seconds of holding still end near 90
        // degrees, although the second turn below is done within three.
        Play.Hold(Key.R);
        Play.Advance(seconds: 5);
        Assert.InRange(mech.Transform.Angles.Y, 88, 92);
        // The short release makes the next hold count as a new press; without it the angle would
        // stay at 90 and not reach 180.
        Play.Release(Key.R);
        Play.Advance(seconds: 0.1f);
        Play.Hold(Key.R);
        Play.Advance(seconds: 3);
        Play.Release(Key.R);
        Assert.InRange(mech.Transform.Angles.Y, 178, 182);

        Riding.GetOutFromVehicle(false);
        Play.Advance(seconds: 3);
        // Getting out must hand control back completely: the hero is active again, and the machine
        // has neither a movement controller nor a gun controller left.
        Assert.True(stage.Player.IsActive && !Riding.inVehicle && mech.controller == null && mech.GunController == null);
        Assert.InRange(Vector3.Distance(stage.Hero.Transform.Position, mech.Transform.Position), 2.4f, 2.8f);
        Assert.Equal("Grounded", stage.Hero.Get<Animator>().State());      // doesn't climb into the air where the seat was
    }

    /// <summary>Its front looks to the south at first.</summary>
    [Theory]
    [InlineData(90)]
    [InlineData(-20)]
    public void AheadIsWhereThePlayerLooks(float heading)
    {
        // The camera is turned directly, without mouse input. The machine still faces 180 degrees,
        // so it has to come round by 90 or 160 degrees before its way agrees with the view.
        CameraManager.Instance.CorvaneCamera!.Transform.Rotation = Rotations.About(Vector3.UnitY, heading);
        var place = mech.Transform.Position;
        Play.Hold(Key.W);
        Play.Advance(seconds: 8);
        var way = mech.Transform.Position - place;
        // The length is checked first, because the heading of a machine that hardly moved would
        // say nothing.
        Assert.True(way.Length() > 10, $"{way}");
        Assert.InRange(MathF.Abs(Angles.Between(Angles.Heading(way), heading)), 0, 25);
    }

    /// <summary>Its guns looked over his head, and he beat its legs for as long as he liked.</summary>
    [Theory, InlineData(Key.MouseLeft, true), InlineData(Key.A, true), InlineData(Key.A, false)]
    public void ItTreadsOnWhoeverFightsItAtItsHeels(Key key, bool fights)
    {
        Play.World.Add(HeroStage.NoStreets());
        // The officer needs ground he can walk on, so the navigation surface for people is added
        // before he is taken from the pool.
        Play.World.Add(new SceneObject("Ways") { new NavigationSurface(AgentKind.People, 120) });
        // Forward points out of the machine's back, so two metres along it is behind the heels,
        // where guns that fire ahead don't reach.
        var somebody = PoolManager.Instance.GetFromPool<BaseNPC>(CityPeople.TemplateOf("Officer"), mech.Transform.Position + mech.Transform.Forward * 2, Quaternion.Identity);
        if (fights) somebody.FightAgainst(stage.Player);
        Play.Advance(seconds: 0.5f);
        Play.Hold(key);
        Play.Advance(seconds: 6);
        // Works both ways: an officer who fights must lose more than half his health, and one who
        // doesn't must keep at least half, though the same key is held.
        Assert.Equal(fights, somebody.StatusNpc.Health.Current < somebody.StatusNpc.Health.Max / 2);
    }

    /// <summary>Its rocket flew backwards, and burst on its own shoulder.</summary>
    [Theory, InlineData(Key.MouseLeft, 30), InlineData(Key.MouseRight, -80)]
    public void ItTurnsToWhereItFires(Key fires, float heading)
    {
        CameraManager.Instance.CorvaneCamera!.Transform.Rotation = Rotations.About(Vector3.UnitY, heading);
        Play.Hold(fires);
        Play.Advance(seconds: 0.2f);
        if (fires == Key.MouseRight) Play.Release(fires);               // a short press is enough
        // After 0.2 seconds nothing may have been fired yet, for the machine still has far to
        // turn: from 180 to 30 is 150 degrees, and from 180 to -80 is 100.
        Assert.Empty(Play.FindAll<Projectile>());
        Play.Advance(seconds: 5);
        Assert.InRange(MathF.Abs(Angles.Between(Angles.Heading(-mech.Transform.Forward), Angles.Heading(CameraManager.Instance.Ahead))), 0, 25);
        // The view itself must stay where the player put it. Otherwise the check above could pass
        // because the camera had swung round to the machine.
        Assert.InRange(MathF.Abs(Angles.Between(Angles.Heading(CameraManager.Instance.Ahead), heading)), 0, 5);
    }

    /// <summary>It sought its way out of the corner, and stood there with its back to whatever the player fired at.</summary>
    [Fact]
    public void InACornerItFiresAheadThoughItIsSentOn()
    {
        // The three walls leave a lane from X 0 to X 10 with the machine in its middle at 5. The
        // house closes it at Z -8, so the only way out is backwards.
        Play.World.Add(new SceneObject("House", new(5, 10, -10), layer: Layers.SimpleStaticObject) { new BoxCollider(80, 20, 4) });
        Play.World.Add(new SceneObject("Left", new(12, 10, 0), layer: Layers.SimpleStaticObject) { new BoxCollider(4, 20, 40) });
        Play.World.Add(new SceneObject("Right", new(-2, 10, 0), layer: Layers.SimpleStaticObject) { new BoxCollider(4, 20, 40) });
        CameraManager.Instance.CutTo(Rotations.About(Vector3.UnitY, 180));
        Play.Advance(seconds: 0.1f);
        Play.Hold(Key.W);
        Play.Advance(seconds: 4);
        Play.Hold(Key.MouseLeft);
        Play.Advance(seconds: 4);
        // Samples the heading over three seconds, since a machine that keeps turning to and fro
        // could happen to face ahead at a single check.
        for (float time = 0; time < 3; time += 0.1f, Play.Advance(0.1f))
            Assert.InRange(MathF.Abs(Angles.Between(Angles.Heading(-mech.Transform.Forward), Angles.Heading(CameraManager.Instance.Ahead))), 0, 35);
    }

    /// <summary>The player only looks ahead, and there is a street to both sides. He goes on looking there.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(60)]
    public void AlongAHouseFrontItWalksOn(float slant)
    {
        // The front stands at Z -12 and reaches from X -35 to 45, too wide to be passed within the
        // test. Only a walk along it gives the eight metres sideways, to either side.
        Play.World.Add(new SceneObject("House", new(5, 10, -14), layer: Layers.SimpleStaticObject) { new BoxCollider(80, 20, 4) });
        CameraManager.Instance.CutTo(Rotations.About(Vector3.UnitY, 180 + slant));
        Play.Advance(seconds: 0.1f);
        // Both are noted before the key goes down, so that the later checks measure the whole
        // walk.
        var (place, look) = (mech.Transform.Position, CameraManager.Instance.Ahead);
        Play.Hold(Key.W);
        Play.Advance(seconds: 12);
        Assert.True(MathF.Abs(mech.Transform.Position.X - place.X) > 8, $"{mech.Transform.Position}");
        Assert.InRange(Angles.Between(look.Level, CameraManager.Instance.Ahead.Level), 0, 2);
    }

    /// <summary>It would turn, and the view with it.</summary>
    [Fact]
    public void WhatItTramplesIsNoReasonToTurn()
    {
        // The lamp covers X 5.05 to 5.35, a little to the right of the machine's middle at 5, so
        // it is walked into and not merely passed.
        Play.World.Add(new SceneObject("Lamp", new(5.2f, 2, -8), layer: Layers.ComplexStaticObject) { new BoxCollider(0.3f, 4, 0.3f), new PseudoDynamicObject() });
        Play.Hold(Key.W);
        // X is checked every tenth of a second, because a swerve that is made good again would not
        // show at the end.
        for (float end = 0; end < 5; end += 0.1f, Play.Advance(seconds: 0.1f)) Assert.InRange(mech.Transform.Position.X, 4.7f, 5.3f);
        Assert.True(mech.Transform.Position.Z < -14, $"{mech.Transform.Position}");
    }

    /// <summary>Its shoulder hangs on the corner of the next house, which stands out by a hand.</summary>
    [Fact]
    public void TheCornerOfAHouseBesideItDoesNotHoldIt()
    {
        // The walls lie at X 6.2 and 6.06, so the second juts out by 0.14 metres where the two
        // meet at Z -10. It ends at Z -30, which the machine has to pass.
        foreach (var (side, z) in (ReadOnlySpan<(float, float)>)[(1.2f, 0), (1.06f, -20)])
            Play.World.Add(new SceneObject("House", new(5 + side + 4, 10, z), layer: Layers.SimpleStaticObject) { new BoxCollider(8, 20, 20) });
        Play.Hold(Key.W);
        Play.Advance(seconds: 12);
        Assert.True(mech.Transform.Position.Z < -30, $"{mech.Transform.Position}");
    }

    /// <summary>By night one doesn't see where it ends. It says why it stands, and nobody thinks that he dies.</summary>
    [Fact]
    public void AQuayHoldsItBack()
    {
        // The water begins at Z -15 and is 2.5 metres deep. Its collider is a trigger and stops
        // nothing by itself, so the machine has to halt of its own accord, 2.5 to 4 metres before
        // the edge.
        Play.World.Add(new SceneObject("Sea", new(0, 2.5f, -40), layer: Layers.Water) { new BoxCollider(90, 2.5f, 50) { Centre = new(0, -1.25f, 0), IsTrigger = true } });
        Play.Hold(Key.W);
        Play.Advance(seconds: 8);
        Assert.InRange(mech.Transform.Position.Z, -12.5f, -11);
        Assert.True(Riding.inVehicle);
        Assert.Contains(Play.FindAll<Text>(), static text => text.Value == "Deep water: it can't swim");
        Assert.False(Play.Find<DangerIndicator>().Panel.IsActive);
    }

    /// <summary>Shorter than a step.</summary>
    [Fact]
    public void AShortPressFiresARocket()
    {
        for (int picture = 0; picture < 6; picture++)           // one in six has none
        {
            Play.Tap(Key.MouseRight);
            Play.AdvanceUntil(() => Play.FindAll<Projectile>().Count > 0, atMost: 0.5f);
            // The rocket must be gone before the next round, or the wait above would be content
            // with the old one.
            Play.AdvanceUntil(() => Play.FindAll<Projectile>().Count == 0, atMost: 20);
            // The pause grows by a sixtieth of a second each round, from 4 to 4 + 5/60, so that
            // the taps fall at different moments between the steps.
            Play.Advance(seconds: 4 + picture / 60f);
        }
    }

    /// <returns>Where the rocket bursts.</returns>
    Vector3 Launch(Vector3 goal)
    {
        ((RangeWeaponProjectile)mech.GunController!.Launcher).HomingAttack(stage.Player, goal);
        // Stays at zero if no projectile exists right after the launch. Otherwise it is the place
        // seen before the last advance, so it can lag behind the burst by one sixtieth of a second
        // of flight.
        var last = default(Vector3);
        while (Play.FindAll<Projectile>() is [var rocket, ..])
        {
            last = rocket.Transform.Position;
            Play.Advance(1 / 60f);
        }
        return last;
    }

    /// <summary>His rockets burst in his face, in the palm that lay before him.</summary>
    [Theory, InlineData(true), InlineData(false)]
    public void ARocketFliesThroughThePalmBeforeTheMachine(bool isFelled)
    {
        var (muzzle, way) = (mech.GunController!.Launcher.Muzzle!.Position, -Vector3.UnitZ);
        // The palm is five metres from the muzzle and the goal thirty. A rocket that bursts on it
        // gives a distance near 5, so more than 25 means that it flew through.
        var palm = Play.World.Add(new SceneObject("Palm", muzzle + way * 5, layer: Layers.ComplexStaticObject) { new BoxCollider(6, 3, 0.6f), new PseudoDynamicObject() });
        Play.Advance(seconds: 0.1f);
        // The felled palm is launched at without any further advance, so it has had no time to
        // fall out of the way.
        if (isFelled) palm.Get<PseudoDynamicObject>().ReplaceOnDynamic(default, default);
        var last = Launch(muzzle + way * 30);
        Assert.True(Vector3.Distance(last, muzzle) > 25, $"{Vector3.Distance(last, muzzle)}");
    }

    /// <summary>The crosshair lay on the free pavement beside it, and the rocket burst on the corner before the machine.</summary>
    /// <param name="room">Metres between his line of sight and the wall.</param>
    [Theory, InlineData(0.6f), InlineData(0.1f)]
    public void ARocketPassesTheCornerBesideWhichThePlayerLooks(float room)
    {
        var (muzzle, eye) = (mech.GunController!.Launcher.Muzzle!.Position, CameraManager.Instance.CorvaneCamera!.Transform);
        var goal = eye.Position + (eye.Forward with { Y = -0.05f }).Normalized * 40;
        var sight = (goal - eye.Position).Normalized;
        // A point on the straight line from muzzle to goal, 15 percent of the way along. The next
        // line finds the point on the player's line of sight nearest to it.
        var between = Vector3.Lerp(muzzle, goal, 0.15f);
        var beside = eye.Position + sight * Vector3.Dot(between - eye.Position, sight);
        // The block is ten metres wide, so its middle goes room + 5 from the line of sight: 5.6
        // metres for a room of 0.6, which leaves the edge at 0.6. It stands on the side where the
        // rocket's straight path runs.
        Play.World.Add(HeroStage.Block((beside + (between - beside).Level.Normalized * (room + 5)) with { Y = 0 }, new(10, 12, 0.5f)));
        Play.Advance(seconds: 0.1f);
        var last = Launch(goal);
        Assert.True(Vector3.Distance(last, goal) < 4, $"{last} {goal} {between} {beside}");
    }

    [Fact]
    public void WhoeverReturnsWhileItSitsDownCanWalkOn()
    {
        // Only one second passes before he enters again, so the machine is caught in the middle of
        // settling and must still obey the key afterwards.
        Riding.GetOutFromVehicle(false);
        Play.Advance(seconds: 1);
        GetIn();
        var place = mech.Transform.Position;
        Play.Hold(Key.W);
        Play.Advance(seconds: 2);
        Assert.InRange(place.Z - mech.Transform.Position.Z, 5, 12);
    }

    [Fact]
    public void TheViewTurnsAlong()
    {
        Play.Hold(Key.D);
        Play.Advance(seconds: 2);
        Play.Release(Key.D);
        Play.Advance(seconds: 1);
        Assert.InRange(mech.Transform.Angles.Y, 60, 150);
        var eye = CameraManager.Instance.CorvaneCamera!.Transform.Forward;
        // The guns accept only directions near the machine's front. Had the camera stayed behind
        // while the body turned by at least 60 degrees, its view would be refused here.
        Assert.True(mech.GunController!.DirectionPermittedForShooting(eye));
    }

    [Fact]
    public void DeepWaterPutsHimOut()
    {
        // This water is four metres deep and lies over the place where the machine already stands,
        // so stopping at the edge can't help and the rider has to be put out.
        Play.World.Add(new SceneObject("Sea", position: new(0, 2, 0), layer: Layers.Water)
        {
            new BoxCollider(60, 4, 60) { Centre = new(0, -2, 0), IsTrigger = true },
        });
        Play.AdvanceUntil(() => !Riding.inVehicle, atMost: 3);
        Assert.True(stage.Player.IsActive && mech.controller == null);
    }

    [Fact]
    public void TheSpiderLiesAlongTheSlopeAndLooksWhereTheCameraDoes()
    {
        Riding.GetOutFromVehicle(false);
        Play.World.Add(new SceneObject("Slope", position: new(30, -1, -8), angles: new(15, 0, 0), layer: Layers.Terrain)
        {
            new BoxCollider(20, 2, 30),
        });
        TakeOn(Fleet.WindowSpider, x: 30);
        Play.Hold(Key.W);
        Play.AdvanceUntil(() => mech.Transform.Position.Z < -16, atMost: 8);
        // The slope is tilted by 15 degrees, and the body's up must lean about as much. An upright
        // body would give 0.
        Assert.InRange(Angles.Between(mech.Transform.Up, Vector3.UnitY), 12, 17);
        Play.Release(Key.W);

        var eye = CameraManager.Instance.CorvaneCamera!.Transform;
        // Multiplied from the left, the quarter turn goes about the world's vertical axis and
        // leaves the camera's pitch as it was.
        eye.Rotation = Rotations.About(Vector3.UnitY, 90) * eye.Rotation;
        Play.Advance(seconds: 0.5f);
        Assert.InRange(Angles.Between(-mech.rotatedPart!.Transform.Forward.Level, eye.Forward.Level), 0, 8);
        // The turning part has followed the camera, while the body with the legs must still stand
        // roughly at a right angle to it.
        Assert.InRange(Angles.Between(-mech.Transform.Forward.Level, eye.Forward.Level), 60, 120);
    }

    [Fact]
    public void WhoeverDiesInItLivesMovesAndIsSeenAgain()
    {
        // The hero's model is hidden while he rides, so the last check shows that it was switched
        // on again and not merely left on.
        Assert.False(stage.Player.rootModel!.IsOn);
        mech.GetVehicleStatus().OnHit(DamageType.Instant, null, 99_999, mech.Transform.Position, Vector3.UnitY, 1);
        Assert.True(stage.Player.IsDead);
        Play.AdvanceUntil(() => !stage.Player.IsDead, atMost: 10);
        Play.Advance(seconds: 1);
        Assert.True(stage.Player.IsActive && stage.Hero.Get<Animator>().IsOn && stage.Player.rootModel.IsOn);
    }

    [Theory]
    [InlineData(Key.MouseLeft)]
    [InlineData(Key.MouseRight)]
    public void ItsKillsAreTheHeros(Key fires)
    {
        Play.World.Add(new SceneObject("Bystander", position: new(5, 2, -20), layer: Layers.Character)
            { new BoxCollider(4, 6, 1), new Dummy { Health = { Max = 50 } } });
        var killed = new List<HitEntity>();
        EntityManager.Instance.PlayerKillEvent += killed.Add;
        Play.Hold(fires);
        Play.AdvanceUntil(() => Play.Find<Dummy>().IsDead, atMost: 5);
        // Exactly one kill may be reported to the hero, though the weapon is the machine's and the
        // key is held until the bystander dies.
        Assert.IsType<Dummy>(Assert.Single(killed));
    }

    /// <summary>Its own back hid whoever came near enough to be trodden on.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void UnderTheCrosshairOneSeesPastIt(bool isSpider)
    {
        if (isSpider)
        {
            Riding.GetOutFromVehicle(false);
            TakeOn(Fleet.WindowSpider, x: 30);
        }
        var eye = CameraManager.Instance.CorvaneCamera!;
        // A point at the height of its top, 1.1 metres to the camera's right, marks the edge of
        // the body. It must stay left of the crosshair.
        var side = mech.Transform.Position + Vector3.UnitY * mech.VehicleSpecificPrefab.MaxHeight + eye.Transform.Right * 1.1f;
        Assert.InRange(eye.ToPicture(side).X, 0.2f, 0.48f);
    }

    /// <summary>Its launcher lies on its back: looking up or down it fires across its own roof.</summary>
    [Theory]
    [InlineData(-40)]
    [InlineData(10)]
    [InlineData(20)]
    public void TheSpiderDoesNotAimAtItself(float pitch)
    {
        Riding.GetOutFromVehicle(false);
        TakeOn(Fleet.WindowSpider, x: 30);
        CameraManager.Instance.CorvaneCamera!.Transform.Rotation = Rotations.About(Vector3.UnitX, pitch);
        Play.Advance(seconds: 0.3f);
        var launcher = mech.LauncherPoint1.Parent!.FindBelow<RangeWeaponProjectile>()!;
        // With the spider standing clear of other targets, a hit entity here would mean that the
        // aim had caught the machine itself.
        Assert.Null(TargetManager.Instance!.ShootFromCamera(stage.Player, Vector3.Zero, launcher).HitEntity);
    }

    [Fact]
    public void TheSpiderDragsNoHedgeAlong()
    {
        Riding.GetOutFromVehicle(false);
        TakeOn(Fleet.WindowSpider, x: 30);
        var hedge = Play.World.Add(new SceneObject("Hedge", position: new(30, 0.5f, -6), layer: Layers.SmallDynamic)
            { new BoxCollider(4, 1, 0.8f), new PseudoDynamicObject { m_Config = new() { BodyMass = 150 } } });
        Play.Hold(Key.W);
        Play.Advance(seconds: 6);
        // A hedge dragged along would stay close, and so would one that stopped the spider; only
        // one left behind gets eight metres away.
        Assert.True(Vector3.Distance(hedge.Transform.Position, mech.Transform.Position) > 8);
    }

    [Fact]
    public void FiresAheadOnlyAndForTheHero()
    {
        var guns = new List<RangedWeapon>();
        mech.Object.FindAllBelow(guns);
        Assert.Equal(3, guns.Count);
        Assert.All(guns, gun => Assert.Same(stage.Player, gun.WeaponOwner));

        // The angles turn from positive Z, so 180 is straight ahead. 158 is 22 degrees off and
        // allowed, 152 is 28 off and refused, so the limit lies between them on either side.
        foreach (var (degrees, isPermitted) in (ReadOnlySpan<(float, bool)>)[(180, true), (158, true), (-158, true), (152, false), (-152, false),
            (90, false), (0, false)])
            Assert.Equal(isPermitted,
                mech.GunController!.DirectionPermittedForShooting(Vector3.Transform(Vector3.UnitZ, Rotations.About(Vector3.UnitY, degrees))));

        int missiles = 0;
        mech.LauncherPoint1.Parent!.FindBelow<RangeWeaponProjectile>()!.PerformAttackEvent += _ => missiles++;
        Play.Hold(Key.MouseRight);
        Play.Advance(seconds: 6);
        Assert.Equal(2, missiles);                      // one for each reload
        // Full health after both rockets shows that the machine wasn't hurt by its own fire.
        Assert.Equal(Fleet.SiteManager.Health, mech.GetVehicleStatus().Health.Current);
    }
}
