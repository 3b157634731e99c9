/*
 * Greets a new player with a poster that CarsPage shows through messages.newCareerCreatedParent.
 * "To the car" and the way back both close it, and "What now?" goes on to a message about how
 * money is earned.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>The first thing that somebody says to a newcomer.</summary>
public sealed class Welcome : Poster
{
    public Welcome(GarageMessages messages)
        : base("Welcome", Colour.FromHex(0xE88468), new Picture("People/sol", Fit.Cover) { Radius = 135 }.Sized(270).Top(30))
    {
        messages.newCareerCreatedParent = this;
        Say("Your aunt's Pomelo", "Sol has changed the oil and said something nice to the engine. The rest is up to you.");
        var go = new Button("To the car", messages.DisableCareerCreatedParent) { Look = Button.Act }.With(new KeyCap(Key.Enter));
        (StartsAt, Back) = (go, messages.DisableCareerCreatedParent);
        Body.Add(go, new Space(6), new Button("What now?", () => Explain(messages)));
    }

    static void Explain(GarageMessages messages)
    {
        // The poster is closed first, so that the message doesn't have to share the screen with
        // it.
        messages.DisableCareerCreatedParent();
        messages.OpenMessage("Drive into a ring of light on the street: an event waits in each, and it pays. "
            + "Here the money turns into parts, paint and other cars.");
    }
}
