/*
 * Sells help during a run for one diamond a time: extra seconds, a doubled drift score or a move
 * to the next gate. Each purchase goes through PayDiamond first and takes effect only if that
 * returns true. The doubled drift runs as a routine that EndDoubleDrift closes, either when its
 * time is up or when a run ends early.
 */
using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>What one diamond buys during a run.</summary>
public sealed class Boosts : DrivePart
{
    public Element extraTimeParent = null!, extraTimePivot = null!, doubleDriftParent = null!;
    public Text extraTimeLabel = null!;
    public Gauge doubleDriftSlider = null!;
    public SliderDecreaseValueOverTime doubleDriftSliderDecrease = null!;
    public Element extraTimeTrialButton = null!, extraTimeSmashButton = null!, doubleDriftButton = null!, nextCheckpointParkourButton = null!;
    public Text extraTimeTimeLabel = null!, extraTimeSmashLabel = null!;
    public Text extraTimeTrialDiamondLabel = null!, extraTimeSmashDiamondLabel = null!, doubleDriftDiamondLabel = null!,
        nextCheckpointDiamondLabel = null!;

    const float DoubleDriftLasts = 10;          // seconds

    Routine? doubleDriftCo;

    /// <summary>
    /// Grows with the league's event level: level 3 gives 15 seconds.
    /// </summary>
    public int ExtraSeconds => 5 * Drive.Leagues.eventLevelNoZero;

    public void ExtraTime()
    {
        if (!PayDiamond()) return;
        Drive.Run.timerClass!.time += ExtraSeconds;
        TellOfBoost($"EXTRA TIME:  +{ExtraSeconds} SECONDS!");
    }

    public void ExtraTimeSmash() => ExtraTime();

    public void DoubleDrift()
    {
        if (PayDiamond()) doubleDriftCo = StartRoutine(DriftDouble());
    }

    IEnumerator<Wait> DriftDouble()
    {
        Drive.Scores.driftMultiplier = 2;
        // The gauge starts full and loses frame time divided by ten, so it stands at a half after
        // five seconds.
        doubleDriftSlider.Share = 1;
        doubleDriftSliderDecrease.time = DoubleDriftLasts;
        doubleDriftButton.IsShown = false;
        doubleDriftParent.IsShown = true;
        yield return Wait.Seconds(DoubleDriftLasts);
        EndDoubleDrift();
    }

    /// <summary>
    /// Also called when no boost was bought: the routine is then null, and hiding the gauge and
    /// setting the multiplier to 1 change nothing.
    /// </summary>
    internal void EndDoubleDrift()
    {
        doubleDriftCo?.Stop();
        doubleDriftParent.IsShown = false;
        Drive.Scores.driftMultiplier = 1;
    }

    public void NextParkourCheckpoint()
    {
        if (!PayDiamond()) return;
        TellOfBoost("MOVED TO THE NEXT CHECKPOINT!");
        Drive.Gates.MoveCheckpointCollider();               // perhaps the last one, and nobody hears of it back in the city
        if (Drive.Run.IsEventRunning) Drive.Parkour.ReturnParkour();
    }

    public void DisableExtraTimeParent() => extraTimeParent.IsShown = false;

    /// <summary>Whoever has none is led to the market. Before "GO!" and after the end there is nothing to buy.</summary>
    bool PayDiamond()
    {
        if (!Drive.Run.IsEventRunning) return false;
        // Opening the market doesn't complete the purchase. The false ends it, and the player has
        // to press the boost again.
        if (Saved.Int(SavedKeys.Diamond) <= 0)
        {
            Drive.Market.OpenMarket();
            return false;
        }
        // Reached with at least one diamond, so the balance can fall to 0 here but not below.
        Saved.Add(SavedKeys.Diamond, -1);
        return true;
    }

    void TellOfBoost(string words)
    {
        extraTimeParent.IsShown = true;
        Tweeners.PositionTweener(extraTimePivot);
        extraTimeLabel.Value = words;
    }
}
