namespace Game.Vehicle;

public partial class Autopilot
{
    const float SteerMaxAngle = 60;                     // degrees
    const float RotateForce = 10_000, PullForce = 300_000, EngineTorque = 10_000, BrakeTorque = 10;
    const float HoldingTorque = 1;                      // newton metres at each wheel, for each kilogram
    const float OnBrakeForceMultiplier = 3, TankTurnMultiplier = 2000;
    const float FastestTankTurn = 1;                    // radians per second
    const float SpeedAccuracy = 5;                      // kilometres per hour
    const float StackVelocity = 3, StackTimeToAction = 3;                   // kilometres per hour, seconds

    float stackTimer;                                   // seconds spent standing, then seconds of getting free
    int stackSteerSign;
    bool isStacked;

    /// <summary>Slow moments add up, but for who waits above a bank: to and fro it would get over the edge.</summary>
    void NoticeStacking()
    {
        if (SpeedForItsEnd == 0) (isStacked, stackTimer) = (false, 0);
        else if (!isStacked && rootBody.Velocity.Length() < StackVelocity * ToMetres) isStacked = (stackTimer += Clock.StepLength) > StackTimeToAction;
    }

    /// <summary>Slows down for what is ahead and keeps away from what is beside it.</summary>
    float ProceedSensors(ref float steer, float wanted)
    {
        if (isStacked) return 0;
        float now = speed * 3.6f;
        if (Sees(CollisionTrigger.Sensor.Front)) wanted = now * 0.95f;
        bool left = Sees(CollisionTrigger.Sensor.LeftBlocking), right = Sees(CollisionTrigger.Sensor.RightBlocking);
        if (right) steer = Math.Clamp(steer, -1, 0);
        if (left) steer = Math.Clamp(steer, 0, 1);
        if (Sees(CollisionTrigger.Sensor.Left) && !right) steer += 0.5f;
        else if (Sees(CollisionTrigger.Sensor.Right) && !left) steer -= 0.5f;
        steer = Math.Clamp(steer, -1, 1);
        return Math.Clamp((wanted - now) / SpeedAccuracy, -1, 1);
    }

    /// <summary>Back with the wheels turned one way, then ahead with them turned the other.</summary>
    void ProceedStack(ref float throttle, ref float steer)
    {
        if (!isStacked) return;
        if (stackTimer > 0) stackTimer -= Clock.StepLength;
        else (isStacked, stackSteerSign) = (false, 0);
        if (stackSteerSign == 0) stackSteerSign = -(int)SignOf(steer);
        bool ahead = stackTimer - MathF.Truncate(stackTimer * 0.5f) <= 1;
        (throttle, steer) = ahead ? (1, -stackSteerSign) : (-1, stackSteerSign);
    }

    /// <summary>
    /// It would end in water, or slide down a cliff into it. With one of its ends' corners: it may come to a quay askew, or the hero stands on the other
    /// side of a basin.
    /// </summary>
    bool LosesGround(float throttle)
    {
        const float room = 1.2f, brakes = 4, steep = 0.5f;           // metres before its bumper, metres per second squared, and metres down for each ahead: twice the steepest street
        float way = MathF.Abs(speed) < 0.5f ? throttle : speed;
        var model = drivableVehicle!.VehicleSpecificPrefab;
        float ahead = model.MaxLength / 2 + room + speed * speed / (2 * brakes);
        var (end, side) = (rootBody.Transform.Position + rootBody.Transform.Forward.Level.Normalized * SignOf(way) * ahead, rootBody.Transform.Right * (model.MaxWidth / 2));
        return HasNoGround(end + side, ahead * steep) || HasNoGround(end - side, ahead * steep);
    }

    bool HasNoGround(Vector3 place, float below)
    {
        const float high = 6, wades = 0.2f;             // metres
        var queries = World.Physics.Queries;
        return !queries.Ray(place + Vector3.UnitY * high, -Vector3.UnitY, high + below, out _, Layers.Ground | Layers.Mask(Layers.Water), rootBody)
            || queries.IsDeepAt(place, wades, rootBody);
    }

    void Drive(float throttle, float steer)
    {
        bool isHeld = LosesGround(throttle);
        if (isHeld) throttle = Math.Clamp(-speed, -1, 1);
        Brake(isHeld ? rootBody.Mass * HoldingTorque : 0);          // a push alone doesn't hold a tank on a slope
        float time = Clock.StepLength;
        var transform = rootBody.Transform;
        float pull = throttle * PullForce * time * (throttle * speed < 0 ? OnBrakeForceMultiplier : 1);
        rootBody.Add(Push.Force, transform.Forward * pull);
        foreach (var wheel in wheels) wheel.MotorTorque = isHeld ? 0 : time * throttle * EngineTorque / wheels.Count;

        float turn = SignOf(speed) * steer * RotateForce * time;
        // Without bounds a tank that has arrived would spin like a top.
        if (drivableVehicle!.GetVehicleType() == VehicleType.Tank)
            turn *= MathF.Abs(rootBody.Spin.Y) < FastestTankTurn ? TankTurnMultiplier * Math.Min(1, MathF.Abs(speed)) : 0;
        rootBody.AddTurn(Push.Force, transform.Up * turn);
        if (steeringWheels == null) return;
        float angle = steer * SteerMaxAngle * (1 - MathF.Abs(speed) / (drivableVehicle.MaxSpeed * 1.2f * ToMetres));
        foreach (var wheel in steeringWheels.Wheels) wheel.SteerAngle = angle;
    }

    void Brake(float torque)
    {
        foreach (var wheel in wheels) wheel.BrakeTorque = torque;
    }

    /// <summary>There is nobody to chase any more.</summary>
    public void Rest()
    {
        if (isWorking) Halt();
    }

    /// <summary>It stays where it is.</summary>
    protected void Halt()
    {
        isWorking = false;
        rootBody.Velocity = Vector3.Zero;
        foreach (var wheel in wheels) wheel.MotorTorque = 0;
        Brake(BrakeTorque);
        NavMeshAgent.IsStopped = true;
    }
}
