namespace Game.Cars;

/// <summary>What a car can do on a dry street.</summary>
/// <param name="TopSpeed">Kilometres per hour.</param>
/// <param name="ToHundred">Seconds from rest to 100 km/h.</param>
/// <param name="Grip">Times its weight that it holds in a bend.</param>
/// <param name="Power">Kilowatts.</param>
/// <param name="Weight">Kilograms.</param>
/// <param name="TurnIn">Seconds until it goes where its front wheels point.</param>
public readonly record struct CarAbility(float TopSpeed, float ToHundred, float Grip, float Power, float Weight, float TurnIn);
