/// <summary>What one day brings.</summary>
/// <param name="Icon">A drawn sign.</param>
/// <param name="Item">The number of a thing, or 0.</param>
/// <param name="Words">A line that goes with it.</param>
public sealed record DailyBonus(string Icon, string Words, int Money = 0, int Gems = 0, int Item = 0);
