namespace RooftopRedline.Content;

/// <summary>Whoever stops on a hatch, or rings there, is asked whether he wants to go down. Whoever only runs across it isn't held up.</summary>
sealed class Doorstep(MissionManager missions, Action ask) : Component
{
    const float Lid = 2.2f, Bell = 4, Gone = 8;     // metres; he is felt from nearly five

    static readonly PerWorld<Doorstep?> instance = new();

    int? waitsAt, askedAt;

    static Vector3 Here => PlayerInteractionsManager.Instance.GetPlayerPosition();

    protected override void Created() => instance.Value = this;

    /// <summary>The hatch at which he can ring.</summary>
    public static int? Near => instance.Living?.FindNear();

    /// <summary>Before a vehicle that somebody has left on it, until he has been asked. Then the vehicle has its turn.</summary>
    public static bool ComesFirst => instance.Living is { IsNew: true };

    bool IsNew => FindNear() is { } hatch && hatch != askedAt && !missions.m_Variables.m_Missions[hatch].mission.IsAsleep;

    int? FindNear()
    {
        if (missions.MissionInactive())
            for (int hatch = 0; hatch < missions.m_Variables.m_Missions.Count; hatch++)
                if (DistanceTo(hatch) < Bell) return hatch;
        return null;
    }

    float DistanceTo(int hatch) => Vector3.Distance(Here, missions.m_Variables.m_Missions[hatch].startPointTrigger.Transform.Position);

    /// <summary>At once, wherever he stands.</summary>
    public static void Ring(int hatch)
    {
        MissionServices.Manager.PlayerStartMissionTriggerHandler(hatch);
        instance.Living?.Ask();
    }

    void Ask()
    {
        if (waitsAt == null) return;
        (askedAt, waitsAt) = (waitsAt, null);
        ask();
    }

    public void Await()
    {
        if (waitsAt is { } other && other != missions.m_Variables.m_SelectedMission) missions.m_Variables.m_Missions[other].startPointTrigger.Reset();
        waitsAt = missions.m_Variables.m_SelectedMission;
    }

    protected override void Frame()
    {
        if (askedAt is { } known && DistanceTo(known) > Gone) askedAt = null;
        if (waitsAt is not { } hatch) return;
        float away = DistanceTo(hatch);
        bool stops = away < Lid && GoodMoment.IsForCard;
        if (!stops && away < Gone) return;
        if (stops)
        {
            Ask();
            return;
        }
        waitsAt = null;
        missions.UserRejectMission();
    }
}
