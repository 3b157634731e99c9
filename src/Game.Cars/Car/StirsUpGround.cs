namespace Game.Cars;

/// <summary>On loose ground one hears what the wheels roll over, and it flies up behind them. Without that grass would feel like ice.</summary>
public sealed class StirsUpGround(SoundSource rolling, Particles dust) : Component
{
    const float Loose = 0.3f;               // softness from which it is heard in full
    const float FullSpeed = 80, FullSlide = 25;         // kilometres per hour, degrees
    const float Loudest = 0.6f, Quick = 10;             // per second
    const float Thickest = 60, Least = 0.05f;           // a second; share from which it begins
    const float LowPitch = 0.75f, PitchRange = 0.5f;

    static readonly Colour turf = new(0.92f, 0.93f, 0.84f), sand = new(1, 1, 1);
    const float Turf = 0.7f;                // softness below which grass holds the ground together

    RoadCar car = null!;
    float stirs;

    protected override void Created() => car = Object.Get<RoadCar>();

    protected override void Frame()
    {
        float pace = car.speed / FullSpeed, slide = MathF.Abs(car.SlipAngle) / FullSlide;
        float goal = car.OnGround ? Blend.ShareOf(car.Softness, 0, Loose) * MathF.Min(1, pace * (1 + slide)) : 0;
        stirs = Blend.Linear(stirs, goal, Clock.Share(Quick));
        rolling.Object.IsOn = stirs > Least;
        rolling.Volume = stirs * Loudest;
        rolling.Pitch = LowPitch + MathF.Min(1, pace) * PitchRange;
        (dust.Rate, dust.Tint) = (stirs * Thickest, car.Softness < Turf ? turf : sand);
        if (stirs > Least != dust.IsEmitting)
        {
            if (dust.IsEmitting) dust.Stop();
            else dust.Play();
        }
    }
}
