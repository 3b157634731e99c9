using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Asks whether one likes it here, and where else one might say so.</summary>
public sealed class EnjoymentPrompt : Prompt
{
    public EnjoymentPrompt(MainGarageManager garage) : base("Enjoyment", garage, garage.DisableEnyingAsk)
    {
        garage.askForEnyingParent = this;
        garage.askForEnyingPivot = Window("Do you like it here?", "Sol wants to know. She pretends she doesn't.",
            new Button("NOT REALLY", garage.NotEnyingButton), new Button("I DO", garage.EnyingButton));
        garage.notEnyingPivot = Window("Thank you for saying so", "We keep tightening screws until it purrs.",
            new Button("BACK TO THE CARS", garage.DisableEnyingAsk));
        garage.enyingPivot = Window("Would you tell others?", "A line in the store helps more than an oil change.",
            new Button("NOT NOW", garage.NoReviewButton), new Button("WRITE A LINE", garage.ReviewButton));
        garage.enyingFollowPivot = Window("Stay in touch?", "New cars are shown there first.", new Button("NO, THANKS", garage.DisableEnyingAsk),
            new Button("SHORT NEWS", garage.OpenMicroblogPageFromWindow), new Button("OUR PAGE", garage.OpenSocialPageFromWindow));
        garage.thanksForEnyingPivot = Window("See you there", "And see you here.", new Button("BACK TO THE CARS", garage.DisableEnyingAsk));
    }
}
