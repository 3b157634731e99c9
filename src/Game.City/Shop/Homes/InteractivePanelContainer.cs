using RooftopRedline.Engine.Ui;

/// <summary>
/// Sells a home, hands out its rent and leads the hero to its door. A home pays once for each period, however long the hero stays away.
/// </summary>
public sealed class InteractivePanelContainer : Component
{
    public required Element Panel, PricePanel, DontHaveMoneyPanel, WaitingPanel;
    public required Button BuyButton, CheckedButton, TeleportButton;
    public required Text Remaining;

    /// <summary>Hears of a home that is shown now.</summary>
    public Action<GameItemProperty>? Filled;

    /// <summary>The hero is on his way home: whatever lies over the game closes.</summary>
    public Action? Leaving;

    static readonly PerWorld<bool> teleportState = new();
    static readonly PerWorld<InteractivePanelContainer?> instance = new();

    bool _collectStatus;                            // this period's rent is taken

    public static InteractivePanelContainer? Instance => instance.Living;

    /// <summary>The hero was somewhere else a moment ago.</summary>
    public static bool TeleportState { get => teleportState.Value; set => teleportState.Value = value; }

    public MarkForProperty? CurrentProperty { get; private set; }

    static ShopManager Shop => ShopManager.Instance!;

    protected override void Created()
    {
        instance.Value = this;
        BuyButton.Clicked = _ => Buy();
        CheckedButton.Clicked = _ => SetMoney();
        TeleportButton.Clicked = _ => Teleport();
    }

    // ---- what is shown -------------------------------------------------------------------------------------------------

    public void SetValues(MarkForProperty mark)
    {
        if (DateMaster.Instance.DateTimeNow == null) DateMaster.Instance.GetTimeNow();
        (CurrentProperty, _collectStatus) = (mark, false);
        Remaining.Value = "";
        DontHaveMoneyPanel.IsShown = false;
        Panel.IsShown = true;
        Filled.Raise(mark.GameItemProperty);
        CheckedTimeStatus();
    }

    protected override void Frame()
    {
        if (CurrentProperty != null) CheckedTimeStatus();
    }

    /// <summary>Nobody gets a rent before the time is known.</summary>
    public void CheckedTimeStatus()
    {
        var home = CurrentProperty!.GameItemProperty;
        var (clock, name) = (DateMaster.Instance, home.ShopVariables.Name);
        bool isOwn = Shop.BoughtAlredy(home);
        PricePanel.IsShown = !isOwn;
        TeleportButton.IsShown = isOwn;
        TeleportButton.IsUsable = WhyNotThere() == "";
        WaitingPanel.IsShown = isOwn && clock.DateTimeNow == null;
        var balance = clock.GetBalance(name, home.Period);
        if (balance > TimeSpan.Zero) _collectStatus = false;
        CheckedButton.IsShown = isOwn && clock.DateTimeNow != null && !_collectStatus && (balance == null || balance == TimeSpan.Zero);
        if (isOwn && balance is { } left) Remaining.Write($"{left.Hours}:{left.Minutes}:{left.Seconds}");
    }

    /// <summary>Nothing, if the hero may leave for his home at once.</summary>
    public static string WhyNotThere()
    {
        var (heroes, riding) = (PlayerManager.Instance, PlayerInteractionsManager.Instance);
        if (GameEventManager.Instance.IsOnMission?.Invoke() == true) return "Not in the middle of a fight";
        if (riding.inVehicle || heroes.IsGettingInOrOut) return "Get out first";
        if ((int)MathF.Abs(FactionsManager.Instance.GetPlayerRelationsValue(Faction.Police) / PlayerRelations.OneStarWeight) > 0)
            return "Not with the police behind you";
        return heroes.Player is { IsActive: true, IsFlying: false } && heroes.AnimationController.AnimOnGround
            ? "" : "Put your feet on the ground first";
    }

    // ---- what the player does ------------------------------------------------------------------------------------------

    public void Buy()
    {
        var home = CurrentProperty!.GameItemProperty;
        if (Shop.BoughtAlredy(home)) return;
        DontHaveMoneyPanel.IsShown = !Shop.EnoughMoneyToBuyItem(home);
        if (DontHaveMoneyPanel.IsShown) return;
        Shop.Buy(home);
        DataMaster.Instance.SavePurchaseTime(home.ShopVariables.Name);
        CurrentProperty.ShowOwner();
        Filled.Raise(home);
    }

    /// <summary>The rent, without the bonus of a VIP. The next period begins now.</summary>
    public void SetMoney()
    {
        var home = CurrentProperty!.GameItemProperty;
        if (!CheckedButton.IsShown) return;
        _collectStatus = true;
        CheckedButton.IsShown = false;
        if (home.ShopVariables.gemPrice) PlayerInfoManager.Gems += home.Income;
        else PlayerInfoManager.Money += home.Income;
        DataMaster.Instance.SavePurchaseTime(home.ShopVariables.Name);
    }

    public void Teleport()
    {
        PlayerInteractionsManager.Instance.TeleportPlayerToPosition(CurrentProperty!.Transform);
        TeleportState = true;
        SetDefaultValue();
        Leaving.Raise();
    }

    public void SetDefaultValue()
    {
        CurrentProperty = null;
        Panel.IsShown = false;
    }
}
