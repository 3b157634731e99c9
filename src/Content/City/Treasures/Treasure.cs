/*
 * Builds the template of a thing to take out of a model and a function that makes its PickUp. Each
 * call of Of makes a pair: the thing itself, and a "taken" double that Pocket fetches from the
 * pool when the thing has been taken and Pocketed flies to the hero.
 */
namespace RooftopRedline.Content;

/// <summary>How anything looks that the hero may pick up: it hovers and turns, and flies into his pocket when he takes it.</summary>
static class Treasure
{
    /// <param name="height">Metres, of its middle above the ground.</param>
    /// <param name="size">Times the model's.</param>
    public static Template Of(string model, Func<PickUp> make, float height = 0.6f, float size = 1, bool leaps = false, bool glitters = false)
    {
        string name = model[(model.LastIndexOf('/') + 1)..];
        var taken = new Template($"{name} taken", () => new SceneObject(name)
        {
            new Pocketed { Size = size },
            new MovingModel(model),
            new SceneObject("Sparks") { Sparks() },
        });
        return new($"{name} to take", () =>
        {
            var pickup = make();
            var turning = pickup.RotateCenter = new SceneObject("Turning", position: new(0, height, 0)) { new MovingModel(model) };
            turning.Transform.LocalScale = new(size);
            // Small things get a wider reach than their model: size 0.2 gives 0.66 m, while size 1
            // gives 1 m.
            var reach = new SphereCollider(MathF.Max(size, 0.6f + size * 0.3f)) { Centre = new(0, height, 0), IsTrigger = true };
            var thing = new SceneObject(name, layer: Layers.Places) { reach, pickup, new Pocket { Taken = taken, Height = height } };
            // MakesWay shifts its own object away from the parent, so it needs one between the
            // thing and the turning part; the collider stays where it is.
            thing.Add(pickup is HealthPickup ? new SceneObject("Aside") { new MakesWay(), turning } : turning);
            // Leap sets the scale of the turning part itself, up to 1, so leaping things keep size
            // 1.
            if (leaps) thing.Add(new Leap { Body = turning, Reach = reach });
            if (glitters) thing.Add(new SceneObject("Glitter", position: new(0, height, 0)) { Glitter() });
            return thing;
        });
    }

    static Particles Glitter() => new()
    {
        Spot = Spot.Star, Shines = true, Rate = 5, LifeTime = (0.6f, 1.2f), Speed = (0.1f, 0.4f),
        Spread = 180, Area = new(1.2f, 1.2f, 1.2f), Size = (0.12f, 0.35f), Spin = 60,
        First = new(1, 0.9f, 0.6f), Last = new(1, 0.8f, 0.4f, 0),
    };

    /// <summary>
    /// The longest spark lives 0.5 s, within the 0.8 s after which Pocketed returns the object to
    /// the pool.
    /// </summary>
    static Particles Sparks() => new()
    {
        Burst = 10, Rate = 0, Spot = Spot.Star, Shines = true, LifeTime = (0.25f, 0.5f),
        Speed = (0.8f, 2.2f), Spread = 180, Drag = 0.9f, Size = (0.08f, 0.2f), Spin = 180,
        First = new(1, 0.92f, 0.65f), Last = new(1, 0.8f, 0.4f, 0),
    };
}
