namespace RooftopRedline.Content;

/// <summary>The plate below the car turns as the car does, and one hears its motor.</summary>
sealed class Turntable : Component
{
    const float Slowest = 4;                // degrees per second
    const double Rests = 0.15;              // seconds without a turn; some pictures have none, since steps are rarer

    readonly SoundSource motor = new() { Path = "Sounds/turntable_loop", Loops = true, IsFlat = true };
    Sound stop = null!;
    float last;
    double turnedAt = double.NegativeInfinity;

    protected override void Created()
    {
        Object.Add(motor);
        stop = SoundKit.Any("turntable_stop");
    }

    protected override void Late()
    {
        if (!TheManager.carObject.IsAlive) return;
        float angle = TheManager.carObject.Transform.Angles.Y;
        Transform.LocalAngles = new(0, angle, 0);
        if (MathF.Abs(Angles.Between(last, angle)) > Slowest * Clock.FrameTime) turnedAt = Clock.RealTime;
        bool turns = Clock.RealTime < turnedAt + Rests;
        last = angle;
        if (turns == motor.IsPlaying) return;
        if (turns) motor.Play();
        else
        {
            motor.Stop();
            motor.PlayOnce(stop);
        }
    }
}
