/*
 * Brings the hero into a situation, waits until the expected words stand on the screen, presses
 * the key they speak of and checks that the promised effect comes. Two tables feed this: hints for
 * what the display says by itself, and steps for what a quest's task advises; All and Steps turn
 * each entry into one case by keyboard and one by gamepad. Most other tests check that words stay
 * away, or give way to better ones, where they would mislead. Said finds a line by its exact text
 * and ButtonFor the gamepad button drawn in it. The helpers reach the hero through the managers'
 * Instance, so a stage must be open before they run.
 */
using RooftopRedline.Engine.Navigation;
using RooftopRedline.Engine.Ui;

namespace Game.Tests;

/// <summary>What a hint names does what the hint promises, in the moment in which it is read.</summary>
public sealed class HintTests
{
    /// <summary>
    /// Words must match the text on screen exactly. IsKept has to be false until the key is
    /// pressed, or the case passes without testing anything. Height is where the hero starts and
    /// has to fit Things: "Line" starts him at 14 on a block 14 high. Things is a function, so that
    /// each case builds its own objects although the table is shared.
    /// </summary>
    sealed record Hint(string Words, Key Key, Action<HeroStage> Arrange, Func<HeroStage, bool> IsKept, float Height = 0, Func<SceneObject[]>? Things = null);

    /// <summary>
    /// The names only label the cases. Several entries may wait for the same words, as both
    /// "Reload" cases do, because the same hint has to appear in different situations.
    /// </summary>
    static readonly Dictionary<string, Hint> hints = new()
    {
        ["Reload"] = new("Nearly empty", Key.G, static stage => Load(stage, 3), static stage => Gun(stage).AmmoInCartridgeCount > 3),
        ["Reload before somebody"] = new("Nearly empty", Key.G, static stage =>
        {
            // Somebody stands as near as in "Kick", but with 3 rounds left he has to read of the
            // reload, while "Kick" loads 8. The reload is seen by the count rising above the 3 set
            // here.
            Load(stage, 3);
            Meet(1.2f);
        }, static stage => Gun(stage).AmmoInCartridgeCount > 3),
        ["Kick"] = new("Kick it out of the way", Key.F, static stage =>
        {
            Load(stage, 8);
            Meet(1.2f);
        }, static _ => SuperKick.isInKickState),
        ["Aim"] = new("Aim", Key.MouseRight, Shoot, static stage => stage.Player.TakesAim),
        ["Weapons"] = new("Hold it: all weapons", Key.Tab, static stage =>
        {
            // Without this the shot would bring up "Aim", as in the entry above. Once he has held
            // the right button for 0.2 seconds, the same shot has to lead on to the weapons.
            stage.Play.Hold(Key.MouseRight);        // he knows that one
            stage.Play.Advance(0.2f);
            stage.Play.Release(Key.MouseRight);
            Shoot(stage);
        }, static stage => stage.Play.World.Find("WeaponWheel")?.IsActive == true),
        ["Weapons in place of fists"] = new("Hold it: all weapons", Key.Tab, static stage =>
        {
            // The baton is drawn first, so that he owns something besides his fists which the
            // wheel could offer; the blow is then struck with bare fists.
            stage.Draw(Blades.Baton);
            stage.Player.WeaponController.ActivateFists();
            stage.Play.Tap(Key.MouseLeft);
        }, static stage => stage.Play.World.Find("WeaponWheel")?.IsActive == true),
        ["Strike"] = new("Strike back", Key.MouseLeft, static stage =>
        {
            Meet(1.2f);
            stage.Play.Advance(0.5f);
            // The blow is dealt directly, with the person as its source and a damage of only 1, so
            // the case doesn't hang on whether and when that person attacks.
            stage.Player.OnHit(DamageType.MeleeHit, stage.Play.Find<BaseStatusNPC>(), 1, default, default, 0);
        }, static stage => stage.Player.WeaponController.CurrentWeapon!.lastAttackTime > 0),
        ["Strike in place of a kick"] = new("Strike", Key.MouseLeft, static stage =>
        {
            // With the ability gone the F below can't kick, and the hint has to offer a plain blow
            // instead. The hero hasn't struck before, so any lastAttackTime above 0 comes from the
            // key under test.
            PlayerAbilityManager.RemoveAbility((GameItemAbility)ItemsManager.Instance.GetItem(Abilities.Kick)!);
            Meet(1.2f);
            stage.Play.Advance(0.5f);
            stage.Play.Tap(Key.F);
        }, static stage => stage.Player.WeaponController.CurrentWeapon!.lastAttackTime > 0),
        ["Wall"] = new("Let go", Key.C, static stage =>
        {
            stage.Play.Hold(Key.W);
            stage.Play.AdvanceUntil(() => Moves.IsWallClimbing, atMost: 4);
            // Only a short climb, since higher up the words change: above 12 he is told to climb
            // down and no longer to let go.
            stage.Play.Advance(0.6f);
            stage.Play.Release(Key.W);
        }, static _ => !Moves.IsWallClimbing, Things: static () => [new("House", new(0, 20, 6), layer: Layers.SimpleStaticObject) { new BoxCollider(20, 40, 8) }]),
        ["Off"] = new("Leap off the wall", Key.Space, static stage => LookAsideOnAWall(stage, static () => Moves.LooksAwayFromWall),
            static stage => !Moves.IsWallClimbing && stage.Player.Transform.Position.Z < 0.5f, Things: LongHouse),
        ["Up a wall"] = new("Leap up", Key.Space, static stage => LookAsideOnAWall(stage, static () => Moves.LooksAlongWall),
            static stage => stage.Player.Transform.Position.Y > 8, Things: LongHouse),
        ["Off by hand"] = new("Let go", Key.C, static stage => LookAsideOnAWall(stage, static () => Moves.LooksAlongWall), static _ => !Moves.IsWallClimbing, Things: LongHouse),
        ["Line"] = new("Throw the line", Key.R, static stage => stage.Play.Advance(15), static _ => Moves.IsRopeFlying,
            Height: 14, Things: static () => [HeroStage.Block(default, new(40, 14, 40)), HeroStage.Block(new(0, 0, 66), new(60, 60, 10))]),
        ["Off the line"] = new("Let go of the line", Key.C, static stage => HeroStage.Press(stage.Play, Key.R), static _ => !Moves.IsRopeFlying && !Moves.IsWallClimbing,
            Height: 14, Things: static () => [HeroStage.Block(default, new(6, 14, 6)), HeroStage.Block(new(0, 0, 96), new(60, 60, 10))]),
        ["Edge"] = new("Over the edge", Key.Space, static stage =>
        {
            // The flag is cleared before UpdateOnFallImpact is called, here and in the other
            // falls; keep that order, since the call can only take in what is already set. The
            // roof lies at 40 and its edge at z = 4, where W leads him. Below 39 he has left it.
            Moves.useSuperheroLandings = false;
            stage.Player.UpdateOnFallImpact();
            stage.Play.Hold(Key.W);
        }, static stage => stage.Player.Transform.Position.Y < 39, Height: 40,
            Things: static () => [new("House", new(0, 20, 0), layer: Layers.SimpleStaticObject) { new BoxCollider(8, 40, 8) }]),
        ["Fire"] = new("On fire: get out!", Key.E, static stage =>
        {
            Drive<DrivableCar>(CityCars.Notary);
            stage.Play.Advance(1);
            var status = PlayerInteractionsManager.Instance.LastDrivableVehicle!.GetVehicleStatus();
            // Twice the full health as damage is enough whatever state the car is in.
            status.OnHit(DamageType.Bullet, null, status.Health.Max * 2, default, default, 0);
        }, static _ => !PlayerInteractionsManager.Instance.inVehicle),
        ["Deadly fall, out of breath"] = new("Catch a wall: a deadly fall", Key.R, static stage =>
        {
            (Moves.useRope, Moves.useSuperheroLandings) = (true, false);
            stage.Player.UpdateOnFallImpact();
            // This is the only difference from "Deadly fall": even without breath he has to be
            // told of the wall, and the throw has to work.
            stage.Player.stats.stamina.SetAmount(-1000);
            stage.Hero.Transform.Position = new(0, 80, -3);
        }, static _ => Moves.RopeThrownAt > 0,
            Things: static () => [new("House", new(12, 60, 6), layer: Layers.SimpleStaticObject) { new BoxCollider(8, 120, 40) }]),
        ["Deadly fall"] = new("Catch a wall: a deadly fall", Key.R, static stage =>
        {
            (Moves.useRope, Moves.useSuperheroLandings) = (true, false);
            stage.Player.UpdateOnFallImpact();
            // The house reaches from x = 8 to 16, from z = -14 to 26 and up to 120, so at a height
            // of 80 he falls beside a wall that is 8 away and still rises 40 above him.
            stage.Hero.Transform.Position = new(0, 80, -3);
        }, static _ => Moves.RopeThrownAt > 0,
            Things: static () => [new("House", new(12, 60, 6), layer: Layers.SimpleStaticObject) { new BoxCollider(8, 120, 40) }]),
        ["Known for"] = new("The whole square is talking about it", Key.Y, static _ => UIGame.Instance.achievmentUI!.Announce("", "Ten Tests", new() { MoneyReward = 100 }),
            static _ => GameplayUtils.OnPause),
        ["Reward"] = new("Take it", Key.Enter, static stage =>
        {
            stage.Play.Advance(2);
            stage.Play.Find<QwestCompleteViewController>().Show(new() { MoneyReward = 100 }, "A job");
            // IsKept waits for the pause to end, so the pause must have begun first; otherwise the
            // case would be fulfilled before any key is pressed.
            stage.Play.AdvanceUntil(static () => GameplayUtils.OnPause, atMost: 4);
            stage.Play.Advance(1);
        }, static _ => !GameplayUtils.OnPause),
        ["New level"] = new("New level", Key.L, static _ => PlayerInfoManager.UpgradePoints++, static _ => GameplayUtils.OnPause),
        ["Get in"] = new("Get in", Key.E, static _ => HeroStage.Park<DrivableCar>(CityCars.Notary, x: 2), static _ => PlayerInteractionsManager.Instance.inVehicle),
        ["Get out"] = new("Get out", Key.E, static stage =>
        {
            // DriveOff takes care of the pedals, after which "Station" expects the radio's hint.
            // Holding Z meanwhile settles that one too, and leaves room for the way out.
            stage.Play.Hold(Key.Z);                 // he knows the radio
            DriveOff(stage);
            stage.Play.Release(Key.Z);
        }, static _ => !PlayerInteractionsManager.Instance.inVehicle),
        ["Get off"] = new("Get off", Key.E, static _ => Drive<DrivableVehicle>(Motorbikes.OldFlame), static _ => !PlayerInteractionsManager.Instance.inVehicle),
        ["Fly"] = new("Fly", Key.V, static stage =>
        {
            Moves.UseSuperFly = true;
            // High enough that he is still in the air when the words come, and while the key takes
            // effect.
            stage.Hero.Transform.Position = new(0, 90, 0);
        }, static stage => stage.Player.IsFlying),
        ["Down a wall"] = new("Climb down over this edge", Key.C, static stage => stage.Hero.Transform.Position = new(0, 14, 2.4f), static _ => Moves.IsWallClimbing,
            Height: 14, Things: static () => [HeroStage.Block(default, new(6, 14, 6))]),
        ["Down from an edge"] = new("Climb down", Key.C, static stage =>
        {
            // The same house and the same walk as in "Edge": at one edge both the leap with Space
            // and the climb with C have to be offered.
            Moves.useSuperheroLandings = false;
            stage.Player.UpdateOnFallImpact();
            stage.Play.Hold(Key.W);
        }, static _ => Moves.IsWallClimbing, Height: 40, Things: static () => [new("House", new(0, 20, 0), layer: Layers.SimpleStaticObject) { new BoxCollider(8, 40, 8) }]),
        ["Pedals"] = new("Gas and brake", Key.W, static _ => Drive<DrivableCar>(CityCars.Notary), static _ => Controls.GetAxis("Vertical") > 0),
        ["Roof"] = new("Back onto the wheels", Key.W, static stage =>
        {
            Drive<DrivableCar>(CityCars.Notary);
            stage.Play.Advance(1);
            var car = PlayerInteractionsManager.Instance.LastDrivableVehicle!.Transform;
            // Half a turn about its own length puts the car on its roof. It is lifted by 1.6 at
            // the same time, so that the roof doesn't end up in the ground.
            car.Place(car.Position + new Vector3(0, 1.6f, 0), Rotations.About(car.Forward, 180) * car.Rotation);
        }, static _ => PlayerInteractionsManager.Instance.LastDrivableVehicle is { IsOverturned: false }),
        ["Station"] = new("Another station", Key.Z, DriveOff, static _ => Controls.GetAxis("Radio") != 0),
        ["Next station"] = new("Another station", Key.X, DriveOff, static _ => Controls.GetAxis("Radio") != 0),
        ["Fold"] = new("Fold into a car", Key.T, static stage => stage.BecomeRobot(), static _ => PlayerInteractionsManager.Instance.inVehicle),
        ["Unfold"] = new("Stand up again", Key.T, static stage =>
        {
            stage.BecomeRobot().Transformer!.Transform();
            // He must sit in the car before the hint is sought, because IsKept asks for the
            // opposite and would be true from the start.
            stage.Play.AdvanceUntil(static () => PlayerInteractionsManager.Instance.inVehicle, atMost: 6);
        }, static _ => !PlayerInteractionsManager.Instance.inVehicle),
        ["Cannon"] = new("Fire", Key.MouseLeft, static _ => Drive<DrivableTank>(Fleet.GrandPiano), static _ => Controls.GetButton("Fire")),
        ["Rockets"] = new("Gun and rockets", Key.MouseRight, static _ => Drive<DrivableMech>(Fleet.WindowSpider), static _ => Controls.GetButton("Fire2")),
        ["Higher"] = new("Up", Key.Space, static _ => Drive<DrivableHelicopter>(Fleet.CeilingFan), static _ => Controls.GetAxis("Vertical_Heli") > 0),
        ["Lower"] = new("Down", Key.LeftControl, static _ => Drive<DrivableHelicopter>(Fleet.CeilingFan), static _ => Controls.GetAxis("Vertical_Heli") < 0),
    };

    /// <summary>
    /// Two rows for each name, so a new entry in the table is tested by keyboard and by gamepad
    /// without further work. Only the name travels, and the test looks up the rest.
    /// </summary>
    public static IEnumerable<TheoryDataRow<string, bool>> All => from name in hints.Keys from byPad in (bool[])[false, true] select new TheoryDataRow<string, bool>(name, byPad);

    /// <summary>
    /// Arranges the situation, waits up to 8 seconds for the words, then holds the key or its
    /// gamepad button for 0.4 seconds. If the promise isn't fulfilled by then, it lets go and waits
    /// up to 6 seconds more; that last wait is the check itself.
    /// </summary>
    [Theory, MemberData(nameof(All))]
    public void AKeyDoesWhatItsHintSays(string name, bool byPad)
    {
        var hint = hints[name];
        using var stage = new HeroStage(hint.Height, things: () => [HeroStage.NoStreets(), .. hint.Things?.Invoke() ?? []]);
        var (play, pad) = (stage.Play, new PadPlayer(stage.Play));
        play.Advance(0.5f);
        hint.Arrange(stage);
        // A slight tilt of the right stick makes the gamepad the device in use. It must come
        // before the words are read, because ButtonFor goes by the buttons drawn in them.
        if (byPad) pad.Hold(look: new(0, 0.25f), seconds: 0.1f);        // he takes it up
        Element? said = null;
        play.AdvanceUntil(() => (said = Said(play, hint.Words)) != null, atMost: 8);
        if (byPad) pad.Hold(ButtonFor(hint.Key, said!), seconds: 0.4f);
        else
        {
            play.Hold(hint.Key);
            play.Advance(0.4f);
        }
        // The wheel of weapons or the gas may last only as long as the key is down, so this is
        // asked before letting go.
        if (hint.IsKept(stage)) return;             // some want to be held, others act when they are let go
        if (byPad) pad.Rest(0.1f);
        else play.Release(hint.Key);
        play.AdvanceUntil(() => hint.IsKept(stage), atMost: 6);
    }

    /// <summary>His line would only tell him to stand still, but his hands still hold a wall, where he looks at one that he can reach.</summary>
    [Fact]
    public void NobodyIsToldToCatchWhatHeCannot()
    {
        // The wall's face is at z = 25 and its top at 120, so from a height of 80 he falls towards
        // the ground with the wall before him.
        using var stage = new HeroStage(things: static () => [HeroStage.NoStreets(), HeroStage.Block(new(0, 0, 27), new(60, 120, 4))]);
        stage.Play.Advance(0.5f);
        (Moves.useRope, Moves.useSuperheroLandings) = (true, false);
        stage.Player.UpdateOnFallImpact();
        stage.Hero.Transform.Position = new(0, 80, 0);
        stage.Play.AdvanceUntil(() => stage.Player.WillBeHurt, atMost: 4);
        Assert.Equal("R", Shown());
        stage.Player.stats.stamina.SetAmount(-1000);
        Assert.Equal("R", Shown());                 // he throws it with his last breath
        // Without the line only his hands are left, and the key named changes from R to W. Once
        // the view turns away from the wall there is nothing to catch, and the sign has to vanish.
        Moves.useRope = false;
        Assert.Equal("W", Shown());
        CameraManager.Instance.CutTo(Rotations.About(Vector3.UnitY, 180));
        Assert.Null(Shown());

        // Lets 0.1 seconds pass first, so that the display can take in what was just changed.
        // Gives the first text of the sign, which is the key's name, or null while the sign is
        // hidden.
        string? Shown()
        {
            stage.Play.Advance(0.1f);
            var way = stage.Play.Find<HeroDisplay>().WayOut;
            return way.IsShown ? way.Object.FindBelow<Text>()!.Value : null;
        }
    }

    /// <summary>"Let go" would be his death there.</summary>
    [Fact]
    public void WhoeverHangsHighIsToldHowToClimbDown()
    {
        using var stage = new HeroStage(things: static () => [new("House", new(0, 20, 6), layer: Layers.SimpleStaticObject) { new BoxCollider(20, 40, 8) }]);
        stage.Play.Hold(Key.W);
        // The wall goes up to 40, so at 12 he is high above the ground but far from the top.
        stage.Play.AdvanceUntil(() => stage.Player.Transform.Position.Y > 12, atMost: 12);
        stage.Play.Release(Key.W);
        stage.Play.AdvanceUntil(() => Said(stage.Play, "Climb down") != null, atMost: 2);
        Assert.Null(Said(stage.Play, "Let go"));
        stage.Play.Hold(Key.S);
        // He must still hold the wall below 9: having fallen there wouldn't count as climbing
        // down.
        stage.Play.AdvanceUntil(() => Moves.IsWallClimbing && stage.Player.Transform.Position.Y < 9, atMost: 4);
        Assert.Null(Said(stage.Play, "Climb down"));
    }

    /// <summary>
    /// The counterpart of "Strike": the source of the hit is 12 away instead of 1.2. The words are
    /// looked for every quarter of a second over 3 seconds, so that a short appearance is noticed
    /// too.
    /// </summary>
    [Fact]
    public void NobodyIsToldToStrikeWhoeverIsOutOfReach()
    {
        using var stage = new HeroStage(things: static () => [HeroStage.NoStreets()]);
        Meet(12);
        stage.Play.Advance(0.5f);
        stage.Player.OnHit(DamageType.Collision, stage.Play.Find<BaseStatusNPC>(), 1, default, default, 0);
        for (int i = 0; i < 12; i++)
        {
            stage.Play.Advance(0.25f);
            Assert.Null(Said(stage.Play, "Strike back"));
        }
    }

    /// <summary>
    /// A bullet that costs four fifths of his health raises the sign. That it is on is checked
    /// first, as its absence after the move to z = 200 would otherwise prove nothing.
    /// </summary>
    [Fact]
    public void NobodyIsToldToFleeFromWhomHeHasLeftBehind()
    {
        using var stage = new HeroStage(things: static () => [HeroStage.NoStreets()]);
        Meet(5);
        stage.Play.Advance(0.5f);
        stage.Player.OnHit(DamageType.Bullet, stage.Play.Find<BaseStatusNPC>(), stage.Player.Health.Max * 0.8f, default, default, 0);
        var danger = stage.Play.Find<DangerIndicator>().Sign;
        stage.Play.Advance(0.2f);
        Assert.True(danger.IsActive);
        stage.Hero.Transform.Position = new(0, 0, 200);
        stage.Play.Advance(0.2f);
        Assert.False(danger.IsActive);
    }

    /// <summary>
    /// The box of water is 6 high and hangs 3 below its object's centre, so it fills 0 to 6 and
    /// covers the parked car. It is a trigger, which lets the car stand in it. The other seas here
    /// are built in the same way.
    /// </summary>
    [Fact]
    public void NobodyIsToldOfTheRadioWhileHeSinks()
    {
        using var stage = new HeroStage(things: static () => [HeroStage.NoStreets(), new("Sea", position: new(0, 6, 0), layer: Layers.Water)
        {
            new BoxCollider(400, 6, 400) { IsTrigger = true, Centre = new(0, -3, 0) },
        }]);
        var car = HeroStage.Park<DrivableCar>(CityCars.Notary, x: 4);
        stage.Play.Advance(0.5f);
        PlayerInteractionsManager.Instance.InstantEnterVehicle(car, false);
        for (int i = 0; i < 12; i++)
        {
            stage.Play.Advance(0.25f);
            Assert.Null(Said(stage.Play, "Another station"));
        }
    }

    /// <summary>"Too fast: climb" stood there until he drowned, beside a rotor that span up.</summary>
    [Fact]
    public void WhoeverSinksInAHelicopterIsToldToGetOut()
    {
        using var stage = new HeroStage(things: static () => [HeroStage.NoStreets(), new("Sea", position: new(0, 12, 0), layer: Layers.Water)
        {
            new BoxCollider(400, 12, 400) { IsTrigger = true, Centre = new(0, -6, 0) },
        }]);
        var copter = HeroStage.Park<DrivableHelicopter>(Fleet.CeilingFan, x: 4);
        copter.Transform.Position = new(4, 60, 0);
        stage.Play.Advance(0.1f);
        PlayerInteractionsManager.Instance.InstantEnterVehicle(copter, false);
        // For 12 seconds in steps of 0.1 the helicopter is put back to 60 as long as its rotor is
        // slower than 10.2, so that it doesn't fall into the sea before it can fly.
        for (int i = 0; i < 120; i++, stage.Play.Advance(0.1f))
            if (copter.CurrentBladesRotateSpeed < 10.2f) copter.Transform.Position = new(4, 60, 0);      // its rotor turns
        stage.Play.Hold(Key.LeftControl);
        // The warning about speed has to be seen before the water is reached; only then does the
        // last check show that it gave way to the one about sinking.
        stage.Play.AdvanceUntil(() => Said(stage.Play, "Too fast: climb, or it will be a crater") != null, atMost: 12);
        stage.Play.AdvanceUntil(() => copter.DeepInWater, atMost: 8);
        stage.Play.Advance(0.1f);
        Assert.Equal((true, false, false), (Said(stage.Play, "Sinking: get out!") != null, Said(stage.Play, "Too fast: climb, or it will be a crater") != null, Said(stage.Play, "The rotor spins up") != null));
    }

    /// <summary>The line only takes him to the quay's wall.</summary>
    [Fact]
    public void WhoeverHangsOnAQuayInTheWaterIsToldHowHeGetsOut()
    {
        // The water reaches up to 6 and he starts in it at 4.5. The quay's face is at z = 9 and
        // its top at 9, so the line brings him to a wall that rises 3 above the water.
        using var stage = new HeroStage(height: 4.5f, things: static () =>
        [
            HeroStage.NoStreets(), new("Sea", position: new(0, 6, 0), layer: Layers.Water) { new BoxCollider(90, 6, 90) { IsTrigger = true, Centre = new(0, -3, 0) } },
            HeroStage.Block(new(0, 0, 12), new(40, 9, 6), Layers.Terrain),
        ]);
        stage.Play.Advance(1);
        HeroStage.Press(stage.Play, Key.R);
        stage.Play.AdvanceUntil(() => Said(stage.Play, "Climb out of the water") != null, atMost: 4);
        stage.Play.Hold(Key.W);
        // At 8.9 he is as good as on top of the quay, and the advice has to be gone.
        stage.Play.AdvanceUntil(() => stage.Hero.Transform.Position.Y > 8.9f, atMost: 6);
        Assert.Null(Said(stage.Play, "Climb out of the water"));
    }

    /// <summary>While he lets go of it he hangs on it, with nothing but air around him.</summary>
    [Fact]
    public void NobodyIsToldOfAnEdgeWhereHeLeavesAFlyingHelicopter()
    {
        using var stage = new HeroStage(things: static () => [HeroStage.NoStreets()]);
        stage.Play.Advance(0.5f);
        Drive<DrivableHelicopter>(Fleet.CeilingFan);
        stage.Play.Advance(8);                      // its rotor turns
        PlayerInteractionsManager.Instance.LastDrivableVehicle!.Transform.Position = new(0, 60, 0);
        stage.Play.Advance(0.1f);
        // W stays down because walking on is what brings up "Over the edge" on a real roof.
        stage.Play.Hold(Key.W);
        stage.Play.Tap(Key.E);
        for (int i = 0; i < 15; i++)
        {
            stage.Play.Advance(0.2f);
            Assert.Null(Said(stage.Play, "Over the edge"));
        }
        // Had he never left the helicopter, the silence above would mean nothing.
        Assert.False(PlayerInteractionsManager.Instance.inVehicle);
    }

    /// <summary>Whoever did what the word said was thrown forty metres on.</summary>
    [Fact]
    public void NobodyIsToldToGetOutInTheAir()
    {
        using var stage = new QuestStage(QuestStage.Quest("On foot", steps["On foot"].Task), things: static () => [HeroStage.NoStreets()]);
        stage.TakeAll();
        Drive<DrivableHelicopter>(Fleet.CeilingFan);
        stage.Play.Advance(1);
        // On the ground the advice names a key. In the air it has to change its words and name
        // none, since there is no key that would help at once.
        Assert.Equal((Key.E, "Get out. The last steps are on foot"), Advice());
        stage.Play.Advance(7);                      // its rotor turns
        PlayerInteractionsManager.Instance.LastDrivableVehicle!.Transform.Position = new(4, 12, 0);
        stage.Play.Advance(0.1f);
        Assert.Equal((Key.None, "Land first. The last steps are on foot"), Advice());
        for (int look = 0; look < 20; look++)
        {
            // Put back to 12 before each look, so that it neither lands nor climbs away. The first
            // eleven looks aren't checked, which gives a line that was already on screen about a
            // second to go.
            PlayerInteractionsManager.Instance.LastDrivableVehicle.Transform.Position = new(4, 12, 0);
            stage.Play.Advance(0.1f);
            if (look > 10) Assert.Null(Said(stage.Play, "Get out"));
        }

        // Asks the quest's current task itself and not the screen, so no wait for a line to fade
        // in is needed. It relies on TakeAll having given him a marked quest.
        static (Key, string?) Advice() => GameEventManager.Instance.MarkedQwest!.currentTask.Hint is var hint ? (hint.Key, hint.Words) : default;
    }

    /// <summary>Standing still in the water is what costs him his breath.</summary>
    [Fact]
    public void NobodyIsToldToStandStillInTheWater()
    {
        using var stage = new HeroStage(things: static () => [HeroStage.NoStreets(), new("Sea", position: new(0, 6, 0), layer: Layers.Water)
        {
            new BoxCollider(400, 6, 400) { IsTrigger = true, Centre = new(0, -3, 0) },
        }]);
        // He has to be swimming before his breath is taken, as the answer to R depends on where he
        // is.
        stage.Play.AdvanceUntil(() => stage.Player.IsSwiming, atMost: 4);
        stage.Player.stats.stamina.SetAmount(-1000);
        stage.Play.Advance(0.1f);
        stage.Play.Tap(Key.R);
        Assert.NotNull(Said(stage.Play, "Out of breath: out of the water first"));
    }

    /// <summary>
    /// Holds no words, unlike hints: the test takes them from the task while it runs. "On foot" and
    /// "Far away" are also looked up by name in other tests, so renaming them breaks those.
    /// </summary>
    static readonly Dictionary<string, (string Task, Key Key, Action<PlaySession> Arrange, Func<PlaySession, bool> IsKept)> steps = new()
    {
        ["On foot"] = (QuestStage.Task("ReachPointTaskNode", "\"PointPosition\": [0, 0, -15]"), Key.E,
            SitDown, static _ => !PlayerInteractionsManager.Instance.inVehicle),
        ["Leave it there"] = (QuestStage.Task("LeaveACarAtPointTaskNode", "\"PointPosition\": [4, 0, 0]"), Key.E,
            SitDown, static _ => !PlayerInteractionsManager.Instance.inVehicle),
        ["Far away"] = (QuestStage.Task("ReachPointTaskNode", "\"PointPosition\": [0, 0, 800]"), Key.M,
            static _ => { }, static _ => GameplayUtils.OnPause),
        ["Shop"] = (QuestStage.Task("BuyGameItemTaskNode", $"\"ItemID\": {Arms.NumberOf(Blades.Baguette)}"), Key.Escape,
            static _ => { }, static play => play.World.Screen.Focused?.Object.Name == "Shop"),
        ["Swing"] = (QuestStage.Task("SwingToPointTaskNode", "\"PointPosition\": [0, 0, 60]"), Key.R,
            static _ => Moves.useRope = true, static _ => Moves.RopeThrownAt > 0),
    };

    public static IEnumerable<TheoryDataRow<string, bool>> Steps => from name in steps.Keys from byPad in (bool[])[false, true] select new TheoryDataRow<string, bool>(name, byPad);

    /// <summary>Also what a quest's step advises.</summary>
    [Theory, MemberData(nameof(Steps))]
    public void AKeyDoesWhatAQuestAdvises(string name, bool byPad)
    {
        // Works like AKeyDoesWhatItsHintSays, but the situation comes from a quest. The quest is
        // taken before arrange runs, so that the advice answers to what happens afterwards.
        var (task, key, arrange, isKept) = steps[name];
        using var stage = new QuestStage(QuestStage.Quest(name, task), things: static () =>
            [HeroStage.NoStreets(), new("Ways") { new NavigationSurface(AgentKind.People, 60) }, new("Parked") { new ParkedVehicles() }]);
        var (play, pad) = (stage.Play, new PadPlayer(stage.Play));
        stage.TakeAll();
        arrange(play);
        if (byPad) pad.Hold(look: new(0, 0.25f), seconds: 0.1f);
        string words = "";
        // Waits for the task to have some advice, where no marked quest counts as none. Whether
        // that advice also reaches the screen is a second step, with up to 12 seconds for it.
        play.AdvanceUntil(() => (words = GameEventManager.Instance.MarkedQwest?.currentTask.Hint.Words ?? "") != "", atMost: 4);
        Element? said = null;
        play.AdvanceUntil(() => (said = Said(play, words)) != null, atMost: 12);
        play.Advance(0.5f);                             // he reads it
        if (byPad) pad.Press(ButtonFor(key, said!));
        else play.Tap(key);
        play.AdvanceUntil(() => isKept(play), atMost: 6);
    }

    /// <summary>On his first flights the lesson about the throw still stood there, and the way off counted as read.</summary>
    [Fact]
    public void WhatStoodBehindSomethingElseIsNamedAgain()
    {
        using var stage = new HeroStage(14, things: static () => [HeroStage.NoStreets(), HeroStage.Block(default, new(6, 14, 6)), HeroStage.Block(new(0, 0, 96), new(60, 60, 10))]);
        var play = stage.Play;
        // Three flights, because the words have to come back on each of them, within 2 seconds
        // after the throw. Each starts again from the top of the block.
        for (int flight = 0; flight < 3; flight++)
        {
            stage.Hero.Transform.Position = new(0, 14, 0);
            play.Advance(2);
            HeroStage.Press(play, Key.R);
            play.AdvanceUntil(() => Said(play, "Let go of the line") != null, atMost: 2);
            // Read at the very moment when the words are there: nothing of the reminders may show
            // beside them.
            Assert.Equal(0, play.Find<CityReminders>().CrossAlpha);
            HeroStage.Press(play, Key.Space);
        }
    }

    /// <summary>It stood below a fight for fifteen seconds.</summary>
    [Fact]
    public void TheMapIsNamedOnceForEachWayAndNotInAFight()
    {
        using var stage = new QuestStage(QuestStage.Quest("Far", steps["Far away"].Task), things: static () => [HeroStage.NoStreets()]);
        stage.TakeAll();
        var play = stage.Play;
        // The lesson for beginners is put away, so that it can't stand in front of the words that
        // this test is about.
        play.Find<FirstSteps>().IsShown = false;
        string words = GameEventManager.Instance.MarkedQwest!.currentTask.Hint.Words!;
        // Both alphas have to be above 0, since either one alone can make the line invisible.
        play.AdvanceUntil(() => Said(play, words) is { Alpha: > 0, CrossAlpha: > 0 }, atMost: 12);
        play.Tap(Key.MouseLeft);
        play.Advance(0.5f);
        // The text still exists while it is hidden, so its Alpha is asked for and not whether it
        // can be found.
        Assert.Equal(0, Said(play, words)!.Alpha);
        play.AdvanceUntil(() => Said(play, words) is { Alpha: > 0, CrossAlpha: > 0 }, atMost: 12);
        // The second time nothing disturbs it: it has to fade by itself within 7 seconds, and then
        // stay away for the 10 seconds that follow.
        play.AdvanceUntil(() => Said(play, words)!.Alpha == 0, atMost: 7);
        for (int second = 0; second < 10; second++, play.Advance(1)) Assert.Equal(0, Said(play, words)!.Alpha);
    }

    /// <summary>Both stood below a fight against an old machine, where there is no map, and food lies higher up: that is what he reads once he needs it.</summary>
    [Fact]
    public void InAHallNobodyIsToldOfTheTown()
    {
        using var stage = new QuestStage(QuestStage.Quest("Far", steps["Far away"].Task), things: static () => [HeroStage.NoStreets()]);
        stage.TakeAll();
        var (play, runner) = (stage.Play, GameEventManager.Instance);
        play.Find<FirstSteps>().IsShown = false;
        string map = runner.MarkedQwest!.currentTask.Hint.Words!;
        const string food = "Food heals: oranges, bread, gelato. The map shows the nearest", higher = "Food and rounds glitter up there, on the balconies: leap onto them";
        bool isInHall = true;
        // The function reads the variable each time it is called, so setting isInHall to false
        // further down is all it takes to lead him out.
        runner.IsOnMission = () => isInHall;
        play.Advance(1);
        // At full health the advice about the balconies has to be missing; it may only come once
        // his health has dropped to 50.
        Assert.Null(Said(play, higher));
        PlayerManager.Instance.Player.Health.Set(50);
        play.AdvanceUntil(() => Said(play, higher) != null, atMost: 1);
        for (int second = 0; second < 12; second++)
        {
            // Set anew each second, so that he stays in need of food for the whole time and the
            // missing words can't be put down to his having healed.
            PlayerManager.Instance.Player.Health.Set(20);
            play.Advance(1);
            Assert.Null(Said(play, food));
            // A line that isn't there at all passes as well as one that is hidden.
            Assert.True(Said(play, map) is not { Alpha: > 0 });
        }
        isInHall = false;
        var (hasFood, hasMap) = (false, false);
        // The two lines needn't be on screen together, so each is remembered once seen. The single
        // & matters: with && the map would only be looked for after the food had been seen, and a
        // line that came first could be missed.
        play.AdvanceUntil(() => (hasFood |= Said(play, food) != null) & (hasMap |= Said(play, map) is { Alpha: > 0 }), atMost: 24);
    }

    /// <summary>
    /// Compares the whole text and gives the element around it, or null if nobody says it. A line
    /// that has faded can still be found, so a test that cares whether it is visible has to look at
    /// its Alpha too.
    /// </summary>
    static Element? Said(PlaySession play, string words) => play.FindAll<Text>().Find(text => text.Value == words)?.Parent;

    /// <summary>
    /// Finds the one button drawn in the line that stands for the key in the layout in force, which
    /// is the menu's during a pause and the city's otherwise. It fails if no button or more than
    /// one fits, so it also checks that the line shows the right one.
    /// </summary>
    static PadButtons ButtonFor(Key key, Element line)
    {
        var caps = new List<KeyCap>();
        line.Object.FindAllBelow(caps);
        return Assert.Single(caps, cap => (GameplayUtils.OnPause ? PadLayout.Menu : CityPad.Layout).Any(it => it.Button == cap.Button && it.Keys.Contains(key))).Button;
    }

    /// <summary>
    /// Asked for anew at each use, since every test opens a stage with a hero of its own.
    /// </summary>
    static AnimationController Moves => PlayerManager.Instance.AnimationController;
    /// <summary>
    /// Only valid with a ranged weapon in his hand, so Draw has to come first; with fists or a
    /// blade the cast throws.
    /// </summary>
    static RangedWeapon Gun(HeroStage stage) => (RangedWeapon)stage.Player.WeaponController.CurrentWeapon!;

    /// <summary>
    /// Its face is at z = 2 and its top at 40. It is 60 wide, so that along the wall there is still
    /// wall when he looks aside.
    /// </summary>
    static SceneObject[] LongHouse() => [new("House", new(0, 20, 6), layer: Layers.SimpleStaticObject) { new BoxCollider(60, 40, 8) }];

    /// <summary>
    /// Climbs for 1.5 seconds, lets go of W and then turns the view by mouse until farEnough holds.
    /// He hangs still by then, so the turn changes only where he looks.
    /// </summary>
    static void LookAsideOnAWall(HeroStage stage, Func<bool> farEnough)
    {
        stage.Play.Hold(Key.W);
        stage.Play.AdvanceUntil(static () => Moves.IsWallClimbing, atMost: 4);
        stage.Play.Advance(1.5f);
        stage.Play.Release(Key.W);
        // Ends after 55 steps at the latest, as turned grows by 2 up to 110; that is 1.1 seconds.
        // It doesn't complain if farEnough was never reached, which then shows when the hint fails
        // to come.
        for (float turned = 0; turned < 110 && !farEnough(); turned += 2)
        {
            stage.Play.World.Input.ReportMouse(default, new(20, 0));
            stage.Play.Advance(0.02f);
        }
    }

    static void Load(HeroStage stage, int rounds)
    {
        stage.Draw(Guns.Gull9);
        // Written after the gun is drawn, since before that another weapon would be the current
        // one.
        Gun(stage).ammoInCartridgeCount = rounds;
    }

    /// <summary>
    /// A single shot without taking aim, which is what the hint about aiming answers to.
    /// </summary>
    static void Shoot(HeroStage stage)
    {
        stage.Draw(Guns.Gull9);
        stage.Play.Tap(Key.MouseLeft);
    }

    /// <summary>
    /// Puts a person on the z axis. The distance given is the true one only while the hero stands
    /// at the origin, where most stages start him.
    /// </summary>
    static void Meet(float away)
    {
        var npc = PoolManager.Instance.GetFromPool<BaseNPC>(CityPeople.TemplateOf("Builder"), new(0, 0, away), Quaternion.Identity);
        npc.QuietControllerType = NPCControllerType.Simple;
        npc.ChangeController(NPCControllerType.Simple);
    }

    /// <summary>
    /// Takes a PlaySession because the steps run on a QuestStage. He is put into the car without
    /// walking there, and the half second afterwards lets the game take note of it.
    /// </summary>
    static void SitDown(PlaySession play)
    {
        var car = HeroStage.Park<DrivableCar>(CityCars.Notary, x: 3.2f);
        car.ConstraintsSetup(true);
        play.Advance(1.5f);
        PlayerInteractionsManager.Instance.InstantEnterVehicle(car, false);
        play.Advance(0.5f);
    }

    /// <summary>He has found the pedals.</summary>
    static void DriveOff(HeroStage stage)
    {
        // Entering alone brings up "Gas and brake", as in "Pedals"; a short push on W settles that
        // and clears the way for the next hint.
        Drive<DrivableCar>(CityCars.Notary);
        stage.Play.Hold(Key.W);
        stage.Play.Advance(0.2f);
        stage.Play.Release(Key.W);
    }

    /// <summary>
    /// Parks the vehicle at x = 4 and seats him at once, so nothing of the walk to the door or the
    /// word beside it comes into the test. T has to suit the plan that is parked.
    /// </summary>
    static void Drive<T>(VehiclePlan plan) where T : DrivableVehicle => PlayerInteractionsManager.Instance.InstantEnterVehicle(HeroStage.Park<T>(plan, x: 4), false);
}
