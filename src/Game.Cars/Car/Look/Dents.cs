namespace Game.Cars;

/// <summary>Blows leave their mark in a car's body until it is mended.</summary>
public sealed class Dents(MovingModel shell) : Component
{
    const float Least = 0.02f, Deepens = 2, Deepest = 0.4f;      // damage by a blow; metres for all of it; metres
    const float Narrowest = 0.45f, Widens = 2.5f;                   // metres, and for each one of depth
    const float Upright = 0.7f;             // of the normal from which on it was the ground
    const float Arch = 0.05f;               // metres by which the body gives way beside a wheel, in all, or that would stand outside of it
    const float InnerHeight = 0.5f;         // metres: dents point to there, in the middle of the car

    readonly List<CarWheel> wheels = [];
    readonly float[] pressed = new float[4];                        // metres, beside each of them

    RoadCar car = null!;
    Vector3 struck;                         // the sum of places on the model
    int places;
    float known, blow;                      // damage: of before, and by the blow that goes on

    protected override void Created()
    {
        car = Object.Get<RoadCar>();
        Object.FindAllBelow(wheels, alsoInactive: true);
    }

    protected override void ContactBegan(Contact contact) => Feel(contact);
    protected override void ContactStayed(Contact contact) => Feel(contact);

    void Feel(Contact contact)
    {
        if (MathF.Abs(contact.Normal.Y) > Upright) return;
        struck += shell.Transform.ToLocal(contact.Point);
        places++;
    }

    /// <summary>A blow takes some steps.</summary>
    protected override void Step()
    {
        float grown = car.Damage - known;
        known = car.Damage;
        if (grown < 0) Straighten();
        blow = MathF.Max(0, blow + grown);
        if (grown > 0) return;
        if (blow > Least && places > 0) Leave(struck / places, MathF.Min(Deepest, blow * Deepens));
        (blow, struck, places) = (0, Vector3.Zero, 0);
    }

    void Straighten()
    {
        shell.Straighten();
        Array.Clear(pressed);
    }

    void Leave(Vector3 place, float deep)
    {
        var inwards = (new Vector3(0, InnerHeight, place.Z * 0.3f) - place).Normalized;
        float wide = Narrowest + deep * Widens;
        for (int i = 0; i < wheels.Count; i++) deep = MathF.Min(deep, (Arch - pressed[i]) / MathF.Max(0.01f, Press(i)));
        for (int i = 0; i < wheels.Count; i++) pressed[i] += deep * Press(i);
        shell.Dent(place, wide, inwards * deep);

        // The share of its depth by which such a dent pushes the sheet beside a wheel towards the middle of the car.
        float Press(int wheel)
        {
            var beside = shell.Transform.ToLocal(car.Transform.ToWorld(wheels[wheel].Road.Centre)) with { X = place.X };
            float left = MathF.Max(0, 1 - (beside - place).LengthSquared() / (wide * wide));
            return MathF.Abs(inwards.X) * left * left;
        }
    }
}
