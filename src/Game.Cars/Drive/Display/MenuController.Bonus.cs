using RooftopRedline.Engine.Ui;

namespace Game.Cars;

// Long jumps and drifts pay, and so does whatever is driven in some places.
public sealed partial class MenuController
{
    public Element cashBonusParent = null!, bonusCashPivot = null!;
    public Text bonusCashLabel = null!;

    public bool cashBonusActive;

    const int CashPerJumpedMetre = 3;
    const float PaidAfter = 1;              // seconds

    float bonusStartedScore;                // metres of the drift that were there already
    int bonusCashTemp;

    void ShowCashBonus()
    {
        if (!cashBonusParent.IsShown)
        {
            (bonusCashPivot.Alpha, bonusCashPivot.Shift) = (1, Vector2.Zero);
            cashBonusParent.IsShown = true;
        }
        CashBonusArea();
    }

    void CashBonusArea()
    {
        float cash = scoreType == Drift ? scoreToShow - bonusStartedScore : jumpScore * CashPerJumpedMetre;
        bonusCashTemp = Math.Max(0, (int)MathF.Round(cash));        // a drift that was lost begins again at nothing
        bonusCashLabel.Write($"+{bonusCashTemp:N0}");
    }

    public void CashBonusAreaEnter() => (cashBonusActive, bonusStartedScore) = (true, scoreToShow);

    public void CashBonusAreaExit()
    {
        if (!cashBonusActive) return;
        cashBonusActive = false;
        StartRoutine(ExitCashBonus(bonusCashTemp));
        bonusCashTemp = 0;
    }

    /// <summary>The next bonus may have begun before this one is paid, so it keeps its own amount.</summary>
    IEnumerator<Wait> ExitCashBonus(int cash)
    {
        TheManager.PositionTweener(bonusCashPivot);
        yield return Wait.Seconds(PaidAfter);
        if (!cashBonusActive) cashBonusParent.IsShown = false;
        Saved.Add(SavedKeys.Cash, cash);
    }
}
