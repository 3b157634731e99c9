namespace Game.Character.CharacterController;

/// <summary>Knows who the hero is. A power-up may put another one in his place for a while.</summary>
public sealed class PlayerManager : Component
{
    static readonly PerWorld<PlayerManager?> instance = new();

    public Player Player = null!;
    public WeaponController WeaponController = null!;

    public static PlayerManager Instance
    {
        get
        {
            if (!instance.Value.IsAlive) instance.Value = World.Current.Find<PlayerManager>();
            return instance.Value!;
        }
    }

    /// <summary>The one that the scene begins with.</summary>
    public Player DefaulPlayer { get; private set; } = null!;
    public WeaponController DefaultWeaponController { get; private set; } = null!;

    public bool PlayerIsDefault => Player == DefaulPlayer;

    protected override void Created()
    {
        instance.Value = this;
        Player = DefaulPlayer = World.Find<Player>()!;
        WeaponController = DefaultWeaponController = Player.WeaponController;
    }
}
