/*
 * Plays quests and dialogues in the city scene and checks that they can be finished and seen. The
 * long test loops over PlayOn, which lets a StoryPlayer take and finish quests until IsOver, and
 * restarts the session when a wait runs out. The others set one situation up by hand, by
 * teleporting the hero and starting a quest or dialogue through the managers. These are reached
 * through their static Instance, so a PlaySession has to be open before any of them is read.
 */
namespace Game.Tests;

/// <summary>The whole story in the real city.</summary>
public sealed class StoryTests(ITestOutputHelper output)
{
    /// <summary>
    /// The filter lets returns 0, 1 and 2 be caught, so the fourth TimeoutException leaves the loop
    /// and fails the test.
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
        // Progress is kept by the game and not by this loop. After Restart, PlayOn makes a new
        // StoryPlayer and reads GameEventManager.Instance again, so it carries on with the quests
        // that are still available.
        for (int returns = 0; !IsOver(); returns++)
        {
            try
            {
                PlayOn(play);
            }
            catch (TimeoutException stuck) when (returns < MostReturns)
            {
                output.WriteLine($"{play.Clock.GameTime:0} s: {stuck.Message}");
                play.Restart();
                play.Advance(1);
            }
        }
        Assert.InRange(QwestProfile.QwestStatus.Count, 30, 32);             // an offer of the street may have come on top
    }

    [Theory]
    [InlineData("ACarWithAPast")]
    [InlineData("TryBeforeYouCry")]
    public void AJobThatLooksForHimCanBeDone(string name)
    {
        using var play = PlaySession.Open("Game", seed: 5);
        play.Advance(1);
        var (runner, offers) = (GameEventManager.Instance, StartSpontaiousQuest.Instance);
        // Sets the branch by hand, so that the call below starts the job under test and not
        // whichever one would have come up. The name must match a branch exactly, as Find gives
        // null otherwise.
        offers.spontaneousQuestBranche = Array.Find(offers.spontaneousQuestBranches, branch => branch.Name == name);
        runner.Asks = null;
        Assert.True(runner.StartSpontaiousQuestMethod());
        new StoryPlayer(play).FinishMarked();
        Assert.Contains(name, QwestProfile.QwestStatus.Keys);
    }

    [Fact]
    public void HeClapsOnTheRoofUntilItIsHisTurnToSpeak()
    {
        using var play = PlaySession.Open("Game", seed: 5);
        play.Advance(1);
        var quest = GameEventManager.Instance.allQwests.Find(static quest => quest.Name == "SecondRowThirdDoor")!;
        PlayerInteractionsManager.Instance.TeleportPlayerToPosition(new Vector3(300.3f, 28.8f, 268.2f));
        GameEventManager.Instance.availableQwests.Add(quest);
        GameEventManager.Instance.StartQwest(quest);
        new StoryPlayer(play).Listen();
        play.Advance(1);
        // Skips the tasks before the bow. Listen has to end the opening dialogue first, or the
        // wait below would be met by that one.
        quest.MoveToTask(Array.Find(quest.TasksList, static task => task.TaskText == "Take a bow")!);
        play.AdvanceUntil(static () => DialogManager.Instance.currentDialog != null, atMost: 5);
        var body = PlayerManager.Instance.AnimationController.MainAnimator;
        play.AdvanceUntil(() => body.State() == "Clap", atMost: 1);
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
        // He waits two seconds about 12.7 m from the starting point (9 m on both axes), and is
        // then set down 2.8 m from it, where the dialogue has two seconds to begin.
        PlayerInteractionsManager.Instance.TeleportPlayerToPosition(line + new Vector3(-9, 0.3f, -9));
        play.Advance(2);
        var (hero, eye) = (PlayerManager.Instance.Player.Transform, CameraManager.Instance.CorvaneCamera!.Transform);
        hero.Position = line + new Vector3(-2, 0.1f, -2);
        play.AdvanceUntil(static () => DialogManager.Instance.currentDialog != null, atMost: 2);
        var amparo = StoryPeople.Beside("Amparo", hero.Position)!.Transform;
        AssertFaces(amparo);
        play.Tap(Key.Enter);
        play.Tap(Key.Enter);
        play.Advance(0.1f);
        AssertFaces(hero);
        play.Tap(Key.Escape);
        play.Advance(0.3f);
        Assert.False(GameplayUtils.OnPause);
        // In the dialogue the eye was 1.5 to 4 m from the speaker. Escape must end that and give
        // back the wider view, without opening the pause.
        Assert.InRange(Vector3.Distance(hero.Position, eye.Position), 3, 8);
        Assert.Equal("Grounded", PlayerManager.Instance.AnimationController.MainAnimator.State());

        void AssertFaces(Transform who)
        {
            // The point 1.5 m above the feet stands for the face. A dot product below -0.5 means
            // that the two directions are more than 120 degrees apart, so the speaker looks
            // towards the eye to within 60 degrees.
            Assert.True(CameraManager.IsInCameraFrustrum(who.Position + Vector3.UnitY * 1.5f));
            Assert.InRange(Vector3.Distance(who.Position, eye.Position), 1.5f, 4);
            Assert.True(Vector3.Dot(who.Forward, eye.Forward) < -0.5f);
        }
    }

    /// <summary>Roofs have chimneys and parapets, and he runs up to walls. Whoever swims or hangs on a wall is left as he is.</summary>
    [Fact]
    public void WhereverTheStorySpeaksOneSeesSomebodysFace()
    {
        using var play = PlaySession.Open("Game", seed: 5);
        play.Advance(1);
        var (runner, hidden) = (GameEventManager.Instance, new List<string>());
        // Otherwise a teleport could set off a quest whose dialogue gets in the way of the one
        // being heard.
        foreach (var start in play.FindAll<QwestStart>()) start.Object.IsOn = false;
        foreach (var quest in runner.allQwests)
        {
            // Each dialogue is heard where the story has led him by then. A quest begins at the
            // common starting point, and a ReachPointTask moves the place only after its own
            // words, so these are still heard at the point before.
            var place = runner.questnewStartpoint!.Transform.Position;
            Hear(quest.StartDialog);
            foreach (var task in quest.TasksList)
            {
                Hear(task.DialogData);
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
                play.Advance(0.1f);
                // Collected and not asserted here, so that one run names every dialogue without a
                // face, together with its place.
                if (!SeesFace()) hidden.Add($"{DialogManager.Instance.currentDialog!.DialogName} at {place:0}");
                DialogManager.Instance.ExitFromDialog();
            }
        }
        Assert.Empty(hidden);

        bool SeesFace()
        {
            var (dialog, hero) = (DialogManager.Instance.currentDialog!, PlayerManager.Instance.Player);
            // Passes when he isn't on the ground, or when the dialogue names something else to
            // look at: no face is asked for then.
            if (!PlayerManager.Instance.AnimationController.AnimOnGround || dialog.Sees.Length > 0) return true;
            // Null stands for the hero himself. That is so when Teo has the first line, or when
            // none of the speakers has a body nearby; otherwise it is the first speaker who has
            // one.
            var whom = dialog.Replics[0].Actor == "Teo" ? null
                : dialog.Replics.Select(line => StoryPeople.Beside(line.Actor, hero.Transform.Position)).FirstOrDefault(static body => body != null);
            var (body, eye) = (whom?.Transform ?? hero.Transform, CameraManager.Instance.CorvaneCamera!.Transform.Position);
            var head = body.Position + Vector3.UnitY * 1.45f;
            // The eye must be between 1.2 and 4 m from the head, in the half space before the
            // face, and no ground may cut the line between them. Triggers don't count as an
            // obstacle.
            return Vector3.Distance(eye, head) is > 1.2f and < 4 && Vector3.Dot(body.Forward, eye - head) > 0
                && !play.World.Physics.Queries.Line(eye, head, out _, Layers.Ground, withTriggers: false);
        }
    }

    /// <summary>
    /// Repeatable quests stay on offer for good, so they can't keep the story open. An empty list
    /// counts as over too.
    /// </summary>
    static bool IsOver() => GameEventManager.Instance.availableQwests.All(static quest => quest.RepeatableQuest);

    void PlayOn(PlaySession play)
    {
        var (player, runner) = (new StoryPlayer(play), GameEventManager.Instance);
        while (!IsOver())
        {
            player.TakeNext();
            // Read between taking and finishing, because a finished quest need not be among the
            // active ones any more.
            string names = string.Join(", ", runner.ActiveQwests.Select(static quest => quest.Name));
            player.FinishMarked();
            output.WriteLine($"{play.Clock.GameTime:0} s: {names}");
        }
    }
}
