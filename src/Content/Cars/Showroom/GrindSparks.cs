namespace RooftopRedline.Content;

/// <summary>Where a car's body grinds along something hard at speed, sparks fly.</summary>
sealed class GrindSparks(Particles sparks) : Component
{
    const float Slowest = 5;                // metres per second
    const int Each = 3;                     // in each step

    public static void AddTo(SceneObject car)
    {
        var sparks = new Particles
        {
            PlaysAtOnce = false, Rate = 0, Spot = Spot.Spark, Shines = true, IsLit = false, LifeTime = (0.15f, 0.5f), Speed = (3, 9),
            Size = (0.03f, 0.06f), Spread = 32, Pull = new(0, -9.81f, 0), Drag = 0.6f, Stretch = 0.035f,
            First = new(1, 0.86f, 0.55f), Last = new(1, 0.35f, 0.08f, 0),
        };
        car.Add(new SceneObject("Sparks") { sparks });
        car.Add(new GrindSparks(sparks));
    }

    protected override void ContactStayed(Contact contact)
    {
        var slides = contact.RelativeVelocity;
        if (slides.LengthSquared() < Slowest * Slowest) return;
        // They follow whatever the car passes, and jump off it.
        sparks.Transform.Place(contact.Point, Rotations.Looking(slides.Normalized + contact.Normal * 0.4f + Vector3.UnitY * 0.3f) ?? Quaternion.Identity);
        sparks.Emit(Each);
    }
}
