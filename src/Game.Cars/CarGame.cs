namespace Game.Cars;

/// <summary>What the car game wants to hear from the rooms below it when a world opens.</summary>
public static class CarGame
{
    const int Highest = 2;

    /// <summary>Whoever measures the computer, or chooses in the city, chooses for the road, too.</summary>
    public static void Connect()
        => QualityManager.updateQuality += static () => Saved.Set(SavedKeys.CurrentGraphicsLevel, Math.Min((int)QualityManager.QualityLvl, Highest));
}
