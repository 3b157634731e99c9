/*
 * Passes its label and action type to AnalyticsEventHelper, which knows the names to send.
 */
using RooftopRedline.Engine.Ui;

namespace Common.Analytics;

/// <summary>Sends an event when its element is shown or pressed.</summary>
public sealed class AnalyticsEventPerformer : Component
{
    public AnalyticEventActionType ActionType;
    public EventsLabels Label;
    public bool SendEventOnEnable, SendEventOnClick;

    protected override void Created()
    {
        // The flag is read only here, so setting it later has no effect. The element is looked up
        // only for clicks.
        if (SendEventOnClick) Object.Get<Element>().Clicked += _ => SendAnalyticsEvent();
    }

    protected override void Enabled()
    {
        if (SendEventOnEnable) SendAnalyticsEvent();
    }

    public void SendAnalyticsEvent() => AnalyticsEventHelper.SendAnalyticsEvent(ActionType, Label);
}
