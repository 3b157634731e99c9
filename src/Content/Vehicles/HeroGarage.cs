namespace RooftopRedline.Content;

/// <summary>The hero's garage: whatever he has chosen in the shop stands on its mark.</summary>
static class HeroGarage
{
    static readonly Vector3 room = new(6, 5, 8);        // metres; what stands within makes way

    public static SceneObject Build(Vector3 place, float heading)
    {
        var respawner = new ControlableObjectRespawner { ObjectType = RespawnedObjectType.Entity };
        var sensor = new GarageSensor { GarageRespawner = respawner };
        return new SceneObject("Garage", place, new(0, heading, 0))
        {
            new GarageManager { MainRespawner = respawner, GarageSensor = sensor },
            // The sensor first: a choice that waits is laid out when both wake up, and not what stood there before it.
            new SceneObject("Mark", layer: Layers.BodySensor) { new CityObject(), new BoxCollider(room.X, room.Y, room.Z) { Centre = new(0, room.Y / 2, 0), IsTrigger = true }, sensor, respawner },
        };
    }
}
