using Game.Vehicle;
using RooftopRedline.Content;
using RooftopRedline.Engine.Ui;

namespace Game.Cars.Tests;

/// <summary>The map, the line below it and the signs lead whoever drives.</summary>
public sealed class GuidanceTests : FreeDriving
{
    /// <summary>Against the drive's own mark the arrow pointed through the houses, and nothing told when to turn.</summary>
    [Fact]
    public void TheWayToHisMarkTellsOfTheNextTurn()
    {
        using var play = Open("Freeroam");
        var mark = play.Find<Game.MiniMap2.MiniMap>().UserMark;
        (mark.Transform.Position, mark.IsOn) = (new(-80, 0, -180), true);
        var told = new HashSet<string>();
        foreach (var road in play.FindAll<RestartCarPositions>()[0].restartPositions)
        {
            Body.Transform.Place(road.Position + Vector3.UnitY * 0.3f, road.Rotation);
            play.Advance(1.5f);
            foreach (var text in play.FindAll<Text>())
                if (text.IsActive && (text.Value.StartsWith("Left in ", StringComparison.Ordinal) || text.Value.StartsWith("Right in ", StringComparison.Ordinal))) told.Add(text.Value);
            if (told.Count > 4) break;
        }
        Assert.True(told.Count > 4 && told.All(static words => int.Parse(words.Split(' ')[2]) is >= 0 and <= 200), string.Join(", ", told));
    }

    /// <summary>It called him back for the rest of his drive, also where the next event was promised to him. Before he was there it went too early.</summary>
    [Theory, InlineData(0, true), InlineData(10, true), InlineData(20, false)]
    public void WhoeverHasDrivenPastHisMarkIsDoneWithIt(float aside, bool isDone)
    {
        using var play = Open();
        var (mark, start) = (play.Find<Game.MiniMap2.MiniMap>().UserMark, Car.Position);
        (mark.Transform.Position, mark.IsOn) = (start + Car.Right * aside, true);
        for (int ahead = -24; ahead <= 24; ahead++)
        {
            Car.Position = start + Car.Forward * ahead;
            play.Advance(1 / 60f);
            if (ahead < -5) Assert.True(mark.IsOn, $"{ahead}");
        }
        Assert.Equal(isDone, !mark.IsOn);
    }

    /// <summary>Between containers it went one row short of the diamond, and he thought that nothing lay there.</summary>
    [Fact]
    public void AMarkOnAnOldCrossStaysUntilTheDiamondIsFound()
    {
        using var play = Open();
        foreach (var piece in play.FindAll<ItemProperties>().Where(static item => item.itemType != "Money")) Saved.Set(SavedKeys.ItemFound(piece.itemType, piece.itemID), 1);
        play.Advance(1);
        var (map, diamond) = (play.Find<Game.MiniMap2.MiniMap>(), play.FindAll<DiamondProperties>()[0].Transform);
        map.Tap(diamond.Position - map.Transform.Position);
        play.Advance(0.6f);
        foreach (int aside in (int[])[14, 8, 4, 12, 20])
        {
            Car.Position = diamond.Position + Car.Right * aside;
            play.Advance(0.1f);
            Assert.Equal((true, diamond.Position), (map.UserMark.IsOn, map.UserMark.Transform.Position));
        }
        Car.Position = diamond.Position;
        play.AdvanceUntil(() => !map.UserMark.IsOn, atMost: 3);
    }

    /// <summary>Whoever had come back to the hillside where he had left the valley stayed there.</summary>
    [Fact]
    public void BackToWhereHeBeganIsWhereEverybodyBegins()
    {
        using var play = Open();
        var gate = Car.Position;
        Car.Position += Car.Forward * 40;
        play.Advance(1.5f);
        Leave(static () =>
        {
            SceneLoaderManager.sceneNameToLoad = World.Current.Scenes.Active.Name;
            World.Current.Scenes.Load("SceneLoader");
        });
        Assert.InRange(Vector3.Distance(gate, Car.Position), 20, 60);
        Leave(static () => TheManager.menuController!.Pause.RestartGameButton());
        Assert.InRange(Vector3.Distance(gate, Car.Position), 0, 5);

        void Leave(Action how)
        {
            var before = TheManager.menuController;
            how();
            play.AdvanceUntil(() => TheManager.menuController is { IsAlive: true } now && now != before, atMost: 20);
            play.Advance(0.5f);
        }
    }

    /// <summary>Whoever had marked the loop and went back to the gate, to get there from the road, had to seek it again.</summary>
    [Fact]
    public void HisMarkIsStillThereWhenHeComesBack()
    {
        using var play = Open();
        var (mark, place) = (play.Find<Game.MiniMap2.MiniMap>().UserMark, Car.Position + Car.Right * 60);
        (mark.Transform.Position, mark.IsOn) = (place, true);
        TheManager.menuController!.Pause.RestartGameButton();
        play.AdvanceUntil(() => !mark.IsAlive && play.FindAll<Game.MiniMap2.MiniMap>().Count == 1, atMost: 20);
        play.Advance(1);
        var now = play.Find<Game.MiniMap2.MiniMap>().UserMark;
        Assert.Equal((true, place), (now.IsOn, now.Transform.Position));
    }

    /// <summary>
    /// There it already told of the next one, and a stranger drove straight on. Whoever steered into a street early was sent to the other side, and whoever stood at a slant
    /// before it was told to turn round.
    /// </summary>
    [Theory, InlineData(-3, 0, true), InlineData(12, 0.9f, false), InlineData(17, 0.7f, false), InlineData(25, -0.4f, false)]
    public void AtTheCrossingWhereHeTurnsOffHeIsSentNowhereElse(float before, float turned, bool isTold)
    {
        using var play = Open("Freeroam");
        var mark = play.Find<Game.MiniMap2.MiniMap>().UserMark;
        Vector3 goal = new(-80, 0, -180);
        (mark.Transform.Position, mark.IsOn) = (goal, true);
        int crossings = 0;
        foreach (var road in play.FindAll<RestartCarPositions>()[0].restartPositions)
        {
            var way = new Game.Traffic.RoadWay();
            way.Find(Game.Traffic.TrafficManager.Instance.m_RoadMapCars!, road.Position, goal, Game.Traffic.RoadWay.Against);
            if (way.NextTurn(road.Position) is not var (turn, away, heading) || MathF.Abs(turn) is < 70 or > 110 || way.Ahead(road.Position, goal, away - before) is not { } place) continue;
            Body.Transform.Place(place + Vector3.UnitY * 0.3f, Rotations.About(Vector3.UnitY, heading - turn * (1 - turned)));
            play.Advance(1.5f);
            var (side, other) = turn < 0 ? ("Turn left", "Turn right") : ("Turn right", "Turn left");
            Assert.DoesNotContain(play.FindAll<Text>(), text => text.IsActive && text.Value == other);
            if (isTold) Assert.Contains(play.FindAll<Text>(), text => text.IsActive && text.Value == side);
            // Nor does the arrow over him tell him to turn round.
            var sign = MapWay.ToOwnMark(play.Find<Game.MiniMap2.MiniMap>())!.Sign(Car.Position)!.Value;
            Assert.InRange(Angles.Between(Car.Angles.Y, Angles.Heading(sign - Car.Position)), -95, 95);
            if (++crossings == 6) return;
        }
        Assert.Fail("Too few crossings.");
    }

    /// <summary>At full speed he was past the corner before the arrow over him bent. Whoever is slow would turn into an earlier street.</summary>
    [Theory, InlineData(30, true), InlineData(5, false)]
    public void TheFasterHeDrivesTheSoonerTheArrowBends(float pace, bool isBent)
    {
        using var play = Open("Freeroam");
        var mark = play.Find<Game.MiniMap2.MiniMap>().UserMark;
        Vector3 goal = new(-80, 0, -180);
        (mark.Transform.Position, mark.IsOn) = (goal, true);
        foreach (var road in play.FindAll<RestartCarPositions>()[0].restartPositions)
        {
            var way = new Game.Traffic.RoadWay();
            way.Find(Game.Traffic.TrafficManager.Instance.m_RoadMapCars!, road.Position, goal, Game.Traffic.RoadWay.Against);
            if (way.NextTurn(road.Position) is not (var turn, > 70 and var away, var heading) || MathF.Abs(turn) is < 70 or > 110
                || way.Ahead(road.Position, goal, away - 55) is not { } place) continue;
            Body.Transform.Place(place + Vector3.UnitY * 0.3f, Rotations.About(Vector3.UnitY, heading - turn));
            play.Advance(1.5f);
            Body.Velocity = Car.Forward * pace;
            var sign = MapWay.ToOwnMark(play.Find<Game.MiniMap2.MiniMap>())!.Sign(Car.Position)!.Value;
            Assert.Equal(isBent, MathF.Abs(Angles.Between(Car.Angles.Y, Angles.Heading(sign - Car.Position))) > 45);
            return;
        }
        Assert.Fail("No such corner.");
    }

    /// <summary>In a valley where he drove everywhere he had to turn round for what lay before him in the grass.</summary>
    [Theory, InlineData("Countryside", false), InlineData("Freeroam", true)]
    public void NobodyIsSentRoundAFieldThatHeCanCross(string place, bool isSent)
    {
        using var play = Open(place);
        var mark = play.Find<Game.MiniMap2.MiniMap>().UserMark;
        int sent = 0;
        foreach (var road in play.FindAll<RestartCarPositions>()[0].restartPositions.Take(12))
        {
            Body.Transform.Place(road.Position + Vector3.UnitY * 0.3f, Rotations.About(Vector3.UnitY, road.Angles.Y + 90));
            (mark.Transform.Position, mark.IsOn) = (Car.Position + Car.Forward * 70, true);
            play.Advance(1.2f);
            if (play.FindAll<Text>().Exists(static text => text.IsActive && text.Value is "Turn round" or "Turn left" or "Turn right")) sent++;
        }
        Assert.True(isSent == sent > 1, $"{sent}");
    }

    /// <summary>From afar it looks like the end of the road: he flew over it and fell six times.</summary>
    [Fact]
    public void WhoeverDrivesTowardsAMovingRoadHearsThatItComesBack()
    {
        using var play = Open();
        play.World.Add(new SceneObject("platform", Car.Position + Car.Forward * 60) { new PlatformMover { moveDistance = new(0, 0, 12), movingTime = 3 } });
        play.AdvanceUntil(() => play.FindAll<Text>().Exists(static text => text.IsActive && text.Value.StartsWith("A piece of this road", StringComparison.Ordinal)), atMost: 3);
    }

    [Fact]
    public void TheMapTellsOfAnEventThatIsClicked()
    {
        using var play = Open();
        play.Tap(Key.M);
        play.Advance(0.5f);
        var (run, map) = (play.FindAll<EventProperties>().Single(static run => run.eventNo == "Port0"), play.Find<Game.MiniMap2.MiniMap>());
        map.MarkOnClick(run.Transform.Position - map.Transform.Position);
        play.Advance(0.5f);
        Assert.True(TheManager.mapChallengeInfoParent!.IsActive);
        Assert.Equal((run.eventName, $"{run.winCash:N0}"), (TheManager.mapChallengeNameLabel!.Value, TheManager.mapChallengeBetLabel!.Value));
        play.World.Input.ReportMouse(play.World.Screen.ToWindow(new(400, 100)), new(1, 0));
        play.Advance(0.3f);
        Assert.False(TheManager.mapChallengeInfoParent.IsActive);
    }

    /// <summary>Nobody clicks on thirty signs to find the one that he wants.</summary>
    [Fact]
    public void TheMapNamesTheEventUnderTheMouse()
    {
        using var play = Open();
        play.Tap(Key.M);
        play.Advance(0.5f);
        var (map, screen) = (play.Find<Game.MiniMap2.MiniMap>(), play.World.Screen);
        var run = play.FindAll<EventProperties>().Where(static run => run.IsRun).MinBy(run => Vector3.Distance(run.Transform.Position, map.Transform.Position))!;
        var way = (run.Transform.Position - map.Transform.Position) * (screen.Size.Y / 2 / map.OrthographicSize);
        play.World.Input.ReportMouse(screen.ToWindow(screen.Size / 2 + new Vector2(way.X, way.Z)), new(1, 0));
        play.Advance(0.3f);
        Assert.Equal((true, run.eventName), (TheManager.mapChallengeInfoParent!.IsActive, TheManager.mapChallengeNameLabel!.Value));
        play.World.Input.ReportMouse(Vector2.Zero, new(1, 0));
        play.Advance(0.3f);
        Assert.False(TheManager.mapChallengeInfoParent.IsActive);
    }

    /// <summary>The name of the event beside him hid the streets, and himself.</summary>
    [Fact]
    public void WhoeverOpensTheMapByKeySeesWhereHeIs()
    {
        using var play = Open();
        var ring = play.FindAll<EventProperties>().First(static it => it.IsRun).Transform;
        Car.Place(ring.Position + Vector3.UnitY * 0.2f - ring.Forward * 12, ring.Rotation);
        play.Advance(0.5f);
        play.Tap(Key.M);
        play.Advance(0.5f);
        Assert.True(play.Find<Game.MiniMap2.MiniMap>().IsFullScreen);
        Assert.False(TheManager.mapChallengeInfoParent!.IsActive);
    }

    /// <summary>Their signs overlap, and the player's mark lies where the event is.</summary>
    [Fact]
    public void OfNeighboursOnTheMapTheOneUnderThePointerAnswers()
    {
        using var play = Open();
        var runs = play.FindAll<EventProperties>().Where(static it => it.IsRun).Take(2).ToArray();
        runs[1].Object.Parent!.Transform.Position = runs[0].Object.Parent!.Transform.Position + Vector3.UnitX * 25;
        play.Tap(Key.M);
        play.Advance(0.5f);
        var map = play.Find<Game.MiniMap2.MiniMap>();
        foreach (var run in runs)
        {
            map.UserMark.IsOn = false;
            map.Tap(run.Transform.Position + new Vector3(4, 0, 4) - map.Transform.Position);
            Assert.Equal(run.eventName, TheManager.mapChallengeNameLabel!.Value);
            Assert.InRange(Vector3.Distance(map.UserMark.Transform.Position, run.Transform.Position), 0, 1);
        }
    }

    /// <summary>Whoever drives in his lane from event to event: each turn that he is told of comes nearer with every metre until he takes it.</summary>
    [Fact]
    public void NoTurnIsToldThatIsNotThere()
    {
        using var play = Open("Freeroam");
        var map = Game.Traffic.TrafficManager.Instance.m_RoadMapCars!;
        var rings = new List<Vector3>();
        foreach (var starter in TheManager.menuController.gpm.eventsParent.Children)
            if (starter.FindBelow<EventProperties>() is { IsRun: true }) rings.Add(starter.Transform.Position);
        foreach (var from in rings)
            foreach (var goal in rings)
            {
                var (way, here, searched, told) = (new Game.Traffic.RoadWay(), from, new Vector3(float.PositiveInfinity), (Turn: 0f, Away: 0f));
                while (Vector3.Distance(here, goal) > 25)
                {
                    if (!(Vector3.Distance(here, searched) < 8)) way.Find(map, searched = here, goal, Game.Traffic.RoadWay.Against);
                    var next = way.NextTurn(here);
                    if (told.Away is > 12 and < 150)
                        Assert.True(next is var (turn, away, _) && turn * told.Turn > 0 && MathF.Abs(away - told.Away) < 14, $"{from:0} to {goal:0}: {told:0} became {next:0} at {here:0}");
                    told = next is var (degrees, metres, _) ? (degrees, metres) : default;
                    var ahead = way.Ahead(here, goal, 14) ?? goal;
                    var along = (ahead - here).Normalized;
                    here += (ahead + new Vector3(along.Z, 0, -along.X) * 4 - here).Normalized * 3;
                }
            }
    }

    /// <summary>
    /// "Turn round" stood there in crossings, on the pavement beside the right street and behind a turn that he had missed, though the street before him
    /// led there as well.
    /// </summary>
    [Theory, InlineData("Freeroam"), InlineData("HarbourNight"), InlineData("Countryside")]
    public void NobodyIsTurnedRoundWhoCanDriveOn(string scene)
    {
        using var play = Open(scene);
        var map = scene == "Freeroam" ? Game.Traffic.TrafficManager.Instance.m_RoadMapCars! : MapWay.RoadsOfDrive!;
        var goals = play.FindAll<EventProperties>().Where(static it => it.IsRun).Select(static it => it.Transform.Position).ToArray();
        var needless = new List<string>();
        int tried = 0, turned = 0;
        for (int i = 0; i < map.Count; i++)
            foreach (var link in map.Item(i).links)
            {
                var (from, to) = (map.Item(i).Point, map.Item(link.index).Point);
                var street = (to - from).Level.Normalized;
                if (Vector3.Distance(from, to) < 12) continue;
                foreach (float along in (float[])[6, 12])
                    foreach (float aside in (float[])[3, 9, -9])
                        foreach (float slant in (float[])[0, 35, -35])
                        {
                            var goal = goals[tried++ % goals.Length];
                            var here = from + street * along + new Vector3(street.Z, 0, -street.X) * aside;
                            if (Vector3.Distance(here, goal) < 80 || Vector3.Distance(to, goal) < 80) continue;
                            var way = new Game.Traffic.RoadWay();
                            for (int before = 40; before > 0; before -= 8) way.Find(map, here - street * before, goal, against: 1, street);
                            if (!LeadsBack(way, here, Vector3.Transform(street, Rotations.About(Vector3.UnitY, slant)))) continue;
                            turned++;
                            var on = new Game.Traffic.RoadWay();
                            if (LeadsBack(on, to, street) || on.Ahead(to, goal, 30) is not { } beyond || Vector3.Dot(beyond - to, street) < 0) continue;
                            if (Vector3.Distance(here, to) + on.Rest(to, goal) < way.Rest(here, goal) + 50) needless.Add($"{here:0} {street:0.0} {slant} to {goal:0}");

                            bool LeadsBack(Game.Traffic.RoadWay way, Vector3 here, Vector3 facing)
                            {
                                way.Find(map, here, goal, against: 1, facing);
                                return way.LeadsBack(here, goal, 22, facing);
                            }
                        }
            }
        Assert.True(turned > 100 && needless.Count < tried / 500, $"{needless.Count} of {turned}: {string.Join("\n", needless.Take(20))}");
    }

    /// <summary>Both ways to it were about equally long, and each time he was told to turn round.</summary>
    [Fact]
    public void WhoeverHasTurnedRoundGoesOn()
    {
        using var play = Open("Freeroam");
        var map = Game.Traffic.TrafficManager.Instance.m_RoadMapCars!;
        var rings = play.FindAll<EventProperties>().Where(static it => it.IsRun).Select(static it => it.Transform.Position).ToArray();
        int turns = 0;
        foreach (var road in play.FindAll<RestartCarPositions>()[0].restartPositions)
            foreach (var goal in rings)
            {
                if (Vector3.Distance(road.Position, goal) < 60) continue;
                var way = new Game.Traffic.RoadWay();
                if (!LeadsBack(road.Position, road.Forward)) continue;
                turns++;
                Assert.False(LeadsBack(road.Position - road.Forward * 15, -road.Forward), $"{road.Position:0} to {goal:0}");

                bool LeadsBack(Vector3 here, Vector3 facing)
                {
                    way.Find(map, here, goal, Game.Traffic.RoadWay.Against, facing);
                    return way.Ahead(here, goal, 22) is { } ahead && Vector3.Dot((ahead - here).Level.Normalized, facing) < -0.5f;
                }
            }
        Assert.True(turns > 20, $"{turns}");
    }

    /// <summary>It is old as soon as he has turned, also on the spot: an event had put him there, and he was told to turn round once more.</summary>
    [Fact]
    public void WhoeverIsTurnedRoundIsShownTheWayAhead()
    {
        using var play = Open("Freeroam");
        var map = play.Find<Game.MiniMap2.MiniMap>();
        Vector3 place = new(-147, 2.7f, -112);
        (map.UserMark.Transform.Position, map.UserMark.IsOn) = (new(-259, 2, -147), true);
        foreach (float heading in (float[])[90, 270])
        {
            Car.Place(place, Rotations.About(Vector3.UnitY, heading));
            play.Advance(1.5f);
        }
        Assert.False(MapWay.ToOwnMark(map)!.LeadsBack(Car.Position));
    }

    /// <summary>"Right in 20 m" stood there in front of a crossing that he had his back to, and "Left in 0 m" once he was put back on a straight road.</summary>
    [Theory]
    [InlineData("Freeroam", -17, -55, -17, -55, 180, 398, -270, "Turn round")]
    [InlineData("HarbourNight", -60, 138, -60, 138, 270, 140, -103, "Turn round")]
    [InlineData("Countryside", -103, 74, -103, 74, 24, -79, 11, "Turn round")]
    [InlineData("HarbourNight", 57, 57, 25, 57, 90, 76, -116, "Right in 30 m")]
    public void WhereHeStandsHeIsToldWhatHeCanDoNext(string scene, float fromX, float fromZ, float x, float z, float heading, float goalX, float goalZ, string expected)
    {
        using var play = Open(scene);
        var mark = play.Find<Game.MiniMap2.MiniMap>().UserMark;
        (mark.Transform.Position, mark.IsOn) = (new(goalX, 2, goalZ), true);
        foreach (Vector3 place in (Vector3[])[new(fromX, 0, fromZ), new(x, 0, z)])
        {
            Assert.True(play.World.Physics.Queries.Ray(place + Vector3.UnitY * 60, -Vector3.UnitY, 80, out var ground, Layers.Ground, withTriggers: false));
            Car.Place(ground.Point + Vector3.UnitY * 0.3f, Rotations.About(Vector3.UnitY, heading));
            play.Advance(1.2f);
        }
        string[] turns = ["Turn ", "Left in ", "Right in "];
        Assert.StartsWith(expected, play.FindAll<Text>().Single(text => text.IsActive && Array.Exists(turns, turn => text.Value.StartsWith(turn, StringComparison.Ordinal))).Value);
    }

    /// <summary>At the end of the quay it pointed straight on, into the sea.</summary>
    [Theory, InlineData(-110, 60, 270, -60), InlineData(-141, 30, 0, 60)]
    public void BeforeABendTheArrowPointsRoundIt(float x, float z, float heading, float expected)
    {
        using var play = Open();
        var map = play.Find<Game.MiniMap2.MiniMap>();
        (map.UserMark.Transform.Position, map.UserMark.IsOn) = (heading == 0 ? new(-20, 2.4f, 60) : new(-141, 2.4f, -60), true);
        Car.Place(new(x, 2.7f, z), Rotations.About(Vector3.UnitY, heading));
        play.Advance(1.5f);
        Assert.Equal(expected, Angles.Between(heading, Angles.Heading(MapWay.ToOwnMark(map)!.Sign(Car.Position)!.Value - Car.Position)), tolerance: 30);
    }

    /// <summary>Drifts may begin on gravel or on a wide place.</summary>
    [Theory, InlineData("Freeroam", "3"), InlineData("HarbourNight", "Port4")]
    public void WhereNoStreetIsHeLooksOnToo(string scene, string drift)
    {
        using var play = Open(scene);
        Saved.Set(SavedKeys.Cash, 10_000);
        var run = play.FindAll<EventProperties>().Single(it => it.eventType == EventTypes.DriftExtreme && it.eventNo == drift);
        Car.Place(run.Transform.Position + Vector3.UnitY * 0.2f, run.Transform.Rotation);
        play.AdvanceUntil(() => Drive.eventProperties == run && Drive.Offer.eventTriggerParent.IsShown, atMost: 3);
        Drive.Offer.ActivateAcceptBetParent();
        Drive.Start.StartEvent();
        play.AdvanceUntil(() => Drive.Run.IsEventRunning, atMost: 6);
        Drive.Result.CancelEvent();
        play.Advance(1.5f);
        Assert.InRange(MapWay.ToQuest(play.Find<Game.MiniMap2.MiniMap>())!.Aside(Car.Position), -45, 45);
    }

    /// <summary>After nearly each event he stood with his back to the next one, and his own mark was gone if the run had led past it.</summary>
    [Fact]
    public void AfterARunHisWayLeadsOnAndHisMarkIsStillThere()
    {
        using var play = Open("Freeroam");
        Saved.Set(SavedKeys.Cash, 10_000);
        var map = play.Find<Game.MiniMap2.MiniMap>();
        var back = new List<string>();
        int runs = 0;
        foreach (var run in play.FindAll<EventProperties>().Where(static it => it.IsRun).ToArray())
            foreach (bool hasMark in (bool[])[false, true])
            {
                Car.Place(run.Transform.Position + Vector3.UnitY * 0.2f, run.Transform.Rotation);
                play.AdvanceUntil(() => Drive.eventProperties == run && Drive.Offer.eventTriggerParent.IsShown, atMost: 3);
                Drive.Offer.ActivateAcceptBetParent();
                Drive.Start.StartEvent();
                play.Advance(1);
                var road = play.FindAll<RestartCarPositions>()[0].restartPositions[runs++ * 7 % play.FindAll<RestartCarPositions>()[0].restartPositions.Length];
                (map.UserMark.Transform.Position, map.UserMark.IsOn) = (road.Position, hasMark);
                Car.Place(road.Position + Vector3.UnitY * 0.2f, road.Rotation);
                play.Advance(0.2f);
                Car.Place(road.Position + road.Forward * 30 + Vector3.UnitY * 0.2f, road.Rotation);
                play.Advance(0.2f);
                Drive.Result.CancelEvent();
                play.Advance(0.7f);
                Assert.Equal(hasMark, map.UserMark.IsOn);
                var way = hasMark ? MapWay.ToOwnMark(map) : MapWay.ToQuest(map);
                // In a one-way street he has to look where it leads.
                bool mayTurn = Enumerable.Range(-16, 33).Any(static aside => RoadCar.IsWithTraffic!(Car.Position + Car.Right * aside, -Car.Forward));
                if (mayTurn && way!.Street(Car.Position) != null && way.LeadsBack(Car.Position)) back.Add($"{run.eventName}, {hasMark}: {Car.Position:0}");
                map.UserMark.IsOn = false;
            }
        Assert.True(back.Count <= 0, $"{back.Count} of {runs}: {string.Join("\n", back)}");
    }

    /// <summary>A beginner is shown a parkour first, also when the garage had put him into the ring of a time trial.</summary>
    [Fact]
    public void WhoeverStandsInARingIsntSentElsewhere()
    {
        using var play = PlaySession.Open("Freeroam");
        play.Advance(1);
        var ring = play.FindAll<EventProperties>().First(static it => it.eventType == EventTypes.TimeTrial).Transform;
        var car = TheManager.carObject.Transform;
        Assert.NotEqual(ring, MapWay.NextOfDrive);
        car.Place(ring.Position + Vector3.UnitY * 0.2f, ring.Rotation);
        play.Advance(1);
        Assert.Equal(ring, MapWay.NextOfDrive);
        car.Object.Get<Body>().Velocity = car.Forward * 8;
        play.Advance(0.6f);
        Assert.NotEqual(ring, MapWay.NextOfDrive);
    }
}
