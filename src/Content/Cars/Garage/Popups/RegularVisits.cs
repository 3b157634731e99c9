namespace RooftopRedline.Content;

/// <summary>Asks regular visitors what they think, each question once.</summary>
public sealed class RegularVisits(GaragePrompts prompts) : Component
{
    public int AsksForOpinion = 15, AsksToFollow = 40;      // visits to the garage

    protected override void Started()
    {
        int visits = Saved.Int(SavedKeys.MainGarageOpenedNew);
        prompts.askForEnyingParent.IsShown = visits == AsksForOpinion;
        prompts.askForFollowingParent.IsShown = visits == AsksToFollow && WebPages.IsWritten(Addresses.Social);
    }
}
