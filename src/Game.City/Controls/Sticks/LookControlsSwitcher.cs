using RooftopRedline.Engine.Ui;

namespace Game.GlobalComponent;

/// <summary>
/// Aims and fires while its element is held. Meanwhile the pad on that element looks around, in place of the one beside it: both move
/// the same axes, which only one can own.
/// </summary>
public sealed class LookControlsSwitcher : Component
{
    public TouchPad? LookPad;
    public JoyPad? AimPad;
    public ButtonHandler? ButtonHandler;
    public string[] InputButtons = ["Aim", "Fire"];

    protected override void Created()
    {
        LookPad ??= Object.Parent?.FindBelow<TouchPad>(alsoInactive: true);
        AimPad ??= Object.Find<JoyPad>();
        ButtonHandler ??= Object.Find<ButtonHandler>();
        if (LookPad == null) Miss(nameof(TouchPad));
        if (AimPad == null) Miss(nameof(JoyPad));
        if (ButtonHandler == null) Miss(nameof(GlobalComponent.ButtonHandler));
        if (!IsOn) return;
        var area = Object.Get<Element>();
        area.Pressed += Press;
        area.Released += _ => Release();
    }

    void Miss(string piece)
    {
        World.Log.Error($"Can't find {piece}", Object);
        IsOn = false;
    }

    protected override void Enabled() => AimPad!.ResetJoypadPosition();
    protected override void Disabled() => Release();
    protected override void AppFocused(bool focused) => Release();

    void Press(Pointer pointer)
    {
        LookPad!.IsOn = false;
        AimPad!.IsOn = true;
        AimPad.Press(pointer);
        foreach (string name in InputButtons) ButtonHandler!.SetDownState(name);
    }

    void Release()
    {
        if (AimPad is not { } aim || LookPad is not { } look) return;
        aim.IsOn = false;
        look.IsOn = true;
        foreach (string name in InputButtons) ButtonHandler?.SetUpState(name);
    }
}
