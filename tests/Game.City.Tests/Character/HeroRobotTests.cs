/*
 * Plays the hero as a robot who folds into a car and back, through fights, deaths, tight places,
 * water and the end of his time. BecomeRobot opens a stage, makes him a robot and returns stage,
 * session and robot; the test owns the stage and disposes it. As a car he counts as riding a
 * vehicle, so Car tells the form: it is null until the folding is done. BecomeCar and ComeBack
 * carry him through a change and through a death by advancing the session. The shop test alone
 * opens the whole game scene and buys the form there.
 */
using RooftopRedline.Engine.Ui;

namespace Game.Tests;

/// <summary>The hero as a robot, become one by what the shop sells.</summary>
public sealed class HeroRobotTests
{
    static readonly Func<SceneObject[]> nothing = static () => [];

    static (HeroStage Stage, PlaySession Play, Player Robot) BecomeRobot(Func<SceneObject[]>? things = null)
    {
        var stage = new HeroStage(things: things ?? nothing);
        stage.Play.Advance(0.5f);
        return (stage, stage.Play, stage.BecomeRobot());
    }

    /// <summary>
    /// LastDrivableVehicle may still name a vehicle that he has left, so inVehicle is asked first.
    /// </summary>
    static DrivableVehicle? Car => PlayerInteractionsManager.Instance.inVehicle ? PlayerInteractionsManager.Instance.LastDrivableVehicle : null;

    static void BecomeCar(PlaySession play)
    {
        play.Tap(Key.T);
        play.AdvanceUntil(static () => Car != null, atMost: 5);
    }

    static void ComeBack(PlaySession play)
    {
        play.Advance(0.2f);
        // A new life begins immortal, so being alive isn't enough to go on with. The player is
        // looked up at each step instead of being kept from before the death.
        play.AdvanceUntil(static () => PlayerManager.Instance.Player is { Dead: false, Immortal: false }, atMost: 20);
        play.Advance(4);                                // it grows light
    }

    /// <summary>The quest asked for a throw, and its key did nothing.</summary>
    [Fact]
    public void ARobotIsToldThatItThrowsNoLine()
    {
        var (stage, play, _) = BecomeRobot();
        using var open = stage;
        // The rope is allowed here, so the refusal can only come from his being a robot.
        stage.Hero.Get<AnimationController>().useRope = true;
        play.Tap(Key.R);
        play.Advance(0.1f);
        var news = play.Find<HandsNews>();
        Assert.StartsWith("Not with these hands", news.Object.FindBelow<RooftopRedline.Engine.Ui.Text>()!.Value);
        // The right words could also stand in a text that has faded out, so it must be visible
        // too.
        Assert.True(news.Alpha > 0.5f);
    }

    /// <summary>A find made him a robot, who climbs no walls, and for four minutes there was no way back.</summary>
    [Fact]
    public void WhoeverMissesTheRoofsIsHimselfAgain()
    {
        const string way = "UI/Canvas/Pause/MenuSheet/Menu/Be yourself again";
        var (stage, play, _) = BecomeRobot();
        using var open = stage;
        play.Tap(Key.Escape);
        play.Advance(0.5f);
        play.Click(way);
        play.Advance(0.5f);
        Assert.True(PlayerManager.Instance.PlayerIsDefault);
        Assert.False(GameplayUtils.OnPause);
        play.Tap(Key.Escape);
        play.Advance(0.5f);
        // The button is offered only while he is somebody else: the menu is opened a second time,
        // and it is gone.
        Assert.Null(play.World.Find(way));
    }

    [Fact]
    public void BothFormsAreOneBody()
    {
        var (stage, play, robot) = BecomeRobot();
        using var _ = stage;
        double start = play.Clock.GameTime;
        BecomeCar(play);
        // The change is timed on the game clock. The tolerance allows for a few steps, since the
        // wait notices the end only between steps.
        Assert.Equal(3.84, play.Clock.GameTime - start, tolerance: 0.06);

        play.Hold(Key.W);
        play.Advance(3);
        play.Release(Key.W);
        var car = Car!;
        Assert.InRange(car.Transform.Position.Z, 8, 60);
        float before = robot.Health.Current;
        car.GetVehicleStatus().OnHit(DamageType.Instant, null, 50, Vector3.Zero, Vector3.Zero, 0);
        // The hit went to the car's status, yet the robot's health pays for it.
        Assert.Equal(before - 50, robot.Health.Current, tolerance: 0.1f);

        start = play.Clock.GameTime;
        play.Tap(Key.T);
        // Going back is lopsided: the car vanishes as soon as the key is pressed, but the robot is
        // switched on only when the movement has ended.
        Assert.False(car.IsActive);
        play.AdvanceUntil(() => robot.IsOn, atMost: 5);
        Assert.Equal(3.54, play.Clock.GameTime - start, tolerance: 0.06);
        // The 50 lost as a car stay lost, and they are taken off once only.
        Assert.InRange(robot.Health.Current, before - 51, before - 48);
        Assert.InRange(robot.Transform.Position.Y, -0.05f, 0.1f);
        car.GetVehicleStatus().Health.Change(-30);      // somebody else's by now
        Assert.InRange(robot.Health.Current, before - 51, before - 48);
    }

    /// <summary>It hung in the air, where his hand had been.</summary>
    [Fact]
    public void HisGunIsSeenOnlyInHisHand()
    {
        var (stage, play, robot) = BecomeRobot();
        using var _ = stage;
        play.Advance(0.3f);
        robot.WeaponController.ChooseSlot(robot.WeaponController.WeaponSet.FirstSlotOfType(WeaponSlotTypes.Main));
        var gun = robot.WeaponController.CurrentWeapon!;
        play.Tap(Key.T);
        // Two seconds fall in the middle of the folding, which takes 3.84. The gun is looked at
        // again as a car and halfway through standing up, and must be hidden each time.
        play.Advance(2);
        Assert.False(gun.IsActive);
        play.AdvanceUntil(static () => Car != null, atMost: 4);
        play.Advance(1);
        Assert.False(gun.IsActive);
        play.Tap(Key.T);
        play.Advance(2);
        Assert.False(gun.IsActive);
        play.AdvanceUntil(() => robot.IsOn, atMost: 4);
        Assert.True(gun.IsActive);
    }

    /// <summary>He had walked on while he folded, and as he let go of the stick the gas was gone with it.</summary>
    [Fact]
    public void WhoeverPullsTheTriggerWhileHeFoldsDrivesOff()
    {
        var (stage, play, _) = BecomeRobot();
        using var __ = stage;
        var pad = new PadPlayer(play);
        // Starts the folding from the pad. The loop below then holds stick and gas together until
        // the car is there; each Hold lets time pass, or it would never end.
        pad.Press(PadButtons.Up, 2);
        while (Car == null) pad.Hold(move: new(0.5f, -0.5f), gas: 1);
        // Now the stick is let go and the gas stays down: a trigger pulled before there was a car
        // has to drive it.
        pad.Hold(gas: 1, seconds: 2);
        Assert.True(Car.Speed() > 10, $"{Car.Speed()}");
    }

    /// <summary>His back and his head hid whoever stood under the crosshair.</summary>
    [Theory]
    [InlineData(Key.MouseRight)]                        // takes aim
    [InlineData(Key.MouseLeft)]                         // shoots from the hip
    public void WhoeverFightsSeesPastHisOwnShoulders(Key key)
    {
        const float head = 3.3f, shoulder = 1.3f;       // metres above the ground, and beside his neck
        var (stage, play, robot) = BecomeRobot();
        using var _ = stage;
        stage.Play.Advance(0.3f);
        robot.WeaponController.ChooseSlot(robot.WeaponController.WeaponSet.FirstSlotOfType(WeaponSlotTypes.Main));
        play.Hold(key);
        play.Advance(2);
        var eye = CameraManager.Instance.CorvaneCamera!;
        var seen = eye.ToPicture(robot.Transform.Position + Vector3.UnitY * head + eye.Transform.Right * shoulder);
        // The picture runs from 0 to 1 across, with the crosshair at 0.5. A point beside his right
        // shoulder must lie left of 0.48, so all of him is clear of the middle.
        Assert.InRange(seen.X, 0.2f, 0.48f);
    }

    /// <summary>A second life measures its room anew.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ItTakesRoomToChange(bool hasDied)
    {
        // The wall's near face is at z = 21.1, 1.1 metres before a robot at z = 20. The roof's
        // underside is at 2.3 metres, lower than his head.
        var (stage, play, robot) = BecomeRobot(static () =>
        [
            new("Wall", position: new(0, 2, 21.6f), layer: Layers.SimpleStaticObject) { new BoxCollider(20, 4, 1) },
            new("Roof", position: new(40, 2.5f, 0), layer: Layers.SimpleStaticObject) { new BoxCollider(8, 0.4f, 8) },
        ]);
        using var _ = stage;
        if (hasDied)
        {
            robot.Die();
            ComeBack(play);
        }
        robot.Transform.Place(new(0, 0, 20), Quaternion.Identity);       // nose to the wall
        play.Advance(0.1f);
        play.Tap(Key.T);
        Assert.True(Reads("No room to fold: a car is longer than you"));
        // Longer than the 3.84 seconds of a folding, so one that had begun in spite of the message
        // would be finished by now.
        play.Advance(4.2f);
        Assert.Null(Car);
        Assert.True(robot.IsOn);

        // The roof covers only z = -4 to 4, so here he has room to fold; the car is put under it
        // afterwards.
        robot.Transform.Position = new(40, 0, -10);
        play.Advance(0.1f);
        BecomeCar(play);
        Car!.Transform.Position = new(40, 0, 0);        // under the roof
        play.Advance(1);
        play.Tap(Key.T);
        Assert.True(Reads("No room to stand up: mind the ceiling"));
        // Half a second is enough here, because a change that is allowed takes the car away at
        // once.
        play.Advance(0.5f);
        Assert.NotNull(Car);

        bool Reads(string words) => play.FindAll<Text>().Exists(text => text.Value == words);
    }

    /// <summary>He used to stand below the waves, unseen, and died there without a word.</summary>
    [Fact]
    public void OnTheBottomOfTheSeaHeIsSeenAndLeapsOut()
    {
        // The surface is at 4.3 metres and the ground at 0, so a robot who stands there is under
        // water from head to foot.
        var (stage, play, robot) = BecomeRobot(static () =>
            [new("Sea", position: new(0, 4.3f, 60), layer: Layers.Water) { new BoxCollider(80, 12, 80) { IsTrigger = true, Centre = new(0, -6, 0) } }]);
        using var _ = stage;
        robot.Transform.Position = new(0, 0, 60);
        play.Advance(1);
        Assert.True(CameraManager.Instance.CorvaneCamera!.Transform.Position.Y < 4.3f);
        Assert.True(play.World.Find<DangerIndicator>()!.Sign.IsActive);
        play.Hold(Key.Space);
        play.Advance(1);
        play.Release(Key.Space);
        play.AdvanceUntil(() => robot.Transform.Position.Y > 8, atMost: 2);
    }

    [Theory]
    [InlineData(false, false)]
    [InlineData(true, false)]
    [InlineData(true, true)]                            // shot through the window: the car is whole
    public void HeDiesInEitherFormAndComesBackAsARobot(bool asCar, bool atTheWheel)
    {
        var (stage, play, robot) = BecomeRobot();
        using var _ = stage;
        if (asCar) BecomeCar(play);
        var car = Car;
        // Three ways to be hit: the robot himself, the driver inside the car, or the car. With
        // 1000 against his 400 health each is deadly, and each must kill the same robot.
        HitEntity victim = !asCar ? robot : atTheWheel ? car!.CurrentDriver! : car!.GetVehicleStatus();
        victim.OnHit(DamageType.Instant, null, 1000, victim.Transform.Position, Vector3.UnitX, 0);
        play.Advance(0.2f);
        Assert.True(robot.Dead);
        // The pattern is also false for a null car, so the case on foot passes through the same
        // line.
        Assert.False(car is { IsActive: true });
        ComeBack(play);
        Assert.Equal(400, robot.Health.Current);
        // A death as a car mustn't leave the new life half changed: form, running change and
        // visible model all have to agree before he folds again.
        Assert.True(robot.Transformer is { currentForm: TransformerForm.Robot, transformating: false, robotModel.IsOn: true });
        BecomeCar(play);
    }

    /// <summary>With a wall two metres behind him his back filled the picture.</summary>
    [Fact]
    public void BeforeAWallHeIsSeenFromAsFarAsHisSizeNeeds()
    {
        // The hall's face is 2.4 metres behind him.
        var (stage, play, robot) = BecomeRobot(static () =>
            [new("Hall", position: new(0, 10, -12.4f), layer: Layers.SimpleStaticObject) { new BoxCollider(60, 20, 20) }]);
        using var _ = stage;
        play.Advance(2);
        var (eye, head) = (CameraManager.Instance.CorvaneCamera!, robot.Transform.Position + Vector3.UnitY * 3.2f);
        // The least distance is more than the 2.4 metres behind him, so an eye that merely stopped
        // at the wall, level with his head, would fail.
        Assert.InRange(Vector3.Distance(eye.Transform.Position, head), 3.2f, 8);
        Assert.True(eye.ToPicture(head) is { X: > 0.1f and < 0.9f, Y: > 0 and < 1, Z: > 1 });
    }

    [Theory]
    [InlineData(0)]                                     // on his feet
    [InlineData(2)]                                     // on his way to the car
    [InlineData(4.5f)]                                  // as a car
    [InlineData(7)]                                     // standing up
    public void TimeRunsOutAtAnyMoment(float after)
    {
        var (stage, play, robot) = BecomeRobot();
        using var _ = stage;
        if (after > 0) play.Tap(Key.T);
        // Up to 5 seconds pass after the first key press: at 2 he is still folding, at 4.5 he is a
        // car. For 7 a second press follows at 5, and the last 2 seconds fall into the 3.54 of
        // standing up.
        play.Advance(MathF.Min(after, 5));
        if (after > 5)
        {
            play.Tap(Key.T);
            play.Advance(after - 5);
        }
        // Ends the power-up directly instead of playing until its time is up.
        StuffManager.ActivePowerUps[0].Deactivate();
        play.Advance(0.5f);
        Assert.True(PlayerManager.Instance.IsOriginalPlayer && stage.Player.IsOn && stage.Hero.IsActive);
        Assert.Null(Car);
        // The robot's car must leave the world with him, not just be switched off.
        Assert.Null(play.World.Find<DrivableCar>());
        play.Hold(Key.W);
        var place = stage.Hero.Transform.Position;
        play.Advance(1);
        Assert.InRange(Vector3.Distance(place, stage.Hero.Transform.Position), 2, 6);
    }

    /// <summary>Somebody presses anything for a minute, and changes all the time. Whatever has come of it: a moment later he can walk on.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void NoStateHoldsHimForEver(int seed)
    {
        // A key that is named several times is picked more often: W in 3 of 15 picks, T in 2.
        Key[] keys = [Key.W, Key.W, Key.W, Key.A, Key.S, Key.D, Key.Space, Key.LeftShift, Key.C, Key.T, Key.T, Key.E, Key.Q, Key.MouseLeft,
            Key.MouseRight];
        var (stage, play, robot) = BecomeRobot(static () =>
        [
            Block(new(0, 0.4f, 9), new(6, 0.8f, 2)), Block(new(0, 5, 30), new(30, 10, 2)), Block(new(-20, 3.4f, 0), new(10, 0.4f, 10)),
            Block(new(18, 1, 0), new(2, 2, 12)),
            new("Sea", position: new(0, 0, -40), layer: Layers.Water) { new BoxCollider(60, 12, 40) { IsTrigger = true, Centre = new(0, -6, 0) } },
        ]);
        using var _ = stage;
        // A fixed seed gives the same keys on each run, so a failure can be repeated.
        var random = new RandomSource(seed);
        var held = new HashSet<Key>();
        for (int moment = 0; moment < 600; moment++)
        {
            var key = random.Pick(keys);
            // Each pick turns a key over: one that was down is released, another is pressed. The
            // set thus matches the keys that are down, and the loop after the 60 seconds can
            // release them all.
            if (held.Remove(key)) play.Release(key);
            else if (held.Add(key)) play.Hold(key);
            play.World.Input.ReportMouse(default, new(random.Between(-60, 61), 0));
            play.Advance(0.1f);
        }
        foreach (var key in held) play.Release(key);
        ComeBack(play);
        // Six seconds outlast a change in either direction, so after them he is clearly one or the
        // other.
        play.Advance(6);                                // he may have begun to change at the last moment
        if (Car != null)
        {
            // Wherever he ended may be too narrow to stand up in, so the car is first put on open
            // ground. The 4 seconds below cover the 3.54 of the change.
            Car.Transform.Place(Vector3.Zero, Quaternion.Identity);
            play.Tap(Key.T);
            play.Advance(4);
        }
        robot.Transform.Position = Vector3.Zero;
        play.Hold(Key.W);
        play.Advance(1.5f);
        Assert.InRange(robot.Transform.Position.Length(), 3, 14);
    }

    /// <summary>
    /// The place is the middle of the box, so a block that is to stand on the ground needs half its
    /// height as Y: 5 for one of 10.
    /// </summary>
    static SceneObject Block(Vector3 middle, Vector3 size)
        => new("Block", middle, layer: Layers.SimpleStaticObject) { new BoxCollider(size.X, size.Y, size.Z) };

    [Fact]
    public void HisBlowsHurt()
    {
        var (stage, play, _) = BecomeRobot(static () => [Target(new(0, 0, 3))]);
        using var __ = stage;
        var victim = play.World.Find("Target")!.Get<DriverStatus>();
        play.Hold(Key.MouseLeft);
        play.Advance(1.5f);
        // The lower limit leaves room for a victim who is already dead.
        Assert.InRange(victim.Health.Current, -1, 40);
    }

    /// <summary>Time that he spends there is not lost.</summary>
    [Fact]
    public void TheShopSellsIt()
    {
        using var play = PlaySession.Open("Game");
        play.Advance(1);
        (PlayerInfoManager.Gems, PlayerInfoManager.Level, PlayerInfoManager.VipLevel) = (40, 11, 2);
        ShopScreenTests.Enter(play);
        var shop = ShopManager.Instance!;
        // Both searches give up after 20 key presses, so an item that isn't found fails the check
        // below instead of hanging the test.
        for (int i = 0; i < 20 && shop.ActiveCategory!.GameItem.ID != OtherHeroes.Shelf; i++) play.Tap(Key.E);
        for (int i = 0; i < 20 && shop.CurrentSelectedItem!.GameItem.ID != OtherHeroes.Robot; i++) play.Tap(Key.Right);
        Assert.Equal(OtherHeroes.Robot, shop.CurrentSelectedItem!.GameItem.ID);
        play.Click("UI/Canvas/Shop/Drawer/Chosen/Buttons/Buy");
        play.Advance(0.5f);                             // a double click would only buy
        play.Click("UI/Canvas/Shop/Drawer/Chosen/Buttons/Equip");
        play.Advance(5);
        // Five seconds after the purchase the full 240 are left: in the shop the time stands
        // still.
        Assert.Equal(240, StuffManager.ActivePowerUps.Single().RemainingDuration);

        play.Tap(Key.Escape);
        play.Advance(0.5f);
        play.Tap(Key.Escape);
        play.Advance(4);
        // Of the 4.5 seconds since the first Escape only 3 are counted, because the time runs
        // again only once he is back in the game.
        Assert.Equal(237, StuffManager.ActivePowerUps.Single().RemainingDuration);
        BecomeCar(play);
    }

    static SceneObject Target(Vector3 place)
    {
        // The capsule is 1.8 high and centred at 0.9, so the given place is where the feet stand.
        // The body is kinematic, so no blow can push it out of his reach.
        var body = new CapsuleCollider(0.4f, 1.8f) { Centre = new(0, 0.9f, 0) };
        return new("Target", place, layer: Layers.Character) { new Body { IsKinematic = true }, body, new DriverStatus { MainCollider = body } };
    }
}
