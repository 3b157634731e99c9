namespace Game.Character.CharacterController;

/// <summary>What a hero is made of, and which controls he has. Every hero carries one.</summary>
[Order(-25)]
public sealed class PlayerSetuperHelper : Component
{
    public Player PlayerScript = null!;
    public WeaponController WeaponController = null!;
    public AnimationController AnimationController = null!;
    public PlayerInitializer Initializer = null!;
    public Modes2.Type CameraModeType = Modes2.Type.ThirdPersonBig;
    public string CollisionConfigName = "Default";
    public bool Rope, SuperFly, SuperKick;
    public ControlsType[] TransformationControlsPanels = [];        // panels with a button that turns him into something else

    protected override void Created()
    {
        PlayerScript ??= Object.Get<Player>();
        WeaponController ??= Object.Get<WeaponController>();
        AnimationController ??= Object.Get<AnimationController>();
        Initializer ??= Object.Get<PlayerInitializer>();
    }
}
