namespace Game.GlobalComponent.Qwest;

/// <summary>When the story may stop the game: never in a leap, a fall, a flight or a fast drive, and not over another screen.</summary>
static class GoodMoment
{
    const float Slow = 3;                   // metres per second that a vehicle may still have

    public static bool IsNow => IsPlaying && IsAtRest;

    static bool IsPlaying => UIGame.Instance?.PanelManager is not { FirstOpen: { } display } panels || panels.GetCurrentPanel() == display;

    static bool IsAtRest
    {
        get
        {
            if (PlayerInteractionsManager.Instance is not { } riding || PlayerManager.Instance is not { } heroes) return true;
            var hero = heroes.Player;
            if (hero.Dead || hero.CurrentRagdoll != null || heroes.IsGettingInOrOut) return false;
            if (riding.inVehicle) return riding.LastDrivableVehicle is { } vehicle && vehicle.MainRigidbody.Velocity.Length() < Slow;
            return heroes.AnimationController.AnimOnGround || hero.IsSwiming;
        }
    }
}
