using RooftopRedline.Content;

namespace Game.Cars.Tests;

/// <summary>Rails, fences and house fronts let a car slide along, wherever and whichever way it meets them, and let it go when it steers away.</summary>
public sealed class WallTests(ITestOutputHelper output)
{
    const float Reach = 24, Feeler = 0.7f;                 // metres beside a road, and above it
    const float Speed = 100, Escapes = 0.6f;            // kilometres per hour; share of it with which one gets away again
    const float HalfWidth = 1;                          // metres
    static readonly int[] sides = [1, -1];

    const float Even = 0.5f;                            // metres by which a wall may stray and still be one

    [Theory]
    [InlineData(15, 0.8f), InlineData(45, 0.33f)]
    public void AlongTheCircuit(float angle, float left)
    {
        CircuitFile file = null!;
        using var play = PlaySession.Open(() => CircuitLand.Solid(file = CircuitFile.Read()));
        var start = play.World.Add(new SceneObject("Start", CircuitLand.At(file.Grid[0]), new(0, file.Grid[0][3], 0)));
        var car = RaceCars.Own(start.Transform);
        car.Add(new TrackLimits());
        car.Get<TrackManager>().IsOn = false;
        TheManager.menu = false;
        RoadCar.LoosenessOf = static ground => MathF.Min(0.6f, LooseGround.Of(ground));           // what gravel takes is no fault of a wall
        var road = file.Markers.Select(CircuitLand.At).ToArray();
        Try(play, [.. road.Select((place, i) => (place, Angles.Heading(road[(i + 1) % road.Length] - place)))], angle, left, bends: true);
    }

    /// <summary>The left one used to step into the road before the tunnel, and whoever leaned on it met its mouth.</summary>
    [Fact]
    public void NoRailOfTheCircuitHasACorner()
    {
        float[][] walls = null!;
        using var play = PlaySession.Open(() =>
        {
            walls = CircuitFile.Read().Solids;
            return [];
        });
        for (int i = 1; i < walls.Length; i++)
            if (Vector3.Distance(CircuitLand.At(walls[i - 1]), CircuitLand.At(walls[i])) < 50)         // else it is the other side's first
                Assert.True(MathF.Abs(Angles.Between(walls[i - 1][3], walls[i][3])) < 12, $"At {CircuitLand.At(walls[i])}");
    }

    [Theory]
    [InlineData("Freeroam"), InlineData("HarbourNight")]
    public void AlongTheRoads(string scene)
    {
        using var play = PlaySession.Open(scene);
        play.Advance(0.5f);
        TheManager.menuController.gpm.trafficSpawnerObject?.DestroyNow();
        TheManager.menuController.Hud.gamePlayParent.IsShown = false;           // nobody else holds the wheel
        var road = play.FindAll<RestartCarPositions>()[0].restartPositions;
        float[] along = [-60, -50, -40, -30, -20, -10, 0, 10, 20, 30, 40, 50, 60];
        Try(play, [.. road.SelectMany(place => along.Select(ahead => (place.Position + place.Forward * ahead, place.Angles.Y)))], 15, 0.8f, bends: false);
    }

    /// <summary>
    /// Tables, lamps and planters stand before them: they give way, and never jam a car against the wall. Door frames and houses that stand out
    /// before their neighbours let it glance off.
    /// </summary>
    [Fact]
    public void AlongTheHouses()
    {
        using var play = PlaySession.Open("Freeroam");
        play.Advance(0.5f);
        TheManager.menuController.gpm.trafficSpawnerObject?.DestroyNow();
        TheManager.menuController.Hud.gamePlayParent.IsShown = false;
        var road = new List<(Vector3, float)>();
        foreach (var lane in CityObjects.Map.Streets.Lanes)
            for (int i = 0; i + 1 < lane.Line.Length; i++)
                for (float ahead = 0; Vector3.Distance(lane.Line[i], lane.Line[i + 1]) is var far && ahead < far; ahead += 20)
                    road.Add((Vector3.Lerp(lane.Line[i], lane.Line[i + 1], ahead / far), Angles.Heading(lane.Line[i + 1] - lane.Line[i])));
        Try(play, road, 15, 0.62f, bends: false, Layers.Mask(Layers.SimpleStaticObject));       // a lamp and a tree on the way cost a tenth
    }

    void Try(PlaySession play, IReadOnlyList<(Vector3, float)> road, float angle, float left, bool bends, int? walls = null)
    {
        int tried = 0, failed = 0;
        var (first, facing) = road[0];
        for (int i = 0; i < 2; i++) Meet(play, first, facing, 1, angle, bends, walls);         // its wheels have to turn already
        foreach (var (place, heading) in road)
            foreach (float way in (float[])[heading, heading + 180])
                foreach (int side in sides)
                {
                    if (Meet(play, place, way, side, angle, bends, walls) is not { } result) continue;
                    tried++;
                    bool isFair = result.Kept >= left && (!bends || result.Escaped >= MathF.Min(left, Escapes));       // in a street other things follow
                    if (isFair) continue;
                    failed++;
                    output.WriteLine($"{result.What} {(side > 0 ? "right" : "left")} of {place:0}, heading {way:0}: {result.Kept:0%} left, then {result.Escaped:0%}");
                }
        Assert.True(tried > 5 && failed == 0, $"{failed} of {tried}");
    }

    /// <summary>Off the road into what stands beside it, on full gas, hands off; then away from it.</summary>
    static (float Kept, float Escaped, string What)? Meet(PlaySession play, Vector3 road, float heading, int side, float angle, bool bends, int? walls)
    {
        var queries = play.World.Physics.Queries;
        var (car, body) = (TheManager.kerv_controller, TheManager.carObject.Get<Body>());
        if (walls != null)
        {
            // Houses are solid only where somebody is near, and must not rise around a car that slides along them.
            body.Transform.Place(road + Vector3.UnitY, Rotations.About(Vector3.UnitY, heading));
            (body.Spin, body.Velocity, car.gasInput) = (Vector3.Zero, Vector3.Zero, 0);
            play.Advance(0.2f);
        }
        var aside = Vector3.Transform(Vector3.UnitX * side, Rotations.About(Vector3.UnitY, heading));
        if (Wall(road) is not { } wall) return null;
        var along = Vector3.Cross(Vector3.UnitY * side, wall.Normal).Normalized;
        if (!bends)
            for (float ahead = -3; ahead < 20; ahead++)
                if (Wall(road + along * ahead) is not { } more || MathF.Abs(Vector3.Dot(more.Point - wall.Point, wall.Normal)) > Even) return null;
        float lean = angle * Angles.ToRadians;
        var from = wall.Point + wall.Normal * (HalfWidth + 2.4f * MathF.Sin(lean) + 0.3f) - along * 2;
        if (!queries.Ray(from + Vector3.UnitY * 2, -Vector3.UnitY, 8, out var ground, Layers.Ground, withTriggers: false)) return null;
        if (!bends && queries.Sweep(ground.Point + Vector3.UnitY * 1.3f, HalfWidth, along, 25, out _, Layers.Ground, withTriggers: false)) return null;
        if (bends)
        {
            // Each time he comes from the road: the last wall's grass no longer holds his wheels.
            body.Transform.Place(ground.Point + Vector3.UnitY * 10, Quaternion.Identity);
            body.Velocity = Vector3.Zero;
            play.Advance(0.6f);
            foreach (var wheel in car.Wheels) wheel.Road.Spin = Speed / 3.6f / wheel.Road.Radius;
        }
        body.Transform.Place(ground.Point + Vector3.UnitY * 0.05f, Rotations.About(Vector3.UnitY, Angles.Heading(along) + side * angle));
        (body.Spin, body.Velocity) = (Vector3.Zero, body.Transform.Forward * (Speed / 3.6f));
        (car.gasInput, car.steerInput) = (1, 0);
        play.Advance(bends ? 1.2f : 0.7f);
        float kept = body.Velocity.Length() * 3.6f / Speed;
        car.steerInput = -side;
        play.Advance(0.2f);
        car.steerInput = 0;
        play.Advance(0.3f);
        float escaped = body.Velocity.Length() * 3.6f / Speed;
        return (kept, escaped, wall.Object.Name);

        Hit? Wall(Vector3 place)
            => queries.Ray(place + Vector3.UnitY * (bends ? 2 : Feeler), aside, Reach, out var hit, walls ?? (bends ? Layers.Mask(Layers.Places) : Layers.Ground), withTriggers: false)
                && MathF.Abs(hit.Normal.Y) < 0.2f ? hit : null;
    }

    /// <summary>His nose swung against the wall beside it, which held the whole car.</summary>
    [Theory, InlineData(3), InlineData(15)]
    public void WhoeverSteersAsHeBacksOutOfACornerGetsAway(float heading)
    {
        using var play = PlaySession.Open("Freeroam");
        play.Advance(1);
        var (car, place) = (TheManager.carObject.Transform, new Vector3(0, 60, 0));
        play.World.Add(new SceneObject("Ground", place - Vector3.UnitY, layer: Layers.Terrain) { new BoxCollider(60, 2, 60) });
        play.World.Add(new SceneObject("Ahead", place + new Vector3(0, 4, 20), layer: Layers.SimpleStaticObject) { new BoxCollider(40, 8, 2) });
        play.World.Add(new SceneObject("Beside", place + new Vector3(6, 4, 0), layer: Layers.SimpleStaticObject) { new BoxCollider(2, 8, 60) });
        car.Place(place + new Vector3(3.9f, 0.4f, 10), Rotations.About(Vector3.UnitY, heading));
        play.Advance(0.3f);
        play.Hold(Key.W);
        play.Advance(2.5f);
        play.Release(Key.W);
        var stands = car.Position;
        play.Hold(Key.S);
        play.Hold(Key.A);
        play.Advance(1.2f);
        Assert.True(Vector3.Distance(stands, car.Position) > 1.5f, $"{Vector3.Distance(stands, car.Position)}");
    }
}
