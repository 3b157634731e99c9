/*
 * Asks before the game is quit, and makes staying the answer to Enter and to going back.
 */
namespace RooftopRedline.Content;

public sealed class LeaveQuestion : Ask
{
    /// <summary>
    /// The field holds the sheet and not the panel, so the panel is reached as its Parent.
    /// </summary>
    public LeaveQuestion(GarageMessages messages) : base("Leave", 680, () => messages.exitGameConfirmation.Parent!.IsShown = false)
    {
        messages.exitGameConfirmation = Sheet;
        Sheet.Add(Heading("Leave the garage?"), Words("Your cars wait. They're good at it."));
        AnswersWithCare(new Engine.Ui.Button("Yes, quit", messages.ExitGame), new Engine.Ui.Button("No", () => IsShown = false));
    }
}
