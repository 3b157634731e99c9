using RooftopRedline.Engine.Ui;

namespace Game.Items;

/// <summary>Shows the power-ups that work now, each with its words when it comes, and hides when there are none.</summary>
public sealed class PowerUpTimeStatusPanel : Component
{
    public required Element ContentContainer;           // lays them out
    public required Template StatusItemPrefab;
    public int MaxShowedItemsCount;                     // 0 for all
    public int MinRemainingDurationToShow;              // seconds; only those that end sooner are shown, with 0 all of them

    const float CheckActualPowerUpPeriod = 2;           // seconds

    readonly List<PowerUpTimeStatusItem> shown = [];
    readonly SlowUpdateProc slowUpdateProc;

    public PowerUpTimeStatusPanel() => slowUpdateProc = new(CheckActualPowerUp, CheckActualPowerUpPeriod);

    protected override void Enabled() => CheckActualPowerUp();

    protected override void Step() => slowUpdateProc.ProceedOnFixedUpdate();

    void CheckActualPowerUp()
    {
        for (int i = shown.Count - 1; i >= 0; i--)
        {
            if (StuffManager.ActivePowerUps.Contains(shown[i].CurrentPowerUp!)) continue;
            PoolManager.Instance.ReturnToPool(shown[i]);
            shown.RemoveAt(i);
        }
        if (StuffManager.ActivePowerUps.Count != shown.Count) FillContent();
        ContentContainer.IsShown = shown.Count > 0;
    }

    void FillContent()
    {
        foreach (var powerUp in StuffManager.ActivePowerUps)
        {
            if (MaxShowedItemsCount > 0 && shown.Count >= MaxShowedItemsCount) break;
            bool isTooEarly = MinRemainingDurationToShow > 0 && powerUp.RemainingDuration > MinRemainingDurationToShow;
            if (isTooEarly || shown.Exists(item => item.CurrentPowerUp == powerUp)) continue;
            var item = PoolManager.Instance.GetFromPool(StatusItemPrefab);
            item.SetParent(ContentContainer.Object, keepWorldPose: false);
            var status = item.Get<PowerUpTimeStatusItem>();
            status.Init(powerUp);
            shown.Add(status);
            After(0, status.ShowDescription);           // it has its place by then
        }
    }
}
