namespace Game.Character;

public sealed partial class PlayerInteractionsManager
{
    const float TeleportCheckPeriod = 0.25f;            // seconds
    const float TeleportReach = 5;                      // metres
    const float Settles = 0.5f;                         // seconds until he stands, and the eye behind him

    Routine? teleport;

    /// <summary>He is on his way to another place, or has only just come there. Whoever had just got into a car drives on first.</summary>
    internal bool IsArriving => !inVehicle && teleport is { IsRunning: true };

    public bool TeleportPlayerToPosition(Transform target) => TeleportPlayerToPosition(target.Position, target.Rotation);

    public bool TeleportPlayerToPosition(Vector3 position) => TeleportPlayerToPosition(position, Quaternion.Identity);

    /// <summary>As soon as he stands on his own feet.</summary>
    public bool TeleportPlayerToPosition(Vector3 position, Quaternion rotation)
    {
        if (Player == null) return false;
        teleport?.Stop();
        teleport = StartRoutine(Teleport(position, rotation));
        return true;
    }

    IEnumerator<Wait> Teleport(Vector3 position, Quaternion rotation)
    {
        while (inVehicle || PlayerManager.Instance.IsGettingInOrOut || Player.CurrentRagdoll != null) yield return Wait.Seconds(TeleportCheckPeriod);
        var hero = Player;
        hero.Object.IsOn = false;
        hero.Transform.Place(position, rotation);
        while (Vector3.Distance(hero.Transform.Position, position) > TeleportReach)
        {
            hero.Transform.Place(position, rotation);
            yield return Wait.NextFrame;
        }
        SectorManager.Instance.Expect(position);
        // Or he would be pulled back to the first wall on his way.
        hero.Object.Find<DontGoThroughThings>()?.SetPrevPostion(position);
        hero.Object.Find<AnimationController>()?.LeaveBehind();
        hero.Object.IsOn = true;
        CameraManager.Instance.GetCurrentCameraMode()?.Reset();         // whatever he faces there is what he should see first
        yield return Wait.Seconds(Settles);
    }
}
