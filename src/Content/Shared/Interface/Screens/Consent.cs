using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Asks before the first menu whether the game may keep notes.</summary>
public sealed class Consent : Poster
{
    public Consent(PrivacyViewController asks) : base("Consent", Palette.Teal, Sign("save"))
    {
        asks.m_CanvasGroup = this;
        Say("One thing first", "The game notes on this computer how you play, so that it can be made better. Nothing leaves it.");
        Body.Add(new Button("Accept", asks.Confirm) { Look = Button.Act, Key = Key.Enter }.With(new KeyCap(Key.Enter)),
            new Space(6), new Button("Read more", asks.OpenLink));
    }
}
