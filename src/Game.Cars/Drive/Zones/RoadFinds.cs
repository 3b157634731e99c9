/*
 * Handles pickups and the triggers that help a car on its way: doubled score, repair and nitro.
 * Each pickup is written to Saved and most bring up a notice; cash and diamonds also add level
 * points through Career. DoubleScoreTrigger changes Drive.Scores.scoreToShow and ExtraNos only
 * reads it, so a doubler taken first yields more nitro if the tank has room. The cash notice sums
 * up while it is visible, and the diamond's is closed by a delayed call.
 */
using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>What lies about to be taken, and lights to drive through.</summary>
public sealed class RoadFinds : DrivePart
{
    public Element generalCashParent = null!, generalCashPivot = null!;
    public Text generalCashLabel = null!;
    public Element diamondCollectParent = null!, diamondCollectPivot = null!, diamondVortex = null!;
    public Element mapCollectedParent = null!, mapCollectedBackground = null!;
    public Element doubleScoreEffect = null!, repairedEffect = null!;
    public Text extraNosLabel = null!;

    const int PointsForCash = 10, PointsForDiamond = 100;
    const float NitroPerMetre = 0.5f;           // of the drift that goes on
    const float DiamondShows = 2;               // seconds

    int found;                                  // since the notice came: bundles lie in rows

    public void GeneralCash(int cash)
    {
        // With bundles of 50, a second one found while the notice is up shows +100; once it is
        // gone, counting starts again at 50. Saved gets only the new bundle each time.
        found = generalCashParent.IsShown ? found + cash : cash;
        generalCashLabel.Write($"+{found:N0}");
        generalCashParent.IsShown = true;
        Tweeners.ColorTweener(generalCashParent);               // it stays as long as after the first one
        Tweeners.PositionTweener(generalCashPivot);
        Career.AddLevelPoints(PointsForCash);
        Saved.Add(SavedKeys.Cash, cash);
    }

    public void GeneralItem(string itemType, string itemID)
    {
        Saved.Set(SavedKeys.ItemFound(itemType, itemID), 1);
        if (itemType == "CollectibleMap") MapCollected();
    }

    public void MapCollected()
    {
        mapCollectedParent.Alpha = 0;
        mapCollectedParent.IsShown = true;
        Tweeners.AlphaTweener(mapCollectedParent);
        Tweeners.ScaleTweener(mapCollectedBackground);
    }

    public void DiamondCollect(string diamondID)
    {
        Saved.Add(SavedKeys.Diamond, 1);
        Saved.Set(SavedKeys.DiamondCollected(diamondID), 1);
        diamondCollectParent.IsShown = true;
        // Drops the call still pending from an earlier diamond, so the notice gets its full two
        // seconds from the latest one.
        CancelCalls(DisableDiamond);
        After(DiamondShows, DisableDiamond);
        Tweeners.RotationTweener(diamondCollectPivot);
        Tweeners.ScaleTweener(diamondVortex);
        Tweeners.RotationTweener(diamondVortex);
        Career.AddLevelPoints(PointsForDiamond);
    }

    public void DisableDiamond() => diamondCollectParent.IsShown = false;

    // ---- things to drive through -----------------------------------------------------------------------------------------

    public void DoubleScoreTrigger(SceneObject trigger)
    {
        Drive.Scores.scoreToShow *= 2;
        doubleScoreEffect.IsShown = true;
        trigger.IsOn = false;
    }

    public void RepairCarTrigger(SceneObject trigger)
    {
        RepairCar();
        repairedEffect.IsShown = true;
        trigger.IsOn = false;
    }

    /// <summary>Half of the drift that goes on becomes nitro, as far as there is room for it.</summary>
    public void ExtraNos()
    {
        float nosDif = CarPerformance.maxNosTank - kervController.NoS;
        if (nosDif <= 0) return;
        // A score of 300 asks for 150, but with room for 40 only 40 is added. The return above
        // keeps the upper bound positive: Clamp throws when it lies below the lower one.
        float extraNos = Math.Clamp(Drive.Scores.scoreToShow * NitroPerMetre, 0, nosDif);
        kervController.NoS += extraNos;
        extraNosLabel.Write($"+{extraNos:N0}");
        extraNosLabel.IsShown = true;
        Tweeners.PositionTweener(extraNosLabel);
    }

    public void DisableExtraNosLabel() => extraNosLabel.IsShown = false;

    public void RepairCar() => TheManager.RepairCarBody();
}
