/*
 * Shows one line of warning, set through messages.mainWarningLabel; the button and the way back
 * both just hide the panel.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

public sealed class GarageWarning : Ask
{
    public GarageWarning(GarageMessages messages) : base("Warning", 680, () => messages.mainWarningParent.IsShown = false)
    {
        (messages.mainWarningParent, messages.mainWarningLabel) = (this, Heading(""));
        Sheet.Add(messages.mainWarningLabel);
        Answers(new Button("All right", () => IsShown = false));
    }
}
