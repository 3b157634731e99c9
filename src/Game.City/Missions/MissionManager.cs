/*
 * Runs missions as a state machine of which Frame carries out at most one step per frame. Setup
 * builds a map mark and a trigger for each configured mission; entering a trigger selects its
 * mission and raises OnMissionSelected, and UserConfirmMission then sets StartUp. StartUp clears
 * the old arena, moves the hero, loads scene and boss, and goes by way of TimedTransition to
 * Preplay and on to Playing. The End state unloads arena and boss and makes the manager idle
 * again. Selection, current mission and boss are kept in m_Variables, which the windows read too,
 * so Setup has to run before the rest.
 */
using Game.Mission.Boss;

namespace Game.Mission;

/// <summary>
/// Leads the hero from a place in the city into an arena and waits until one of the two lies down. It announces each step on a channel and knows
/// nobody who listens.
/// </summary>
public sealed partial class MissionManager : Component
{
    const float Away = 5;                               // metres from a start point at which it may fire again
    const float AwayCheckPeriod = 1;                    // seconds
    const float ArrivalTime = 3, LastBreath = 1;        // seconds before the mission starts, and before it counts

    public GameEvent OnMissionSelected = new(), OnMissionStarted = new(), OnMissionComplete = new(), OnMissionDefeate = new(),
        OnMissionEnded = new();
    public required Template m_MarkObject, m_TriggerPointObject;                    // for each start point
    public required Transform m_MarkHolder, m_TriggerHolder;
    public required Transform m_TeleportPlatform;       // he stands on it until the arena is there
    public required Transform m_PlayerPosition;         // follows the hero
    public required MissionList m_MissionsConfigs;
    public required MissionManagerVariables m_Variables;

    /// <summary>
    /// Set by SceneLoaded, not by the call that asks for the scene, so it is null until the arena
    /// has arrived.
    /// </summary>
    LoadedScene? m_CurrenScene;
    /// <summary>
    /// m_NextState and m_TransitionTime count only while m_State is TimedTransition.
    /// </summary>
    MissionState m_State, m_NextState;
    float m_TransitionTime;

    public MissionState State() => m_State;

    public bool MissionInactive() => m_State == MissionState.Inactive;

    /// <summary>
    /// Null until Setup has found at least one mission; the members that use it rely on that.
    /// </summary>
    MissionConfigBase Current => m_Variables.m_CurrentMission!;

    // ---- places in the city --------------------------------------------------------------------------------------------

    protected override void Started()
    {
        Setup();
        UIGame.Instance?.OnExitInMenu += PayRest;
    }

    /// <summary>
    /// Fills m_Missions in the order of m_MissionsConfigs, so that one index fits both lists. The
    /// trigger handler and RestartMissionTrigger depend on this.
    /// </summary>
    public void Setup()
    {
        m_State = MissionState.Inactive;
        m_Variables.Instance = this;
        m_Variables.Clear();
        for (int i = 0; i < m_MissionsConfigs.Count; i++)
        {
            // The handler below needs its own copy of the index: a lambda that caught i would
            // share the loop's variable and, with three missions, pass 3 from each trigger.
            var (mission, number) = (m_MissionsConfigs.Item(i), i);
            var (mark, trigger) = (m_MarkObject.Build(), m_TriggerPointObject.Build());
            mark.Get<MarkForMiniMap>().Setup(mission.MarkMapConfig);
            mark.Get<MarkForMiniMap>().Title = mission.Title;
            Put(mark, m_MarkHolder, mission);
            Put(trigger, m_TriggerHolder, mission);
            trigger.Get<TriggerPoint>().m_OnCharacterEnter += () => PlayerStartMissionTriggerHandler(number);
            m_Variables.Add(new(mission, mark.Get<MarkForMiniMap>(), trigger.Get<TriggerPoint>()));
        }
        if (m_MissionsConfigs.Count > 0) m_Variables.m_CurrentMission = m_MissionsConfigs.Item(0);
    }

    static void Put(SceneObject plan, Transform holder, MissionConfigBase mission)
    {
        // The start position is given in world space, the plan is placed in that of its holder.
        plan.Transform.LocalPosition = holder.ToLocal(mission.StartPosition.position);
        holder.Object.Add(plan);
    }

    /// <summary>Whoever passes another start point while a mission runs keeps the one that he is in.</summary>
    public void PlayerStartMissionTriggerHandler(int missionIndex)
    {
        if (m_State != MissionState.Inactive)
        {
            // The trigger went off and would stay spent, so it is armed again by its own index;
            // the selection stays with the running mission.
            StartRoutine(Rearm(m_Variables.m_Missions[missionIndex].startPointTrigger));
            return;
        }
        (m_Variables.m_SelectedMission, m_Variables.m_CurrentMission) = (missionIndex, m_MissionsConfigs.Item(missionIndex));
        // Raised after both selection fields are set, since the start window reads the current
        // mission at once. The state stays Inactive until the player confirms.
        OnMissionSelected.Raise();
    }

    /// <summary>
    /// Picks the trigger at the moment of the call, so a later selection doesn't change which one
    /// is armed.
    /// </summary>
    public IEnumerator<Wait> RestartMissionTrigger() => Rearm(m_Variables.m_Missions[m_Variables.m_SelectedMission].startPointTrigger);

    IEnumerator<Wait> Rearm(TriggerPoint trigger)
    {
        // Compares squares, which saves a root: at 4 metres 16 is below 25 and it waits another
        // second, at 5 metres it goes on. Arming it sooner could ask the hero again while he still
        // stands there.
        while (Vector3.DistanceSquared(m_PlayerPosition.Position, trigger.Transform.Position) < Away * Away)
            yield return Wait.Seconds(AwayCheckPeriod);
        trigger.Reset();
    }

    // ---- what the player decides ---------------------------------------------------------------------------------------

    public void UserConfirmMission()
    {
        StartRoutine(RestartMissionTrigger());
        // Only marks the step; the next run of the state machine does the work.
        m_State = MissionState.StartUp;
    }

    public void UserRejectMission() => StartRoutine(RestartMissionTrigger());

    // ---- one step after the other --------------------------------------------------------------------------------------

    protected override void Frame() => HandleStateMachine();

    /// <summary>
    /// Inactive has no case, so nothing happens in it. The state is read once per call: a step that
    /// sets another state leaves that one to the next frame.
    /// </summary>
    public void HandleStateMachine()
    {
        switch (m_State)
        {
            case MissionState.TimedTransition: TimedTransition(); break;
            case MissionState.StartUp: StartUp(); break;
            case MissionState.Preplay: Preplay(); break;
            case MissionState.Playing: Playing(); break;
            case MissionState.End: EndGame(); break;
        }
    }

    /// <summary>
    /// Replaces whatever state was set, a wait that still runs included.
    /// </summary>
    public void SetTimedTransition(MissionState nextState, float seconds)
        => (m_NextState, m_TransitionTime, m_State) = (nextState, seconds, MissionState.TimedTransition);

    public void TimedTransition()
    {
        m_TransitionTime -= Clock.FrameTime;
        // With 0.01 seconds left and a frame of 0.016 the rest is below zero and the state
        // changes; what was overshot isn't taken off the next wait.
        if (m_TransitionTime <= 0) m_State = m_NextState;
    }

    /// <summary>Also out of a mission that still runs: then that one leaves nothing behind.</summary>
    public void StartUp()
    {
        EndRewards();
        // Has to come before LazyLoadItems: it clears m_CurrenScene, and without that a restart of
        // the same mission would find its own scene still loaded and refuse to load it.
        UnloadLevelMission();
        TeleportPlayerToMission();
        LazyLoadItems();
        SetTimedTransition(MissionState.Preplay, ArrivalTime);
    }

    public void Preplay()
    {
        // Set before the event, so that a state which a listener sets isn't overwritten here. The
        // start is announced about 3 seconds after StartUp, and Playing follows 1 second later.
        SetTimedTransition(MissionState.Playing, LastBreath);
        OnMissionStarted.Raise();
    }

    /// <summary>Only a death goes on from here.</summary>
    public void Playing() { }

    public void EndGame()
    {
        UnloadLevelMission();
        UnloadBoss();
        // Idle before the event, so that a listener who asks MissionInactive gets true.
        m_State = MissionState.Inactive;
        OnMissionEnded.Raise();
    }

    // ---- there and back ------------------------------------------------------------------------------------------------

    public void TeleportPlayerToMission()
    {
        var (place, rotation) = Current.TeleportPosition;
        if (TrafficManager.InstanceExists) TrafficManager.Instance.Mislead();
        // The platform is in place and switched on before the routine moves the hero onto it.
        m_TeleportPlatform.Position = place;
        ActivateTeleportPlatform(true);
        StartRoutine(TeleportPlayer(place, rotation));
    }

    public void TeleportPlayerToCity()
    {
        StartRoutine(TeleportPlayer(Current.ExitPosition.position, Current.ExitPosition.rotation));
        WentHome.Raise();
    }

    /// <summary>
    /// Asks again each frame until the move is accepted, then lets one more frame pass before it
    /// ends.
    /// </summary>
    public IEnumerator<Wait> TeleportPlayer(Vector3 position, Quaternion rotation)
    {
        while (!PlayerInteractionsManager.Instance.TeleportPlayerToPosition(position, rotation)) yield return Wait.NextFrame;
        yield return Wait.NextFrame;
    }

    public void ActivateTeleportPlatform(bool active) => m_TeleportPlatform.Object.IsOn = active;

    // ---- the arena and who waits in it ---------------------------------------------------------------------------------

    public void LazyLoadItems()
    {
        LoadLevelMission();
        LoadBoss();
        ActivateTeleportPlatform(false);
    }

    public void LazyUnLoadItems()
    {
        UnloadBoss();
        UnloadLevelMission();
    }

    public void LoadLevelMission()
    {
        // An arena of the same name that is still loaded is reported and kept, not loaded a second
        // time. One of another name doesn't stop the loading.
        if (m_CurrenScene is { IsLoaded: true } left && left.Name == Current.SceneName)
            World.Log.Error("Last Mission level not unload!!! Fix TI!!!!!");
        else World.Scenes.Load(Current.SceneName, onTop: true);
    }

    protected override void SceneLoaded(LoadedScene scene)
    {
        // Other scenes arrive here too; only the one named by the selected mission is kept. The
        // count is tested first because an empty list has no item to compare with.
        if (m_MissionsConfigs.Count > 0 && scene.Name == m_MissionsConfigs.Item(m_Variables.m_SelectedMission).SceneName) m_CurrenScene = scene;
    }

    /// <summary>The one that was loaded, whatever has been selected since.</summary>
    public void UnloadLevelMission()
    {
        // Does nothing without a loaded arena, so StartUp and EndGame can both call it at any
        // time.
        if (m_CurrenScene is { IsLoaded: true } arena) World.Scenes.Unload(arena);
        m_CurrenScene = null;
    }

    public void LoadBoss()
    {
        // Takes away the boss of an earlier try, so that a restart doesn't leave two in the arena.
        UnloadBoss();
        var (place, rotation) = Current.BossSpawnPosition;
        var boss = m_Variables.m_CurrentBoss = World.Instantiate(Current.BossObject, place, rotation).Get<BossManager>();
        boss.Setup(Current.m_LevelPoints);
        // Each boss is a new instance, so the handler is added once to each.
        boss.m_HitEntity.DiedEvent += MissionCompleteHandler;
    }

    public void UnloadBoss()
    {
        if (m_Variables.m_CurrentBoss is { IsAlive: true } boss) boss.Object.Destroy();
        // The reference goes even if there was nothing left to destroy, so the windows find null
        // and not a boss that is gone.
        m_Variables.m_CurrentBoss = null;
    }
}
