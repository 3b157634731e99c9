namespace Game.Tests;

public sealed class StreetLifeTests
{
    /// <summary>Nobody appears in the first ten seconds; then cars keep to their lanes and people to the pavements.</summary>
    [Fact]
    public void TheStreetsFillAndEverybodyGetsOn()
    {
        using var play = PlaySession.Open("Game");
        var traffic = play.Find<TrafficManager>();
        play.Find<Bystanders>().MostOnTheirWay = 0;         // they don't count
        play.Advance(seconds: 9.5f);
        Assert.Empty(play.FindAll<TrafficDriver>());
        (traffic.MaxCountVehicles, traffic.MaxCountPedestrians) = (6, 6);
        play.AdvanceUntil(() => play.FindAll<TrafficDriver>().Count == 6 && Strollers() == 6, atMost: 20);
        var cars = play.FindAll<TrafficDriver>().ConvertAll(static driver => driver.Object.FindAbove<DrivableVehicle>()!);

        // Whoever has driven off may come again from the pool, at the same place.
        var (before, farthest) = (cars.ConvertAll(static car => car.Transform.Position), new float[cars.Count]);
        for (int second = 0; second < 20; second++)
        {
            play.Advance(seconds: 1);
            for (int i = 0; i < cars.Count; i++)
                farthest[i] = MathF.Max(farthest[i],
                    cars[i].Object.IsActive ? Vector3.Distance(before[i], cars[i].Transform.Position) : float.PositiveInfinity);
        }
        for (int i = 0; i < cars.Count; i++)
        {
            if (!cars[i].Object.IsActive || cars[i] is DrivableMotorcycle) continue;        // whose rider may have fallen off
            Assert.True(cars[i].Transform.Up.Y > 0.9f && float.IsFinite(cars[i].Transform.Position.Y), $"{cars[i].Object} lies on its side.");
        }
        int gotOn = farthest.Count(static way => way > 20);
        Assert.True(gotOn >= 4, $"Only {gotOn} of 6 cars got on.");
        Assert.True(play.FindAll<BaseNPC>().Count(static npc => npc.NPCAnimator.State() == "Walk") >= 3);

        int Strollers() => play.FindAll<BaseNPC>().Count(static npc => npc.CurrentControllerType == NPCControllerType.Pedestrian);
    }

    /// <summary>Where nobody looks a stroller goes through whatever was parked or built there. Nobody shall find him inside, or on top of it.</summary>
    [Theory]
    [InlineData(true), InlineData(false)]
    public void NobodyStepsOutOfAVanOrStandsOnACounter(bool isVan)
    {
        const float z = -40;                                                            // behind his back
        using var stage = new HeroStage(things: () => isVan ? [HeroStage.NoStreets()]
            : [HeroStage.NoStreets(), HeroStage.Block(new(0, 0, z), new(4, 1.1f, 4))]);
        if (isVan) HeroStage.Park<DrivableCar>(CityCars.Breadline, 0, z);
        stage.Play.Advance(1);
        var stroller = PoolManager.Instance.GetFromPool<BaseNPC>(CityPeople.TemplateOf("Student"), new(0, 0, z + 4), Quaternion.Identity);
        stage.Play.Advance(0.2f);
        ((SimpleHumanoidController)stroller.CurrentController!).SetMovePoint(new(0, 0, z - 20));
        stage.Play.AdvanceUntil(() => stroller.Transform.Position.Z < z, atMost: 8);
        Assert.InRange(stroller.Transform.Position.Y, -0.2f, 0.2f);
        stage.Player.Transform.Position = new(4, 0, z);
        stage.Play.Advance(0.3f);
        Assert.False(stroller.Object.IsActive);
    }

    /// <summary>A minute beside a street: most cars drive where he looks, and hardly any comes or goes before his eyes.</summary>
    [Fact]
    public void CarsComeIntoThePictureAndLeaveItOnTheirOwnWheels()
    {
        using var play = PlaySession.Open("Game", seed: 2);
        var traffic = play.Find<TrafficManager>();
        play.Advance(seconds: 1);
        traffic.MaxCountVehicles = 8;
        var hero = PlayerManager.Instance.Player;
        hero.Transform.Position = new(410, 9.5f, -28);                  // where a long street lies ahead of him
        hero.Immortal = true;                                           // or he might wake up elsewhere, and see other cars
        play.Advance(seconds: 30);

        Dictionary<DrivableVehicle, Vector3> before = Cars(), now;
        int seen = 0, changes = 0, changesInSight = 0;
        for (int frame = 0; frame < 60 * 60; frame++, before = now)
        {
            play.Advance(seconds: 1 / 60f);
            now = Cars();
            foreach (var (car, place) in now.Except(before, sameCar).Concat(before.Except(now, sameCar)))
            {
                changes++;
                if (IsInPicture(place)) changesInSight++;
            }
            if (frame % 60 == 0) seen += now.Values.Count(IsInPicture);
        }
        Assert.True(seen > 5 * 60, $"{seen / 60f:0.0} cars are seen on average.");
        Assert.True(changes > 10 && changesInSight * 20 < changes, $"{changesInSight} of {changes} cars came or went in sight.");

        Dictionary<DrivableVehicle, Vector3> Cars() => play.FindAll<TrafficDriver>()
            .Select(static driver => driver.Object.FindAbove<DrivableVehicle>()!)
            .ToDictionary(static car => car, static car => car.Transform.Position + Vector3.UnitY);

        bool IsInPicture(Vector3 place)
        {
            var eye = play.World.Graphics.MainCamera!;
            var way = place - eye.Transform.Position;
            return way.Length() < eye.Far && CameraManager.IsInCameraFrustrum(place)
                && !play.World.Physics.Queries.Ray(eye.Transform.Position, way, way.Length() - 1, out _, Layers.Ground, withTriggers: false);
        }
    }

    /// <summary>Those who belong there come at once and stay, though the city wakes up around him a moment later. At midnight nobody lies in the sun.</summary>
    [Theory, InlineData(10, 12, 60), InlineData(23, 0, 0)]
    public void WhoeverArrivesAtTheBeachFindsItFullOfLifeByDay(float hour, int least, int most)
    {
        using var play = PlaySession.Open("Game");
        play.Find<Daylight>().Hour = hour;
        var riding = PlayerInteractionsManager.Instance;
        foreach (var place in (ReadOnlySpan<Vector3>)[new(200, 6, 100), new(-240, 2.5f, -212)])
        {
            riding.TeleportPlayerToPosition(place);
            play.Advance(seconds: 6);
        }
        int bathers = play.FindAll<BaseNPC>().Count(npc => Vector3.Distance(npc.Transform.Position, PlayerManager.Instance.Player.Transform.Position) < 50
            && BeachLife.Bathers.Chances.Any(chance => npc.Object.Name.StartsWith(chance.Prefab.Name, StringComparison.Ordinal)));
        Assert.InRange(bathers, least, most);
        Assert.Equal(least > 0, play.FindAll<BeachBall>().Exists(static ball => ball.Transform.Position.Y > 3));
    }

    /// <summary>It is still dark around him, and whoever wants a car there doesn't wait for one.</summary>
    [Fact]
    public void WhoeverIsCarriedToAnotherQuarterFindsItsStreetsBusy()
    {
        using var play = PlaySession.Open("Game");
        play.Advance(seconds: 20);
        foreach (var place in (ReadOnlySpan<Vector3>)[new(410, 9.5f, -28), new(-160, 3, -120)])
        {
            PlayerInteractionsManager.Instance.TeleportPlayerToPosition(place);
            play.Advance(seconds: 1);
            int near = play.FindAll<TrafficDriver>().Count(driver => Vector3.Distance(driver.Transform.Position, place) < 120);
            Assert.True(near > 6, $"Only {near} cars around {place}.");
        }
    }

    /// <summary>Even if he could take another one now, and nobody looks.</summary>
    [Fact]
    public void TheCarThatHeLeftWaitsForHim()
    {
        using var play = PlaySession.Open("Game");
        play.Advance(seconds: 15);
        var riding = PlayerInteractionsManager.Instance;
        var cars = play.FindAll<TrafficDriver>().ConvertAll(static driver => driver.Object.FindAbove<DrivableVehicle>()!);
        var own = cars.Find(static car => car is DrivableCar)!;
        riding.InstantEnterVehicle(own, false);
        play.Advance(seconds: 1);
        riding.InstantExitVehicle(false);
        play.Advance(seconds: 4);
        riding.Ride.Offer.Make(cars.Find(car => car != own)!);
        riding.TeleportPlayerToPosition(own.Transform.Position + new Vector3(90, 4, 0));
        play.Advance(seconds: 15);
        Assert.True(own.IsActive);
    }

    /// <summary>Nothing hides a street from above, so they begin far ahead of him.</summary>
    [Fact]
    public void WhoeverFliesOverTheCitySeesCars()
    {
        const float height = 85, speed = 12;
        using var play = PlaySession.Open("Game", seed: 3);
        play.Advance(seconds: 1);
        play.Find<TrafficManager>().MaxCountVehicles = 8;
        var own = play.World.Graphics.MainCamera!;
        var eye = play.World.Add(new SceneObject("Eye") { new Camera { IsMain = true, FieldOfView = 60, Far = 450 } });
        (own.IsOn, own.IsMain) = (false, false);
        int seen = 0;
        for (float way = 0; way < 480; way += speed / 2, play.Advance(seconds: 0.5f))
        {
            eye.Transform.Place(new(-60, height, way - 240), Rotations.FromAngles(new(28, 0, 0)));
            seen += play.FindAll<TrafficDriver>().Count(static driver => CameraManager.IsInCameraFrustrum(driver.Transform.Position));
        }
        Assert.True(seen > 3 * 80, $"{seen / 80f:0.0} cars are seen on average.");
    }

    static readonly IEqualityComparer<KeyValuePair<DrivableVehicle, Vector3>> sameCar
        = EqualityComparer<KeyValuePair<DrivableVehicle, Vector3>>.Create(static (a, b) => a.Key == b.Key, static pair => pair.Key.GetHashCode());
}
