using Game.Tests;
using RooftopRedline.Engine.Navigation;

namespace RooftopRedline.Bench;

/// <summary>Vehicles of the city with the hero at the wheel, without their radio.</summary>
static class Rides
{
    public static void Hear(Ear ear)
    {
        Ride(ear, "car", CityCars.Notary, -30, -19);
        Ride(ear, "motorbike", Fleet.All.First(static plan => plan.Engine == "motorcycle"), -29, -17);
        Ride(ear, "tank", Fleet.GrandPiano, -24, -14);
        Ride(ear, "helicopter", Fleet.CeilingFan, -99, -15, Key.Space);
        Crash(ear);
    }

    static void Ride(Ear ear, string name, VehiclePlan plan, float idle, float full, Key gas = Key.W)
    {
        using var stage = new HeroStage(things: static () => [CitySounds.Effects(), new("Ways") { new NavigationSurface(AgentKind.People, 60) }]);
        var play = stage.Play;
        SoundManager.instance.SetMusicValue(0);
        var vehicle = HeroStage.Park<DrivableVehicle>(plan, x: 3.4f);
        vehicle.ConstraintsSetup(true);
        play.Advance(1.5f);
        PlayerInteractionsManager.Instance.InstantEnterVehicle(vehicle, false);
        play.Advance(gas == Key.Space ? 25 : 3);
        if (idle > -99) ear.HearAll(name + " idles", idle, () => play.Advance(3));
        play.Hold(gas);
        play.Advance(5);
        ear.HearAll(name + " at full throttle", full, () => play.Advance(8));
        play.Release(gas);
        if (idle > -99) ear.HearAll(name + " coasts", idle + 5, () => play.Advance(2));
    }

    static void Crash(Ear ear)
    {
        using var stage = new HeroStage(things: static () =>
        [
            CitySounds.Effects(), new("Wall", position: new(0, 3, 80), layer: Layers.SimpleStaticObject) { new BoxCollider(40, 6, 2) },
        ]);
        var play = stage.Play;
        SoundManager.instance.SetMusicValue(0);
        stage.Player.Immortal = true;
        var car = HeroStage.Park<DrivableCar>(CityCars.Notary, x: 3.4f);
        car.ConstraintsSetup(true);
        play.Advance(1.5f);
        PlayerInteractionsManager.Instance.InstantEnterVehicle(car, false);
        play.Advance(1);
        foreach (var (speed, should) in ((float, float)[])[(3, -26), (8, -19), (15, -14), (28, -10)])
        {
            car.Transform.Place(new(3.4f, 0.1f, 79 - 2.6f - speed * 0.5f), Quaternion.Identity);
            car.GetVehicleStatus().Health.Setup(100_000, 100_000);
            ear.Hear($"wall at {speed * 3.6f:0} km/h", should, () =>
            {
                car.MainRigidbody.Velocity = Vector3.UnitZ * speed;
                play.Advance(2);
            });
        }
    }
}
