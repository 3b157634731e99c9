/*
 * Builds the tank's controls once and hands the same reload and get-out buttons to both the panel
 * and its TankControlPanel.
 */
namespace RooftopRedline.Content;

public sealed class TankPanel : DrivePanel
{
    public TankPanel() : base("Tank")
    {
        var (reload, getOut) = (Reload(), GetOut());
        var (fire, _) = AimArea.Build(Look, "Fire");
        Add(new MoveStick(keySpeed: 4), fire, reload);
        Add(Transformation(), getOut, GetOutByKey());
        Add(new TankControlPanel { ControlsType = ControlsType.Tank, ReloadIndicator = reload, GetOutButton = getOut, GetInAnimationLength = 3 });
    }
}
