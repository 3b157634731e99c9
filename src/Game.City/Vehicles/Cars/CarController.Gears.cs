/*
 * Chooses the gear from speed and sets gearEffect, by which Pull scales the push on the body.
 * TuneGears has to run before the first step, as ShiftGears and the engine's pitch divide by
 * speedToNextGear.
 */
namespace Game.Vehicle;

public partial class CarController
{
    const int GearsCount = 6;
    const float lastGearOverallPercentage = 0.3f;       // of the top speed; the others share the rest
    const float LeastSpeed = 0.1f, LeastThrottle = 0.2f;

    protected int currGear;
    protected float speedToNextGear;                    // kilometres per hour
    protected float gearEffect;                         // share of the pull; half of it after a change
    protected float shiftGearTimer, shiftGearTimeOut = 0.9f;        // seconds

    void TuneGears()
    {
        float top = CalcMaxSpeed(isReverse: false);
        // A top of 200 km/h gives 140 / 5 = 28, so gear 6 starts above 140.
        speedToNextGear = (top - lastGearOverallPercentage * top) / (GearsCount - 1);
        shiftGearTimeOut = top / (speedToNextGear * GearsCount);
    }

    protected virtual void ShiftGears(float throttle)
    {
        shiftGearTimer -= Clock.StepLength;
        // While the timer runs gearEffect doesn't recover either, so a change up costs about half
        // the pull for the whole timeout.
        if (shiftGearTimer > 0 || MathF.Abs(speed) < LeastSpeed || MathF.Abs(throttle) < LeastThrottle) return;
        float recovery = 1 - 0.5f * ((float)currGear / GearsCount + (speed - (currGear - 1) * speedToNextGear) / speedToNextGear);
        if (currGear != 0 && speed <= 0) (currGear, recovery, shiftGearTimer) = (0, 1, shiftGearTimeOut);
        // The first test matters in gear 0, whose own limit would be 0. At 28 km/h a gear, gear 2
        // goes up above 56 but gear 3 goes down only below 42, which keeps them from alternating.
        if (speed > speedToNextGear && currGear < GearsCount && speed > speedToNextGear * currGear)
            (currGear, gearEffect, shiftGearTimer) = (currGear + 1, 0.5f, shiftGearTimeOut);
        else if (currGear >= 2 && speed + 0.5f * speedToNextGear < (currGear - 1) * speedToNextGear)
            (currGear, shiftGearTimer) = (currGear - 1, shiftGearTimeOut);
        gearEffect = Blend.Linear(gearEffect, 1, MathF.Abs(recovery) * Clock.StepLength);
    }
}
