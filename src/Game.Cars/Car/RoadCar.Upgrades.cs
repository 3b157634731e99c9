namespace Game.Cars;

public sealed partial class RoadCar
{
    const float PullShare = 0.55f;          // below 1 the first newton metres more are felt the most
    const float ReachShare = 0.12f;         // of the pull's growth that is left against the air

    /// <summary>Gives it all that was bought, as it drives on the road, over the car as it was built.</summary>
    public void Equip(StockCarProperties stock, UpgradeLevels has)
    {
        engineTorque = stock.stockTorque + has.Torque;
        maxSpeed = stock.stockTopSpeed + has.TopSpeed;
        gearShiftingDelay = stock.stockGearDelay + has.GearDelay;
        offroadAbility = stock.stockOffroadAbility;
        var built = Object.Template!.Prototype;
        ImproveEngine(built.Get<RoadCar>(), has);
        ImproveHold(built.Get<RoadCar>(), has);
        (body ?? Object.Get<Body>()).Mass = built.Get<Body>().Mass * (1 - 0.2f * UpgradeLevels.ShareOf(has.Chassis));
    }

    void ImproveEngine(RoadCar stock, UpgradeLevels has)
    {
        float more = engineTorque / stock.engineTorque - 1;
        float pull = (1 + MathF.Pow(more, PullShare)) * (1 + 0.25f * UpgradeLevels.ShareOf(has.Transmission));
        PullPerTorque = stock.PullPerTorque * pull / (1 + more);
        Reach = MathF.Pow(pull, ReachShare);
        TurboTorque = has.Turbo * 40 / engineTorque;
    }

    void ImproveHold(RoadCar stock, UpgradeLevels has)
    {
        float springs = UpgradeLevels.ShareOf(has.Suspension), frame = UpgradeLevels.ShareOf(has.Chassis);
        Grip = stock.Grip * (1 + 0.34f * UpgradeLevels.ShareOf(has.Tires));
        Stiffness = stock.Stiffness * (1 + 0.6f * springs);
        AntiRoll = stock.AntiRoll * (1 + 0.8f * springs);
        Eagerness = stock.Eagerness * (1 + 0.6f * springs);
        Downforce = stock.Downforce + 0.4f * frame;
        toughness = frame;
    }

    /// <summary>Worked out from the engine, gears and tyres that it has now.</summary>
    public CarAbility Ability => new(TopSpeed, SecondsTo(100 / 3.6f), Grip * (1 + RearGrip) / 2, Drivetrain.Pull * drivetrain.TopSpeed / 1000,
        (body ?? Object.Get<Body>()).Mass, 1 / Eagerness);
}
