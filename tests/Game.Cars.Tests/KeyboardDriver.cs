namespace Game.Cars.Tests;

/// <summary>Somebody with four keys who looks along the road, and brakes for what he sees.</summary>
sealed class KeyboardDriver(PlaySession play, UiManager race, float courage = 1)
{
    const float Sight = 140, Step = 10, Bend = 14;      // metres
    const float Turned = 2.5f;                          // degrees off his way, from which he steers

    readonly CarEngine car = race.car[0];
    readonly TrackManager track = race.carControl[0];

    public void Drive()
    {
        float speed = car.GetCurrentMPS(), at = track._progressDistance;
        float bearing = Angles.Heading(car.Transform.ToLocal(track._waypointManager.GetRoutePosition(at + 10 + speed * 0.45f)));
        play.Press(Key.A, bearing < -Turned);
        play.Press(Key.D, bearing > Turned);
        float allowed = Allowed(at) * courage;
        play.Press(Key.W, speed < allowed);
        play.Press(Key.S, speed > allowed + 1.5f);
        play.Advance(1 / 60f);
    }

    float Allowed(float at)
    {
        float grip = car.slipFactor * CarEngine.TyreGrip * 9.81f, allowed = float.MaxValue;
        for (float ahead = 0; ahead < Sight; ahead += Step)
        {
            Vector3 here = track._waypointManager.GetRoutePoint(at + ahead).direction,
                there = track._waypointManager.GetRoutePoint(at + ahead + Bend).direction;
            float curve = Angles.Between(here, there) * Angles.ToRadians / Bend, braking = 1.5f * grip * MathF.Max(0, ahead - 8);
            allowed = MathF.Min(allowed, MathF.Sqrt(grip * 0.9f / MathF.Max(curve, 0.001f) + braking));
        }
        return allowed;
    }
}
