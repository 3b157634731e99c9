/*
 * Shows speed and acceleration as shares of the best vehicle in the registry, and the top speed as
 * a figure in the small print.
 */
using RooftopRedline.Engine.Ui;

namespace Game.Shop;

public sealed class ShopInfoPanelVehicle : ShopInfoPanelDefault
{
    public required Gauge m_MaxSpeedSlider, m_AccelerationSlider;

    public override void ShowInfo(GameItem item)
    {
        base.ShowInfo(item);
        if (!Is(item, out GameItemVehicle? vehicle, "Пытался показать инфо о машине для неизвестного типа предмета.")) return;
        // Where the best does 200, a speed of 150 gives 0.75.
        m_MaxSpeedSlider.Share = vehicle.Speed / GameItemVehicle.maxSpeed;
        m_AccelerationSlider.Share = vehicle.Accelation / GameItemVehicle.maxAcceleration;
    }

    protected override IEnumerable<string> FullInfo(GameItem item)
    {
        // The base ShowInfo gets here before the type check above, so another item must simply
        // give no lines.
        if (item is not GameItemVehicle vehicle) yield break;
        yield return Fact("Top speed", $"{vehicle.Speed:0} km/h");
    }
}
