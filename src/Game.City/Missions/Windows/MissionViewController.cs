/*
 * Turns each message of the missions into a set of windows that are switched on or off, and passes
 * the player's answers back to MissionManager. A selection fills and shows the start window and
 * stops the game; Confirm shows the wait panel until MissionStartHandler replaces it with the
 * boss's health bar. Defeat stops the game again and offers a restart, which leads back through
 * the start window. The mission and the boss are read from m_Manager at the time of each call, so
 * they must be set there before a handler runs.
 */
using RooftopRedline.Engine.Ui;

namespace Game.Mission.UI;

/// <summary>
/// The player's side of a mission: it asks, waits with him, shows how the boss is, and what became of it. It hears of everything by the channels of
/// the missions, and holds the game still while it asks.
/// </summary>
public sealed class MissionViewController : Component
{
    public required MissionManagerVariables m_Manager;
    public required StartMissionView m_StartMissionView;
    public required DefeatMissionView m_DefeatMissionView;
    public required SceneObject m_WaitPanel, m_CompletePanel;
    public required BossView m_BossHpBar;
    public required Template m_RewardViewObject;
    public SceneObject[] m_EnabledOnStart = [], m_DisabledOnStart = [];         // while a mission runs

    /// <summary>
    /// Pause sets it and Frame keeps it up, so this component has to stay active while the game is
    /// held.
    /// </summary>
    readonly Standstill halt = new();

    /// <summary>
    /// The mission selected last. It is null if none is configured, and the Setup methods rely on
    /// there being one.
    /// </summary>
    MissionConfigBase Mission => m_Manager.m_CurrentMission!;

    // ---- the missions say --------------------------------------------------------------------------------------------

    public void MissionSelectedHandler()
    {
        // Filled before it is shown, so that the window doesn't open with the mission before.
        SetupStartView();
        ActivateStartWindow(true);
        ActivateWaitPanel(false);
        ActivateDefeatMissionPanel(false);
        Pause(true);
    }

    public void MissionStartHandler()
    {
        // Closes the wait panel that Confirm opened.
        CloseWindows();
        // Needs the boss, which the manager loads in StartUp, some 3 seconds before it announces
        // the start.
        SetupHpBar();
        ActivateBossHpBar(true);
        SetActiveDisabledObjects(false);
        SetActiveEnabledObjects(true);
    }

    /// <summary>
    /// Leaves the health bar and the switched objects as they are; MissionEndHandler puts those
    /// back.
    /// </summary>
    public void MissionDefeatHandler()
    {
        SetupDefeatView();
        ActivateStartWindow(false);
        ActivateWaitPanel(false);
        ActivateDefeatMissionPanel(true);
        Pause(true);
    }

    public void MissionCompleteHandler()
    {
        CloseWindows();
        ActiveCompletePanel(true);
    }

    /// <summary>
    /// Undoes what MissionStartHandler switched and hides the complete panel, however the mission
    /// ended.
    /// </summary>
    public void MissionEndHandler()
    {
        ActiveCompletePanel(false);
        ActivateBossHpBar(false);
        SetActiveDisabledObjects(true);
        SetActiveEnabledObjects(false);
    }

    // ---- the player says ---------------------------------------------------------------------------------------------

    public void Confirm()
    {
        // Time has to run again, or the manager's waits, which count frame time, might not come to
        // an end.
        Pause(false);
        ActivateStartWindow(false);
        ActivateWaitPanel(true);
        // Returns at once: the manager only notes the step and does the loading in a later frame,
        // with the wait panel already up.
        m_Manager.Instance!.UserConfirmMission();
    }

    public void Reject()
    {
        Pause(false);
        ActivateStartWindow(false);
        ActivateWaitPanel(false);
        // The manager arms the trigger again once the hero has walked away, so that he can be
        // asked anew.
        m_Manager.Instance!.UserRejectMission();
    }

    /// <summary>
    /// Doesn't restart yet: the start window opens again, and its Confirm or Reject decides.
    /// </summary>
    public void ConfirmRestartMission() => MissionSelectedHandler();

    /// <summary>
    /// Tells the manager nothing, unlike Reject: the trigger's arming was already begun when the
    /// mission was confirmed.
    /// </summary>
    public void RejectRestartMission()
    {
        CloseWindows();
        Pause(false);
    }

    // ---- time --------------------------------------------------------------------------------------------------------

    public void Pause(bool pause) => halt.Set(pause);

    protected override void Frame() => halt.Keep();

    // ---- what stands in the windows ----------------------------------------------------------------------------------

    public void SetupStartView()
    {
        var view = m_StartMissionView;
        view.SetIcon(Mission.Icon);
        view.SetTitle(Mission.Title);
        view.SetDefinition(Mission.Definition);
        view.SetObjective(Mission.Objective);
        // The holder outlives the selection; without this the rewards of the mission before would
        // stay above the new ones.
        view.GetRewardHolder().Object.Empty();
        foreach (var reward in Mission.m_RewardList)
        {
            var row = m_RewardViewObject.Build();
            // Each reward brings its own sign and colour, so the row needn't know its kind.
            row.Get<RewardView>().SetIcon(reward.icon, reward.iconColor);
            row.Get<RewardView>().SetLabel(reward.title);
            view.GetRewardHolder().Add(row);
        }
    }

    public void SetupDefeatView()
    {
        m_DefeatMissionView.SetIcon(Mission.Icon);
        m_DefeatMissionView.SetTitle(Mission.Title);
        m_DefeatMissionView.SetDefinition(Mission.Definition);
        m_DefeatMissionView.SetObjective(Mission.Objective);
    }

    public void SetupHpBar()
    {
        m_BossHpBar.SetIcon(Mission.Icon);
        m_BossHpBar.SetLabel(Mission.Title.ToUpperInvariant());
        // A full bar doesn't shake; BossView starts a shake only for values below 1, such as 0.8
        // after a hit.
        m_BossHpBar.SetSliderValue(1);
        // Each start brings a new boss, so the handler has to be added each time. Without a boss
        // the bar just stays full.
        m_Manager.m_CurrentBoss?.m_HitEntity.DamageEvent += M_CurrentBoss_DamageEvent;
    }

    public void M_CurrentBoss_DamageEvent(float damage, HitEntity? owner)
    {
        // Ignores the damage passed in and asks the boss for its health, so the bar can't drift
        // from it. A hit that arrives after the boss was unloaded changes nothing.
        if (m_Manager.m_CurrentBoss is { } boss) m_BossHpBar.SetSliderValue(boss.GetHpStatus());
    }

    // ---- showing and hiding ------------------------------------------------------------------------------------------

    void CloseWindows()
    {
        // Leaves the pause alone; callers that need time to run lift it themselves.
        ActivateStartWindow(false);
        ActivateWaitPanel(false);
        ActivateDefeatMissionPanel(false);
    }

    public void ActivateStartWindow(bool active) => m_StartMissionView.Object.IsOn = active;
    public void ActivateWaitPanel(bool active) => m_WaitPanel.IsOn = active;
    public void ActivateDefeatMissionPanel(bool active) => m_DefeatMissionView.Object.IsOn = active;
    public void ActiveCompletePanel(bool active) => m_CompletePanel.IsOn = active;
    public void ActivateBossHpBar(bool active) => m_BossHpBar.Object.IsOn = active;

    public void SetActiveEnabledObjects(bool active)
    {
        foreach (var item in m_EnabledOnStart) item.IsOn = active;
    }

    public void SetActiveDisabledObjects(bool active)
    {
        foreach (var item in m_DisabledOnStart) item.IsOn = active;
    }
}
