/*
 * Plays one random job and shows that the game gets over it. Go begins a quest at a random step
 * and meddles 60 times, with keys, mouse or a trouble. Then ComeToRest has to lead back to free
 * play, Move has to get him to walk, and the log may hold no errors. Each deed is noted in deeds,
 * which goes into the exception together with State. The random numbers all come from one seeded
 * chance, shared with fingers, so one draw more or less changes everything after it.
 */
namespace Game.Tests;

/// <summary>
/// Somebody who can't keep his fingers still while a job runs: he presses whatever the game knows, in talks, menus, trains and falls, and has every
/// misfortune meanwhile. The same seed does the same again.
/// </summary>
sealed class Fidget : IDisposable
{
    const int Deeds = 60;                                       // in one job
    const float LongestEnd = 60;                                // seconds until he plays on

    /// <summary>
    /// Keys that stand here more than once come up more often in an even draw: W has 4 of the 52
    /// places.
    /// </summary>
    static readonly Key[] keys = [Key.W, Key.W, Key.W, Key.W, Key.S, Key.A, Key.D, Key.Space, Key.Space, Key.Space, Key.LeftShift, Key.LeftShift, Key.LeftControl,
        Key.E, Key.E, Key.E, Key.E, Key.F, Key.R, Key.R, Key.T, Key.T, Key.V, Key.Q, Key.G, Key.Z, Key.X, Key.C, Key.Y, Key.J, Key.M, Key.L, Key.H, Key.Tab,
        Key.One, Key.Two, Key.Three, Key.Four, Key.Escape, Key.Escape, Key.Enter, Key.Enter, Key.Enter, Key.Up, Key.Down, Key.Left, Key.Right,
        Key.MouseLeft, Key.MouseLeft, Key.MouseLeft, Key.MouseRight, Key.MouseRight];

    static readonly VehiclePlan[] vehicles = [CityCars.Notary, CityCars.Clementine, Motorbikes.OldFlame, Fleet.Bicycle, Fleet.CeilingFan, Fleet.GrandPiano, Fleet.WindowSpider];

    readonly PlaySession play;
    readonly Random chance;
    readonly List<string> deeds = [];
    readonly Fingers fingers;
    readonly (string Name, Action Do)[] troubles;

    static GameEventManager Runner => GameEventManager.Instance;
    static PlayerInteractionsManager Riding => PlayerInteractionsManager.Instance;
    static Player Hero => PlayerManager.Instance.Player;
    /// <summary>
    /// Free to have something happen to him: the game runs, he lives, he isn't lying about, and
    /// unless he rides his own object is active.
    /// </summary>
    static bool IsFree => !GameplayUtils.OnPause && !Hero.Dead && (Riding.inVehicle || Hero.Object.IsActive) && Hero.CurrentRagdoll == null;

    public Fidget(int seed)
    {
        // The session gets the same seed, since the city draws numbers of its own.
        chance = new(seed);
        play = PlaySession.Open("Game", seed);
        fingers = new(play, chance, deeds.Add);
        play.Advance(1);
        BeginnerKit.Give();
        // One is drawn by its place, so repeats weigh more: a vehicle has 3 of 19. Each asks for
        // itself whether it fits the moment, and its name is noted even if nothing comes of it.
        troubles =
        [
            ("is thrown over", () => { if (IsFree && !Riding.inVehicle) Hero.ReplaceOnRagdoll(canWakeUp: true); }),
            ("is struck", () => { if (IsFree) Hero.OnHit(DamageType.Collision, null, 25, Hero.Transform.Position, Vector3.UnitX * 3, 0); }),
            ("dies", () => { if (chance.Next(3) == 0 && !GameplayUtils.OnPause) PlayerManager.Instance.PlayerAsTarget.Die(); }),
            ("is wanted", () => FactionsManager.Instance.ChangePlayerRelations(Faction.Police, -4)),
            ("becomes a robot", () => { if (IsFree) HeroStage.BecomeRobot(play); }),
            ("is himself again", () => { if (IsFree) PlayerManager.Instance.ResetPlayer(); }),
            ("finds a vehicle", FindVehicle), ("finds a vehicle", FindVehicle), ("finds a vehicle", FindVehicle),
            ("comes to the metro", ComeToMetro), ("comes to the metro", ComeToMetro),
            ("comes to his goal", ComeToGoal), ("comes to his goal", ComeToGoal), ("comes to his goal", ComeToGoal),
            ("takes the next step", () => { if (!GameplayUtils.OnPause && !DialogManager.IsBusy && Runner.MarkedQwest is { } quest) quest.MoveToTask(quest.currentTask.NextTask); }),
            ("starts another one", Begin),
            ("comes to an old machine", ComeToMachine), ("beats it", BeatIt), ("beats it", BeatIt),
        ];
    }

    public void Go()
    {
        deeds.Clear();
        try
        {
            Begin();
            for (int deed = 0; deed < Deeds; deed++) Meddle();
            ComeToRest();
            Move();
            // Failing a quest takes it out of the list, so a copy is walked through.
            foreach (var quest in Runner.ActiveQwests.ToArray()) Runner.QwestFailed(quest);
            Assert.DoesNotContain(play.Log, static line => line.Level == LogLevel.Error);
        }
        catch (Exception fault)
        {
            // Keeps the first fault inside and adds the state and all deeds, enough to follow how
            // it came about.
            throw new InvalidOperationException($"{fault.Message}\n{State()}\n{string.Join(", ", deeds)}", fault);
        }
    }

    void Begin()
    {
        // The quest is drawn before the checks, so a call that leads to nothing still uses up a
        // number.
        var quest = Runner.allQwests[chance.Next(Runner.allQwests.Count)];
        if (Runner.ActiveQwests.Contains(quest) || Runner.TimeQwestActive || GameplayUtils.OnPause) return;
        // A quest may not be due yet in the story; entered here, it can be started all the same.
        if (!Runner.availableQwests.Contains(quest)) Runner.availableQwests.Add(quest);
        Runner.StartQwest(quest);
        var step = quest.TasksList[chance.Next(quest.TasksList.Length)];
        deeds.Add($"[{quest.Name}: {step.TaskText}]");
        // Starting may have failed, and then there is no step to go to.
        if (Runner.ActiveQwests.Contains(quest)) quest.MoveToTask(step);
    }

    void Meddle()
    {
        // Of 35 turns about 5 bring a trouble, 6 a move of the mouse and 24 a key.
        if (chance.Next(7) == 0)
        {
            var (name, act) = troubles[chance.Next(troubles.Length)];
            deeds.Add(name);
            act();
        }
        else if (chance.Next(5) == 0) play.World.Input.ReportMouse(new(chance.Next(1920), chance.Next(1080)), new(chance.Next(-300, 300), chance.Next(-60, 60)));
        else fingers.Press(keys);
        // Between 0.1 and 1.1 seconds, as the upper bound is never drawn.
        play.Advance(chance.Next(1, 12) / 10f);
        if (play.World.Scenes.Active.Name != "Game") ComeBack();
    }

    /// <summary>He has left for the menu.</summary>
    void ComeBack()
    {
        deeds.Add("comes back");
        // Keys still held would otherwise go on working in the newly loaded city.
        fingers.LetGo();
        play.World.Scenes.Load("Game");
        play.AdvanceUntil(() => play.World.Scenes.Active.Name == "Game", atMost: 20);
        play.Advance(1);
    }

    void FindVehicle()
    {
        if (!IsFree || Riding.inVehicle) return;
        // A little before him and above the ground, so that it doesn't begin inside either.
        var place = Hero.Transform.Position + Hero.Transform.Forward * 3.5f + Vector3.UnitY * 0.3f;
        PoolManager.Instance.GetFromPool<DrivableVehicle>(Fleet.TemplateOf(vehicles[chance.Next(vehicles.Length)]), place, Rotations.About(Vector3.UnitY, chance.Next(360)));
    }

    void ComeToMetro()
    {
        if (!IsFree || Riding.inVehicle || MetroManager.Instance.InMetro) return;
        var exit = MetroManager.Instance.Metros[chance.Next(3)].EnterPoint;
        // Turned half round from the way the entrance faces.
        Riding.TeleportPlayerToPosition(exit.Position, exit.Rotation * Rotations.About(Vector3.UnitY, 180));
    }

    void ComeToMachine()
    {
        if (!IsFree || Riding.inVehicle || MetroManager.Instance.InMetro) return;
        var hatch = MissionServices.Manager.m_Variables.m_Missions[chance.Next(4)].startPointTrigger;
        Riding.TeleportPlayerToPosition(hatch.Transform.Position + Vector3.UnitY * 0.3f);
    }

    void BeatIt()
    {
        var missions = MissionServices.Manager;
        // There may be no boss at the moment, even while a mission is playing.
        if (missions.State() == MissionState.Playing) missions.m_Variables.m_CurrentBoss?.m_HitEntity.Die(Hero);
    }

    void ComeToGoal()
    {
        if (QuestGoal.Place is not { } goal || !IsFree || MetroManager.Instance.InMetro) return;
        // Whole metres from -3 to 3 to either side, so he doesn't always arrive on the very spot.
        if (!Riding.inVehicle) Riding.TeleportPlayerToPosition(goal.Position + new Vector3(chance.Next(-3, 4), 0.5f, chance.Next(-3, 4)));
        else if (!Hero.IsTransformer) Riding.LastDrivableVehicle!.Transform.Position = goal.Position + Vector3.UnitY;
    }

    /// <summary>Whoever reads on and closes what is open plays on in the end.</summary>
    void ComeToRest()
    {
        fingers.LetGo();
        deeds.Add("| rests");
        var panels = UIGame.Instance.PanelManager;
        double until = play.Clock.RealTime + LongestEnd;
        // He rests when all of it holds at once: he is free, nobody speaks or waits to, the first
        // panel is open and he is out of the metro.
        for (int press = 0; !(IsFree && !DialogManager.IsBusy && panels.GetCurrentPanel() == panels.FirstOpen && !MetroManager.Instance.InMetro); press++)
        {
            if (play.Clock.RealTime > until) throw new TimeoutException("It never ends.");
            BeatIt();                                           // nobody speaks to him in a fight
            // Escape closes most things, but each fifth press is Enter, for screens that want an
            // answer.
            if (GameplayUtils.OnPause) play.Tap(press % 5 == 4 ? Key.Enter : Key.Escape);
            else if (Runner.MarkedQwest?.currentTask is ReachPointTask { WantsHimOut: true }) play.Tap(Key.E);
            play.Advance(0.3f);
            if (play.World.Scenes.Active.Name != "Game") ComeBack();
            // After ComeBack the city has been loaded anew, and the old panels belong to the one
            // before.
            panels = UIGame.Instance.PanelManager;
        }
    }

    void Move()
    {
        if (Riding.inVehicle || Hero.IsSwiming || PlayerManager.Instance.IsGettingInOrOut) return;
        var before = Hero.Transform.Position;
        // One side may be blocked by a wall, so each is tried for a second. Half a metre from the
        // start is enough.
        foreach (var key in (Key[])[Key.W, Key.S, Key.A, Key.D])
        {
            play.Hold(key);
            play.Advance(1);
            play.Release(key);
            if (Vector3.Distance(before, Hero.Transform.Position) > 0.5f) return;
            // Something has halted him for a good reason, a menu or a talk, and that isn't being
            // stuck.
            if (GameplayUtils.OnPause || DialogManager.IsBusy) return;
        }
        throw new TimeoutException("He doesn't move.");
    }

    /// <summary>
    /// Read while the session is still open. What may be missing in the middle of a failure, such
    /// as panel, focus or quest, is left blank.
    /// </summary>
    string State()
    {
        var panels = UIGame.Instance.PanelManager;
        return $"Stands still: {GameplayUtils.OnPause}, screen {panels.GetCurrentPanel()?.Object}, keys at {play.World.Screen.Focused?.Object}; waits to speak: {DialogManager.IsBusy}; "
            + $"dead: {Hero.Dead}, lies: {Hero.CurrentRagdoll != null}, robot: {Hero.IsTransformer}, {Riding.Ride.Now.GetType().Name}, metro: {MetroManager.Instance.InMetro}, "
            + $"machine: {MissionServices.Manager.State()}, at {Hero.Transform.Position:0}, {Runner.MarkedQwest?.Name}: {Runner.MarkedQwest?.currentTask.TaskText}";
    }

    public void Dispose() => play.Dispose();
}
