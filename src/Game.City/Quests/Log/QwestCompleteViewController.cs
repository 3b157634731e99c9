using RooftopRedline.Engine.Ui;

namespace Game.GlobalComponent.Qwest;

/// <summary>
/// Shows what a quest has paid, or offers what it was about. The game stands still until the player has seen it. It waits until everybody has
/// finished speaking, until the hero has his feet on the ground, and until the police has lost him. A reward that has waited for too long after that
/// is no news any more: he has read at the picture's edge what he got.
/// </summary>
public sealed class QwestCompleteViewController : Component
{
    public required Element m_ViewPanel, m_RewardContent;
    public required Template m_InfoPrimitiveMoneyObject, m_InfoPrimitiveGemObject, m_InfoPrimitiveItemObject, m_InfoPrimitiveEXPObject,
        m_InfoPrimitiveMessage;                     // rows, each with a BonusInfoPrimitive
    public required Button buyButton;

    /// <summary>Hears which quest pays now, and what. An offer has neither.</summary>
    public Action<string, UniversalReward?>? Opening;

    const double News = 15;                 // seconds

    readonly List<(UniversalReward? Reward, double Until, Action Show)> waiting = [];       // an offer has none
    readonly Standstill halt = new();
    double hunted;                          // seconds in which nobody could have read it
    Action? next;                           // begins when he has read everything

    // ---- news ----------------------------------------------------------------------------------------------------------

    public void Show(UniversalReward reward, string quest = "")
    {
        if (reward.IsHaveReward()) ShowWhenPossible(reward, () => Open(quest, reward, () => FillReward(reward)));
    }

    public void ShowBuyItemPanel(string headerMessage, BuyItemReward reward)
    {
        if (reward.IsHaveBuyReward()) ShowWhenPossible(null, () => Open("", null, () => FillOffer(headerMessage, reward)));
    }

    /// <summary>An offer takes the place of the reward before it, which the player would have to close first otherwise.</summary>
    void ShowWhenPossible(UniversalReward? reward, Action show)
    {
        waiting.Add((reward, reward == null ? double.PositiveInfinity : Clock.GameTime - hunted + News, show));
        ShowWaiting();
    }

    /// <summary>He has read it on his way. Nobody is stopped to hear it again.</summary>
    public void Withdraw(UniversalReward reward) => waiting.RemoveAll(news => news.Reward == reward);

    void ShowWaiting()
    {
        while (!halt.IsOn && waiting.Count > 0 && Clock.GameTime - hunted > waiting[0].Until) waiting.RemoveAt(0);
        while (waiting.Count > 0 && (waiting[0].Reward == null ? halt.IsOn || GoodMoment.IsForCard : !halt.IsOn && GoodMoment.IsForReward))
            ShowFirst();
    }

    void ShowFirst()
    {
        var show = waiting[0].Show;
        waiting.RemoveAt(0);
        show();
    }

    /// <summary>He is about to begin something else. What still waits is told first, wherever he stands. False: there is nothing.</summary>
    public bool IsToldBefore(Action next)
    {
        if (halt.IsOn || waiting.Count == 0) return false;
        this.next = next;
        ShowFirst();
        return true;
    }

    void Open(string quest, UniversalReward? reward, Action fill)
    {
        m_RewardContent.Object.Empty();
        ClearBuyButton();
        Opening.Raise(quest, reward);
        fill();
        bool wasMuted = SoundManager.instance.GameSoundMuted;
        SoundManager.instance.GameSoundMuted = false;           // he hears it although the game falls silent
        PointSoundManager.Instance?.PlaySoundAtPoint(PlayerManager.Instance.Player.Transform.Position, TypeOfSound.GetAchievment);
        SoundManager.instance.GameSoundMuted = wasMuted;
        Pause(true);
        ActivatePanel(true);
    }

    // ---- its rows ------------------------------------------------------------------------------------------------------

    public void FillReward(UniversalReward reward)
    {
        m_RewardContent.Object.Empty();
        if (reward.MoneyReward > 0)
        {
            var (row, wallet) = reward.RewardInGems
                ? (m_InfoPrimitiveGemObject, PlayerInfoType.Gems) : (m_InfoPrimitiveMoneyObject, PlayerInfoType.Money);
            Add(row).SetLabel(UniversalReward.Paid(wallet, reward.MoneyReward));
        }
        if (reward.ExperienceReward > 0) Add(m_InfoPrimitiveEXPObject).SetLabel(UniversalReward.Paid(PlayerInfoType.Experience, reward.ExperienceReward));
        if (ItemsManager.Instance.GetItem(reward.ItemRewardID) is { } item) ShowItem(item);
        if (reward.PaidInstead > 0) Say($"You have one already, so here is its price: {StringsUtility.FormatNumber(reward.PaidInstead)}");
    }

    void FillOffer(string headerMessage, BuyItemReward reward)
    {
        ChangeBuyItemRewardPrice(reward);
        var item = ItemsManager.Instance.GetItem(reward.takeRewardId())!;
        Say(headerMessage);
        ShowItem(item);
        if (ShopManager.Instance!.BoughtAlredy(item)) Say("Looks like you have bought it already");
        else if (PlayerInfoManager.Money < reward.price) Say("You have not enough money, man!");
        else
        {
            Say($"The price is {StringsUtility.FormatNumber(reward.price)}. Wanna buy it?");
            buyButton.IsShown = true;
            buyButton.Clicked = _ =>
            {
                reward.BuyItem();
                buyButton.IsShown = false;
                Confirm();
            };
        }
    }

    public static BuyItemReward ChangeBuyItemRewardPrice(BuyItemReward changable_reward)
    {
        changable_reward.SetPrice();
        return changable_reward;
    }

    public void ClearBuyButton() => (buyButton.Clicked, buyButton.IsShown) = (null, false);

    void Say(string words) => Add(m_InfoPrimitiveMessage).SetLabel(words);

    void ShowItem(GameItem item)
    {
        var row = Add(m_InfoPrimitiveItemObject);
        row.SetIcon(item.ShopVariables.ItemIcon);
        row.SetLabel(item.ShopVariables.Name);
    }

    BonusInfoPrimitive Add(Template row)
    {
        var built = row.Build();
        m_RewardContent.Add(built);
        return built.Get<BonusInfoPrimitive>();
    }

    // ---- the game waits --------------------------------------------------------------------------------------------------

    public void Pause(bool pause) => halt.Set(pause);

    protected override void Frame()
    {
        halt.Keep();
        if (GoodMoment.IsHunted) hunted += Clock.FrameTime;
        ShowWaiting();
    }

    public void Confirm()
    {
        Pause(false);
        ActivatePanel(false);
        if (next is not { } begin || IsToldBefore(begin)) return;
        next = null;
        begin();
    }

    public void ActivatePanel(bool v) => m_ViewPanel.IsShown = v;
}
