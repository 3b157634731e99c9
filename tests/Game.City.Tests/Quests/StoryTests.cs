/*
 * Plays the story against a running game, mostly the whole city with a fixed seed, and checks what
 * the player would meet: tasks, marks, dialogs, camera, light. Each test opens its own
 * PlaySession, reaches the game through the managers' Instance properties, brings the hero or a
 * quest to the wanted spot, and then moves time on with Advance or AdvanceUntil. What a manager
 * holds is therefore looked up only after the session is open. Where the words of a quest are not
 * the point, a StoryPlayer listens or plays them through.
 */
namespace Game.Tests;

/// <summary>The whole story in the real city.</summary>
public sealed class StoryTests(ITestOutputHelper output)
{
    /// <summary>
    /// Three timeouts are forgiven. With returns at 0, 1 and 2 the filter catches them and the game
    /// is restarted; at 3 it no longer matches, so the fourth timeout leaves the test and fails it.
    /// </summary>
    const int MostReturns = 3;

    /// <summary>
    /// The evening is long and the city full: now and then somebody loses a guard or can't get a tank round a corner. Then he does what people
    /// do, leaves the game and goes on from what is saved.
    /// </summary>
    [Fact]
    public void SomebodyFinishesEveryQuestOfAnEmptySave()
    {
        using var play = PlaySession.Open("Game", seed: 5, isNewcomer: true);
        Assert.DoesNotContain(play.Log, static line => line.Level == LogLevel.Error);
        play.Advance(4);
        Assert.Equal("first_call", DialogManager.Instance.currentDialog?.DialogName);
        for (int returns = 0; !IsOver(); returns++)
        {
            try
            {
                // PlayOn comes back normally only when IsOver holds, so another round of the loop
                // is always the result of a caught timeout. It asks for the manager and makes its
                // StoryPlayer anew each time, so nothing from before Restart is used after it.
                PlayOn(play);
            }
            catch (TimeoutException stuck) when (returns < MostReturns)
            {
                output.WriteLine($"{play.Clock.GameTime:0} s: {stuck.Message}");
                play.Restart();
                play.Advance(1);
            }
        }
        // The offers of the street may be missing from the profile, every other unrepeatable quest
        // may not. With 40 such quests and 6 offers, 34 to 40 entries would pass.
        int all = GameEventManager.Instance.allQwests.Count(static quest => !quest.RepeatableQuest), offers = StartSpontaiousQuest.Instance.spontaneousQuestBranches.Length;
        Assert.InRange(QwestProfile.QwestStatus.Count, all - offers, all);          // those of the street come by chance
    }

    /// <summary>The machine at the quarry was gone after a death, and from the pier there is water before the helicopter on the beach: both times he was sent across the city.</summary>
    [Theory, InlineData("DustAndIron", 459, 31.5f, 383, true), InlineData("ATonOfLight", -205, 3, -348, false)]
    public void NobodyIsSentPastTheMachineThatWaitsForHim(string name, float x, float y, float z, bool dies)
    {
        using var play = PlaySession.Open("Game", seed: 5);
        var (runner, riding, player) = (GameEventManager.Instance, PlayerInteractionsManager.Instance, new StoryPlayer(play));
        play.Advance(2);
        player.Listen();
        var quest = runner.allQwests.Find(quest => quest.Name == name)!;
        // Entered by hand because this save has not come as far as the quest; then the story jumps
        // straight to the second task, the one that needs the machine.
        runner.availableQwests.Add(quest);
        runner.StartQwest(quest);
        quest.MoveToTask(quest.TasksList[1]);
        player.Listen();
        for (int moment = 0; moment < 4; moment++)          // of the two seconds after which the city looks where he is
        {
            riding.TeleportPlayerToPosition(new Vector3(x, y, z));
            // The waits are 3, 3.5, 4 and 4.5 seconds, so the four rounds do not all meet the
            // city's regular look at the same point.
            play.Advance(3 + moment / 2f);
            if (dies) PlayerManager.Instance.Player.Die();
            play.Advance(8);
            player.Listen();
            Assert.IsType<StealAVehicleTask>(quest.currentTask);
            // Both places are read after the wait. Following a death the distance thus counts from
            // wherever he is by then, not from x, y, z.
            Assert.InRange(Vector3.Distance(QuestGoal.Place!.Position, riding.GetPlayerPosition()), 0, 150);
        }
    }

    [Theory]
    [InlineData("ACarWithAPast")]
    [InlineData("TryBeforeYouCry")]
    public void AJobThatLooksForHimCanBeDone(string name)
    {
        using var play = PlaySession.Open("Game", seed: 5);
        play.Advance(1);
        var (runner, offers) = (GameEventManager.Instance, StartSpontaiousQuest.Instance);
        // The offer is chosen by name here instead of being left to chance, and it has to be set
        // before the quest is started below.
        offers.spontaneousQuestBranche = Array.Find(offers.spontaneousQuestBranches, branch => branch.Name == name);
        // Answers in place of the player: calling begin accepts the offer at once, so no window
        // has to be operated.
        runner.Asks = static (quest, begin) =>
        {
            Assert.Contains("it can be yours", quest.Pitch);
            begin();
        };
        Assert.True(runner.StartSpontaiousQuestMethod());
        new StoryPlayer(play).FinishMarked();
        Assert.Contains(name, QwestProfile.QwestStatus.Keys);
    }

    [Fact]
    public void HeClapsOnTheRoofUntilItIsHisTurnToSpeak()
    {
        using var play = PlaySession.Open("Game", seed: 5);
        play.Advance(1);
        PlayerInteractionsManager.Instance.TeleportPlayerToPosition(new Vector3(300.3f, 28.8f, 268.2f));
        // He stands on the roof before the quest begins, and its opening words are heard out
        // first, so that the dialog awaited below can only be that of the bow.
        var quest = QuestStage.Begin("SecondRowThirdDoor");
        new StoryPlayer(play).Listen();
        play.Advance(1);
        // The task is found by its visible text, so a change to that wording has to be made here
        // too.
        quest.MoveToTask(Array.Find(quest.TasksList, static task => task.TaskText == "Take a bow")!);
        play.AdvanceUntil(static () => DialogManager.Instance.currentDialog != null, atMost: 5);
        var body = PlayerManager.Instance.AnimationController.MainAnimator;
        play.AdvanceUntil(() => body.State() == "Clap", atMost: 1);
        // Two taps lead from one line of a dialog to the next. Clapping belongs to the line
        // before, talking to his own.
        play.Tap(Key.Enter);
        play.Tap(Key.Enter);
        play.AdvanceUntil(() => body.State() == "Talk", atMost: 1);
    }

    /// <summary>First she, then he, and afterwards what he was looking at.</summary>
    [Fact]
    public void WhoeverSpeaksIsSeen()
    {
        using var play = PlaySession.Open("Game", seed: 5);
        var line = GameEventManager.Instance.questnewStartpoint!.Transform.Position;
        // Almost 13 metres from the start point, far enough to lay the fallen man down before any
        // dialog opens. Moving the hero to within one and a half metres then sets it off.
        PlayerInteractionsManager.Instance.TeleportPlayerToPosition(line + new Vector3(-9, 0.3f, -9));
        play.Advance(2);
        var (hero, eye) = (PlayerManager.Instance.Player.Transform, CameraManager.Instance.CorvaneCamera!.Transform);
        var fallen = Townspeople.Fallen("businessman");
        fallen.Transform.Position = line + new Vector3(-6, 0.3f, -4);
        play.World.Add(fallen);
        hero.Position = line + new Vector3(-1, 0.1f, -1);
        play.AdvanceUntil(static () => DialogManager.Instance.currentDialog != null, atMost: 2);
        Assert.False(fallen.Find<MovingModel>()!.IsOn);                     // nobody chats beside him
        // She is looked up only now, while the dialog is open and she stands beside him.
        var amparo = StoryPeople.Beside("Amparo", hero.Position)!.Transform;
        AssertFaces(amparo);
        play.Tap(Key.Enter);
        play.Tap(Key.Enter);
        play.Advance(0.1f);
        AssertFaces(hero);
        play.Tap(Key.Escape);
        // Leaving the dialog must undo all it did: the game runs, the fallen man is visible again,
        // the camera is back at its following distance and the hero out of his talking pose.
        play.Advance(0.3f);
        Assert.False(GameplayUtils.OnPause);
        Assert.True(fallen.Find<MovingModel>()!.IsOn);
        Assert.InRange(Vector3.Distance(hero.Position, eye.Position), 3, 8);
        Assert.Equal("Grounded", PlayerManager.Instance.AnimationController.MainAnimator.State());

        // The dot product of the two forward directions is below -0.5 when they are more than 120
        // degrees apart, so the camera looks into the face and not at the back. The distance is
        // measured to the feet, the view to a point 1.5 metres above them.
        void AssertFaces(Transform who)
        {
            Assert.True(CameraManager.IsInCameraFrustrum(who.Position + Vector3.UnitY * 1.5f));
            Assert.InRange(Vector3.Distance(who.Position, eye.Position), 1.5f, 4);
            Assert.True(Vector3.Dot(who.Forward, eye.Forward) < -0.5f);
        }
    }

    /// <summary>
    /// Roofs have chimneys and parapets, he runs up to walls, and somebody has parked where the eye would be. Whoever swims or hangs on a
    /// wall is left as he is. Where one looks at something else nothing stands before that either.
    /// </summary>
    [Fact]
    public void WhereverTheStorySpeaksOneSeesWhoeverSpeaks()
    {
        using var play = PlaySession.Open("Game", seed: 5);
        play.Advance(1);
        var van = play.World.Add(new SceneObject("Van", layer: Layers.BigDynamic) { new BoxCollider(1, 2, 1) });
        var eye = CameraManager.Instance.CorvaneCamera!.Transform;
        var (runner, hidden) = (GameEventManager.Instance, new List<string>());
        // With the start points off, being set down near one cannot open a dialog in between those
        // that are tried here.
        foreach (var start in play.FindAll<QwestStart>()) start.Object.IsOn = false;
        foreach (var quest in runner.allQwests)
        {
            var place = runner.questnewStartpoint!.Transform.Position;
            Hear(quest.StartDialog);
            foreach (var task in quest.TasksList)
            {
                Hear(task.DialogData);
                // The place changes only after the task's words were heard. For a start at A, a
                // run to B and then a collecting task, the words of the run are heard at A and
                // those of the collecting at B, where they stay until the next ReachPointTask.
                place = task is ReachPointTask reach ? reach.PointPosition : place;
            }

            void Hear(string words)
            {
                if (string.IsNullOrEmpty(words)) return;
                for (int arrival = 0; arrival < 2; arrival++)                   // some roofs are there a moment later only
                {
                    PlayerInteractionsManager.Instance.TeleportPlayerToPosition(place + Vector3.UnitY * 0.3f);
                    play.Advance(0.8f);
                }
                DialogManager.Instance.StartDialog(words);
                play.AdvanceUntil(static () => DialogManager.IsSpeaking, atMost: 8);
                play.Advance(0.2f);
                var dialog = DialogManager.Instance.currentDialog!;
                // The line number is read again from the manager after each step, and the loop
                // ends as soon as another dialog or none is current, so a dialog that follows is
                // not judged by this one's lines.
                for (int line = 0; DialogManager.Instance.currentDialog == dialog; line = DialogManager.Instance.indexLeprica)
                {
                    if (!SeesFace(dialog, line)) hidden.Add($"{dialog.DialogName}, line {line} at {place:0}");
                    // The van goes where the eye is now, so the next line has to find a view in
                    // spite of it. If a character is within 1.2 metres of the eye the van is put
                    // away at the origin, so that it is not pushed into anybody.
                    bool isFree = play.World.Physics.Queries.Overlap(eye.Position, 1.2f, new Collider[1], Layers.Mask(Layers.Character)) == 0;
                    van.Transform.Position = isFree ? eye.Position : default;
                    // Taps until the line has changed or the dialog is over, however many taps
                    // that takes.
                    play.Advance(0.05f);
                    while (DialogManager.Instance.currentDialog == dialog && DialogManager.Instance.indexLeprica == line) play.Tap(Key.Enter);
                    play.Advance(0.2f);
                }
                // Otherwise the van could stand in the way of the next arrival.
                van.Transform.Position = default;
            }
        }
        // Failures are gathered and not asserted on the spot, so one run names all hidden lines.
        Assert.Empty(hidden);

        // Lines with a sight of their own go to SeesFar, and a hero who is off the ground passes
        // unseen. Otherwise the face judged is the hero's if Teo speaks or none of the dialog's
        // actors stands beside him, as in a call, and else that of the first actor found there.
        bool SeesFace(Dialog dialog, int line)
        {
            var hero = PlayerManager.Instance.Player;
            if (dialog.ShowsSight(line)) return SeesFar(dialog.SightAt(line));
            if (!PlayerManager.Instance.AnimationController.AnimOnGround) return true;
            var partner = dialog.Replics.Select(words => StoryPeople.Beside(words.Actor, hero.Transform.Position))
                .FirstOrDefault(static body => body != null);
            var body = dialog.Replics[line].Actor == "Teo" || partner == null ? hero.Transform : partner.Transform;
            var (head, from) = (body.Position + Vector3.UnitY * 1.45f, eye.Position);
            // A dot product above 0.7 puts the eye within about 45 degrees of the direction the
            // body faces. The body must also be fully opaque, and the way from head to eye free
            // both for physics and for what is drawn.
            return Vector3.Distance(from, head) is > 1 and < 4 && Vector3.Dot(body.Forward.Normalized, (from - head).Normalized) > 0.7f
                && body.Object.FindBelow<MovingModel>()!.Opacity == 1
                && !play.World.Physics.Queries.Line(from, head, out _, Layers.Road, hero.MainRigidbody, withTriggers: false)
                && play.World.Graphics.FreeShare(head, from) == 1;
        }

        bool SeesFar((Vector3 From, Vector3 To) sight)
        {
            const float near = 0.15f, size = 0.5f;          // metres around the eye, and of what is to be seen
            var way = sight.To - sight.From;
            // The line stops half a metre short of the target, because the thing looked at would
            // otherwise count as its own obstacle: for one 10 metres away, 9.5 are checked.
            return CameraManager.Instance.CorvaneCamera!.Opened.Count == 0 && play.World.Physics.Queries.Overlap(sight.From, near, new Collider[1], Layers.Ground) == 0
                && !play.World.Physics.Queries.Line(sight.From, sight.To - way.Normalized * size, out _, Layers.Ground, withTriggers: false);
        }
    }

    /// <summary>His blows went through her without a word why.</summary>
    [Fact]
    public void WhomTheStoryNeedsDucks()
    {
        using var play = PlaySession.Open("Game", seed: 5);
        play.Advance(1);
        PlayerInteractionsManager.Instance.TeleportPlayerToPosition(new Vector3(-129.6f, 2.6f, -173), Rotations.About(Vector3.UnitY, 205));
        play.Advance(2);
        var rosalba = StoryPeople.Beside("Rosalba", PlayerManager.Instance.Player.Transform.Position)!.Transform;
        // Vector3 is a struct, so this keeps the place where she stood while her transform moves
        // on. Both the step aside and the return are measured from it.
        var stood = rosalba.Position;
        play.Tap(Key.MouseLeft);
        play.AdvanceUntil(() => Vector3.Distance(stood, rosalba.Position) > 0.5f, atMost: 1);
        play.Advance(1);
        Assert.Contains("Rosalba ducks. Years of practice", QuestStage.Lines);
        play.AdvanceUntil(() => Vector3.Distance(stood, rosalba.Position) < 0.1f, atMost: 2);
    }

    /// <summary>A day raced past so that it was dark again.</summary>
    [Theory]
    [InlineData(2, 20, false)]
    [InlineData(4.7f, 20.8f, false)]
    [InlineData(20.1f, 20.8f, false)]
    [InlineData(20.1f, 23.8f, true)]
    [InlineData(18.5, 16.5, false)]
    [InlineData(23, 16.5, true)]
    [InlineData(10, 16.5, false)]
    [InlineData(10, 20, true)]
    public void AStoryWaitsOnlyForAnotherPartOfTheDay(float now, float wanted, bool waits)
    {
        // Hours wrap at midnight. From 18.5 to 16.5 would take 22 hours forward, and both count as
        // day, so nothing waits; from 10 to 20 it turns dark, so the story does. The hours 2 and
        // 20 are both dark already.
        var sky = new SkyChanges();
        using var play = PlaySession.Open(new SceneObject("Sky") { new Daylight { Hour = now }, sky });
        Assert.Equal(waits, sky.Keep(wanted));
    }

    /// <summary>Evening comes behind a black picture before Amparo says that it is dark, and the ferry turns while Bruno does: time stands still, but one sees both.</summary>
    [Fact]
    public void TheNightFerryTurnsBeforeHisEyes()
    {
        using var play = PlaySession.Open("Game", seed: 5);
        play.Advance(1);
        var eye = CameraManager.Instance.CorvaneCamera!;
        var quest = QuestStage.Begin("SaltInTheAir");
        var light = play.Find<Daylight>();
        Assert.InRange(light.Hour, 8, 12);
        play.AdvanceUntil(() => light.Hour > 12, atMost: 1);
        // Hour and blackness are compared at the very moment the hour first passes 12. It must be
        // exactly 20 by then, which shows a jump behind the black picture and not a day running
        // by.
        Assert.Equal((20, true), (light.Hour, BlackScreenShow.IsDark));
        play.AdvanceUntil(static () => DialogManager.Instance.DialogText.Value.Length > 1, atMost: 3);
        Assert.False(BlackScreenShow.IsDark);
        new StoryPlayer(play).Listen();
        PlayerInteractionsManager.Instance.TeleportPlayerToPosition(new Vector3(72, 4.1f, -449.5f));
        play.Advance(1);
        // Tasks without dialog data give null here, which is not true, so they are passed over.
        quest.MoveToTask(quest.TasksList.First(static task => task.DialogData?.Contains("salt_end", StringComparison.Ordinal) == true));
        play.AdvanceUntil(static () => DialogManager.Instance.currentDialog?.DialogName == "salt_end", atMost: 5);
        play.Tap(Key.Enter);
        play.Tap(Key.Enter);
        var ship = play.World.Find("Night ferry")!.Transform;
        var course = ship.Forward;
        for (int second = 0; second < 8; second++)
        {
            play.Advance(1);
            // Asked every second and not just at the end, since the ship moves while the camera
            // must keep it in view, from its position to 10 metres above.
            Assert.True(eye.Sees(new(ship.Position, ship.Position + Vector3.UnitY * 10)));
        }
        // Below 0.5 means that the ship has turned by more than 60 degrees from its first course.
        Assert.True(Vector3.Dot(course, ship.Forward) < 0.5f);
    }

    [Fact]
    public void TheLighthouseIsDarkUntilTheRunToItIsOver()
    {
        using var play = PlaySession.Open("Game", seed: 5);
        play.Advance(1);
        var (glass, runner) = (play.World.Graphics.Materials["lighthouse_lamp"], GameEventManager.Instance);
        Assert.Equal(0, glass.GlowByNight);
        // Resolves the quest directly, without playing it, since only its effect on the lamp
        // matters.
        runner.QwestResolved(runner.allQwests.Find(static quest => quest.Name == "TheRedline")!);
        play.Advance(1);
        Assert.True(glass.GlowByNight > 1);
        play.Restart();
        play.Advance(1);
        // After the restart the light has to come from the saved quest alone, as nothing is
        // resolved in this run.
        Assert.Equal(2, play.FindAll<LightCone>().Count);
    }

    /// <summary>Never to a place where nobody stands, as long as one of them does anywhere.</summary>
    [Fact]
    public void InAFightTheMarkStandsOnWhoeverIsLeft()
    {
        using var play = PlaySession.Open("Game", seed: 5);
        play.Advance(1);
        var quest = QuestStage.Begin("NetsAndKnots");
        new StoryPlayer(play).Listen();
        PlayerInteractionsManager.Instance.TeleportPlayerToPosition(new Vector3(-14, 2.8f, -262));
        quest.MoveToTask(Array.Find(quest.TasksList, static task => task is CollectItemsTask)!);
        // He does not fight back while the gang gathers, and his death would spoil the count.
        PlayerManager.Instance.Player.Immortal = true;
        play.AdvanceUntil(() => Velvets().Count() > 3, atMost: 15);
        // MinBy gives null for an empty sequence of objects, which ends the loop once nobody is
        // left.
        while (Velvets().MinBy(Distance) is { } nearest)
        {
            nearest.Die(nearest);
            play.Advance(1);
            // Whatever the dead dropped could draw the mark as well. Once it is gone only a living
            // opponent remains as a target, and the second after it gives the mark time to move.
            foreach (var dropped in play.FindAll<QuestPickUp>()) PoolManager.Instance.ReturnToPool(dropped);
            play.Advance(1);
            if (!Velvets().Any()) break;
            Assert.Equal(Faction.Gang, quest.currentTask.Target!.Object.Find<HumanoidStatusNPC>()?.Faction);
        }

        // A lazy query that searches the world anew at each use, so it reflects who is alive at
        // that moment.
        IEnumerable<HumanoidStatusNPC> Velvets() => play.FindAll<HumanoidStatusNPC>().Where(static npc => npc is { Faction: Faction.Gang, IsDead: false });
        static float Distance(HumanoidStatusNPC npc)
            => Vector3.Distance(npc.Transform.Position, PlayerInteractionsManager.Instance.GetPlayerPosition());
    }

    /// <summary>It would drive off with him.</summary>
    [Fact]
    public void NobodySpeaksToHimOnTheRoofOfACarThatSomebodyDrives()
    {
        using var play = PlaySession.Open("Game", seed: 5);
        play.Advance(1);
        PlayerInteractionsManager.Instance.TeleportPlayerToPosition(new Vector3(-72, 2.8f, -200));
        DrivableVehicle? car = null;
        play.AdvanceUntil(() => (car = play.FindAll<DrivableVehicle>().FirstOrDefault(static car => car.DummyDriver != null)) != null, atMost: 20);
        Assert.True(GoodMoment.IsNow);
        // Finds the height of the roof by looking down from 4 metres above the car's position.
        Assert.True(play.World.Physics.Queries.Ray(car!.Transform.Position + Vector3.UnitY * 4, -Vector3.UnitY, 4, out var roof,
            Layers.Mask(Layers.BigDynamic), withTriggers: false));
        PlayerManager.Instance.Player.Transform.Position = roof.Point + Vector3.UnitY * 0.05f;
        // Asked without advancing the time, so the car cannot have driven away from under him.
        Assert.False(GoodMoment.IsNow);
    }

    /// <summary>
    /// Also true when the list is empty.
    /// </summary>
    static bool IsOver() => GameEventManager.Instance.availableQwests.All(static quest => quest.RepeatableQuest);

    void PlayOn(PlaySession play)
    {
        var (player, runner) = (new StoryPlayer(play), GameEventManager.Instance);
        while (!IsOver())
        {
            player.TakeNext();
            // The names are collected before FinishMarked, because a finished quest need not be
            // active any more.
            string names = string.Join(", ", runner.ActiveQwests.Select(static quest => quest.Name));
            player.FinishMarked();
            output.WriteLine($"{play.Clock.GameTime:0} s: {names}");
        }
    }
}
