using RooftopRedline.Engine.Animation;

namespace Game.Vehicle;

/// <summary>A bicycle. Its own animator moves whoever rides it, since the hero's skeleton takes the place of its rider's.</summary>
public sealed class DrivableBike : DrivableVehicle
{
    public Transform? metarig;                          // the rider's skeleton
    public BikeTrigger? BikeTrigger;

    public Animator animator => Object.Get<Animator>();

    public override VehicleType GetVehicleType() => VehicleType.Bicycle;
    public override string WayIn => "onto the bicycle";
    public override bool HasSaddle => true;
    public override bool HasExitAnimation() => false;
    public override bool HasEnterAnimation() => false;
    public override bool IsControlsPlayerAnimations() => true;

    public override void Init() { }

    public override void Drive(Player driver)
    {
        base.Drive(driver);
        BikeTrigger?.IsOn = true;
        BikeTrigger?.Init();
    }

    public override void GetOut()
    {
        base.GetOut();
        BikeTrigger?.IsOn = false;
    }

    /// <summary>Nothing can break it. Its rider can fall.</summary>
    public override void OnCollisionEnter(Contact collision)
    {
        if (PlayerInteractionsManager.Instance.inVehicle && controller is BikeController rider)
            rider.DropFromSpeed(Vector3.Dot(collision.RelativeVelocity, collision.Normal));
    }
}
