/*
 * Plays the real "Game" scene and drives vehicles where the ground or the houses are awkward. Each
 * test opens its own session, brings the player near the spot, takes a vehicle from the pool and
 * seats him in it, and only then holds keys. Pauses between these steps let the surroundings, the
 * vehicle and the boarding settle, so their order matters. Success is measured by distance
 * covered, by height above the ground or by how upright the vehicle stays.
 */
namespace Game.Tests;

/// <summary>Somebody in the real city who pushes the stick anywhere and fires all the time.</summary>
public class WildDriveTests
{
    /// <summary>
    /// How far below the ground found by the ray a vehicle's position may lie and still pass.
    /// </summary>
    const float SunkByOneStep = 0.7f;                   // metres

    /// <summary>At the edge of the town a house leaves a gap in which a car is wedged. It flew up there.</summary>
    static readonly Vector3 quay = new(398, 2.6f, -338), wedge = new(487, 15.5f, 41), quarry = new(467.3f, 31.4f, 399.7f);

    /// <summary>
    /// The index is both the theory's argument and the seed. That is why the same car at the same
    /// place is listed twice: entries 4 and 5 get different rides. A new entry needs its own
    /// InlineData.
    /// </summary>
    static readonly (VehiclePlan Plan, Vector3 Start)[] machines =
    [
        (Fleet.CeilingFan, quay), (Fleet.GrandPiano, quay), (Fleet.SiteManager, quarry), (Fleet.WindowSpider, quay),
        (CityCars.Notary, wedge), (CityCars.Notary, wedge),
    ];
    /// <summary>
    /// Each entry is drawn by itself with a chance of one in three. W stands here three times, so
    /// it is missing only in 8 of 27 turns, and the vehicle mostly goes forward.
    /// </summary>
    static readonly Key[] ways = [Key.W, Key.W, Key.W, Key.S, Key.A, Key.D, Key.Q, Key.R, Key.Space, Key.LeftControl, Key.MouseLeft, Key.MouseRight];

    /// <summary>Between the posts of a pergola or a swing, or before the floor of a bandstand, the spider stood until the police had shot it.</summary>
    [Theory]
    [InlineData(228, 2.9f, -94.5f, 90, 11)]
    [InlineData(52, 8.7f, 179, 0, 19)]
    [InlineData(197, 7.9f, 184, 270, 19)]
    public void NothingInAParkHoldsTheSpider(float x, float y, float z, float heading, float far)
    {
        using var play = PlaySession.Open("Game");
        var (start, ahead) = (new Vector3(x, y, z), Rotations.About(Vector3.UnitY, heading));
        var way = Vector3.Transform(Vector3.UnitZ, ahead);
        play.Advance(seconds: 1);
        PlayerInteractionsManager.Instance.TeleportPlayerToPosition(start - 4 * way);
        play.Advance(seconds: 2);
        var spider = PoolManager.Instance.GetFromPool<DrivableVehicle>(Fleet.TemplateOf(Fleet.WindowSpider), start, Quaternion.Identity);
        PlayerInteractionsManager.Instance.InstantEnterVehicle(spider, false);
        play.Advance(seconds: 4);
        // Boarding took four seconds in which the spider may have moved, so it is put back on the
        // exact start. The camera is then turned along the way that W shall take it.
        spider.Transform.Place(start, Rotations.About(Vector3.UnitY, heading + 180));         // its front is its back
        CameraManager.Instance.CorvaneCamera!.Transform.Rotation = ahead;
        play.Hold(Key.W);
        // Counts only progress along the way, so slipping sideways doesn't pass. No assertion
        // follows: the wait with its limit is the check.
        play.AdvanceUntil(() => Vector3.Dot(spider.Transform.Position - start, way) > far, atMost: 8);
    }

    /// <summary>Tables and chairs that a car pressed against a shop lifted it up to the awning and threw it onto its roof.</summary>
    [Fact]
    public void WhoeverDrivesIntoACafeStaysOnHisWheels()
    {
        using var play = PlaySession.Open("Game");
        var riding = PlayerInteractionsManager.Instance;
        play.Advance(seconds: 1);
        foreach (var (shop, heading, speed) in ((Vector3, float, float)[])
            [(new(-236, 6.4f, -29.7f), 7, 12), (new(-137.2f, 2.8f, -29.7f), -10, 12), (new(-110.3f, 3.9f, -3.3f), -74, 11), (new(-180.3f, 12.2f, 49.7f), 160, 13)])
        {
            var way = Rotations.About(Vector3.UnitY, heading);
            // Twelve metres before the shop against the heading, and a little above the ground so
            // that the car drops onto its wheels.
            var start = shop - Vector3.Transform(Vector3.UnitZ, way) * 12 + Vector3.UnitY * 0.4f;
            riding.TeleportPlayerToPosition(start);
            play.Advance(seconds: 2);
            var car = PoolManager.Instance.GetFromPool<DrivableVehicle>(Fleet.TemplateOf(CityCars.Clementine), start, way);
            riding.InstantEnterVehicle(car, false);
            play.Advance(seconds: 1.5f);
            // Undoes whatever the car did while he got in, so that it meets the tables at the
            // listed angle and speed.
            car.Transform.Place(start, way);
            car.MainRigidbody.Velocity = car.Transform.Forward * speed;
            // Into the furniture, back out while turning, then forward again while turning: four
            // seconds in all.
            foreach (var (seconds, keys) in ((float, Key[])[])[(1.6f, [Key.W]), (1.2f, [Key.S, Key.D]), (1.2f, [Key.W, Key.D])])
            {
                foreach (var key in keys) play.Hold(key);
                // Checked every tenth of a second, since a car could tip and right itself in
                // between. 0.8 allows a tilt of about 37 degrees, enough for slopes and kerbs.
                for (float time = 0; time < seconds; time += 0.1f, play.Advance(0.1f)) Assert.True(car.Transform.Up.Y > 0.8f, $"{shop}: {car.Transform.Up:0.0}");
                foreach (var key in keys) play.Release(key);
            }
            // He has to be on foot again before he is teleported to the next shop.
            riding.GetOutFromVehicle(false);
            play.Advance(seconds: 2);
        }
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    [InlineData(5)]
    public void NeitherFallsThroughNorFliesOffNorGetsStuck(int machine)
    {
        using var play = PlaySession.Open("Game", seed: machine);
        var (random, riding, (plan, start)) = (new Random(machine), PlayerInteractionsManager.Instance, machines[machine]);
        play.Advance(seconds: 1);
        riding.TeleportPlayerToPosition(start - Vector3.UnitX * 5);
        play.Advance(seconds: 2);
        var vehicle = PoolManager.Instance.GetFromPool<DrivableVehicle>(Fleet.TemplateOf(plan), start, Quaternion.Identity);
        play.Advance(seconds: 1);
        riding.InstantEnterVehicle(vehicle, false);
        // A helicopter gets longer before the wild ride begins.
        play.Advance(seconds: vehicle is DrivableHelicopter ? 15 : 3);

        var eye = CameraManager.Instance.CorvaneCamera!.Transform;
        float way = 0;
        for (int turn = 0; turn < 25; turn++)
        {
            Assert.True(riding.inVehicle);
            // ToArray fixes the draw. Left lazy, the query would draw anew in the second loop and
            // release other keys than were held.
            var held = ways.Where(_ => random.Next(3) == 0).ToArray();
            foreach (var key in held) play.Hold(key);
            // Turns the view by up to 90 degrees either way from where it looks now, so the turns
            // add up over the ride.
            eye.Rotation = Rotations.About(Vector3.UnitY, random.Next(-90, 90)) * eye.Rotation;
            var before = vehicle.Transform.Position;
            play.Advance(seconds: 1.5f);
            foreach (var key in held) play.Release(key);

            var place = vehicle.Transform.Position;
            way += Vector3.Distance(before, place);
            // Set up anew each turn, so that the damage of 25 turns doesn't add up and end the
            // ride early.
            vehicle.GetVehicleStatus().Health.Setup();
            // The ray starts 3 metres above the vehicle, so it still finds ground that the vehicle
            // has sunk into. Where it finds none the height is 0, which passes both height checks.
            Assert.True(HeightAbove(place) > -SunkByOneStep, $"{vehicle.Object} is below the ground at {place}");
            Assert.InRange(vehicle.MainRigidbody.Velocity.Length(), 0, 60);
            Assert.True(vehicle is DrivableHelicopter || HeightAbove(place) < 4, $"{vehicle.Object} flies at {place}");
        }
        // The way is the sum of straight distances between turns. At the wedge a car may stand
        // still; elsewhere it must cover 40 metres in 37.5 seconds. 1500 would be 40 metres per
        // second on average.
        Assert.InRange(way, start == wedge ? 0 : 40, 1500);

        // A tree that he has felled may lie on him.
        float HeightAbove(Vector3 place)
            => play.World.Physics.Queries.Ray(place + Vector3.UnitY * 3, -Vector3.UnitY, 400, out var ground, Layers.Mask(Layers.Terrain, Layers.SimpleStaticObject), withTriggers: false)
                ? place.Y - ground.Point.Y : 0;
    }

    /// <summary>Left of the garage from where a job begins he was wedged between the slope and the corner of the house, and the gas did nothing.</summary>
    [Fact]
    public void NoBankBesideAHouseHoldsACar()
    {
        using var play = PlaySession.Open("Game");
        var riding = PlayerInteractionsManager.Instance;
        play.Advance(seconds: 1);
        riding.TeleportPlayerToPosition(new Vector3(453, 15.3f, 67.3f));
        play.Advance(seconds: 2);
        var car = PoolManager.Instance.GetFromPool<DrivableVehicle>(Fleet.TemplateOf(CityCars.Brassneck), new(449, 15.4f, 70.3f), Quaternion.Identity);
        play.Advance(seconds: 1);
        riding.InstantEnterVehicle(car, false);
        foreach (var (x, y, z, yaw) in (ReadOnlySpan<(float, float, float, float)>)[(439.5f, 16.7f, 79.6f, -41), (440.7f, 16.2f, 78.1f, -63), (440.4f, 16.4f, 78.6f, -47)])
        {
            // The speed and spin of the round before must not help the car out of the next spot.
            car.MainRigidbody.Velocity = car.MainRigidbody.Spin = Vector3.Zero;
            car.Transform.Place(new(x, y + 0.3f, z), Rotations.About(Vector3.UnitY, yaw));
            play.Advance(seconds: 0.7f);
            var from = car.Transform.Position;
            play.Hold(Key.W);
            // Two metres in any direction count as free. The place was read after the car had
            // dropped and settled, so the fall itself adds nothing.
            play.AdvanceUntil(() => Vector3.Distance(from, car.Transform.Position) > 2, atMost: 3.5f);
            play.Release(Key.W);
        }
    }
}
