using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

public sealed class FollowPrompt : Prompt
{
    public FollowPrompt(MainGarageManager garage) : base("Follow", garage, garage.DisableFollowAsk)
    {
        garage.askForFollowingParent = this;
        garage.askForFollowingPivot = Window("Do you want to hear first?", "New cars are shown on our page before they roll in here.",
            new Button("NO, THANKS", garage.DisableFollowAsk), new Button("SHORT NEWS", garage.OpenMicroblogPageFromWindowAsk),
            new Button("OUR PAGE", garage.OpenSocialPageFromWindowAsk));
        garage.thanksForFollowingPivot = Window("See you there", "And see you here.", new Button("BACK TO THE CARS", garage.DisableFollowAsk));
    }
}
