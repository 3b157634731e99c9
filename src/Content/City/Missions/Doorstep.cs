namespace RooftopRedline.Content;

/// <summary>Whoever stops on a hatch, or rings there, is asked whether he wants to go down. Whoever only runs across it isn't held up.</summary>
sealed class Doorstep(MissionManager missions, Action ask) : Component
{
    const float Lid = 2.2f, Gone = 8;               // metres; he is felt from nearly five

    static readonly PerWorld<Doorstep?> instance = new();

    int? waitsAt;

    static Vector3 Here => PlayerInteractionsManager.Instance.GetPlayerPosition();

    protected override void Created() => instance.Value = this;

    /// <summary>At once, wherever he stands.</summary>
    public static void Ring(int hatch)
    {
        MissionServices.Manager.PlayerStartMissionTriggerHandler(hatch);
        instance.Living?.Ask();
    }

    void Ask()
    {
        if (waitsAt == null) return;
        waitsAt = null;
        ask();
    }

    public void Await()
    {
        if (waitsAt is { } other && other != missions.m_Variables.m_SelectedMission) missions.m_Variables.m_Missions[other].startPointTrigger.Reset();
        waitsAt = missions.m_Variables.m_SelectedMission;
    }

    protected override void Frame()
    {
        if (waitsAt is not { } hatch) return;
        float away = Vector3.Distance(Here, missions.m_Variables.m_Missions[hatch].startPointTrigger.Transform.Position);
        bool stops = away < Lid && GoodMoment.IsNow && !GoodMoment.IsUnderWay;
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
