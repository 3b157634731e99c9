/*
 * Asks for an opinion in a chain of windows within one panel. Window shows the one that is made
 * first and hides the others, so the order of the calls here decides where the chain begins. Each
 * window goes into a field of garage.prompts, whose methods also answer the buttons. Going back
 * does the same as the button of a farewell.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Asks whether one likes it here, and where else one might say so.</summary>
public sealed class EnjoymentPrompt : Prompt
{
    public EnjoymentPrompt(MainGarageManager garage) : base("Enjoyment", garage, garage.prompts.DisableEnyingAsk)
    {
        var prompts = garage.prompts;
        prompts.askForEnyingParent = this;
        prompts.askForEnyingPivot = Window("Do you like it here?", "Sol wants to know. She pretends she doesn't.",
            new Button("Not really", prompts.NotEnyingButton), new Button("I do", prompts.EnyingButton));
        prompts.notEnyingPivot = Window("Thank you for saying so", "We keep tightening screws until it purrs.",
            new Button("Back to the cars", prompts.DisableEnyingAsk));
        prompts.enyingPivot = Window("Would you tell others?", "A line in the guest book helps more than an oil change.",
            new Button("Not now", prompts.NoReviewButton), new Button("Write a line", prompts.ReviewButton));
        // Without a written address there is no page to offer, so this step becomes a farewell
        // with a single button. The field gets a window in either case.
        prompts.enyingFollowPivot = WebPages.IsWritten(Addresses.Social)
            ? Window("Stay in touch?", "New cars are shown there first.", new Button("No, thanks", prompts.DisableEnyingAsk),
                new Button("Short news", prompts.OpenMicroblogPageFromWindow), new Button("Our page", prompts.OpenSocialPageFromWindow))
            : Window("That was all", "Sol is whistling. She says it's the compressor.", new Button("Back to the cars", prompts.DisableEnyingAsk));
        prompts.thanksForEnyingPivot = Window("See you there", "And see you here.", new Button("Back to the cars", prompts.DisableEnyingAsk));
    }
}
