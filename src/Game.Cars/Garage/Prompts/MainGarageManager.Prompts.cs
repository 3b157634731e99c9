using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>Money for looking at adverts, and what the game asks its players.</summary>
public sealed partial class MainGarageManager
{
    public int[] Rewardamounts = [];                    // for a video and for a rating, none, then for each count of adverts
    public int[] Rewardevideototallamount = [];         // adverts until the money comes
    public Text[] Rewardevideotextamount = [];

    public Element adLoadingParent = null!, rewardAdSuccesParent = null!;
    public Element askForEnyingParent = null!, askForEnyingPivot = null!, enyingPivot = null!, notEnyingPivot = null!,
        enyingFollowPivot = null!, thanksForEnyingPivot = null!;
    public Element askForFollowingParent = null!, askForFollowingPivot = null!, thanksForFollowingPivot = null!;
}
