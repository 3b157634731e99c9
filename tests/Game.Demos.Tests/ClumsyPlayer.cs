/*
 * Plays the game with random input and checks after each turn that no error was logged. Go opens a
 * scene, repeats Turn and Check until the wanted minutes are used up, and ends with GoOn, which
 * demands that the game runs on and, in the scene Game, that the hero can walk. One seeded Random
 * makes every choice, so an added or moved draw changes the whole run of a seed. The turns share
 * the session, the list of keys held down and the save file in memory.
 */
using RooftopRedline.Engine.Ui;

namespace Game.Demos.Tests;

/// <summary>
/// Somebody who owns everything and knows nothing: he presses any keys, clicks anywhere, changes the scene in the middle of things, closes
/// the game or loses it to a power cut. The same seed does the same again.
/// </summary>
sealed class ClumsyPlayer(int seed, Action<string> tell) : IDisposable
{
    const float LongestPress = 2.5f, LongestWait = 4;           // seconds
    const float Reach = 500;                                    // pixels that his mouse moves at once
    const int MostPresses = 60;

    /// <summary>
    /// Game stands twice, so half of the scene changes lead there. Go picks the first scene by seed
    /// % 4, so a seed has to be zero or more.
    /// </summary>
    static readonly string[] scenes = ["Game", "MainGarage", "Game", "Freeroam"];
    /// <summary>
    /// "and" binds tighter than "or", so this leaves out None and the whole range F1 to F12.
    /// </summary>
    static readonly Key[] keys = [.. Enum.GetValues<Key>().Where(static key => key is not (Key.None or >= Key.F1 and <= Key.F12))];
    /// <summary>
    /// Every second press draws from here. W and E stand twice, so each comes 2 times in 11.
    /// </summary>
    static readonly Key[] often = [Key.W, Key.W, Key.E, Key.E, Key.Space, Key.LeftShift, Key.Escape, Key.Enter, Key.Tab, Key.M, Key.MouseLeft];

    static readonly Key[] ways = [Key.W, Key.A, Key.S, Key.D];

    readonly Random chance = new(seed);
    readonly MemoryFile file = new();
    /// <summary>
    /// A key pressed again before it was let go stands here twice and is then released twice.
    /// </summary>
    readonly List<Key> held = [];
    PlaySession? session;

    /// <summary>
    /// Usable only once Go has opened the session.
    /// </summary>
    PlaySession Play => session!;

    /// <param name="minutes">Of the game's real time.</param>
    public void Go(float minutes)
    {
        session = PlaySession.Open(scenes[seed % scenes.Length], seed, file);
        for (double end = minutes * 60; end > 0;)
        {
            double before = Play.Clock.RealTime;
            Turn();
            // Some turns let no time pass, such as Enrich or a Meddle that returns early. Counting
            // at least 0.1 seconds for each ends the loop all the same: one minute is 600 turns at
            // most.
            end -= Math.Max(0.1, Play.Clock.RealTime - before);
            Check();
        }
        GoOn();
    }

    void Turn()
    {
        // Out of a hundred turns: 45 presses, 25 clicks, 10 looks, 10 waits, 3 times riches, 4
        // times meddling, and 1 each for leaving, changing the scene and letting go.
        int what = chance.Next(100);
        if (what < 45) Press();
        else if (what < 70) new Fingers(Play, chance, tell).Click();
        else if (what < 80) Look();
        else if (what < 90) Play.Advance(chance.NextSingle() * LongestWait);
        else if (what < 93) Enrich();
        else if (what < 97) Meddle();
        else if (what < 98) Leave();
        else if (what < 99) GoSomewhere();
        else LetGo();
    }

    void Press()
    {
        var key = chance.Next(2) == 0 ? often[chance.Next(often.Length)] : keys[chance.Next(keys.Length)];
        tell($"{key}");
        if (chance.Next(3) == 0) Play.Tap(key);
        else
        {
            Play.Hold(key);
            held.Add(key);
            Play.Advance(chance.NextSingle() * LongestPress);
        }
        // The more keys are down, the likelier he lets go: with one key 1 time in 4, with two 2 in
        // 4, from four on for certain, and with none never.
        if (held.Count > chance.Next(4)) LetGo();
    }

    void LetGo()
    {
        foreach (var key in held) Play.Release(key);
        held.Clear();
        Play.Advance(0.05f);
    }

    void Look()
    {
        for (int i = 0; i < 5; i++)
        {
            // Up to 250 pixels to either side, and a third of that up or down.
            Play.World.Input.ReportMouse(Vector2.Zero, new(Aside(), Aside() / 3));
            Play.Advance(0.05f);
        }

        float Aside() => (chance.NextSingle() - 0.5f) * Reach;
    }

    /// <summary>Nothing is too dear for him.</summary>
    void Enrich()
    {
        PlayerInfoManager.Money = Math.Max(PlayerInfoManager.Money, 500_000);
        PlayerInfoManager.Gems = Math.Max(PlayerInfoManager.Gems, 300);
        PlayerInfoManager.Level = Math.Max(PlayerInfoManager.Level, 30);
    }

    /// <summary>Where something begins, or into the next vehicle, whatever he is doing.</summary>
    void Meddle()
    {
        if (Play.World.Scenes.Active.Name != "Game" || GameplayUtils.OnPause) return;
        var (hero, riding) = (PlayerManager.Instance.Player, PlayerInteractionsManager.Instance);
        int what = chance.Next(6);
        tell($"meddles {what}");
        // The order matters. Draws 0 to 2 also work on a hero who is dead or rides; the rest need
        // him alive and on foot. Draw 2 without a marked quest and draw 4 without a trigger point
        // fall through to the last case, which puts him beside a vehicle, as draw 5 does.
        if (what == 0) hero.OnHit(DamageType.Instant, null, chance.Next(150), default, default, 0);
        else if (what == 1) FactionsManager.Instance.ChangePlayerRelations(Faction.Police, -chance.Next(1, 30));
        else if (what == 2 && GameEventManager.Instance.MarkedQwest is { } quest) quest.MoveToTask(quest.currentTask.NextTask);
        else if (riding.inVehicle || hero.Dead) return;
        else if (what == 3) riding.TeleportPlayerToPosition(GameEventManager.Instance.questnewStartpoint!.Transform);
        else if (what == 4 && Play.FindAll<TriggerPoint>() is [_, ..] hatches)
            riding.TeleportPlayerToPosition(hatches[chance.Next(hatches.Count)].Transform.Position);
        else if (Play.FindAll<DrivableVehicle>().Find(static vehicle => vehicle.IsAbleToEnter()) is { } vehicle)
            riding.TeleportPlayerToPosition(vehicle.Transform.Position + vehicle.Transform.Right * -2 + Vector3.UnitY);
        Play.Advance(0.5f);
        // Only draw 5 gets in. Those who fell through to the vehicle just stand beside it.
        if (what == 5) Play.Tap(Key.E);
    }

    void GoSomewhere()
    {
        string scene = scenes[chance.Next(scenes.Length)];
        tell($"to {scene}");
        // Keys that he holds stay held and listed over the change; a later LetGo releases them.
        var way = Play.World.Scenes.Load(scene);                // another one may follow at once, which he has asked for before
        Play.AdvanceUntil(() => way.IsDone, atMost: 30);
    }

    /// <summary>What he owns is still his afterwards, whether or not the game could say goodbye.</summary>
    void Leave()
    {
        bool isCrash = chance.Next(2) == 0;
        tell(isCrash ? "power cut" : "closes the game");
        // Only forgotten, not released, so they stay down during the next six seconds.
        held.Clear();
        Play.Advance(6);                                        // the last moment may be lost
        // Read after the wait, so that what he gains or spends meanwhile is in the numbers.
        var (money, gems, level) = (PlayerInfoManager.Money, PlayerInfoManager.Gems, PlayerInfoManager.Level);
        // A copy of its own, which later writing to the file can't change. Something must have
        // been saved by now, or there is nothing to copy.
        byte[] written = [.. file.Content!];
        Play.Restart();
        if (isCrash)
        {
            // For a power cut the bytes from before the first restart are put back, whatever that
            // restart has written, and the game starts once more.
            file.Content = written;
            Play.Restart();
        }
        Assert.True(PlayerInfoManager.Money >= money && PlayerInfoManager.Gems >= gems && PlayerInfoManager.Level >= level,
            $"{money}, {gems}, {level} became {PlayerInfoManager.Money}, {PlayerInfoManager.Gems}, {PlayerInfoManager.Level}");
    }

    /// <summary>Whatever he has got himself into, some keys lead out of it, and the game obeys him again.</summary>
    void GoOn()
    {
        LetGo();
        // At most 60 presses with half a second after each. Every eighth is Enter, for panels that
        // Escape doesn't close.
        for (int press = 0; press < MostPresses && (Play.Clock.Scale == 0 || Play.Clock.IsHeld); press++)
        {
            Play.Tap(press % 8 == 7 ? Key.Enter : Key.Escape);           // in a menu Enter may lead in again
            Play.Advance(0.5f);
        }
        Assert.True(Play.Clock.Scale > 0 && !Play.Clock.IsHeld, $"The game stands still for good behind {string.Join(", ", Play.FindAll<Panel>().Select(static panel => panel.Object))}.");
        if (Play.World.Scenes.Active.Name != "Game") return;
        // The loop does its work in the condition: each Moves is one try and takes time. The
        // message is built after every failed try, even if the time isn't up, so State has to cope
        // with whatever he is in.
        for (double end = Play.Clock.RealTime + 120; !Moves();)
            Assert.True(Play.Clock.RealTime < end, $"He can't move: {State()}");
        Check();
    }

    static string State()
    {
        var (hero, riding) = (PlayerManager.Instance.Player, PlayerInteractionsManager.Instance);
        return $"{hero.Object} at {hero.Transform.Position:0.0}, on the ground {PlayerManager.Instance.AnimationController.AnimOnGround}, active {hero.IsActive}, "
            + $"dead {hero.Dead}, rides {riding.inVehicle} {riding.LastDrivableVehicle?.Object}, paused {GameplayUtils.OnPause}, "
            + $"panel {UIGame.Instance.PanelManager.GetCurrentPanel()?.Object}";
    }

    /// <summary>
    /// One try to walk. In a vehicle or a pause it first presses the key that leads out; if he
    /// still rides or is dead at the end, the try counts as failed and the caller makes another.
    /// </summary>
    bool Moves()
    {
        if (PlayerInteractionsManager.Instance.inVehicle) Play.Tap(Key.E);
        else if (GameplayUtils.OnPause) Play.Tap(Key.Escape);
        var before = PlayerInteractionsManager.Instance.GetPlayerPosition();
        var way = ways[chance.Next(ways.Length)];
        Play.Hold(way);
        Play.Tap(Key.Space);            // on a palm there is an edge all around him
        Play.Advance(1);
        Play.Release(way);
        var hero = PlayerManager.Instance.Player;
        return hero is { IsActive: true, Dead: false } && !PlayerInteractionsManager.Instance.inVehicle
            && Vector3.Distance(before, hero.Transform.Position) > 0.5f;
    }

    /// <summary>
    /// Reads the log after each turn, so that a failure shows up close to the turn that caused it.
    /// </summary>
    void Check() => Assert.DoesNotContain(Play.Log, static line => line.Level == LogLevel.Error);

    public void Dispose() => session?.Dispose();
}
