namespace Game.Cars;

public sealed partial class RoadCar
{
    public float Stiffness = 30;            // of its springs: newtons per metre for each kilogram
    public float AntiRoll = 9;              // metres per second per second by which it rights itself in a bend
    public float Downforce = 0.2f;          // times its weight at 200 km/h

    public float Lift;                      // metres by which it stands higher than it was built

    const float DamperShare = 0.5f;         // of the damping that stops a bounce at once
    const float ShortestTravel = 0.03f;     // metres beyond where the car rests
    const float EngineBrake = 0.6f, Backwards = 2.5f;       // metres per second per second, without gas: nobody wants to roll on backwards
    const float Halts = 5, Parks = 12, Reverses = 18;       // the same for whoever lets go of everything there, up to the second of these speeds and not from the third on
    const float Turns = 8;                  // of its wheels in a minute with which it rolls
    const float Strolls = 6, Travels = 10;  // metres per second up to which nobody wants to roll on forwards either, and from which on everybody does
    const float Steers = 0.15f, Glides = 1; // of the wheel's way that still counts as straight ahead, and seconds without any wish until it slows down
    const float SoftDrag = 0.5f;            // share of the speed lost per second in deep sand: it costs whoever is fast, and lets everybody get away
    const float Levelling = 6, Calming = 3;                 // per second, in the air
    const float Hop = 4, Settling = 20;     // metres per second up which a bank may throw it, and per second in which it loses the rest
    const float Tumbles = 30, Rights = 40, Steadies = 8;    // kilometres per hour from which a heap would turn it over, and what is done about that, per second
    const float Leans = 0.94f, Lies = 0.3f; // cosines: on any slope a car may lean that much, and from the last on nothing holds it any more
    const float Tipping = 0.88f;            // cosine of the lean from which two wheels on the ground are too few

    float letGoFor;                         // seconds

    /// <summary>Puts the wheels where their objects are while the car rests on its springs.</summary>
    void HangWheels()
    {
        float sag = 9.81f / (4 * Stiffness);
        for (int i = 0; i < wheels.Count; i++)
        {
            var (wheel, hub, axle) = (wheels[i].Road, wheels[i].Transform.LocalPosition, AxleOf(i));
            float travel = MathF.Max(axle.suspensionDistance, sag + ShortestTravel);
            wheel.SuspensionDistance = travel;
            wheels[i].camber = axle.camber;
            wheel.Centre = new(MathF.CopySign(axle.Transform.LocalPosition.X, hub.X), hub.Y - Lift + travel - sag, hub.Z);
            wheel.Spring = Stiffness * body.Mass;
            wheel.Damper = DamperShare * MathF.Sqrt(Stiffness) * body.Mass;
        }
    }

    /// <summary>All wheels lean as the first of their axle, also while somebody else drives them.</summary>
    public void LeanWheels()
    {
        for (int i = 0; i < wheels.Count; i++) wheels[i].camber = AxleOf(i).camber;
    }

    /// <summary>Whoever lets go of everything in a street soon stands, also where it leads down, and sooner backwards. Nobody stays hanging over an edge.</summary>
    float RollsOut(float pace)
    {
        bool isLetGo = gasInput == 0 && brakeInput == 0 && wheels.TrueForAll(static wheel => wheel.isGrounded);
        float downhill = MathF.Max(0, Vector3.Dot(PhysicsWorld.Gravity, Transform.Forward) * MathF.Sign(velocity.Z));
        letGoFor = isLetGo && MathF.Abs(steerInput) < Steers && velocity.Z > 0 ? letGoFor + Clock.StepLength : 0;
        // Nobody who is pushed back, or slides there, rolls.
        if (isLetGo && velocity.Z < 0 && RearWheelCollider.Road.Rpm < -Turns) return MathF.Min(pace, 1) * (Halts - Backwards + downhill) * (1 - Blend.ShareOf(pace, Parks, Reverses));
        if (letGoFor < Glides) return 0;
        return MathF.Min(pace, 1) * (Backwards - EngineBrake + downhill) * (1 - Blend.ShareOf(pace, Strolls, Travels));
    }

    void Balance()
    {
        float pace = velocity.Length();
        var along = OverGround.Normalized;
        float drag = Drivetrain.AirDrag(MathF.Abs(velocity.Z)) / body.Mass;
        if (OnGround) drag += MathF.Min(pace, 1) * (velocity.Z < 0 ? Backwards : EngineBrake) * (1 - Throttle) + RollsOut(pace);
        // Wheels that are meant to slide skim over gravel, where a drift would otherwise be over before it counts.
        if (OnGround && !RearWheelCollider.IsLoose) drag += pace * Softness * SoftDrag * (1 - 0.7f * offroadAbility);
        body.Add(Push.Acceleration, along * -drag);
        if (!OnGround)
        {
            Fly();
            Settle();
            return;
        }
        if (!IsPlayers || !TheManager.dontApplyDownforce) body.Add(Push.Acceleration, Transform.Up * (-9.81f * Downforce * pace * pace / 3086));
        float lean = 0;
        int standing = 0;
        for (int i = 0; i < wheels.Count; i++)
        {
            lean -= wheels[i].Road.Extended * MathF.Sign(wheels[i].Road.Centre.X);
            if (wheels[i].isGrounded) standing++;
        }
        body.AddTurn(Push.Acceleration, Transform.Forward * (lean * AntiRoll));
        if (standing > 2) return;
        Settle();
        if (Transform.Up.Y < Tipping) Fly();
    }

    /// <summary>Off a bank or a rock it would fly over the houses. Off a ramp it may: all its wheels have been on it.</summary>
    void Settle()
    {
        if (!Array.Exists(onLand, static it => it)) return;
        body.Add(Push.Acceleration, Vector3.UnitY * (-Settling * MathF.Max(0, body.Velocity.Y - Hop)));
        if (Transform.Up.Y is > Lies and < Leans && speed > Tumbles) Level(Rights, Steadies);
    }

    /// <summary>Comes down on its wheels, if it took off on them.</summary>
    void Fly() => Level(Levelling, Calming);

    void Level(float rights, float calms)
    {
        var spin = body.Spin - Transform.Up * Vector3.Dot(body.Spin, Transform.Up);
        var upright = Transform.Up.Y > 0 ? Vector3.Cross(Transform.Up, Vector3.UnitY) * rights : Vector3.Zero;
        body.AddTurn(Push.Acceleration, upright - spin * calms);
    }
}
