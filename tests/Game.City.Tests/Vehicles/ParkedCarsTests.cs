/*
 * Opens the whole "Game" scene and checks which vehicles stand around the hero as he is moved
 * about. Each test has its own session, lets a second pass, teleports him and then gives the
 * vehicles time to come or go. Whether one is there is judged by its distance from the place where
 * it belongs, since nothing else ties the two together here.
 */
namespace Game.Tests;

public class ParkedCarsTests
{
    [Fact]
    public void MachinesHaveTheirPlaceHoweverManyCarsWaitAtTheKerb()
    {
        using var play = PlaySession.Open("Game");
        play.Advance(seconds: 1);
        PlayerInteractionsManager.Instance.TeleportPlayerToPosition(new Vector3(130, 2.6f, -26));      // in sight of the park below the highest tower
        play.AdvanceUntil(() => play.FindAll<DrivableMech>().Count > 0, atMost: 12);
        Assert.NotEmpty(play.FindAll<DrivableCar>());
    }

    /// <summary>The map shows it there. It was gone for whoever came by metro, and for whoever died three steps before it.</summary>
    [Fact]
    public void TheHelicopterStandsThereForWhoeverIsCarriedToItOrWakesUpBesideIt()
    {
        using var play = PlaySession.Open("Game");
        play.Advance(seconds: 1);
        var pad = ParkedCars.Always.Last(static it => it.Car == Fleet.CeilingFan).Place;
        // Six metres short of the pad, so that he doesn't stand in the place that the helicopter
        // needs.
        PlayerInteractionsManager.Instance.TeleportPlayerToPosition(pad - Vector3.UnitZ * 6);
        BlackScreenShow.Cover("There");
        play.Advance(seconds: 6);
        Assert.True(IsThere());
        PlayerManager.Instance.Player.Die();
        play.Advance(seconds: 12);
        // Both halves have to hold twelve seconds after his death: he lives again and the
        // helicopter is there. As a pair, a failure shows both values.
        Assert.Equal((false, true), (PlayerManager.Instance.Player.Dead, IsThere()));

        bool IsThere() => play.FindAll<DrivableHelicopter>().Exists(it => Vector3.Distance(it.Transform.Position, pad) < 3);
    }

    /// <summary>By the parking signs some had their front wheel at a palm, and whoever was sent to take one got nowhere.</summary>
    [Fact]
    public void NoTwoWheelerWaitsWithItsNoseAtAPalm()
    {
        const float free = 3;               // metres
        using var play = PlaySession.Open("Game");
        play.Advance(seconds: 1);
        var places = play.Find<ParkedVehicles>().Others;
        List<string> stuck = [];
        foreach (var (at, _, template) in places.Where(static it => it.Vehicle.Prototype.Get<DrivableVehicle>() is DrivableMotorcycle or DrivableBike))
        {
            // He goes there only if no two-wheeler stands within half a metre yet; one that does
            // is examined from where he is.
            if (play.FindAll<DrivableVehicle>().Find(it => IsThere(it, at)) == null)
            {
                PlayerInteractionsManager.Instance.TeleportPlayerToPosition(at + new Vector3(0, 0.3f, 3));
                BlackScreenShow.Cover("There");
                play.Advance(seconds: 1.5f);
            }
            // A place where none turns up is passed over and doesn't count as stuck.
            if (play.FindAll<DrivableVehicle>().Find(it => IsThere(it, at)) is not { } bike) continue;
            var nose = bike.Transform.Position + Vector3.UnitY * 0.7f + bike.Transform.Forward.Level.Normalized * 1.1f;
            // The sweep starts 0.7 m up and 1.1 m ahead of the bike and runs 3 m along its level
            // heading. Terrain is taken out of the mask, so rising ground is no obstacle.
            if (play.World.Physics.Queries.Sweep(nose, 0.2f, bike.Transform.Forward.Level.Normalized, free, out var hit, Layers.Ground & ~Layers.Mask(Layers.Terrain), withTriggers: false))
                stuck.Add($"{template.Prototype.Name} at {at:0} heading {bike.Transform.Angles.Y:0} before {hit.Collider.Object} {hit.Distance:0.0} m away");
        }
        Assert.True(stuck.Count == 0, string.Join("\n", stuck));

        // The "or" belongs to the type pattern, so the distance is asked of both kinds.
        static bool IsThere(DrivableVehicle vehicle, Vector3 place) => vehicle is DrivableMotorcycle or DrivableBike && Vector3.Distance(vehicle.Transform.Position, place) < 0.5f;
    }

    /// <summary>All others go once he is far away.</summary>
    [Fact]
    public void TheVehicleThatHeDroveLastWaitsForHim()
    {
        using var play = PlaySession.Open("Game");
        play.Advance(seconds: 1);
        var riding = PlayerInteractionsManager.Instance;
        var place = riding.GetPlayerPosition();
        var (his, other) = (Beside(3), Beside(9));
        riding.InstantEnterVehicle(his, false);
        play.Advance(seconds: 1);
        riding.InstantExitVehicle(false);
        riding.TeleportPlayerToPosition(new Vector3(410, 10, -28));
        play.Advance(seconds: 25);
        Assert.Equal((true, false), (IsThere(his), IsThere(other)));

        DrivableCar Beside(float aside)
        {
            var car = HeroStage.Park<DrivableCar>(CityCars.Taxi, place.X + aside, place.Z);
            // Park is told only x and z, so the height at which he stands is added here.
            car.Transform.Position += Vector3.UnitY * place.Y;
            return car;
        }

        // It may drive elsewhere now.
        bool IsThere(DrivableCar car) => car.Object.IsActive && Vector3.Distance(car.Transform.Position, place) < 20;
    }
}
