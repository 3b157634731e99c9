using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>How far it is to a place: "240 m", "1.2 km", nothing without one.</summary>
sealed class DistanceText(TextStyle style, Func<Transform?> place) : Text("", style)
{
    protected override void Frame()
    {
        if (place() is not { } goal)
        {
            Value = "";
            return;
        }
        float metres = QuestGoal.DistanceTo(goal);
        if (metres < 1000) Write($"{metres:0} m");
        else Write($"{metres / 1000:0.0} km");
    }
}
