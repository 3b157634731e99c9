using RooftopRedline.Engine.Ui;

namespace Game.GlobalComponent;

/// <summary>A screen of sticks and buttons. While it is hidden nobody can use them.</summary>
public class ControlPanel : Component
{
    public ControlsType ControlsType;

    /// <summary>Those of a panel with two thumbs. Aim pad and look pad move the same axes, so one of them rests.</summary>
    public JoyPad? AimJoystick;
    public TouchPad? RotatePad;
    public Joystick? MoveJoystick;

    PanelAnimator? panelAnimator;

    public ControlsType GetPanelType() => ControlsType;
    public PanelAnimator GetPanelAnimator() => panelAnimator ??= Object.Get<PanelAnimator>();

    public virtual void OnOpen() { }
    public virtual void OnClose() { }

    protected void EnableSticks(bool status)
    {
        AimJoystick?.IsOn = false;
        RotatePad?.IsOn = status;
        MoveJoystick?.IsOn = status;
    }
}
