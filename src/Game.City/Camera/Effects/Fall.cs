namespace Game.Character.CameraEffects;

/// <summary>The hero lands: the camera dips, deeper after a faster fall.</summary>
public sealed class Fall : CameraEffect
{
    public float Mass, Distance, Strength, Damping;
    public float Force;                 // added to the speed of the dip in each of the first pictures
    public int ForceFrames;
    public float ImpactVelocity;        // metres per second

    const float DeepestDip = 2, DeepestFrom = 10;       // metres, and the metres per second that take it there

    readonly Spring spring = new();
    float frameCounter;
    float DistanceMax;

    protected override void OnPlay()
    {
        spring.Setup(Mass, Distance, Strength, Damping);
        frameCounter = ForceFrames;
        DistanceMax = DeepestDip * float.Clamp(ImpactVelocity / DeepestFrom, 0, 1);
    }

    protected override void OnUpdate()
    {
        float pushed = MathF.Min(frameCounter, Clock.Pictures);
        spring.AddForce(Force * pushed);
        frameCounter -= pushed;
        corvaneCamera.Transform.Position -= Vector3.UnitY * MathF.Min(spring.Calculate(Clock.FrameTime), DistanceMax) * Fade;
    }
}
