namespace RooftopRedline.Content;

public sealed class LeaveQuestion : Ask
{
    public LeaveQuestion(MainGarageManager garage) : base("Leave", 680, () => garage.exitGameConfirmation.Parent!.IsShown = false)
    {
        garage.exitGameConfirmation = Sheet;
        Sheet.Add(Heading("Leave the garage?"), Words("Your cars wait. They're good at it."));
        Answers(new Engine.Ui.Button("NO", () => IsShown = false), new Engine.Ui.Button("YES, QUIT", garage.ExitGame));
    }
}
