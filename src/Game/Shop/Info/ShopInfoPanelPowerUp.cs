/*
 * Adds a power-up's remaining time and cooldown to the item panel; other items leave both gauges
 * untouched.
 */
using RooftopRedline.Engine.Ui;

namespace Game.Shop;

public sealed class ShopInfoPanelPowerUp : ShopInfoPanel
{
    public required Gauge RemainingTimeSlider, RemainingCooldownSlider;

    public override void ShowInfo(GameItem item)
    {
        base.ShowInfo(item);
        if (item is not GameItemPowerUp powerUp) return;
        int owned = ShopManager.Instance!.GetBIValue(item.ID, item.ShopVariables.gemPrice);
        // Full means all owned pieces together: 15 left of 30 with 2 owned gives 15 / 60 = 0.25.
        RemainingTimeSlider.Share = Safe.Divide(powerUp.RemainingDuration, powerUp.Duration * owned);
        RemainingCooldownSlider.Share = Safe.Divide(powerUp.RemainingCooldawn, powerUp.Cooldawn);
    }
}
