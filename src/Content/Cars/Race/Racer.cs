namespace RooftopRedline.Content;

/// <summary>Somebody who waits on the grid.</summary>
/// <param name="Car">Number in the showroom; the player brings his own.</param>
/// <param name="Pace">Times the player's, so that everybody can win with what he has.</param>
/// <param name="MistakeEvery">Seconds between two bends that go wrong, on average.</param>
/// <param name="Wander">Metres by which he drives beside the ideal line.</param>
/// <param name="Patience">Share of his speed that he gives away while he is far ahead of the player.</param>
sealed record Racer(string Name, string Car, string Paint, float Pace, float MistakeEvery, float Wander, float Patience)
{
    public static readonly Racer[] Rivals =
    [
        new("Magenta", "060", "neon_pink", 1.03f, 24, 2.5f, 0.12f), new("Sol", "010", "lemon", 1.03f, 18, 3, 0.16f),
        new("Count Velour", "040", "plum", 1.01f, 14, 3.5f, 0.22f),
    ];
}
