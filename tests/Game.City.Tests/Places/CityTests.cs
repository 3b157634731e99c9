namespace Game.Tests;

/// <summary>The city without its people: whether one gets about in it.</summary>
public class CityTests
{
    const float OnPavement = 0.35f;                     // metres by which a marked place may lie above or below the ground

    [Fact]
    public void WhoeverWalksArrivesAndLandmarksStandOnTheGround()
    {
        using var play = PlaySession.Open(new Scene("City", CityObjects.Build));
        foreach (var landmark in play.Find<City>().Landmarks)
        {
            Assert.InRange(HeightAbove(landmark.Foot), -OnPavement, OnPavement);
            Assert.InRange(HeightAbove(landmark.Car), -OnPavement, OnPavement);
        }
        Assert.True(HeightAbove(new(-149, 16.2f, -217)) < -0.2f);       // on a tiled roof one stands on the tiles, not in them
        var found = new Collider[4];
        Assert.All(CityObjects.Map.Places("chimney"), chimney
            => Assert.NotEqual(0, play.World.Physics.Queries.Overlap(chimney.At + Vector3.UnitY * 1.5f, 0.1f, found, Layers.Ground)));

        var faults = new List<string>();
        var ramblers = Enumerable.Range(0, 60).Select(seed => new Rambler(new Random(seed), AcrossTheCity, faults.Add)).ToList();
        foreach (var rambler in ramblers) play.World.Add(Rambler.Build(rambler));
        play.Advance(seconds: 15);
        Assert.Empty(faults);
        Assert.True(ramblers.Count(static rambler => rambler.Routes > 0) > 54);

        // Exactly along the edge between two triangles a ray hits neither.
        float HeightAbove(Vector3 place)
            => play.World.Physics.Queries.Ray(place + new Vector3(0.013f, 3, 0.007f), -Vector3.UnitY, 10, out var hit, Layers.Ground,
                withTriggers: false) ? place.Y - hit.Point.Y : 99;
    }

    /// <summary>
    /// The bell tower, the lighthouse and the Sky Apartment: one flew through them above their first ledge. And below a hall's saw-tooth roof, which one
    /// climbed into.
    /// </summary>
    [Theory]
    [InlineData(-256, 232, 34, 50, 60)]
    [InlineData(76, -446, 6, 15, 26)]
    [InlineData(300, -100, 6, 20, 40)]
    [InlineData(303.7, -198.8, 16.6, 17, 17.4)]
    public void TowersAreSolidAllTheWayUp(float x, float z, float low, float middle, float high)
    {
        const float aside = 0.1f, around = 15;          // metres
        using var play = PlaySession.Open(new Scene("City", CityObjects.Build));
        foreach (float height in (ReadOnlySpan<float>)[low, middle, high])
            Assert.True(play.World.Physics.Queries.Ray(new(x + aside, height, z + around), -Vector3.UnitZ, around, out _, Layers.Ground), $"{height} m");
    }

    static (Vector3, Vector3)? AcrossTheCity(Random random) => (OnAPavement(random), OnAPavement(random));

    static Vector3 OnAPavement(Random random)
    {
        var ways = CityObjects.Map.Streets.Walkways;
        var line = ways[random.Next(ways.Count)].Line;
        int end = random.Next(1, line.Length);
        return Vector3.Lerp(line[end - 1], line[end], random.NextSingle());
    }

    /// <summary>He used to run on the spot in a meadow.</summary>
    [Fact]
    public void WhereTheCityEndsOneSeesItAndReadsIt()
    {
        using var play = PlaySession.Open("Game");
        play.Advance(seconds: 1);
        var (lights, word) = (play.Find<EdgeOfTown>().Object.Child("Lights")!, play.Find<EdgeWord>().Object.Child("End")!);
        Assert.False(lights.IsOn);
        PlayerInteractionsManager.Instance.TeleportPlayerToPosition(new Vector3(-330, 4, CityObjects.Edge - 9));
        play.Advance(seconds: 2);
        Assert.Equal((true, false), (lights.IsOn, word.IsOn));
        play.Hold(Key.W);
        play.Advance(seconds: 4);
        Assert.InRange(PlayerManager.Instance.Player.Transform.Position.Z, CityObjects.Edge - 1, CityObjects.Edge);
        Assert.True(word.IsOn);
    }

    /// <summary>The sea ended 20 metres off the southern quay, in reach of every gun there.</summary>
    [Fact]
    public void WhoeverSwimsOutGetsAwayFromTheQuay()
    {
        using var play = PlaySession.Open("Game");
        PlayerInteractionsManager.Instance.TeleportPlayerToPosition(new Vector3(320, -1, -482), Rotations.About(Vector3.UnitY, 180));
        play.Advance(seconds: 1);
        play.Hold(Key.W);
        play.Advance(seconds: 30);
        Assert.True(PlayerManager.Instance.Player.Transform.Position.Z < -555);
        Assert.DoesNotContain(play.Log, static line => line.Level == LogLevel.Error);
    }

    /// <summary>He used to fall into the house, which was there a moment later only.</summary>
    [Fact]
    public void WhoeverIsPutOntoARoofStandsThere()
    {
        using var play = PlaySession.Open("Game");
        play.Advance(0.5f);
        PlayerInteractionsManager.Instance.TeleportPlayerToPosition(new Vector3(-297.8f, 43.7f, 233.5f));
        play.Advance(1);
        Assert.Equal(43.4f, PlayerManager.Instance.Player.Transform.Position.Y, tolerance: 0.1f);
    }
}
