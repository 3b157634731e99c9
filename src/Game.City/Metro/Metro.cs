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
        if (!IsDeep(hero.Transform.Position)) return;
        MetroManager.Instance.CurrentMetro = this;      // his senses may not have told it yet
        MetroManager.Instance.GetInMetro();
    }

    bool IsDeep(Vector3 place) => place.Y - Transform.Position.Y < MetroHight;

    /// <summary>At the foot of its stairs.</summary>
    public bool LeadsDown(Vector3 place)
    {
        var volume = Object.Get<BoxCollider>().Bounds;
        return IsDeep(place) && place.X > volume.Low.X && place.X < volume.High.X && place.Z > volume.Low.Z && place.Z < volume.High.Z;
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
