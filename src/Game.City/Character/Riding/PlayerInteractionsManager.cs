using RooftopRedline.Engine.Ui;

namespace Game.Character;

/// <summary>
/// Takes the hero into vehicles and out. It alone knows whether he drives, so whoever wants the hero, or his place, asks here.
/// </summary>
public sealed partial class PlayerInteractionsManager : Component
{
    const float ChoicePeriod = 0.1f;                    // seconds

    public float MovePlayerToVehicleSpeed = 10, RotatePlayerToVehicleSpeed = 1;
    public float TweakingTic = 0.2f;                    // share of his way into the pose of a driver, in a sixtieth of a second
    public SceneObject? GetInVehicleButton, GetOutVehicleButton, GetInMetroButton;
    public Icon? m_EnterButtonIcon;
    public SpritesForGetInButton GetInSprites = new();

    static readonly PerWorld<PlayerInteractionsManager?> instance = new();

    SlowUpdateProc slowUpdateProc = null!;

    public static PlayerInteractionsManager Instance => instance.Found!;

    /// <summary>Where he is on his way into a vehicle or out of it.</summary>
    public Ride Ride { get; } = new();

    public Player Player => PlayerManager.Instance.Player;

    public Vector3 GetPlayerPosition()
    {
        if (inVehicle && LastDrivableVehicle is { } vehicle) return vehicle.Transform.Position;
        return (Player.GetRagdollHips() ?? Player.Transform).Position;
    }

    protected override void Created()
    {
        if (!instance.Value.IsAlive) instance.Value = this;
        slowUpdateProc = new SlowUpdateProc(Choose, ChoicePeriod);
    }

    void Choose()
    {
        if (Ride.Foot.IsNow) Ride.Offer.Choose();       // whatever he passes on his way to a door, he has chosen
        Ride.Buttons.Update();
    }

    protected override void Step()
    {
        slowUpdateProc.ProceedOnFixedUpdate();
        Ride.Now.Step();
    }

    protected override void Frame() => Ride.Now.Frame();

    protected override void Late() => Ride.Now.Late();
}
