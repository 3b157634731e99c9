/*
 * Measures vehicles with the hero at the wheel, each on a stage of its own. Ride takes a vehicle
 * from idling through full throttle to coasting, and for some also tyres and gears. Step picks out
 * one sound by its name while the vehicle is on its way. Crash sends one car into a wall at four
 * speeds. Whoever sets the ear's filter empties it again, as the same ear goes on to the next
 * stage.
 */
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
        // An idle level of -99 means that there is none to measure, and Space takes the place of W
        // as the gas.
        Ride(ear, "helicopter", Fleet.CeilingFan, -99, -15, Key.Space);
        Step(ear, "walking machine's feet", Fleet.SiteManager, -13, "mech_step");
        Step(ear, "spider's feet", Fleet.WindowSpider, -17, "spider_step");
        Step(ear, "bicycle", Fleet.Bicycle, -34, "bicycle_loop");
        Crash(ear);
    }

    /// <summary>One of its sounds, on the way.</summary>
    static void Step(Ear ear, string name, VehiclePlan plan, float should, string sound)
    {
        using var stage = new HeroStage(things: static () => [CitySounds.Effects()]);
        var play = stage.Play;
        var vehicle = HeroStage.Park<DrivableVehicle>(plan, x: 5);
        play.Advance(1);
        PlayerInteractionsManager.Instance.InstantEnterVehicle(vehicle, false);
        play.Advance(4);
        // Held through the measurement too, after three seconds to get under way, so the steps are
        // those of steady travel.
        play.Hold(Key.W);
        play.Advance(3);
        ear.Only = sound;
        ear.Hear(name, should, () => play.Advance(6));
        ear.Only = "";
    }

    /// <summary>
    /// With an idle of -99 only full throttle is measured. Otherwise coasting is expected 5 dB
    /// above idling, so a car that idles at -30 should coast at -25.
    /// </summary>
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
        // Five seconds of gas pass unmeasured, so that the mean does not hold the first run-up.
        play.Advance(5);
        ear.HearAll(name + " at full throttle", full, () => play.Advance(8));
        play.Release(gas);
        if (idle <= -99) return;
        ear.HearAll(name + " coasts", idle + 5, () => play.Advance(2));
        // Tyres and gears are left to the car and the motorbike, as the helicopter has already
        // returned above.
        if (name == "tank") return;
        ear.Only = "tyre_squeal";
        // Braking starts while the vehicle still rolls from the throttle and two seconds of
        // coasting. From a standstill there would be no halt to hear.
        ear.Hear("   tyres at a halt", -22, () => Push(play, Key.S, 1.5f));
        play.Advance(4);
        ear.Only = "gear_change";
        ear.Hear("   gear", -28, () => Push(play, Key.W, 8));
        ear.Only = "";
    }

    /// <summary>
    /// Returns as soon as the pedal is up, so a caller that wants the vehicle to settle has to wait
    /// by itself.
    /// </summary>
    static void Push(PlaySession play, Key pedal, float seconds)
    {
        play.Hold(pedal);
        play.Advance(seconds);
        play.Release(pedal);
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
            // The wall's near face is at 79 m. The car starts 2.6 m plus half a second of travel
            // before it: at 8 m/s that is 79 - 2.6 - 4 = 72.4, so each crash comes at about the
            // same moment.
            car.Transform.Place(new(3.4f, 0.1f, 79 - 2.6f - speed * 0.5f), Quaternion.Identity);
            // Filled up before each run, so that the same car lasts through all four crashes.
            car.GetVehicleStatus().Health.Setup(100_000, 100_000);
            ear.Hear($"wall at {speed * 3.6f:0} km/h", should, () =>
            {
                // Given within the action, so two seconds hold the short approach, the blow and
                // what follows it.
                car.MainRigidbody.Velocity = Vector3.UnitZ * speed;
                play.Advance(2);
            });
        }
    }
}
