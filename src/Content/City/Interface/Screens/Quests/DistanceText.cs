using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>How far it is to a place: "240 m", "12 m up", "60 m, 40 down", "1.2 km", nothing without one. The sign over the goal says the same.</summary>
sealed class DistanceText(TextStyle style, Func<Transform?> place) : Text("", style)
{
    const float Storey = 3;                 // metres

    protected override void Frame()
    {
        if (place() is not { } goal)
        {
            Value = "";
            return;
        }
        float metres = QuestGoal.DistanceTo(goal);
        var way = goal.Position - PlayerInteractionsManager.Instance.GetPlayerPosition();
        var (far, high, side) = (way.Level.Length(), MathF.Abs(way.Y), way.Y > 0 ? "up" : "down");
        if (high > MathF.Max(Storey, 2 * far)) Write($"{(int)metres} m {side}");
        else if (high > MathF.Max(Storey, metres / 2)) Write($"{(int)metres} m, {high:0} {side}");
        else if (metres < 1000) Write($"{(int)metres} m");
        else Write($"{metres / 1000:0.0} km");
    }
}
