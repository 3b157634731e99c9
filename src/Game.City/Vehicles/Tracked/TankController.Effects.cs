/*
 * Gives a driven tank its engine sound, emitters and moving tracks, fed by the speed, inputs and
 * wheels that the driving half of the class keeps. StartEffects hooks up the volume, starts the
 * sound and takes emitters from the pool; StopEffects gives them back. In between, Step calls
 * AudioSetup and SmokeRate once Inputs has read the axes. Frame goes by IsInitialized alone, so
 * wheels and tracks still move with the engine off.
 */
namespace Game.Vehicle;

/// <summary>What one sees and hears of a tank that is driven: rolling wheels, tracks that follow the ground, exhaust, dust and its engine.</summary>
public sealed partial class TankController
{
    const float RpmMultipler = 6, EngineRpmMultipler = 5;
    const float SmokeInitMinSpeed = 25, NormalExhaustMaxSpeed = 15;

    public float MinEngineRPM = 1000, MaxEngineRPM = 5000;
    public float TrackOffset;                           // metres of a track's bone above the ground
    public float TrackScrollSpeedMultipler = 1;
    public float TrackLink = 0.16f, TrackBend = 0.5f;   // metres: from one link to the next, and the radius of a track's ends
    public SoundSource? EngineRunningAudioSource;
    public Sound? EngineRunningAudioClip;
    public Template? WheelSlipPrefab;                   // dust behind each wheel
    public Template? NormalExhaustGas, HeavyExhaustGas;

    readonly List<Particles> wheelParticles = [];       // the left wheels, then the right ones
    Particles? initedNormalExhaustGas, initedHeavyExhaustGas;
    float angleLeft, angleRight;                        // degrees
    float runLeft, runRight;                            // metres of the tracks since a link stood there
    float currentVolume;

    // ---- engine, exhaust and dust --------------------------------------------------------------------------------------

    void StartEffects()
    {
        currentVolume = SoundManager.instance.GetSoundValue();
        SoundManager.instance.GameSoundChanged += SetVolume;
        if (EngineRunningAudioSource is { } engine)
        {
            (engine.Sound, engine.Loops, engine.Volume) = (EngineRunningAudioClip, true, currentVolume);
            engine.Play();
        }
        if (tank.ExhaustGasPoint is { } exhaust)
        {
            initedNormalExhaustGas = Emitter(NormalExhaustGas, exhaust, Vector3.Zero);
            initedHeavyExhaustGas = Emitter(HeavyExhaustGas, exhaust, Vector3.Zero);
        }
        // Left before right, because SmokeRate finds the wheel of an emitter by its index in the
        // list.
        foreach (var wheel in left) AddDust(wheel);
        foreach (var wheel in right) AddDust(wheel);
    }

    void SetVolume(float share) => currentVolume = SoundManager.instance.GetSoundValue() * share;

    void AddDust(RoadWheel wheel)
    {
        // Half the suspension's travel is added to the radius: with 0.4 and 0.2 the dust rises 0.5
        // below the wheel's centre. Without a template nothing is added and the list stays empty.
        if (Emitter(WheelSlipPrefab, tank.Object, wheel.Centre - Vector3.UnitY * (wheel.Radius + wheel.SuspensionDistance / 2)) is { } dust)
            wheelParticles.Add(dust);
    }

    static Particles? Emitter(Template? template, SceneObject place, Vector3 at)
    {
        if (template == null) return null;
        var emitter = PoolManager.Instance.GetFromPool<Particles>(template);
        emitter.Object.SetParent(place);
        emitter.Transform.PlaceLocally(at, Quaternion.Identity);
        // It starts silent; SmokeRate decides at each step whether it emits.
        emitter.IsEmitting = false;
        return emitter;
    }

    void StopEffects()
    {
        // Otherwise the sound manager would go on calling a controller that no longer drives, and
        // the next StartEffects would subscribe it twice.
        SoundManager.instance.GameSoundChanged -= SetVolume;
        EngineRunningAudioSource?.Stop();
        PoolManager.Instance.ReturnToPool(initedNormalExhaustGas);
        PoolManager.Instance.ReturnToPool(initedHeavyExhaustGas);
        foreach (var dust in wheelParticles) PoolManager.Instance.ReturnToPool(dust);
        (initedNormalExhaustGas, initedHeavyExhaustGas) = (null, null);
        // Emitters left here would still be switched by SmokeRate after their return, and would
        // shift the indices of those added next.
        wheelParticles.Clear();
    }

    void AudioSetup()
    {
        if (EngineRunningAudioSource is not { } engine) return;
        // The sides are added with their signs, so tracks that run against each other cancel out:
        // 100 and 100 Rpm give 200 * 5 + 1000 = 2000, but 100 and -100 just the 1000 of idling.
        float rpm = Math.Clamp(MathF.Abs(left[0].Rpm + right[0].Rpm) * EngineRpmMultipler + MinEngineRPM, MinEngineRPM, MaxEngineRPM);
        float throttle = Math.Clamp(motorInput, 0, 1), steer = MathF.Abs(steerInput);
        // Driving back adds nothing to the throttle here, though it does make the engine louder
        // below. The floor of 0.35 keeps an idling engine from sinking to the lowest pitch.
        float pitch = Blend.Linear(0.4f, 1,
            (rpm - MinEngineRPM / 1.5f) / (MinEngineRPM + MaxEngineRPM) + Math.Clamp(throttle + Math.Clamp(steer, 0, 0.5f), 0.35f, 0.85f));
        float volume = Math.Clamp(Math.Clamp(MathF.Abs(motorInput), 0, 1) + Math.Clamp(steer, 0, 1), 0.35f, 0.85f) * currentVolume;
        // Each step covers a small share of what is still missing, so pitch and volume glide after
        // the inputs instead of jumping.
        engine.Pitch = Blend.Linear(engine.Pitch, pitch, 2 * Clock.StepLength);
        engine.Volume = Blend.Linear(engine.Volume, volume, 2 * Clock.StepLength);
    }

    void SmokeRate()
    {
        // With five wheels on the left, index 5 is right[0]. Dust needs both speed and a wheel
        // that touches the ground.
        for (int i = 0; i < wheelParticles.Count; i++)
            wheelParticles[i].IsEmitting = speed > SmokeInitMinSpeed && (i < left.Length ? left[i] : right[i - left.Length]).OnGround;
        initedNormalExhaustGas?.IsEmitting = speed < NormalExhaustMaxSpeed;
        initedHeavyExhaustGas?.IsEmitting = MathF.Abs(motorInput) > 0.1f || MathF.Abs(steerInput) > 0.1f;
    }

    // ---- wheels and tracks ---------------------------------------------------------------------------------------------

    protected override void Frame()
    {
        if (!IsInitialized) return;
        // Align comes first, since it brings the run up to date that Scroll shows in the same
        // frame.
        Align(right, tank.WheelTransformsRight, tank.TrackBoneTransformsRight, ref angleRight, ref runRight);
        Align(left, tank.WheelTransformLeft, tank.TrackBoneTransformsLeft, ref angleLeft, ref runLeft);
        Scroll(tank.TrackObjectRight, tank.UselessGearTransformsRight, runRight);
        Scroll(tank.TrackObjectLeft, tank.UselessGearTransformsLeft, runLeft);
    }

    /// <summary>All links look the same, so they run on by one and begin again.</summary>
    void Scroll(Transform? top, Transform[] bends, float run)
    {
        // Z is set, not added to, so the upper run has to rest at 0 in its parent.
        if (top != null) top.LocalPosition = top.LocalPosition with { Z = run };
        foreach (var bend in bends) bend.LocalRotation = Rotations.About(Vector3.UnitX, run / TrackBend * Angles.ToDegrees);
    }

    /// <summary>The track ties all wheels of a side together, so all turn as the middle one does.</summary>
    void Align(RoadWheel[] wheels, Transform[] seen, Transform[] bones, ref float angle, ref float run)
    {
        var middle = wheels[wheels.Length / 2];
        // One turn a minute is 6 degrees a second: 100 Rpm over a frame of 0.02 seconds make 12
        // degrees.
        float turn = middle.Rpm * RpmMultipler * Clock.FrameTime;
        angle = Angles.Wrap(angle + turn);
        // The remainder keeps its sign, so the run stays within one link either way: 0.15 + 0.05
        // becomes 0.04, while rolling back leaves it between -0.16 and 0.
        run = (run + turn * Angles.ToRadians * middle.Radius * TrackScrollSpeedMultipler) % TrackLink;
        var hull = tank.Transform;
        // Wheels without a model, or models without a wheel, are passed over; the bones must reach
        // as far as the shorter of the two.
        for (int i = 0; i < Math.Min(wheels.Length, seen.Length); i++)
        {
            var (wheel, hub) = (wheels[i], wheels[i].Centre - Vector3.UnitY * wheels[i].Extension);
            seen[i].Place(hull.ToWorld(hub), hull.Rotation * Rotations.About(Vector3.UnitX, angle));
            // The bone lies at the bottom of the wheel, raised by TrackOffset, and moves back by
            // the run while the upper part moves forward.
            bones[i].Position = hull.ToWorld(hub - new Vector3(0, wheel.Radius - TrackOffset, run));
        }
    }
}
