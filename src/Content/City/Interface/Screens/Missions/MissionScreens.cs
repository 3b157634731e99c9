using Game.Mission.UI;
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>The windows of the missions, each bound to what it answers.</summary>
sealed class MissionScreens
{
    static readonly Template gain = new("Gain", static () =>
    {
        var (sign, amount) = (new Icon("", 32), new Text("", TextStyle.SmallHeading));
        return new Row(8) { sign, amount, new RewardView { m_Icon = sign, m_Label = amount } }.Object;
    });

    public readonly Element[] Windows;
    public readonly Element Dark = new MissionDark();   // below the pause, so that nothing waits behind it for ever
    public readonly SceneObject Services;               // hang above the windows, which are off most of the time

    /// <param name="hidden">What would only be in the way during a fight.</param>
    public MissionScreens(BossBar bar, PlayerDieManager deaths, params SceneObject[] hidden)
    {
        var (missions, clock) = (MissionServices.Manager, new FightClock());
        MissionViewController view = null!;
        var offer = new MissionOffer(() => view.Confirm(), () => view.Reject());
        var lost = new MissionLost(clock, () =>
        {
            view.ConfirmRestartMission();
            offer.Accept();                 // he has just said so
        }, () => view.RejectRestartMission());
        var (wait, won) = (new MissionWait(() => view.SetActiveDisabledObjects(false)), new MissionWon(clock, stands => view.Pause(stands)));
        view = new()
        {
            m_Manager = missions.m_Variables, m_StartMissionView = offer.View,
            m_DefeatMissionView = lost.View, m_WaitPanel = wait, m_CompletePanel = won,
            m_BossHpBar = bar.View, m_RewardViewObject = gain, m_DisabledOnStart = hidden,
        };
        Windows = [wait, offer, lost, won];
        deaths.PlayerResurrectEvent += _ =>
        {
            missions.LeaveHimAlone();
            view.ActivateBossHpBar(false);
            Dark.IsShown = missions.CanGiveUp;
        };
        missions.WentHome += () => view.ActivateBossHpBar(false);
        var doorstep = new Doorstep(missions, view.MissionSelectedHandler);
        Services = new("Missions")
        {
            view, clock, doorstep,
            Listener(missions.OnMissionSelected, doorstep.Await), Listener(missions.OnMissionStarted, view.MissionStartHandler),
            Listener(missions.OnMissionDefeate, view.MissionDefeatHandler), Listener(missions.OnMissionComplete, view.MissionCompleteHandler),
            Listener(missions.OnMissionEnded, view.MissionEndHandler), Listener(deaths.OnPlayerDieEvent, missions.UserDieHadler),
            Listener(missions.OnMissionStarted, Recover),
        };
    }

    /// <summary>Nobody loses to a machine because somebody else has struck him on the way.</summary>
    static void Recover()
    {
        var health = PlayerManager.Instance.Player.Health;
        health.Set(health.Max);
    }

    static GameEventListener Listener(GameEvent channel, Action response) => new() { Event = channel, Response = response };
}
