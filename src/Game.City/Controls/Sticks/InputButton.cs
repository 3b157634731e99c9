using RooftopRedline.Engine.Ui;

namespace Game.GlobalComponent;

/// <summary>Clicks its element when a named button goes down.</summary>
public sealed class InputButton : Component
{
    public string InputButtonName = "";

    protected override void Frame()
    {
        if (Controls.GetButtonDown(InputButtonName)) Object.Get<Element>().Click();
    }
}
