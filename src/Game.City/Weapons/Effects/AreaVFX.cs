/// <summary>Particles that fill an area as it grows: they follow its ball, or grow by themselves.</summary>
public class AreaVFX : BaseFX
{
    public bool DebugLog_AreaVFX;
    public SceneObject[] GameObjects = [];              // their particles are scaled
    public Vector3 ScaleMultiplier = Vector3.One;       // 0 keeps an axis as it is
    public SphereCollider? SampleCollider;
    public float MinRadius = 1, MaxRadius = 1;          // metres
    public float GrowPerSecond;
    public bool StartFromMin = true;

    readonly List<Particles> particleSystems = new(10);
    float currRadius;

    /// <summary>
    /// The ball decides if there is one; otherwise growth begins at the end that StartFromMin
    /// picks, so shrinking needs the maximum and a negative GrowPerSecond.
    /// </summary>
    float DefaultRadius => SampleCollider?.Radius ?? (StartFromMin ? MinRadius : MaxRadius);

    protected override void Created()
    {
        foreach (var item in GameObjects)
            if (item.Find<Particles>() is { } particles) particleSystems.Add(particles);
        if (DebugLog_AreaVFX && GameManager.ShowDebugs) World.Log.Message($"AreaVFX {Object.Name} started", Object);
        // No end is set yet, so this first run doesn't time out until StartEffect has been called.
        SetAreaRadius(currRadius = DefaultRadius);
        effectIsActive = true;                          // grows or follows also before anybody starts it
    }

    /// <summary>
    /// With a multiplier of (1, 0, 2) and a radius of 3 the scale becomes (3, 1, 6).
    /// </summary>
    public void SetAreaRadius(float radius)
    {
        var scale = new Vector3(Along(ScaleMultiplier.X), Along(ScaleMultiplier.Y), Along(ScaleMultiplier.Z));
        foreach (var particles in particleSystems) particles.Transform.LocalScale = scale;

        float Along(float share) => share == 0 ? 1 : share * radius;
    }

    /// <summary>
    /// Also removes the particles in the air, which DeactivateFX leaves to burn out. The effect
    /// still counts as active.
    /// </summary>
    public void StopAndClearParticleSystems()
    {
        foreach (var particles in particleSystems)
        {
            particles.Stop();
            particles.Clear();
        }
    }

    protected override void ActivateFX()
    {
        SetAreaRadius(currRadius = DefaultRadius);
        foreach (var particles in particleSystems) particles.Play();
    }

    /// <summary>What burns already may burn out.</summary>
    protected override void DeactivateFX()
    {
        foreach (var particles in particleSystems) particles.Stop();
    }

    protected override void Step()
    {
        // Comes first because it may end the effect, and then nothing may be scaled any more.
        base.Step();
        if (!effectIsActive) return;
        // The limits are checked before the step is added, so the radius may pass a limit by one
        // step and then stays there.
        if (SampleCollider != null) currRadius = SampleCollider.Radius;
        else if (GrowPerSecond == 0 || currRadius < MinRadius || currRadius > MaxRadius) return;
        else currRadius += GrowPerSecond * Clock.StepLength;
        SetAreaRadius(currRadius);
    }
}
