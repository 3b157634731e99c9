using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>A few words that the garage has for the player.</summary>
public sealed class GarageMessage : Ask
{
    public GarageMessage(GarageMessages messages) : base("Message", 680, messages.CloseMessage)
    {
        (messages.messageParent, messages.messagePivot, messages.messageLabel) = (this, Sheet, Words(""));
        Sheet.Add(messages.messageLabel);
        Answers(new Button("All right", messages.CloseMessage));
    }
}
