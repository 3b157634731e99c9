using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

public sealed class GarageWarning : Ask
{
    public GarageWarning(MainGarageManager garage) : base("Warning", 680, () => garage.mainWarningParent.IsShown = false)
    {
        (garage.mainWarningParent, garage.mainWarningLabel) = (this, Heading(""));
        Sheet.Add(garage.mainWarningLabel);
        Answers(new Button("ALL RIGHT", () => IsShown = false));
    }
}
