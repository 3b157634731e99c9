/*
 * Keeps three tabs in step with the garage's current customization: coming into view chooses the
 * tab of the open screen, and choosing another tab opens its screen.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Which of a car's lights one is about to change.</summary>
public sealed class LampTabs : Element
{
    /// <summary>
    /// The order is shared with the tab names in the constructor and the switch in Open: place 1
    /// must mean head lamps in all three.
    /// </summary>
    static readonly string[] screens = ["LEDS", "HEAD LAMPS", "BRAKE LAMPS"];

    readonly MainGarageManager garage;
    readonly Tabs tabs = new Tabs(gap: 26).Turning(Key.Q, Key.E);

    public LampTabs(MainGarageManager garage) : base("Lamps")
    {
        this.garage = garage;
        this.Hidden();
        garage.lightsParent = this;
        foreach (string name in (ReadOnlySpan<string>)["Underglow", "Head lamps", "Brake lamps"]) tabs.Add(name);
        tabs.Changed = Open;
        Add(tabs);
    }

    protected override void Enabled() => tabs.Choose(Array.IndexOf(screens, garage.currentCustomizationName));

    void Open(int light)
    {
        if (screens[light] == garage.currentCustomizationName) return;         // or what somebody has mixed meanwhile would be lost
        ((Action)(light switch { 0 => garage.OpenLeds, 1 => garage.OpenHeadLamps, _ => garage.OpenBrakeLamps }))();
    }
}
