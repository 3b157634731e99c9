using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Counts up where nothing counts down: falls and all, it is the time that one reads at the end.</summary>
sealed class TimeSpent(EventRun run) : Text("0:00", TextStyle.Strong)
{
    protected override void Frame()
    {
        int seconds = run.IsEventRunning ? (int)run.RunSeconds : 0;
        Write($"{seconds / 60}:{seconds % 60:00}");
    }
}
