using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

public sealed class FollowPrompt : Prompt
{
    public FollowPrompt(MainGarageManager garage) : base("Follow", garage, garage.prompts.DisableFollowAsk)
    {
        var prompts = garage.prompts;
        prompts.askForFollowingParent = this;
        prompts.askForFollowingPivot = Window("Do you want to hear first?", "New cars are shown on our page before they roll in here.",
            new Button("NO, THANKS", prompts.DisableFollowAsk), new Button("SHORT NEWS", prompts.OpenMicroblogPageFromWindowAsk),
            new Button("OUR PAGE", prompts.OpenSocialPageFromWindowAsk));
        prompts.thanksForFollowingPivot = Window("See you there", "And see you here.", new Button("BACK TO THE CARS", prompts.DisableFollowAsk));
    }
}
