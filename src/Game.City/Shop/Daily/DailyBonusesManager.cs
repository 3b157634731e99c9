using RooftopRedline.Engine.Ui;

/// <summary>
/// Has a gift for each day on which the player comes. They go in a row that begins anew after the last one; a day that he stays away costs him
/// nothing.
/// </summary>
public sealed class DailyBonusesManager : Component
{
    public required DailyBonus[] Bonuses;
    public required Element m_ViewPanel, m_ButtonBonusContainer, m_InfoRewardContainer;
    public required Func<DailyBonus, int, DailyBonusUIButton> m_BonusButtonObject;         // makes the card of a day, by its place in the row
    public required Template m_InfoPrimitiveMoneyObject, m_InfoPrimitiveGemObject, m_InfoPrimitiveItemObject;   // with a BonusInfoPrimitive
    public required Text m_WordsLabel;
    public Colour m_UnSelectColor = Palette.Pure, m_PastColor = Palette.Cream, m_SelectColor = Palette.Amber;

    /// <summary>Whoever knows more about the player may let the gift wait.</summary>
    public Func<bool>? IsWelcome;

    const string currentBonusIndexKey = "BonusIndex", bonusReceivingTimeKey = "BonusReceiving";
    const float Rings = 10, Rest = 300;             // seconds that it offers itself to whoever plays already, and until it does so again
    const float Delay = 3, Between = 0.3f, Chosen = 1.1f;       // seconds until it opens, and until the next day appears; size of the chosen day

    readonly List<DailyBonusUIButton> days = [];
    DailyBonusUIButton? currentSelected;

    /// <summary>The one that can be collected next.</summary>
    public int TodayBonusIndex { get; private set; }

    /// <summary>The one that is looked at.</summary>
    public int Selected => currentSelected?.BonusID ?? TodayBonusIndex;

    /// <summary>Who has left something that he hasn't taken yet.</summary>
    public string? Left => SomeBonusAvailable && IsWelcome?.Invoke() != false ? Bonuses[TodayBonusIndex].From : null;

    /// <summary>The same, while a line tells him of it.</summary>
    public string? Offered { get; private set; }

    public static bool SomeBonusAvailable => TimeManager.AnotherDay(TimeManager.Last(bonusReceivingTimeKey, TimeManager.MostAhead));

    /// <summary>For whoever has no time for gifts.</summary>
    public static void SkipToday() => BaseProfile.StoreValue(TimeManager.Today, bonusReceivingTimeKey);

    protected override void Created()
    {
        int stored = BaseProfile.ResolveValue(currentBonusIndexKey, 0);
        TodayBonusIndex = stored >= 0 && stored < Bonuses.Length ? stored : 0;
    }

    protected override void Started() => StartRoutine(Offer());

    bool IsGoodMoment => GoodMoment.IsQuiet && IsWelcome?.Invoke() != false;

    /// <summary>Whoever has only just come sees it at once. Whoever plays already isn't stopped: he may ask for it.</summary>
    IEnumerator<Wait> Offer()
    {
        yield return Wait.ForRealSeconds(Delay);
        if (SomeBonusAvailable && IsGoodMoment) ShowBonusesPanel();
        while (true)
        {
            yield return Wait.Until(() => IsGoodMoment);
            if (!SomeBonusAvailable) yield break;       // he has taken it meanwhile
            Offered = Bonuses[TodayBonusIndex].From;
            yield return Wait.Seconds(Rings);
            Offered = null;
            yield return Wait.Seconds(Rest);
        }
    }

    /// <summary>The player wants to see what he was offered.</summary>
    public void Ask()
    {
        if (Offered == null) return;
        Offered = null;
        ShowBonusesPanel();
    }

    public void ShowBonusesPanel()
    {
        UIGame.Instance.Pause();
        m_ViewPanel.IsShown = true;
        GenerateBonusList();
    }

    public void HideBonusesPanel()
    {
        UIGame.Instance.Resume();
        m_ViewPanel.IsShown = false;
    }

    // ---- the row of days -----------------------------------------------------------------------------------------------

    public void GenerateBonusList()
    {
        m_ButtonBonusContainer.Object.Empty();
        days.Clear();
        currentSelected = null;
        for (int i = 0; i < Bonuses.Length; i++)
        {
            var day = m_BonusButtonObject(Bonuses[i], i);
            m_ButtonBonusContainer.Add(day.m_BackGround);
            day.Show(i, TodayBonusIndex, SelectBonusUIButton);
            Unselect(day);
            day.m_Holder.Play(Motion.Alpha, 0, 1, Between, after: i * Between);
            days.Add(day);
        }
        SelectBonusUIButton(days[TodayBonusIndex]);
    }

    /// <summary>Just to look at: each day brings what it brings.</summary>
    public void SelectBonusUIButton(DailyBonusUIButton day)
    {
        if (currentSelected != null) Unselect(currentSelected);
        currentSelected = day;
        day.SetBgColor(m_SelectColor);
        day.m_BackGround.Scale = Chosen;
        ShowBonusInfo(day.BonusID);
    }

    void Unselect(DailyBonusUIButton day)
    {
        day.SetBgColor(day.BonusID < TodayBonusIndex ? m_PastColor : m_UnSelectColor);
        day.m_BackGround.Scale = 1;
    }

    public void ShowBonusInfo(int bonusID)
    {
        m_InfoRewardContainer.Object.Empty();
        var bonus = Bonuses[bonusID];
        m_WordsLabel.Value = bonus.Words;
        if (bonus.Money != 0) Add(m_InfoPrimitiveMoneyObject).SetLabel(StringsUtility.FormatNumber(bonus.Money));
        if (bonus.Gems != 0) Add(m_InfoPrimitiveGemObject).SetLabel(StringsUtility.FormatNumber(bonus.Gems));
        if (ItemsManager.Instance.GetItem(bonus.Item) is not { } item) return;
        var row = Add(m_InfoPrimitiveItemObject);
        row.SetIcon(item.ShopVariables.ItemIcon);
        row.SetLabel(item.ShopVariables.Name);
    }

    BonusInfoPrimitive Add(Template row)
    {
        var built = row.Build();
        m_InfoRewardContainer.Add(built);
        return built.Get<BonusInfoPrimitive>();
    }

    // ---- collecting ----------------------------------------------------------------------------------------------------

    /// <summary>The day is over before anything is paid: whoever presses twice gets it once. Nobody is kept by a card that has nothing for him.</summary>
    public void ProceedCurrentBonus()
    {
        HideBonusesPanel();
        if (!SomeBonusAvailable) return;
        var today = Bonuses[TodayBonusIndex];
        TodayBonusIndex = (TodayBonusIndex + 1) % Bonuses.Length;
        BaseProfile.StoreValue(TodayBonusIndex, currentBonusIndexKey);
        SkipToday();
        ProceedBonus(today);
    }

    /// <summary>Without the bonus of a VIP.</summary>
    static void ProceedBonus(DailyBonus bonus)
    {
        PlayerInfoManager.Money += bonus.Money;
        PlayerInfoManager.Gems += bonus.Gems;
        if (ItemsManager.Instance.GetItem(bonus.Item) is { } item) ShopManager.Instance!.Give(item, onBuy: false);
    }
}
