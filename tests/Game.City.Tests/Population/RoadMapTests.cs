using RooftopRedline.Engine.Navigation;

namespace Game.Tests;

public sealed class RoadMapTests
{
    static RoadMap Map(params (Vector3 Place, int Lanes, (int To, float Width)[] Links)[] points)
    {
        var map = new RoadMap();
        foreach (var (place, lanes, links) in points)
            map.Add(new() { Point = place, LineCount = lanes,
                links = [.. links.Select(static link => new RoadMapLink { index = link.To, SpacerLineWidth = link.Width })] });
        return map;
    }

    [Theory]
    [InlineData(1, 2.5f)]
    [InlineData(2, 5.5f)]
    public void LanesLieToTheRightOfTheMedian(int line, float aside)
    {
        var map = Map((new(0, 0, -40), 2, [(1, 1)]), (Vector3.Zero, 2, [(0, 1), (2, 1)]), (new(0, 0, 40), 2, [(1, 1), (3, 1)]),
            (new(0, 0, 80), 2, [(2, 1)]));
        var (start, end) = new LaneGeometry(3, 4, 0.5f).Line(map, map.Item(1), map.Item(2), line);
        Assert.Equal(new(aside, 0.5f, 0), start);
        Assert.Equal(new(aside, 0.5f, 40), end);
        (start, _) = new LaneGeometry(3, 4, 0.5f).Line(map, map.Item(2), map.Item(1), line);
        Assert.Equal(new(-aside, 0.5f, 40), start);
    }

    [Fact]
    public void JunctionsKeepLanesAwayAndBendsWidenThem()
    {
        var map = Map((Vector3.Zero, 2, [(1, 0)]), (new(0, 0, 50), 2, [(0, 0), (2, 0), (3, 0), (4, 0)]), (new(50, 0, 50), 2, [(1, 0), (5, 0)]),
            (new(-50, 0, 50), 2, [(1, 0)]), (new(0, 0, 100), 2, [(1, 0)]), (new(50, 0, 0), 2, [(2, 0)]));
        var lanes = new LaneGeometry(3, 4, 0);
        Assert.Equal(50 - 8, lanes.Line(map, map.Item(0), map.Item(1), 1).End.Z, 0.001f);
        // Right-hand lane around a corner to the right: on its inside, along the bisector.
        var inside = lanes.Line(map, map.Item(1), map.Item(2), 1).End;
        Assert.Equal(new Vector3(50 - 1.5f, 0, 50 - 1.5f), inside, (a, b) => Vector3.Distance(a, b) < 0.001f);
    }

    [Theory]
    [InlineData(50, 2)]
    [InlineData(100, 4)]
    [InlineData(120, 4)]
    public void LongWaysAreCutIntoPieces(float length, int points)
    {
        Node a = new() { SpeedLimit = 30 }, b = new();
        new SceneObject("A").Add(a);
        new SceneObject("B", new(length, 0, 0)).Add(b);
        a.NodeLinks = [new() { Link = b, SpacerLineWidth = 1 }, new(), new() { Link = a }];
        RoadMapPreprocessor.CureNodes([a, b]);
        var map = new RoadMapPreprocessor().PrebuildRoadPoints([a, b]);
        Assert.Equal(points, map.Count);
        // From one end to the other and back, by the only way there is.
        int at = 0, before = -1;
        float way = 0;
        for (int i = 1; i < points; i++)
        {
            int next = map[at].links.Single(link => link.index != before).index;
            Assert.Contains(map[next].links, link => link.index == at);
            way += Vector3.Distance(map[at].Point, map[next].Point);
            (before, at) = (at, next);
        }
        Assert.Equal(length, way, 0.01f);
    }

    [Theory]
    [InlineData(0, 100, 110, "0 1 2")]
    [InlineData(30, 100, 110, "1 2")]       // nobody goes back to the corner behind him
    [InlineData(30, 100, 60, "1")]          // or past his goal
    [InlineData(0, 30, 10, "")]             // near
    [InlineData(0, 0, 300, "0 1 2 3")]      // against a one-way street
    [InlineData(45, 100, 110, "1 2")]       // nearer to the corner behind him
    [InlineData(0, 0, 600, "")]             // where no road leads
    public void TheWayLeadsAlongTheRoads(float hero, float x, float z, string expected)
    {
        var map = Map((Vector3.Zero, 1, [(1, 0)]), (new(100, 0, 0), 1, [(0, 0), (2, 0)]), (new(100, 0, 100), 1, [(1, 0)]),
            (new(0, 0, 300), 1, [(2, 0)]), (new(0, 0, 600), 1, []));
        var way = new RoadWay();
        way.Find(map, new(hero, 0, 0), new(x, 0, z), RoadWay.Against);
        List<int> corners = [];
        foreach (var corner in way.Corners) corners.Add(map.m_Details.IndexOf(corner));
        Assert.Equal(expected, string.Join(' ', corners));
    }

    /// <summary>He drove along the quay towards his goal, and was led to the right, into the wall of a warehouse behind which the road is.</summary>
    [Theory, InlineData(-50, 70), InlineData(-50, 30)]
    public void BesideTheRoadsTheWayLeadsOverOpenGround(float from, float to)
    {
        using var stage = new HeroStage(things: static () =>
            [new("Ways") { new NavigationSurface(AgentKind.Cars, 160) }, HeroStage.Block(default, new(4, 6, 140))]);
        stage.Play.Advance(0.1f);
        var map = Map((new(20, 0, -75), 1, [(1, 0)]), (new(20, 0, 0), 1, [(0, 0), (2, 0)]), (new(20, 0, 75), 1, [(1, 0)]));
        var (way, here, goal) = (new RoadWay(), new Vector3(-15, 0, from), new Vector3(-15, 0, to));
        way.Find(map, here, goal, RoadWay.Against, Vector3.UnitZ);
        way.CrossGround(stage.Play.Find<NavigationSurface>(), here, goal);
        Assert.Equal(0, Vector3.Distance(way.Ahead(here, goal, 22)!.Value, here + Vector3.UnitZ * 22), tolerance: 1);
    }

    /// <summary>The street before him led up to a tower, and he was told to turn round: the nearest road of the map passes below it.</summary>
    [Fact]
    public void NobodyIsLedBelowTheWallBeforeHisGoal()
    {
        using var stage = new HeroStage(things: static () =>
            [new("Ways") { new NavigationSurface(AgentKind.Cars, 160) }, HeroStage.Block(new(20, 0, 10), new(110, 6, 4))]);
        stage.Play.Advance(0.1f);
        var map = Map((new(-75, 0, 0), 1, [(1, 0)]), (new(-45, 0, 0), 1, [(0, 0), (2, 0)]), (new(75, 0, 0), 1, [(1, 0)]));
        var (way, here, goal) = (new RoadWay(), new Vector3(-50, 0, 0), new Vector3(0, 0, 40));
        way.Find(map, here, goal, RoadWay.Against, Vector3.UnitZ);
        way.CrossGround(stage.Play.Find<NavigationSurface>(), here, goal);
        Assert.InRange(way.Ahead(here, goal, 22)!.Value.Z, 10, 22);
    }

    /// <summary>Whenever his wheels were on the pavement it led along a quay behind the next houses, and on the street again a second later.</summary>
    [Fact]
    public void OnAPavementTheWayLeadsBackToTheStreet()
    {
        using var stage = new HeroStage(things: static () => [new("Ways") { new NavigationSurface(AgentKind.Cars, 160) }]);
        stage.Play.Advance(0.1f);
        var map = Map((new(0, 0, -75), 1, [(1, 0)]), (new(0, 0, 0), 1, [(0, 0), (2, 0)]), (new(0, 0, 75), 1, [(1, 0)]));
        var (way, here, goal) = (new RoadWay(), new Vector3(-12, 0, -60), new Vector3(0, 0, 60));
        way.Find(map, here, goal, RoadWay.Against, Vector3.UnitZ);
        way.CrossGround(stage.Play.Find<NavigationSurface>(), here, goal);
        Assert.Equal(Vector3.Zero, way.Corners[0].Point);
    }

    /// <summary>At a crossing in a grid it led to the right for a moment, and then straight on again.</summary>
    [Theory]
    [InlineData(1.5f, 100)]                 // hardly shorter by the other side
    [InlineData(30, 0)]
    public void TheWayStaysUnlessAnotherOneIsMuchShorter(float north, float thenEast)
    {
        var map = Map((Vector3.Zero, 1, [(1, 0), (2, 0)]), (new(100, 0, 0), 1, [(3, 0)]), (new(0, 0, 100), 1, [(3, 0)]), (new(100, 0, 100), 1, []));
        var (way, goal) = (new RoadWay(), new Vector3(100, 0, 100));
        way.Find(map, new(5, 0, 0), goal, RoadWay.Against);
        Assert.Equal(100, way.Corners[^2].Point.X);
        way.Find(map, new(0, 0, north), goal, RoadWay.Against);
        Assert.Equal(thenEast, way.Corners[^2].Point.X);
    }

    /// <summary>Two roads part at a sharp corner, and lead to his goal alike. He cuts it, and is nearer to the other one for a moment.</summary>
    [Theory]
    [InlineData(1, true), InlineData(-1, false)]
    public void TheWayStaysWhereRoadsPart(float side, bool isNorth)
    {
        var map = Map((Vector3.Zero, 1, [(1, 0), (2, 0)]), (new(100, 0, 60), 1, [(3, 0)]), (new(100, 0, -60), 1, [(3, 0)]), (new(200, 0, 0), 1, []));
        var (way, goal) = (new RoadWay(), new Vector3(200, 0, 0));
        way.Find(map, new(12, 0, 7 * side), goal, RoadWay.Against, Vector3.UnitX);
        way.Find(map, new(20, 0, -2 * side), goal, RoadWay.Against, Vector3.UnitX);
        Assert.Equal(isNorth ? 60 : -60, way.Corners[0].Point.Z);
    }

    /// <summary>Before the canal it led to the bridge on the left, and as soon as his car swung out for that to the one on the right.</summary>
    [Theory, InlineData(90, 100), InlineData(130, 100), InlineData(170, -100)]
    public void TheWayStaysWhileHeSwingsOut(float heading, float north)
    {
        var map = Map((new(-100, 0, 0), 1, [(1, 0)]), (Vector3.Zero, 3, [(0, 0), (2, 0), (3, 0)]), (new(0, 0, 100), 1, [(1, 0), (4, 0)]),
            (new(0, 0, -101), 1, [(1, 0), (4, 0)]), (new(200, 0, 0), 1, []));
        var (way, goal) = (new RoadWay(), new Vector3(200, 0, 0));
        way.Find(map, new(-50, 0, 0), goal, RoadWay.Against, Vector3.UnitX);
        way.Find(map, Vector3.Zero, goal, RoadWay.Against, Vector3.Transform(Vector3.UnitZ, Rotations.About(Vector3.UnitY, heading)));
        Assert.Equal(north, way.Corners[^2].Point.Z, tolerance: 1);
    }

    [Theory]
    [InlineData(10, 6, 30, 0)]              // straight on
    [InlineData(90, 4, 100, 10)]            // round the corner
    [InlineData(104, 95, 100, 110)]         // no farther than the goal
    public void ADriverLooksAlongTheStreet(float x, float z, float aheadX, float aheadZ)
    {
        var way = new RoadWay();
        var goal = new Vector3(100, 0, 110);
        way.Find(Map((Vector3.Zero, 1, [(1, 0)]), (new(100, 0, 0), 1, [(2, 0)]), (new(100, 0, 100), 1, [])), Vector3.Zero, goal, RoadWay.Against);
        var ahead = way.Ahead(new(x, 0, z), goal, MathF.Abs(z) + 20)!.Value;
        Assert.InRange(Vector3.Distance(ahead, new(aheadX, 0, aheadZ)), 0, 4.1f);
    }

    /// <summary>Where a way begins with two pieces that have no length, the game stood still for good.</summary>
    [Fact]
    public void PiecesWithoutALengthLeadOnLikeTheNextOne()
    {
        var way = new RoadWay();
        way.Find(Map((Vector3.Zero, 3, [(1, 0)]), (Vector3.Zero, 3, [(0, 0), (2, 0)]), (new(0, 0, 100), 3, [(1, 0), (3, 0), (4, 0)]), (new(100, 0, 100), 1, [(2, 0)]),
            (new(0, 0, 200), 1, [(2, 0)])),
            Vector3.Zero, new(100, 0, 100), RoadWay.Against);
        Assert.Equal(90, way.NextTurn(Vector3.Zero)!.Value.Turn, tolerance: 0.1f);
    }

    /// <summary>Round a wide crossing the road bends in short pieces. "Left in 0 m" stood where they begin, and led into the harbour.</summary>
    [Fact]
    public void ATurnIsAsFarAsTheMiddleOfItsCrossing()
    {
        var way = new RoadWay();
        way.Find(Map((Vector3.Zero, 1, [(1, 0)]), (new(0, 0, 100), 3, [(0, 0), (2, 0), (5, 0)]), (new(3, 0, 110), 3, [(1, 0), (3, 0)]), (new(10, 0, 117), 3, [(2, 0), (4, 0)]),
            (new(100, 0, 120), 1, [(3, 0)]), (new(0, 0, 200), 1, [(1, 0)])), Vector3.Zero, new(100, 0, 120), RoadWay.Against);
        Assert.InRange(way.NextTurn(Vector3.Zero)!.Value.Away, 107, 113);
    }

    /// <summary>From the left to a crossing, and there to the right. Shortly before it that is the nearest point of the map.</summary>
    [Theory]
    [InlineData(30, 100, 110, 100f), InlineData(70, 100, 110, 100f), InlineData(92, 100, 110, 100f)]
    [InlineData(30, 130, 5, null)]          // beside the street: nobody turns off
    [InlineData(30, 200, 90, null)]         // where it only bends nobody has to choose
    public void TurnsAreToldUntilHeIsThere(float x, float goalX, float goalZ, float? expected)
    {
        var map = Map((Vector3.Zero, 1, [(1, 0)]), (new(100, 0, 0), 1, [(0, 0), (2, 0), (3, 0)]), (new(100, 0, 100), 1, [(1, 0)]), (new(200, 0, 0), 1, [(1, 0), (4, 0)]),
            (new(200, 0, 100), 1, [(3, 0)]));
        var (way, here) = (new RoadWay(), new Vector3(x, 0, 4));
        way.Find(map, here, new(goalX, 0, goalZ), RoadWay.Against);
        var told = way.NextTurn(here);
        Assert.Equal(expected != null, told != null);
        if (told is not var (turn, away, _)) return;
        Assert.Equal(-90, turn, tolerance: 0.1f);
        Assert.Equal(expected!.Value - x, away, tolerance: 0.1f);
        Assert.Equal(away + 30, way.NextTurn(here with { Z = -40 })!.Value.Away, tolerance: 0.1f);         // far beside the road he has to get there first
    }
}
