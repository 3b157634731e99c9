/*
 * Takes the hero to spots where the camera has little room and lets the Onlooker judge the view
 * there. The table pairs a name with a scene. A scene picks its spots from the map or the lie of
 * the land, sets him down with Ways.Put, brings him into position with keys, a camera cut or some
 * time, and then calls LookRound or Follow. Of the calls made here only those two judge, so
 * pictures that pass in PlaySession.Advance before them don't count. The figures add up inside the
 * Onlooker, while Tell merely writes down which spot comes next.
 */
using Game.Character;
using Game.Character.CharacterController;
using Game.GlobalComponent;
using Game.Tests;
using Game.Traffic;

namespace RooftopRedline.Bench;

/// <summary>Where new players lost sight of themselves: on their way down a wall, below eaves and porches, in the water between quays, beside a bus.</summary>
static class TightPlaces
{
    const int Places = 16;                  // of each kind

    /// <summary>
    /// Each scene puts him in place itself before anything is judged. The lambdas only bind what
    /// differs between scenes that share a method: the source of the walls, or how far the view is
    /// tilted.
    /// </summary>
    public static readonly (string Name, Action<PlaySession, Onlooker> Look)[] All =
    [
        ("down walls", static (play, onlooker) => ClimbDown(play, onlooker, Ways.WallsBesideDoors(play))),
        ("down inner corners", static (play, onlooker) => ClimbDown(play, onlooker, Ways.InnerCorners(play))),
        ("down between houses", static (play, onlooker) => ClimbDown(play, onlooker, Ways.Gaps(play))),
        ("under eaves, looking round", HangUnderEaves),
        ("back to porches", LookFromPorches),
        ("aiming along house fronts", AimAlongFronts),
        ("at landmarks' doors", GoToDoors),
        ("between the pillars of landmarks", StandInPorches),
        ("before benches, looking up", LookUpBeforeBenches),
        ("back to shops, looking down", LookDownBeforeShops),
        ("between quays", static (play, onlooker) => SwimAtQuays(play, onlooker, up: 0)),
        ("between quays, looking up", static (play, onlooker) => SwimAtQuays(play, onlooker, up: 50)),
        ("falling in beside quays", FallInAtQuays),
        ("beside a bus", StandBesideABus),
        ("between lanes, in traffic", StandInTraffic),
        ("in a car, others at its bumper", SitInAQueue),
    ];

    static AnimationController Hero => PlayerManager.Instance.AnimationController;

    /// <summary>
    /// He first has to climb up, unjudged, so that there is a way down to watch. Walls on which he
    /// finds no hold are passed over but still count towards the limit, as Take comes before that
    /// test.
    /// </summary>
    static void ClimbDown(PlaySession play, Onlooker onlooker, IEnumerable<(Vector3 Foot, float Heading)> walls)
    {
        foreach (var (foot, heading) in walls.Take(Places))
        {
            Ways.Put(play, foot, heading);
            if (!Ways.Hold(play)) continue;
            play.Advance(3);
            play.Release(Key.W);
            play.Advance(0.3f);
            // Within those seconds he may have left the wall, over its top for instance, and then
            // there is no descent to judge.
            if (!Hero.IsWallClimbing) continue;
            onlooker.Tell($"from {Hero.Transform.Position:0.0} to {heading:0}");
            play.Hold(Key.S);
            // Ends when he touches the ground, or after 8 s, which is 480 pictures. The condition
            // is asked before each picture, so the one in which he lands is still judged.
            onlooker.Follow(8, static () => !Hero.AnimOnGround);
            play.Release(Key.S);
        }
    }

    static void HangUnderEaves(PlaySession play, Onlooker onlooker)
    {
        const float arm = 1.2f, sky = 60;           // metres
        // Take binds to the gaps alone; the walls beside doors are all tried.
        foreach (var (foot, heading) in Ways.WallsBesideDoors(play).Concat(Ways.Gaps(play).Take(Places)))
        {
            Ways.Put(play, foot, heading);
            if (!Ways.Hold(play)) continue;
            // A point 1.2 m beyond the foot of the wall in the direction he faces, thus over the
            // house, and 60 m up. The ray down from it ends at the height of the foot, so what it
            // meets first is the roof above this wall.
            var within = foot + Vector3.Transform(Vector3.UnitZ, Rotations.About(Vector3.UnitY, heading)) * arm + Vector3.UnitY * sky;
            if (!play.World.Physics.Queries.Ray(within, -Vector3.UnitY, sky, out var roof, Layers.Ground, withTriggers: false)) continue;
            // Climbs until he is 2.4 m below the roof, so that he hangs under the eaves and
            // doesn't go over them: with a roof at 12 m he stops at 9.6 m. The 900 steps end it
            // after 15 s if he gets stuck.
            for (int i = 0; i < 900 && Hero.IsWallClimbing && Hero.Transform.Position.Y < roof.Point.Y - 2.4f; i++) play.Advance(1 / 60f);
            play.Release(Key.W);
            play.Advance(0.4f);
            if (!Hero.IsWallClimbing) continue;
            onlooker.Tell($"at {Hero.Transform.Position:0.0} to {heading:0}");
            onlooker.LookRound(Hero.Transform);
        }
    }

    static void LookFromPorches(PlaySession play, Onlooker onlooker)
    {
        const float deep = 2, beside = 1.6f;        // metres before the wall, and from its middle
        // Every twelfth porch of a kind, and 16 / 3 = 5 of them at most: numbers 0, 12, 24, 36 and
        // 48. With two spots at each, a kind gets up to ten rounds.
        foreach (string piece in (string[])["porch_tower", "porch_flats", "porch_villa"])
            foreach (var porch in CityObjects.Map.Places(piece).Where(static (_, i) => i % 12 == 0).Take(Places / 3))
                foreach (float side in (float[])[0, beside])
                {
                    var outside = Rotations.About(Vector3.UnitY, porch.Yaw);
                    // In the middle he stands 0.7 m out from the porch's origin; 1.6 m to the side
                    // he stands 2 m out. He gets the porch's own yaw and so has it at his back.
                    Ways.Put(play, porch.At + Vector3.Transform(new(side, 0.2f, side == 0 ? 0.7f : deep), outside), porch.Yaw);
                    onlooker.Tell($"{piece} at {porch.At:0.0}, {side} m beside");
                    onlooker.LookRound(Hero.Transform);
                }
    }

    /// <summary>Signs, shutters and goods stand out from those.</summary>
    static void AimAlongFronts(PlaySession play, Onlooker onlooker)
    {
        PlayerManager.Instance.WeaponController.ChooseSlot(2);
        foreach (var (place, heading) in Ways.WallsBesideDoors(play))
        {
            Ways.Put(play, place, heading + 180);
            // Held for the whole round, because the Onlooker judges by other rules while he aims:
            // parts of him beyond the edge of the picture then no longer make him hidden, only
            // things in front of him do.
            play.Hold(Key.MouseRight);
            play.Advance(1);
            onlooker.Tell($"at {place:0.0} before {heading:0}");
            onlooker.LookRound(Hero.Transform);
            play.Release(Key.MouseRight);
        }
    }

    /// <summary>Up their steps, between their pillars, and back.</summary>
    static void GoToDoors(PlaySession play, Onlooker onlooker)
    {
        foreach (var place in play.World.Find<City>()!.Landmarks.ToArray())
        {
            Ways.Put(play, place.Foot, place.Facing + 180);
            onlooker.Tell($"{place.Name} at {place.Foot:0.0} to {place.Facing + 180:0}");
            play.Hold(Key.W);
            onlooker.Follow(4, static () => true);
            play.Release(Key.W);
            // A full round brings the view back to about where it began, so S is pressed with the
            // same outlook as W was.
            onlooker.LookRound(Hero.Transform);
            play.Hold(Key.S);
            onlooker.Follow(2, static () => true);
            play.Release(Key.S);
        }
    }

    /// <summary>In them, on their edge and right before them.</summary>
    static void StandInPorches(PlaySession play, Onlooker onlooker)
    {
        // The loop gives 1, 2.3, 3.6 and 4.9 m, which with three sides makes twelve rounds at each
        // landmark.
        foreach (var place in play.World.Find<City>()!.Landmarks.ToArray().Where(static place => place.Kind is "police" or "hospital" or "observatory"))
            for (float ahead = 1; ahead < 5; ahead += 1.3f)
                foreach (float side in (float[])[-1.5f, 0, 2])
                {
                    var inwards = Rotations.About(Vector3.UnitY, place.Facing + 180);
                    // The offset is measured towards the building, but he looks the other way, out
                    // of the porch.
                    Ways.Put(play, place.Foot + Vector3.Transform(new(side, 0.5f, ahead), inwards), place.Facing);
                    onlooker.Tell($"{place.Name}, {side} m beside and {ahead:0.0} m before its sign at {Hero.Transform.Position:0.0}");
                    onlooker.LookRound(Hero.Transform);
                }
    }

    static void LookUpBeforeBenches(PlaySession play, Onlooker onlooker)
    {
        const float before = 1.3f, up = 30;         // metres; degrees
        // The index counts benches of every detail, since both tests share one Where: it takes
        // numbers 7, 19, 31 and so on, if they are fine ones.
        foreach (var bench in CityObjects.Map.Places("bench").Where(static (bench, i) => bench.Detail == Detail.Fine && i % 12 == 7).Take(Places))
        {
            Ways.Put(play, bench.At + Vector3.Transform(Vector3.UnitZ * before, Rotations.About(Vector3.UnitY, bench.Yaw)), bench.Yaw);
            // A negative pitch looks up. LookRound moves the mouse only sideways, so the tilt set
            // here is the one asked for throughout the round.
            CameraManager.Instance.CutTo(Rotations.FromAngles(new(-up, bench.Yaw, 0)));
            onlooker.Tell($"at {bench.At:0.0}");
            onlooker.LookRound(Hero.Transform);
        }
    }

    /// <summary>Awnings are between him and an eye above him.</summary>
    static void LookDownBeforeShops(PlaySession play, Onlooker onlooker)
    {
        const float before = 0.6f, down = 35;           // metres; degrees
        var doors = World.Current.Find<City>()!.Doors;
        for (int i = 0; i < Places; i++)
        {
            // Spreads the picks evenly over the list: of 400 doors it takes 0, 25, 50 and so on to
            // 375. With fewer than 16, some come up twice; there must be at least one. X, Y and Z
            // are the door's place, W its heading.
            var door = doors[i * doors.Length / Places];
            Ways.Put(play, door.AsVector3() + Vector3.Transform(Vector3.UnitZ * before, Rotations.About(Vector3.UnitY, door.W)), door.W);
            CameraManager.Instance.CutTo(Rotations.FromAngles(new(down, door.W, 0)));
            onlooker.Tell($"at {door.AsVector3():0.0}");
            onlooker.LookRound(Hero.Transform);
        }
    }

    /// <param name="up">Degrees.</param>
    static void SwimAtQuays(PlaySession play, Onlooker onlooker, float up)
    {
        foreach (var (place, heading) in Quays(play).Take(Places))
        {
            Ways.Put(play, place, heading);
            // At zero the view stays as Ways.Put left it.
            if (up > 0) CameraManager.Instance.CutTo(Rotations.FromAngles(new(-up, heading, 0)));
            play.Advance(1);
            onlooker.Tell($"at {Hero.Transform.Position:0.0} to {heading:0}");
            onlooker.LookRound(Hero.Transform);
        }
    }

    static void FallInAtQuays(PlaySession play, Onlooker onlooker)
    {
        const float high = 12;              // metres
        foreach (var (place, heading) in Quays(play).Take(Places))
        {
            Ways.Put(play, place, heading);
            // Lifts him 12 m above the spot in the water. Follow then watches 4 s, at earth's
            // gravity about 1.6 s of falling and the rest in the water.
            PlayerInteractionsManager.Instance.TeleportPlayerToPosition(place + Vector3.UnitY * high, Rotations.About(Vector3.UnitY, heading));
            onlooker.Tell($"at {place:0.0} to {heading:0}");
            onlooker.Follow(4, static () => true);
        }
    }

    /// <summary>Water with a wall an arm's length behind.</summary>
    internal static IEnumerable<(Vector3, float)> Quays(PlaySession play)
    {
        // The grid has 38 by 38 points. As an iterator it searches only until the caller's Take is
        // satisfied, beginning at the corner where x and z are lowest.
        const float step = 23, narrow = 22, beside = 0.7f, sky = 80;            // metres
        const int reach = 430;
        for (float x = -reach; x < reach; x += step)
            for (float z = -reach; z < reach; z += step)
            {
                var queries = play.World.Physics.Queries;
                // Ground is in the mask as well, so that a bridge or quay above the water is met
                // first and rules the point out.
                if (!queries.Ray(new(x, sky, z), -Vector3.UnitY, sky * 2, out var top, Layers.Ground | Layers.Mask(Layers.Water)) || top.Collider.Layer != Layers.Water) continue;
                var head = top.Point + Vector3.UnitY * 0.4f;
                foreach (float heading in (float[])[0, 90, 180, 270])
                {
                    var back = -Vector3.Transform(Vector3.UnitZ, Rotations.About(Vector3.UnitY, heading));
                    // The ray runs 0.4 m above the water, so only walls that rise higher are
                    // found. Faces that lean more than about 17 degrees from upright are refused,
                    // as the sine of that is 0.3.
                    if (!queries.Ray(head, back, narrow, out var wall, Layers.Ground, withTriggers: false) || MathF.Abs(wall.Normal.Y) > 0.3f) continue;
                    // 0.7 m off the wall and 1 m under the surface: the wall was hit 0.4 m above
                    // it, and 1.4 m are taken off.
                    yield return (wall.Point - back * beside - Vector3.UnitY * 1.4f, heading);
                    // One place for each point of the grid, even if several sides have walls.
                    break;
                }
            }
    }

    /// <summary>It has just come to a stand, on each side of him and behind.</summary>
    static void StandBesideABus(PlaySession play, Onlooker onlooker)
    {
        const float away = 0.9f;            // metres from his middle to its side
        var yard = new Vector3(0, 120, 0);
        play.World.Add(new SceneObject("Yard", yard - Vector3.UnitY, layer: Layers.Terrain) { new BoxCollider(200, 2, 200) });
        Ways.Put(play, yard, 0);
        var size = CityCars.Line12.Size;
        // Half the width plus 0.9 m puts the bus's side, not its middle, 0.9 m from him: 2.15 m
        // for one 2.5 m wide. The last is turned across his back, so there too it is the width
        // that counts.
        foreach (var (place, turn) in ((Vector3, float)[])[(new(size.X / 2 + away, 0, 0), 0), (new(-size.X / 2 - away, 0, 2), 180), (new(0, 0, -size.X / 2 - away), 90)])
        {
            var bus = Park(CityCars.Line12, yard + place, turn);
            Ways.Put(play, yard, 0);
            onlooker.Tell($"the bus at {place:0.0}");
            onlooker.LookRound(Hero.Transform);
            // Has to go before the next is parked, or he would stand between several.
            PoolManager.Instance.ReturnToPool(bus);
            play.Advance(0.2f);
        }
    }
    static void StandInTraffic(PlaySession play, Onlooker onlooker)
    {
        const int places = 6, vehicles = 40;
        const float aside = 1.7f;           // metres from the middle of a lane
        TrafficManager.Instance.MaxCountVehicles = vehicles;
        // Length is measured straight from end to end, so a long lane that bends back on itself
        // may drop out.
        var lanes = play.World.Find<City>()!.Streets.Lanes.Where(static lane => lane.Number == 0 && Vector3.Distance(lane.Line[0], lane.Line[^1]) > 60).ToArray();
        for (int i = 0; i < places; i++)
        {
            var line = lanes[i * lanes.Length / places].Line;
            float heading = Angles.Heading(line[^1] - line[0]);
            Ways.Put(play, (line[0] + line[^1]) / 2 + Vector3.Transform(Vector3.UnitX * aside, Rotations.About(Vector3.UnitY, heading)), heading);
            onlooker.Tell($"at {Hero.Transform.Position:0.0}");
            onlooker.Follow(10, static () => true);
            onlooker.LookRound(Hero.Transform);
        }
    }

    static void SitInAQueue(PlaySession play, Onlooker onlooker)
    {
        const float gap = 0.6f;             // metres
        var yard = new Vector3(0, 120, 0);
        play.World.Add(new SceneObject("Yard", yard - Vector3.UnitY, layer: Layers.Terrain) { new BoxCollider(200, 2, 200) });
        // Sets him 20 m ahead, clear of the spot where his car is parked next.
        Ways.Put(play, yard + Vector3.UnitZ * 20, 0);
        var own = Park(CityCars.Clementine, yard, 0);
        PlayerInteractionsManager.Instance.InstantEnterVehicle(own, false);
        foreach (var plan in (VehiclePlan[])[CityCars.Clementine, CityCars.Breadline, CityCars.Line12])
        {
            // Half of both lengths plus the gap leaves 0.6 m between the bumpers, whatever the
            // other's size: cars of 4 m and 12 m stand 8.6 m apart, middle to middle.
            var other = Park(plan, yard - Vector3.UnitZ * ((CityCars.Clementine.Size.Z + plan.Size.Z) / 2 + gap), 0);
            play.Advance(3);
            onlooker.Tell(plan.Name);
            // The car is what has to be seen here, so its transform and twelve points spread over
            // its size replace the hero's.
            onlooker.LookRound(own.Transform, Onlooker.PointsOf(CityCars.Clementine.Size));
            PoolManager.Instance.ReturnToPool(other);
        }
    }

    /// <summary>
    /// The place is at ground level; the vehicle starts 5 cm above it. It comes from the pool, and
    /// callers that park several in turn give each back before the next.
    /// </summary>
    static DrivableVehicle Park(VehiclePlan plan, Vector3 place, float heading)
    {
        var vehicle = PoolManager.Instance.GetFromPool<DrivableVehicle>(Fleet.TemplateOf(plan), place + Vector3.UnitY * 0.05f, Rotations.About(Vector3.UnitY, heading));
        vehicle.ConstraintsSetup(true);
        return vehicle;
    }
}
