namespace Game.Cars;

public sealed partial class RoadCar
{
    /// <summary>Gives it all that was bought, as it drives on the road.</summary>
    public void Equip(StockCarProperties stock, UpgradeLevels has)
    {
        engineTorque = stock.stockTorque + has.Torque;
        maxSpeed = stock.stockTopSpeed + has.TopSpeed;
        gearShiftingDelay = stock.stockGearDelay + has.GearDelay;
        offroadAbility = stock.stockOffroadAbility;
        Improve(has.Turbo, has.Tires, has.Suspension, has.Chassis);
    }

    /// <summary>Worked out from the engine, gears and tyres that it has now.</summary>
    public CarAbility Ability => new(maxSpeed, SecondsTo(100 / 3.6f), Grip * (1 + RearGrip) / 2, Drivetrain.Pull * drivetrain.TopSpeed / 1000);

    /// <summary>Parts that were bought, by their levels from 0 to 20, over the car as it was built.</summary>
    public void Improve(int turbo, int tires, int suspension, int chassis)
    {
        var built = Object.Template!.Prototype;
        var stock = built.Get<RoadCar>();
        TurboTorque = turbo * 40 / engineTorque;
        Grip = stock.Grip * (1 + tires * 0.01f);
        Stiffness = stock.Stiffness * (1 + suspension * 0.02f);
        AntiRoll = stock.AntiRoll * (1 + suspension * 0.03f);
        Eagerness = stock.Eagerness * (1 + suspension * 0.015f);
        Downforce = stock.Downforce + chassis * 0.015f;
        toughness = chassis / 20f;
        (body ?? Object.Get<Body>()).Mass = built.Get<Body>().Mass * (1 - chassis * 0.006f);
    }
}
