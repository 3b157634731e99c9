using Game.Mission.Boss.AI;

namespace Game.Mission.Boss;

/// <summary>A boss's mind: one state at a time, with things to do and questions that lead to others.</summary>
public sealed class StateController : Component
{
    public AIGraph? m_AiGragh;
    public required Transform eyes;
    public EnemyStats m_EnemyStats = new();
    public required BossHitEntity m_HitEntity;
    public required BossMovment m_Movment;
    public required BossShooting m_Shooting;

    public List<MissionPoint> m_WayPoints = [];
    public int nextWayPoint;
    public Transform? chaseTarget;
    public float stateTimeElapsed;              // seconds in this state
    public bool aiActive;

    public State? currentState { get; set; }

    /// <summary>Somebody to go for. He may have been removed since he was seen.</summary>
    public bool HasTarget => chaseTarget is { Object.IsAlive: true };

    public void SetupAI(bool aiActivationFromManager, List<MissionPoint> wayPointsFromManager)
    {
        (m_WayPoints, aiActive) = (wayPointsFromManager, aiActivationFromManager);
        if (aiActive) currentState = m_AiGragh?.m_StartState;
        m_Movment.SetActiveAgent(aiActive);
    }

    protected override void Frame()
    {
        if (!aiActive || currentState == null) return;
        LookWhoStandsIn();
        stateTimeElapsed += Clock.FrameTime;
        DoActions();
        CheckTransitions();
    }

    /// <summary>The hero may become somebody else in the middle of a fight.</summary>
    void LookWhoStandsIn()
    {
        if (chaseTarget is { Object: { IsAlive: true, IsActive: true } } or null || PlayerManager.Instance is not { } heroes) return;
        if (heroes.Player.IsActive) chaseTarget = heroes.Player.Transform;
    }

    public void UpdateState()
    {
        DoActions();
        CheckTransitions();
    }

    public void DoActions()
    {
        foreach (var action in currentState!.actions) action.Act(this);
    }

    /// <summary>The first way that leads somewhere is taken.</summary>
    public void CheckTransitions()
    {
        foreach (var transition in currentState!.transitions)
            if (TransitionToState(transition.decision.Decide(this) ? transition.trueState : transition.falseState)) return;
    }

    public bool TransitionToState(State? nextState)
    {
        if (nextState == null) return false;
        currentState = nextState;
        OnExitState();
        return true;
    }

    public bool CheckIfCountDownElapsed(float duration) => duration <= stateTimeElapsed;

    public void OnExitState() => stateTimeElapsed = 0;
}
