namespace Game.Cars;

/// <summary>Engine, gears and air as plain sums, so that the garage can tell what a car will do before anybody drives it.</summary>
public sealed class Drivetrain
{
    public float TopSpeed = 45;             // metres per second; there the air takes all that the engine gives
    public float Pull = 1000;               // newtons at the wheels in the last gear
    public int Gears = 5;
    public float ShiftTime = 0.3f;          // seconds without any pull

    public const float ShiftUp = 0.97f;     // share of full revs at which one changes up with the pedal down

    const float Overrun = 1.05f;            // the last gear would reach this much beyond the top speed
    const float Step = 1.36f;               // from one gear to the next
    const float Launch = 0.45f;             // share of full revs at which the clutch slips while the car starts
    const float Losses = 0.955f;            // share of the pull that slipping tyres leave
    const float Interval = 0.01f, Patience = 90;        // seconds

    /// <summary>By revs, as a share of the full ones. Beyond those the ignition cuts out.</summary>
    static readonly Curve torque = new((0, 0.6f), (0.4f, 0.88f), (0.72f, 1), (1, 0.88f), (1.03f, 0));

    readonly float drive = torque[1 / Overrun];

    /// <summary>Metres per second at full revs. Reverse is a little shorter than the first.</summary>
    public float SpeedOf(int gear) => TopSpeed * Overrun * MathF.Pow(Step, Math.Max(gear, 0) - Gears + 1) * (gear < 0 ? 0.8f : 1);

    /// <summary>Newtons with the pedal down.</summary>
    public float Force(float speed, int gear)
    {
        float full = SpeedOf(gear), revs = speed / full;
        return Pull * TopSpeed * Overrun / full * torque[gear <= 0 ? MathF.Max(Launch, revs) : revs];
    }

    public float AirDrag(float speed) => Pull * drive * speed * speed / (TopSpeed * TopSpeed);

    /// <summary>From rest to a speed, as anybody presses the pedal. Grip is the most that the driven wheels can pass on.</summary>
    public float SecondsTo(float speed, float mass, float grip)
    {
        float reached = 0, time = 0, pause = 0;
        for (int gear = 0; reached < speed && time < Patience; time += Interval)
        {
            float force = pause > 0 ? 0 : MathF.Min(grip, Force(reached, gear)) * Losses * MathF.Min(1, time * 8);
            reached += (force - AirDrag(reached)) / mass * Interval;
            pause -= Interval;
            if (pause > 0 || gear == Gears - 1 || reached < SpeedOf(gear) * ShiftUp) continue;
            gear++;
            pause = ShiftTime;
        }
        return time;
    }

    /// <summary>Finds the pull that takes a car to 100 km/h in a given time.</summary>
    public void TuneTo(float secondsToHundred, float mass, float grip)
    {
        float low = 0, high = mass * 5;          // with more the air would grow thicker than the tyres could push through
        for (int i = 0; i < 24; i++)
        {
            Pull = (low + high) / 2;
            if (SecondsTo(100 / 3.6f, mass, grip) > secondsToHundred) low = Pull;
            else high = Pull;
        }
    }
}
