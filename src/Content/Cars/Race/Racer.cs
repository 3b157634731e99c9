namespace RooftopRedline.Content;

/// <summary>Somebody who waits on the grid.</summary>
/// <param name="Car">Number in the showroom; the player brings his own.</param>
/// <param name="Pace">Times the player's, so that everybody can win with what he has.</param>
/// <param name="MistakeEvery">Seconds between two bends that go wrong, on average.</param>
/// <param name="Wander">Metres by which he drives beside the ideal line.</param>
/// <param name="Reserve">Share of his speed that he shows only when the player is ahead.</param>
/// <param name="Patience">Share that he gives away while he is far ahead himself.</param>
/// <param name="Guards">How much he gets in the way of who wants to pass, from 0 to 1.</param>
sealed record Racer(string Name, string Car, string Paint, float Pace, float MistakeEvery, float Wander, float Reserve, float Patience, float Guards)
{
    public static readonly Racer[] Rivals =
    [
        new("Magenta", "060", "neon_pink", 1.03f, 60, 1, 0.06f, 0.14f, 0.3f), new("Sol", "010", "lemon", 1.03f, 45, 1.5f, 0.08f, 0.17f, 0.6f),
        new("Count Velour", "040", "plum", 1.01f, 35, 2, 0.1f, 0.21f, 1),
    ];
}
