/*
 * Turns stick and button input into animator parameters, and the motion of the playing clip back
 * into velocity and rotation of the mech's body. MechController calls StandUp when the hero gets
 * in, Move in its steps while he drives, and Down when he leaves; DrivableMech calls Rest when it
 * is put away. Nothing moves by clip while the animator is off, so StandUp switches it on, and
 * Down lets it run until the mech has sat down. Apart from that, a ground check at intervals keeps
 * OnGround up to date.
 */
using RooftopRedline.Engine.Animation;

namespace Game.Mech;

/// <summary>Tells a mech's animator what to do, and moves the mech as its clips go.</summary>
public sealed class MechAnimationController : Component
{
    const float turnBackInputValue = -0.9f;
    const float SitDownTime = 2.8f, GroundCheckPeriod = 0.1f;                       // seconds
    const float GroundCheckHeight = 0.1f, GroundCheckLength = 0.5f;                 // metres
    const float Still = 0.1f;                           // of the stick

    public bool isSpider;
    public int groundLayerMask = Layers.AllButHeroSensor;
    public bool OnGround = true;

    static readonly int
        TurnHash = Parameter.Id("Turn"), ForwardHash = Parameter.Id("Forward"), UpHash = Parameter.Id("Up"), DownHash = Parameter.Id("Down"),
        Right90Hash = Parameter.Id("Right90"), Left90Hash = Parameter.Id("Left90"), Turn180Hash = Parameter.Id("Turn180"),
        makeShootHash = Parameter.Id("MakeShoot");

    Animator animator = null!;
    DrivableMech drivableMech = null!;
    SlowUpdateProc slowUpdateProc = null!;
    DelayedCall? rest;
    bool makeShoot, buttonsAvailableForUse = true;

    protected override void Created()
    {
        animator = Object.Find<Animator>() ?? Object.FindBelow<Animator>()!;
        drivableMech = Object.Get<DrivableMech>();
        slowUpdateProc = new SlowUpdateProc(CheckGround, GroundCheckPeriod);
        // From here on the animator hands over each movement of its clip instead of this class
        // asking for it.
        animator.Moving = MoveByClip;
    }

    void MoveByClip(Vector3 way, Quaternion rotation)
    {
        var body = drivableMech.MainRigidbody;
        // The clip gives metres for one step, the body wants metres per second: 0.03 m in a step
        // of 0.02 s makes 1.5. The body keeps its own Y, or a clip would cancel its fall.
        body.Velocity = (way / Clock.StepLength) with { Y = body.Velocity.Y };
        Transform.Rotation = rotation;
    }

    // ---- up and down ---------------------------------------------------------------------------------------------------

    public void StandUp()
    {
        // Otherwise the call that Down left waiting would switch the animator off under the new
        // driver.
        rest?.Stop();                                   // he is back before it has sat down
        ResetMechPosition();
        animator.IsOn = true;
        animator.Set(UpHash, true);
    }

    public void Down()
    {
        animator.Set(DownHash, true);
        rest = After(SitDownTime, DisableAnimator);
    }

    public void DisableAnimator() => animator.IsOn = false;

    /// <summary>At once, before its pool puts it away: or it would walk off by itself when it stands in the street again.</summary>
    public void Rest()
    {
        rest?.Stop();
        // Must come before the animator goes off: it clears the walking parameters and, unless it
        // is a spider, frees the latch for turns.
        Move(default);
        DisableAnimator();
    }

    public void ResetMechPosition() => Transform.Rotation = Quaternion.Identity;

    // ---- walking -------------------------------------------------------------------------------------------------------

    public void Move(MechInputs inputs)
    {
        (animator[ForwardHash], animator[TurnHash]) = (inputs.move.Y, inputs.move.X);
        if (isSpider) return;
        TurnRound(inputs);
        // Without guns the comparison with null gives false, so an unarmed mech doesn't shoot.
        makeShoot = inputs.move.Y < Still && MathF.Abs(inputs.move.X) < Still && inputs.fire
            && drivableMech.GunController?.DirectionPermittedForShooting(CameraManager.Instance.Ahead) == true;
        animator.Set(makeShootHash, makeShoot);
    }

    /// <summary>One turn for each press.</summary>
    void TurnRound(MechInputs inputs)
    {
        // MechController steps back with -0.5, which stays above this limit and so starts no half
        // turn.
        bool pullsBack = inputs.move.Y <= turnBackInputValue;
        if (!inputs.right90 && !inputs.left90 && !pullsBack)
        {
            buttonsAvailableForUse = true;
            return;
        }
        // Buttons and stick share one latch: whoever holds right and then presses left gets no
        // second turn until all are let go.
        if (!buttonsAvailableForUse) return;
        animator.Set(inputs.right90 ? Right90Hash : inputs.left90 ? Left90Hash : Turn180Hash, true);
        buttonsAvailableForUse = false;
    }

    protected override void Step() => slowUpdateProc.ProceedOnFixedUpdate();

    void CheckGround()
    {
        // Begins 0.1 m above its position, so the ray of 0.5 m reaches 0.4 m below it.
        var from = Transform.Position + Vector3.UnitY * GroundCheckHeight;
        var own = drivableMech.MainRigidbody;
        OnGround = World.Physics.Queries.Ray(from, -Vector3.UnitY, GroundCheckLength, out _, groundLayerMask, own, withTriggers: false);
    }
}
