namespace Game.Character.CharacterController;

/// <summary>Who falls fast and far enough spreads his arms and steers. The view is that of flight.</summary>
sealed class Gliding(AnimationController hero) : Movement(hero)
{
    public float Speed = 5, SteeringSpeed = 10;         // metres per second ahead, and by the stick
    public float FallSpeed = 10;                        // metres per second that he has to fall
    public float FreeAir = 5;                           // metres below

    public bool HasRoom() => IsNow || !Queries.Ray(Transform.Position + Vector3.UnitY * 0.1f, -Vector3.UnitY, FreeAir, out _,
        Settings.GroundLayerMask, Body, withTriggers: false);

    public bool IsPossible() => Velocity.Y < -FallSpeed && HasRoom();

    public override void Enter()
    {
        CameraManager.Instance.SetMode(Modes2.Type.Fly, fastTranslation: false)?.SetCameraConfigMode("Glide");
        Hero.HasFlightCamera = true;
    }

    public override void Step() => Hero.Air.Fall();

    /// <summary>Level, by what he wants now.</summary>
    public Vector3 Course => Drift + Input.camMove.Level * SteeringSpeed;

    /// <summary>Without the stick.</summary>
    public Vector3 Drift => Transform.Forward.Level.Normalized * Speed;

    public void Steer() => Velocity = Course with { Y = Velocity.Y };

    public override void Exit()
    {
        CameraManager.Instance.ResetCameraMode();
        Hero.HasFlightCamera = false;
    }
}
