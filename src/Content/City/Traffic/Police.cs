using RooftopRedline.Engine.Navigation;

namespace RooftopRedline.Content;

/// <summary>Who comes when the hero is wanted.</summary>
static class Police
{
    public const int CarsForAStar = 2;      // the first star is a warning, the fifth a war
    public const float NextWave = 12;       // seconds from the last car of one wave to the next: the moment to get away

    const float BlockingWidth = 0.2f;       // metres that the sensors beside a car reach; more would keep it from turning at a corner
    const float Foresight = 2;              // of its front sensor, or it would see the end of a street too late to stop
    const float CarsStop = 20, TanksStop = 12;          // metres from a hero who stands still

    const int Dry = ~(1 << (int)Area.Water);            // or they would take a short cut through the harbour, and sink

    static readonly Template autopilot = Pilot<Autopilot>("Autopilot", crew: Gunner);

    /// <summary>Whoever hunts by car, with feelers around it.</summary>
    public static Template Pilot<T>(string name, float maxDistanceToDrop = CarsStop, Func<Autopilot, SceneObject>? crew = null)
        where T : Autopilot, new() => new(name, () =>
    {
        var triggers = new SceneObject("Triggers", position: new(0, 0.3f, 0));
        foreach (var sensor in Enum.GetValues<CollisionTrigger.Sensor>())
        {
            var feeler = new SceneObject(sensor.ToString(), layer: Layers.CollisionSensor)
            {
                new BoxCollider(BlockingWidth, 1, 1) { IsTrigger = true },
                new CollisionTrigger { SensorType = sensor },
            };
            if (sensor == CollisionTrigger.Sensor.Front) feeler.Transform.LocalScale = new(1, 1, Foresight);
            triggers.Add(feeler);
        }
        var agent = new Agent(AgentKind.Cars) { CornerReach = 9, Speed = 20, Areas = Dry };
        var pilot = new T { Triggers = triggers, NavMeshAgent = agent, MaxDistanceToDrop = maxDistanceToDrop };
        var whole = new SceneObject(name) { pilot, triggers, new SceneObject("Way") { agent } };
        if (crew != null) whole.Add(crew(pilot));
        return whole;
    });

    /// <summary>Idle in a car. In a tank he turns with the turret, so that he fires at what the barrel points at.</summary>
    static SceneObject Gunner(Autopilot pilot)
    {
        var guns = TankTemplate.Armed(new AutoPilotGunController { m_AutoPilot = pilot }, VehicleGuns.JuryGun);
        var gunner = new SceneObject("Gunner") { guns };
        pilot.m_OnInit = () =>
        {
            var tank = pilot.Vehicle as DrivableTank;
            pilot.MaxDistanceToDrop = tank == null ? CarsStop : TanksStop;
            if (tank == null) return;
            gunner.SetParent(tank.Tower, keepWorldPose: false);
            guns.m_RelationManager = FactionsManager.Instance.m_RelationManager;
            guns.Setup();
        };
        pilot.m_DeInit = () =>
        {
            guns.DeInit();
            gunner.SetParent(pilot.Object, keepWorldPose: false);
        };
        return gunner;
    }

    /// <summary>Who comes at how many stars, and how many of each there are among those who come.</summary>
    static readonly (VehiclePlan Vehicle, int Share)[][] byStars =
    [
        [],                                                     // nobody comes without one
        [(CityCars.PoliceCar, 1)],
        [(CityCars.PoliceCar, 1)],
        [(CityCars.PoliceCar, 3), (CityCars.PoliceVan, 1)],
        [(CityCars.PoliceCar, 1), (CityCars.PoliceVan, 1)],
        [(CityCars.PoliceCar, 4), (CityCars.PoliceVan, 3), (Fleet.GrandJury, 1)],
    ];

    public static CopsSpawnLists Cars => new() { m_Details = [.. byStars.Select(List)] };

    static SpawnVehicleList List((VehiclePlan Vehicle, int Share)[] vehicles) => new()
    {
        m_AutoPilotPrefab = autopilot,
        m_VehicleList = new() { m_Details = [.. vehicles.SelectMany(static it => Enumerable.Repeat(Fleet.TemplateOf(it.Vehicle), it.Share))] },
    };
}
