namespace Game.Cars;

/// <summary>A car as it leaves the shop. It stands on the car's template; every car for sale has one.</summary>
public sealed class StockCarProperties : Component
{
    public string carID = "";               // three digits: "010"
    public string title = "", description = "";
    public int requiredLevel = 1;           // prices grow with it
    public int price;
    public bool diamondPrice;               // the price is in diamonds
    public string carType = "", fuelType = "";
    public float weight;                    // kilograms

    // ---- what it can do ------------------------------------------------------------------------------------------------

    public float stockTorque;               // 1800 is a very small engine, 6300 a very large one
    public float stockTopSpeed;             // kilometres per hour
    public float stockGearDelay;            // seconds between two gears
    public float stockOffroadAbility;       // from 0 to 1
    public float stockTireTime = 17, stockDurability = 3;
    public float stockCamber;               // degrees
    public float stockSuspensionHeight;     // metres
    public float stockLevelPointMultiplier = 1;
    public float stockCarViewDistance;      // metres

    // ---- how it looks --------------------------------------------------------------------------------------------------

    public Colour stockColor, stockCaliperColor, stockWindowColor, stockRimColor;
    public float stockBodySoftness, stockRimSoftness, stockRimMetallic;
    public string stockTireSizeID = "", stockRimID = "";
    public float headLensStrenght = 1;
    public bool isOpen;                     // has no roof
    public bool hasWing;                    // came with a spoiler, not just an edge

    // ---- filled in while it stands in the garage -----------------------------------------------------------------------

    public float stockFrontPositionX, stockRearPositionX;
    public readonly SceneObject?[] tiresFirst = new SceneObject?[4], rimsFirst = new SceneObject?[4];
}
