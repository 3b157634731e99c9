namespace Game.Cars;

public sealed partial class RoadCar
{
    public float Grip = 1.1f;               // of the front tyres: how many times the car's weight they hold sideways
    public float RearGrip = 1.06f;          // times that
    public float Forgiveness = 0.9f;        // share of the grip that is left in a slide: near 1 it goes gradually, lower it lets go
    public float SteerAngle = 34;           // degrees, while it stands
    public float Eagerness = 3;             // how hard it turns towards where the wheels point, per second
    public float Catch = 0.65f;             // share of a slide by which the front wheels steer against it by themselves
    public float LooseRear = 0.72f;         // times the rear grip while one drifts
    public float SlideHeld = 30;            // degrees at which a drift settles

    const float TurnsIn = 0.4f, LetsGo = 0.8f;             // of the wheel's way that hands are ahead of the arrows: a tap moves the car aside
    const float SlowTurnsIn = 0.25f, SlowHands = 0.8f;     // of its way at once, and then per second, at walking pace: else a tap throws the car into the next lane
    const float SlowSpeed = 20, QuickSpeed = 35;            // kilometres per hour up to which hands are calm, and from which they are as quick as the arrows
    const float DriftCounts = 3;            // how much more the first part of the wheel's way turns than the last, with loose rear wheels
    const float TownGrip = 1.9f;            // times the grip sideways in a street: its corners are sharper than real tyres allow
    const float TownSpeed = 60, OpenSpeed = 150;            // kilometres per hour up to which that counts in full, and from which it doesn't
    const float FastestTurn = 1.3f;         // radians per second
    const float TownHelp = 3;               // power of that grip by which the body is helped round, and back
    const float TractionShare = 0.97f;      // of the grip that a wheel may use to pull, and to brake
    const float Stops = 30;                 // metres per second squared, beside its brakes, for a car that is taken from its driver
    const float PeakSlip = 0.13f;           // of the speed, at which tyres hold best: some 7 degrees
    const float EndSlip = 0.75f;
    const float DriftBegins = 13, DriftEnds = 8;            // degrees
    const float SlowestDrift = 25;          // kilometres per hour
    const float SlideHelp = 7, SlideChange = 3.2f;          // per second: how hard, and how fast a drift finds its angle
    const float CalmSlide = 4;              // degrees that nobody has to steer against
    const float Follows = 8, Breaks = 16;   // degrees by which its nose may be ahead of its way before it is helped less, and not at all
    const float WidestAngle = 48;           // degrees of a wheel that steers against a slide
    const float SlowestFollowed = 5;        // metres per second from which it follows its road
    const float ComesBack = 0.6f;           // seconds after an arrow until the car follows its road in full: the tap has moved it aside by then

    /// <summary>How soft the ground below a collider is, from 0, a street, to 1, sand. The scenes know.</summary>
    public static Func<Collider, float> LoosenessOf { get => looseness.Value; set => looseness.Value = value; }

    /// <summary>Whether a collider is a road, on which a car that got lost may be put back.</summary>
    public static Func<Collider, bool> IsRoad { get => roads.Value; set => roads.Value = value; }

    /// <summary>Whether a collider is the ground that lies there: no ramp, and nobody means to fly off it.</summary>
    public static Func<Collider, bool> IsLand { get => land.Value; set => land.Value = value; }

    /// <summary>Where the road leads at a place, for whoever drives there in a direction. Nothing beside roads.</summary>
    public static Func<Vector3, Vector3, Vector3?>? RoadAlong { get => leads.Value; set => leads.Value = value; }

    /// <summary>Likewise in a bend where hands that hold no key aren't led.</summary>
    public static Func<Vector3, Vector3, Vector3?>? BendAlong { get => bends.Value; set => bends.Value = value; }

    /// <summary>Whether the traffic at a place drives in a direction. Nothing where none drives.</summary>
    public static Func<Vector3, Vector3, bool>? IsWithTraffic { get => traffic.Value; set => traffic.Value = value; }

    static readonly PerWorld<Func<Vector3, Vector3, Vector3?>?> leads = new(), bends = new();
    static readonly PerWorld<Func<Vector3, Vector3, bool>?> traffic = new();
    static readonly PerWorld<Func<Collider, float>> looseness = new(static () => static _ => 0);
    static readonly PerWorld<Func<Collider, bool>> roads = new(static () => static _ => true);
    static readonly PerWorld<Func<Collider, bool>> land = new(static () => static _ => false);

    readonly Collider?[] grounds = new Collider?[4];
    readonly float[] softness = new float[4];
    readonly bool[] onLand = new bool[4];
    readonly ShortTap tap = new(lasts: 0.06f);
    float tapped;                           // the side to which a tap is still being finished
    float turned;                           // of the wheel's way, by the hands
    float free;                             // from 0 to 1: how much the car follows its road against the last arrow
    float steered;                          // the side of that arrow

    /// <summary>Times the car's weight that its front tyres hold sideways at this speed. Whoever wants to slide gets no help against it.</summary>
    float Hold => RearWheelCollider.IsLoose ? Grip : Grip * Blend.Linear(TownGrip, 1, Blend.ShareOf(speed, TownSpeed, OpenSpeed));

    /// <summary>The bend, one by its radius in metres, that takes all that its tyres hold at this speed.</summary>
    public float SharpestBend => Hold * 9.81f * 3.6f * 3.6f / MathF.Max(speed * speed, 1);

    /// <summary>Share of the grip that loose ground leaves a wheel.</summary>
    float Firmness(int wheel) => 1 - softness[wheel] * Blend.Linear(0.45f, 0.12f, offroadAbility);

    /// <summary>Of the ground below the rear wheels, from 0 to 1.</summary>
    public float Softness => (softness[2] + softness[3]) / 2;

    /// <summary>With all four wheels.</summary>
    public bool IsOnRoad => Array.TrueForAll(grounds, static ground => ground != null && IsRoad(ground));

    void FeelGround()
    {
        for (int i = 0; i < wheels.Count; i++)
        {
            var ground = wheels[i].Road.Ground;
            if (ground != grounds[i] && ground != null) (grounds[i], softness[i], onLand[i]) = (ground, LoosenessOf(ground), IsLand(ground));
        }
    }

    /// <summary>What shops and pedals have changed becomes grip.</summary>
    void SettleTyres()
    {
        for (int i = 0; i < wheels.Count; i++)
        {
            var (wheel, like) = (wheels[i].Road, AxleOf(i));
            bool isRear = i >= 2;
            float hold = Grip * (isRear ? RearGrip : 1) * Firmness(i);
            float sideways = hold * (isRear && like.IsLoose ? LooseRear : Hold / Grip);
            wheel.Sideways = new(PeakSlip, sideways, EndSlip, sideways * Forgiveness);
            wheel.Forward = new(PeakSlip, hold, EndSlip, hold * 0.9f);
            wheel.SharedGrip = isRear ? 0.85f : 0.6f;
        }
    }

    /// <summary>
    /// What the hands make of the input: an arrow goes over softly, but the car has to answer at once, and to go straight on when it is let go.
    /// With loose rear wheels hands are soft, and the first part of the way counts most.
    /// </summary>
    public float Wheel => RearWheelCollider.IsLoose ? MathF.CopySign(1 - MathF.Pow(1 - MathF.Abs(steerInput), DriftCounts), steerInput)
        : Blend.Towards(steerInput, steerWish, MathF.Abs(steerWish) < MathF.Abs(steerInput) ? LetsGo : TurnsIn);

    /// <summary>Slow, the longer an arrow is held the farther they turn the wheel; they let it go at once.</summary>
    float Hands()
    {
        tapped = tap.GoesOn(steerWish);
        float wheel = Math.Clamp(Wheel, -1, 1), quick = Blend.ShareOf(speed, SlowSpeed, QuickSpeed);
        if (RearWheelCollider.IsLoose || handbrakeInput > 0) return wheel;
        if (tapped != 0) wheel = tapped * TurnsIn;
        if (quick == 1) return wheel;
        float goesOn = MathF.Max(0, turned * MathF.Sign(wheel)) + Blend.Linear(SlowHands, ArrowsControlButton.sensitivity, quick) * Clock.StepLength;
        float most = MathF.Max(Blend.Linear(SlowTurnsIn, TurnsIn, quick), goesOn);
        return Math.Clamp(wheel, -most, most);
    }

    void Steer()
    {
        float pace = MathF.Max(MathF.Abs(velocity.Z), 1), input = turned = canControl ? Hands() : 0;
        // No more than the tyres can use: beyond that a car only scrubs along.
        float holds = Hold * Firmness(0) * 9.81f / pace, turn = MathF.Min(holds, FastestTurn);
        float most = MathF.Min(SteerAngle, (MathF.Atan(Wheelbase * turn / pace) + MathF.Atan(PeakSlip * turn / holds)) * Angles.ToDegrees);
        input = FreeHands.Join(input, AlongTheRoad(turn), steerWish);
        float slide = velocity.Z > 0 ? MathF.Max(0, MathF.Abs(SlipAngle) - CalmSlide) * MathF.Sign(SlipAngle) : 0;
        float angle = Math.Clamp(input * most + slide * Catch, -WidestAngle, WidestAngle);
        wheels[0].Road.SteerAngle = wheels[1].Road.SteerAngle = angle;
        if (OnGround) Help(input, input * MathF.Min(turn, pace * MathF.Tan(most * Angles.ToRadians) / Wheelbase), pace);
    }

    /// <summary>What is added to the wheel. Without help the road is his alone.</summary>
    float AlongTheRoad(float fastest)
    {
        float wish = steerWish != 0 ? steerWish : tapped;
        bool isHelped = IsPlayers && ESP && canControl && OnGround && handbrakeInput == 0 && velocity.Z > SlowestFollowed && !driftingNow && !RearWheelCollider.IsLoose;
        free = isHelped && wish == 0 ? MathF.Min(1, free + Clock.StepLength / ComesBack) : 0;
        if (!isHelped) steered = 0;
        else if (wish != 0) steered = wish;
        if (!isHelped || RoadAlong?.Invoke(Transform.Position + body.Velocity * FreeHands.Foresight, Transform.Forward) is not { } road) return 0;
        float follows = FreeHands.InStreets.Follow(Transform.Forward, road, fastest);
        return follows * steered > 0 ? follows : follows * free;
    }

    /// <summary>Helps the body to turn as fast as its wheels ask for, which is what makes a car feel awake.</summary>
    void Help(float input, float wanted, float pace)
    {
        float turns = Vector3.Dot(body.Spin, Transform.Up);
        if (RearWheelCollider.IsLoose && driftingNow)
        {
            body.AddTurn(Push.Acceleration, Transform.Up * ((SpinOfSlide(input) - turns) * SlideHelp));
            return;
        }
        // Under the brake tyres can't bend its way as well, and it would turn round in each corner.
        if (ESP && handbrakeInput == 0) wanted *= 1 - Blend.ShareOf(-SlipAngle * MathF.Sign(input), Follows, Breaks);
        float help = Eagerness * MathF.Pow(Hold / Grip, TownHelp) * (RearWheelCollider.IsLoose || handbrakeInput > 0 ? 0.35f : ESP ? 1 : 0.5f) * MathF.Min(1, pace / 5);
        body.AddTurn(Push.Acceleration, Transform.Up * ((wanted * MathF.Sign(velocity.Z) - turns) * help));
    }

    /// <summary>
    /// Who steers into a slide and stays on the gas holds it at the car's own angle; who lets go comes back, and who steers against it comes
    /// back at once.
    /// </summary>
    float SpinOfSlide(float input)
    {
        float wanted = -input * SlideHeld * (0.35f + 0.65f * Throttle);
        // Radians per second by which its way bends, whatever its nose does.
        float bend = Safe.Divide(Vector3.Cross(lastVelocity, body.Velocity).Y, body.Velocity.Level.LengthSquared() * Clock.StepLength);
        return bend + (SlipAngle - wanted) * Angles.ToRadians * SlideChange;
    }

    void Brake()
    {
        float pedal = PedalsAreSwapped ? gasInput : brakeInput;
        bool isCarried = RearWheelCollider.Road.GroundVelocity.Level != Vector3.Zero;
        bool rests = MathF.Abs(velocity.Z) < (isCarried ? FastestOnFerry : FastestHold) && Throttle == 0 && !changingGear;
        // Nobody is at the wheel, and behind a finish there may be water.
        if (!canControl && OnGround && body.Velocity.Length() is > FastestHold and var pace)
            body.Add(Push.Acceleration, body.Velocity.Normalized * -MathF.Min(Stops, pace / Clock.StepLength));
        for (int i = 0; i < wheels.Count; i++)
        {
            var wheel = wheels[i].Road;
            if (!canControl || rests)
            {
                (wheel.MotorTorque, wheel.BrakeTorque) = (0, brakeTorque);
                continue;
            }
            float torque = Math.Clamp(pedal, 0, 1) * brakeTorque * (i < 2 ? 0.6f : 0.4f);
            if (ABS) torque = MathF.Min(torque, wheel.Forward.Peak * wheel.Load * TractionShare * wheel.Radius);
            if (i >= 2 && handbrakeInput > 0) (torque, wheel.MotorTorque) = (MathF.Max(torque, handbrakeInput * brakeTorque), 0);
            wheel.BrakeTorque = torque;
        }
    }
}
