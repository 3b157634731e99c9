/*
 * Started sets the sign from the points at hand, then has the same Activator called when they
 * change. The listener stays until Destroyed, so the sign follows the points in between.
 */
using RooftopRedline.Engine.Ui;

namespace Game.UI;

/// <summary>Shows its element while there are points to spend.</summary>
public sealed class LevelUpedButton : Component
{
    public required Element Sign;

    protected override void Started()
    {
        Activator(PlayerInfoManager.UpgradePoints);
        PlayerInfoManager.Instance.AddOnValueChangedEvent(PlayerInfoType.UpgradePoints, Activator);
    }

    protected override void Destroyed() => PlayerInfoManager.Instance.RemoveOnValueChangedEvent(PlayerInfoType.UpgradePoints, Activator);

    public void Activator(int upgradePoints) => Sign.IsShown = upgradePoints > 0;
}
