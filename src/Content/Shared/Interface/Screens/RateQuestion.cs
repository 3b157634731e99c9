using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Asks once what one thinks of the game.</summary>
public sealed class RateQuestion : Poster
{
    public RateQuestion(RateGamePanel asks) : base("Rate", Palette.Amber, Runner)
    {
        asks.canvasGroup = this;
        Say("How is the view?", "You have known the roofs for a day now. Tell others what you think of them.");
        var later = new Button("No, thanks", asks.HidePanel) { new BackButton() };
        Body.Add(new Button("Rate the game", asks.OpenLink, "star") { Look = Button.Act }, new Space(6), later);
    }
}
