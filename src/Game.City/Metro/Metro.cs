namespace Game.GlobalComponent;

/// <summary>A station: stairs in the street, and what one sees on the way down and up.</summary>
public sealed class Metro : Component
{
    public const float MetroHight = -2;                 // metres from the street; whoever comes in deeper wants to ride

    public required Transform EnterPoint;               // where he comes out
    public required CutsceneManager MainEnterCutsceneManager, MainExitCutsceneManager;
    public MetroMarkForMiniMap? MetroMark;

    protected override void Started()
    {
        MetroMark ??= Object.FindBelow<MetroMarkForMiniMap>();
        MetroManager.Instance.RegisterMetro(this);
    }

    protected override void TriggerEntered(Collider other)
    {
        if (other.Object.FindAbove<Player>() is not { IsFlying: false } hero || PlayerInteractionsManager.Instance.inVehicle) return;
        if (hero.Transform.Position.Y - Transform.Position.Y >= MetroHight) return;
        MetroManager.Instance.CurrentMetro = this;      // his senses may not have told it yet
        MetroManager.Instance.GetInMetro();
    }

    public void EnterInMetro(CutsceneManager.Callback callback)
    {
        MetroManager.Instance.CurrentMetro = this;
        MainEnterCutsceneManager.Init(callback, ExitMetroCallback);
    }

    public void ExitFromMetro()
    {
        (MetroManager.Instance.CurrentMetro, MetroManager.Instance.TerminusMetro) = (this, null);
        PlayerInteractionsManager.Instance.TeleportPlayerToPosition(EnterPoint);
        MainExitCutsceneManager.Init(ExitMetroCallback, ExitMetroCallback);
    }

    public void ExitMetroCallback()
    {
        MetroManager.Instance.InMetro = false;
        // The scene's own eye looks down the stairs, and whoever walks on already would be led straight back.
        After(0, () => CameraManager.Instance.CutTo(EnterPoint.Rotation));
    }
}
