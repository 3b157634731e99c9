/*
 * Turns the joysticks and joy pads below it on at opening and off at closing, and leaves other
 * kinds of screen control alone.
 */
namespace Game.GlobalComponent;

public sealed class CarControlPanel : ControlPanel
{
    readonly List<ScreenControl> sticks = [];

    public override void OnOpen() => Switch(true);
    public override void OnClose() => Switch(false);

    void Switch(bool status)
    {
        sticks.Clear();
        Object.FindAllBelow(sticks, alsoInactive: true);
        foreach (var stick in sticks)
            if (stick is Joystick or JoyPad) stick.IsOn = status;
    }
}
