/*
 * Steers one person towards movePoint, frame by frame. Frame tests distance and obstacle sensor,
 * turns him and hands the answer to his animator as Walk; no position is written here. Init and
 * DeInit mirror each other: the hit handler goes on and off, the navigation agent off and on.
 */
using RooftopRedline.Engine.Animation;
using RooftopRedline.Engine.Navigation;

namespace Game.Enemy;

/// <summary>Turns somebody to a place; his own walk carries him there. The first blow makes him forget it.</summary>
public class SimpleHumanoidController : BaseControllerNPC
{
    static readonly int walk = Parameter.Id("Walk");

    public float StoppingDistance = 1;      // metres
    public float RotateSpeed = 1;
    public DummyNPCSensor ObstacleSensor = null!;

    protected Vector3 movePoint;

    public bool IsMoving { get; private set; }

    public override void Init(BaseNPC controlledNPC)
    {
        base.Init(controlledNPC);
        // His own place as the goal means distance zero, so he stands until SetMovePoint names
        // another.
        movePoint = controlledNPC.Transform.Position;
        controlledNPC.Object.Find<Agent>()?.IsOn = false;               // he needs no way but his pavement
        controlledNPC.StatusNpc.OnHitEvent += BecomeSmartOnHit;
    }

    public override void DeInit()
    {
        CurrentControlledNpc!.StatusNpc.OnHitEvent -= BecomeSmartOnHit;
        CurrentControlledNpc.Object.Find<Agent>()?.IsOn = true;
        base.DeInit();
    }

    public void SetMovePoint(Vector3 newPoint) => movePoint = newPoint;

    protected override void Frame()
    {
        if (!IsInited) return;
        var npc = CurrentControlledNpc!;
        bool walks = ChooseWhetherToMove(npc.Transform);
        TurnTo(npc.Transform);
        npc.NPCAnimator.Set(walk, walks);
    }

    protected bool ChooseWhetherToMove(Transform npc)
        => IsMoving = Vector3.Distance(npc.Position, movePoint) > StoppingDistance && ObstacleSensor.CanMove;

    /// <summary>The last bit of a turn is done at once.</summary>
    void TurnTo(Transform npc)
    {
        var way = (movePoint - npc.Position).Level.Normalized;
        // Runs from 0 when he faces the point through 0.5 at a right angle to 1 when it lies
        // behind him. Dividing by it below makes the blend share grow as the turn nears its end.
        float off = 0.5f - 0.5f * Vector3.Dot(way, npc.Forward);
        // Standing on the point there is no direction, and facing it the division would be by
        // almost zero.
        if (way == Vector3.Zero || off <= 1e-6f) return;
        npc.Rotation = Blend.Round(npc.Rotation, Rotations.Looking(way)!.Value, RotateSpeed * Clock.FrameTime / off);
    }

    void BecomeSmartOnHit(HitEntity? disturber)
    {
        // Held in a local because FightAgainst may put another controller in charge; the line
        // after it asks him for the one he has by then.
        var npc = CurrentControlledNpc!;
        npc.FightAgainst(disturber);
        (npc.CurrentController as SmartHumanoidController)?.Flinch(disturber);
    }
}
