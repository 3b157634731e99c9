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
            ("falls into the sea", () => Put(static car => car.Position = new(-400, -3, 0))),
            ("is thrown up", () => Put(static car => car.Position += Vector3.UnitY * 20)),
            ("is rich", static () => Saved.Set(SavedKeys.Cash, 60_000)), ("is poor", static () => Saved.Set(SavedKeys.Cash, 0)),
            ("has diamonds", static () => Saved.Set(SavedKeys.Diamond, 50)),
            ("goes elsewhere", () => play.World.Scenes.Load(scenes[chance.Next(scenes.Length)])),
            ("starts again", () => { fingers.LetGo(); play.Restart(); }),
        ];
    }

    static bool Drives => MenuController._instance is { IsAlive: true };

    public void Go()
    {
        deeds.Clear();
        try
        {
            for (int deed = 0; deed < Deeds; deed++) Meddle();
            fingers.LetGo();
            DriveOn();
            Assert.DoesNotContain(play.Log, static line => line.Level == LogLevel.Error);
        }
        catch (Exception fault)
        {
            throw new InvalidOperationException($"{fault.Message}\n{play.World.Scenes.Active.Name}\n{string.Join(", ", deeds)}", fault);
        }
    }

    void Meddle()
    {
        if (chance.Next(10) == 0)
        {
            var (name, act) = troubles[chance.Next(troubles.Length)];
            deeds.Add(name);
            act();
        }
        else if (chance.Next(2) == 0) fingers.Click();
        else fingers.Press(keys);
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
        TheManager.carObject.Get<Body>().Velocity = Vector3.Zero;
        TheManager.carObject.Transform.Place(ring.Position + Vector3.UnitY * 0.2f, ring.Rotation);
        play.Advance(1);
    }

    void Begin()
    {
        fingers.LetGo();
        ComeToEvent();
        for (int press = 0; press < 2; press++, play.Advance(1.5f)) play.Tap(Key.Enter);
        if (chance.Next(2) == 0) play.Advance(5);
    }

    /// <summary>Whatever he did, his next drive is one.</summary>
    void DriveOn()
    {
        deeds.Add("| drives on");
        play.World.Scenes.Load("Freeroam");
        play.AdvanceUntil(() => play.World.Scenes.Active.Name == "Freeroam" && Drives, atMost: 20);
        play.Advance(2);
        var from = TheManager.carObject.Transform.Position;
        new PadPlayer(play).Hold(gas: 1, seconds: 3);           // he may have given his keys to something else
        Assert.True(Vector3.Distance(from, TheManager.carObject.Transform.Position) > 3, "He stands still.");
    }

    public void Dispose() => play.Dispose();
}
