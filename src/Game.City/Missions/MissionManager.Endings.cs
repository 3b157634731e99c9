namespace Game.Mission;

public sealed partial class MissionManager
{
    const float BetweenRewards = 1, BeforeApplause = 3, BeforeWayBack = 1, BeforeEnd = 3;      // seconds
    const float LooksRound = 0.7f;          // seconds until he sees the city again

    /// <summary>He is in the city again; the mission ends in a moment.</summary>
    public Action? WentHome;

    readonly Queue<MissionReward> owed = [];
    Routine? rewards;
    bool isLeaving;                         // on his own feet
    bool isWon;                             // whatever happens to him now, he has done it

    // ---- the hero lies down --------------------------------------------------------------------------------------------

    /// <summary>He wakes up somewhere else, and nobody strikes at him there.</summary>
    public void LeaveHimAlone()
    {
        if (!isWon) m_Variables.m_CurrentBoss?.Object.IsOn = false;
    }

    /// <summary>He has come to himself there.</summary>
    public void UserDieHadler()
    {
        if (m_State == MissionState.Playing && !isWon) MissionDefeat();
    }

    public void MissionDefeat()
    {
        m_State = MissionState.End;
        OnMissionDefeate.Raise();
    }

    public void MissionDefeatHandler() => MissionDefeat();

    public bool CanGiveUp => m_State == MissionState.Playing && !isWon && !isLeaving;

    /// <summary>He has had enough, and walks out. It counts like a defeat, and costs no hospital.</summary>
    public void GiveUp()
    {
        if (CanGiveUp) StartRoutine(WalkOut());
    }

    /// <summary>The card that tells how it went stops the game: before he is there one would see only the sky behind it.</summary>
    IEnumerator<Wait> WalkOut()
    {
        isLeaving = true;
        LeaveHimAlone();
        TeleportPlayerToCity();
        yield return Wait.Seconds(LooksRound);
        isLeaving = false;
        UserDieHadler();
    }

    // ---- the boss does -------------------------------------------------------------------------------------------------

    public void MissionCompleteHandler() => MissionComplete();

    public void MissionComplete() => rewards = StartRoutine(RewardAndEndGame());

    public IEnumerator<Wait> RewardAndEndGame()
    {
        isWon = true;
        Current.IncreaseComleteCount();
        foreach (var reward in Current.m_RewardList) owed.Enqueue(reward);
        while (owed.TryDequeue(out var next))
        {
            next.Award();
            yield return Wait.Seconds(BetweenRewards);
        }
        yield return Wait.Seconds(BeforeApplause);
        OnMissionComplete.Raise();
        yield return Wait.Seconds(BeforeWayBack);
        TeleportPlayerToCity();
        SetTimedTransition(MissionState.End, BeforeEnd);
    }

    void EndRewards()
    {
        PayRest();
        rewards?.Stop();
        (rewards, isWon) = (null, false);
    }

    /// <summary>The win is counted already, so nobody may lose his pay by leaving a second too early.</summary>
    public void PayRest()
    {
        while (owed.TryDequeue(out var next)) next.Award();
    }

    protected override void AppQuit() => PayRest();
}
