using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>Long jumps and drifts pay, and so does whatever is driven in some places.</summary>
public sealed class CashBonus : DrivePart
{
    public Element cashBonusParent = null!, bonusCashPivot = null!;
    public Text bonusCashLabel = null!;

    public bool cashBonusActive;

    const int CashPerJumpedMetre = 3;
    const float PaidAfter = 1;              // seconds

    float bonusStartedScore;                // metres of the drift that were there already
    int bonusCashTemp;

    protected override void Frame()
    {
        if (!cashBonusActive) return;
        if (!cashBonusParent.IsShown)
        {
            (bonusCashPivot.Alpha, bonusCashPivot.Shift) = (1, Vector2.Zero);
            cashBonusParent.IsShown = true;
        }
        CashBonusArea();
    }

    void CashBonusArea()
    {
        var scores = Drive.Scores;
        float cash = scores.scoreType == DriveScores.Drift ? scores.scoreToShow - bonusStartedScore : scores.jumpScore * CashPerJumpedMetre;
        bonusCashTemp = Math.Max(0, (int)MathF.Round(cash));        // a drift that was lost begins again at nothing
        bonusCashLabel.Write($"+{bonusCashTemp:N0}");
        bonusCashPivot.IsShown = bonusCashTemp > 0;
    }

    public void CashBonusAreaEnter() => (cashBonusActive, bonusStartedScore) = (true, Drive.Scores.scoreToShow);

    public void CashBonusAreaExit()
    {
        if (!cashBonusActive) return;
        CashBonusArea();
        cashBonusActive = false;
        StartRoutine(ExitCashBonus(bonusCashTemp));
        bonusCashTemp = 0;
    }

    /// <summary>The next bonus may have begun before this one is paid, so it keeps its own amount.</summary>
    IEnumerator<Wait> ExitCashBonus(int cash)
    {
        Tweeners.PositionTweener(bonusCashPivot);
        yield return Wait.Seconds(PaidAfter);
        if (!cashBonusActive) cashBonusParent.IsShown = false;
        Saved.Add(SavedKeys.Cash, cash);
    }
}
