using RooftopRedline.Engine.Animation;

namespace Game.Enemy;

/// <summary>Turns somebody to a place; his own walk carries him there. The first blow makes him forget it.</summary>
public class SimpleHumanoidController : BaseControllerNPC
{
    static readonly int walk = Parameter.Id("Walk");

    public float StoppingDistance = 1;      // metres
    public float RotateSpeed = 1;
    public DummyNPCSensor ObstacleSensor = null!;

    Vector3 movePoint;

    public bool IsMoving { get; private set; }

    public override void Init(BaseNPC controlledNPC)
    {
        base.Init(controlledNPC);
        movePoint = controlledNPC.Transform.Position;
        controlledNPC.StatusNpc.OnHitEvent += BecomeSmartOnHit;
    }

    public override void DeInit()
    {
        CurrentControlledNpc!.StatusNpc.OnHitEvent -= BecomeSmartOnHit;
        base.DeInit();
    }

    public void SetMovePoint(Vector3 newPoint) => movePoint = newPoint;

    protected override void Frame()
    {
        if (!IsInited) return;
        var npc = CurrentControlledNpc!;
        IsMoving = Vector3.Distance(npc.Transform.Position, movePoint) > StoppingDistance && ObstacleSensor.CanMove;
        TurnTo(npc.Transform);
        npc.NPCAnimator.Set(walk, IsMoving);
    }

    /// <summary>The last bit of a turn is done at once.</summary>
    void TurnTo(Transform npc)
    {
        var way = (movePoint - npc.Position).Level.Normalized;
        float off = 0.5f - 0.5f * Vector3.Dot(way, npc.Forward);
        if (way == Vector3.Zero || off <= 1e-6f) return;
        npc.Rotation = Blend.Round(npc.Rotation, Rotations.Looking(way)!.Value, RotateSpeed * Clock.FrameTime / off);
    }

    void BecomeSmartOnHit(HitEntity? disturber) => CurrentControlledNpc!.FightAgainst(disturber);
}
