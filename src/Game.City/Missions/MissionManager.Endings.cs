namespace Game.Mission;

public sealed partial class MissionManager
{
    const float BetweenRewards = 1, BeforeApplause = 3, BeforeWayBack = 1, BeforeEnd = 3;      // seconds
    const float WalksOut = 0.7f;            // seconds until he is in the city again, and the arena may go

    /// <summary>He is in the city again; the mission ends in a moment.</summary>
    public Action? WentHome;

    readonly Queue<MissionReward> owed = [];
    Routine? rewards;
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

    public bool CanGiveUp => m_State == MissionState.Playing && !isWon;

    /// <summary>He has had enough, and walks out. Nobody has beaten him, so no card asks him whether he wants to go in again.</summary>
    public void GiveUp()
    {
        if (!CanGiveUp) return;
        LeaveHimAlone();
        TeleportPlayerToCity();
        SetTimedTransition(MissionState.End, WalksOut);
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
