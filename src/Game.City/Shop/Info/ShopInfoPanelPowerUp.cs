/*
 * Shows what is left of the charge and of the rest that follows it, each as a share of its full
 * length.
 */
using RooftopRedline.Engine.Ui;

namespace Game.Shop;

public sealed class ShopInfoPanelPowerUp : ShopInfoPanel
{
    public required Gauge RemainingTimeSlider, RemainingCooldownSlider;

    public override void ShowInfo(GameItem item)
    {
        base.ShowInfo(item);
        if (!Is(item, out GameItemPowerUp? powerUp, "Пытался показать инфо PowerUp'а для неизвестного типа предмета.")) return;
        // With a Duration of 60 and two owned, the full bar stands for 120 seconds.
        RemainingTimeSlider.Share = Safe.Divide(powerUp.RemainingDuration, powerUp.Duration * ShopManager.Instance!.CountOf(item));
        RemainingCooldownSlider.Share = Safe.Divide(powerUp.RemainingCooldawn, powerUp.Cooldawn);
    }
}
