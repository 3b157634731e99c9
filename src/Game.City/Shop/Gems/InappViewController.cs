/*
 * Builds the rows of free gem offers each time it is enabled, and keeps their buttons in step with
 * what can be had. Created binds the lasting counter rows once, while CreateView makes the reward
 * row and, until the player has rated, the rating row. Frame then looks again every
 * m_DelayRewardCheck seconds of real time. Refresh is also the callback that runs when an advert
 * offer has ended.
 */
using RooftopRedline.Engine.Ui;

namespace Game.IAP;

/// <summary>Ways to gems that cost no money: a film, several films, a good word. The list is made anew whenever it opens.</summary>
public sealed class InappViewController : Component
{
    public required Template m_RewardViewObject, RateusButton;      // each with an `InAppView`
    public required Element m_RecordsHolder;
    public required InAppView[] CounterRows;                        // stand beside them for good
    public float m_DelayRewardCheck = 1;                            // seconds
    public string StorePage = "";

    public const int RateReward = 50;
    const string RateUs = "RateUs";
    const float Between = 0.12f;                                    // seconds from one row to the next

    InAppView m_RewardRecord = null!;
    InAppView? rateus;
    /// <summary>
    /// Holds when the next check is due, not when the last one was; zero makes the next Frame check
    /// at once.
    /// </summary>
    double m_LastCheckTime;

    protected override void Created()
    {
        foreach (var row in CounterRows) row.OnBuyClick = row.Rewardamount1;
    }

    protected override void Enabled()
    {
        CreateView();
        m_LastCheckTime = 0;
    }

    void CreateView()
    {
        m_RecordsHolder.Object.Empty();
        m_RewardRecord = Add(m_RewardViewObject, ShowReward);
        // The amount comes from the help that pays it out, so the label and the payment agree.
        if (HelpfullAdsManager.Instance?.GetAdsByType(HelpfullAdsType.FreeGems) is MoneyAds gift)
            m_RewardRecord.SetCount($"FREE-X{gift.AddedMoney}!");
        rateus = World.Store.GetInt(RateUs) == 0 ? Add(RateusButton, rateUsfunction) : null;
    }

    InAppView Add(Template template, Action pressed)
    {
        var row = template.Build(template.Name);
        m_RecordsHolder.Add(row);
        var view = row.Get<InAppView>();
        // Counted after the row was added: in an emptied holder the first row waits 0 seconds, the
        // second 0.12.
        view.SetActivationDelay((m_RecordsHolder.Object.Children.Count - 1) * Between);
        view.OnBuyClick = pressed;
        return view;
    }

    /// <summary>The game stands still, adverts don't.</summary>
    protected override void Frame()
    {
        if (m_LastCheckTime > Clock.RealTime) return;
        m_LastCheckTime = Clock.RealTime + m_DelayRewardCheck;
        Refresh(any: false);
    }

    /// <summary>
    /// The argument is ignored; it is there so that the method fits the callback of
    /// OfferAssistance.
    /// </summary>
    void Refresh(bool any)
    {
        m_RewardRecord.SetInteractable(RewardAvailable());
        rateus?.SetInteractable(!TimeManager.IsFirstDay && World.Store.GetInt(RateUs) == 0);
        foreach (var row in CounterRows) row.SetInteractable(Adverts.Service?.IsRewardedVideoAvailable == true);
    }

    static bool RewardAvailable() => HelpfullAdsManager.Instance?.IsReady == true;

    void ShowReward() => HelpfullAdsManager.Instance?.OfferAssistance(HelpfullAdsType.FreeGems, Refresh);

    /// <summary>Once.</summary>
    void rateUsfunction()
    {
        World.Outside.OpenPage?.Invoke(StorePage);
        World.Log.Message("RateUSclcik");
        rateus!.Object.IsOn = false;
        // From now on CreateView leaves this row out and Refresh keeps it switched off.
        World.Store.Set(RateUs, 1);
        PlayerInfoManager.Gems += RateReward;
    }
}
