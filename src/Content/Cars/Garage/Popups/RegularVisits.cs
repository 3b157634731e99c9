namespace RooftopRedline.Content;

/// <summary>Asks regular visitors what they think, each question once.</summary>
public sealed class RegularVisits(GaragePrompts prompts) : Component
{
    public int AsksForOpinion = 15, AsksToFollow = 40;      // visits to the garage

    protected override void Started()
    {
        int visits = Saved.Int(SavedKeys.MainGarageOpenedNew);
        if ((visits == AsksForOpinion || visits == AsksToFollow) && World.Find<ShopVisit>() != null)
        {
            Saved.Add(SavedKeys.MainGarageOpenedNew, -1);       // he has driven in through a shop's door for something, and is asked the next time
            return;
        }
        prompts.askForEnyingParent.IsShown = visits == AsksForOpinion;
        prompts.askForFollowingParent.IsShown = visits == AsksToFollow && WebPages.IsWritten(Addresses.Social);
    }
}
