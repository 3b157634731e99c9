namespace RooftopRedline.Content;

/// <summary>What every vehicle carries, whatever its kind.</summary>
static class VehicleParts
{
    /// <summary>A vehicle as it stands in the street, and its full model for the time when the hero drives.</summary>
    public static Template Template(VehiclePlan plan, Func<VehiclePlan, SceneObject> buildFull, Func<VehiclePlan, Template, SceneObject> build)
    {
        var full = new Template(plan.Name + " in full", () => buildFull(plan));
        return new Template(plan.Name, () => build(plan, full));
    }

    public static SceneObject Shade(VehiclePlan plan, MovingModel model) => new("Shade", position: new(0, 0.03f, 0), angles: new(90, 0, 0))
    {
        new WorldSprite { Size = new(plan.Size.X * 1.7f, plan.Size.Z * 1.3f), Colour = new(0, 0, 0.02f, 0.75f), SortingOrder = -1, Carrier = model },
    };

    public static SceneObject Water() => new("Water", position: new(0, 0.3f, 0), layer: Layers.WaterSensor)
    {
        new SphereCollider(0.2f) { IsTrigger = true },
        new WaterSensor(),
    };

    /// <summary>Inside the chassis, so that shots meet the health first.</summary>
    /// <param name="width">Metres, where the plan's is only that of a handlebar: a motorbike would lie on it, high above the street.</param>
    public static SceneObject Source(VehiclePlan plan, float? width = null) => new("Source", position: new(0, 0.6f, 0), layer: Layers.BigDynamic)
    {
        new BoxCollider(width ?? plan.Size.X * 0.85f, 0.3f, plan.Size.Z * 0.9f) { Friction = 0.3f },
        new VehicleSource(),
    };

    /// <summary>Whoever hits one of the colliders hits the vehicle; the first one tells how it turns.</summary>
    public static SceneObject Health(VehiclePlan plan, Vector3 smokes, string[] wheels, params BoxCollider[] colliders)
    {
        var smoke = new SceneObject("Smoke", smokes, VehicleDamage.Upwards);
        var health = new SceneObject("Health", layer: Layers.BigDynamic)
        {
            new VehicleStatus
            {
                MainCollider = colliders[0],
                NpcShootVectorOffset = colliders[0].Centre,             // at its wheels the ground would hide it
                Health = new() { Name = "Health", Max = plan.Health, Current = plan.Health },
                Defence = Defence(plan),
                ExperienceForAKill = plan.Experience,
                IsArmored = plan.IsArmored,
                SmokePoint = smoke,
                CarSmokes = VehicleDamage.Smokes,
                DestroyReplace = VehicleDamage.Wreck(plan, wheels),
                ReplacementDestroyTime = VehicleDamage.WreckLasts,
                Explosion = VehicleDamage.Blast,
            },
            smoke,
        };
        foreach (var collider in colliders) health.Add(collider);
        return health;
    }

    /// <summary>What every kind has to know before somebody can drive it.</summary>
    /// <param name="aside">Metres from its middle to where one gets out.</param>
    public static T Drivable<T>(this T vehicle, VehiclePlan plan, Template full, Template controls, SceneObject? look, float aside) where T : DrivableVehicle
    {
        (vehicle.VehicleSpecificPrefab, vehicle.SoundsPrefab) = (full.Prototype.Get<VehicleSpecific>(), full.Prototype.Find<VehicleSound>());
        (vehicle.VehicleControllerPrefab, vehicle.SimpleModel) = (controls, look);
        (vehicle.Acceleration, vehicle.MaxSpeed) = (plan.Acceleration, plan.MaxSpeed);
        vehicle.ExitLeftMinDistance = vehicle.ExitRightMinDistance = aside;
        return vehicle;
    }

    /// <summary>What a full model tells of its kind. `size` is for those that reach beyond the size of their plan.</summary>
    public static T Of<T>(this T model, VehiclePlan plan, Vector3? size = null) where T : VehicleSpecific
    {
        var outline = size ?? plan.Size;
        (model.Name, model.Title, model.WayIn) = (plan.Kind, plan.Title, plan.WayIn);
        (model.MaxWidth, model.MaxHeight, model.MaxLength) = (outline.X, outline.Y, outline.Z);
        model.ArrowPosOffset = new(0, outline.Y + 1, 0);
        return model;
    }

    /// <summary>What one hears and sees of its engine and brakes.</summary>
    public static T Driven<T>(this T model, VehiclePlan plan, VehicleSound sound, MovingModel look, SceneObject brakeLights) where T : CarSpecific
    {
        (model.PitchOffset, model.EngineSounds, model.GearShiftSound) = (plan.Pitch, sound.EngineSounds, sound.GearShiftSound);
        (model.BrakeSound, model.Taillights, model.m_Renderers) = (VehicleControls.Find("tyre_squeal_loop"), [brakeLights], [look]);
        return model;
    }

    /// <summary>How somebody sits in it, alive and dead, on a floor below the seat. His chest, which can be hit, is seen from the seat.</summary>
    public static SceneObject Seat(VehicleSpecific model, string alive, string dead, Vector3 floor, Vector3 seat, Vector3 chest = default)
    {
        SceneObject rider = Rider.Sitting(alive, floor), body = Rider.Sitting(dead, floor);
        body.IsOn = false;
        (model.Skeleton, model.SkeletonDead) = (rider.Transform, body.Transform);
        (model.PlayerDriverStatusPosition, model.DriverStatusPosition) = (seat + chest, chest);
        return new SceneObject("Seat") { rider, body };
    }

    static Defence Defence(VehiclePlan plan)
    {
        var defence = new Defence();
        defence.SetValue(DamageType.Collision, plan.CollisionDefence);
        defence.SetValue(DamageType.Bullet, plan.BulletDefence);
        defence.SetValue(DamageType.Explosion, plan.ExplosionDefence);
        return defence;
    }

    public static Transform Point(this SceneObject vehicle, string name, Vector3 place)
    {
        var point = new SceneObject(name, place);
        vehicle.Add(point);
        return point.Transform;
    }
}
