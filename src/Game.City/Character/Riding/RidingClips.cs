using RooftopRedline.Engine.Animation;

namespace Game.Character.CharacterController;

/// <summary>What carries him into a vehicle and out of it. Meanwhile his own movement rests.</summary>
sealed class RidingClips(AnimationController hero) : HeroPart(hero)
{
    const float StepAside = 0.4f, Stride = 0.4f;        // metres per second of the rest of his way, and for each that he walks
    const float UnderRoof = 1.2f, Rise = 0.5f; // seconds until his head is out of a low car; metres per second

    static readonly int
        getIn = Parameter.Id("GetIn"), getOut = Parameter.Id("GetOut"), startInCar = Parameter.Id("StartInCar"), jumpOut = Parameter.Id("JumpOut"),
        forceGet = Parameter.Id("ForceGet"), deadInCar = Parameter.Id("DeadInCar"), vehicleType = Parameter.Id("VehicleType"),
        characterLeftFromVehicle = Parameter.Id("CharacterLeftFromVehicle"), onGround = Parameter.Id("OnGround");

    Vector3 wayOut;                         // of his skeleton, seen from where he will stand
    double leftSeat;
    DelayedCall? end;

    /// <summary>He gets in or out.</summary>
    public bool IsOn { get; private set; }

    public void Begin()
    {
        if (IsOn) return;
        Hero.Object.Find<Player>()?.IsOn = false;
        IsOn = true;
    }

    /// <summary>He sits there at once.</summary>
    public void TakeSeat(VehicleType type)
    {
        Animator[getIn] = 1;
        Animator[vehicleType] = (int)type;
    }

    /// <summary>
    /// Whoever was put into the seat at once has been still since then. He hasn't shown his way in, and must not do so now that he is out.
    /// </summary>
    public void WakeUp()
    {
        Animator.IsOn = true;
        Animator[getIn] = 0;
    }

    public void GetInOrOut(VehicleType type, bool isGettingIn, bool force, bool isLeft, bool jumps, bool inAir)
    {
        Animator[vehicleType] = (int)type;
        Animator.Set(characterLeftFromVehicle, isLeft);
        Animator.Set(jumpOut, jumps);
        Animator[isGettingIn ? getIn : getOut] = 1;
        if (isGettingIn || !jumps) Animator.Set(forceGet, force);
        else if (inAir) Animator.Set(onGround, false);
        if (!isGettingIn && !jumps && Animator.Object.IsActive) EndAfterClip();
    }

    /// <summary>He begins in the seat.</summary>
    public void BeginInSeat(VehicleType type, bool force, bool isDead)
    {
        Animator[vehicleType] = (int)type;
        Animator.Set(forceGet, force);
        Animator.Set(deadInCar, isDead);
        Animator[startInCar] = 1;
        EndAfterClip();
    }

    /// <summary>Stands on his own feet when the clip has brought him there.</summary>
    void EndAfterClip()
    {
        IsOn = true;
        end?.Stop();
        end = Hero.After(MathF.Max(Clock.FrameTime, Animator.ClipLength() * AnimationController.StandsAfter), Hero.ExitAnimEnd);
    }

    public void End()
    {
        end?.Stop();
        IsOn = false;
        if (Hero.Player is not { } player) return;
        player.IsOn = Capsule.IsOn = true;
        Hero.Weapons?.ShowWeapon();
        player.ResetRotation();
    }

    // ---- what one sees of his way out ----------------------------------------------------------------------------------

    /// <summary>
    /// His body stands outside already, where nothing is in its way; what one sees of him begins in the seat and is led there by the clip.
    /// </summary>
    public void ComeFrom(Vector3 seat)
    {
        (wayOut, leftSeat) = (Hero.ToOwnAxes(seat - Transform.Position), Clock.GameTime);
        ShowWayOut();
    }

    public void LeadOut(Vector3 way)
    {
        if (wayOut == Vector3.Zero) return;
        wayOut = IsOn ? wayOut + Hero.ToOwnAxes(way) : Blend.Towards(wayOut, Vector3.Zero, (StepAside + Stride * Body.Velocity.Level.Length()) * Clock.StepLength);
        if (Clock.GameTime > leftSeat + UnderRoof) wayOut.Y = Blend.Towards(wayOut.Y, 0, Rise * Clock.StepLength);
        ShowWayOut();
    }

    /// <summary>He is seen where he stands, though time may stand still.</summary>
    public void Arrive()
    {
        if (wayOut == Vector3.Zero) return;
        wayOut = Vector3.Zero;
        ShowWayOut();
    }

    void ShowWayOut() => Hero.Player!.GetMetarig().LocalPosition = wayOut;
}
