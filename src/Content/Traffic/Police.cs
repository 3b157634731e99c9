/*
 * Makes the pilots that hunt by car and the lists from which police cars are spawned. Pilot
 * describes an autopilot of a given type with its sensors and its navigation agent; Cars joins the
 * plain one to the police car from Fleet.
 */
using RooftopRedline.Engine.Navigation;

namespace RooftopRedline.Content;

/// <summary>Who comes when the hero is wanted.</summary>
static class Police
{
    const int MostStars = 5;
    const float BlockingWidth = 0.6f;       // metres that the sensors beside a car reach

    static readonly Template autopilot = Pilot<Autopilot>("Autopilot");

    /// <summary>Whoever hunts by car, with feelers around it.</summary>
    public static Template Pilot<T>(string name, float maxDistanceToDrop = 20) where T : Autopilot, new() => new(name, () =>
    {
        var triggers = new SceneObject("Triggers", position: new(0, 0.3f, 0));
        // Goes by the enum, so a new Sensor value gets its own trigger without a change here.
        foreach (var sensor in Enum.GetValues<CollisionTrigger.Sensor>())
        {
            triggers.Add(new SceneObject(sensor.ToString(), layer: Layers.CollisionSensor)
            {
                new BoxCollider(BlockingWidth, 1, 1) { IsTrigger = true },
                new CollisionTrigger { SensorType = sensor },
            });
        }
        var agent = new Agent(AgentKind.Cars) { CornerReach = 5, Speed = 20 };
        // The triggers go in twice: as a child, and as the reference through which the pilot
        // reaches them.
        return new SceneObject(name) { new T { Triggers = triggers, NavMeshAgent = agent, MaxDistanceToDrop = maxDistanceToDrop }, triggers, new SceneObject("Way") { agent } };
    });

    public static CopsSpawnLists Cars
    {
        get
        {
            var list = new SpawnVehicleList { m_AutoPilotPrefab = autopilot };
            list.m_VehicleList.m_Details.Add(Fleet.TemplateOf(Content.Cars.PoliceCar));
            // No star and up to five make six entries, 0 to 5, all from the one list above.
            return new() { m_Details = [.. Enumerable.Repeat(list, MostStars + 1)] };
        }
    }
}
