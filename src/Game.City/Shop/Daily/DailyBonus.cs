/// <summary>What one day brings.</summary>
/// <param name="From">Who leaves it.</param>
/// <param name="Icon">A picture of him.</param>
/// <param name="Words">A line that goes with it.</param>
/// <param name="Item">The number of a thing, or 0.</param>
public sealed record DailyBonus(string From, string Icon, string Words, int Money = 0, int Gems = 0, int Item = 0);
