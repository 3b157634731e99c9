/*
 * Plays the hero's weapons in a simulated stage and checks what comes of it. A test builds a
 * HeroStage, usually with targets or walls, draws a weapon, feeds in keys and mouse moves, lets
 * time advance, and then reads rounds, health or the weapon in hand. Input acts only as time
 * advances, so the order and length of the Hold, Advance and Release steps are part of what is
 * tested. Managers are reached through static instances that belong to the running stage. Tests of
 * saving therefore close one stage before they build the next on the same MemoryFile.
 */
using RooftopRedline.Engine.Ui;

namespace Game.Tests;

/// <summary>
/// Z runs ahead of the hero, X to his side and Y up. Box colliders take whole sizes, not halves, so
/// a target 0.5 deep at 1.5 has its near face at 1.25.
/// </summary>
public sealed class WeaponTests
{
    /// <summary>Nobody misses it.</summary>
    static SceneObject Target(float ahead, float health = 100) => new("Target", position: new(0, 0, ahead), layer: Layers.Character)
    {
        new Body { Mass = 80, IsKinematic = true }, new BoxCollider(8, 8, 0.5f), new Dummy { Health = { Max = health } },
    };

    /// <summary>Guns of one type share their spare rounds, and all of them are there tomorrow, whatever was in a cartridge.</summary>
    [Fact]
    public void RoundsAreCountedSharedAndKept()
    {
        // Both stages get this one file; what the first leaves in it is all that the second can
        // know.
        var file = new MemoryFile();
        using (var stage = new HeroStage(things: () => [Target(12, health: 1000)], store: file))
        {
            var play = stage.Play;
            play.Advance(0.3f);
            var spare = AmmoManager.Instance!.GetContainer(AmmoTypes.mm9)!;
            Assert.Equal(48, spare.AmmoCount);          // a new game
            // Set before the pistol is drawn, because drawing loads it from here: 72 - 12 leaves
            // the 60 shown below.
            spare.AmmoCount = 72;
            var pistol = (RangedWeapon)stage.Draw(WeaponSlotTypes.Additional);
            Assert.Equal("12 / 60", pistol.AmmoCountText);

            play.Hold(Key.MouseLeft);
            // The reload starts by itself once the twelve rounds are gone; the 8 seconds only keep
            // a broken gun from firing forever.
            play.AdvanceUntil(() => pistol.IsRecharging, atMost: 8);
            play.Release(Key.MouseLeft);
            // Rounds move at the end of a reload, not at its start: 0.05 s before the end the text
            // is still "0 / 60", and 0.05 s after it 12 have left the 60.
            play.Advance(pistol.RechargeDelay - 0.05f);
            Assert.Equal("0 / 60", pistol.AmmoCountText);
            play.Advance(0.1f);
            Assert.Equal("12 / 48", pistol.AmmoCountText);
            // Twelve shots must have cost 60 to 300 of the 1000, which leaves room for scatter.
            Assert.InRange(play.Find<Dummy>().Health.Current, 700, 940);

            // Putting the pistol away gives its 12 rounds back, so 48 + 12 = 60 are spare; the
            // next gun loads 32 of them and leaves 28.
            Assert.Equal("32 / 28", ((RangedWeapon)stage.Draw(Guns.SewingMachine)).AmmoCountText);
            AmmoManager.Instance.AddAmmo(AmmoTypes.mm9);
            // The purchase is written at once, before the stage closes. The 32 rounds in the gun
            // are not in this number yet.
            Assert.Equal(28 + 48, ShopManager.Instance!.GetBIValue(spare.GameItemAmmo.ID, inGems: false));
            // Hands the 32 loaded rounds back to the spare ones. Without this call they would be
            // missing from the sum below: 28 + 48 + 32 = 108 = 60 + 48.
            stage.Player.WeaponController.Deinitialization();                 // as when the city is left
        }
        using var tomorrow = new HeroStage(store: file);
        tomorrow.Play.Advance(0.3f);
        Assert.Equal(60 + 48, AmmoManager.Instance!.GetContainer(AmmoTypes.mm9)!.AmmoCount);
    }

    [Fact]
    public void TheDisplaySaysWhenAMagazineRunsOutAndThatItIsChanged()
    {
        using var stage = new HeroStage();
        var pistol = (RangedWeapon)stage.Draw(WeaponSlotTypes.Additional);
        Assert.Null(Word());
        // Leaves 3 of 12 rounds, few enough for the warning.
        pistol.ChangeAmmo(-9);
        Assert.Equal("Nearly empty", Word());
        stage.Play.Tap(Key.G);
        Assert.Equal("Reloading", Word());
        // The reload began with the tap and Word() has already used 0.1 s of it, so this wait is
        // certain to outlast it.
        stage.Play.Advance(pistol.RechargeDelay);
        Assert.Null(Word());

        // Lets 0.1 s pass so that the display can follow the gun, then reads the first word that
        // is shown, or null when none is. Each call therefore also moves the reload on.
        string? Word()
        {
            stage.Play.Advance(0.1f);
            return stage.Play.FindAll<LoadWord>().Find(static word => word.IsShown)?.Object.FindBelow<Text>()!.Value;
        }
    }

    [Fact]
    public void WhoeverChangesGunsWhileHeReloadsLosesNoRounds()
    {
        using var stage = new HeroStage();
        var pistol = (RangedWeapon)stage.Draw(WeaponSlotTypes.Additional);
        // Loaded and spare rounds together, which is why it can be compared with the container
        // alone once the gun is put away.
        int all = pistol.AmmoCount;
        pistol.ChangeAmmo(-5);
        pistol.CheckRecharge();
        Assert.True(pistol.IsRecharging);
        // Breaks the reload off halfway. The 7 rounds still in the cartridge must go back: with 48
        // at first, 7 + 36 = 43 = 48 - 5.
        stage.Player.WeaponController.ActivateFists();
        Assert.Equal(all - 5, AmmoManager.Instance!.GetContainer(AmmoTypes.mm9)!.AmmoCount);
    }

    [Theory]
    [InlineData(WeaponSlotTypes.None, 1.5f)]
    [InlineData(WeaponSlotTypes.Melee, 1.4f)]
    public void ABlowHurtsOnce(WeaponSlotTypes slot, float distance)
    {
        using var stage = new HeroStage(things: () => [Target(distance, health: 1000)]);
        // Read from the weapon as drawn, so that a change to its damage doesn't break the test.
        float damage = stage.Draw(slot).Damage;
        stage.Play.Hold(Key.MouseLeft);
        stage.Play.AdvanceUntil(() => stage.Play.Find<Dummy>().Health.Current < 1000, atMost: 3);
        stage.Play.Release(Key.MouseLeft);
        // Time for the rest of the blow. A volume that hurt again on a later step would take the
        // damage twice and fail the check below.
        stage.Play.Advance(1);
        Assert.Equal(1000 - damage, stage.Play.Find<Dummy>().Health.Current, tolerance: 0.1f);
    }

    /// <summary>A changed movement, or another place for the crosshair, shows here before anybody sees him shoot past it.</summary>
    [Fact]
    public void EveryBarrelPointsAtTheCrosshairAndTheLeftHandHoldsOn()
    {
        // A wall wide enough that the camera's ray meets it wherever the crosshair sits. It alone
        // is made as terrain here, and the ray below asks for terrain only.
        using var stage = new HeroStage(things: () => [new("Back", position: new(0, 0, 25), layer: Layers.Terrain) { new BoxCollider(200, 200, 1) }]);
        var (play, targets) = (stage.Play, TargetManager.Instance!);
        stage.Draw(WeaponSlotTypes.None);
        var wrist = stage.Hero.FindNamed("hand.L")!.Transform;
        play.Hold(Key.MouseRight);
        foreach (var weapon in (Template[])[Guns.Gull9, Guns.Magistrate, Guns.TownCrier, Guns.Ferryman, Guns.Ruler, HeavyGuns.Carousel,
            HeavyGuns.CorkGun, HeavyGuns.Birthday])
        {
            var gun = (RangedWeapon)stage.Draw(weapon);
            // The arms need time to reach the new gun's pose; measured at once, the angle would be
            // that of the movement between.
            play.Advance(1);
            var (eye, way) = targets.GetCameraScreenPointToRay();
            Assert.True(play.World.Physics.Queries.Ray(eye, way, 100, out var seen, Layers.Mask(Layers.Terrain)));
            // The muzzle isn't where the eye is, so its direction is compared with the line from
            // the muzzle to the point seen, not with the camera's own direction. The dot product
            // of the two unit vectors is the cosine of the angle, turned here into degrees.
            float off = MathF.Acos(Vector3.Dot(gun.Muzzle!.Forward, (seen.Point - gun.Muzzle.Position).Normalized)) / Angles.ToRadians;
            // Two degrees are about 0.9 metres on a wall 25 metres away.
            Assert.True(off < 2, $"{gun.Name} points {off:0.0} degrees past the crosshair.");
            // Guns without a "LeftHand" child are held in one hand and skip this check. For the
            // others the wrist may be 2 cm off.
            if (gun.Object.Child("LeftHand") is { } place)
                Assert.True(Vector3.Distance(place.Transform.Position, wrist.Position) < 0.02f, $"The left hand has let go of {gun.Name}.");
        }
    }

    /// <summary>The camera helps him aim, and then leaves him alone.</summary>
    [Fact]
    public void WhoeverKeepsFiringAtSomebodyKeepsHittingHim()
    {
        using var stage = new HeroStage(things: static () => [Dummy.Standing("Somebody", new(0.5f, 0, 9), health: 10_000)]);
        stage.Play.Advance(1);
        var pistol = (RangedWeapon)stage.Draw(WeaponSlotTypes.Additional);
        stage.Play.World.Input.ReportMouse(default, new(0.1f, 0));         // after a look around the camera would return by itself
        (pistol.IsFiniteAmmo, pistol.AmmoCartridgeCapacity, pistol.ScatterAngle) = (false, 100, 0);
        int shots = 0;
        pistol.AfterAttackEvent += _ => shots++;
        stage.Play.Hold(Key.MouseLeft);
        stage.Play.Advance(8);
        // Without reloads, 8 seconds give one shot every 0.27 to 0.4 s. The range also keeps the
        // next check from passing with no shot fired.
        Assert.InRange(shots, 20, 30);
        // With the scatter at zero each shot has to hit: one miss leaves a difference of a whole
        // shot's damage, which should be more than the tolerance.
        Assert.Equal(shots * pistol.Damage, 10_000 - stage.Play.Find<Dummy>().Health.Current, tolerance: 1);
    }

    /// <summary>Over a balustrade, past a corner: what the eye sees freely he hits, and what it sees stops the shot.</summary>
    [Theory]
    [InlineData(-3, 3, 1.25f, true)]
    [InlineData(-3, 0.1f, 4, true)]
    [InlineData(-3, 3, 4, false)]
    public void HitsWhomHeSeesPastHisCover(float left, float right, float high, bool isHit)
    {
        // The cover is given by its edges and its height, and the box by its centre: from -3 to 3
        // and 1.25 high, it is 6 wide around (0, 0.625). The first case can be seen over, the
        // second ends at x = 0.1, short of the man at 0.5, and the third hides him.
        using var stage = new HeroStage(things: () =>
        [
            Dummy.Standing("Somebody", new(0.5f, 0, 12)),
            new("Cover", new((left + right) / 2, high / 2, 1.2f), layer: Layers.SimpleStaticObject) { new BoxCollider(right - left, high, 0.3f) },
        ]);
        stage.Play.Advance(1);
        ((RangedWeapon)stage.Draw(WeaponSlotTypes.Additional)).ScatterAngle = 0;
        stage.Play.Hold(Key.MouseLeft);
        stage.Play.Advance(2);
        // No health was given to Standing above, so this relies on its default of 1000.
        Assert.Equal(isHit, stage.Play.Find<Dummy>().Health.Current < 1000);
    }

    /// <summary>The parapet is in its way, not in that of his eye.</summary>
    [Fact]
    public void ARocketFromARoofReachesTheStreet()
    {
        const float roof = 7, parapet = 0.7f;           // metres
        // The house reaches from z = -9 to 1 with its top at 7, and the parapet stands on its
        // front edge up to 7.7. The man is down in the street, 14 metres ahead.
        using var stage = new HeroStage(height: roof, things: () =>
        [
            new("House", new(0, roof / 2, -4), layer: Layers.SimpleStaticObject) { new BoxCollider(12, roof, 10) },
            new("Parapet", new(0, roof + parapet / 2, 0.9f), layer: Layers.SimpleStaticObject) { new BoxCollider(12, parapet, 0.2f) },
            Dummy.Standing("Somebody", new(0.5f, 0, 14)),
        ]);
        stage.Play.Advance(1);
        stage.Draw(HeavyGuns.Birthday);
        // One second in frames of 1/60 s. The camera is turned to the man again before each frame,
        // so that nothing which moves it between frames can spoil the aim.
        for (int i = 0; i < 60; i++)
        {
            // One metre above his feet; aimed at his origin, the rocket would go for the ground.
            var somebody = stage.Play.Find<Dummy>().Transform.Position + Vector3.UnitY;
            CameraManager.Instance.CorvaneCamera!.Transform.Forward = somebody - CameraManager.Instance.CorvaneCamera.Transform.Position;
            // The trigger stays up for the first 21 frames, about 0.35 s, in which the weapon can
            // come up.
            stage.Play.Press(Key.MouseLeft, i > 20);
            stage.Play.Advance(1 / 60f);
        }
        // The rocket has to fly there before it can hurt.
        stage.Play.Advance(1);
        Assert.True(stage.Play.Find<Dummy>().Health.Current < 1000);
    }

    /// <summary>Most people click for less time than an arm takes to rise.</summary>
    [Fact]
    public void AShortClickFiresOnceHisArmIsUp()
    {
        using var stage = new HeroStage();
        var (play, pistol) = (stage.Play, (RangedWeapon)stage.Draw(WeaponSlotTypes.Additional));
        play.Advance(1);
        // At rest the barrel points more than 30 degrees below the horizon, so a shot fired at
        // once would go into the ground.
        Assert.True(pistol.Muzzle!.Forward.Y < -0.5f);
        Vector3? shot = null;
        // Keeps the direction at the moment of the shot; by the time of the check the arm may have
        // moved on.
        pistol.AfterAttackEvent += _ => shot = pistol.Muzzle.Forward;
        play.Hold(Key.MouseLeft);
        play.Advance(0.05f);
        play.Release(Key.MouseLeft);
        play.Advance(0.2f);
        // If the click was lost, shot is still null and reading its value fails the test.
        // Otherwise the barrel must have been between 30 degrees below the horizon and about 17
        // above it.
        Assert.InRange(shot!.Value.Y, -0.5f, 0.3f);
    }

    /// <summary>With both keys held he only ran. He sprints on once he has fired.</summary>
    [Theory]
    [InlineData(0.05f, 1), InlineData(1.5f, 3)]
    public void WhoeverFiresInASprintIsHeard(float seconds, int shots)
    {
        using var stage = new HeroStage();
        var (play, pistol) = (stage.Play, (RangedWeapon)stage.Draw(WeaponSlotTypes.Additional));
        play.Hold(Key.D);
        play.Hold(Key.LeftShift);
        play.Advance(1);
        play.Hold(Key.MouseLeft);
        play.Advance(seconds);
        play.Release(Key.MouseLeft);
        // Time for a shot still waiting for the arm, and for the sprint to come back while D and
        // Shift stay held.
        play.Advance(0.5f);
        // The upper bound is what counts: at least this many rounds are gone, so with 12 in the
        // cartridge no more than 11 or 9 may be left.
        Assert.InRange(pistol.AmmoInCartridgeCount, 0, pistol.AmmoCartridgeCapacity - shots);
        Assert.True(stage.Player.IsSprinting);
    }

    /// <summary>Also while he goes on aiming.</summary>
    [Fact]
    public void AfterTheLastRoundTheGunReloadsByItself()
    {
        using var stage = new HeroStage();
        var (play, pistol) = (stage.Play, (RangedWeapon)stage.Draw(WeaponSlotTypes.Additional));
        // Leaves exactly one round: with 12 loaded this is a change of -11.
        pistol.ChangeAmmo(1 - pistol.AmmoInCartridgeCount);
        play.Hold(Key.MouseRight);
        play.Advance(1);
        play.Tap(Key.MouseLeft);
        play.AdvanceUntil(() => pistol.IsCartridgeEmpty, atMost: 1);
        // The delay after the last shot runs out before the reload starts, so both are waited for.
        // The right button is never released, so aiming must not hold the reload up.
        play.Advance(pistol.AttackDelay + pistol.RechargeDelay + 0.1f);
        Assert.Equal(pistol.AmmoCartridgeCapacity, pistol.AmmoInCartridgeCount);
    }

    [Fact]
    public void ALockedSetKeepsTheWeaponInHisHand()
    {
        using var stage = new HeroStage();
        var (weapons, pistol) = (stage.Player.WeaponController, stage.Draw(WeaponSlotTypes.Additional));
        // While the set is locked, neither fists, nor another slot, nor taking the pistol out of
        // its slot may change what he holds.
        weapons.LockWeponSet();
        weapons.ActivateFists();
        weapons.ChooseSlot(0);
        weapons.UnEquipWeapon(weapons.WeaponSet.FirstSlotOfType(WeaponSlotTypes.Additional));
        Assert.Same(pistol, weapons.CurrentWeapon);
        weapons.UnlockWeponSet();
        // The same call as before now works, which shows that it was the lock that stopped it.
        weapons.ActivateFists();
        Assert.NotSame(pistol, weapons.CurrentWeapon);
    }

    [Fact]
    public void HeldTheKeyOpensAWheelAndHeTakesWhatTheMousePointsAt()
    {
        using var stage = new HeroStage();
        var (play, clock) = (stage.Play, stage.Play.Clock);
        string Held() => stage.Player.WeaponController.CurrentWeapon!.Name;
        // Opens the wheel and moves the mouse, but leaves Tab held so that the caller decides how
        // it ends. A negative value for down points up.
        void Point(float right, float down)
        {
            play.Hold(Key.Tab);
            play.Advance(0.4f);
            // Time runs at a fifth of its speed while the wheel is open.
            Assert.Equal(0.2f, clock.Scale);
            play.World.Input.ReportMouse(default, new(right, down));
            play.Advance(0.1f);
        }

        play.Advance(0.3f);
        Point(150, -100);
        // Letting go is what takes the weapon and sets time back to 1.
        play.Release(Key.Tab);
        play.Advance(0.1f);
        Assert.Equal(("Third Base", 1), (Held(), clock.Scale));

        Point(0, -150);
        play.Tap(Key.Escape);                   // the pause comes between: nothing is taken, and time runs as it should afterwards
        play.Advance(0.5f);
        play.Release(Key.Tab);
        play.Tap(Key.Escape);
        play.Advance(0.5f);
        Assert.Equal(("Third Base", 1), (Held(), clock.Scale));
        // The wheel must be gone from the screen too, not only without effect.
        Assert.Null(play.World.Find("UI/Canvas/Game/WeaponWheel"));
    }

    [Fact]
    public void ASlotIsShutUntilItIsBoughtOnThePanel()
    {
        const string Slot = "UI/Canvas/Weapons/Column/Slots/Slot 6", Yes = "UI/Canvas/Question/Column/Row/Yes",
            No = "UI/Canvas/Question/Column/Row/No";
        var file = new MemoryFile();
        using (var stage = new HeroStage(store: file))
        {
            var play = stage.Play;
            play.Advance(0.3f);
            // -1 means that no free slot takes a rifle.
            Assert.Equal(-1, RoomForARifle(stage));

            void Click(string path)
            {
                play.Advance(0.4f);                 // screens fade in
                play.Click(path);
            }

            // A tap opens the panel; the same key held down opens the wheel instead.
            play.Tap(Key.Tab);
            Click(Slot);
            Assert.False(play.World.Find(Yes)!.Get<Element>().CanBeUsed);       // he has no gems
            Click(No);
            // The slot costs 12: one gem is left of these 13.
            PlayerInfoManager.Gems = 13;
            Click(Slot);
            Click(Yes);
            // Index 5 is the slot the panel calls "Slot 6", since the indices begin at 0.
            Assert.Equal((5, 1), (RoomForARifle(stage), PlayerInfoManager.Gems));
            Click(Slot);                                                   // nothing is in it yet
            play.Tap(Key.Tab);
            Assert.Equal("Fists", stage.Player.WeaponController.CurrentWeapon!.Name);
        }
        using var tomorrow = new HeroStage(store: file);
        // The slot was paid for yesterday and has to be open without another purchase.
        Assert.Equal(5, RoomForARifle(tomorrow));

        static int RoomForARifle(HeroStage stage) => stage.Player.WeaponController.WeaponSet.GetEmptySlotOfTypeInt(WeaponSlotTypes.Main);
    }

    [Fact]
    public void BurningEyesDrawTwoBeamsToWhereTheyStrikeAndClearThemAway()
    {
        var beam = new Template("Beam", static () => new("Beam") { new Line() });
        // The second muzzle is a child one metre to the side of the face, so the beams start at x
        // = 20 and x = 21.
        SceneObject second = new("Second", position: new(1, 0, 0)), face = new("Face", position: new(20, 1, 0))
        {
            new FireEyes { SecondMuzzle = second.Transform, IsFiniteAmmo = false }, new FireEyesTracer { LaserPrefab = beam },
            new SceneObject("Muzzle"), second,
        };
        using var stage = new HeroStage(things: () => [face,
            new("Wall", position: new(20, 0, 12), layer: Layers.Terrain) { new BoxCollider(8, 8, 1) }]);
        stage.Play.Advance(0.1f);
        // No WeaponController draws this weapon, so the test has to prepare it itself before the
        // attack.
        face.Get<FireEyes>().Init();
        face.Get<FireEyes>().Attack(stage.Player, Vector3.UnitZ);
        var beams = stage.Play.FindAll<Line>().FindAll(static line => line.Points.Length > 0);
        // The wall's near face is at 11.5, so each beam has points at 0, 5, 10 and 11.5 metres.
        Assert.Equal([4, 4], beams.Select(static line => line.Points.Length));          // a joint every 5 metres
        // Sorted, because the order in which the lines are found doesn't matter.
        Assert.Equal([20, 21], beams.Select(static line => line.Points[0].X).Order());
        Assert.All(beams, static line => Assert.Equal(11.5f, line.Points[^1].Z, tolerance: 0.1f));

        stage.Play.Advance(0.6f);
        // The lines are emptied but stay active; only switching the face off below makes them
        // inactive.
        Assert.All(beams, static line => Assert.True(line is { IsActive: true, Points.Length: 0 }));
        face.IsOn = false;
        Assert.All(beams, static line => Assert.False(line.IsActive));
    }

    [Fact]
    public void TheWheelGoesThroughWhatHeCarriesAndBeginsWithWhatHeHadToPutAway()
    {
        using var stage = new HeroStage();
        var weapons = stage.Player.WeaponController;
        stage.Draw(WeaponSlotTypes.Main);
        string Turn(float notches)
        {
            stage.Play.World.Input.ReportWheel(notches);
            stage.Play.Advance(0.1f);
            return weapons.CurrentWeapon!.Name;
        }

        // The turns run from left to right, each starting from the weapon the last one left. Half
        // notches add up: the first -0.5 changes nothing, the second completes a notch.
        Assert.Equal(["Cork Gun", "Fists", "Cork Gun", "Cork Gun", "Fists"], [Turn(-1), Turn(-1), Turn(1), Turn(-0.5f), Turn(-0.5f)]);
        Turn(1);
        weapons.ActivateFists();                // he swims
        // Above it took a turn of +1 to get from the fists to the Cork Gun. After it was put away
        // for him, -1 brings it back too.
        Assert.Equal("Cork Gun", Turn(-1));
    }

    [Fact]
    public void HoldsWhatHeHadBeforeHeNeededBothHands()
    {
        using var stage = new HeroStage();
        var gun = stage.Draw(WeaponSlotTypes.Main);
        stage.Player.WeaponController.PutAway();
        Assert.Equal("Fists", stage.Player.WeaponController.CurrentWeapon!.Name);
        stage.Play.Advance(0.1f);               // he stands on the ground
        Assert.Same(gun, stage.Player.WeaponController.CurrentWeapon);
    }

    [Fact]
    public void ABorrowedWeaponNeverRunsOutAndIsGoneTomorrow()
    {
        var file = new MemoryFile();
        using (var stage = new HeroStage(store: file))
        {
            stage.Play.Advance(0.3f);
            var weapons = stage.Player.WeaponController;
            stage.Draw(Guns.Ferryman, slot: 3);
            // Returns the number of the weapon that had the slot, here the Ferryman's.
            Assert.Equal(Arms.NumberOf(Guns.Ferryman), weapons.EquipWeapon(HeroStage.ItemOf(Guns.TownCrier), 3, temporary: true));
            Assert.Equal("Fists", weapons.CurrentWeapon!.Name);         // it isn't in his hand yet
            weapons.ChooseSlot(3);
            weapons.LockWeponSet();
            // A locked set refuses the weapon and answers -1.
            Assert.Equal(-1, weapons.EquipWeapon(HeroStage.ItemOf(Guns.Ferryman), 3, temporary: false));
            var borrowed = (RangedWeapon)weapons.CurrentWeapon!;
            // Without finite rounds the text shows only the cartridge, with no spare count after
            // it.
            Assert.Equal(("Town Crier", false, "6"), (borrowed.Name, borrowed.IsFiniteAmmo, borrowed.AmmoCountText));
        }
        using var tomorrow = new HeroStage(store: file);
        // The loan covered the Ferryman but didn't replace it in the save.
        Assert.Equal("Ferryman", tomorrow.Player.WeaponController.WeaponSet.Slots[3].WeaponInstance!.Name);
    }

    [Fact]
    public void WeaponsInAListGoRound()
    {
        using var stage = new HeroStage();
        var (weapons, pistol) = (stage.Player.WeaponController, stage.Draw(WeaponSlotTypes.Additional));
        var fists = weapons.WeaponSet.Slots[0].WeaponInstance!;
        weapons.AddWeaponInList(fists);
        weapons.AddWeaponInList(pistol);
        weapons.AddWeaponInList(pistol);
        // Left leads to the pistol, and right from there comes round to the fists.
        weapons.SwitchWeapon(right: false);
        Assert.Same(pistol, weapons.CurrentWeapon);
        weapons.SwitchWeapon(right: true);
        Assert.Same(fists, weapons.CurrentWeapon);
        weapons.SwitchWeapon(right: true);
        // The pistol is in his hand at this moment, so removing it must also put the other weapon
        // there.
        weapons.RemoveWeaponFromList(pistol);
        Assert.Same(fists, weapons.CurrentWeapon);
    }

    [Fact]
    public void AGunCanCostBreathInPlaceOfRounds()
    {
        using var stage = new HeroStage();
        var pistol = (RangedWeapon)stage.Draw(WeaponSlotTypes.Additional);
        var stamina = stage.Player.stats.stamina;
        int rounds = pistol.AmmoCount;
        pistol.EnergyCost = 30;
        stamina.Set(70);
        // With a cost per shot the cartridge counts whole shots of stamina: 70 / 30 gives 2.
        Assert.Equal(2, pistol.AmmoInCartridgeCount);
        Assert.True(pistol.PrepareAttack());
        // One shot takes 30 of the 70, and the 40 left are enough for one more. The real rounds
        // stay untouched.
        Assert.Equal((40, 1, rounds), (MathF.Round(stamina.Current), pistol.AmmoInCartridgeCount, pistol.AmmoCount));
        stamina.Set(20);
        // Puts the last shot far enough back that its delay can't be the reason for the state
        // below. A stamina of 20 is too little for a shot, and it must not start a reload either.
        pistol.lastAttackTime = 0;
        Assert.Equal(RangedAttackState.Idle, pistol.GetRangedAttackState());
        Assert.False(pistol.IsRecharging);
    }

    [Fact]
    public void NoShotLeavesWhileAFriendStandsUnderTheCrosshair()
    {
        using var stage = new HeroStage(things: () => [Target(12)]);
        var (play, pistol) = (stage.Play, (RangedWeapon)stage.Draw(WeaponSlotTypes.Additional));
        var friend = play.Find<Dummy>();
        friend.Faction = Faction.Player;
        int rounds = pistol.AmmoCount;
        play.Hold(Key.MouseLeft);
        play.Advance(1.5f);
        Assert.Equal((rounds, 100), (pistol.AmmoCount, friend.Health.Current));
        // The button is still held: once the friend is out of the way the gun has to fire without
        // a new press.
        friend.Transform.Position += new Vector3(50, 0, 0);
        play.Advance(0.5f);
        Assert.True(pistol.AmmoCount < rounds);
    }

    /// <summary>A blow of a second hurts from 0.2 s to its end, each one once, however many of his limbs it touches.</summary>
    [Fact]
    public void ABlowHurtsEachOnceWhileItsVolumeIsOpen()
    {
        using var stage = new HeroStage(things: () => [Somebody("Near", 1), Somebody("Late", 9)]);
        var (play, fists) = (stage.Play, (MeleeWeapon)stage.Draw(WeaponSlotTypes.None));
        var (near, late) = (play.World.Find("Near")!.Get<Dummy>(), play.World.Find("Late")!.Get<Dummy>());
        var blow = fists.MeleeAnimations[0];
        // With a length of one second, the times below are also fractions of the blow.
        blow.AnimationLength = 1;
        fists.MeleeAttack((int)blow.AnimationState);
        // At 0.17 s the volume is still shut; at 0.27 s, after the next step, it has opened and
        // hurt him.
        play.Advance(0.17f);
        Assert.Equal(100, near.Health.Current);
        play.Advance(0.1f);
        Assert.Equal(100 - fists.Damage, near.Health.Current);
        // He leaves the volume at 0.27 s and returns at 0.37 s while the same blow goes on, and
        // coming in again must not hurt him again.
        near.Transform.Position += new Vector3(0, 0, 20);
        play.Advance(0.1f);
        near.Transform.Position -= new Vector3(0, 0, 20);
        play.Advance(0.7f);
        Assert.Equal(100 - fists.Damage, near.Health.Current);
        // By now 1.07 s have passed and the blow is over, so whoever steps into its place stays
        // whole.
        late.Transform.Position = near.Transform.Position;
        play.Advance(0.2f);
        Assert.Equal(100, late.Health.Current);

        static SceneObject Somebody(string name, float ahead)
        {
            // Made before the object because both limbs pass their damage on to it. One blow
            // touches two colliders but may count only once.
            var whole = new Dummy();
            return new(name, position: new(0, 0, ahead), layer: Layers.Character) { new Body { Mass = 80, IsKinematic = true }, whole, Limb(-0.2f),
                Limb(0.2f) };

            SceneObject Limb(float x) => new("Limb", position: new(x, 1.2f, 0), layer: Layers.Character) { new SphereCollider(0.15f),
                new BodyPartDamageReciever { RerouteEntity = whole } };
        }
    }

    /// <summary>His arms and the weapon's volume have times of their own, and a blow that shows but doesn't hurt feels broken.</summary>
    [Fact]
    public void EveryBlowOfEveryBladeHurtsWhoStandsAhead()
    {
        using var stage = new HeroStage(things: static () => [Dummy.Standing("Somebody", new(0, 0, 1.1f), health: 10_000)]);
        var (play, target) = (stage.Play, stage.Play.Find<Dummy>());
        stage.Draw(WeaponSlotTypes.None);
        foreach (var weapon in (Template[])[Blades.Baton, Blades.OysterKnife, Blades.Bat, Blades.Crowbar, Blades.GolfClub, Blades.FireAxe,
            Blades.NeonTubes])
        {
            var blade = (MeleeWeapon)stage.Draw(weapon);
            // The loop keeps the list it began with, so the change to MeleeAnimations inside it
            // doesn't cut it short.
            foreach (var blow in blade.MeleeAnimations)
            {
                play.Advance(1);
                // Leaves the blade a single blow to choose from, so that the one under test is the
                // one that is struck.
                blade.MeleeAnimations = [blow];
                float before = target.Health.Current;
                play.Hold(Key.MouseLeft);
                play.Advance(0.1f);
                play.Release(Key.MouseLeft);
                play.Advance(1);
                // A blow that misses leaves his health as it was, and one that counts twice takes
                // too much; both fail.
                Assert.True(target.Health.Current == before - blade.Damage,
                    $"{blade.Name}, {blow.AnimationState}: {before - target.Health.Current} damage");
            }
        }
    }

    [Fact]
    public void AMinigunFiresOnceItsBarrelsTurnFastEnough()
    {
        using var stage = new HeroStage();
        stage.Draw(WeaponSlotTypes.None);
        var minigun = (MinigunRangedWeapon)stage.Draw(HeavyGuns.Carousel);
        // Takes the counter of a newly made minigun in place of the Carousel's own, so the time
        // below doesn't depend on how that gun is set up.
        minigun.CrankingCounter = new MinigunRangedWeapon().CrankingCounter;
        double begun = stage.Play.Clock.GameTime;
        int rounds = minigun.AmmoCount;
        stage.Play.Hold(Key.MouseLeft);
        stage.Play.AdvanceUntil(() => minigun.AmmoCount < rounds, atMost: 15);
        // The first round leaves after about 10 seconds of turning; the limit of 15 above leaves
        // room to see it come late.
        Assert.Equal(10, stage.Play.Clock.GameTime - begun, tolerance: 0.4);
    }
}
