/*
 * Brings the hero into spots where the camera has little room and lets the onlooker judge what is
 * seen there. Each scene in All finds its places by rays into the physics of the world or from the
 * map, puts him there, tells the onlooker where he is, and then has him followed, looked round, or
 * both. The finders are lazy: they search only as far as the scenes take from them, and some move
 * the hero while they search.
 */
using Game.Character;
using Game.Character.CharacterController;
using Game.GlobalComponent;
using Game.Tests;

namespace RooftopRedline.Bench;

/// <summary>Where a player has no say in it: on his way down past a house, between two of them, below a pier, and wherever he wakes up.</summary>
static class Mishaps
{
    const int Places = 24;                  // of each kind

    public static readonly (string Name, Action<PlaySession, Onlooker> Look)[] All =
    [
        ("falling close past houses", FallPastHouses),
        ("leaping off roofs, far", LeapOffRoofs),
        ("between houses, on foot", LookFromGaps),
        ("below a pier", SwimBelowPiers),
        ("where he wakes up", WakeUp),
        ("in the belfry", LookFromBelfry),
    ];

    static AnimationController Hero => PlayerManager.Instance.AnimationController;

    /// <summary>With their wall behind him, before him and on each side.</summary>
    static void FallPastHouses(PlaySession play, Onlooker onlooker)
    {
        const float high = 13;                          // metres
        int i = 0;
        // ToArray ends the search before the first fall, because LandmarkWalls moves the hero from
        // house to house as it goes.
        foreach (var (foot, heading) in LandmarkWalls(play).Concat(Ways.WallsBesideDoors(play).Take(Places)).Concat(Ways.InnerCorners(play).Take(Places / 2)).ToArray())
            foreach (float away in (float[])[0.4f, 1])
            {
                // Heading points into the wall. The view takes five turns from heading + 90 to
                // heading + 270 in steps of 45: an i of 0 has the wall at his side, an i of 2 at
                // his back. The count runs on over distances and walls, so that these mix.
                float view = heading + 180 + 45 * (i++ % 5 - 2);
                // Steps back from the wall and up. The foot of a landmark is already 0.6 m away
                // from it, so 0.4 more make one metre.
                var place = foot - Vector3.Transform(Vector3.UnitZ, Rotations.About(Vector3.UnitY, heading)) * away + Vector3.UnitY * high;
                Ways.Put(play, foot, view);
                PlayerInteractionsManager.Instance.TeleportPlayerToPosition(place, Rotations.About(Vector3.UnitY, view));
                // One picture for the new place to take hold before the camera is cut to it.
                play.Advance(1 / 60f);
                CameraManager.Instance.CutTo(Rotations.FromAngles(new(20, view, 0)));
                onlooker.Tell($"past {place:0.0}, {view - heading:0} from its wall");
                double start = play.Clock.GameTime;
                // Half a second is watched in any case, since he may still count as standing on
                // the ground just after the move. Then it ends as he lands, or after 4 seconds.
                onlooker.Follow(4, () => play.Clock.GameTime < start + 0.5 || !Hero.AnimOnGround);
                // The landing belongs to it, too.
                onlooker.Follow(1, static () => true);
            }
    }

    /// <summary>As far as he gets, whatever stands there.</summary>
    static void LeapOffRoofs(PlaySession play, Onlooker onlooker)
    {
        const float charge = 0.9f;                      // seconds
        foreach (var (place, heading) in LandmarkRoofs(play).Concat(Ways.Parapets(play).Take(Places)))
            foreach (float aside in (float[])[0, 90, 180, 270])
            {
                Ways.Put(play, place, heading + aside);
                onlooker.Tell($"from {place:0.0} to {heading + aside:0}");
                double start = play.Clock.GameTime;
                // Stays down for the run-up and the whole flight, so it must be released before
                // the next leap.
                play.Hold(Key.W);
                onlooker.Follow(8, () =>
                {
                    // Held for 0.9 seconds and then let go, which makes the leap.
                    play.Press(Key.Space, play.Clock.GameTime < start + charge);
                    // The first 1.4 seconds count in any case: the charge and half a second to get
                    // off the roof. After that it ends when he lands or clings to a wall.
                    return play.Clock.GameTime < start + charge + 0.5 || !Hero.AnimOnGround && !Hero.IsWallClimbing;
                });
                play.Release(Key.W);
            }
    }

    /// <summary>Of houses that stand only once.</summary>
    static IEnumerable<(Vector3 Place, float Heading)> LandmarkRoofs(PlaySession play)
    {
        const float sky = 60;                           // metres
        foreach (var house in Landmarks)
        {
            Ways.Put(play, house.At + Vector3.UnitY * sky, house.Yaw);
            // The first thing below the sky is the roof. A house that the ray misses gives no
            // place.
            if (play.World.Physics.Queries.Ray(house.At + Vector3.UnitY * sky, -Vector3.UnitY, sky, out var roof, Layers.Ground, withTriggers: false)) yield return (roof.Point, house.Yaw);
        }
    }

    static IEnumerable<(Vector3 Foot, float Heading)> LandmarkWalls(PlaySession play)
    {
        const float far = 25, high = 3, beside = 0.6f;  // metres
        foreach (var house in Landmarks)
            for (int side = 0; side < 360; side += 90)
            {
                var inwards = Vector3.Transform(Vector3.UnitZ, Rotations.About(Vector3.UnitY, house.Yaw + side));
                Ways.Put(play, house.At - inwards * far, 0);
                // Starts 25 m outside and 3 m up and looks inwards, so that low things at the foot
                // of the house are not taken for its wall.
                var foot = house.At + Vector3.UnitY * high - inwards * far;
                // A side without a wall within 25 m is left out. The result lies 0.6 m before the
                // wall and back at the height of the house's own place.
                if (play.World.Physics.Queries.Ray(foot, inwards, far, out var wall, Layers.Mask(Layers.SimpleStaticObject), withTriggers: false))
                    yield return (wall.Point - inwards * beside - Vector3.UnitY * high, house.Yaw + side);
            }
    }

    static IEnumerable<Placement> Landmarks
    {
        get
        {
            const float low = 5, high = 30;             // metres
            var map = CityObjects.Map;
            // Large things with a Dress above 0 that are more than 5 and less than 30 m high; both
            // limits are themselves left out.
            return map.Cells.SelectMany(static cell => cell.Placements)
                .Where(thing => thing is { Detail: Detail.Large, Dress: > 0 } && map.Pieces[thing.Piece].Bounds.Size.Y is > low and < high);
        }
    }

    static void LookFromGaps(PlaySession play, Onlooker onlooker)
    {
        foreach (var (foot, heading) in Ways.Gaps(play).Take(Places))
            foreach (float along in (float[])[90, -90])
            {
                Ways.Put(play, foot, heading + along);
                onlooker.Tell($"at {foot:0.0} to {heading + along:0}");
                // Walks for two seconds first, so that he is looked at where he got to and not
                // where he was put.
                play.Hold(Key.W);
                onlooker.Follow(2, static () => true);
                play.Release(Key.W);
                onlooker.LookRound(Hero.Transform);
            }
    }

    static void SwimBelowPiers(PlaySession play, Onlooker onlooker)
    {
        // Twenty-four places are found before he is moved to the first.
        foreach (var place in BelowPiers(play).Take(Places).ToArray())
        {
            Ways.Put(play, place, 0);
            onlooker.Tell($"at {Hero.Transform.Position:0.0}");
            onlooker.LookRound(Hero.Transform);
            // Then he swims ahead for four seconds, so that the camera has to follow him past what
            // stands there.
            play.Hold(Key.W);
            onlooker.Follow(4, static () => true);
            play.Release(Key.W);
        }
    }

    /// <summary>Water with a roof over it, and a wall beside.</summary>
    internal static IEnumerable<Vector3> BelowPiers(PlaySession play)
    {
        // Sunk is how far below the surface the place lies that is given back.
        const float step = 7, highest = 6, beside = 4, sky = 80, sunk = 1.4f;             // metres
        const int reach = 600;
        var queries = play.World.Physics.Queries;
        // A grid of 7 m over 1200 m each way is nearly 30,000 points, so callers should take only
        // what they need.
        for (float x = -reach; x < reach; x += step)
            for (float z = -reach; z < reach; z += step)
            {
                // Only water is asked for, so a pier above it does not stop the ray.
                if (!queries.Ray(new(x, sky, z), -Vector3.UnitY, sky * 2, out var surface, Layers.Mask(Layers.Water))) continue;
                var head = surface.Point + Vector3.UnitY * 0.4f;
                // The roof must be within 6 m above his head, or it is open water.
                if (!queries.Ray(head, Vector3.UnitY, highest, out _, Layers.Ground, withTriggers: false)) continue;
                // Skips points where something solid is within half a metre of his head. One place
                // in the array is enough to know.
                if (queries.Overlap(head, 0.5f, new Collider[1], Layers.Ground) > 0) continue;
                // Looks for the wall only towards positive x and z, at most 4 m away.
                if (queries.Ray(head, Vector3.UnitX, beside, out _, Layers.Ground, withTriggers: false) || queries.Ray(head, Vector3.UnitZ, beside, out _, Layers.Ground, withTriggers: false))
                    yield return surface.Point - Vector3.UnitY * sunk;
            }
    }

    /// <summary>Round the bell, with a pillar or an opening at his back.</summary>
    static void LookFromBelfry(PlaySession play, Onlooker onlooker)
    {
        const float top = 40, beside = 2.6f, step = 0.5f, headroom = 9;              // metres
        var tower = CityObjects.Map.Landmark("Bell Tower");
        var middle = CityObjects.Map.Places("bell_tower").First().At;
        Ways.Put(play, tower.Foot, 0);
        for (int side = 0; side < 360; side += 45)
        {
            var place = middle + Vector3.Transform(Vector3.UnitZ, Rotations.About(Vector3.UnitY, side)) * beside;
            // Comes down from 40 m in steps of half a metre and stops above 20, so the highest
            // fitting floor wins.
            for (float high = top; high > top / 2; high -= step)
            {
                var chest = place + Vector3.UnitY * high;
                var queries = play.World.Physics.Queries;
                // His chest must be free and something must hang within 9 m over him; that rules
                // out standing on top of the roof.
                if (queries.Overlap(chest, 0.5f, new Collider[1], Layers.Ground) > 0 || !queries.Ray(chest, Vector3.UnitY, headroom, out _, Layers.Ground, withTriggers: false)) continue;
                // Without a floor within 2 m below he would be in the air.
                if (!queries.Ray(chest, -Vector3.UnitY, 2, out var floor, Layers.Ground, withTriggers: false)) continue;
                Ways.Put(play, floor.Point, side);
                onlooker.Tell($"at {Hero.Transform.Position:0.0}, {side}");
                onlooker.LookRound(Hero.Transform);
                // One floor for each of the eight sides is enough.
                break;
            }
        }
    }

    /// <summary>At the doctor's, at the police, in a port and before each station, where the first picture counts.</summary>
    static void WakeUp(PlaySession play, Onlooker onlooker)
    {
        foreach (var place in play.World.Find<City>()!.Landmarks.ToArray().Where(static place => place.Kind is "hospital" or "metro" or "police" or "port"))
        {
            // Moved straight there and followed at once, with no picture run between, so that the
            // first one counts.
            PlayerInteractionsManager.Instance.TeleportPlayerToPosition(place.Foot, Rotations.About(Vector3.UnitY, place.Facing));
            onlooker.Tell($"{place.Name} at {place.Foot:0.0} to {place.Facing:0}");
            onlooker.Follow(3, static () => true);
        }
    }
}
