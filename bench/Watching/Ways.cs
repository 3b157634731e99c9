/*
 * Takes the hero or a vehicle through the city by set routes, up walls, over roofs, along fronts
 * and through lanes, while an Onlooker follows the view. All lists the rows; their methods loop
 * over places, move him there with Put, name the spot with Tell, hold keys or steer inside the
 * step given to Follow, and let go again. Many places are found from the city's doors: Doors
 * samples them, and the iterators built on it cast rays and balls to find walls, inner corners,
 * gaps and parapets. Other rows start from map pieces or lanes. Put, Hold and some of the
 * iterators also serve Views and Wanderers, so a change to them alters rows there too.
 */
using Game.Character;
using Game.Character.CharacterController;
using Game.GlobalComponent;
using Game.Tests;
using Game.Traffic;

namespace RooftopRedline.Bench;

/// <summary>What one sees on the way through the city: up its walls, over its roofs and down, through its lanes.</summary>
static class Ways
{
    const int Traffic = 40;                 // vehicles
    /// <summary>
    /// The usual number for a row. Some take half of it, and some ask for two or four times as many
    /// doors, because many of those turn out to be unfit.
    /// </summary>
    const int Starts = 24;                  // of each kind
    /// <summary>
    /// Thick is the radius of the ball that stands for him in sweeps, at the height of Chest. It
    /// has to stay below Beside, or he would touch the wall he is put next to.
    /// </summary>
    const float Beside = 0.6f, Chest = 1.2f, Thick = 0.4f;          // metres from a wall to his middle, and of himself

    /// <summary>
    /// Nothing is searched for until a row is run: the iterators are made inside the delegates,
    /// with the session of that row.
    /// </summary>
    public static readonly (string Name, Action<PlaySession, Onlooker> Look)[] All =
    [
        ("up walls and over their edge", static (play, onlooker) => Climb(play, onlooker, WallsBesideDoors(play), aside: 0)),
        ("up walls, looking aside", static (play, onlooker) => Climb(play, onlooker, WallsBesideDoors(play), aside: 60)),
        ("up inner corners", static (play, onlooker) => Climb(play, onlooker, InnerCorners(play), aside: 0)),
        ("up between houses", static (play, onlooker) => Climb(play, onlooker, Gaps(play), aside: 0)),
        ("from roof to roof, running", RunUp),
        ("on walls, looking round", HangOn),
        ("behind parapets, looking round", static (play, onlooker) => LookFromRoofs(play, onlooker, up: 0)),
        ("behind parapets, looking up", static (play, onlooker) => LookFromRoofs(play, onlooker, up: 25)),
        ("over saw-tooth roofs", RunOverHalls),
        ("round tower tops", RunRoundTops),
        ("round containers", RunRoundContainers),
        ("on the edge of tiled roofs, looking up", LookUpFromTiles),
        ("over ridges", RunOverRidges),
        ("off roofs", FallOff),
        ("along house fronts", RunAlong),
        ("beside walls, turning quickly", TurnQuickly),
        ("on the line through lanes", Swing),
        ("round corners by car", static (play, onlooker) => Drive(play, onlooker, CityCars.Clementine)),
        ("in traffic by car", static (play, onlooker) =>
        {
            // Print has set both counts to zero. This brings back the vehicles but no passers-by,
            // and has to be done before the drive begins.
            TrafficManager.Instance.MaxCountVehicles = Traffic;
            Drive(play, onlooker, CityCars.Clementine);
        }),
        ("round corners by bus", static (play, onlooker) => Drive(play, onlooker, CityCars.Line12)),
        ("round houses by spider", static (play, onlooker) => StrideRoundHouses(play, onlooker, Fleet.WindowSpider)),
        ("round houses by walker", static (play, onlooker) => StrideRoundHouses(play, onlooker, Fleet.SiteManager)),
    ];

    /// <summary>
    /// Looked up at each use: a static field would be filled once and keep the hero of the first
    /// session for the rows after it.
    /// </summary>
    static AnimationController Hero => PlayerManager.Instance.AnimationController;

    /// <summary>
    /// Puts him on that place, given for his feet, and turns the camera the same way. The cut comes
    /// after he has had 1.5 seconds to land, and half a second more lets the camera settle. About 2
    /// seconds of play are gone afterwards, and keys that were held stay held.
    /// </summary>
    internal static void Put(PlaySession play, Vector3 place, float heading)
    {
        var facing = Rotations.About(Vector3.UnitY, heading);
        PlayerInteractionsManager.Instance.TeleportPlayerToPosition(place + Vector3.UnitY * 0.1f, facing);
        play.Advance(1.5f);
        CameraManager.Instance.CutTo(facing);
        play.Advance(0.5f);
    }

    // ---- walls ---------------------------------------------------------------------------------------------------------

    /// <summary>Up to the roof and some steps on.</summary>
    static void Climb(PlaySession play, Onlooker onlooker, IEnumerable<(Vector3 Foot, float Heading)> walls, float aside)
    {
        foreach (var (foot, heading) in walls.Take(Starts))
        {
            Put(play, foot, heading);
            // A failed Hold has let go of W already. After success W stays down and carries him
            // upwards until the release at the end of the loop.
            if (!Hold(play)) continue;
            onlooker.Tell($"from {foot:0.0} to {heading:0}");
            // Put had pointed the camera straight at the wall. It is turned aside once he has hold
            // of it.
            if (aside > 0) CameraManager.Instance.CutTo(Rotations.About(Vector3.UnitY, heading + aside));
            double stood = double.PositiveInfinity;
            onlooker.Follow(15, () =>
            {
                // Since when he has stood without a break, or infinity while he doesn't. If he
                // lands at 7.0 and stays up, the watch ends at 8.0; a moment off the ground starts
                // the count again. Without such a second it ends after 15.
                stood = Hero.AnimOnGround ? Math.Min(stood, play.Clock.GameTime) : double.PositiveInfinity;
                return play.Clock.GameTime < stood + 1;
            });
            play.Release(Key.W);
        }
    }

    /// <summary>By a flick of the mouse, to each side: a second later he is still seen, or again.</summary>
    static void TurnQuickly(PlaySession play, Onlooker onlooker)
    {
        const float flick = 0.25f, lasts = 1.2f;            // seconds
        const float way = 480;                              // points of the mouse
        // Places beside doors are taken as they come, and up to 24 inner corners are added. Each
        // is done twice, once to either side.
        foreach (var (foot, heading) in WallsBesideDoors(play).Concat(InnerCorners(play).Take(Starts)))
            foreach (float turn in (float[])[-way, way])
            {
                // The wall is at his side at first, so one of the two flicks swings the camera
                // round by the wall and the other by the open street.
                Put(play, foot, heading + 90);
                onlooker.Tell($"at {foot:0.0} from {heading + 90:0} by {turn:0} points");
                double end = play.Clock.GameTime + flick;
                onlooker.Follow(lasts, () =>
                {
                    // The whole way is spread over the quarter of a second. At 60 pictures a
                    // second that would be 15 pictures of 32 points each. The remaining 0.95
                    // seconds are for the camera to find him again.
                    if (play.Clock.GameTime < end) play.World.Input.ReportMouse(default, new(turn / flick / Onlooker.PicturesPerSecond, 0));
                    return true;
                }, isTurned: true);
            }
    }

    static void HangOn(PlaySession play, Onlooker onlooker)
    {
        foreach (var (foot, heading) in WallsBesideDoors(play).Take(Starts / 2))
        {
            Put(play, foot, heading);
            if (!Hold(play)) continue;
            play.Advance(1);
            play.Release(Key.W);
            play.Advance(0.5f);
            onlooker.Tell($"from {foot:0.0} to {heading:0}");
            // After W is released he may have slipped off or be over the top, and then the place
            // is left out.
            if (Hero.IsWallClimbing) onlooker.LookRound(Hero.Transform);
        }
    }

    /// <summary>Leaps at the wall before him and goes on upwards.</summary>
    internal static bool Hold(PlaySession play)
    {
        // Both keys go down for 0.4 seconds, and then he has up to 60 steps of a sixtieth, one
        // second, to get hold. On success W is still down and the caller has to release it; on
        // failure neither key is.
        play.Hold(Key.W);
        play.Hold(Key.Space);
        play.Advance(0.4f);
        play.Release(Key.Space);
        for (int i = 0; i < 60 && !Hero.IsWallClimbing; i++) play.Advance(1 / 60f);
        if (Hero.IsWallClimbing) return true;
        play.Release(Key.W);
        return false;
    }

    internal static IEnumerable<(Vector3, float)> WallsBesideDoors(PlaySession play)
    {
        const float jamb = 1.6f;            // metres
        foreach (var (door, outside) in Doors(play, Starts * 2))
        {
            // In the door's own directions: 1.6 metres along the front, to be clear of the door,
            // and 0.6 out from it.
            var place = door + Vector3.Transform(new(jamb, 0, Beside), outside);
            // There may be an opening or the end of the house beside the door, so a wall has to be
            // met within a metre. The heading is turned by 180, as he is to face the wall.
            if (MeetsWall(play, place, Vector3.Transform(-Vector3.UnitZ, outside), 1, out _)) yield return (place, HeadingOf(outside) + 180);
        }
    }

    /// <summary>Along the front of a house to the next wall that stands out.</summary>
    internal static IEnumerable<(Vector3, float)> InnerCorners(PlaySession play)
    {
        // Goes through the whole city, but lazily: the search stops when the caller's Take has
        // enough.
        foreach (var (door, outside) in Doors(play, int.MaxValue))
            foreach (float side in (float[])[-1, 1])
            {
                var along = Vector3.Transform(Vector3.UnitX * side, outside);
                var place = door + Vector3.Transform(Vector3.UnitZ * Beside, outside);
                if (!MeetsWall(play, place, along, 14, out float free)) continue;
                // The ball's middle went free metres and the wall is Thick beyond that. With free
                // at 5 he moves 4.8 along, which leaves 0.6 to the wall that stands out.
                place += along * (free + Thick - Beside);
                // The front may end before the other wall begins, so the house must still be
                // behind him at the new place. He faces the front, with the other wall at his
                // side.
                if (MeetsWall(play, place, Vector3.Transform(-Vector3.UnitZ, outside), 1, out _)) yield return (place, HeadingOf(outside) + 180);
            }
    }

    /// <summary>Where two houses nearly touch.</summary>
    internal static IEnumerable<(Vector3, float)> Gaps(PlaySession play)
    {
        const float deep = 2, step = 0.5f, farthest = 14, widest = 2.5f;        // metres
        foreach (var (door, outside) in Doors(play, int.MaxValue))
        {
            var along = Vector3.Transform(Vector3.UnitX, outside);
            // Tries points 2 to 13.5 metres along the front, each 2 metres behind its line: a gap
            // between houses is open there, while a house is not.
            for (float way = 2; way < farthest; way += step)
            {
                var place = door + along * way - Vector3.Transform(Vector3.UnitZ * deep, outside);
                // He would be inside something already, such as the house itself.
                if (play.World.Physics.Queries.Overlap(place + Vector3.UnitY * Chest, Thick, new Collider[1], Layers.Ground) > 0) continue;
                if (!MeetsWall(play, place, along, widest, out float right) || !MeetsWall(play, place, -along, widest, out float left)) continue;
                // Both ways are measured by the ball's middle, so the clear width is left + right
                // + 0.8. With 0.5 and 0.7 it is 2 metres and is kept; above 3.3 it is no narrow
                // gap, and below 1.2 he can't be 0.6 from both walls.
                if (left + right > widest || left + right + 2 * Thick < 2 * Beside) continue;       // or he doesn't fit
                // He is put 0.6 metres before the wall on the right and faces it, with the other
                // house behind him.
                yield return (place + along * (right + Thick - Beside), HeadingOf(outside) + 90);
                // One gap for each door is enough: the next steps would find the same one again.
                break;
            }
        }
    }

    static IEnumerable<(Vector3 Door, Quaternion Outside)> Doors(PlaySession play, int most)
    {
        var doors = play.World.Find<City>()!.Doors.ToArray();
        // Spreads the choice evenly and never gives the same door twice. Of 100 doors with most at
        // 24, number 5 is door 20; with int.MaxValue each door comes in turn.
        int count = Math.Min(most, doors.Length);
        for (int i = 0; i < count; i++)
        {
            var door = doors[i * doors.Length / count];
            yield return (door.AsVector3(), Rotations.About(Vector3.UnitY, door.W));
        }
    }

    static float HeadingOf(Quaternion rotation) => Angles.Heading(Vector3.Transform(Vector3.UnitZ, rotation));

    /// <summary>
    /// Sweeps the ball from above the feet. The distance in free is that of its middle, so the wall
    /// is Thick farther on. It says something only when the result is true, and the callers look at
    /// it just then.
    /// </summary>
    internal static bool MeetsWall(PlaySession play, Vector3 foot, Vector3 way, float length, out float free)
    {
        bool meets = play.World.Physics.Queries.Sweep(foot + Vector3.UnitY * Chest, Thick, way, length, out var hit, Layers.Ground, withTriggers: false);
        free = hit.Distance;
        return meets;
    }

    // ---- roofs ---------------------------------------------------------------------------------------------------------

    /// <summary>Over the edge of a roof, down to the street, and some steps on.</summary>
    static void FallOff(PlaySession play, Onlooker onlooker)
    {
        foreach (var (door, outside) in Doors(play, Starts))
        {
            const float inside = 3, sky = 60;
            var above = door + Vector3.Transform(-Vector3.UnitZ * inside, outside) + Vector3.UnitY * sky;
            // The ray comes down from 60 metres above the door's height, 3 metres behind the
            // front, and the first thing it meets is taken for the roof. It ends at the height of
            // the door, so a house with nothing above that is skipped.
            if (!play.World.Physics.Queries.Ray(above, -Vector3.UnitY, sky, out var roof, Layers.Ground, withTriggers: false)) continue;
            Put(play, roof.Point, HeadingOf(outside));
            play.Hold(Key.W);
            double fell = 0, stood = double.PositiveInfinity;
            onlooker.Tell($"from {roof.Point:0.0}");
            onlooker.Follow(10, () =>
            {
                // He stands on the roof at first, so standing counts just after he has been in the
                // air once: until then fell is 0 and stood stays infinite. Each new hop starts it
                // again. The watch ends two seconds after the last landing, or after 10.
                if (!Hero.AnimOnGround) (fell, stood) = (play.Clock.GameTime, double.PositiveInfinity);
                else if (fell > 0) stood = Math.Min(stood, play.Clock.GameTime);
                return play.Clock.GameTime < stood + 2;
            });
            play.Release(Key.W);
        }
    }

    /// <summary>Against the next higher house at a slant, so that he ends in its corners, and up there.</summary>
    static void RunUp(PlaySession play, Onlooker onlooker)
    {
        const float inside = 3, sky = 60, farthest = 14, slant = 25;
        foreach (var (door, outside) in Doors(play, Starts * 2))
        {
            var above = door + Vector3.Transform(-Vector3.UnitZ * inside, outside) + Vector3.UnitY * sky;
            if (!play.World.Physics.Queries.Ray(above, -Vector3.UnitY, sky, out var roof, Layers.Ground, withTriggers: false)) continue;
            // The three directions other than the street's, where there is no house to run at.
            for (int turn = 90; turn < 360; turn += 90)
            {
                float heading = HeadingOf(outside) + turn;
                // MeetsWall adds its own 1.2 metres, so the ball flies 2.2 above the roof and
                // passes over low parapets. What it meets is a higher house.
                if (!MeetsWall(play, roof.Point + Vector3.UnitY, Vector3.Transform(Vector3.UnitZ, Rotations.About(Vector3.UnitY, heading)), farthest, out _)) continue;
                // Slanted by 25 degrees, to one side when running straight back and to the other
                // when running sideways. What is told below is the direction without the slant.
                Put(play, roof.Point, heading + (turn % 180 == 0 ? slant : -slant));
                onlooker.Tell($"from {roof.Point:0.0} to {heading:0}");
                play.Hold(Key.LeftShift);
                play.Hold(Key.W);
                onlooker.Follow(8, static () => true);
                play.Release(Key.W);
                play.Release(Key.LeftShift);
            }
        }
    }

    /// <param name="up">Degrees.</param>
    static void LookFromRoofs(PlaySession play, Onlooker onlooker, float up)
    {
        foreach (var (place, heading) in Parapets(play).Take(Starts / 2))
        {
            Put(play, place, heading);
            // Put leaves the camera level, so the tilt has to come after it. A negative pitch
            // looks up.
            CameraManager.Instance.CutTo(Rotations.FromAngles(new(-up, heading, 0)));
            onlooker.Tell($"at {place:0.0}");
            onlooker.LookRound(Hero.Transform);
        }
    }

    /// <summary>In their corners: some are formed by the next house.</summary>
    internal static IEnumerable<(Vector3 Place, float Heading)> Parapets(PlaySession play)
    {
        const float inside = 3, sky = 60, knee = 0.5f, farthest = 20;
        foreach (var (door, outside) in Doors(play, Starts * 4))
        {
            var above = door + Vector3.Transform(-Vector3.UnitZ * inside, outside) + Vector3.UnitY * sky;
            if (!play.World.Physics.Queries.Ray(above, -Vector3.UnitY, sky, out var roof, Layers.Ground, withTriggers: false)) continue;
            var place = roof.Point;
            // The second way starts from where the first one ended, so that he gets into the
            // corner of both. If either finds no edge within 20 metres, the roof is skipped.
            if (!Go(Vector3.Transform(Vector3.UnitX, outside)) || !Go(Vector3.Transform(Vector3.UnitZ, outside))) continue;
            // A trial whether he can really stand there, as the corner was found by rays alone. It
            // moves the hero while the places are being listed, so callers have to put him in
            // place themselves before they look.
            Put(play, place, HeadingOf(outside));
            if (Hero.AnimOnGround) yield return (place, HeadingOf(outside));

            // Moves the loop's own place to 0.6 metres before what it meets: with an edge at 4
            // metres he goes 3.4. The ray runs at knee height, because parapets are low. If there
            // is no edge, the place stays as it was.
            bool Go(Vector3 way)
            {
                if (!play.World.Physics.Queries.Ray(place + Vector3.UnitY * knee, way, farthest, out var edge, Layers.Ground, withTriggers: false)) return false;
                place += way * (edge.Distance - Beside);
                return true;
            }
        }
    }

    /// <summary>Over the glass and down the slopes behind it, lengthwise.</summary>
    static void RunOverHalls(PlaySession play, Onlooker onlooker)
    {
        const float middle = 7, sky = 60;           // metres
        var map = CityObjects.Map;
        foreach (var hall in map.Cells.SelectMany(static cell => cell.Placements)
            .Where(thing => map.Pieces[thing.Piece].Name.StartsWith("hall", StringComparison.Ordinal) && thing.Detail == Detail.Full))
            foreach (float way in (float[])[90, -90])
            {
                var facing = Rotations.About(Vector3.UnitY, hall.Yaw + way);
                // He is taken there before the ray is cast, since what is solid exists just near
                // him. He is in free fall for that half second, and Put then sets him on the roof.
                PlayerInteractionsManager.Instance.TeleportPlayerToPosition(hall.At + Vector3.UnitY * sky, facing);
                play.Advance(0.5f);
                // Starts 7 metres before the middle, so that the run leads across it.
                var above = hall.At - Vector3.Transform(Vector3.UnitZ * middle, facing) + Vector3.UnitY * sky;
                if (!play.World.Physics.Queries.Ray(above, -Vector3.UnitY, sky, out var roof, Layers.Ground, withTriggers: false)) continue;
                Put(play, roof.Point, HeadingOf(facing));
                onlooker.Tell($"from {roof.Point:0.0} to {HeadingOf(facing):0}");
                play.Hold(Key.W);
                onlooker.Follow(6, static () => true);
                play.Release(Key.W);
            }
    }

    /// <summary>Sideways past each corner of what tells one tower from another, which comes between him and the eye.</summary>
    static void RunRoundTops(PlaySession play, Onlooker onlooker)
    {
        const int each = 2;
        foreach (string kind in (string[])["crown_sail", "crown_steps", "crown_ring"])
            foreach (var top in CityObjects.Map.Places(kind).Where(static top => top.Detail == Detail.Full).Take(each))
                for (int side = 0; side < 4; side++)
                    foreach (var (key, way) in ((Key, int)[])[(Key.A, -1), (Key.D, 1)])
                    {
                        const float walk = 9.2f, middle = 1;            // metres from the middle of one that is 20 m broad, and what is broader on the roof below
                        var outwards = Rotations.About(Vector3.UnitY, top.Yaw + 90 * side);
                        // On the two sides turned by 90 degrees the tower's width and depth change
                        // places, and its scale has to follow.
                        var size = side % 2 == 0 ? new Vector3(top.Scale.X, 0, top.Scale.Z) : new(top.Scale.Z, 0, top.Scale.X);
                        // At scale 1 he starts 10.2 metres out and 10.2 aside, at a corner. He
                        // begins on the side opposite to the key: for D, which goes right, on the
                        // left, so that he passes along the whole side.
                        Put(play, top.At + Vector3.Transform((size * walk + new Vector3(middle, 0, middle)) * new Vector3(-way, 0, 1), outwards), HeadingOf(outwards));
                        onlooker.Tell($"{kind} at {top.At:0.0} from {Hero.Transform.Position:0.0} to {HeadingOf(outwards):0}, {key}");
                        play.Hold(key);
                        onlooker.Follow(3, static () => true);
                        play.Release(key);
                    }
    }

    /// <summary>Sideways past both ends, so that it comes between him and the eye.</summary>
    static void RunRoundContainers(PlaySession play, Onlooker onlooker)
    {
        const float half = 3.05f, walk = 2.2f, beside = 2;          // metres
        // Every ninth container, so that the 24 don't all come from the same stack.
        foreach (var box in CityObjects.Map.Places("container").Where(static (_, i) => i % 9 == 0).Take(Starts))
            foreach (var (key, way) in ((Key, int)[])[(Key.A, -1), (Key.D, 1)])
                foreach (float side in (float[])[0, 180])
                {
                    var outwards = Rotations.About(Vector3.UnitY, box.Yaw + side);
                    // 5.05 metres from the middle along its length, 2 beyond the end, and on the
                    // side from which the key leads him past it.
                    var start = box.At + Vector3.Transform(new(-way * (half + beside), 0, walk), outwards);
                    // Something else may stand there, often another container, and then he would
                    // be put inside it.
                    if (play.World.Physics.Queries.Overlap(start + Vector3.UnitY * Chest, Thick, new Collider[1], Layers.Ground) > 0) continue;
                    Put(play, start, HeadingOf(outwards));
                    onlooker.Tell($"{box.At:0.0} from {Hero.Transform.Position:0.0} to {HeadingOf(outwards):0}, {key}");
                    play.Hold(key);
                    onlooker.Follow(2, static () => true);
                    play.Release(key);
                }
    }

    /// <summary>With the ridge behind him.</summary>
    static void LookUpFromTiles(PlaySession play, Onlooker onlooker)
    {
        const float inside = 0.5f, sky = 60;
        int seen = 0;
        foreach (var (door, outside) in Doors(play, int.MaxValue))
        {
            // Counts roofs that were really looked from and not doors, as many doors have no tiled
            // roof above them. The search ends at 12.
            if (seen == Starts / 2) return;
            var above = door - Vector3.Transform(Vector3.UnitZ * inside, outside) + Vector3.UnitY * sky;
            // The upward part of the normal tells the slope: above 0.97 it is flatter than about
            // 14 degrees and so no tiled roof, below 0.5 steeper than 60, where he wouldn't stand.
            if (!play.World.Physics.Queries.Ray(above, -Vector3.UnitY, sky, out var roof, Layers.Ground, withTriggers: false) || roof.Normal.Y > 0.97f || roof.Normal.Y < 0.5f) continue;
            Put(play, roof.Point, HeadingOf(outside));
            // During Put he may have slid down or off. He has to stand within a metre of the spot
            // for it to count.
            if (!Hero.AnimOnGround || Vector3.Distance(Hero.Transform.Position, roof.Point) > 1) continue;
            seen++;
            onlooker.Tell($"at {roof.Point:0.0} to {HeadingOf(outside):0}");
            const int rises = 120;              // pictures
            int picture = 0;
            onlooker.Follow(4, () =>
            {
                // 120 pictures of 3 points each raise the view by 360 points; for the rest of the
                // 4 seconds the mouse is still, and the camera has to hold.
                play.World.Input.ReportMouse(default, new(0, picture++ < rises ? -3 : 0));
                return true;
            }, isTurned: true);
        }
    }

    /// <summary>Over the ridge of a tiled roof, straight and at a slant, and to a stop on the slope behind it. His shins count: it hides those first.</summary>
    static void RunOverRidges(PlaySession play, Onlooker onlooker)
    {
        const float sky = 60, behind = 2, run = 1.5f, stay = 1;          // metres; seconds
        // Heights above his feet, handed to the onlooker as the points to be seen in place of its
        // own choice.
        Vector3[] shins = [new(0, 0.45f, 0), new(0, 0.35f, 0), new(0, 0.25f, 0)];
        var map = CityObjects.Map;
        var roofs = map.Cells.SelectMany(static cell => cell.Placements)
            .Where(thing => map.Pieces[thing.Piece].Name.StartsWith("roof_tiled", StringComparison.Ordinal) && thing.Detail == Detail.Full).ToArray();
        for (int i = 0; i < Starts; i++)
        {
            // Spread evenly over the city. With 240 roofs it would be every tenth.
            var roof = roofs[i * roofs.Length / Starts];
            // Brings him 30 metres above the roof, so that its surroundings are there when the
            // rays are cast from all four sides.
            Put(play, roof.At + Vector3.UnitY * sky / 2, 0);
            foreach (float side in (float[])[0, 90, 180, 270])
            {
                var facing = Rotations.About(Vector3.UnitY, roof.Yaw + side);
                var above = roof.At - Vector3.Transform(Vector3.UnitZ * behind, facing) + Vector3.UnitY * sky;
                if (!play.World.Physics.Queries.Ray(above, -Vector3.UnitY, sky, out var slope, Layers.Ground, withTriggers: false)) continue;
                // Just slopes that rise before him will do: not nearly flat, and with a normal
                // that leans back towards him by at least 0.2. That picks those of the four sides
                // from which a ridge lies ahead.
                if (slope.Normal.Y > 0.97f || Vector3.Dot(slope.Normal, Vector3.Transform(-Vector3.UnitZ, facing)) < 0.2f) continue;
                foreach (float slant in (float[])[0, 40])
                {
                    Put(play, slope.Point, HeadingOf(facing) + slant);
                    if (!Hero.AnimOnGround) continue;
                    onlooker.Tell($"from {slope.Point:0.0} to {HeadingOf(facing) + slant:0}");
                    double end = play.Clock.GameTime + run;
                    onlooker.Follow(run + stay, () =>
                    {
                        // W is down for 1.5 seconds and up for the last one. As the watch outlasts
                        // the run, the key is up at its end and needs no release.
                        play.Press(Key.W, play.Clock.GameTime < end);
                        return true;
                    }, points: shins);
                }
            }
        }
    }

    // ---- streets -------------------------------------------------------------------------------------------------------

    /// <summary>Close to the walls, under awnings and balconies, to and fro.</summary>
    static void RunAlong(PlaySession play, Onlooker onlooker)
    {
        const float close = 1;
        foreach (var (door, outside) in Doors(play, Starts))
            foreach (float side in (float[])[-90, 90])
            {
                // A metre from the wall, once in each direction along the front, so that what juts
                // out is passed from both sides.
                Put(play, door + Vector3.Transform(Vector3.UnitZ * close, outside), HeadingOf(outside) + side);
                onlooker.Tell($"from {door:0.0} to {HeadingOf(outside) + side:0}");
                play.Hold(Key.W);
                onlooker.Follow(4, static () => true);
                play.Release(Key.W);
            }
    }

    /// <summary>From wall to wall, always on to what is above the end of the lane.</summary>
    static void Swing(PlaySession play, Onlooker onlooker)
    {
        const float alley = 30, up = 25;            // kilometres per hour; degrees
        // Slow lanes, and one for each road, or a road with several lanes would be taken more than
        // once.
        var lanes = play.World.Find<City>()!.Streets.Lanes.Where(static lane => lane.Limit < alley && lane.Number == 0).DistinctBy(static lane => lane.Road).ToArray();
        for (int i = 0; i < Starts; i++)
        {
            var line = lanes[i * lanes.Length / Starts].Line;
            var way = line[^1] - line[0];
            // Starts a fifth of the way along the straight line between the lane's ends, which
            // leaves most of it ahead of him.
            Put(play, line[0] + way * 0.2f, Angles.Heading(way));
            // He looks up by 25 degrees and 20 to the side, by turns right and left from lane to
            // lane, so that the first throw goes towards either row of houses.
            CameraManager.Instance.CutTo(Rotations.FromAngles(new(-up, Angles.Heading(way) + (i % 2 == 0 ? 20 : -20), 0)));
            onlooker.Tell($"from {line[0]:0.0}");
            double thrown = 0;
            onlooker.Follow(5, () =>
            {
                // A throw begins when he isn't on the line and the last one was more than a second
                // ago. Thrown at 10.0, R is down until 10.2 and the next try comes after 11.0.
                // Letting go in between is needed, since a key that stays down is no new press.
                if (!Hero.IsRopeFlying && play.Clock.GameTime > thrown + 1) thrown = play.Clock.GameTime;
                play.Press(Key.R, play.Clock.GameTime < thrown + 0.2);
                return true;
            });
            // The watch may end within those 0.2 seconds, with the key still down.
            play.Release(Key.R);
        }
    }

    /// <summary>Close to a front, past its corner and along the next one. The player looks where it goes.</summary>
    static void StrideRoundHouses(PlaySession play, Onlooker onlooker, VehiclePlan plan)
    {
        const float close = 2.4f, before = 6, after = 9;                // metres
        const float swift = 0.6f, most = 30;                            // of the mouse for each degree, in a picture
        foreach (var (door, outside) in Doors(play, Starts))
        {
            if (play.World.Graphics.HouseAt(door, within: 1) is not { } house) continue;
            // Turns the way out of the door into the house's own directions. If that is its Z, the
            // half sizes fit as they are; otherwise X and Z are exchanged. After this X runs along
            // the front and Z outwards from it.
            var size = Vector3.Dot(Vector3.Abs(Vector3.Transform(Vector3.UnitZ, Quaternion.Conjugate(house.Rotation) * outside)), Vector3.UnitZ) > 0.5f
                ? house.Half : new(house.Half.Z, house.Half.Y, house.Half.X);
            // Measured from the middle of the house, sideways and outwards, and laid at the height
            // of the door.
            Vector3 Beside(float x, float z) => (house.Middle + Vector3.Transform(new(x, 0, z), outside)) with { Y = door.Y };
            // With half sizes of 10 along the front and 8 deep, the path runs from (4, 10.4) past
            // the corner at (12.4, 10.4) to (12.4, -1), and so keeps 2.4 metres from both walls.
            Vector3[] path = [Beside(size.X - before, size.Z + close), Beside(size.X + close, size.Z + close), Beside(size.X + close, size.Z - after)];
            // A neighbour or something in the street may block either stretch, and then the house
            // is skipped.
            if (!IsFree(play, path[0], path[1]) || !IsFree(play, path[1], path[2])) continue;
            Put(play, path[0] + Vector3.Transform(Vector3.UnitZ * 4, outside), HeadingOf(outside) + 90);
            var machine = PoolManager.Instance.GetFromPool<DrivableVehicle>(Fleet.TemplateOf(plan), path[0] + Vector3.UnitY * 0.3f, Rotations.About(Vector3.UnitY, HeadingOf(outside) - 90));
            PlayerInteractionsManager.Instance.InstantEnterVehicle(machine, false);
            play.Advance(4);
            onlooker.Tell($"from {path[0]:0.0} to {HeadingOf(outside) + 90:0}");
            int next = 1;
            play.Hold(Key.W);
            onlooker.Follow(8, () =>
            {
                var way = (path[next] - machine.Transform.Position).Level;
                // A point counts as reached within 1.5 metres, measured level. Passing the last
                // one ends the watch, before path is read beyond its end.
                if (way.Length() < 1.5f && ++next == path.Length) return false;
                // Turns the camera towards the next point, as a player would with the mouse: 20
                // degrees off gives 12 points in this picture, and from 50 degrees on it stays at
                // 30. At the corner this makes a quick but not sudden turn.
                play.World.Input.ReportMouse(default, new(Math.Clamp(Angles.Between(Angles.Heading(CameraManager.Instance.Ahead), Angles.Heading(way)) * swift, -most, most), 0));
                return true;
            }, machine.Transform, Onlooker.PointsOf(plan.Size), isTurned: true);
            play.Release(Key.W);
            // W has to be up and he has to be out before the machine goes back to the pool; the
            // next house gets one afresh.
            PlayerInteractionsManager.Instance.InstantExitVehicle(false);
            play.Advance(3);
            PoolManager.Instance.ReturnToPool(machine);
        }
    }

    /// <summary>
    /// A ball of 1.2 metres radius, 2 metres up, stands for the machine. Its lowest point is 0.8
    /// above the ground, so kerbs and other low things don't block the way.
    /// </summary>
    static bool IsFree(PlaySession play, Vector3 from, Vector3 to)
        => !play.World.Physics.Queries.Sweep(from + Vector3.UnitY * 2, 1.2f, to - from, Vector3.Distance(from, to), out _, Layers.Ground, withTriggers: false);

    static void Drive(PlaySession play, Onlooker onlooker, VehiclePlan plan)
    {
        const float seconds = 90;
        var driver = new LaneDriver(play, plan, TrafficManager.Instance.m_RoadMapCars!.m_Details[0]);
        play.Advance(3);
        // The driver steers from within the step, so that he acts at the pace of the pictures. The
        // step has no reason to stop early, and the watch lasts the whole 90 seconds.
        onlooker.Follow(seconds, () =>
        {
            driver.Drive();
            return true;
        }, driver.Car.Transform, Onlooker.PointsOf(plan.Size));
        driver.LetGo();
    }
}
