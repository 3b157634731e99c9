using RooftopRedline.Engine.Ui;

/// <summary>
/// Lets the back key press the button that carries this. Of those that no panel covers the one that was shown last answers, so the
/// frontmost screen closes first.
/// </summary>
public sealed class BackButton : Component
{
    static readonly PerWorld<List<Element>> s_Buttons = new(static () => []);
    static readonly PerWorld<long> answeredIn = new();

    Element? _button;

    public Element GetButton => _button ??= Object.Get<Element>();

    protected override void Enabled()
    {
        if (!s_Buttons.Value.Contains(GetButton)) s_Buttons.Value.Add(GetButton);
    }

    protected override void Disabled() => s_Buttons.Value.Remove(GetButton);

    protected override void Frame()
    {
        if (!World.Input.WentDown(Key.Escape) || s_Buttons.Value.FindLast(World.Screen.IsInReach) != GetButton) return;
        if (answeredIn.Value == Clock.Frame) return;        // the button of a screen that this very press has opened
        answeredIn.Value = Clock.Frame;
        GetButton.Click();
    }
}
