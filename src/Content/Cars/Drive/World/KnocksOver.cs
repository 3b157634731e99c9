namespace RooftopRedline.Content;

/// <summary>The player's car takes lamps, benches and fences along.</summary>
sealed class KnocksOver : Component
{
    const float EnoughImpulse = 2500;       // newton seconds: at walking pace nothing falls, and nothing stops a car that drives

    float usual;

    protected override void Started()
    {
        (usual, CityObjects.Props.StayImpulse) = (CityObjects.Props.StayImpulse, EnoughImpulse);
        TheManager.carObject.Add(new Ram());
        TheManager.carObject.Add(new propcollision());
    }

    /// <summary>Whoever walks through the city later finds them as heavy as ever.</summary>
    protected override void Destroyed() => CityObjects.Props.StayImpulse = usual;
}
