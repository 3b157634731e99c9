/*
 * Tests how people and the hero fight: who gets angry and for how long, who runs, who calls for
 * help, and whom a blow, a shot or the crosshair picks. Most scenes put a walkable surface and a
 * dummy or the hero around one fixed place, spawn people from the pool at measured offsets and set
 * them on an enemy with FightAgainst. Time then passes, with keys or a PadPlayer for input, and
 * health, distance or the current controller is read. A Smart controller stands for somebody
 * roused, Simple for somebody calm. Tests with the hero as target often make him immortal, so that
 * his death can't end the fight.
 */
using RooftopRedline.Engine.Navigation;

namespace Game.Tests;

public sealed class FightTests
{
    /// <summary>
    /// Fights are laid out from here along z; Spawn and the hero's positions use the same origin,
    /// so 30 and 32.7 mean 2.7 metres between them.
    /// </summary>
    static readonly Vector3 place = new(20, 0, 0);

    /// <summary>Somebody who doesn't defend himself; the hero looks on.</summary>
    static HeroStage Open(out Dummy dummy, params SceneObject[] houses)
    {
        // A lambda can't capture an out parameter, so the scene below uses a local that refers to
        // the same dummy.
        var victim = dummy = new Dummy { Faction = Faction.Player, MainCollider = new CapsuleCollider(0.3f, 1.8f) { Centre = new(0, 0.9f, 0) } };
        return new(things: () =>
        [
            new("Ways") { new NavigationSurface(AgentKind.People, 120) },
            HeroStage.NoStreets(),
            new("Dummy", position: place, layer: Layers.Character) { victim.MainCollider, victim }, .. houses,
        ]);
    }

    /// <summary>
    /// The offset runs along z from the common place. The quiet controller is what somebody goes
    /// back to after a fight; the tests read that as having calmed down.
    /// </summary>
    static BaseNPC Spawn(string who, float away)
    {
        var npc = PoolManager.Instance.GetFromPool<BaseNPC>(CityPeople.TemplateOf(who), place + new Vector3(0, 0, away), Quaternion.Identity);
        npc.QuietControllerType = NPCControllerType.Simple;
        return npc;
    }

    static float Distance(BaseNPC npc, HitEntity other) => Vector3.Distance(npc.Transform.Position, other.Transform.Position);

    [Fact]
    public void AToughOneComesStrikesUntilItIsOverAndGoesBackToHisBusiness()
    {
        using var stage = Open(out var dummy);
        var play = stage.Play;
        var tough = Spawn("VelvetPillow", 12);
        tough.FightAgainst(dummy);
        // The first blow has landed, so he must have covered the 12 metres and stand within reach.
        play.AdvanceUntil(() => dummy.Health.Current < 100, atMost: 8);
        Assert.InRange(Distance(tough, dummy), 0.5f, 3);
        play.AdvanceUntil(() => dummy.Dead, atMost: 40);
        // He doesn't calm down at once: ten seconds after the victim's death he is still roused,
        // and within eight more he is back to his quiet controller.
        play.Advance(seconds: 10);
        Assert.Equal(NPCControllerType.Smart, tough.CurrentControllerType);
        play.Advance(seconds: 8);
        Assert.Equal(NPCControllerType.Simple, tough.CurrentControllerType);
    }

    [Fact]
    public void ThreeOfAGangComeTogetherAndFromAllSides()
    {
        using var stage = Open(out var dummy);
        // The dummy must outlive the first arrivals, or the fight would be over before all three
        // are close.
        dummy.Immortal = true;
        BaseNPC[] gang = [.. from away in (float[])[16, 17.5f, 19] select Spawn("VelvetRunner", away)];
        foreach (var one in gang) one.FightAgainst(dummy);
        stage.Play.AdvanceUntil(() => gang.All(one => Distance(one, dummy) < 3.4f), atMost: 12);
        float[] sides = [.. gang.Select(one => Angles.Heading(one.Transform.Position - place))];
        // All three start in the same direction from the dummy, so their headings begin equal.
        // More than 80 degrees between some two of them shows that they went round him.
        Assert.True(sides.Max(one => sides.Max(other => MathF.Abs(Angles.Between(one, other)))) > 80);
    }

    [Fact]
    public void AGuardCallsHisFriends()
    {
        // The second guard stands 12 metres further on with a Ground of 0, so the hero doesn't
        // stand on his ground. If he is roused too, the first one has called him.
        using var stage = Watched(new Sentry(), new Sentry { Ground = 0 });
        stage.Player.Transform.Position = place - Vector3.UnitZ * 6;
        stage.Play.Advance(5);
        Assert.All(stage.Play.FindAll<BaseNPC>(), static npc => Assert.Equal(NPCControllerType.Smart, npc.CurrentControllerType));
    }

    /// <summary>They don't stand like posts while he swings above the street.</summary>
    [Fact]
    public void WhoeverWaitsForAFightGathersBelowHim()
    {
        using var stage = Watched(new Sentry { Ground = 18, Patience = 1, ComesToMeetHim = true });
        stage.Play.World.Add(new SceneObject("Roof", place + new Vector3(0, 8, -15), layer: Layers.SimpleStaticObject) { new BoxCollider(2, 0.2f, 2) });
        // About 17 metres from the post, inside its Ground of 18 even with the height counted, but
        // 8 metres up where no fist reaches him.
        stage.Player.Transform.Position = place + new Vector3(0, 8.2f, -15);
        stage.Play.Advance(10);
        var npc = stage.Play.Find<BaseNPC>();
        // Only the level distance counts, since he can't come up. He has left a post 15 metres
        // away to wait nearly below, and is still not fighting.
        Assert.InRange((npc.Transform.Position - stage.Player.Transform.Position).Level.Length(), 2, 6);
        Assert.Equal(NPCControllerType.Simple, npc.CurrentControllerType);
    }

    /// <summary>Each stands some metres beside the last.</summary>
    static HeroStage Watched(params Sentry[] sentries) => new(things: () =>
    [
        new("Ways") { new NavigationSurface(AgentKind.People, 120) },
        HeroStage.NoStreets(),
        .. sentries.Select(static (sentry, i) => new SceneObject("Post", position: place + Vector3.UnitX * 12 * i)
        {
            new ObjectRespawner { ObjectPrefab = CityPeople.TemplateOf("OmbrellGuard") }, sentry,
        }),
    ]);

    /// <summary>Whoever only looks in hasn't done anything.</summary>
    [Theory]
    [InlineData(1.5f, false)]
    [InlineData(4, true)]
    public void AGuardTellsHimToGoBeforeHeStrikes(float stays, bool fights)
    {
        using var stage = Watched(new Sentry());
        // Six metres before the post, near enough to be warned. The hero leaves again below, so
        // only the length of his stay decides.
        stage.Player.Transform.Position = place - Vector3.UnitZ * 6;
        stage.Play.Advance(stays);
        stage.Player.Transform.Position = place - Vector3.UnitZ * 20;
        stage.Play.Advance(1);
        Assert.Equal(fights ? NPCControllerType.Smart : NPCControllerType.Simple, stage.Play.Find<BaseNPC>().CurrentControllerType);
    }

    /// <summary>He went up to a man with a fist above his head, which vanished, wondered what it meant, and was hit.</summary>
    [Theory, InlineData(6), InlineData(1.5f)]
    public void TheGuardsSignSaysWhatHeWillDoUntilHeDoesIt(float away)
    {
        using var stage = Watched(new Sentry());
        stage.Player.Transform.Position = place - Vector3.UnitZ * away;
        stage.Play.Advance(2);
        // Single fails on two signs as well as on none, so exactly one pair of fists may be shown,
        // and at full opacity.
        Assert.Equal(1, stage.Play.FindAll<UIMarkViewBase>().Single(static sign => sign.m_Image.Sign == "fists").Rect.Alpha);
        Assert.Contains(stage.Play.FindAll<RooftopRedline.Engine.Ui.Text>(), static text => text.Value == "Go, or he strikes");
    }

    /// <summary>
    /// Somebody must still be angry after the first time and calm again by the second, both counted
    /// from the start of the fight. The mechanic gives up sooner than the gang's man.
    /// </summary>
    [Theory, InlineData("Mechanic", 10, 18), InlineData("VelvetRunner", 20, 25)]
    public void NobodyIsAngryForLong(string who, float still, float noMore)
    {
        using var stage = new HeroStage(things: static () =>
            [new("Ways") { new NavigationSurface(AgentKind.People, 120) }, HeroStage.NoStreets(), new("Streets") { new ShortTempers(new Panic()) }]);
        stage.Player.Immortal = true;
        stage.Player.Transform.Position = place;
        var person = Spawn(who, 5);
        person.FightAgainst(stage.Player);
        stage.Play.Advance(still);
        Assert.Equal(NPCControllerType.Smart, person.CurrentControllerType);
        stage.Play.Advance(noMore - still);
        Assert.Equal(NPCControllerType.Simple, person.CurrentControllerType);
    }

    [Theory]
    [InlineData(25)]
    [InlineData(70)]
    public void WhoeverIsShotRunsAndDoesntStrollOn(float distance)
    {
        // The walkable surface is larger than in the other tests, as one student begins 70 metres
        // off and needs room to run further.
        using var stage = new HeroStage(things: static () =>
        [
            new("Ways") { new NavigationSurface(AgentKind.People, 300) }, HeroStage.NoStreets(), new("Streets") { new ShortTempers(new Panic()) },
        ]);
        stage.Player.Transform.Position = place;
        var student = Spawn("Student", distance);
        var before = student.Transform.Position;
        student.StatusNpc.OnHit(DamageType.Bullet, stage.Player, 15, before, Vector3.UnitZ, 0);
        stage.Play.Advance(5);
        Assert.Equal(NPCControllerType.Smart, student.CurrentControllerType);
        // Twelve metres in a straight line within five seconds is about 2.4 metres per second,
        // more than a stroll.
        Assert.True(Vector3.Distance(before, student.Transform.Position) > 12);
    }

    [Theory]
    [InlineData("Student", 1, "hit")]
    [InlineData("VelvetRunner", 1, "hit")]
    [InlineData("VelvetRunner", -1, "hit_back")]
    [InlineData("VelvetTailor", 1, null)]           // as tall as a door, and as hard
    public void WhoeverIsStruckStaggersAndGoesOn(string who, int side, string? clip)
    {
        using var stage = Open(out _);
        stage.Player.Immortal = true;
        // People are spawned without rotation and face along z. So a side of 1 puts the attacker
        // before him and -1 behind him, which calls for the other clip.
        stage.Player.Transform.Position = place + new Vector3(0, 0, 30 + side);
        var npc = Spawn(who, 30);
        stage.Play.Advance(0.3f);
        npc.StatusNpc.OnHit(DamageType.MeleeHit, stage.Player, 12, npc.Transform.Position, Vector3.UnitZ, 0);
        stage.Play.Advance(0.2f);
        // A state that isn't a hit counts as null, so the one who doesn't stagger may be doing
        // anything else.
        Assert.Equal(clip, npc.NPCAnimator.State() is var state && state.StartsWith("hit", StringComparison.Ordinal) ? state : null);
        stage.Play.Advance(1);
        Assert.DoesNotContain("hit", npc.NPCAnimator.State(), StringComparison.Ordinal);
    }

    /// <summary>A step and a turn go with it, and the crosshair says before whom he will strike. In a sprint he was rooted to the spot out of reach.</summary>
    [Theory]
    [InlineData(false), InlineData(true)]
    public void OneTapReachesWhomTheCrosshairMarks(bool sprints)
    {
        using var stage = Open(out _);
        stage.Player.Transform.Position = place + new Vector3(0, 0, 30);
        // With the 0.8 metres to the side he stands about 2.8 metres away and not straight ahead,
        // so the tap has to bring both the step and the turn.
        var builder = Spawn("Builder", 32.7f);
        builder.Transform.Position += Vector3.UnitX * 0.8f;
        stage.Player.WeaponController.ChooseSlot(0);
        stage.Play.Advance(0.5f);
        var targets = stage.Play.Find<TargetManager>();
        // The mark is checked before the blow: the aim must already have chosen him while the rope
        // still aims at the middle of the screen.
        Assert.Equal(builder.Transform, targets.AutoAimTarget);
        Assert.Equal(stage.Play.World.Screen.Size / 2, targets.RopeAimPosition);        // his line still goes where he looks
        // Press takes the state as its second argument, so without a sprint both keys are simply
        // up and he strikes from standing.
        stage.Play.Press(Key.W, sprints);
        stage.Play.Press(Key.LeftShift, sprints);
        stage.Play.Tap(Key.MouseLeft);
        stage.Play.Advance(1);
        Assert.True(builder.StatusNpc.Health.Current < builder.StatusNpc.Health.Max);
    }

    /// <summary>Each blow into the air rooted him to the spot, while an old machine strolled away from him.</summary>
    [Fact]
    public void WhoeverStrikesTooEarlyRunsOn()
    {
        using var stage = Open(out _);
        stage.Player.Immortal = true;
        stage.Player.Transform.Position = place + new Vector3(0, 0, 30);
        var foe = Spawn("VelvetRunner", 41);
        foe.FightAgainst(stage.Player);
        // The foe is held in place by a kinematic body, so the hero must close the 11 metres
        // himself. Ten blows take 3.5 seconds, which leaves no time to stop for each.
        foe.NPCRigidbody.IsKinematic = true;
        stage.Player.WeaponController.ChooseSlot(0);
        stage.Play.Advance(0.6f);
        stage.Play.Hold(Key.W);
        for (int blow = 0; blow < 10; blow++)
        {
            stage.Play.Tap(Key.MouseLeft);
            stage.Play.Advance(0.35f);
        }
        Assert.True(foe.StatusNpc.Health.Current < foe.StatusNpc.Health.Max);
    }

    /// <summary>He stood there with his back to the fight, and twelve shots went past his head.</summary>
    [Theory, InlineData(38, true), InlineData(22, false)]
    public void AGangsManWakesUpWhenHeIsMissed(float away, bool wakes)
    {
        using var stage = Open(out _);
        // The same Panic serves both as a component of the scene and as the source for
        // ShortTempers, so both see the same alarm.
        var panic = new Panic();
        stage.Play.World.Add(new SceneObject("Tempers") { panic, new ShortTempers(panic) });
        stage.Player.Transform.Position = place + new Vector3(0, 0, 30);
        var velvet = Spawn("VelvetRunner", away);
        // Both men are 8 metres from the hero, one ahead at 38 and one behind at 22. They start
        // calm, so only the shots can rouse them.
        velvet.ChangeController(NPCControllerType.Simple);
        for (int shot = 0; shot < 6; shot++)
        {
            // No bullet flies: the shot is only reported, as one that hit nobody would be.
            FactionsManager.Instance.Shoots(null);
            stage.Play.Advance(0.4f);
        }
        // Being roused isn't enough; the man has to be after the player. A simple controller fails
        // the pattern as well.
        Assert.Equal(wakes, velvet.CurrentController is SmartHumanoidController { IsAfterPlayer: true });
    }

    /// <summary>An officer and he stood in one another while he took a police car.</summary>
    [Fact]
    public void WhoeverStandsAtACarsDoorMakesRoom()
    {
        using var stage = Open(out _);
        var car = HeroStage.Park<DrivableCar>(CityCars.Notary, x: 3.2f);
        stage.Play.Advance(1);
        stage.Play.Tap(Key.E);
        // The builder may only be placed once he is on his way into the seat, because that is when
        // others have to make room.
        stage.Play.AdvanceUntil(static () => PlayerInteractionsManager.Instance.IsTakingSeat, atMost: 8);
        var builder = Spawn("Builder", 0);
        builder.ChangeController(NPCControllerType.Simple);
        // Puts him 0.2 metres from the hero, so that the two overlap at the start. Half a second
        // later more than 0.55 must lie between them on the level.
        builder.Transform.Position = stage.Player.Transform.Position - car.Transform.Right * 0.2f;
        stage.Play.Advance(0.5f);
        Assert.True((builder.Transform.Position - stage.Player.Transform.Position).Level.Length() > 0.55f);
    }

    /// <summary>Whoever only stands in the way isn't meant, nor is anybody behind a car.</summary>
    [Fact]
    public void ABlowGoesToWhoeverFightsHim()
    {
        using var stage = Open(out _);
        stage.Player.Immortal = true;
        stage.Player.Transform.Position = place + new Vector3(0, 0, 30);
        // The tourist stands 1.3 metres straight ahead. The one who fights is 1.6 metres to the
        // side, so both distance and direction speak for the wrong person.
        Spawn("Tourist", 31.3f);
        var tough = Spawn("VelvetPillow", 30);
        tough.Transform.Position += Vector3.UnitX * 1.6f;
        tough.FightAgainst(stage.Player);
        stage.Player.WeaponController.ChooseSlot(0);
        stage.Play.Advance(0.3f);
        Assert.Equal(tough.StatusNpc, stage.Player.Opponent);
    }

    /// <summary>He goes on striking, and a student stands there. A job that is about his foe isn't about her.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void WhenHisFoeHasFallenNobodyElseIsMeant(bool isHisJob)
    {
        using var stage = Open(out _);
        stage.Player.Immortal = true;
        stage.Player.Transform.Position = place + new Vector3(0, 0, 30);
        // The student is 2.4 metres ahead, just behind the foe at 1.2. Once he has fallen she is
        // the nearest one left, and a blow could take her for its target.
        Spawn("Student", 32.4f);
        var tough = Spawn("VelvetRunner", 31.2f);
        tough.FightAgainst(stage.Player);
        stage.Player.WeaponController.ChooseSlot(0);
        stage.Play.Advance(0.5f);
        Assert.Equal(tough.StatusNpc, stage.Player.Opponent);
        // The job names the faction of the foe. It may make his kind a target, but not a student.
        if (isHisJob) GameEventManager.Instance.MarkedQwest = new() { currentTask = new CollectItemsTask { TargetFaction = tough.StatusNpc.Faction } };
        tough.StatusNpc.Die();
        for (int i = 0; i < 12; i++)
        {
            stage.Play.Tap(Key.MouseLeft);
            stage.Play.Advance(0.4f);
            // Checked after each of the twelve blows, since a wrong choice could last for only one
            // of them.
            Assert.Null(stage.Player.Opponent);
        }
    }

    /// <summary>He looks ahead, and is struck from behind.</summary>
    [Fact]
    public void ABlowFindsWhoeverFightsBehindHisBack()
    {
        using var stage = Open(out _);
        stage.Player.Immortal = true;
        stage.Player.Transform.Position = place + new Vector3(0, 0, 30);
        // 1.4 metres behind the hero, who looks along z.
        var tough = Spawn("VelvetPillow", 28.6f);
        tough.FightAgainst(stage.Player);
        stage.Player.WeaponController.ChooseSlot(0);
        stage.Play.Advance(0.3f);
        stage.Play.Hold(Key.MouseLeft);
        stage.Play.Advance(2);
        Assert.True(tough.StatusNpc.Health.Current < tough.StatusNpc.Health.Max);
    }

    /// <summary>The crosshair is nowhere near whoever beats him. Who takes aim looks towards him at least.</summary>
    [Theory]
    [InlineData(0.6f, 1.7f, false, false)]
    [InlineData(-1.8f, 0.3f, false, false)]
    [InlineData(0.5f, -1.7f, false, false)]
    [InlineData(0.5f, -1.7f, false, true)]
    [InlineData(0.6f, 1.7f, false, true)]
    [InlineData(-0.6f, 1.7f, true, false)]
    [InlineData(0.8f, 1.6f, true, true)]
    [InlineData(1.5f, 0.5f, true, false)]
    [InlineData(-0.1f, 0.9f, true, false, true)]
    public void AGunAtArmsLengthHits(float right, float ahead, bool aims, bool byPad, bool hasCarsBehind = false)
    {
        using var stage = Open(out _);
        stage.Player.Immortal = true;
        stage.Player.Transform.Position = place + new Vector3(0, 0, 30);
        // A wide box 20 metres behind the fight that has a Dummy of its own, so it can attract the
        // aim instead of the man at arm's length.
        if (hasCarsBehind)
            stage.Play.World.Add(new SceneObject("Cars", place + new Vector3(4, 1.5f, 50), layer: Layers.BigDynamic) { new BoxCollider(40, 20, 1), new Dummy() });
        stage.Draw(Guns.Gull9);
        var tough = Spawn("VelvetPillow", 30 + ahead);
        tough.Transform.Position += Vector3.UnitX * right;
        tough.FightAgainst(stage.Player);
        stage.Play.Advance(0.7f);
        // Read after the pause, so that only what the shots do is counted.
        float before = tough.StatusNpc.Health.Current;
        var pad = new PadPlayer(stage.Play);
        if (aims && !byPad) stage.Play.Hold(Key.MouseRight);
        for (int shot = 0; shot < 4; shot++)
        {
            // A trigger on the pad runs from -1 for let go to 1 for pressed, so not aiming is -1
            // and not 0. The keyboard branch does the same with 0.2 seconds of fire and 0.3 of
            // rest.
            if (byPad) pad.Hold(gas: 1, brake: aims ? 1 : -1, seconds: 0.2f);
            else
            {
                stage.Play.Hold(Key.MouseLeft);
                stage.Play.Advance(0.2f);
                stage.Play.Release(Key.MouseLeft);
            }
            if (byPad) pad.Hold(brake: aims ? 1 : -1, seconds: 0.3f);
            else stage.Play.Advance(0.3f);
        }
        Assert.True(tough.StatusNpc.Health.Current < before - 20, $"{before} {tough.StatusNpc.Health.Current}");
    }

    /// <summary>They stood at its feet, and its lasers burnt the hill behind them.</summary>
    [Fact]
    public void AWalkingMachineHitsWhoeverStandsAtItsFeetByGamepad()
    {
        using var stage = Open(out _);
        var pad = new PadPlayer(stage.Play);
        var machine = HeroStage.Park<DrivableMech>(Fleet.SiteManager, place.X);
        pad.Rest(1);
        PlayerInteractionsManager.Instance.InstantEnterVehicle(machine, false);
        pad.Rest(4);
        // Read only after he has boarded, as the camera then belongs to the machine. The officer
        // is put 8 metres along that view, close to its feet.
        var ahead = CameraManager.Instance.Ahead.Level.Normalized;
        var tough = Spawn("Officer", 0);
        tough.Transform.Position = machine.Transform.Position + ahead * 8;
        tough.FightAgainst(stage.Player);
        pad.Rest(1);
        pad.Hold(gas: 1, seconds: 4);
        // More than half must be gone, so a single stray beam doesn't pass.
        Assert.True(tough.StatusNpc.Dead || tough.StatusNpc.Health.Current < tough.StatusNpc.Health.Max / 2, $"{tough.StatusNpc.Health.Current}");
    }

    /// <summary>The view was late, and his own head stood before whom he shot at.</summary>
    [Theory, InlineData(Key.D), InlineData(Key.A)]
    public void WhoeverAimsAndStepsAsideStaysAsideInThePicture(Key way)
    {
        using var stage = new HeroStage();
        stage.Draw(Guns.SewingMachine);
        stage.Play.Advance(0.5f);
        stage.Play.Hold(Key.MouseRight);
        stage.Play.Advance(1);
        // The hero's sideways distance from the line of sight when he stands still and aims, taken
        // as the measure for the steps that follow.
        float stands = Aside();
        stage.Play.Hold(way);
        // Twelve looks in 1.2 seconds, because a late view would show for only a moment at the
        // start of the step.
        for (int i = 0; i < 12; i++, stage.Play.Advance(0.1f)) Assert.Equal(stands, Aside(), tolerance: 0.3f);

        float Aside()
        {
            var (from, ahead) = CameraManager.Instance.Aim(stage.Play.World.Screen.Size / 2);
            // Projects the way from the eye to the hero onto the level axis across the view.
            // Moving nearer or further along the view doesn't change the result.
            return Vector3.Dot(stage.Hero.Transform.Position - from, Vector3.Cross(Vector3.UnitY, ahead).Normalized);
        }
    }

    /// <summary>Held by a gamepad, the crosshair goes along with whoever passes before it, until the right stick says otherwise.</summary>
    [Theory, InlineData(0, true), InlineData(1, false)]
    public void TheCrosshairStaysOnWhoeverWalksPast(float looks, bool stays)
    {
        using var stage = new HeroStage();
        stage.Draw(Guns.Gull9);
        var (play, pad) = (stage.Play, new PadPlayer(stage.Play));
        pad.Rest(0.5f);
        var eye = CameraManager.Instance.Aim(play.World.Screen.Size / 2);
        // One metre below the line of sight, because NPCShootVectorOffset lifts the aimed point by
        // one metre. So it begins exactly in the crosshair, 12 metres away.
        var target = play.World.Add(new SceneObject("Target", eye.From + eye.Way * 12 - Vector3.UnitY, layer: Layers.Character)
            { new BoxCollider(1, 3, 1), new Dummy { NPCShootVectorOffset = Vector3.UnitY } });
        pad.Hold(brake: 1, seconds: 1);
        // Forty steps of 0.15 make 6 metres in two seconds. Seen from 12 metres that is about 27
        // degrees, so an eye that stayed behind would miss the 5 degrees below by far.
        for (int step = 0; step < 40; step++)
        {
            target.Transform.Position += Vector3.UnitX * 0.15f;
            pad.Hold(brake: 1, look: new(-looks, 0), seconds: 0.05f);
        }
        eye = CameraManager.Instance.Aim(play.World.Screen.Size / 2);
        var there = (target.Transform.Position + Vector3.UnitY - eye.From).Normalized;
        Assert.Equal(stays, Vector3.Dot(there, eye.Way) > MathF.Cos(5 * Angles.ToRadians));
    }

    /// <summary>He lost whom he aimed at, and shot at the wall behind his own back.</summary>
    [Theory, InlineData(PadButtons.None), InlineData(PadButtons.LeftShoulder)]
    public void WhoeverRunsRoundHisTargetAndReloadsStillAimsAtIt(PadButtons sprint)
    {
        using var stage = new HeroStage();
        var gun = (RangedWeapon)stage.Draw(Guns.Gull9);
        var (play, pad) = (stage.Play, new PadPlayer(stage.Play));
        pad.Rest(0.5f);
        var eye = CameraManager.Instance.Aim(play.World.Screen.Size / 2);
        var target = play.World.Add(new SceneObject("Target", eye.From + eye.Way * 18 - Vector3.UnitY, layer: Layers.Character)
            { new BoxCollider(1, 3, 1), new Dummy { NPCShootVectorOffset = Vector3.UnitY } });
        // Takes six rounds out of the magazine, so that there is something to reload.
        gun.ChangeAmmo(-6);
        pad.Hold(brake: 1, seconds: 1);
        pad.Hold(PadButtons.West | sprint, move: new(1, 0), brake: 1);
        // The button for reloading is let go while the stick and the aim stay held, so the reload
        // goes on during the run round the target.
        pad.Hold(sprint, move: new(1, 0), brake: 1);
        Assert.True(gun.IsRecharging);
        pad.Hold(sprint, move: new(1, 0), brake: 1, seconds: 4);
        eye = CameraManager.Instance.Aim(play.World.Screen.Size / 2);
        var there = (target.Transform.Position + Vector3.UnitY - eye.From).Normalized;
        // The dot product of two unit vectors can come out slightly above 1 by rounding, hence
        // 1.01.
        Assert.InRange(Vector3.Dot(there, eye.Way), MathF.Cos(5 * Angles.ToRadians), 1.01f);
    }

    /// <summary>With a stick nobody points better than that. Passers-by beside him aren't meant.</summary>
    [Theory]
    [InlineData("VelvetDriver", 22, 8, true, true)]
    [InlineData("VelvetDriver", 22, -8, true, true)]
    [InlineData("VelvetDriver", 22, 22, true, true)]        // he has only just turned to him
    [InlineData("VelvetDriver", 22, 35, true, false)]
    [InlineData("VelvetDriver", 22, 3, false, true)]
    [InlineData("Officer", 25, -8, true, true)]             // who shoots at him
    [InlineData("Officer", 25, 3, false, true)]
    [InlineData("Officer", 25, 12, false, false)]
    [InlineData("Officer", 8, 22, true, true, 0)]           // though he already looks at somebody else
    public void TakingAimFindsWhoeverFightsHim(string who, float away, float degrees, bool byPad, bool finds, float besidePasser = 3)
    {
        using var stage = Open(out _);
        stage.Player.Immortal = true;
        stage.Player.Transform.Position = place;
        stage.Draw(Guns.Gull9);
        var (play, pad) = (stage.Play, new PadPlayer(stage.Play));
        if (byPad) pad.Rest(1);
        else play.Advance(1);
        // The fighter stands this many degrees off from straight ahead, to the side given by the
        // sign.
        var aside = Vector3.Transform(Vector3.UnitZ, Rotations.FromAngles(new(0, degrees, 0)));
        var fighter = PoolManager.Instance.GetFromPool<BaseNPC>(CityPeople.TemplateOf(who), place + aside * away, Quaternion.Identity);
        fighter.FightAgainst(stage.Player);
        // The passer-by stands 22 metres ahead on the other side from the fighter: 3 metres aside
        // is about 8 degrees. With 0 he is right in the line of sight, so the aim has to leave
        // him.
        var passer = PoolManager.Instance.GetFromPool<BaseNPC>(CityPeople.TemplateOf("Student"), place + new Vector3(-besidePasser * MathF.Sign(degrees), 0, 22), Quaternion.Identity);
        play.Advance(0.2f);
        if (byPad) pad.Hold(brake: 1, seconds: 0.4f);
        else
        {
            play.Hold(Key.MouseRight);
            play.Advance(0.4f);
        }
        // Uses the crosshair where it is now, not the middle of the screen, as it may have moved
        // towards a target.
        var eye = CameraManager.Instance.Aim(play.Find<TargetManager>().CurrCrosshairPosition);
        var there = (fighter.Transform.Position + fighter.StatusNpc.NPCShootVectorOffset - eye.From).Normalized;
        // Two degrees is much narrower than the angle at which most of the fighters start, so
        // without help the aim would not count as found.
        Assert.Equal(finds, Vector3.Dot(there, eye.Way) > MathF.Cos(2 * Angles.ToRadians));
        Assert.NotEqual(passer.Transform, play.Find<TargetManager>().AutoAimTarget);
    }

    /// <summary>He stands between the eye and the hero, whom nobody else may cover. But one wants to know who strikes.</summary>
    [Theory]
    [InlineData(true, 0.5f)]
    [InlineData(false, 0.15f)]
    public void WhoeverStrikesHimFromBehindIsSeen(bool strikes, float opacity)
    {
        using var stage = Open(out _);
        var (play, behind) = (stage.Play, place - Vector3.UnitZ * 1.2f);
        stage.Player.Immortal = true;
        stage.Player.Transform.Position = place;
        play.Advance(1);
        var officer = PoolManager.Instance.GetFromPool<BaseNPC>(CityPeople.TemplateOf("Officer"), behind, Quaternion.Identity);
        if (strikes) officer.FightAgainst(stage.Player);
        for (int step = 0; step < 50; step++)
        {
            (officer.Transform.Position, stage.Player.Transform.Position) = (behind, place);
            play.Advance(Clock.StepLength);
        }
        // By now the fading has had 50 steps to settle. One who strikes stays at half opacity, a
        // bystander goes down to 0.15.
        Assert.Equal(opacity, officer.Object.FindBelow<MovingModel>()!.Opacity, tolerance: 0.05f);
    }

    [Theory]
    [InlineData("Student", 1, true)]
    [InlineData("Mechanic", 1, false)]
    [InlineData("Mechanic", 0.3f, true)]        // whoever has sense runs when it gets serious
    public void TemperDecidesWhoRuns(string who, float health, bool runs)
    {
        using var stage = Open(out var dummy);
        var play = stage.Play;
        var npc = Spawn(who, 8);
        // Set before the fight begins, so that whatever he decides at its start already goes by
        // this health.
        npc.StatusNpc.Health.Current = npc.StatusNpc.Health.Max * health;
        npc.FightAgainst(dummy);
        play.Advance(seconds: 3);
        // He begins 8 metres away. After three seconds one who runs has gained at least 6 metres,
        // and one who fights has come within 4, so standing still fails either way.
        if (runs) Assert.True(Distance(npc, dummy) > 14);
        else Assert.True(Distance(npc, dummy) < 4);
    }

    [Fact]
    public void WhoeverHasReloadedShootsAtOnce()
    {
        using var stage = Open(out var dummy);
        var play = stage.Play;
        dummy.Immortal = true;
        var gunman = Spawn("QuarryForeman", 8);
        gunman.FightAgainst(dummy);
        play.Advance(seconds: 0.5f);
        var gun = gunman.Object.FindBelow<RangedWeapon>()!;
        // Waits for a reload to begin and then to end. The magazine is full at that moment, so the
        // first round missing from it is the first shot, which must fall within 0.6 seconds.
        play.AdvanceUntil(() => gun.IsRecharging, atMost: 8);
        play.AdvanceUntil(() => !gun.IsRecharging, atMost: 4);
        play.AdvanceUntil(() => gun.ammoInCartridgeCount < gun.AmmoCartridgeCapacity, atMost: 0.6f);
    }

    /// <summary>A house beside it closes one way round. He used to run to and fro before the car for ever.</summary>
    [Theory, InlineData(-1), InlineData(1)]
    public void ACarThatTheHeroHasLeftKeepsNobodyFromHisEnemy(int side)
    {
        // The house is 4 metres wide and centred 4.5 to one side, so its wall stands 2.5 metres
        // from the line between the two. It closes that side along the whole car.
        using var stage = Open(out var dummy,
            new SceneObject("House", place + new Vector3(side * 4.5f, 0, 4), layer: Layers.SimpleStaticObject) { new BoxCollider(4, 6, 16) });
        var play = stage.Play;
        dummy.Immortal = true;
        var car = HeroStage.Park<DrivableCar>(CityCars.Clementine, x: 3);
        play.Advance(seconds: 0.5f);
        PlayerInteractionsManager.Instance.InstantEnterVehicle(car, false);
        play.Advance(seconds: 0.5f);
        // Turned by 90 degrees, the car lies across the straight way from 9 to 0. It is moved
        // while the hero still sits in it, and only then left, because a car that he has left is
        // the case in question.
        car.Transform.Place(place + new Vector3(0, 0.3f, 4), Rotations.About(Vector3.UnitY, 90));
        PlayerInteractionsManager.Instance.GetOutFromVehicle(false);
        play.Advance(seconds: 3);
        PlayerInteractionsManager.Instance.TeleportPlayerToPosition(new Vector3(-40, 0, 0));
        var tough = Spawn("VelvetPillow", 9);
        tough.FightAgainst(dummy);
        // He has to find the open side within the eight seconds; running to and fro would use them
        // up.
        play.AdvanceUntil(() => Distance(tough, dummy) < 2, atMost: 8);
    }

    [Fact]
    public void TheNextOneWhomAControllerSteersHasNoOldEnemies()
    {
        using var stage = Open(out var dummy);
        var play = stage.Play;
        var first = Spawn("VelvetPillow", 8);
        first.FightAgainst(dummy);
        var controller = first.CurrentController;
        PoolManager.Instance.ReturnToPool(first);
        var next = Spawn("VelvetPillow", 8);
        // Wakes the controller without naming an enemy. Any target that it follows now can only
        // come from the man it steered before.
        next.FightAgainst(null);
        // Without the same controller the test would say nothing about leftovers, so this is
        // checked before time passes.
        Assert.Same(controller, next.CurrentController);
        play.Advance(seconds: 3);
        Assert.True(Distance(next, dummy) > 6);
    }

    /// <summary>The eye stood at his right, and two officers beat him from beside the picture.</summary>
    [Theory, InlineData(-1), InlineData(1)]
    public void WhoeverFightsTheHeroIsInThePicture(float side)
    {
        using var stage = new HeroStage(things: static () => [HeroStage.NoStreets(), new("Ways") { new NavigationSurface(AgentKind.People, 60) }]);
        stage.Player.Immortal = true;
        stage.Play.Advance(1);
        // Both stand 1.3 metres to the same side, one level with the hero and one 0.8 behind him.
        // The theory runs each side, as the eye isn't in line with him.
        BaseNPC[] officers = [.. from behind in (float[])[0, 0.8f] select PoolManager.Instance.GetFromPool<BaseNPC>(CityPeople.TemplateOf("Officer"),
            stage.Player.Transform.Position + new Vector3(1.3f * side, 0.1f, -behind), Quaternion.Identity)];
        foreach (var officer in officers) officer.FightAgainst(stage.Player);
        stage.Play.Tap(Key.MouseLeft);
        stage.Play.Advance(2.5f);
        // The width of the picture runs from 0 to 1, so a margin of a tenth is kept on either
        // side. The point is 1.4 metres up, near the chest and head.
        Assert.All(officers, static officer => Assert.InRange(CameraManager.Instance.CorvaneCamera!.ToPicture(officer.Transform.Position + Vector3.UnitY * 1.4f).X, 0.1f, 0.9f));
    }

    /// <summary>Nobody can hit him in there.</summary>
    [Fact]
    public void OfficersFireAtTheMachineInWhichHeSits()
    {
        using var stage = new HeroStage(things: static () => [HeroStage.NoStreets(), new("Ways") { new NavigationSurface(AgentKind.People, 60) }]);
        var play = stage.Play;
        play.Advance(0.5f);
        var machine = HeroStage.Park<DrivableMech>(Fleet.SiteManager, x: 5);
        PlayerInteractionsManager.Instance.InstantEnterVehicle(machine, false);
        var officer = PoolManager.Instance.GetFromPool<BaseNPC>(CityPeople.TemplateOf("Officer"), new(5, 0.1f, 8), Quaternion.Identity);
        officer.ChangeController(NPCControllerType.Smart, out _);
        // A hit of 1 from the player gives the officer his reason to fight without weakening him
        // much.
        officer.StatusNpc.OnHit(DamageType.Bullet, stage.Player, 1, officer.Transform.Position, Vector3.UnitZ, 0);
        var health = machine.GetVehicleStatus().Health;
        play.Advance(8);
        // Measured only after eight seconds, so that boarding and the officer's first moves are
        // over. The machine must lose health in the twelve that follow, which shows that he keeps
        // firing at it.
        float before = health.Current;
        play.Advance(12);
        Assert.True(health.Current < before);
    }
}
