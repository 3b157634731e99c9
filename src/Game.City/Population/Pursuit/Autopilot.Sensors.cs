/*
 * Gathers what the boxes around the car touch into the bits of seen, which Sees reads one by one.
 * FindSensors has to run first, as the other methods only shape boxes that it has found.
 * InitSensors fits their breadth and height to the model, and UpdateSensors stretches them with
 * the speed. OnSensorStay sets bits as contacts are reported, until DropSensorsStatus clears them
 * all.
 */
namespace Game.Vehicle;

public partial class Autopilot
{
    const float SensorSizeVelocityFactor = 0.6f, MaxSensorVelocity = 50;    // seconds, metres per second
    const float SafetyGap = 5;                          // metres

    readonly Dictionary<CollisionTrigger.Sensor, BoxCollider> sensors = [];
    int seen;                                           // a bit for each sensor that met something in this step

    bool Sees(CollisionTrigger.Sensor sensor) => (seen >> (int)sensor & 1) != 0;

    public void DropSensorsStatus() => seen = 0;

    /// <summary>Whoever drives away fast enough is no obstacle, nor is the one that it wants to ram.</summary>
    public void OnSensorStay(Collider collider, CollisionTrigger.Sensor sensor)
    {
        if (!isWorking || collider.IsTrigger || collider.Body == rootBody) return;
        if (collider.Body is { } other)
        {
            if (other == Target) return;
            float closing = Vector3.Dot(rootBody.Transform.Forward, rootBody.Velocity - other.Velocity);
            // Metres per second are weighed against metres, so what would be reached within about
            // a second counts. At 20 metres the limit is 15: closing at 12 is ignored, closing at
            // 16 is noted.
            if (closing < Vector3.Distance(rootBody.Transform.Position, other.Transform.Position) - SafetyGap) return;
        }
        seen |= 1 << (int)sensor;
    }

    void FindSensors()
    {
        var triggers = new List<CollisionTrigger>();
        Triggers?.FindAllBelow(triggers, alsoInactive: true);
        foreach (var trigger in triggers) sensors[trigger.SensorType] = trigger.Object.Get<BoxCollider>();
    }

    /// <summary>Three side by side before the car, and one along each side of it.</summary>
    void InitSensors(VehicleSpecific model)
    {
        // At a width of 2 the front box is 1 broad and each side box 0.5, with its middle at 0.75,
        // so together they span just the car.
        float width = model.MaxWidth, front = width * 0.5f, side = width * 0.25f;
        Place(CollisionTrigger.Sensor.Front, front, 0);
        Place(CollisionTrigger.Sensor.Left, side, -(front + side) / 2);
        Place(CollisionTrigger.Sensor.Right, side, (front + side) / 2);
        float blocking = sensors.TryGetValue(CollisionTrigger.Sensor.LeftBlocking, out var box) ? box.Size.X : 0;
        Place(CollisionTrigger.Sensor.LeftBlocking, blocking, -(width + blocking) / 2);
        Place(CollisionTrigger.Sensor.RightBlocking, blocking, (width + blocking) / 2);
        UpdateSensors();

        void Place(CollisionTrigger.Sensor sensor, float across, float middle)
        {
            if (!sensors.TryGetValue(sensor, out var trigger)) return;
            trigger.Size = new(across, model.MaxHeight, trigger.Size.Z);
            trigger.Centre = new(middle, model.MaxHeight / 2, trigger.Centre.Z);
        }
    }

    /// <summary>The faster, the farther.</summary>
    void UpdateSensors()
    {
        // At 20 metres per second reach is 12 metres, which makes 24 in front, 12 beside that and
        // 15 along the sides.
        float reach = Math.Clamp(MathF.Abs(speed), 0.1f, MaxSensorVelocity) * SensorSizeVelocityFactor;
        foreach (var (sensor, trigger) in sensors)
        {
            float length = sensor switch
            {
                CollisionTrigger.Sensor.Front => reach * 2,
                CollisionTrigger.Sensor.Left or CollisionTrigger.Sensor.Right => reach,
                _ => reach + 3,
            };
            trigger.Size = trigger.Size with { Z = length };
            // Half the length keeps the near end in place, so the box grows only forward.
            trigger.Centre = trigger.Centre with { Z = length / 2 };
        }
    }
}
