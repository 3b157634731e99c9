namespace Game.Character.CharacterController;

public sealed partial class Player
{
    public Particles? WaterEffect;
    public Sound[] FlySounds = [];
    public float FlyVolume = 1;                             // its place in the mix

    const float LoudFall = 20;                              // metres per second
    const float LastStrokes = 20;                           // seconds before his strength leaves him, from which on he should know

    bool FlyingSound;

    /// <summary>Seconds that he can still swim.</summary>
    public float BreathLasts => stats.stamina.Current / StaminaPerSwim;

    bool IsShortOfBreath => IsSwiming && BreathLasts < LastStrokes;

    /// <summary>A machine doesn't swim: it stands there, until it has leapt out or rusts.</summary>
    public bool IsSunk => IsTransformer && IsDrowning && !PlayerInteractionsManager.Instance.inVehicle;

    bool CheckSwiming()
    {
        float depth = animController.SurfaceSensor.CurrWaterSurfaceHeight - Transform.Position.Y;
        if (IsFlying || IsTransformer || animController.LeavesWater || depth <= MathF.Abs(SwimOffset) || !IsInWater) return false;
        base.Swim();
        return true;
    }

    protected override void Swim() => IsSwiming = CheckSwiming();

    /// <summary>Hurts him at once if he drowns: in a sunken car, or when his strength has left him.</summary>
    public bool CheckDrowning()
    {
        if (!animController.SurfaceSensor.InWater || IsFlying) return false;
        if (!IsTransformer && !PlayerInteractionsManager.Instance.inVehicle && !(IsSwiming && stats.stamina.Current <= 0)) return false;
        Drown();
        return true;
    }

    /// <summary>For one step.</summary>
    public void Drown() => OnHit(DamageType.Water, null, Health.Max / DamagePerDrow * Clock.StepLength, Vector3.Zero, Vector3.Zero, 0);

    void Splash()
    {
        if (WaterEffect == null) return;
        var sensor = animController.SurfaceSensor;
        bool isWet = IsInWater || sensor.AboveWater && IsFlying;
        if (isWet != WaterEffect.IsEmitting)
        {
            if (isWet) WaterEffect.Play();
            else WaterEffect.Stop();
        }
        if (isWet) WaterEffect.Transform.Position = Transform.Position with { Y = sensor.CurrWaterSurfaceHeight };
    }

    /// <summary>Steps and strokes, or the wind of his flight.</summary>
    protected override void Footsteps()
    {
        var source = Object.Get<SoundSource>();
        if (IsFlying || FallsDeep)
        {
            Rush(source);
            return;
        }
        if (FlyingSound) EndRush(source);
        base.Footsteps();
    }

    void EndRush(SoundSource source)
    {
        source.Stop();
        (source.Loops, source.Pitch, source.Volume, FlyingSound) = (false, 1, 1, false);
    }

    void Rush(SoundSource source)
    {
        float pace = Math.Max(MathF.Abs(animController.GetForwardAmount()), MathF.Abs(animController.GetStrafeAmount()));
        if (FallsDeep) pace = -rigidbody.Velocity.Y / LoudFall;
        float height = Transform.Position.Y / animController.MaxHigh;
        var (winds, loudness) = (PlayerManager.Instance.DefaulPlayer.FlySounds, PlayerManager.Instance.DefaulPlayer.FlyVolume);
        if ((!source.IsPlaying || !FlyingSound) && winds.Length > 0)
        {
            (source.Sound, source.Loops) = (World.Random.Pick(winds), true);
            source.Play();
            FlyingSound = true;
        }
        source.Pitch = pace + 0.75f * height * height;
        source.Volume = (pace + height * height) * loudness;
    }
}
