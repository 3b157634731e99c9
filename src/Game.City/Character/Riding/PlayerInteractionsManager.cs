namespace Game.Character;

/// <summary>
/// Takes the hero into vehicles and out. It alone knows whether he drives, so whoever wants the hero, or his place, asks here.
/// </summary>
public sealed partial class PlayerInteractionsManager : Component
{
    static readonly PerWorld<PlayerInteractionsManager?> instance = new();

    public DrivableVehicle? LastDrivableVehicle;        // the one that he could take, or drives
    public DrivableVehicle? LeftBehind { get; private set; }        // waits for him wherever he goes

    public bool inVehicle, sitInVehicle;

    /// <summary>Where he is on his way into a vehicle or out of it.</summary>
    public Ride Ride { get; } = new();

    public static PlayerInteractionsManager Instance => instance.Found!;

    public Player Player => PlayerManager.Instance.Player;

    AnimationController animationController => PlayerManager.Instance.AnimationController;

    public bool IsPlayerInMetro => MetroManager.InstanceExists && MetroManager.Instance.InMetro;

    public bool IsDrivingAVehicle() => LastDrivableVehicle is { controller: not null };

    /// <summary>Not while he runs amok for a quest, nor while he reloads.</summary>
    public bool InteractionsAllowed => !GameEventManager.Instance.MassacreTaskActive && !PlayerManager.Instance.WeaponIsRecharging;

    public Vector3 GetPlayerPosition()
    {
        if (inVehicle && LastDrivableVehicle is { } vehicle) return vehicle.Transform.Position;
        return (Player.GetRagdollHips() ?? Player.Transform).Position;
    }

    protected override void Created()
    {
        if (!instance.Value.IsAlive) instance.Value = this;
        slowUpdateProc = new SlowUpdateProc(ChooseNearestVehicle, ChoicePeriod);
    }

    protected override void Step() => slowUpdateProc.ProceedOnFixedUpdate();

    protected override void Frame()
    {
        GetInAsWished();
        MoveOntoSeat();
    }

    protected override void Late()
    {
        Stoop();
        TweakSkeleton();
    }
}
