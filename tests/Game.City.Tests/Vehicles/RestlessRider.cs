/*
 * Plays at random from a seed and checks that the hero can still get in and out. Each Go picks a
 * vehicle, brings him to it with Find, calls Meddle 2 to 11 times, restores order with ComeToRest
 * and then rides the same kind of vehicle undisturbed. Time passes through Advance, which compares
 * the rider's flags at every step, except where a method calls Play.Advance itself. The vehicle,
 * the keys still held and the state of the world outlive a Go, so later rounds start from what
 * earlier ones left. A failure carries the list of deeds.
 */
using RooftopRedline.Engine.Navigation;

namespace Game.Tests;

/// <summary>
/// Somebody who gets into everything and out again, on an empty plain with a wall and a pool, and is never left in peace meanwhile: he presses other keys, is
/// struck, thrown about or killed, falls, swims, climbs, pauses, becomes somebody else, and a job takes him along. The same seed does the same again.
/// </summary>
sealed class RestlessRider : IDisposable
{
    /// <summary>
    /// The way in also limits getting out and standing up again.
    /// </summary>
    const float LongestWayIn = 20, LongestDeath = 40;           // seconds
    const float LongestWay = 300;                               // metres from the middle of the plain

    public static readonly VehiclePlan[] Vehicles =
    [
        CityCars.Notary, CityCars.Breadline, CityCars.Line12, Motorbikes.OldFlame, Fleet.Bicycle, Fleet.CeilingFan, Fleet.GrandPiano, Fleet.SiteManager,
        Fleet.WindowSpider,
    ];

    /// <summary>
    /// Repeats are weights: of 17 entries three are E and two are W, so getting in and out and
    /// driving come up more often.
    /// </summary>
    static readonly Key[] keys = [Key.E, Key.E, Key.E, Key.W, Key.W, Key.S, Key.A, Key.D, Key.Space, Key.LeftShift, Key.LeftControl, Key.R, Key.Q, Key.C,
        Key.T, Key.MouseLeft, Key.MouseRight];

    static readonly Template[] shapes = [StandIns.Grandmother, StandIns.Statue];

    const float Deep = 5, Shore = 60;                           // metres; the latter to the north
    /// <summary>
    /// The pool's box is 50 m long around z = 90, so the water begins at z = 65, five metres past
    /// the shore. It reaches from y = 0 up to y = 5.
    /// </summary>
    static readonly Vector3 wall = new(0, 0, -60), pool = new(0, Deep, 90);

    readonly HeroStage stage;
    readonly Random chance;
    /// <summary>
    /// What happened in the current Go, in order; it is emptied at the start of each and printed
    /// with a failure.
    /// </summary>
    readonly List<string> deeds = [];
    /// <summary>
    /// Keys that Press has left down. One may be in here twice, which only means that it is
    /// released twice.
    /// </summary>
    readonly List<Key> held = [];
    readonly (string Name, Action Do)[] troubles;
    /// <summary>
    /// Null until the first Find. Troubles may return it to the pool or blow it up, so whoever uses
    /// it asks for null or IsActive first.
    /// </summary>
    DrivableVehicle? vehicle;

    static PlayerInteractionsManager Riding => PlayerInteractionsManager.Instance;
    static PlayerManager Heroes => PlayerManager.Instance;
    static Player Hero => Heroes.Player;
    PlaySession Play => stage.Play;

    public RestlessRider(int seed)
    {
        chance = new(seed);
        stage = new(things: static () =>
        [
            new("Ways") { new NavigationSurface(AgentKind.People, 60) }, CitySounds.Effects(), HeroStage.NoStreets(), HeroStage.Block(wall, new(30, 40, 6)),
            new("Pool", pool, layer: Layers.Water) { new BoxCollider(50, Deep, 50) { IsTrigger = true, Centre = new(0, -Deep / 2, 0) } },
        ]);
        Play.Advance(1);
        // Entries that stand here twice come up twice as often, while the dice inside some of them
        // make those rarer: "dies" does something one time in three. Many guard themselves,
        // because they can be drawn in any state, even while he is dead or has no vehicle.
        troubles =
        [
            ("is struck", () => Hero.OnHit(DamageType.MeleeHit, null, 15, Hero.Transform.Position, Vector3.UnitX, 0)),
            ("is thrown over", () => { if (Hero.IsActive && Hero.Object.IsActive && Hero.CurrentRagdoll == null) Hero.ReplaceOnRagdoll(canWakeUp: true); }),
            ("dies", () => { if (chance.Next(3) == 0) Heroes.PlayerAsTarget.Die(); }),
            ("pauses", Pause), ("pauses", Pause),
            ("is sent elsewhere", () => Riding.TeleportPlayerToPosition(Place(5))),
            ("has a job without vehicles", () => GameEventManager.Instance.MassacreTaskActive ^= true),
            ("becomes somebody else", () => { if (!Hero.Dead) Heroes.SwitchPlayer(shapes[chance.Next(shapes.Length)]); }),
            ("becomes a robot", BecomeRobot),
            ("is himself again", () => { if (!Hero.Dead) Heroes.ResetPlayer(); }),
            ("is pushed", () => vehicle?.MainRigidbody.Velocity += new Vector3(Any(12), 0, Any(12))),
            ("is overturned", Overturn),
            ("loses it", () => { if (chance.Next(4) == 0 && vehicle != null) PoolManager.Instance.ReturnToPool(vehicle.Object); }),
            ("is blown up", () => { if (chance.Next(4) == 0) vehicle?.GetVehicleStatus().Die(); }),
            ("falls out of the sky", () => Move(Whole.Position + new Vector3(0, 25, 0))),
            ("is in the water", () => Move(pool + new Vector3(Any(9), -1, Any(9)))),
            ("is at a wall", () => { if (!Riding.inVehicle) Riding.TeleportPlayerToPosition(wall + new Vector3(Any(9), 4, 3.5f), Rotations.About(Vector3.UnitY, 180)); }),
            ("is hunted", static () => FactionsManager.Instance.ChangePlayerRelations(Faction.Police, -4)),
            ("is taken along", TakeAlong), ("is taken along", TakeAlong),
            ("drops out", () => { if (vehicle is { controller: { } controls }) controls.DropFrom(); }),
        ];
    }

    /// <summary>In the midst of trouble, and then once more in peace, where everything has to go as it should.</summary>
    public void Go()
    {
        deeds.Clear();
        try
        {
            var plan = Vehicles[chance.Next(Vehicles.Length)];
            Find(plan);
            for (int deed = chance.Next(2, 12); deed > 0; deed--) Meddle();
            ComeToRest();
            Find(plan);
            GetInAndOutInPeace();
        }
        catch (Exception fault) when (fault is not InvalidProgramException)
        {
            // The first message stays in front, followed by where everybody was and what led
            // there; the inner exception keeps its stack trace. With the seed this is enough to
            // play it again.
            throw new InvalidOperationException($"{fault.Message}\n{State()}\n{string.Join(", ", deeds)}", fault);
        }
    }

    void Find(VehiclePlan plan)
    {
        var template = Fleet.TemplateOf(plan);
        deeds.Add($"goes to the {plan.Name}");
        // One that is kept has to be active, of the same template, short of the shore and within
        // 300 m of the middle. One that was driven into the pool, say to z = 80, is replaced.
        bool isThere = vehicle is { IsActive: true, Transform.Position.Z: < Shore } && vehicle.Object.Template == template && vehicle.Transform.Position.Length() < LongestWay;
        if (!isThere)
        {
            // This comes before the field is cleared, or nothing would be left to hand back.
            if (vehicle is { IsActive: true }) PoolManager.Instance.ReturnToPool(vehicle.Object);
            vehicle = null;
            Go(new(12, 0.1f, 0));           // what nobody sees goes to its pool
            vehicle = PoolManager.Instance.GetFromPool<DrivableVehicle>(template, new(0, 0.1f, 0), Rotations.About(Vector3.UnitY, Any(180)));
            vehicle.ConstraintsSetup(true);
            Advance(1);
        }
        // A kept vehicle may be damaged and still rolling after the last troubles, so damage and
        // motion are cleared before he is put beside it.
        vehicle!.GetVehicleStatus().Repair(10_000);
        vehicle.StopVehicle();
        vehicle.MainRigidbody.Velocity = Vector3.Zero;
        // One that lies there, or comes down only now, may shove him off.
        for (int tries = 0; tries < 3 && (tries == 0 || vehicle.DistanceFrom(Hero.Transform.Position) > 3); tries++) Go(Place(1));
    }

    /// <summary>He looks at it, or another one a few steps away would come first.</summary>
    void Go(Vector3 place)
    {
        var way = (vehicle?.Transform.Position ?? default) - place;
        // If he is to stand right where it is, there is no direction to look in, and he gets the
        // default rotation. Without a vehicle he looks towards the origin.
        Riding.TeleportPlayerToPosition(place, Rotations.Looking(way.Level) ?? Quaternion.Identity);
        Advance(1);
    }

    /// <summary>So many metres from its outside, on any side.</summary>
    Vector3 Place(float away)
    {
        // With nothing to measure from he gets a fixed spot, 12 m from where Find puts a new one.
        if (vehicle is not { IsActive: true }) return new(12, 0.1f, 0);
        float angle = Any(MathF.PI);
        // Starting half a metre above the vehicle's position, the point moves outwards by 0.2 m at
        // a time until the vehicle's own distance says that it is far enough. So a long bus and a
        // bicycle leave the same gap, whatever the angle.
        var (way, place) = (new Vector3(MathF.Cos(angle), 0, MathF.Sin(angle)), vehicle.Transform.Position + Vector3.UnitY * 0.5f);
        while (vehicle.DistanceFrom(place) < away) place += way * 0.2f;
        // Only now does it go down to the ground; the distance was taken at the height of the
        // body.
        return place with { Y = 0.1f };
    }

    /// <summary>
    /// Evenly spread from -most to most: a draw of 0.75 with 12 gives (1.5 - 1) * 12 = 6.
    /// </summary>
    float Any(float most) => (2 * chance.NextSingle() - 1) * most;

    void Meddle()
    {
        if (chance.Next(10) < 6) Press(keys[chance.Next(keys.Length)]);
        else
        {
            var (name, trouble) = troubles[chance.Next(troubles.Length)];
            // Noted before it is done, so a trouble that throws is on the list. One whose guard or
            // dice stopped it is listed as well.
            deeds.Add(name);
            trouble();
        }
        // Mostly under half a second, so that troubles overlap with what he is just doing; one
        // time in four up to three seconds, so that something can also run its course.
        Advance(chance.Next(4) == 0 ? 3 * chance.NextSingle() : 0.5f * chance.NextSingle());
    }

    void Press(Key key)
    {
        deeds.Add($"{key}");
        Play.Hold(key);
        held.Add(key);
        Advance(chance.Next(3) == 0 ? chance.NextSingle() : 0.05f);
        // One time in three the key stays down into the next deeds. Letting go releases those of
        // earlier presses too.
        if (chance.Next(3) > 0) LetGo();
    }

    void LetGo()
    {
        foreach (var key in held) Play.Release(key);
        held.Clear();
    }

    /// <summary>
    /// Nothing here ends the pause: it may last through the next deeds until another Escape or
    /// ComeToRest.
    /// </summary>
    void Pause()
    {
        Play.Tap(Key.Escape);
        Play.Advance(chance.NextSingle());
    }

    /// <summary>
    /// What has to be moved to move him: the vehicle while he sits in one, otherwise himself.
    /// </summary>
    Transform Whole => Riding.inVehicle ? Riding.LastDrivableVehicle!.Transform : Hero.Transform;

    void Move(Vector3 place)
    {
        // While he is dead or on his way in or out, the move is dropped.
        if (!Hero.Dead && !Heroes.IsGettingInOrOut) Whole.Position = place;
    }

    /// <summary>By the last step of a job.</summary>
    void TakeAlong()
    {
        var ride = new TeleportPlayerToPositionTask { TaskText = "Sit still in the boat", targetPosition = Place(5) };
        var quest = new Qwest([ride]) { QwestTitle = "Boat" };
        GameEventManager.Instance.ActiveQwests.Add(quest);
        quest.Init();
    }

    void Overturn()
    {
        // Four metres up, so that it has room to turn over and come down on its side or roof.
        if (chance.Next(3) == 0) vehicle?.Transform.Place(vehicle.Transform.Position + Vector3.UnitY * 4, Rotations.FromAngles(new(0, Any(180), Any(180))));
    }

    void BecomeRobot()
    {
        if (Hero.Dead || chance.Next(2) == 0) return;
        ShopManager.Instance!.Equip(ItemsManager.Instance.GetItem(OtherHeroes.Robot)!, equipOnly: false);
    }

    void Advance(float seconds)
    {
        // Real time counts, so this comes to an end even while the game clock stands still.
        for (double end = Play.Clock.RealTime + seconds; Play.Clock.RealTime < end;)
        {
            Play.Advance(0.05f);
            var ride = Riding.Ride;
            // He is in a vehicle exactly when the ride is in its seat or wheel state, and on his
            // way to one exactly when it is in its walk state. Checked after each 0.05 s, a
            // mismatch shows up close to the deed that caused it.
            Assert.Equal((Riding.inVehicle, Hero.MoveToCar), (ride.Seat.IsNow || ride.Wheel.IsNow, ride.Walk.IsNow));
        }
    }

    /// <summary>Whatever he has got himself into, a moment later he can be on his feet again.</summary>
    void ComeToRest()
    {
        deeds.Add("rests");
        // Held keys go first, or they would go on steering him through everything below.
        LetGo();
        Play.Advance(0.1f);
        for (int press = 0; GameplayUtils.OnPause; press++)
        {
            Assert.True(press < 20, "It stands still for good.");
            Play.Tap(Key.Escape);
            Play.Advance(0.3f);
        }
        // The trouble flips this flag, so it may have been left on.
        GameEventManager.Instance.MassacreTaskActive = false;
        // He has to be alive before he can be turned back into himself, and himself before he gets
        // out and walks.
        Come();
        if (!Heroes.PlayerIsDefault)
        {
            Heroes.ResetPlayer();
            Advance(1);
        }
        GetOut();
        Walk();
    }

    void GetOut()
    {
        double end = Play.Clock.GameTime + LongestWayIn;
        while (Riding.inVehicle)
        {
            Assert.True(Play.Clock.GameTime < end, "He can't get out.");
            // A single press may come at a moment when it does nothing, so it is repeated every
            // 0.7 s until he is out. On foot this loop isn't entered.
            Play.Tap(Key.E);
            Advance(0.7f);
        }
    }

    /// <summary>Back to life, if need be, and onto his feet.</summary>
    void Come()
    {
        vehicle?.MainRigidbody.Velocity = Vector3.Zero;         // or it might run him over again and again
        // Being alive isn't enough: the protection after death has to be over and both black
        // screens gone.
        Until(static () => !Hero.Dead && !Hero.Immortal && PlayerDieManager.Instance!.Links!.BlackScreen.Tint.A <= 0 && !Game.UI.BlackScreenShow.IsDark, LongestDeath, "He stays dead.");
    }

    void Walk()
    {
        foreach (var way in (Key[])[Key.S, Key.W, Key.A, Key.D])            // something may be in his way, or fall on him
        {
            Come();
            // The condition also acts: each time it is asked, it gets him out of any vehicle he
            // has ended up in.
            Until(() =>
            {
                GetOut();                       // he may have pressed for it while he lay there
                return Hero is { IsActive: true, CurrentRagdoll: null } && !Heroes.IsGettingInOrOut;
            }, LongestWayIn, "He doesn't stand up.");
            var start = Hero.Transform.Position;
            Play.Hold(way);
            Advance(0.8f);
            Play.Release(way);
            // More than 0.8 m in 0.8 s counts as walking. One direction is enough; the other three
            // are there for when something blocks him.
            if (Vector3.Distance(start, Hero.Transform.Position) > 0.8f) return;
        }
        Assert.Fail("He can't walk.");
    }

    void GetInAndOutInPeace()
    {
        deeds.Add("gets in");
        double end = Play.Clock.GameTime + LongestWayIn;
        while (!Riding.inVehicle)
        {
            Assert.True(Play.Clock.GameTime < end, "He can't get in.");
            // This is asked every 0.2 s, so without the second condition he would press again
            // while he is already walking to the door.
            if (Riding.GetInVehicleButton is { IsActive: true } && !Hero.MoveToCar) Play.Tap(Key.E);
            Advance(0.2f);
        }
        // It has to be the one that was made ready, not another that happened to stand nearer.
        Assert.Same(vehicle, Riding.LastDrivableVehicle);
        deeds.Add("gets out");
        Advance(1 + 4 * chance.NextSingle());
        GetOut();
        Walk();
        Assert.True(Hero.Object.Parent == null, "He still hangs on something.");
        // Errors that were only logged and thrown nowhere fail the round too.
        Assert.DoesNotContain(Play.Log, static line => line.Level == LogLevel.Error);
    }

    void Until(Func<bool> condition, float atMost, string complaint)
    {
        // The condition is asked before any time passes, so one that already holds costs nothing.
        // The limit is in real time, and each wait goes through the check in Advance.
        for (double end = Play.Clock.RealTime + atMost; !condition(); Advance(0.1f)) Assert.True(Play.Clock.RealTime < end, complaint);
    }

    /// <summary>
    /// This runs when something has already gone wrong, so vehicle and buttons may be missing and
    /// then print as nothing.
    /// </summary>
    string State()
        => $"{Hero.Object} at {Hero.Transform.Position:0.0}, {vehicle?.Object} at {vehicle?.Transform.Position:0.0}, up {vehicle?.Transform.Up.Y:0.0}, "
            + $"active {Hero.IsActive} {Hero.Object.IsActive}, dead {Hero.Dead}, rides {Riding.inVehicle}, walks {Hero.MoveToCar}, in or out {Heroes.IsGettingInOrOut}, "
            + $"button {Riding.GetInVehicleButton?.IsActive} {Riding.GetInVehicleButton?.IsOn} {Riding.GetOutVehicleButton?.IsActive}, offered {Riding.LastDrivableVehicle?.Object}, paused {GameplayUtils.OnPause}";

    public void Dispose() => stage.Dispose();
}
