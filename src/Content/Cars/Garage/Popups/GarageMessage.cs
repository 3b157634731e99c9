using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>A few words that the garage has for the player.</summary>
public sealed class GarageMessage : Ask
{
    public GarageMessage(MainGarageManager garage) : base("Message", 680, garage.CloseMessage)
    {
        (garage.messageParent, garage.messagePivot, garage.messageLabel) = (this, Sheet, Words(""));
        Sheet.Add(garage.messageLabel);
        Answers(new Button("ALL RIGHT", garage.CloseMessage));
    }
}
