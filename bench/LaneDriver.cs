/*
 * Puts the player into a car on a lane and steers it from point to point of the road map by
 * pressing A, D and W. The constructor places car and player; after that Drive is to be called for
 * each picture and LetGo at the end. From and to are the points of the present stretch, start and
 * end its ends on the chosen lane, and these must be worked out anew whenever the points change.
 */
using Game.Character;
using Game.GlobalComponent;
using Game.Traffic;
using Game.Vehicle;

namespace RooftopRedline.Bench;

/// <summary>Drives through the city by keys, along the lanes, as others do.</summary>
sealed class LaneDriver
{
    const float Cruising = 15;              // metres per second
    const float Patience = 3;               // seconds for which something may be in the way

    readonly PlaySession play;
    readonly RoadMap roads = TrafficManager.Instance.m_RoadMapCars!;
    readonly RandomSource luck = new(1);    // its own, so that it takes the same streets in every build
    RoadMapPoint from, to;
    Vector3 start, end;
    int line = 1;
    double stood;

    public DrivableVehicle Car { get; }

    public LaneDriver(PlaySession play, VehiclePlan plan, RoadMapPoint from)
    {
        (this.play, this.from, to) = (play, from, roads.Neighbour(from, 0));
        TrafficManager.Instance.CalcTargetPoint(roads, from, to, line, out start, out end);
        PlayerInteractionsManager.Instance.TeleportPlayerToPosition(start);
        play.Advance(3);
        Car = PoolManager.Instance.GetFromPool<DrivableVehicle>(Fleet.TemplateOf(plan), start, Rotations.Looking(end - start)!.Value);
        Car.ConstraintsSetup(true);
        play.Advance(1);
        PlayerInteractionsManager.Instance.InstantEnterVehicle(Car, false);
        stood = play.Clock.RealTime;
    }

    /// <summary>Once for each picture.</summary>
    public void Drive()
    {
        // Full health in each picture, so that knocks on the way do not add up.
        Car.GetVehicleStatus().Health.Setup(10_000, 10_000);
        if (Vector3.Distance(Car.Transform.Position.Level, end.Level) < 8)
        {
            TurnOff();
            TrafficManager.Instance.CalcTargetPoint(roads, from, to, line, out start, out end);
        }
        float speed = Car.MainRigidbody.Velocity.Length(), aside = Angles.Heading(Car.Transform.ToLocal(end));
        if (speed > 2) stood = play.Clock.RealTime;
        // Stood is the last time the car was faster than 2 m/s. After three seconds without that
        // it goes back to the start of its stretch.
        if (play.Clock.RealTime > stood + Patience)
        {
            Car.Transform.Place(start, Rotations.Looking(end - start)!.Value);
            stood = play.Clock.RealTime;
        }
        // Within 4 degrees of the goal neither key is down, which keeps the car from swinging.
        // Beyond 20 degrees it only speeds up to 7.5 m/s, so that it gets round the corner.
        play.Press(Key.A, aside < -4);
        play.Press(Key.D, aside > 4);
        play.Press(Key.W, speed < (MathF.Abs(aside) > 20 ? Cruising / 2 : Cruising));
    }

    void TurnOff()
    {
        int link = luck.Below(0, to.links.Length);
        // Does not turn back if there is another way: of three links, a drawn 2 that leads back
        // becomes 0. With a single link it stays 0, and he turns round.
        if (roads.Neighbour(to, link) == from) link = (link + 1) % to.links.Length;
        (from, to) = (to, roads.Neighbour(to, link));
        // Narrow roads push the lane number down, and it does not rise again on wider ones.
        line = Math.Min(line, Math.Min(from.LineCount, to.LineCount));
    }

    public void LetGo()
    {
        foreach (var key in (Key[])[Key.A, Key.D, Key.W]) play.Release(key);
    }
}
