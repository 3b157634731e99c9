/// <summary>A way over the roofs, and what it is worth.</summary>
/// <param name="Says">What they say about it on the square.</param>
/// <param name="Roofs">Where he begins, and one light after the other.</param>
/// <param name="ThreeStars">Seconds.</param>
/// <param name="TwoStars">Seconds.</param>
/// <param name="Last">Seconds until it is over. Whoever arrives before has one star.</param>
public sealed record RunPlan(string Name, string Says, Vector3[] Roofs, float ThreeStars, float TwoStars, float Last)
{
    public int StarsFor(float seconds) => seconds <= ThreeStars ? 3 : seconds <= TwoStars ? 2 : 1;

    /// <summary>Until when he keeps the stars that he would have now.</summary>
    public float LimitAt(float seconds) => StarsFor(seconds) switch { 3 => ThreeStars, 2 => TwoStars, _ => Last };

    /// <summary>How fast he would have had to be for one star more.</summary>
    public float TimeForMore(float seconds) => seconds <= TwoStars ? ThreeStars : TwoStars;
}
