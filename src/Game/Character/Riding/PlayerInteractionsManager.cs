namespace Game.Character;

/// <summary>
/// Takes the hero into vehicles and out. It alone knows whether he drives, so whoever wants the hero, or his place, asks here.
/// </summary>
public sealed partial class PlayerInteractionsManager : Component
{
    static readonly PerWorld<PlayerInteractionsManager?> instance = new();

    public DrivableVehicle? LastDrivableVehicle;        // the one that he could take, or drives

    public bool inVehicle, sitInVehicle;

    public static PlayerInteractionsManager Instance
    {
        get
        {
            if (!instance.Value.IsAlive) instance.Value = World.Current.Find<PlayerInteractionsManager>();
            return instance.Value!;
        }
    }

    public Player Player => PlayerManager.Instance.Player;

    public bool IsDrivingAVehicle() => LastDrivableVehicle is { controller: not null };

    /// <summary>Not while he runs amok for a quest.</summary>
    public bool InteractionsAllowed => GameEventManager.Instance is not { MassacreTaskActive: true };

    public Vector3 GetPlayerPosition()
    {
        if (inVehicle && LastDrivableVehicle is { } vehicle) return vehicle.Transform.Position;
        return Player.Transform.Position;
    }

    protected override void Created()
    {
        if (!instance.Value.IsAlive) instance.Value = this;
        slowUpdateProc = new SlowUpdateProc(ChooseNearestVehicle, ChoicePeriod);
    }

    protected override void Step() => slowUpdateProc.ProceedOnFixedUpdate();
}
