/*
 * Answers what the car meets on the road: pickups write what was won to Saved and bring up a
 * notice, while locked gates and shop doors show a sign. Notices are set in motion by tweeners on
 * TheManager; among the pickups, only the diamond's notice is taken away by a delayed call set
 * here. The sign at a door follows the stayingInside flag, and the one at a gate is taken down by
 * DisableLockedMapInfo. InstantiateNavArrow replaces the arrow that is there with one for the new
 * target.
 */
using RooftopRedline.Engine.Ui;

namespace Game.Cars;

// What lies about to be taken, and signs that tell of doors and closed gates.
public sealed partial class MenuController
{
    public Element generalCashParent = null!, generalCashPivot = null!;
    public Text generalCashLabel = null!;
    public Element diamondCollectParent = null!, diamondCollectPivot = null!, diamondVortex = null!;
    public Element mapCollectedParent = null!, mapCollectedBackground = null!;
    public Element lockedMapParent = null!, shopEnterParent = null!, shopEnterPivot = null!;
    public Text lockedMapTitle = null!, lockedMapInfo = null!, shopEnterTitle = null!, shopEnterDescriptionLabel = null!;
    public SceneObject? navArrow;

    public SceneOpenerButton shopEnterButtonOpener = null!;     // leads through the door before which the car stands

    const int PointsForCash = 10, PointsForDiamond = 100;
    const float DiamondShows = 2;               // seconds

    public void GeneralCash(int cash)
    {
        // Shows this bundle alone, not a running sum: two finds of 50 write +50 twice, though 100
        // is added to Saved.
        generalCashLabel.Write($"+{cash:N0}");
        generalCashParent.IsShown = true;
        TheManager.PositionTweener(generalCashPivot);
        TheManager.AddLevelPoints(PointsForCash);
        Saved.Add(SavedKeys.Cash, cash);
    }

    public void GeneralItem(string itemType, string itemID)
    {
        // The key is type and ID joined as they stand: "CollectibleMap" and "3" give
        // CollectibleMap3. Finding it again writes the same 1.
        Saved.Set(itemType + itemID, 1);
        if (itemType == "CollectibleMap") MapCollected();
    }

    public void MapCollected()
    {
        // Clear before it is shown, or it could flash up at full strength before the tweener fades
        // it in.
        mapCollectedParent.Alpha = 0;
        mapCollectedParent.IsShown = true;
        TheManager.AlphaTweener(mapCollectedParent);
        TheManager.ScaleTweener(mapCollectedBackground);
    }

    public void DiamondCollect(string diamondID)
    {
        Saved.Add(SavedKeys.Diamond, 1);
        Saved.Set(SavedKeys.DiamondCollected(diamondID), 1);
        diamondCollectParent.IsShown = true;
        // A second diamond 1.5 seconds after the first would otherwise lose its notice after 0.5
        // seconds, when the first one's call came due.
        CancelCalls(DisableDiamond);
        After(DiamondShows, DisableDiamond);
        TheManager.RotationTweener(diamondCollectPivot);
        TheManager.ScaleTweener(diamondVortex);
        TheManager.RotationTweener(diamondVortex);
        TheManager.AddLevelPoints(PointsForDiamond);
    }

    public void DisableDiamond() => diamondCollectParent.IsShown = false;

    // ---- signs -----------------------------------------------------------------------------------------------------------

    public void LockedMapInfo(string mapName)
    {
        // A name that isn't listed keeps the text of the sign before it, while the title still
        // changes.
        lockedMapInfo.Value = mapName switch
        {
            "PORT" or "COUNTRYSIDE" => "The road is closed on this side. One gets there from the garage: under Places.",
            "BUY A CAR" => "  You need to buy a car to explore the rest of the world! Complete the available challenges and drive to the CAR SHOP."
                + " Remember, you are driving your TEST car right now!",
            _ => lockedMapInfo.Value,
        };
        lockedMapTitle.Value = mapName;
        lockedMapParent.IsShown = true;
    }

    public void DisableLockedMapInfo() => lockedMapParent.IsShown = false;

    public void ShopTrigger(string shopName, bool stayingInside)
    {
        shopEnterParent.IsShown = stayingInside;
        // Leaving only hides the sign; the opener and the texts keep the last shop.
        if (!stayingInside) return;
        shopEnterButtonOpener.sceneName = shopName;
        (shopEnterTitle.Value, shopEnterDescriptionLabel.Value) = shopName switch
        {
            "TuningShop" => ("TUNING SHOP", "Enter to install better car parts."),
            "CarShop" => ("CAR SHOP", "Enter to buy a new car."),
            _ => (shopEnterTitle.Value, shopEnterDescriptionLabel.Value),
        };
        TheManager.AlphaTweener(shopEnterParent);
        TheManager.PositionTweener(shopEnterPivot);
    }

    /// <summary>Whoever drives through a door during a run has left it.</summary>
    public static void EnterShop() => Stake.Settle();

    /// <summary>Over the car, and pointing to where it has to go.</summary>
    public void InstantiateNavArrow(Transform lookTarget, Transform carPosition)
    {
        // The old arrow goes first, since the field holds only one and would lose track of it.
        if (navArrow.IsAlive) navArrow.Destroy();
        // Below the car it is drawn with it; elsewhere it would tremble.
        navArrow = World.Instantiate(World.Assets.Get<Template>("Misc/NavArrow"), parent: carPosition.Object);
        var arrow = navArrow.Get<NavArrow>();
        (arrow.target, arrow.carTransform) = (lookTarget, carPosition);
    }
}
