using RooftopRedline.Engine.Ui;

namespace Game.Cars;

public sealed partial class MainGarageManager
{
    public int engineMaxLevel = 20, turboMaxLevel = 20, tiresMaxLevel = 20, transmissionMaxLevel = 20, chassisMaxLevel = 20,
        suspensionMaxLevel = 20;
    public int enginePriceUnit = 500, turboPriceUnit = 300, tiresPriceUnit = 350, transmissionPriceUnit = 400, chassisPriceUnit = 350,
        suspensionPriceUnit = 300;

    public Element upgradeParent = null!, upgradeEffectParent = null!, upgradeEffectArrow = null!;
    public Sound upgradeClip = null!;

    public Text engineLevelLabel = null!, enginePriceLabel = null!, turboLevelLabel = null!, turboPriceLabel = null!,
        tiresLevelLabel = null!, tiresPriceLabel = null!, transmissionLevelLabel = null!, transmissionPriceLabel = null!,
        chassisLevelLabel = null!, chassisPriceLabel = null!, suspensionLevelLabel = null!, suspensionPriceLabel = null!;
    public Element engineMaxObject = null!, turboMaxObject = null!, tiresMaxObject = null!, transmissionMaxObject = null!,
        chassisMaxObject = null!, suspensionMaxObject = null!;
    public Element engineButton = null!, turboButton = null!, tiresButton = null!, transmissionButton = null!, chassisButton = null!,
        suspensionButton = null!;
    public Gauge engineFillCircle = null!, turboFillCircle = null!, tiresFillCircle = null!, transmissionFillCircle = null!,
        chassisFillCircle = null!, suspensionFillCircle = null!;
}
