namespace Game.Vehicle;

/// <summary>Every model there is. Saved games and quests know them by these names.</summary>
public enum VehicleList
{
    None, F80Guard, Pregunta, Alpine, SteelSnake, ZBird, Arancione, SkyRay, Cervo, Bike,
    MamasCar, Jeep, Van, Universal, Ambulance, Police, Helicopter, MotoCrosser, ShadowFighter, RateSpacer,
    Avalanche, Longcarr, Hammster, Taxi, Bigfoot, Spider, Steam, Skull, NimbusOver9K, HoneyBadger,
}
