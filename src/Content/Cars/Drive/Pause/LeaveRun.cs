using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Before the whole program closes in the middle of a race.</summary>
sealed class QuitQuestion : Ask
{
    public QuitQuestion(Action quit) : base("Quit race", 680, leave: null)
    {
        Back = Close;
        Sheet.Add(Heading("Exit game"), Words("Are you sure? This race won't count."));
        Answers(new Button("No", Close), new Button("Yes, quit", quit));
    }

    void Close() => IsShown = false;
}
