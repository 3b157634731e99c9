namespace Game.GlobalComponent.Qwest;

/// <summary>What the hero has just done, as far as it matters to whoever wants to speak to him. Times are seconds of the game.</summary>
sealed class LastMoves
{
    const float Slow = 3;                   // metres per second that a vehicle may still have
    const float Still = 0.2f;               // metres
    const double Rest = 1;                  // since he drove: the view is still on its way behind him
    const double GetsUp = 0.7;              // after a wall, in which he is seen to pull himself onto the roof and to stand there
    const double RunsOn = 4;                // after it, at most, that somebody who still holds the keys with which he climbed isn't spoken to
    const double Patience = 5;

    double drove, standsFrom;
    double went = double.NegativeInfinity, climbed = double.NegativeInfinity;
    (Vector3 Place, double Since) last;

    static double Now => World.Current.Clock.GameTime;

    static bool DrivesFast => PlayerInteractionsManager.Instance is { inVehicle: true, LastDrivableVehicle.MainRigidbody: var body } && body.Velocity.Length() >= Slow;

    /// <summary>He charges a leap, or runs against a wall: by what he holds he means to go on.</summary>
    public static bool IsUnderWay
        => Controls.GetButton("Jump") || Controls.GetAxis("Horizontal") != 0 || Controls.GetAxis("Vertical") != 0;

    /// <summary>In every picture of the game.</summary>
    public void Watch()
    {
        if (DrivesFast || PlayerInteractionsManager.Instance is { IsTakingSeat: true }) drove = Now;
        if (IsUnderWay) went = Now;
        if (PlayerManager.Instance is { AnimationController.IsWallClimbing: true }) climbed = Now;
        if (Now == climbed || Now < standsFrom && Now < climbed + RunsOn && IsUnderWay) standsFrom = Now + GetsUp;
    }

    public bool HasStopped(double seconds) => !IsUnderWay && Now >= went + seconds;

    public bool HasParked => !DrivesFast && Now >= drove + Rest;

    /// <summary>After his last climb.</summary>
    public bool IsUp => Now >= standsFrom;

    /// <summary>On a wall or a rope, or in the air. He is let up first, but nobody comes down for somebody whom he doesn't hear.</summary>
    public bool HangsStill(Vector3 place)
    {
        if (Vector3.Distance(place, last.Place) > Still) last = (place, Now);
        return Now - last.Since > Patience;
    }
}
