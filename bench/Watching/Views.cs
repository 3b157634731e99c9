/*
 * Builds a table of named camera trials, plays each in a session of its own and prints one line of
 * figures for each. A row pairs a name with an action that puts the player or a vehicle into a
 * tight spot, waits until things have settled, and lets an Onlooker watch through LookRound,
 * Follow or SeeHero; Tell names the spot beforehand. The rows come from the methods here and from
 * the tables of Ways, TightPlaces, Mishaps, Wanderers and Arenas. Print runs them in parallel and
 * files the results under the row's name, so the output keeps the order of the table. The actions
 * rely on what Print sets up first: the kit, empty streets and an immortal player.
 */
using System.Collections.Concurrent;
using Game.Character;
using Game.Character.CharacterController;
using Game.GlobalComponent;
using Game.Mission;
using Game.Tests;
using Game.Traffic;
using Game.Vehicle;
using RooftopRedline.Content;

namespace RooftopRedline.Bench;

/// <summary>How often the camera fails where there is little room: beside doors, in arenas and fountains, and behind each large vehicle.</summary>
static class Views
{
    /// <summary>
    /// The 32 sampled doors are dealt out over 4 rows, so that these can run side by side: the
    /// first takes samples 0, 4, 8 and so on, which makes 8 for each row.
    /// </summary>
    const int Doors = 32, Streets = 4;
    const float Beside = 0.6f;              // metres from his middle to the wall
    /// <summary>
    /// Height of the swept ball above the feet, how far it is swept, and its radius. A sweep stops
    /// when the ball touches, while its middle is still Free from the wall: hence callers add Free
    /// to the distance before they take off Beside.
    /// </summary>
    const float Shoulders = 1.5f, Widest = 30, Free = 0.4f;

    /// <summary>
    /// The order counts: GetInAndOut takes the entries before GrandPiano, so a vehicle put ahead of
    /// that one has to be one he can get into by a door.
    /// </summary>
    static readonly VehiclePlan[] vehicles =
    [
        CityCars.Clementine, CityCars.Breadline, CityCars.HouseCall, CityCars.Line12, Fleet.GrandPiano, Fleet.SiteManager, Fleet.WindowSpider, Fleet.CeilingFan,
    ];

    /// <param name="args">Part of a row's name, to see only that and where it fails; and a folder for pictures of it.</param>
    public static void Print(string[] args)
    {
        // The name is the word that follows "views", or null without one; the folder is the first
        // argument that exists as a directory, wherever it stands.
        string? wanted = args.SkipWhile(static word => word != "views").ElementAtOrDefault(1), album = Array.Find(args, Directory.Exists);
        List<(string Name, Action<PlaySession, Onlooker> Look)> rows =
        [
            .. Enumerable.Range(0, Streets).Select(static part =>
                ($"on foot, back to doors {part + 1}", (Action<PlaySession, Onlooker>)((play, onlooker) => LookAtDoors(play, onlooker, part)))),
            ("on foot, in fountains", LookAtFountains),
            .. Ways.All,
            .. TightPlaces.All,
            .. Mishaps.All,
            .. Wanderers.All,
            .. Arenas.All.Select(static arena => (arena.Name, (Action<PlaySession, Onlooker>)((play, onlooker) => LookAtArena(play, onlooker, arena.Name)))),
            .. Arenas.All.Select(static arena => ($"{arena.Name}, aiming at its walls", (Action<PlaySession, Onlooker>)((play, onlooker) =>
            {
                // The slot is chosen before the button goes down, and the button isn't released
                // here, so he keeps aiming in the views that LookAtArena takes. The session ends
                // with the row.
                PlayerManager.Instance.WeaponController.ChooseSlot(2);
                play.Hold(Key.MouseRight);
                LookAtArena(play, onlooker, arena.Name);
            }))),
            .. Arenas.All.Select(static arena => ($"{arena.Name}, on its walls", (Action<PlaySession, Onlooker>)((play, onlooker) => HangInArena(play, onlooker, arena.Name)))),
            .. Arenas.All.Select(static arena => ($"{arena.Name}, round its walls", (Action<PlaySession, Onlooker>)((play, onlooker) => HangRoundArena(play, onlooker, arena.Name)))),
            .. Enumerable.Range(0, Arenas.All.Length).Select(static mission =>
                ($"{Arenas.All[mission].Name}, in the fight", (Action<PlaySession, Onlooker>)((play, onlooker) => Fight(play, onlooker, mission)))),
            ("getting in and out", GetInAndOut),
            .. vehicles.Select(static plan => (plan.Name, (Action<PlaySession, Onlooker>)((play, onlooker) => LookAtVehicle(play, onlooker, plan)))),
        ];
        // Part of a name is enough, in either case: "walls" keeps "up walls and over their edge"
        // as well as "on walls, looking round". If nothing matches, just the heading is printed.
        if (wanted != null) rows.RemoveAll(row => !row.Name.Contains(wanted, StringComparison.OrdinalIgnoreCase));
        // Rows finish in no fixed order and on several threads. The name is the key, so two rows
        // of the same name would overwrite each other's figures.
        var found = new ConcurrentDictionary<string, (string Figures, List<string> Faults)>();
        // Without buffering a thread takes one row at a time. Rows differ greatly in length, and
        // in chunks one thread could sit on several long ones while others have nothing left to
        // do.
        Parallel.ForEach(Partitioner.Create(rows, EnumerablePartitionerOptions.NoBuffering),
            new ParallelOptions { MaxDegreeOfParallelism = Environment.ProcessorCount }, row =>
        {
            // A session for each row, so that keys still held or scenes still loaded at its end
            // don't carry over into the next.
            using var play = PlaySession.Open("Game");
            var faults = new List<string>();
            // Faults are gathered just when a name was asked for. In a full run the onlooker gets
            // null, the lists stay empty and the table has no lines between its rows.
            var onlooker = new Onlooker(play, wanted == null ? null : faults.Add, album);
            BeginnerKit.Give();
            play.Advance(1);
            // Traffic and passers-by would get between the camera and him by chance. A row that
            // wants vehicles raises the count itself, so this has to come before Look.
            TrafficManager.Instance.MaxCountVehicles = TrafficManager.Instance.MaxCountPedestrians = 0;
            // A fall or a boss must not end a row early. Whoever changes the hero sets this again,
            // as Wanderers.Robots does.
            PlayerManager.Instance.Player.Immortal = true;
            row.Look(play, onlooker);
            found[row.Name] = (onlooker.ToString(), faults);
        });
        Console.WriteLine($"{"",-34}{Onlooker.Heads}");
        foreach (var (name, _) in rows)
        {
            // Names are padded to 34 characters, as the heading is, so that the figures line up.
            // The entry exists for each row here: had one of them thrown, the parallel loop would
            // have thrown too.
            Console.WriteLine($"{name,-34}{found[name].Figures}");
            foreach (string fault in found[name].Faults) Console.WriteLine("    " + fault);
        }
    }

    static void LookAtDoors(PlaySession play, Onlooker onlooker, int part)
    {
        var doors = World.Current.Find<City>()!.Doors;
        // Samples are spread evenly over the city. With 320 doors sample i is door 10 * i, so part
        // 1 visits doors 10, 50, 90 and on; with fewer than 32 doors some come up twice.
        for (int i = part; i < Doors; i += Streets)
        {
            var door = doors[i * doors.Length / Doors];
            // W is the door's heading in degrees. Z turned by it points away from the house, so he
            // stands 0.6 metres before the door with his back to it.
            var outside = Rotations.About(Vector3.UnitY, door.W);
            LookFrom(play, onlooker, door.AsVector3() + Vector3.Transform(Vector3.UnitZ * Beside, outside), outside);
        }
    }

    static void LookAtFountains(PlaySession play, Onlooker onlooker)
    {
        const float rim = 3;                // metres; within the basin
        // Placements refer to their piece by its index in Pieces, so the name is looked up once.
        int piece = Array.FindIndex(CityObjects.Map.Pieces, static piece => piece.Name == "fountain");
        foreach (var fountain in CityObjects.Map.Cells.SelectMany(static cell => cell.Placements).Where(thing => thing.Piece == piece))
        {
            PlayerInteractionsManager.Instance.TeleportPlayerToPosition(fountain.At + new Vector3(rim, 1, 0));
            play.Advance(1.5f);                                 // what is solid is only there near him
            for (int facing = 0; facing < 360; facing += 90)
            {
                var outwards = Rotations.About(Vector3.UnitY, facing);
                // The place lies 3 metres out from the middle and he faces outwards. The sweep
                // therefore runs inwards, and his back ends up against what stands in the middle.
                LookFromWall(play, onlooker, fountain.At + Vector3.Transform(Vector3.UnitZ * rim, outwards), outwards);
            }
        }
    }

    static void LookAtArena(PlaySession play, Onlooker onlooker, string name)
    {
        play.World.Scenes.Load(name, onTop: true);
        play.Advance(0.5f);
        var plan = Arenas.Find(name)!;
        // Four places with headings 20, 110, 200 and 290 make up to 16 views; where nothing stands
        // within 30 metres behind him, LookFromWall leaves the view out.
        foreach (string from in (string[])["hero", "boss", "way_2", "way_5"])
            for (int facing = 20; facing < 360; facing += 90)
                LookFromWall(play, onlooker, plan.Place(from).position, Rotations.About(Vector3.UnitY, facing));
    }

    /// <summary>
    /// Sends him up the walls round way_1 in eight directions and looks round once he hangs there.
    /// A direction is dropped without a word if no wall is met, if he gets no hold or if he has let
    /// go again, so a row can have fewer than eight looks.
    /// </summary>
    static void HangInArena(PlaySession play, Onlooker onlooker, string name)
    {
        const int places = 8;
        const float up = 1;                 // seconds
        play.World.Scenes.Load(name, onTop: true);
        play.Advance(0.5f);
        var middle = Arenas.Find(name)!.Place("way_1").position;
        for (int i = 0; i < places; i++)
        {
            // Steps of 45 degrees: 20, 65, 110 and on to 335.
            float heading = 20 + i * 360f / places;
            var ahead = Vector3.Transform(Vector3.UnitZ, Rotations.About(Vector3.UnitY, heading));
            if (!play.World.Physics.Queries.Sweep(middle + Vector3.UnitY * Shoulders, Free, ahead, Widest, out var wall, Layers.Ground, withTriggers: false)) continue;
            // If the ball stops after 5 metres, the wall is 5.4 away and he is put at 4.8, which
            // is 0.6 before it. The sweep ran at shoulder height, but this place is for his feet.
            Ways.Put(play, middle + ahead * (wall.Distance + Free - Beside), heading);
            // Hold leaves W down when it succeeds and releases it when it fails, so skipping needs
            // no clearing up, and after success he climbs on through the next second.
            if (!Ways.Hold(play)) continue;
            play.Advance(up);
            play.Release(Key.W);
            play.Advance(0.5f);
            // He may have come to the top or dropped off by now, and then it would no longer be a
            // view from a wall.
            if (!PlayerManager.Instance.AnimationController.IsWallClimbing) continue;
            onlooker.Tell($"at {PlayerManager.Instance.Player.Transform.Position:0.0} to {heading:0}");
            onlooker.LookRound(PlayerManager.Instance.Player.Transform);
        }
    }

    /// <summary>On the walls behind everything else, low and below the galleries, and on along them.</summary>
    static void HangRoundArena(PlaySession play, Onlooker onlooker, string name)
    {
        const int places = 12;
        const float along = 1.5f;           // seconds
        play.World.Scenes.Load(name, onTop: true);
        play.Advance(0.5f);
        // The buffer serves one ray after another, so just the first count entries belong to the
        // present one.
        var (hero, hits) = (PlayerManager.Instance.AnimationController, new Hit[24]);
        for (int i = 0; i < places; i++)
            foreach (float up in (float[])[0.2f, 2])
            {
                float heading = 10 + i * 360f / places;
                var ahead = Vector3.Transform(Vector3.UnitZ, Rotations.About(Vector3.UnitY, heading));
                int count = play.World.Physics.Queries.RayAll(Arenas.Middle + Vector3.UnitY * Shoulders, ahead, 2 * Widest, hits, Layers.Mask(Layers.ComplexStaticObject));
                // The farthest hit comes first, as that is the outermost wall; nearer ones follow
                // if something fills the spot before it. The ball tried there has a radius of 0.4
                // and its middle is 0.6 from the wall, so the wall itself doesn't count as an
                // obstacle.
                var chest = hits[..count].OrderByDescending(static hit => hit.Distance).Select(hit => hit.Point - ahead * Beside)
                    .FirstOrDefault(place => play.World.Physics.Queries.Overlap(place, Free, new Collider[1], Layers.Ground) == 0);
                // The ray ran at shoulder height, so that height is taken off again to get the
                // place for his feet.
                Ways.Put(play, chest - Vector3.UnitY * Shoulders, heading);
                if (!Ways.Hold(play)) continue;
                play.Advance(up);
                play.Release(Key.W);
                play.Advance(0.5f);
                if (!hero.IsWallClimbing) continue;
                onlooker.Tell($"at {hero.Transform.Position:0.0} to {heading:0}");
                onlooker.LookRound(hero.Transform);
                // D starts from where A left him, and not from the first spot. Each watch ends
                // early when he loses the wall.
                foreach (var key in (Key[])[Key.A, Key.D])
                {
                    play.Hold(key);
                    onlooker.Follow(along, () => hero.IsWallClimbing);
                    play.Release(key);
                }
            }
    }

    static void Fight(PlaySession play, Onlooker onlooker, int mission)
    {
        const int pistol = 2, rounds = 201, boxes = 10, seconds = 90;
        for (int i = 0; i < boxes; i++) ShopManager.Instance!.Give(ItemsManager.Instance.GetItem(rounds)!, onBuy: true);
        var player = new MissionPlayer(play);
        player.GoTo(mission);
        play.Tap(Key.Enter);
        // The fight can't begin before the mission is in play. The wait is given up after 6
        // seconds.
        play.AdvanceUntil(static () => MissionServices.Manager.State() == MissionState.Playing, atMost: 6);
        // The constant serves twice: missions 0 and 1 are fought with slot 1, and from mission 2
        // on slot 2 is used.
        PlayerManager.Instance.WeaponController.ChooseSlot(mission < pistol ? 1 : pistol);
        play.Advance(0.4f);
        double end = play.Clock.GameTime + seconds;
        player.Fight(seen: () =>
        {
            onlooker.SeeHero();
            // A limit on the length of the row: after 90 seconds on the game's clock the boss dies
            // as if by the player's hand, which lets the fight come to its end. Being game time,
            // it doesn't depend on how fast the machine is.
            if (play.Clock.GameTime > end) MissionServices.Manager.m_Variables.m_CurrentBoss!.m_HitEntity.Die(PlayerManager.Instance.Player);
        });
    }

    /// <summary>Into each of a row of parked vehicles, as close as people park.</summary>
    static void GetInAndOut(PlaySession play, Onlooker onlooker)
    {
        const float lane = 2, climbs = 1.3f;            // metres; seconds in which nobody sees him within
        var yard = new Vector3(0, 120, 0);
        // The slab is 2 metres thick and its middle is 1 below the yard, so its top lies just at
        // the yard's height.
        play.World.Add(new SceneObject("Yard", yard - Vector3.UnitY, layer: Layers.Terrain) { new BoxCollider(200, 2, 200) });
        PlayerInteractionsManager.Instance.TeleportPlayerToPosition(yard + new Vector3(0, 0.1f, -20));
        play.Advance(2);
        var row = new List<(DrivableVehicle Vehicle, Vector3 Size)>();
        // Where the next vehicle's side begins. Vehicles 2 and 3 metres wide get their middles at
        // 1 and 5.5, with 2 metres free between them.
        float side = 0;
        foreach (var plan in vehicles.TakeWhile(static plan => plan != Fleet.GrandPiano))
        {
            var vehicle = PoolManager.Instance.GetFromPool<DrivableVehicle>(Fleet.TemplateOf(plan),
                yard + new Vector3(side + plan.Size.X / 2, 0.05f, 0), Quaternion.Identity);
            vehicle.ConstraintsSetup(true);
            side += plan.Size.X + lane;
            row.Add((vehicle, plan.Size));
        }
        play.Advance(1);
        foreach (var (vehicle, size) in row)
        {
            var door = vehicle.VehiclePoints.EnterFromPositions[0].Position;
            foreach (float facing in (float[])[0, 90, 180])
            {
                // A metre off the door, looking three ways in turn, so that getting in starts with
                // the camera on different sides of him and the vehicle.
                PlayerInteractionsManager.Instance.TeleportPlayerToPosition(door + new Vector3(0, 0.1f, -1), Rotations.About(Vector3.UnitY, facing));
                play.Advance(2);
                onlooker.Tell($"{vehicle.Object.Name}, facing {facing}");
                play.Tap(Key.E);
                // Entered tells the onlooker which body he is passing into or out of. It is set
                // while he climbs and cleared while he sits or stands, so it must be changed at
                // each of these stages.
                onlooker.Entered = vehicle.Object.Find<Body>();
                // Ends as soon as he sits, or after 5 seconds if he never does.
                onlooker.Follow(5, static () => !PlayerInteractionsManager.Instance.inVehicle);
                onlooker.Entered = null;
                // From here it is the vehicle that has to be seen, by points spread over its size.
                onlooker.Follow(6, static () => true, vehicle.Transform, Onlooker.PointsOf(size));
                play.Tap(Key.E);
                play.Advance(climbs);
                onlooker.Entered = vehicle.Object.Find<Body>();
                onlooker.Follow(2, static () => PlayerManager.Instance.IsGettingInOrOut);
                onlooker.Entered = null;
                onlooker.Follow(2, static () => true);
            }
        }
    }

    /// <summary>With his back to whatever stands behind that place.</summary>
    static void LookFromWall(PlaySession play, Onlooker onlooker, Vector3 place, Quaternion facing)
    {
        // The facing is where he looks, so the wall is sought the opposite way. If there is none
        // within 30 metres, no view is taken and nothing is reported.
        var back = Vector3.Transform(-Vector3.UnitZ, facing);
        if (!play.World.Physics.Queries.Sweep(place + Vector3.UnitY * Shoulders, Free, back, Widest, out var wall, Layers.Ground, withTriggers: false)) return;
        LookFrom(play, onlooker, place + back * (wall.Distance + Free - Beside), facing);
    }

    static void LookFrom(PlaySession play, Onlooker onlooker, Vector3 place, Quaternion facing)
    {
        var hero = PlayerManager.Instance.Player.Transform;
        // He is set down 10 centimetres up, so as not to start within the floor, and gets three
        // seconds to land and for the camera to come to rest. What is told afterwards is where he
        // really ended, not the place asked for.
        PlayerInteractionsManager.Instance.TeleportPlayerToPosition(place + Vector3.UnitY * 0.1f, facing);
        play.Advance(3);
        onlooker.Tell($"{hero.Position:0.0}, facing {Angles.Heading(hero.Forward):0}");
        onlooker.LookRound(hero);
    }

    /// <summary>
    /// Against a wall, along a wall, in a corner and in a lane. These walls are bare rock: they never give way, as houses do, so the view has to turn. What
    /// players have of it stands in the rows that roam.
    /// </summary>
    static void LookAtVehicle(PlaySession play, Onlooker onlooker, VehiclePlan plan)
    {
        const float gap = 0.5f, lane = 4;                       // metres; the second is what a lane is wider than the vehicle
        var half = plan.Size / 2;
        var yard = new Vector3(0, 120, 0);                      // nobody else is up there
        play.World.Add(new SceneObject("Yard", yard - Vector3.UnitY, layer: Layers.Terrain) { new BoxCollider(200, 2, 200) });
        // A block 80 metres square and 20 high. Its middle must lie 40 metres behind the face that
        // is wanted and 10 up, as with the next one, whose front is at z = 0.
        SceneObject House(Vector3 middle)
            => play.World.Add(new SceneObject("House", yard + middle, layer: Layers.SimpleStaticObject) { new BoxCollider(80, 20, 80) });
        House(new(0, 10, -40));
        PlayerInteractionsManager.Instance.TeleportPlayerToPosition(yard + new Vector3(0, 0.1f, 30));
        play.Advance(2);
        // For a vehicle 2 metres wide these two faces stand at x = -1.5 and x = 5. Both are made
        // once and switched on or off for each case.
        var (corner, opposite) = (House(new(-40 - half.X - gap, 10, 0)), House(new(40 + half.X + lane, 10, 0)));
        foreach (var (what, turn, hasCorner, hasLane) in ((string, float, bool, bool)[])
            [("against a wall", 0, false, false), ("along a wall", 90, false, false), ("in a corner", 0, true, false), ("in a lane", 0, true, true)])
        {
            if (hasLane && plan == Fleet.CeilingFan) continue;      // its rotor is wider
            (corner.IsOn, opposite.IsOn) = (hasCorner, hasLane);
            // Its middle keeps half its length from the wall behind, or half its width when turned
            // by 90, and the gap. One 5 metres long and 2 wide gets z = 3 against the wall and 1.5
            // along it; in the lane it is 12.5, so that the sides are what is tight there.
            var vehicle = PoolManager.Instance.GetFromPool<DrivableVehicle>(Fleet.TemplateOf(plan),
                yard + new Vector3(0, 0.05f, (turn == 0 ? half.Z : half.X) + (hasLane ? 10 : gap)), Rotations.About(Vector3.UnitY, turn));
            vehicle.ConstraintsSetup(true);
            play.Advance(1);
            PlayerInteractionsManager.Instance.InstantEnterVehicle(vehicle, false);
            play.Advance(6);
            onlooker.Tell(what);
            onlooker.LookRound(vehicle.Transform, Onlooker.PointsOf(plan.Size));
            // He has to be out and standing before the vehicle goes back to the pool, and it has
            // to be gone before the next case puts one in nearly the same place.
            PlayerInteractionsManager.Instance.InstantExitVehicle(false);
            play.Advance(4);                                    // until he stands
            PoolManager.Instance.ReturnToPool(vehicle);
        }
    }
}
