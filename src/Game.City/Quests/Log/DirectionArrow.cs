namespace Game.GlobalComponent.Qwest;

/// <summary>Floats by the hero, or above what he drives, and points to where the marked quest leads.</summary>
public sealed class DirectionArrow : Component
{
    public const float AmpValue = 0.3f;             // metres

    public Vector3 Shift;                           // from the hero
    public float AnimSpeed = 0.4f;                  // of its beat, in each step

    const float LyingEase = 5;                      // a second, while the hero rolls about

    Vector3 currShift, before;

    public float animValue { get; private set; }

    static Transform? Target => GameEventManager.Instance.MarkedQwest?.currentTask.TaskTarget();

    protected override void Started() => RefreshShift(PlayerManager.Instance.Player.NPCShootVectorOffset);

    public void RefreshShift(Vector3 offset) => currShift = Shift + offset;

    /// <summary>The runner switches it on again when there is something to point at.</summary>
    protected override void Step()
    {
        if (Target == null)
        {
            Object.IsOn = false;
            return;
        }
        before = Base;
        animValue += AnimSpeed;
        if (animValue > MathF.PI) animValue = -MathF.PI;
    }

    Vector3 Base
    {
        get
        {
            var riding = PlayerInteractionsManager.Instance;
            if (riding.IsDrivingAVehicle())
                return riding.LastDrivableVehicle!.Transform.ToWorld(riding.LastDrivableVehicle.VehicleSpecificPrefab.ArrowPosOffset);
            return riding.Player.GetRagdollHips() is { } hips ? hips.Position + Shift : riding.Player.Transform.Position + currShift;
        }
    }

    /// <summary>Like all that moves in steps it is drawn between the last two.</summary>
    protected override void Late()
    {
        if (Target is not { } target) return;
        var place = Vector3.Lerp(before, Base, Clock.ShareOfStep) + Transform.Forward * (MathF.Cos(animValue) * AmpValue);
        bool isLying = PlayerInteractionsManager.Instance.Player.GetRagdollHips() != null;
        Transform.Position = isLying ? Blend.Linear(Transform.Position, place, Clock.FrameTime * LyingEase) : place;
        Transform.LookAt(target.Position);
    }
}
