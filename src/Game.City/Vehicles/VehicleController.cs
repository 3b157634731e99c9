namespace Game.Vehicle;

/// <summary>
/// Turns the hero's controls into what his vehicle does. It comes from a pool when he gets in, brings the full model along, and
/// leaves with him.
/// </summary>
public class VehicleController : Component
{
    const float Backwards = 2;                          // times as hard a vehicle slows down that is let go on its way back: nobody looks there

    public Modes2.Type CameraModeType = Modes2.Type.ThirdPersonVehicle;
    public string ConfigName = "Default";               // the camera's set of values
    public VehicleType VehicleType;
    public SoundSource? EngineAudioSource, BrakeAudioSource;

    public Player? player;
    public bool IsInitialized;
    public Body? MainRigidbody;
    public DrivableVehicle? DrivableVehicle;
    public Vector3 primordialCenterOfMass;              // as it was before
    public VehicleSpecific? VehicleSpecific;
    public bool engineEnabled = true;

    DelayedCall? end;
    Action? afterEnd;

    public virtual VehicleType GetVehicleType() => VehicleType;

    public virtual void Init(DrivableVehicle drivableVehicle)
    {
        VehicleSpecific = drivableVehicle.TakeFullModel(Object);
        MainRigidbody = drivableVehicle.MainRigidbody;
        primordialCenterOfMass = MainRigidbody.CentreOfMass;
        DrivableVehicle = drivableVehicle;
        Controls.SetControlsByVehicle(GetVehicleType());
        SetCameraFollowTarget(drivableVehicle);
        player = PlayerInteractionsManager.Instance.Player;
        drivableVehicle.ApplyCenterOfMass(drivableVehicle.VehiclePoints.CenterOfMass);
        if (EngineAudioSource != null && drivableVehicle.SoundsPrefab is { EngineSounds: [not null, ..] }
            && VehicleSpecific is CarSpecific { EngineSounds: [var first, ..] })
        {
            EngineAudioSource.Sound = first;
            EngineAudioSource.Play();
        }
        IsInitialized = true;
    }

    /// <summary>The hero has been put in.</summary>
    public virtual void Animate(DrivableVehicle drivableVehicle) { }

    public virtual void DeInit() => DeInit(static () => { });

    /// <summary>Calls back when it may go to its pool, maybe later.</summary>
    public virtual void DeInit(Action? callbackAfterDeInit) => End(callbackAfterDeInit);

    /// <summary>The door is still open, or he is just falling out of it.</summary>
    protected void EndIn(float seconds, Action? callbackAfterDeInit)
    {
        LetGo();
        afterEnd = callbackAfterDeInit;
        end = After(seconds, () => End(afterEnd));
    }

    /// <summary>Somebody else wants the wheel, or the vehicle is gone.</summary>
    public void EndNow()
    {
        if (end is not { IsRunning: true }) return;
        end.Stop();
        End(afterEnd);
    }

    void End(Action? callbackAfterDeInit)
    {
        IsInitialized = false;
        LetGo();
        EngineAudioSource?.Sound = null;
        (MainRigidbody, DrivableVehicle) = (null, null);
        if (VehicleSpecific != null) PoolManager.Instance.ReturnToPool(VehicleSpecific);
        VehicleSpecific = null;
        callbackAfterDeInit?.Invoke();
    }

    /// <summary>He feels for himself again, though its door is still open.</summary>
    void LetGo()
    {
        if (player != null) DangerIndicator.Instance?.Deactivate();
        player = null;
    }

    protected override void Step()
    {
        if (DrivableVehicle == null) return;
        // His own component is off while he sits here.
        player?.stats.stamina.DoFixedUpdate();
        player?.Health.DoFixedUpdate();
        if (DrivableVehicle is { DeepInWater: true, WaterSensor.InWater: true })
        {
            Drowning();
            if (player != null) DangerIndicator.Instance?.Activate();
            return;
        }
        if (!DrivableVehicle.GetVehicleStatus().IsBurning) EnableEngine();
        WarnDriver();
    }

    /// <summary>Whoever sits in it dies with it, however well he is himself; and through its windows one shoots at him.</summary>
    protected void WarnDriver()
    {
        if (player == null || DrivableVehicle == null) return;
        if (IsInDanger) DangerIndicator.Instance?.Activate();
        else DangerIndicator.Instance?.Deactivate();
    }

    protected virtual bool IsInDanger => DrivableVehicle!.GetVehicleStatus().IsBurning || player!.IsBadlyHurt;

    public virtual void StopVehicle(bool inMoment) { }
    public virtual void Particles(Contact collision) { }
    public virtual void EnableEngine() => engineEnabled = true;

    public virtual void DisableEngine()
    {
        if (!engineEnabled) return;
        engineEnabled = false;
        RadioManager.Instance?.DisableRadio();
    }

    public virtual bool EnabledToExit() => true;
    public virtual void DropFrom() { }
    public virtual void Drowning() => DisableEngine();

    /// <summary>Nothing holds him on a saddle under water: he swims, and what he rode stays where it sinks.</summary>
    protected bool FloatsOff()
    {
        if (DrivableVehicle is not { DeepInWater: true, WaterSensor.InWater: true } vehicle) return false;
        var riding = PlayerInteractionsManager.Instance;
        if (player is not { Dead: false } || !riding.IsPossibleGetOut()) return false;
        vehicle.StopVehicle();
        vehicle.ConstraintsSetup(false);
        riding.GetOutFromVehicle(false);
        return true;
    }

    /// <summary>Whoever lets go of everything wants to stand soon, backwards and down a street as well: nothing else would hold it there.</summary>
    /// <param name="slows">Metres per second per second.</param>
    protected void RollOut(float slows)
    {
        var (body, ahead) = (MainRigidbody!, MainRigidbody!.Transform.Forward);
        float pace = Vector3.Dot(body.Velocity, ahead), downhill = MathF.Max(0, Vector3.Dot(PhysicsWorld.Gravity, ahead) * MathF.Sign(pace));
        float most = (slows * (pace < 0 ? Backwards : 1) + downhill) * Clock.StepLength;
        body.Add(Push.VelocityChange, ahead * -Math.Clamp(pace, -most, most));
    }

    protected virtual void SetCameraFollowTarget(DrivableVehicle drivableVehicle)
    {
        var camera = CameraManager.Instance;
        camera.SetCameraTarget(drivableVehicle.Transform);
        camera.SetMode(CameraModeType, true);
        camera.GetCurrentCameraMode()?.SetCameraConfigMode(ConfigName);
    }
}
