namespace RooftopRedline.Content;

/// <summary>Makes a car ready for the circuit: as fast and as sure as its owner has made it for the road, with an engine to match.</summary>
static class RaceTuning
{
    const float Sag = 0.1f, Travel = 0.2f;  // metres by which the car's weight presses its springs, and in all
    const float LowMiddle = 0.24f;          // metres: wheels that bite like these would tip a taller car
    const float Ahead = 0.12f;              // metres by which it lies nearer to the front, so that the tail follows
    const float Calm = 2.5f;                // share of a spin that is lost in a second
    const float FullRevs = 5000;            // in the last gear at top speed
    const float LowRevs = 3300;             // from which a lower gear pulls better, as in sand
    const float Follows = 0.3f;             // share of the player's upgrades that rivals have, too

    /// <summary>The first one ends at a quarter of the top speed: gear, speed and sound tell the same.</summary>
    static readonly float[] gears = [2.4f, 1.88f, 1.47f, 1.15f, 0.9f, 0.7f];

    /// <summary>The player's car with all that he has bought for it.</summary>
    public static CarEngine Of(RoadCar own, Body body) => Of(own, body, 1, 1);

    /// <summary>
    /// Pace times as good as the player's car was when he got it, and a third of what he has made of it: tuning pays, but rivals don't sleep.
    /// </summary>
    public static CarEngine OfRival(RoadCar own, Body body, float pace) => Of(own, body, pace, Follows);

    static CarEngine Of(RoadCar own, Body body, float pace, float share)
    {
        var sold = own.Object.Template!.Prototype.Get<RoadCar>();
        float Grown(float before, float now) => before + (now - before) * share;
        float top = Grown(sold.TopSpeed, own.TopSpeed) / 3.6f * pace, spring = body.Mass * 9.81f / 4 / Sag;
        float muscle = Grown(1, MathF.Sqrt(own.Drivetrain.Pull / sold.Drivetrain.Pull));
        var engine = new CarEngine
        {
            _suspensionRange = Travel, _suspensionTarget = 0, _suspensionSpringFront = spring, _suspensionSpringRear = spring,
            _suspensionDamper = MathF.Sqrt(spring * body.Mass / 4), _slipfactor = Grown(sold.Grip, own.Grip) * pace / CarEngine.TyreGrip,
            _topSpeed = top * CarEngine.MilesPerHour, _gearRatios = gears, _autoRPMChangeDown = LowRevs, _tractionControl = true,
            _centerOfMass = new SceneObject("Middle", position: new(0, LowMiddle, body.CentreOfMass.Z + Ahead)).Transform,
        };
        body.SpinDrag = Calm;
        float radius = own.FrontWheelCollider.Road.Radius, spin = top / radius;
        engine._diffRatio = FullRevs / (spin * 60 / MathF.Tau * gears[^1]);
        // As much as wheels and air take away at that speed.
        float needed = CarEngine.WheelDamping * spin + engine.DragAt(top) * radius / 4;
        float torque = needed * body.Mass / own.Object.Get<Body>().Mass / (gears[^1] * engine._diffRatio * engine._transmissionEfficiency);
        engine._engineTorqueCurve = new((1000, torque * 1.2f * muscle), (3000, torque * 1.6f * muscle), (4500, torque * 1.5f * muscle),
            (FullRevs, torque), (5500, torque * 0.3f));
        return engine;
    }
}
