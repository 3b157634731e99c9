namespace Game.Vehicle;

/// <summary>A helicopter. Its rotor takes its time to run up, and runs down by itself when nobody flies.</summary>
public sealed class DrivableHelicopter : DrivableVehicle
{
    const float Steep = 0.6f;                           // sine of what it could stand on

    public Template? GunController;                     // none: it is unarmed
    public SceneObject? MinigunPoint;                   // the muzzle, too
    public SceneObject[] RocketsPoints = [];            // used in turn
    public SceneObject? BigBlade, SmallBlade;
    public SceneObject? AdditionalObstacles;            // there while others walk round it
    public float RigidbodyMaxDrag = 1;                  // at full rotor speed

    HelicopterGunController? gunControllerLocal;
    SoundSource? bladesAudioSource;
    float maxBladeRotateSpeed;

    /// <summary>Degrees a step.</summary>
    public float CurrentBladesRotateSpeed { get; set; }

    public float RotorShare => maxBladeRotateSpeed > 0 ? Math.Max(0, CurrentBladesRotateSpeed) / maxBladeRotateSpeed : 0;

    public bool IsGrounded => controller is not HelicopterController pilot || pilot.IsGrounded;

    public override VehicleType GetVehicleType() => VehicleType.Copter;
    public override string WayIn => "into the helicopter";
    public override bool IsArmed => GunController != null;
    public override IVehicleGuns? Guns => gunControllerLocal;
    public override bool KeepsToStreets => false;

    protected override void Created()
    {
        base.Created();
        bladesAudioSource = Object.FindBelow<SoundSource>();
        bladesAudioSource?.Stop();
        if (VehicleControllerPrefab?.Prototype.Find<HelicopterController>() is { } pilot) maxBladeRotateSpeed = pilot.MaxBladesRotateSpeed;
    }

    public override void Init()
    {
        base.Init();
        CurrentBladesRotateSpeed = 0;
        // Whoever flew it last may have been taken out of the air.
        (MainRigidbody.FeelsGravity, MainRigidbody.SpinDrag) = (true, HelicopterController.SpinDragAtRest);
    }

    // ---- in and out ----------------------------------------------------------------------------------------------------

    public override void Drive(Player driver)
    {
        base.Drive(driver);
        if (TakeGuns(ref gunControllerLocal, GunController)) gunControllerLocal.Init(this, driver);
    }

    public override void GetOut()
    {
        base.GetOut();
        ReturnGuns(ref gunControllerLocal);
    }

    public override void DeInit()
    {
        base.DeInit();
        ReturnGuns(ref gunControllerLocal);
    }

    public override bool AddObstacle()
    {
        if (!base.AddObstacle()) return false;
        AdditionalObstacles?.IsOn = true;
        return true;
    }

    public override void RemoveObstacle()
    {
        base.RemoveObstacle();
        AdditionalObstacles?.IsOn = false;
    }

    /// <summary>At the border of the city, where nothing is to be seen that could stop it.</summary>
    protected override void ContactStayed(Contact contact)
    {
        if (contact.Other.Layer == Layers.Places && controller is HelicopterController pilot) pilot.TurnBack(contact.Normal.Level.Normalized);
    }

    protected override void OnCollisionSpecific(Contact collision)
    {
        bool isWall = collision.Other.Layer is Layers.SimpleStaticObject or Layers.ComplexStaticObject && MathF.Abs(collision.Normal.Y) < Steep;
        if (isWall && controller is HelicopterController pilot) pilot.Strike(collision);
    }

    // ---- the rotor -----------------------------------------------------------------------------------------------------

    protected override void Step()
    {
        base.Step();
        if (CurrentBladesRotateSpeed > 0 && controller == null) CurrentBladesRotateSpeed -= Clock.StepLength;
        Sound(RotorShare);
        MainRigidbody.Drag = RotorShare * RigidbodyMaxDrag;
    }

    void Sound(float share)
    {
        if (bladesAudioSource == null) return;
        if (share <= 0)
        {
            if (bladesAudioSource.IsPlaying) bladesAudioSource.Stop();
            return;
        }
        // A rotor that has hardly begun would only rumble.
        (bladesAudioSource.Pitch, bladesAudioSource.Volume) = (share, Math.Clamp(2 * share - 0.3f, 0, 1));
        if (!bladesAudioSource.IsPlaying) bladesAudioSource.Play();
    }
}
