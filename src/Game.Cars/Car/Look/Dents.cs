namespace Game.Cars;

/// <summary>Blows leave their mark in a car's body until it is mended.</summary>
public sealed class Dents(MovingModel shell) : Component
{
    const float Least = 0.02f, Deepens = 2, Deepest = 0.4f;      // damage by a blow; metres for all of it; metres
    const float Narrowest = 0.45f, Widens = 2.5f;                   // metres, and for each one of depth
    const float Upright = 0.7f;             // of the normal from which on it was the ground
    const float InnerHeight = 0.5f;         // metres: dents point to there, in the middle of the car

    RoadCar car = null!;
    Vector3 struck;                         // the sum of places on the model
    int places;
    float known, blow;                      // damage: of before, and by the blow that goes on

    protected override void Created() => car = Object.Get<RoadCar>();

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
        if (grown < 0) shell.Straighten();
        blow = MathF.Max(0, blow + grown);
        if (grown > 0) return;
        if (blow > Least && places > 0) Leave(struck / places, MathF.Min(Deepest, blow * Deepens));
        (blow, struck, places) = (0, Vector3.Zero, 0);
    }

    void Leave(Vector3 place, float deep)
    {
        var inwards = new Vector3(0, InnerHeight, place.Z * 0.3f) - place;
        shell.Dent(place, Narrowest + deep * Widens, inwards.Normalized * deep);
    }
}
