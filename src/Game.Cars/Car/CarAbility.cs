namespace Game.Cars;

/// <summary>What a car can do on a dry street.</summary>
/// <param name="TopSpeed">Kilometres per hour.</param>
/// <param name="ToHundred">Seconds from rest to 100 km/h.</param>
/// <param name="Grip">Times its weight that it holds in a bend.</param>
/// <param name="Power">Kilowatts.</param>
/// <param name="Weight">Kilograms.</param>
/// <param name="TurnIn">Seconds until it goes where its front wheels point.</param>
public readonly record struct CarAbility(float TopSpeed, float ToHundred, float Grip, float Power, float Weight, float TurnIn)
{
    /// <summary>The time that a course takes with it, as a share of what it takes with another car: an engine counts on straights only, and tyres in bends.</summary>
    public float TakesBeside(float toHundred, float grip) => MathF.Pow(ToHundred / toHundred, 0.17f) * MathF.Pow(grip / Grip, 0.27f);
}
