namespace Game.Cars.Tests;

public class CourseTests
{
    const string Trial = """
        {"Level": 0, "eventType": "TimeTrial", "eventNo": "0", "eventName": "Short", "winCash": 100, "time": 9, "Start": [0, 0, 0],
        "Checkpoints": [[0, 0, 9]]}
        """;

    [Fact]
    public void EveryEventOfEveryMapCanBeDriven()
    {
        using var play = PlaySession.Open(static () => []);
        var all = CourseEvents.All;
        Assert.DoesNotContain(play.Log, static line => line.Level == LogLevel.Error);
        Assert.Equal(["Bay", "Port", "Countryside"], all.Select(static it => it.Map).Distinct());
        foreach (var it in all)
        {
            string path = EventTypes.StarterPath(it.Level, it.eventType, it.eventNo);
            Assert.NotNull(play.World.Assets.Get<Template>(path).Prototype.FindBelow<EventProperties>(alsoInactive: true));
            if (it.eventType == EventTypes.SpeedCamera) continue;
            var course = play.World.Assets.Get<Template>(EventTypes.CoursePath(it.Level, it.eventType, it.eventNo)).Prototype;
            Assert.Equal(it.Checkpoints.Length, course.Get<CheckPointKeeper>().checkpoints.Count);
        }
    }

    /// <summary>The second round cost more and paid more, and gave more time for the same way.</summary>
    [Fact]
    public void EachRoundOfATrialLeavesLessTimeToSpareThanTheOneBefore()
    {
        using var play = PlaySession.Open(static () => []);
        foreach (var trial in CourseEvents.All.Where(static it => it.eventType == EventTypes.TimeTrial).GroupBy(static it => it.eventNo))
        {
            var rounds = trial.OrderBy(static it => it.Level).ToArray();
            for (int i = 1; i < rounds.Length; i++)
                Assert.True(rounds[i].time / rounds[i].Seconds < rounds[i - 1].time / rounds[i - 1].Seconds, $"{rounds[i].eventName}, round {i + 1}");
        }
    }

    /// <summary>Land is told by its colours. Whoever mixes a new green reads here that nothing grows there any more.</summary>
    [Theory]
    [InlineData("Courses/Countryside/ground", GroundPattern.Grass, GroundPattern.Sand, GroundPattern.Crops)]
    [InlineData("Courses/Port/ground", GroundPattern.LargeSlabs, GroundPattern.Asphalt)]
    [InlineData("Circuit/land_82", GroundPattern.Grass)]
    public void LandLooksLikeWhatItIs(string model, params GroundPattern[] wanted)
    {
        using var play = PlaySession.Open(static () => []);
        HashSet<GroundPattern> found = [];
        play.World.Assets.Get<Mesh>(model).Covered(colour =>
        {
            found.Add(GroundCover.Find(colour));
            return GroundPattern.None;
        });
        Assert.Superset(wanted.ToHashSet(), found);
    }

    /// <summary>The valley's river ran as high again as it should, over bridge, ford and cars.</summary>
    [Theory, InlineData("HarbourNight", "Port"), InlineData("Countryside", "Countryside")]
    public void WaterIsSeenWhereItIs(string scene, string folder)
    {
        using var play = PlaySession.Open(scene);
        var sea = play.Find<Water>();
        Assert.Equal(DrivePlace.Read(folder).Water!.Level, sea.Transform.Position.Y + sea.Surface!.Bounds.High.Y, 0.01f);
    }

    /// <summary>From any road of a map to any other one, by roads.</summary>
    [Fact]
    public void TheMapKnowsAWayEverywhere()
    {
        using var play = PlaySession.Open(static () => []);
        foreach (var map in (DriveMap[])[DriveMap.Port, DriveMap.Countryside])
        {
            var roads = TrialRoads.Find(map);
            var reached = new HashSet<int>();
            Go(0);
            Assert.Empty(Enumerable.Range(0, roads.Count).Except(reached).Select(i => roads.Item(i).Point));

            void Go(int at)
            {
                if (!reached.Add(at)) return;
                foreach (var link in roads.Item(at).links) Go(link.index);
            }
        }
    }

    /// <summary>Whoever writes an event reads what is wrong, and on which line; the others still count.</summary>
    [Theory]
    [InlineData("\"time\": 9", "\"time\": 0", "TimeTrial 0, level 0 needs a time")]
    [InlineData("\"time\": 9", "\"tiem\": 9", "tiem")]
    [InlineData("\"time\": 9", "\"time\": soon", "")]
    [InlineData("[0, 0, 9]", "", "has no gate")]
    [InlineData("[0, 0, 9]", "[0, 9]", "three numbers")]
    [InlineData("\"Level\": 0", "\"Level\": 2", "the level before it is missing")]
    [InlineData("\"winCash\": 100", "\"loseCash\": 10, \"winCash\": 100", "stake of beginners")]
    [InlineData("\"time\": 9", "\"time\": 9, \"Pieces\": [{\"Piece\": \"rmap\", \"At\": [0, 0, 0]}]", "rmap")]
    [InlineData("TimeTrial", "Timetrial", "nobody knows")]
    public void AFaultIsToldWithItsLine(string sound, string faulty, string words)
    {
        string list = $"{{\n  \"Events\": [\n    {OneLine(Trial.Replace("\"0\"", "\"1\""))},\n    {OneLine(Trial.Replace(sound, faulty))}\n  ]\n}}";
        var complaints = new List<string>();
        var read = CourseEvents.Read(path => path == "Courses/events" ? list : "{\"Events\": []}", static piece => piece == "deck", complaints.Add);
        string complaint = Assert.Single(complaints);
        Assert.StartsWith("assets/Courses/events.json, line 4: ", complaint);
        Assert.Contains(words, complaint);
        Assert.Equal("1", Assert.Single(read).eventNo);
    }

    static string OneLine(string text) => text.ReplaceLineEndings(" ");
}
