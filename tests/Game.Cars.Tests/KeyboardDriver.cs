namespace Game.Cars.Tests;

/// <summary>Somebody with four keys who looks along the road, and brakes for what he sees.</summary>
sealed class KeyboardDriver(PlaySession play, UiManager race, float courage = 1)
{
    const float Sight = 140, Step = 10, Bend = 14;      // metres
    const float Turned = 2.5f;                          // degrees off his way, from which he steers

    readonly CarEngine car = race.car[0];
    readonly TrackManager track = race.carControl[0];

    /// <summary>Metres to the right of the road's middle where he wants to drive.</summary>
    public float Aside { get; set; }

    public void Drive()
    {
        float speed = car.GetCurrentMPS(), at = track.Here;
        var (place, way) = track._waypointManager.GetRoutePoint(at + 10 + speed * 0.45f);
        float bearing = Angles.Heading(car.Transform.ToLocal(place + new Vector3(way.Z, 0, -way.X) * Aside));
        play.Press(Key.A, bearing < -Turned);
        play.Press(Key.D, bearing > Turned);
        float allowed = Allowed(car, track._waypointManager, at) * courage;
        play.Press(Key.W, speed < allowed);
        play.Press(Key.S, speed > allowed + 1.5f);
        play.Advance(1 / 60f);
    }

    /// <summary>The speed that the bends ahead allow.</summary>
    /// <param name="brakes">Times the tyres' hold.</param>
    /// <param name="early">Metres before a bend at which he has slowed down for it.</param>
    public static float Allowed(CarEngine car, WaypointManager way, float at, float brakes = 1.5f, float early = 8)
    {
        float grip = car.Hold, allowed = float.MaxValue;
        for (float ahead = 0; ahead < Sight; ahead += Step)
        {
            Vector3 here = way.GetRoutePoint(at + ahead).direction, there = way.GetRoutePoint(at + ahead + Bend).direction;
            float curve = Angles.Between(here, there) * Angles.ToRadians / Bend, braking = brakes * grip * MathF.Max(0, ahead - early);
            allowed = MathF.Min(allowed, MathF.Sqrt(grip * 0.9f / MathF.Max(curve, 0.001f) + braking));
        }
        return allowed;
    }
}
