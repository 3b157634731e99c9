namespace Game.PickUps;

/// <summary>Lies there and turns until the hero touches it, on foot or with what he drives.</summary>
public abstract class PickUp : Component, IInitable
{
    const float SectorCheckPeriod = 2;          // seconds
    const float TurnSpeed = 60;                 // degrees a second

    public SceneObject? RotateCenter;

    readonly SlowUpdateProc slowUpdateProc;

    protected PickUp() => slowUpdateProc = new SlowUpdateProc(LeaveWithItsCell, SectorCheckPeriod);

    /// <summary>It has been laid out anew, whatever became of it last time.</summary>
    public virtual void Init() => PickUpManager.Instance.OnLaidOut(this);

    /// <summary>Whether it was taken or left with its part of the city.</summary>
    public virtual void DeInit()
    {
        if (PickUpManager.InstanceExists) PickUpManager.Instance.OnLeft(this);
    }

    protected override void Frame() => RotateCenter?.Transform.Turn(new(0, TurnSpeed * Clock.FrameTime, 0));

    protected override void Step() => slowUpdateProc.ProceedOnFixedUpdate();

    void LeaveWithItsCell()
    {
        if (!SectorManager.Instance.IsInActiveSector(Transform.Position)) ReturnToPool();
    }

    protected override void TriggerEntered(Collider other)
    {
        if (!TakeInReach(other) && other.Object.FindAbove<VehicleStatus>() is { Faction: Faction.Player }) TakePickUp();
    }

    protected override void TriggerStayed(Collider other)
    {
        if (other.IsTrigger) TakeInReach(other);
    }

    /// <summary>The hero senses farther than he reaches, and has two legs above what lies there. A large thing begins nearer to him.</summary>
    bool TakeInReach(Collider other)
    {
        const float legs = 1;                   // metres
        if (other.Object.Find<CharacterSensor>() is not { } senses) return false;
        var way = senses.Transform.Position - Transform.Position;
        if (way.Y > 0) way.Y = MathF.Max(0, way.Y - legs);
        if (way.Length() > senses.Reach + (Object.Find<SphereCollider>()?.Radius ?? 0)) return false;
        TakePickUp();
        return true;
    }

    public virtual void TakePickUp()
    {
        PickUpManager.Instance.OnTakedPickup(this);
        ReturnToPool();
    }

    public void ReturnToPool()
    {
        if (!PoolManager.Instance.ReturnToPool(Object)) Object.Destroy();       // laid there by hand
    }

    protected static Player Hero => PlayerManager.Instance.Player;

    protected static void Tell(MessageType kind, string text) => InGameLogManager.Instance?.RegisterNewMessage(kind, text);
}
