using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>How far it is to a place: "240 m", "12 m up", "1.2 km", nothing without one.</summary>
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
        float up = goal.Position.Y - PlayerInteractionsManager.Instance.GetPlayerPosition().Y;
        if (MathF.Abs(up) > MathF.Max(Storey, metres / 2)) Write($"{MathF.Abs(up):0} m {(up > 0 ? "up" : "down")}");
        else if (metres < 1000) Write($"{metres:0} m");
        else Write($"{metres / 1000:0.0} km");
    }
}
