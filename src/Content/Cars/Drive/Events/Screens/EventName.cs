using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>The name of the event that runs.</summary>
sealed class EventName(MenuController menu) : Text("", TextStyle.Strong)
{
    protected override void Enabled() => Value = menu.eventProperties?.eventName ?? "";
}
