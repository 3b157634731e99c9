/*
 * Offers the news pages in two windows, a question and a thank-you. The question is made first, so
 * Window shows only that one, and the methods of garage.prompts answer the buttons.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>
/// RegularVisits shows it at visit number 40, unless AsksToFollow is changed, and only if the
/// social address is written.
/// </summary>
public sealed class FollowPrompt : Prompt
{
    public FollowPrompt(MainGarageManager garage) : base("Follow", garage, garage.prompts.DisableFollowAsk)
    {
        var prompts = garage.prompts;
        prompts.askForFollowingParent = this;
        prompts.askForFollowingPivot = Window("Do you want to hear first?", "New cars are shown on our page before they roll in here.",
            new Button("No, thanks", prompts.DisableFollowAsk), new Button("Short news", prompts.OpenMicroblogPageFromWindowAsk),
            new Button("Our page", prompts.OpenSocialPageFromWindowAsk));
        prompts.thanksForFollowingPivot = Window("See you there", "And see you here.", new Button("Back to the cars", prompts.DisableFollowAsk));
    }
}
