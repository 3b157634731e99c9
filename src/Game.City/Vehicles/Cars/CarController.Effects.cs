/*
 * Gives a driven car its engine, brake and gear-change sounds, its brake lights and its sparks.
 * TuneEngine picks the sounds once, when the car is taken over. Each step of driving then calls
 * BrakeEffect and, once the gear is settled, ProceedEnginePitchSound, which moves pitch and volume
 * and leaves the choice of sound to ProceedEngineSound. They read speed, isBraking, currGear and
 * speedToNextGear, so these must be up to date first. Particles stands apart and answers contacts.
 */
namespace Game.Vehicle;

public partial class CarController
{
    const float StartPitch = 0.7f;
    const float minScratchVelocity = 3;                 // metres per second along the surface
    const float normalizedImpactAngle = 0.7f;
    const float SparksTime = 1;                         // seconds
    const float Coasting = 0.45f;                       // how loud an engine is that pulls nothing
    const float PedalRate = 8;                          // share of the way per second

    public Template? ScratchParticles;

    Sound? gearShiftSound;                              // its own: a shared set of sounds must not keep those of another car
    List<Sound> engineSounds = [];
    float averageSpeed;
    /// <summary>
    /// Set while the car brakes or coasts; when the throttle returns, pitch then glides to its
    /// target instead of jumping there.
    /// </summary>
    bool reducePitch;

    void TuneEngine(DrivableVehicle vehicle)
    {
        if (carSpecific == null) return;
        // An empty list counts as none, so the prefab's sounds step in. With neither,
        // ProceedEngineSound has nothing to do.
        engineSounds = carSpecific.EngineSounds is { Count: > 0 } own ? own : vehicle.SoundsPrefab?.EngineSounds ?? [];
        gearShiftSound = carSpecific.GearShiftSound ?? vehicle.SoundsPrefab?.GearShiftSound;
        if (carSpecific.BrakeSound != null && BrakeAudioSource != null)
            (BrakeAudioSource.Sound, BrakeAudioSource.Loops) = (carSpecific.BrakeSound, true);
        EngineAudioSource?.Pitch = StartPitch;
    }

    // ---- engine --------------------------------------------------------------------------------------------------------

    protected virtual void ProceedEnginePitchSound(float throttle)
    {
        if (EngineAudioSource == null || carSpecific == null) return;
        float time = Clock.StepLength, offset = carSpecific.PitchOffset, pitch = EngineAudioSource.Pitch;
        averageSpeed = Blend.Linear(averageSpeed, speed, time);
        bool isLow = currGear < 2;
        float low = offset + (isLow ? 0.4f : 0.45f), high = offset + (isLow ? 1.5f : 2);
        // Gears 0 and 1 climb from low; higher ones take the share of the gear's top speed. With
        // offset 0 and 28 km/h a gear, 70 km/h in gear 3 gives 70 / 84 = 0.83.
        float target = isLow ? low * (1 + MathF.Abs(averageSpeed) / speedToNextGear + offset) : averageSpeed / (currGear * speedToNextGear) + offset;
        bool wasReduced = reducePitch, accelerates = MathF.Abs(throttle) >= 0.1f;
        if (accelerates) ProceedEngineSound(currGear);
        else
        {
            reducePitch = true;
            if (MathF.Abs(speed) < 1) ProceedEngineSound(0);        // it stands and idles
        }
        EngineAudioSource.Volume = Blend.Linear(EngineAudioSource.Volume, Math.Max(Coasting, MathF.Abs(throttle)), PedalRate * time);

        if (isBraking)
        {
            reducePitch = true;
            pitch = Blend.Linear(pitch, low, 5 * time);
        }
        else if (accelerates && wasReduced)
        {
            pitch = Math.Clamp(Blend.Linear(pitch, target, 5 * time), low, high);
            if (MathF.Abs(pitch - target) <= 0.01f) reducePitch = false;
        }
        else if (reducePitch) pitch = Blend.Linear(pitch, low, 5 * time);
        else pitch = AllOnGround() ? Math.Clamp(target, low, high) : Blend.Linear(pitch, high * 0.5f, high * time);
        EngineAudioSource.Pitch = pitch;
    }

    void ProceedEngineSound(int id)
    {
        if (engineSounds.Count == 0) return;
        // Index 0 serves idling and gear 0. Gears beyond the list share its last sound: with three
        // sounds, gears 2 to 6 use index 2.
        var sound = engineSounds[Math.Min(id, engineSounds.Count - 1)];
        if (EngineAudioSource!.Sound != sound)
        {
            // Neither neutral nor reverse is shifted under load.
            if (gearShiftSound != null && id > 0 && speed > 0) PointSoundManager.Instance?.PlaySoundAtPoint(Transform.Position, gearShiftSound);
            EngineAudioSource.Sound = sound;
        }
        if (!EngineAudioSource.IsPlaying) EngineAudioSource.Play();
    }

    // ---- brakes --------------------------------------------------------------------------------------------------------

    protected virtual void BrakeEffect()
    {
        if (carSpecific == null) return;
        if (BrakeAudioSource != null)
        {
            // One gear's width is 0.14 of the top speed; braking below that stays silent.
            bool screeches = isBraking && MathF.Abs(speed) > speedToNextGear && AllOnGround();
            if (screeches && !BrakeAudioSource.IsPlaying) BrakeAudioSource.Play();
            else if (!screeches && BrakeAudioSource.IsPlaying) BrakeAudioSource.Stop();
        }
        // The first light stands for the rest, so they are written only when braking starts or
        // ends. A null or empty list returns here, too.
        if (carSpecific.Taillights is not [var first, ..] lights || isBraking == first.IsOn) return;
        foreach (var light in lights) light.IsOn = isBraking;
    }

    // ---- scratches -----------------------------------------------------------------------------------------------------

    /// <summary>Sparks where the car grazes something.</summary>
    public override void Particles(Contact collision)
    {
        if (ScratchParticles == null) return;
        var (normal, way) = (collision.Normal, collision.RelativeVelocity);
        // The velocity's direction without its part along the normal. For normal (0, 1, 0) and
        // velocity (4, -3, 0) it is (1, 0, 0): 4 m/s along the surface and a cosine of 0.8 pass
        // both limits.
        var along = Vector3.Cross(Vector3.Cross(normal, way), normal).Normalized;
        if (MathF.Abs(Vector3.Dot(along, way)) <= minScratchVelocity || Vector3.Dot(along, way.Normalized) <= normalizedImpactAngle) return;
        var sparks = PoolManager.Instance.GetFromPool(ScratchParticles, collision.Point, Rotations.Looking(along + way) ?? Quaternion.Identity);
        PoolManager.Instance.ReturnToPoolWithDelay(sparks, SparksTime);
    }
}
