namespace Game.Vehicle;

/// <summary>Chases like the police do. Where they would get out, the car itself stands up.</summary>
public sealed class TransformerAutopilot : Autopilot
{
    const float Headroom = 4, Roof = 2.2f, Broad = 0.7f;            // metres above the street: of the robot, and of the car; half as broad as he is

    /// <summary>Below an awning or a balcony he would rise into it, and hang there.</summary>
    protected override bool MayDrop()
    {
        var head = drivableVehicle!.Transform.Position + Vector3.UnitY * (Headroom + Broad);
        return base.MayDrop() && !World.Physics.Queries.Sweep(head, Broad, -Vector3.UnitY, Headroom - Roof, out _, Layers.Road, drivableVehicle.MainRigidbody, withTriggers: false);
    }

    /// <summary>The robot is as battered as the car, which goes back to its pool, and this pilot with it.</summary>
    public override void DropPassangers()
    {
        if (drivableVehicle is not { } car || DriverExit || car.Object.Find<CarTransformer>()?.NPCRobotPrefab is not { } template) return;
        DriverExit = true;
        Halt();
        var pools = PoolManager.Instance;
        var robot = pools.GetFromPool<BaseNPC>(template, car.Transform.Position, car.Transform.Rotation);
        var transformer = robot.Object.Get<Transformer>();
        TrafficManager.Instance.TakeTransformerVehicleSlot();
        pools.AddBeforeReturnEvent(robot, _ =>
        {
            TrafficManager.Instance.FreeTransformerVehicleSlot();
            transformer.DeInit();
        });
        robot.StatusNpc.Health.Set(car.GetVehicleStatus().Health.Current);
        robot.StatusNpc.Faction = car.GetVehicleStatus().Faction;
        robot.WaterSensor?.Reset();
        transformer.currentForm = TransformerForm.Car;
        transformer.Transform(car, PlayerInteractionsManager.Instance.Player);
    }
}
