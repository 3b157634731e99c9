namespace RooftopRedline.Content;

/// <summary>
/// Whoever falls or is arrested far from hospital and police comes to at the next place that has a name, so that he isn't sent across the city. The
/// halls of the old machines lie below their hatches.
/// </summary>
sealed class NearestBed : Component
{
    const float AtGoal = 40, Climbs = 3;                // metres; how much longer each metre is that leads up to a roof

    public Landmark[] Places = [];

    /// <summary>Above ground.</summary>
    public static Vector3 Here => MissionServices.Manager is var missions && (missions.MissionInactive() || missions.m_Variables.m_CurrentMission is not { } mission)
        ? PlayerInteractionsManager.Instance.GetPlayerPosition() : mission.StartPosition.position;

    protected override void Started() => PlayerDieManager.Instance!.PlayerDiedEvent += MoveNear;

    void MoveNear(float time)
    {
        var fallen = Here;
        var goal = GameEventManager.Instance.MarkedQwest?.currentTask.TaskTarget()?.Position;
        // To die isn't the quickest way to where a job sends him.
        var place = Places.Where(place => goal is not { } there || ((there - place.Foot) * new Vector3(1, Climbs, 1)).Length() > AtGoal)
            .MinBy(place => Vector3.Distance(place.Foot, fallen))!;
        // Along the street, since the view behind him would stand between the pillars of a porch.
        bool isThere = Vector3.Dot(place.Along, (goal ?? default) - place.Foot) > 0;
        Transform.Place(place.Foot, Rotations.About(Vector3.UnitY, place.Facing + (isThere ? 90 : -90)));
    }
}
