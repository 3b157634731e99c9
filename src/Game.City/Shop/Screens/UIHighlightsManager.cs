using RooftopRedline.Engine.Ui;

namespace Game.Shop;

/// <summary>Leads a player who has been sent to buy something: to the shop, to the shelf, to the thing, to the button.</summary>
public sealed class UIHighlightsManager : Component
{
    public List<Element> m_ShopButtons = [];            // pulse beside what opens the shop
    public required Element m_ExitShopButton, m_BuyShopButton;
    public required Element m_DinamicHighLights;        // goes round whatever comes next

    static readonly PerWorld<UIHighlightsManager?> instance = new();

    GameItem? target;
    bool wasOpen;

    public static bool InstanceExist => instance.Living != null;
    public static UIHighlightsManager Instance => instance.Needed;

    protected override void Created() => instance.Value = this;

    public void SetTargetItem(GameItem? gameItem)
    {
        target = gameItem;
        if (ShopManager.Instance is { } shop) Narrow(shop);
    }

    /// <summary>Whoever has been sent for something isn't led astray, but money and bonuses may help him to pay it.</summary>
    void Narrow(ShopManager shop)
    {
        ShopCategory? wanted = null;
        if (target != null) shop.GetShopItem(target.ID, out _, out wanted);
        shop.ShowCategories(category => wanted == null || category == wanted || category.GameItem.Type is ItemsTypes.Money or ItemsTypes.Bonus);
    }

    public void ActivateShopButtonsHighlights(bool value)
    {
        foreach (var button in m_ShopButtons) button.IsShown = value;
    }

    /// <summary>Whoever has bought it before needn't be led out of a shop that he isn't in.</summary>
    public void ActivateExitShopButtonsHighlights(bool value) => m_ExitShopButton.IsShown = value && ShopManager.IsOpen;
    public void ActivateBuyShopButtonsHighlights(bool value) => m_BuyShopButton.IsShown = value;
    public void ActivateDinamicHighLight(bool value) => m_DinamicHighLights.IsShown = value;

    protected override void Frame()
    {
        bool isOpen = ShopManager.IsOpen;
        if (isOpen && !wasOpen) Narrow(ShopManager.Instance!);
        wasOpen = isOpen;
        var next = Next(out bool isChosen);
        ActivateBuyShopButtonsHighlights(isChosen);
        ActivateDinamicHighLight(next != null);
        if (next == null) return;
        var place = next.ScreenRect;
        m_DinamicHighLights.Sized(place.Width, place.Height);
        m_DinamicHighLights.Position = place.Centre;
    }

    Element? Next(out bool isChosen)
    {
        isChosen = false;
        if (target == null || !ShopManager.IsOpen || ShopManager.Instance is not { CurrentSelectedItem: { } chosen } shop) return null;
        if (!shop.GetShopItem(target.ID, out var item, out var category)) return null;
        isChosen = chosen == item;
        if (isChosen) return null;
        return shop.ActiveCategory == category ? item.Back : shop.TabOf(category);
    }
}
