/*
 * Puts the privacy question on a poster and leaves the answers to the controller it is given: the
 * three buttons call Confirm, OpenLink and Decline. The poster hands itself over as m_CanvasGroup,
 * so the controller can reach it.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Asks before the first menu whether the game may keep notes.</summary>
public sealed class Consent : Poster
{
    public Consent(PrivacyViewController asks) : base("Consent", Palette.Teal, Sign("list"))
    {
        asks.m_CanvasGroup = this;
        Say("May it keep a diary?", "The game writes down on this computer what you do in it, and sends that to nobody. Your game is saved either way.");
        Body.Add(new Button("Accept", asks.Confirm) { Look = Button.Act, Key = Key.Enter }.With(new KeyCap(Key.Enter)),
            new Space(6), new Button("Read more", asks.OpenLink), new Space(6),
            new Button("No, thanks", asks.Decline) { new BackButton() }.With(new KeyCap(Key.Escape)));
    }
}
