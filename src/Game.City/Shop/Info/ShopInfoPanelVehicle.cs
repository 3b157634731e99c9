using RooftopRedline.Engine.Ui;

namespace Game.Shop;

public sealed class ShopInfoPanelVehicle : ShopInfoPanel
{
    public required Gauge m_MaxSpeedSlider, m_AccelerationSlider;

    public override void ShowInfo(GameItem item)
    {
        base.ShowInfo(item);
        if (item is not GameItemVehicle vehicle) return;
        m_MaxSpeedSlider.Share = vehicle.Speed / GameItemVehicle.maxSpeed;
        m_AccelerationSlider.Share = vehicle.Accelation / GameItemVehicle.maxAcceleration;
    }
}
