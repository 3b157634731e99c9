/*
 * Leaves a flattened copy of a car on the ground for a while. One template serves all cars: Leave
 * takes a copy from the pool, dresses it in the mesh and paint of the given car and books its
 * return. The car itself is only read here, so removing it is up to the caller.
 */
namespace RooftopRedline.Content;

/// <summary>A car after a tank, or a foot of six tonnes. Whoever follows can drive over it.</summary>
static class CrushedCar
{
    const float Wider = 1.1f, Height = 0.3f, Solid = 0.32f;         // times the car's own; metres
    const float Lasts = 15;                             // seconds

    /// <summary>
    /// The box is centred at half its height, 0.16 metres, so that its underside lies level with
    /// the ground. Its size is the same for all cars.
    /// </summary>
    static readonly Template template = new("Crushed car", static () => new SceneObject("Crushed car", layer: Layers.Default)
    {
        new BoxCollider(1.7f, Solid, 4) { Centre = new(0, Solid / 2, 0), Friction = 0.5f },
        new SceneObject("Look", new(0, 0.02f, 0)) { new MovingModel("Cars/taxi") },
        new SceneObject("Dust", new(0, 0.2f, 0), VehicleDamage.Upwards) { Blasts.Dust(plays: true) },
        new SceneObject("Glass", new(0, 0.8f, 0), VehicleDamage.Upwards)
        {
            new Particles
            {
                Spot = Spot.Spark, Burst = 50, Rate = 0, LifeTime = (0.5f, 1.2f),
                Speed = (3, 9), Size = (0.04f, 0.09f), Spread = 75, Area = new(1.4f, 3, 0.2f),
                Pull = new(0, -9, 0), First = new(0.85f, 0.95f, 1, 0.9f), Last = new(0.8f, 0.9f, 1, 0.4f),
            },
        },
        new SceneObject("Smoke", new(0, 0.3f, 1), VehicleDamage.Upwards) { VehicleDamage.Fumes(6, 0.25f, 0.35f) },
    });

    public static void Leave(DrivableCar car)
    {
        // When the pool yields nothing, there is neither a wreck nor a sound.
        if (!PoolManager.Instance.TryGetFromPool(template, car.Transform.Position, out var flat)) return;
        flat.Transform.Rotation = car.Transform.Rotation;
        var look = flat.Child("Look")!;
        look.Transform.LocalScale = new(Wider, Height, Wider);
        var model = look.Get<MovingModel>();
        // The taxi of the template is only a filler, and a reused copy may still wear the car
        // before, so mesh and paint are both set each time.
        model.Mesh = car.m_Renderers[0].Mesh;
        model.PaintLike(car.m_Renderers[0]);
        PoolManager.Instance.ReturnToPoolWithDelay(flat, Lasts);
        PointSoundManager.Instance?.PlaySoundAtPoint(car.Transform.Position, SoundKit.Any("car_crushed"));
    }
}
