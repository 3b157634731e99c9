using RooftopRedline.Engine.Animation;

namespace Game.Character.CharacterController;

/// <summary>Into a vehicle and out of it. The clips carry him; meanwhile his own movement rests.</summary>
public sealed partial class AnimationController
{
    const float ExitShare = 0.7f;           // of the clip; he can walk before its end
    const float StepAside = 0.4f;           // metres per second of the rest of his way
    const float UnderRoof = 1.2f, Rise = 0.5f; // seconds until his head is out of a low car; metres per second

    static readonly int
        getIn = Parameter.Id("GetIn"), getOut = Parameter.Id("GetOut"), startInCar = Parameter.Id("StartInCar"), jumpOut = Parameter.Id("JumpOut"),
        forceGet = Parameter.Id("ForceGet"), deadInCar = Parameter.Id("DeadInCar"), vehicleTypeId = Parameter.Id("VehicleType"),
        characterLeftFromVehicle = Parameter.Id("CharacterLeftFromVehicle");

    public bool tweakStart;                 // he sits down: his bones glide into the seat

    bool isGetinOutState;
    Vector3 wayOut;                         // of his skeleton, seen from where he will stand
    double leftSeat;
    DelayedCall? exitEnd;

    public bool IsGettingInOrOut => isGetinOutState;

    public void SetGetInTrigger(DrivableVehicle vehicle)
    {
        MainAnimator[getIn] = 1;
        MainAnimator[vehicleTypeId] = (int)vehicle.GetVehicleType();
    }

    /// <summary>
    /// Whoever was put into the seat at once has been still since then. He hasn't shown his way in, and must not do so now that he is out.
    /// </summary>
    public void WakeUp()
    {
        MainAnimator.IsOn = true;
        MainAnimator[getIn] = 0;
    }

    public void GetInOutVehicle(VehicleType vehicleType, bool isGettingIn, bool force, bool isLeft, bool jump, bool jumpInAir)
    {
        MainAnimator[vehicleTypeId] = (int)vehicleType;
        MainAnimator.Set(characterLeftFromVehicle, isLeft);
        MainAnimator.Set(jumpOut, jump);
        MainAnimator[isGettingIn ? getIn : getOut] = 1;
        if (isGettingIn || !jump) MainAnimator.Set(forceGet, force);
        else if (jumpInAir) MainAnimator.Set(onGround, false);
        if (isGettingIn || !MainAnimator.Object.IsActive) return;
        isGetinOutState = true;
        EndExitAfterClip();
    }

    /// <summary>
    /// His body stands outside already, where nothing is in its way; what one sees of him begins in the seat and is led there by the clip.
    /// </summary>
    public void ComeFrom(Vector3 seat)
    {
        (wayOut, leftSeat) = (ToOwnAxes(seat - Transform.Position), Clock.GameTime);
        ShowWayOut();
    }

    void LeadOut(Vector3 way)
    {
        wayOut = isGetinOutState ? wayOut + ToOwnAxes(way) : Blend.Towards(wayOut, Vector3.Zero, StepAside * Clock.StepLength);
        if (Clock.GameTime > leftSeat + UnderRoof) wayOut.Y = Blend.Towards(wayOut.Y, 0, Rise * Clock.StepLength);
        ShowWayOut();
    }

    void ShowWayOut() => player!.GetMetarig().LocalPosition = wayOut;

    /// <summary>He begins in the seat.</summary>
    public void StartInCar(VehicleType vehicleType, bool force, bool driverDead)
    {
        MainAnimator[vehicleTypeId] = (int)vehicleType;
        MainAnimator.Set(forceGet, force);
        MainAnimator.Set(deadInCar, driverDead);
        MainAnimator[startInCar] = 1;
        isGetinOutState = true;
        EndExitAfterClip();
    }

    public void ExitAnimStart()
    {
        if (isGetinOutState) return;
        Object.Find<Player>()?.IsOn = false;
        isGetinOutState = true;
    }

    public void ExitAnimEnd()
    {
        exitEnd?.Stop();
        if (!isGetinOutState || player == null) return;
        player.IsOn = capsule.IsOn = true;
        weaponController?.ShowWeapon();
        if (!player.IsTransformer) Object.SetParent(null);
        player.ResetRotation();
        isGetinOutState = false;
    }

    /// <summary>Called by the clip.</summary>
    public void StartTweak() => tweakStart = true;

    void EndExitAfterClip()
    {
        exitEnd?.Stop();
        exitEnd = After(MathF.Max(Clock.FrameTime, MainAnimator.ClipLength() * ExitShare), ExitAnimEnd);
    }
}
