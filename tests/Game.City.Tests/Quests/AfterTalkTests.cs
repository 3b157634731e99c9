/*
 * Plays talks in the city and checks what they leave behind: where he stands, where the view
 * looks, what it shows, and his breath and pose. A talk begins through the story or by handing a
 * Dialog to StartDialog, and the tests wait for IsSpeaking, as it may start later than it was
 * asked for. One Listen starts a talk and leaves it running, the other presses Enter until nothing
 * is left to say. Positions and headings are compared within ranges.
 */
namespace Game.Tests;

public sealed class AfterTalkTests
{
    /// <summary>
    /// Whoever has been told where to go sees it, doesn't have to turn round first, and can run there. The first picture of all showed his heels.
    /// </summary>
    [Fact]
    public void AfterATalkHeLooksWhereItSendsHim()
    {
        using var play = PlaySession.Open("Game", isNewcomer: true);
        // A newcomer is spoken to without doing anything; it may take up to 20 seconds.
        play.AdvanceUntil(static () => DialogManager.IsSpeaking, atMost: 20);
        play.Tap(Key.Escape);
        var eye = play.World.Graphics.MainCamera!.Transform;
        // Measured before the view has had time to move: it must already stand 3 to 6 metres from
        // him.
        Assert.InRange(Vector3.Distance(eye.Position, PlayerManager.Instance.Player.Transform.Position), 3, 6);
        play.Advance(1.5f);
        var goal = QuestGoal.Place!.Position;
        // Only the heading counts, not the height, and either side is as good: up to 30 degrees
        // off.
        Assert.InRange(MathF.Abs(Angles.Between(Angles.Heading(eye.Forward), Angles.Heading(goal - eye.Position))), 0, 30);
        var hero = PlayerManager.Instance.Player.Transform;
        float away = Vector3.Distance(hero.Position, goal);
        play.Hold(Key.W);
        // He is never steered. Coming 25 metres nearer with W alone shows that the way he was
        // turned to can be run.
        play.AdvanceUntil(() => Vector3.Distance(hero.Position, goal) < away - 25, atMost: 15);
    }

    /// <summary>He had run to her, and the next step of her quest began breathless.</summary>
    [Fact]
    public void WhoeverHasListenedHasCaughtHisBreath()
    {
        using var play = PlaySession.Open("Game");
        play.Advance(1);
        var breath = PlayerManager.Instance.Player.stats.stamina;
        // Spent almost wholly first, so that a full breath at the end can only have come back
        // during the talk.
        breath.Set(1);
        DialogManager.Instance.StartDialog(new Dialog { Replics = [new() { Actor = "Amparo", Replica = "You're late." }] });
        Listen(play);
        Assert.Equal(breath.Max, breath.Current);
    }

    /// <summary>He has just got up, and the view is still on its way back to him as they begin to speak.</summary>
    [Fact]
    public void AlsoAfterAHardLanding()
    {
        using var play = PlaySession.Open("Game");
        play.Advance(1);
        var hero = PlayerManager.Instance.Player.Transform;
        var nets = QuestStage.Begin("NetsAndKnots");
        Listen(play);
        // He is set down in the air and falls. The next talk of the quest has to come by itself
        // within 12 seconds.
        hero.Place(new(-71.7f, 19, -204), Quaternion.Identity);
        // Gives the view a known heading, so that it has to be turned by what follows.
        CameraManager.Instance.CutTo(Quaternion.Identity);
        play.AdvanceUntil(static () => DialogManager.IsSpeaking, atMost: 12);
        Listen(play);
        play.Advance(0.5f);
        float goal = Angles.Heading(QuestGoal.Place!.Position - hero.Position);
        Assert.InRange(MathF.Abs(Angles.Between(Angles.Heading(CameraManager.Instance.Ahead), goal)), 0, 30);
    }

    /// <summary>Pillow sends him against his friends, who came from behind.</summary>
    [Fact]
    public void WhoeverIsSentIntoAFightLooksAtThem()
    {
        using var play = PlaySession.Open("Game", seed: 5);
        play.Advance(1);
        var quest = QuestStage.Begin("BringYourOwnPillow");
        Listen(play);
        var hero = PlayerManager.Instance.Player.Transform;
        // He waits ten metres beside the place until its surroundings are there, then is put into
        // it, which starts the talk within a second.
        PlayerInteractionsManager.Instance.TeleportPlayerToPosition(new Vector3(-308, 26.5f, 275), Quaternion.Identity);
        play.Advance(1.5f);
        hero.Position = new(-318, 25.6f, 275);
        play.AdvanceUntil(static () => DialogManager.IsSpeaking, atMost: 1);
        Listen(play);
        play.Advance(0.1f);
        // The nearest one counts. If none of the gang has come, MinBy gives null and the next line
        // throws, which fails the test too.
        var foe = play.FindAll<HumanoidStatusNPC>().Where(static npc => npc.Faction == Faction.Gang).MinBy(npc => Vector3.Distance(npc.Transform.Position, hero.Position))!;
        Assert.InRange(MathF.Abs(Angles.Between(Angles.Heading(CameraManager.Instance.Ahead), Angles.Heading(foe.Transform.Position - hero.Position))), 0, 35);
    }

    /// <summary>Amparo speaks to a robot as she does to him, and is seen. Afterwards the robot is.</summary>
    [Fact]
    public void WhoeverTalksToARobotIsSeen()
    {
        using var play = PlaySession.Open("Game", seed: 5);
        play.Advance(seconds: 1);
        var robot = ItemsManager.Instance.GetItem(OtherHeroes.Robot)!;
        // Neither bought nor paid for: he is given the robot and turned into it by equipping it.
        ShopManager.Instance!.Give(robot, onBuy: false);
        ShopManager.Instance.Equip(robot, equipOnly: false);
        play.Advance(1.5f);
        var letter = GameEventManager.Instance.questnewStartpoint!.Transform.Position;
        // The distance is taken along both axes, so he stands about 8.5 metres away first and then
        // about 2.1, near enough for her to speak.
        foreach (float away in (float[])[6, 1.5f])              // the square has to be there first
        {
            PlayerInteractionsManager.Instance.TeleportPlayerToPosition(letter + new Vector3(-away, 0.2f, -away));
            play.Advance(seconds: 1);
        }
        play.AdvanceUntil(static () => DialogManager.IsSpeaking, atMost: 4);
        play.Advance(0.2f);
        var (hero, eye) = (PlayerManager.Instance.Player.Transform, CameraManager.Instance.CorvaneCamera!.Transform);
        // Still the robot: had the talk turned him back, the rest would prove nothing.
        Assert.False(PlayerManager.Instance.PlayerIsDefault);
        var amparo = StoryPeople.Beside("Amparo", hero.Position)!.Transform;
        Assert.True(CameraManager.IsInCameraFrustrum(amparo.Position + Vector3.UnitY * 1.5f));
        Assert.InRange(Vector3.Distance(amparo.Position, eye.Position), 1.5f, 4);
        // Two directions more than 120 degrees apart give less than -0.5, so her face is turned to
        // the view.
        Assert.True(Vector3.Dot(amparo.Forward, eye.Forward) < -0.5f);
        // The first lines are passed one by one, and Listen takes whatever is left.
        play.Tap(Key.Enter);
        play.Tap(Key.Enter);
        play.Advance(0.1f);
        Listen(play);
        play.Advance(0.5f);
        Assert.True(CameraManager.IsInCameraFrustrum(hero.Position + Vector3.UnitY));
    }

    /// <summary>She was seen from behind, halted in her stride.</summary>
    [Fact]
    public void WhoeverHeIsJustNowHasAFaceWhenHeSpeaks()
    {
        const int grandmother = 601;
        using var play = PlaySession.Open("Game", seed: 5);
        play.Advance(seconds: 1);
        var turn = ItemsManager.Instance.GetItem(grandmother)!;
        ShopManager.Instance!.Give(turn, onBuy: false);
        ShopManager.Instance.Equip(turn, equipOnly: false);
        // W is never let go, so he is in the middle of a step when the talk begins.
        play.Hold(Key.W);
        play.Advance(1);
        DialogManager.Instance.StartDialog(new Dialog { Replics = [new() { Actor = DialogView.Teo, Replica = "I jump it every morning." }] });
        play.AdvanceUntil(static () => DialogManager.IsSpeaking, atMost: 4);
        play.Advance(0.2f);
        var (hero, eye) = (PlayerManager.Instance.Player.Transform, CameraManager.Instance.CorvaneCamera!.Transform);
        Assert.False(PlayerManager.Instance.PlayerIsDefault);
        // Measured from a metre above his feet: near enough for a face, and not inside him.
        Assert.InRange(Vector3.Distance(hero.Position + Vector3.UnitY, eye.Position), 1, 3);
        // He looks towards the view, more than 120 degrees from its own direction.
        Assert.True(Vector3.Dot(hero.Forward, eye.Forward) < -0.5f);
    }

    /// <summary>Whoever calls him first has been heard.</summary>
    static void ArriveInPeace(PlaySession play)
    {
        // The loop lets no time pass and relies on ExitFromDialog to end the speaking. The two
        // seconds after it let him return to his ordinary pose before a test begins its own talk.
        play.Advance(seconds: 1);
        while (DialogManager.IsSpeaking) DialogManager.Instance.ExitFromDialog();
        play.Advance(seconds: 2);
    }

    /// <summary>
    /// Returns while the talk still runs, a second into it, so that pose and view have settled. The
    /// caller ends it where that matters.
    /// </summary>
    static void Listen(PlaySession play, Dialog dialog)
    {
        DialogManager.Instance.StartDialog(dialog);
        play.AdvanceUntil(static () => DialogManager.IsSpeaking, atMost: 4);
        play.Advance(seconds: 1);
    }

    /// <summary>What he had earned halted the game right after a call, and he stood behind that card with his gun at his ear.</summary>
    [Fact]
    public void AfterACallHisHandIsDownAtOnce()
    {
        using var play = PlaySession.Open("Game", seed: 5);
        ArriveInPeace(play);
        Listen(play, new Dialog { Replics = [new() { Actor = "Amparo", Replica = "I heard a scream." }] });
        // Without this the check below would also pass if his hand had never been raised.
        Assert.True(IsHandUp());
        DialogManager.Instance.ExitFromDialog();
        // One picture at 60 a second: there is no time for the arm to sink slowly.
        play.Advance(1 / 60f);
        Assert.False(IsHandUp());

        static bool IsHandUp()
        {
            const float chest = 1.25f;          // metres
            var pose = PlayerManager.Instance.AnimationController.MainAnimator.Shown;
            // Either hand may hold the telephone, so the higher of the two decides.
            return MathF.Max(pose.Seen(pose.Skeleton.LeftArm.End).Place.Y, pose.Seen(pose.Skeleton.RightArm.End).Place.Y) > chest;
        }
    }

    /// <summary>He was hidden beside what he looked at, and his telephone hung in the sky.</summary>
    [Fact]
    public void WhereHeIsNotShownNothingOfHimIs()
    {
        using var play = PlaySession.Open("Game", seed: 5);
        ArriveInPeace(play);
        play.World.Graphics.Quality = Quality.Best;
        var hero = PlayerManager.Instance.Player.Transform;
        // The eye is two metres behind him and what he looks at four metres before him, so he
        // would stand right in the picture.
        var (eye, cat) = (hero.Position - hero.Forward * 2 + Vector3.UnitY, hero.Position + hero.Forward * 4);
        // Sees holds six numbers: the place of the eye, then the place it looks at.
        Listen(play, new Dialog { Sees = [eye.X, eye.Y, eye.Z, cat.X, cat.Y, cat.Z], Replics = [new() { Actor = DialogView.Teo, Replica = "Come here, Admiral." }] });
        var parts = new List<Renderer>();
        // Everything that hangs below him is gathered, so what he carries is checked together with
        // his body.
        hero.Object.FindAllBelow(parts);
        Assert.DoesNotContain(parts, static part => part.IsActive && part.IsOn);
    }

    /// <summary>A sign stood between him and the view, right over the words that sent him on.</summary>
    [Fact]
    public void AfterATalkNothingStandsBeforeHim()
    {
        using var play = PlaySession.Open("Game", isNewcomer: true);
        play.AdvanceUntil(static () => DialogManager.IsSpeaking, atMost: 20);
        play.Tap(Key.Escape);
        play.Advance(1.5f);
        // The eye is the camera's Transform and moves on with it, while the chest is a place noted
        // now. The last line therefore measures from where the view is after the talk.
        var (eye, chest) = (CameraManager.Instance.CorvaneCamera!.Transform, PlayerManager.Instance.Player.Transform.Position + Vector3.UnitY);
        // The sign stands two fifths of the way from the eye to him: with 5 metres between them, 2
        // metres before the eye.
        play.World.Add(new SceneObject("Sign", Vector3.Lerp(eye.Position, chest, 0.4f), layer: Layers.ComplexStaticObject) { new BoxCollider(0.3f, 3, 0.3f) });
        play.Advance(0.1f);
        DialogManager.Instance.StartDialog(new Dialog { Replics = [new() { Actor = "Amparo", Replica = "And mind the signs." }] });
        play.AdvanceUntil(static () => DialogManager.IsSpeaking, atMost: 4);
        play.Advance(0.2f);
        play.Tap(Key.Escape);
        play.Advance(0.1f);
        // A ball of 0.3 metres is sent from the eye towards his chest and stops 0.8 metres short.
        // It looks for static things of the sign's layer alone and must meet none.
        Assert.False(play.World.Physics.Queries.Sweep(eye.Position, 0.3f, (chest - eye.Position).Normalized, Vector3.Distance(eye.Position, chest) - 0.8f, out _, Layers.Mask(Layers.ComplexStaticObject)));
    }

    /// <summary>The van that stood on its tail behind him filled two thirds of the first picture.</summary>
    [Theory, InlineData(Key.Enter), InlineData(Key.Escape)]
    public void WhatStandsBehindHimIsSeenThroughFromTheFirstPictureOn(Key leaves)
    {
        // Five vans stand 72 degrees apart, 2.6 metres from him, so that one is in the way
        // wherever the view comes to rest.
        const int around = 5;
        using var play = PlaySession.Open("Game");
        play.Advance(1);
        DialogManager.Instance.StartDialog(new Dialog { Replics = [new() { Actor = "Sol", Replica = "Look at it." }] });
        play.AdvanceUntil(static () => DialogManager.IsSpeaking, atMost: 4);
        play.Advance(0.2f);
        var hero = PlayerManager.Instance.Player.Transform;
        for (int i = 0; i < around; i++)
        {
            var side = Rotations.About(Vector3.UnitY, i * 360f / around);
            PoolManager.Instance.GetFromPool<DrivableCar>(Fleet.TemplateOf(CityCars.Breadline), hero.Position + Vector3.Transform(new(0, 0.1f, 2.6f), side), side);
        }
        bool isDown = false;
        play.AdvanceUntil(() =>
        {
            // The key goes down and up in turn with each look at the talk, since a key that is
            // merely held would count as one press. Waiting ends as soon as the talk does, so the
            // first picture is the one examined.
            if (DialogManager.IsSpeaking) play.Press(leaves, isDown = !isDown);
            return !DialogManager.IsSpeaking;
        }, atMost: 4);
        var (eye, found) = (CameraManager.Instance.CorvaneCamera!.Transform.Position, new Collider[8]);
        // Takes whatever touches the line from the eye to his chest, up to eight things.
        int count = play.World.Physics.Queries.Overlap(eye, hero.Position + Vector3.UnitY, 0.1f, found, Layers.Mask(Layers.BigDynamic));
        // Triggers can't be seen and don't count. From each collider the way leads up to its car
        // and from there to the model that is drawn.
        var vans = found[..count].Where(static thing => !thing.IsTrigger).Select(static thing => thing.Object.FindAbove<DrivableCar>()!.SimpleModel!.Get<MovingModel>()).ToArray();
        // Assert.All is content with an empty array, so at least one van has to be in the way.
        Assert.NotEmpty(vans);
        Assert.All(vans, static van => Assert.InRange(van.Opacity, 0, 0.35f));
    }

    /// <summary>Somebody calls while he gets into a car. His door is still open then, and the view on its way behind him.</summary>
    [Fact]
    public void WhoHasJustGotInIsSeenBehindHisWheelBeforeSomebodySpeaks()
    {
        using var play = PlaySession.Open("Game");
        play.Advance(1);
        var riding = PlayerInteractionsManager.Instance;
        var car = PoolManager.Instance.GetFromPool<DrivableVehicle>(Fleet.TemplateOf(CityCars.Clementine), riding.GetPlayerPosition() + new Vector3(1.6f, 0.1f, 0), Quaternion.Identity);
        play.Advance(1);
        play.Tap(Key.E);
        // The call has to come in just this moment, after he has begun to get in and before he
        // sits.
        play.AdvanceUntil(() => riding.IsTakingSeat, atMost: 8);
        DialogManager.Instance.StartDialog(GameEventManager.Instance.allQwests.First(static quest => quest.Name == "UpIsShorter").StartDialog);
        play.AdvanceUntil(() => riding is { inVehicle: true, IsTakingSeat: false }, atMost: 12);
        play.Advance(0.8f);
        // He has been sitting for 0.8 seconds and still nobody may speak; within the two seconds
        // after that somebody must.
        Assert.False(DialogManager.IsSpeaking);
        play.AdvanceUntil(static () => DialogManager.IsSpeaking, atMost: 2);
        Assert.True(CameraManager.IsInCameraFrustrum(car.Transform.Position + Vector3.UnitY));
    }

    /// <summary>
    /// Waits for IsBusy and not just IsSpeaking, so that a talk about to begin is heard as well. It
    /// gives up after 200 presses without failing, and the checks that follow have to notice.
    /// </summary>
    static void Listen(PlaySession play)
    {
        for (int i = 0; i < 200 && DialogManager.IsBusy; i++)
        {
            play.Tap(Key.Enter);
            play.Advance(0.1f);
        }
    }

    /// <summary>A bench stands beside the Line: whoever comes from there steps up to her, not onto somebody's toes, nor into her. A car that stands in her goes.</summary>
    [Theory, InlineData(180), InlineData(210)]
    public void WhoeverTalksStandsFree(float side)
    {
        using var play = PlaySession.Open("Game", seed: 5);
        play.Advance(seconds: 1);
        var letter = GameEventManager.Instance.questnewStartpoint!.Transform.Position;
        // The way he comes from: 180 turns it to -Z, 210 by another 30 degrees.
        var way = Vector3.Transform(Vector3.UnitZ, Rotations.About(Vector3.UnitY, side));
        foreach (float away in (float[])[4.7f, 1.7f])           // the square has to be there first
        {
            PlayerInteractionsManager.Instance.TeleportPlayerToPosition(letter + way * away);
            play.Advance(seconds: 2);
            // As soon as she is there and not yet speaking, a car is put right into her. The talk
            // has to clear it away.
            if (StoryPeople.Beside("Amparo", letter) is { } amparo && !DialogManager.IsSpeaking)
                PoolManager.Instance.GetFromPool<DrivableCar>(Fleet.TemplateOf(CityCars.Notary), amparo.Transform.Position, Quaternion.Identity);
        }
        Assert.True(DialogManager.IsSpeaking);
        var (speaker, inHer) = (StoryPeople.Beside("Amparo", letter)!.Transform.Position, new Collider[8]);
        int cars = play.World.Physics.Queries.Overlap(speaker + Vector3.UnitY, 0.3f, inHer, Layers.Mask(Layers.BigDynamic));
        // The array has room for eight, but just the first ones, as many as were counted, are
        // filled.
        Assert.DoesNotContain(inHer[..cars], static thing => !thing.IsTrigger);
        var hero = PlayerManager.Instance.Player;
        var around = new Collider[8];
        int count = play.World.Physics.Queries.Overlap(hero.Transform.Position + Vector3.UnitY * 0.6f, 0.35f, around, Layers.Solids);
        // His own body is always within reach of this ball and must be left out; triggers stop
        // nobody.
        Assert.DoesNotContain(around[..count], thing => !thing.IsTrigger && thing.Body != hero.MainRigidbody);
    }

    /// <summary>He had let go of her house and come down on her awning, and spoke from there to the top of her hat.</summary>
    [Fact]
    public void WhoeverStandsAboveHerComesDownToTalk()
    {
        const float high = 2.8f;            // metres
        using var play = PlaySession.Open("Game", seed: 5);
        play.Advance(seconds: 1);
        var letter = GameEventManager.Instance.questnewStartpoint!.Transform.Position;
        // The awning hangs right above the letter, and he is set down on top of it, 2.9 metres up.
        play.World.Add(new SceneObject("Awning", letter + Vector3.UnitY * high, layer: Layers.SimpleStaticObject) { new BoxCollider(3, 0.1f, 3) });
        PlayerInteractionsManager.Instance.TeleportPlayerToPosition(letter + Vector3.UnitY * (high + 0.1f));
        play.AdvanceUntil(() => DialogManager.IsSpeaking, atMost: 4);
        play.Advance(0.2f);
        // She stands on the ground, so her height tells where his feet belong.
        float ground = StoryPeople.Beside("Amparo", letter)!.Transform.Position.Y;
        Assert.Equal(ground, PlayerManager.Instance.Player.Transform.Position.Y, tolerance: 0.5f);
        // Another talk may follow the first, so each is left in turn with half a second between.
        // Afterwards he must not be put back on the awning.
        while (DialogManager.IsSpeaking)
        {
            DialogManager.Instance.ExitFromDialog();
            play.Advance(0.5f);
        }
        Assert.Equal(ground, PlayerManager.Instance.Player.Transform.Position.Y, tolerance: 0.5f);
    }
}
