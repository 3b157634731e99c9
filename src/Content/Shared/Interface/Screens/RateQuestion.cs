/*
 * Puts the rating question on a poster whose buttons call the given RateGamePanel. That one
 * receives the poster as its canvasGroup, and going back counts as "Not now".
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Asks once what one thinks of the game.</summary>
public sealed class RateQuestion : Poster
{
    public RateQuestion(RateGamePanel asks) : base("Rate", Palette.Amber, Runner)
    {
        asks.canvasGroup = this;
        Say("How is the view?", "You have known the roofs for a day now. The guest book has an empty page.");
        var later = new Button("Not now", asks.HidePanel) { new BackButton() };
        Body.Add(new Button("Write a line", asks.OpenLink) { Look = Button.Act }, new Space(6), later);
    }
}
