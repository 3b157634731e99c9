/*
 * Plays the metro from the steps down to the map and up again, and checks what a ride does to the
 * police. The hero is teleported to a station, often through StandBefore, and then goes by keys,
 * while InMetro, CurrentMetro and TerminusMetro of the MetroManager tell how far he has come.
 * Below, the game is paused; a ride needs a station clicked on the map before Enter, whereas
 * Escape brings him up where he went down. Both ways take time, so the tests advance until a flag
 * changes and a little longer before they check. The shape of the stairs is measured with sweeps
 * against the ground, and the loss of stars with a manager on a bare stage.
 */
namespace Game.Tests;

public sealed class MetroTests
{
    /// <summary>
    /// Shares its name with the type Metro: in a declaration the name means the type, in an
    /// expression such as Metro.Metros the manager. It is looked up at each use, since each test
    /// opens a world of its own.
    /// </summary>
    static MetroManager Metro => MetroManager.Instance;
    static Player Hero => PlayerManager.Instance.Player;

    /// <summary>From each station to each other one, there by keys and back up the stairs of the last; and once as a robot.</summary>
    [Fact]
    public void TheTrainGoesEverywhere()
    {
        // The fixed seed lets what is left to chance run alike each time.
        using var play = PlaySession.Open("Game", seed: 5);
        play.Advance(1);
        var stations = Metro.Metros.ToArray();
        // Three stations make six rides, as the loops leave out those from a station to itself.
        Assert.Equal(3, stations.Length);
        GoDown(stations[0]);
        play.Tap(Key.Escape);                                   // he has changed his mind
        ComeUp(stations[0]);
        foreach (var from in stations)
            foreach (var to in stations)
                if (from != to) Ride(from, to);
        HeroStage.BecomeRobot(play);
        Ride(stations[0], stations[1]);
        Assert.DoesNotContain(play.Log, static line => line.Level == LogLevel.Error);

        // Expects him on the street. The click alone sets the terminus and leaves him paused at
        // the map; Enter then starts the ride.
        void Ride(Metro from, Metro to)
        {
            GoDown(from);
            play.Click($"UI/Canvas/Metro/Line/{to.Object.Name}");
            Assert.Equal((to, from, true), (Metro.TerminusMetro, Metro.CurrentMetro, GameplayUtils.OnPause));
            play.Tap(Key.Enter);
            ComeUp(to);
        }

        void GoDown(Metro station)
        {
            StandBefore(station, looksDown: true);
            // Time for the station to notice him and become the current one, without which the key
            // would lead nowhere.
            play.Advance(0.7f);
            Assert.Same(station, Metro.CurrentMetro);
            // While a car passes the key means that.
            play.AdvanceUntil(static () => PlayerInteractionsManager.Instance.GetInMetroButton is { IsActive: true }, atMost: 10);
            play.Tap(Key.E);
            // The pause is the sign that he has arrived below; the half second after it lets the
            // map open before it is clicked.
            play.AdvanceUntil(static () => GameplayUtils.OnPause, atMost: 8);
            play.Advance(0.5f);
        }

        // Serves a ride and a change of mind alike. Whichever way he came, the terminus must be
        // cleared, the first panel be back and the hero stand within 1 of the station's entry
        // point.
        void ComeUp(Metro station)
        {
            play.AdvanceUntil(static () => !Metro.InMetro, atMost: 10);
            play.Advance(0.2f);
            Assert.Equal((null, false, UIGame.Instance.PanelManager.FirstOpen),
                (Metro.TerminusMetro, GameplayUtils.OnPause, UIGame.Instance.PanelManager.GetCurrentPanel()));
            Assert.InRange(Vector3.Distance(Hero.Transform.Position, station.EnterPoint.Position), 0, 1);
            Assert.True(Hero.IsOn && !MiniMap.Instance!.IsFullScreen);
        }
    }

    /// <summary>He was led straight down again, since the view still went to the stairs.</summary>
    [Fact]
    public void WhoComesUpWalksOnIntoTheStreet()
    {
        using var play = PlaySession.Open("Game", seed: 5);
        play.Advance(1);
        foreach (var station in Metro.Metros)
        {
            StandBefore(station, looksDown: true);
            play.Advance(1.5f);
            // No other key is pressed: walking towards the stairs is enough to be taken down.
            play.Hold(Key.W);
            play.AdvanceUntil(static () => GameplayUtils.OnPause, atMost: 12);
            play.Release(Key.W);
            play.Advance(0.5f);
            play.Tap(Key.Escape);
            play.Advance(0.5f);
            // Held while he is still on his way up, so he walks on the moment he is free, which is
            // when he could be led down again.
            play.Hold(Key.W);
            play.AdvanceUntil(static () => !Metro.InMetro, atMost: 10);
            play.Advance(3);
            play.Release(Key.W);
            Assert.False(Metro.InMetro, station.Object.Name);
            // Measured along the entry point's forward, which leads away from the stairs: at least
            // 4 into the street, where a negative value would mean back towards the steps.
            Assert.InRange(Vector3.Dot(Hero.Transform.Position - station.EnterPoint.Position, station.EnterPoint.Forward), 4, 30);
        }
    }

    /// <summary>
    /// The entry point faces the street, so 180 degrees turn him to the stairs and 0 turns his back
    /// to them.
    /// </summary>
    static void StandBefore(Metro station, bool looksDown)
    {
        var exit = station.EnterPoint;
        PlayerInteractionsManager.Instance.TeleportPlayerToPosition(exit.Position, exit.Rotation * Rotations.About(Vector3.UnitY, looksDown ? 180 : 0));
    }

    /// <summary>He wanted the motorbike across the pavement, pressed a little too early, and rode away below.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void WhoeverTurnsHisBackToTheStairsDoesntTakeThem(bool looksDown)
    {
        using var play = PlaySession.Open("Game", seed: 5);
        play.Advance(1);
        StandBefore(Metro.Metros[0], looksDown);
        play.Advance(0.7f);
        // The key E also gets him into a vehicle, so the test waits until that button is off and
        // the key can't mean a passing car.
        play.AdvanceUntil(static () => PlayerInteractionsManager.Instance.GetInVehicleButton is { IsOn: false }, atMost: 10);
        play.Tap(Key.E);
        play.Advance(0.5f);
        Assert.Equal(looksDown, Metro.InMetro);
    }

    /// <summary>Half a step farther on, beside a lamp, the word was gone, and he had to go back for it.</summary>
    [Fact]
    public void ItAnswersAllAlongTheSteps()
    {
        using var play = PlaySession.Open("Game", seed: 5);
        play.Advance(1);
        var (station, ways) = (Metro.Metros[0].Transform, play.Find<HeroButtons>().Ways);
        // Places in the station's own directions, how far aside and how far ahead: the middle of
        // the steps first, then along both sides.
        foreach (var (aside, ahead) in ((float, float)[])[(0, 5.5f), (2.4f, 5), (2.4f, 3), (2.4f, 1), (-2.4f, 2)])
        {
            PlayerInteractionsManager.Instance.TeleportPlayerToPosition(station.ToWorld(new(aside, 0.3f, ahead)), station.Rotation * Rotations.About(Vector3.UnitY, 180));
            play.Advance(1);
            // Turns the camera the way he faces, so that the place is what decides and not where
            // the view happened to point.
            CameraManager.Instance.CutTo(station.Rotation * Rotations.About(Vector3.UnitY, 180));
            play.Advance(0.2f);
            Assert.True(ways.IsShown, $"{aside} {ahead}");
        }
    }

    /// <summary>He flowed over the low wall behind them where something stood beside it, and was shown the map.</summary>
    [Theory]
    [InlineData(0, false)]
    [InlineData(1.2f, false)]
    [InlineData(1.2f, true)]
    public void WhoeverRunsAcrossTheStairsGoesRoundThem(float aside, bool sprints)
    {
        using var play = PlaySession.Open("Game", seed: 5);
        play.Advance(1);
        foreach (var station in Metro.Metros)
        {
            var way = station.Transform;
            // Starts 10 behind the stairs and a little above the ground, looking straight across
            // them, at their middle or 1.2 beside it.
            PlayerInteractionsManager.Instance.TeleportPlayerToPosition(way.Position - way.Forward * 10 + way.Right * aside + Vector3.UnitY, way.Rotation);
            play.Advance(0.5f);
            CameraManager.Instance.CutTo(way.Rotation);
            play.Hold(Key.W);
            play.Press(Key.LeftShift, sprints);
            play.Advance(5);
            play.Release(Key.W);
            Assert.False(Metro.InMetro, station.Object.Name);
            // He set out at -10, so 3 or more means that he got past the stairs and wasn't held up
            // by them.
            Assert.InRange(Vector3.Dot(Hero.Transform.Position - way.Position, way.Forward), 3, 40);
        }
    }

    /// <summary>Whoever leapt into a corner hung there on the pavement's edge, and ran on the spot.</summary>
    [Fact]
    public void NothingHoldsHimAboveTheStairs()
    {
        // Radius of the ball that is swept in place of his feet.
        const float radius = 0.29f;
        using var play = PlaySession.Open("Game", seed: 5);
        play.Advance(1);
        var exit = Metro.Metros.First(static station => station.Object.Name == "Saffron Square").EnterPoint;
        foreach (int side in (int[])[-1, 1])
        {
            var soles = exit.Position - exit.Forward * 6.5f + Vector3.UnitY * 0.6f;
            // Pushes the ball against the side wall and then the back wall, stopping 0.01 short of
            // each, so that it ends up in the corner. The first move has to be done before the
            // second is measured.
            foreach (var wall in (Vector3[])[exit.Right * side, -exit.Forward]) soles += wall * (Fall(soles, wall, 5) - 0.01f);
            // Fall returns the whole length when nothing is hit, so exactly 2 means that no edge
            // is below him.
            Assert.Equal(2, Fall(soles, -Vector3.UnitY, 2));
        }

        float Fall(Vector3 from, Vector3 way, float length)
            => play.World.Physics.Queries.Sweep(from, radius, way, length, out var hit, Layers.Ground, withTriggers: false) ? hit.Distance : length;
    }

    /// <summary>Whoever is only wanted a little is lost from sight. Friends count like foes.</summary>
    [Theory]
    [InlineData(-5, -1, 2)]
    [InlineData(-6, -6, 0)]
    [InlineData(-2, 2, 1)]
    [InlineData(-1.5f, -1.5f, 0)]
    [InlineData(3, 7, 1)]
    public void ThePoliceLosesHisTrack(float before, float after, int stars)
    {
        var metro = new MetroManager();
        using var stage = new HeroStage(things: () => [new("Metro") { metro }]);
        var factions = FactionsManager.Instance;
        // The call adds to the relation, so the difference to the present value is passed to
        // arrive at exactly the wanted one.
        factions.ChangePlayerRelations(Faction.Police, before - factions.GetPlayerRelationsValue(Faction.Police));
        metro.ChangePoliceRelationOnEnter();
        // Where the ride helps, the relation rises by 4: -5 becomes -1 and two stars go. At -6 he
        // is wanted too much and at -1.5 too little, so nothing changes.
        Assert.Equal((after, stars), (factions.GetPlayerRelationsValue(Faction.Police), metro.StarsLost));
    }

    /// <summary>With more stars they still look for him, but not where he comes up, unless somebody hears of him there.</summary>
    [Fact]
    public void NoPoliceWaitsAtTheNextStation()
    {
        using var play = PlaySession.Open("Game");
        play.Advance(1);
        // Worse than the -6 that a ride no longer mends, so he is still wanted when he comes up.
        FactionsManager.Instance.ChangePlayerRelations(Faction.Police, -8);
        play.AdvanceUntil(() => play.FindAll<Autopilot>().Count > 0, atMost: 40);
        (Metro.CurrentMetro, Metro.TerminusMetro) = (Metro.Metros[0], Metro.Metros[^1]);
        // Stands in for stairs and map: both stations and this flag have to be set before the
        // train is taken.
        Metro.InMetro = true;
        Metro.TakeTheSubway();
        play.AdvanceUntil(static () => !Metro.InMetro, atMost: 20);
        // Checked once a second for ten seconds, since a car might also turn up late.
        for (int second = 0; second < 10; second++)
        {
            play.Advance(1);
            Assert.DoesNotContain(play.FindAll<Autopilot>(), static pilot => Vector3.Distance(pilot.Transform.Position, Hero.Transform.Position) < 80);
        }
        FactionsManager.Instance.CommitedACrime();
        play.AdvanceUntil(() => play.FindAll<Autopilot>().Count > 0, atMost: 40);
    }
}
