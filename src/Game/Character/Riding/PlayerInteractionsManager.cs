namespace Game.Character;

/// <summary>Takes the hero into vehicles and out. Whoever wants the hero asks here.</summary>
public sealed class PlayerInteractionsManager : Component
{
    static readonly PerWorld<PlayerInteractionsManager?> instance = new();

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

    protected override void Created()
    {
        if (!instance.Value.IsAlive) instance.Value = this;
    }
}
