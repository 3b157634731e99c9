namespace Game.Cars;

public sealed partial class RoadCar
{
    public float PullPerTorque = 0.5f;      // newtons in the last gear for each unit of the engine's torque
    public float Reach = 1;                 // times `maxSpeed`: where the air holds a stronger engine
    public float FrontDrive = 1;            // share of the pull that goes to the front wheels
    public float IdleRpm = 900, TopRpm = 6700;
    public float TurboTorque;               // share of `engineTorque` that comes only with the turbo's breath

    public int direction { get; private set; } = 1;         // -1 while it is in reverse
    public int currentGear { get; private set; }            // from 0; -1 is reverse
    public bool changingGear { get; private set; }
    public float engineRPM { get; private set; }
    public bool engineRunning { get; private set; } = true;

    /// <summary>From 0 to 1: how hard the engine works, and how much the turbo blows.</summary>
    public float Throttle { get; private set; }
    public float Spool { get; private set; }
    public bool BurnsNitro { get; private set; }

    const float ShiftShare = 0.36f;         // of the gear delay in which nothing pulls; the rest is how long it keeps a gear at least
    const float ShortestShift = 0.06f;      // seconds
    const float CalmRevs = 0.62f;           // share of full revs at which it changes up while nobody presses a pedal
    const float LowestRevs = 0.64f;         // share of those below which it changes down,
    const float RevsAfter = 0.85f;          // if the next gear has room for it
    const float MostSpin = 1.12f;           // times the car's speed by which turning wheels count when gears are chosen
    const float Ramp = 0.8f;                // metres per second squared that a slope takes, from which it counts
    const float TurnAround = 0.12f;         // seconds on the brake before it goes into reverse
    const float ReverseShare = 1.1f;        // of the pull
    const float NitroTime = 7, NitroRefill = 45;            // seconds for the whole tank
    const float NitroSpeed = 1.16f;         // times the top speed
    const float NitroTwice = 40;            // metres per second at which it pushes twice as hard as from rest: the engine pulls less and less there, and one wants to feel it
    const float SpoolTime = 0.7f, BlowOffTime = 0.15f;      // seconds
    const float RevTime = 0.12f;            // seconds in which the needle follows

    readonly Drivetrain drivetrain = new();
    float shiftEnds = float.NegativeInfinity, keptUntil, standsFor, time;
    int nextGear;

    /// <summary>Kilometres per hour on a level street.</summary>
    public float TopSpeed => maxSpeed * Reach;

    public float NitroTopSpeed => TopSpeed * NitroSpeed;

    /// <summary>What it can do with all that it has now.</summary>
    public Drivetrain Drivetrain
    {
        get
        {
            drivetrain.TopSpeed = (BurnsNitro ? NitroTopSpeed : TopSpeed) / 3.6f;
            drivetrain.Pull = engineTorque * PullPerTorque;
            drivetrain.Gears = totalGears;
            drivetrain.ShiftTime = ShiftTimeOf(gearShiftingDelay);
            return drivetrain;
        }
    }

    /// <summary>From rest to a speed in metres per second, with all that it has now.</summary>
    public float SecondsTo(float speed)
    {
        float mass = Object.Get<Body>().Mass;
        return Drivetrain.SecondsTo(speed, mass + 2 * FrontWheelCollider.Road.Mass, mass * 9.81f * Grip * WeightOnDriven(FrontDrive, Grip));
    }

    /// <summary>The share of a car's weight that lies on the wheels that pull, while they do. The harder they do, the more of it goes to the rear.</summary>
    public static float WeightOnDriven(float frontDrive, float grip)
    {
        const float height = 0.2f;              // of its middle, by the way between its axles
        return frontDrive switch { > 0.9f => 0.42f, < 0.1f => 0.42f / (1 - height * grip), _ => 0.95f };
    }

    public static float ShiftTimeOf(float delay) => MathF.Max(ShortestShift, delay * ShiftShare);

    public void StartEngine() => engineRunning = true;
    public void KillEngine() => engineRunning = false;

    // ---- gears ---------------------------------------------------------------------------------------------------------

    /// <summary>-1 is reverse. It takes the car's own time, and nothing else can be chosen meanwhile.</summary>
    public void ChangeGear(int gear)
    {
        if (changingGear || gear == currentGear || gear < -1 || gear >= totalGears) return;
        (changingGear, nextGear, shiftEnds) = (true, gear, time + ShiftTimeOf(gearShiftingDelay));
    }

    /// <summary>At once, for a car that was put somewhere.</summary>
    public void TakeFirstGear()
    {
        (changingGear, currentGear, direction, keptUntil) = (false, 0, 1, time);
        if (IsPlayers) ShowDirection();
    }

    void ChooseGear()
    {
        time += Clock.StepLength;
        if (changingGear)
        {
            if (time < shiftEnds) return;
            (changingGear, currentGear, keptUntil) = (false, nextGear, time + gearShiftingDelay * (1 - ShiftShare));
            direction = currentGear < 0 ? -1 : 1;
            if (IsPlayers) ShowDirection();
        }
        if (!useAutomaticGear && IsPlayers || !canControl) return;
        if (!TurnsAround()) ShiftByItself();
    }

    /// <summary>Whoever keeps braking at a standstill wants to go back, and whoever gives gas there wants to go on.</summary>
    bool TurnsAround()
    {
        float wish = gasInput - brakeInput;
        bool stands = MathF.Abs(velocity.Z) < 1;
        standsFor = stands && wish * direction < -0.1f || stands && direction < 0 && wish == 0 ? standsFor + Clock.StepLength : 0;
        if (standsFor < TurnAround) return direction < 0;
        standsFor = 0;
        ChangeGear(direction > 0 ? -1 : 0);
        shiftEnds = time;                   // nothing turns that would have to be waited for
        return true;
    }

    void ShiftByItself()
    {
        if (time < keptUntil && brakeInput == 0 || !OnGround) return;
        // By the ground rather than by the wheels, since those may spin.
        float pace = MathF.Abs(velocity.Z), revs = MathF.Min(RollingSpeed(), pace * MostSpin) / drivetrain.SpeedOf(currentGear);
        // Who brakes wants the next gear ready, and to hear how slow he is.
        float up = Blend.Linear(CalmRevs, Drivetrain.ShiftUp, MathF.Max(Throttle, brakeInput));
        // Rolling on it keeps its gear, or it would climb to the last one while it slows down.
        if (revs > (Throttle > 0 ? up : Drivetrain.ShiftUp) && currentGear < totalGears - 1)
        {
            if (Climbs(pace, currentGear + 1)) ChangeGear(currentGear + 1);
        }
        else
        {
            // Whoever has hit something is slow all at once: no gear in between would help him.
            int gear = currentGear;
            while (gear > 0 && revs < LowestRevs * up && pace < drivetrain.SpeedOf(gear - 1) * RevsAfter * up) revs = pace / drivetrain.SpeedOf(--gear);
            ChangeGear(gear);
        }
    }

    /// <summary>Up a ramp it loses speed while nothing pulls. In a gear that is then too long it would change to and fro all the way.</summary>
    bool Climbs(float pace, int gear)
    {
        float slope = Transform.Forward.Y * 9.81f, after = pace - slope * drivetrain.ShiftTime;
        return slope < Ramp || after > LowestRevs * Drivetrain.ShiftUp * drivetrain.SpeedOf(gear)
            && drivetrain.Force(after, gear) - drivetrain.AirDrag(after) > slope * body.Mass;
    }

    void ShowDirection()
    {
        if (direction < 0)
        {
            TheManager.SetActiveLensFlares(true);
            CarMaterials.SetBrakeMaterial(1);
        }
        else if (speed < 10)
        {
            TheManager.SetActiveLensFlares(false);
            CarMaterials.SetBrakeMaterial(CarMaterials.brakeLightsOnDefaultEmmision);
        }
    }

    // ---- pull ----------------------------------------------------------------------------------------------------------

    /// <summary>With automatic gears the brake is the gas of who goes back.</summary>
    bool PedalsAreSwapped => direction < 0 && (useAutomaticGear || !IsPlayers);

    void Drive()
    {
        float gas = PedalsAreSwapped ? brakeInput : gasInput;
        float pedal = canControl && engineRunning ? Math.Clamp(gas, 0, 1) : 0;
        Throttle = changingGear ? 0 : pedal;
        Nitro(pedal);
        var train = Drivetrain;
        float full = train.SpeedOf(currentGear), rolling = RollingSpeed();
        // Spinning wheels meet the end of the revs.
        float force = train.Force(rolling, currentGear) * Throttle * (1 - 0.2f * Damage) * Breath();
        if (direction < 0) force *= -ReverseShare;
        for (int i = 0; i < wheels.Count; i++) Pull(wheels[i].Road, force * (i < 2 ? FrontDrive : 1 - FrontDrive) / 2);
        ShowRevs(Throttle == 0 && !OnGround ? 0 : MathF.Min(1.02f, rolling / full));        // wheels in the air may spin on, with the clutch open
    }

    void Pull(RoadWheel wheel, float force)
    {
        if (TCS && !wheel.OnGround) force *= 0.2f;
        else if (TCS)
        {
            float spins = MathF.Max(0, MathF.Abs(wheel.ForwardSlip) - PeakSlip * 0.8f);
            float most = wheel.Forward.Peak * wheel.Load * TractionShare * MathF.Max(0.2f, 1 - spins * 8);
            force = Math.Clamp(force, -most, most);
        }
        wheel.MotorTorque = force * wheel.Radius;
    }

    float RollingSpeed()
    {
        float front = wheels[0].Road.Spin + wheels[1].Road.Spin, rear = wheels[2].Road.Spin + wheels[3].Road.Spin;
        return MathF.Max(0, (front * FrontDrive + rear * (1 - FrontDrive)) / 2 * wheels[0].Road.Radius * direction);
    }

    void Nitro(float pedal)
    {
        bool isWanted = boostInput > 1;
        BurnsNitro = isWanted && !WaitsForGreen && NoS > 0 && pedal > 0.5f && direction > 0;
        // Whoever still presses when it is empty gets no drops, or it would stutter.
        float change = BurnsNitro ? -1 / NitroTime : isWanted && NoS == 0 ? 0 : 1 / NitroRefill;
        NoS = Math.Clamp(NoS + change * CarPerformance.maxNosTank * Clock.StepLength, 0, CarPerformance.maxNosTank);
        if (!BurnsNitro || !OnGround || WheelsAreTaken) return;
        // Through the tyres nobody would feel it at the start, when they can't take any more.
        float pull = Drivetrain.Force(RollingSpeed(), Math.Min(currentGear, totalGears - 1));
        body.Add(Push.Force, Transform.Forward * (pull * (boostInput - 1) * (1 + speed / 3.6f / NitroTwice)));
    }

    /// <summary>The turbo needs a moment of gas before it gives its share.</summary>
    float Breath()
    {
        float goal = useTurbo ? Throttle * Blend.ShareOf(engineRPM, TopRpm * 0.3f, TopRpm * 0.6f) : 0;
        if (!changingGear) Spool = Blend.Towards(Spool, goal, Clock.StepLength / (goal > Spool ? SpoolTime : BlowOffTime));
        return 1 - TurboTorque * (1 - Spool);
    }

    void ShowRevs(float revs)
    {
        float slipping = currentGear <= 0 ? 0.4f * Throttle : 0;        // the clutch, while it starts
        float goal = !engineRunning ? 0 : IdleRpm + (TopRpm - IdleRpm) * (changingGear ? revs * 0.7f : MathF.Max(revs, slipping));
        engineRPM = Blend.Linear(engineRPM, goal, Clock.StepLength / RevTime);
    }
}
