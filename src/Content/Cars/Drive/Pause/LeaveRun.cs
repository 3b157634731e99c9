using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Before somebody walks out of a race or an event that he has begun.</summary>
sealed class LeaveRun : Ask
{
    public LeaveRun(string heading, string words, string yes, Action leave) : base("Leave run", 680, leave: null)
    {
        Back = Close;
        Sheet.Add(Heading(heading), Words(words));
        Answers(new Button("No", Close), new Button(yes, leave));
    }

    void Close() => IsShown = false;
}
