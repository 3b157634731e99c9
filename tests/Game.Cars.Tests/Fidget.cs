/*
 * Plays at random from a seed: the constructor opens a scene and lists the troubles, Go does a
 * round of deeds, and then FindBack and DriveOn check that the game can still be played. Each
 * round goes on in the session the last one left, so states pile up over several calls of Go. One
 * Random feeds the choice of scene, the fingers and the troubles. A draw added or removed anywhere
 * therefore changes what a seed does from there on.
 */
namespace Game.Cars.Tests;

/// <summary>
/// Somebody who can't keep his fingers still: he presses whatever he sees and whatever the game knows, in films, countdowns, menus and prizes, and
/// has every misfortune meanwhile. The same seed does the same again.
/// </summary>
sealed class Fidget : IDisposable
{
    const int Deeds = 80;

    static readonly Key[] keys = [Key.W, Key.W, Key.W, Key.W, Key.S, Key.S, Key.A, Key.D, Key.Space, Key.LeftShift, Key.C, Key.R, Key.R, Key.N, Key.F, Key.E, Key.Q, Key.T, Key.V,
        Key.H, Key.L, Key.M, Key.P, Key.Tab, Key.Escape, Key.Escape, Key.Enter, Key.Enter, Key.Enter, Key.Enter, Key.Up, Key.Down, Key.Left, Key.Right, Key.One, Key.Two, Key.Backspace];

    /// <summary>
    /// Doubled entries are twice as likely: the garage and the free roam come up 2 times in 7 each,
    /// the others once in 7. The list of troubles is weighted in the same way.
    /// </summary>
    static readonly string[] scenes = ["MainGarage", "MainGarage", "Freeroam", "Freeroam", "HarbourNight", "Countryside", "Circuit"];

    readonly PlaySession play;
    readonly Random chance;
    readonly List<string> deeds = [];
    readonly Fingers fingers;
    readonly (string Name, Action Do)[] troubles;

    public Fidget(int seed)
    {
        chance = new(seed);
        play = PlaySession.Open(scenes[chance.Next(scenes.Length)], seed);
        fingers = new(play, chance, deeds.Add);
        play.Advance(1);
        troubles =
        [
            ("comes to an event", ComeToEvent), ("comes to an event", ComeToEvent),
            ("begins an event", Begin), ("begins an event", Begin), ("begins an event", Begin),
            ("lies on his roof", () => Put(static car => car.Place(car.Position + Vector3.UnitY * 2, Rotations.About(Vector3.UnitZ, 180)))),
            ("falls into the sea", () => Put(car => car.Position = new(Sea, -3, 0))),
            ("is thrown up", () => Put(static car => car.Position += Vector3.UnitY * 20)),
            ("is rich", static () => Saved.Set(SavedKeys.Cash, 60_000)), ("is poor", static () => Saved.Set(SavedKeys.Cash, 0)),
            ("has diamonds", static () => Saved.Set(SavedKeys.Diamond, 50)),
            ("meets a moving piece", MeetMoving), ("meets a moving piece", MeetMoving),
            ("sets a mark", () => Game.MiniMap2.MiniMap.Instance?.LocateUserMark(new(chance.Next(-150, 150), 0, chance.Next(-150, 150)))),
            ("takes the gamepad", TakePad), ("takes the gamepad", TakePad), ("takes the gamepad", TakePad),
            ("drives through the gates", PassGates), ("drives through the gates", PassGates), ("runs out of time", RunOut),
            ("goes elsewhere", () => play.World.Scenes.Load(scenes[chance.Next(scenes.Length)])),
            ("starts again", () => { fingers.LetGo(); play.Restart(); }),
        ];
    }

    /// <summary>Metres to the west where it is deep. The harbour's sea ends sooner.</summary>
    float Sea => play.World.Scenes.Active.Name == "Freeroam" ? -400 : -170;

    /// <summary>
    /// False in the garage and while no drive is loaded. Whatever touches the car through
    /// TheManager asks this first.
    /// </summary>
    static bool Drives => MenuController._instance is { IsAlive: true };

    public void Go()
    {
        // The session lives on between rounds but the list doesn't, so a fault names the deeds of
        // its own round only.
        deeds.Clear();
        try
        {
            for (int deed = 0; deed < Deeds; deed++) Meddle();
            fingers.LetGo();
            FindBack();
            DriveOn();
            Assert.DoesNotContain(play.Log, static line => line.Level == LogLevel.Error);
        }
        catch (Exception fault)
        {
            // Failed assertions land here too, and get the active scene and the deeds in their
            // order added, without which a random fault could hardly be followed.
            throw new InvalidOperationException($"{fault.Message}\n{play.World.Scenes.Active.Name}\n{string.Join(", ", deeds)}", fault);
        }
    }

    void Meddle()
    {
        // One turn in ten is a trouble; the rest is shared evenly between clicks and keys, some 45
        // in a hundred each.
        if (chance.Next(10) == 0)
        {
            var (name, act) = troubles[chance.Next(troubles.Length)];
            deeds.Add(name);
            act();
        }
        else if (chance.Next(2) == 0) fingers.Click();
        else fingers.Press(keys);
        // Next leaves out its upper bound, so he waits from 0.1 to 1.1 seconds.
        play.Advance(chance.Next(1, 12) / 10f);
    }

    void Put(Action<Transform> place)
    {
        if (Drives) place(TheManager.carObject.Transform);
    }

    void ComeToEvent()
    {
        var events = play.FindAll<EventProperties>();
        if (!Drives || events.Count == 0) return;
        var ring = events[chance.Next(events.Count)].Transform;
        // With his old speed he would roll out of the ring again during the second that follows.
        TheManager.carObject.Get<Body>().Velocity = Vector3.Zero;
        TheManager.carObject.Transform.Place(ring.Position + Vector3.UnitY * 0.2f, ring.Rotation);
        play.Advance(1);
    }

    /// <summary>A platform above the water, or a hammer.</summary>
    void MeetMoving()
    {
        List<Component> pieces = [.. play.FindAll<PlatformMover>(), .. play.FindAll<HammerMover>()];
        if (pieces.Count > 0) Put(car => car.Position = pieces[chance.Next(pieces.Count)].Transform.Position + Vector3.UnitY);
    }

    /// <summary>While a key may still be down.</summary>
    void TakePad()
    {
        var pad = new PadPlayer(play);
        // Each press is one bit out of sixteen, with both parts of the stick and the gas at -1, 0
        // or 1.
        for (int press = 0; press < 4; press++)
            pad.Hold((PadButtons)(1 << chance.Next(16)), new(chance.Next(-1, 2), chance.Next(-1, 2)), gas: chance.Next(-1, 2), seconds: chance.Next(1, 10) / 10f);
        pad.Rest(0.1f);
    }

    void PassGates()
    {
        if (!Drives || TheManager.menuController is not { Run.IsEventRunning: true, Gates.checkpointCollider.IsActive: true }) return;
        // Moves the gate on 1 to 29 times without driving there. The run is checked once before
        // the loop, so the calls may well go on past the last gate.
        for (int gate = chance.Next(1, 30); gate > 0; gate--) TheManager.menuController.Gates.MoveCheckpointCollider();
    }

    static void RunOut()
    {
        if (Drives && TheManager.menuController.Run is { IsEventRunning: true, timerClass: { } timer }) timer.time = 0.05f;
    }

    /// <summary>Whatever lies over the drive, he gets back to it, nothing of a run is left there, and his car obeys the keys.</summary>
    void FindBack()
    {
        deeds.Add("| finds back");
        var scene = play.World.Scenes.Active;
        // Escape twice, then Enter, over and over. Every sixth press waits 6 seconds and the
        // others 1, so he has 44 seconds in all to get back to the wheel.
        for (int press = 0; press < 24 && Drives && !IsFree; press++)
        {
            play.Tap(press % 3 == 2 ? Key.Enter : Key.Escape);
            play.Advance(press % 6 == 5 ? 6 : 1);               // it may be a countdown
        }
        // One of the presses may have led him to the garage or to another scene. That is a way out
        // as well, and there is no car here to test.
        if (!Drives || scene != play.World.Scenes.Active) return;
        Assert.True(IsFree, "He doesn't get back.");
        var menu = TheManager.menuController;
        Assert.True(menu.Run.IsInEvent || menu.Hud.freeroamParent.IsShown && menu.Gates.checkpointCollider is not { IsActive: true }, "Something of a run is left.");
        // Measured once, before the first pedal: more than 3 metres from here after any of the
        // four tries is enough. Gas and reverse take turns because a wall may stand before or
        // behind him, and R between them may set him free.
        var from = TheManager.carObject.Transform.Position;
        foreach (var pedal in (ReadOnlySpan<Key>)[Key.W, Key.S, Key.W, Key.S])
        {
            play.Hold(pedal);
            play.Advance(2.5f);
            play.Release(pedal);
            if (!Drives || !IsFree || Vector3.Distance(from, TheManager.carObject.Transform.Position) > 3) return;
            play.Tap(Key.R);
            play.Advance(1);
        }
        Assert.Fail($"He is stuck at {from}.");
    }

    bool IsFree => play.Clock.Scale > 0 && TheManager.kerv_controller.canControl && TheManager.menuController is { Hud.gamePlayParent.IsShown: true, Offer.eventMenu: false };

    void Begin()
    {
        fingers.LetGo();
        ComeToEvent();
        for (int press = 0; press < 2; press++, play.Advance(1.5f)) play.Tap(Key.Enter);
        // Half of the time he waits 5 seconds more, so that the next deed meets the event at
        // another stage.
        if (chance.Next(2) == 0) play.Advance(5);
    }

    /// <summary>Whatever he did, his next drive is one.</summary>
    void DriveOn()
    {
        deeds.Add("| drives on");
        // Loaded anew from wherever he is, so that this holds even after a round that ended in the
        // garage.
        play.World.Scenes.Load("Freeroam");
        play.AdvanceUntil(() => play.World.Scenes.Active.Name == "Freeroam" && Drives, atMost: 20);
        play.Advance(2);
        var from = TheManager.carObject.Transform.Position;
        new PadPlayer(play).Hold(gas: 1, seconds: 3);           // he may have given his keys to something else
        Assert.True(Vector3.Distance(from, TheManager.carObject.Transform.Position) > 3, "He stands still.");
    }

    public void Dispose() => play.Dispose();
}
