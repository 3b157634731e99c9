namespace RooftopRedline.Content;

/// <summary>The player's car takes lamps, benches and fences along. They stand again when he is gone, or they would block the traffic.</summary>
sealed class KnocksOver : Component
{
    const float EnoughImpulse = 2500;       // newton seconds: at walking pace nothing falls, and nothing stops a car that drives
    const float TidiesEvery = 2;            // seconds
    const float Gone = 50;                  // metres

    static readonly Vector3 reach = new(3);

    float usual;

    protected override void Started()
    {
        (usual, CityObjects.Props.StayImpulse) = (CityObjects.Props.StayImpulse, EnoughImpulse);
        TheManager.carObject.Add(new Ram());
        TheManager.carObject.Add(new propcollision());
        TheManager.carObject.Add(new PushesThrough(Pushes));
        Every(TidiesEvery, TidyUp);
    }

    static bool Pushes()
        => TheManager.kerv_controller is var car && car.speed < PushesThrough.Standing && MathF.Max(car.gasInput, car.brakeInput) > PushesThrough.Gas;

    /// <summary>Whoever walks through the city later finds them as heavy as ever.</summary>
    protected override void Destroyed() => CityObjects.Props.StayImpulse = usual;

    void TidyUp()
    {
        var loose = CityObjects.Props.Loose;
        for (int i = loose.Count - 1; i >= 0; i--)
            if (loose[i] is var prop && !IsNear(prop.Transform.Position) && !IsNear(prop.InitialPosition))
                (prop.Object.IsOn, prop.Object.IsOn) = (false, true);
    }

    bool IsNear(Vector3 place)
        => Vector3.Distance(place, TheManager.carObject.Transform.Position) < Gone
            || World.Graphics.MainCamera?.Sees(new(place - reach, place + reach)) == true;
}
