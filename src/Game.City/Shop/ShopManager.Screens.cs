/*
 * Fills the shop's screen from the items, follows what the player chooses there and keeps the
 * buttons and panels up to date. Enable calls GenerateUI on the first visit; from then on a
 * changed tab runs through the shelf's OnClick into ChangeCategory, which may choose a thing with
 * SelectItem, and that ends in UpdateInfo, directly or by way of Give. Links has to be set before
 * GenerateUI runs, while UpdateInfo and the panels put up with its absence. Tabs and shelves must
 * keep the same order, because a place among the one is used among the other.
 */
using System.Diagnostics.CodeAnalysis;
using RooftopRedline.Engine.Ui;

namespace Game.Shop;

/// <summary>What the player sees: shelves, the chosen thing, and what can be done with it.</summary>
public sealed partial class ShopManager
{
    public ShopLinks? Links;                        // none before the player first enters
    public ShopIcons ShopIcons = new();

    readonly List<ShopCategory> categories = [];
    ShopDialogPanel? currDialogPanel;
    bool selected;                                  // the chosen clothes are on the dummy

    /// <summary>
    /// Comparing with true turns a missing manager or missing Links into a plain false.
    /// </summary>
    public static bool IsOpen => Instance?.Links?.Categories.IsActive == true;

    public ShopCategory? ActiveCategory { get; private set; }
    public ShopItem? CurrentSelectedItem { get; private set; }
    /// <summary>
    /// Null unless the chosen thing is a weapon whose rounds are for sale here.
    /// </summary>
    public ShopItem? CurrentSelectedAmmoItem { get; private set; }

    // ---- shelves -------------------------------------------------------------------------------------------------------

    /// <summary>Fills the screen with all that is for sale.</summary>
    public void GenerateUI()
    {
        // One list serves all divisions, so it is emptied before each.
        List<GameItem> below = [];
        foreach (var division in ItemsManager.Instance.Items.Values)
        {
            if (!division.ShopVariables.isDivision || division.ShopVariables.HideInShop) continue;
            var category = CreateShopCategory(division);
            below.Clear();
            division.Object.FindAllBelow(below);
            // A division that lies below another is no thing to sell; the outer loop gives it its
            // own shelf.
            foreach (var item in below)
                if (item.ShopVariables is { isDivision: false, HideInShop: false }) CreateShopItem(item, category);
        }
        Links!.Categories.Changed = place => categories[place].OnClick();
    }

    ShopCategory CreateShopCategory(GameItem division)
    {
        var shelf = Links!.BlankContainer.Build(division.Object.Name);
        var category = shelf.Get<ShopCategory>();
        category.GameItem = division;
        // ChangeCategory hides only the shelf that was open before, so all have to start hidden.
        category.Container.IsShown = false;
        shelf.Add(new AnalyticsEventPerformer { ActionType = AnalyticEventActionType.AS, Label = LabelOf(division.Type), SendEventOnEnable = true });
        Links.Elements.Add(shelf);
        // The tab and the entry in categories are added together, which keeps their places equal.
        Links.Categories.Add(division.ShopVariables.Name, division.ShopVariables.ItemIcon);
        categories.Add(category);
        return category;
    }

    /// <summary>
    /// A new kind of division needs a line here, or GenerateUI stops with the exception before that
    /// shelf is on the screen.
    /// </summary>
    static EventsLabels LabelOf(ItemsTypes shelf) => shelf switch
    {
        ItemsTypes.Weapon => EventsLabels.Weapon,
        ItemsTypes.PatronContainer => EventsLabels.Patrons,
        ItemsTypes.Clothes => EventsLabels.Skins,
        ItemsTypes.Ability => EventsLabels.Superpowers,
        ItemsTypes.Bonus => EventsLabels.Bonuses,
        ItemsTypes.Vehicle => EventsLabels.Vehicles,
        ItemsTypes.Money => EventsLabels.Money,
        _ => throw new ArgumentOutOfRangeException(nameof(ItemsTypes), shelf, "No such shelf."),
    };

    void CreateShopItem(GameItem item, ShopCategory category)
    {
        var built = Links!.BlankElement.Build(item.Object.Name);
        var element = built.Get<ShopItem>();
        element.GameItem = item;
        category.Content.Add(built);
        category.Items.Add(element);
    }

    public IReadOnlyList<ShopCategory> GetShopCategores() => categories;

    /// <summary>Leaves only these shelves. Whoever stands before another one goes to the next.</summary>
    public void ShowCategories(Predicate<ShopCategory> isShown)
    {
        // Tabs are only hidden, not removed, so their places still match. Before the first visit
        // there are no shelves and no active one, and Links isn't touched.
        foreach (var category in categories) TabOf(category).IsShown = isShown(category);
        if (ActiveCategory != null && !isShown(ActiveCategory)) Links!.Categories.Go(1);
    }

    /// <summary>The one with things of this kind.</summary>
    public void OpenShelf(ItemsTypes type)
    {
        // Goes by the kind of the things, not of the division, and takes the first shelf that has
        // one. Without any, FindIndex gives -1 and the open shelf stays.
        int place = categories.FindIndex(shelf => shelf.Items.Exists(item => item.GameItem.Type == type));
        if (place >= 0) Links!.Categories.Choose(place);
    }

    /// <summary>Where an item stands. Nowhere before the player has entered for the first time.</summary>
    public bool GetShopItem(int id, [NotNullWhen(true)] out ShopItem? item, [NotNullWhen(true)] out ShopCategory? category)
    {
        // The first shelf that holds the number wins. Each round writes both results, so a search
        // without success has to clear them at the end.
        foreach (var shelf in categories)
        {
            (item, category) = (shelf.Items.Find(thing => thing.GameItem.ID == id), shelf);
            if (item != null) return true;
        }
        (item, category) = (null, null);
        return false;
    }

    /// <summary>
    /// Only for a shelf out of categories: for any other, IndexOf gives -1, which is no tab's
    /// place.
    /// </summary>
    public Element TabOf(ShopCategory category) => Links!.Categories[categories.IndexOf(category)];

    /// <summary>The first thing of a kind that fits, as the rounds for a gun.</summary>
    public T? GetShopItemByType<T>(ItemsTypes itemType, object[] parametrs, out ShopCategory? category, out ShopItem? item) where T : GameItem
    {
        foreach (var shelf in categories)
        {
            // Here the division's own kind decides, unlike in OpenShelf.
            if (shelf.GameItem.Type != itemType) continue;
            foreach (var thing in shelf.Items)
            {
                if (thing.GameItem is not T fitting || !fitting.SameParametrWithOther(parametrs)) continue;
                (category, item) = (shelf, thing);
                return fitting;
            }
        }
        (category, item) = (null, null);
        return null;
    }

    public void ChangeCategory(ShopCategory category)
    {
        // Hiding comes before showing, so that a shelf chosen twice in a row ends up visible.
        ActiveCategory?.Container.IsShown = false;
        ActiveCategory = category;
        category.Container.IsShown = true;
        // Coming back to the shelf of the chosen thing keeps the choice, and doesn't undress the
        // dummy as a second SelectItem would. An empty shelf leaves the former choice, too.
        if (category.Items.Contains(CurrentSelectedItem!) || category.Items.Count == 0) return;
        (category.Container as ScrollView)?.ScrollTo(0, seconds: 0);                // it may have been left farther down
        SelectItem(category.Items[0]);
    }

    // ---- the chosen thing ------------------------------------------------------------------------------------------------

    /// <summary>What is free goes with him at once. Choosing the same clothes again shows him without them.</summary>
    public void SelectItem(ShopItem item)
    {
        // Has to be worked out before the two fields change. Clothes clicked three times: the
        // first click shows them (selected becomes true), the second shows him without them
        // (false), the third shows them again.
        bool showOrigin = selected && item == CurrentSelectedItem && item.GameItem is GameItemSkin;
        CurrentSelectedItem = item;
        ActiveCategory?.Choice.Follow(item.Back);
        item.GameItem.UpdateItem();
        PreviewManager.Instance?.ShowItem(item, showOrigin);
        selected = !showOrigin;

        // Forgotten first, or the rounds of the last gun would stay on offer beside a thing that
        // needs none.
        CurrentSelectedAmmoItem = null;
        if (item.GameItem is GameItemWeapon { Model.AmmoType: var ammo and not AmmoTypes.None })
        {
            GetShopItemByType<GameItemAmmo>(ItemsTypes.PatronContainer, [ammo], out _, out var rounds);
            CurrentSelectedAmmoItem = rounds;
        }
        if (ShowDebug) World.Log.Message($"item selected {item.Object.Name}");
        // Give calls UpdateInfo itself, so only the other branch has to.
        if (item.GameItem.ShopVariables.price == 0 && ItemAvailableForBuy(item.GameItem)) Give(item.GameItem, onBuy: false);
        else UpdateInfo();
    }

    /// <summary>Whatever has changed, the screen says so.</summary>
    public void UpdateInfo()
    {
        // Give and Equip come here as well, even when the player has never been in the shop.
        if (Links == null) return;
        Links.ResetVehicleButton.IsShown = false;
        if (CurrentSelectedItem == null) return;
        var item = CurrentSelectedItem.GameItem;
        // Nothing can be put on while more of it can be bought, so the buttons for buying and
        // equipping the chosen thing are never shown together.
        bool equipped = StuffManager.AlredyEquiped(item), canEquip = ItemAvailableForEquip(item) && !ItemAvailableForBuy(item);
        ManageBuyButton(Links.BuySelectedItemButton, CurrentSelectedItem);
        // Rounds are offered beside a gun only once he owns it.
        if (CurrentSelectedAmmoItem != null && BoughtAlredy(item)) ManageBuyButton(Links.BuySelectedItemAmmoButton, CurrentSelectedAmmoItem);
        else Links.BuySelectedItemAmmoButton.m_Button.IsShown = false;

        if (item.Type == ItemsTypes.Vehicle)
        {
            // A vehicle can't be taken off here: once equipped, its button goes away instead of
            // changing its label.
            ManageEquipButton(canEquip && !equipped, false);
            Links.ResetVehicleButton.IsShown = equipped && GarageManager.Instance?.MainRespawner.GetControlledObject() == null;
        }
        else ManageEquipButton(canEquip, equipped);
        Links.InfoPanelManager.ShowItemInfo(item);
        Links.InfoRequirementPanel.ShowItemRequirement(item, BoughtAlredy(item));
    }

    void ManageBuyButton(BuyButtonView button, ShopItem shopItem)
    {
        var item = shopItem.GameItem;
        var terms = item.ShopVariables;
        button.m_Button.IsShown = ItemAvailableForBuy(item);
        if (!button.m_Button.IsShown) return;
        // Rounds without a fitting gun keep their button, but it can't be pressed.
        button.m_Button.IsUsable = !LacksGun(item);
        // Lack of money changes only the colour. The button stays usable, since Buy then opens the
        // panel for gems or money.
        bool canPay = EnoughMoneyToBuyItem(item);
        button.SetActiveStack(terms.PerStackAmount > 1);
        button.SetStack("+" + StringsUtility.FormatNumber(terms.PerStackAmount));
        button.SetIcon(terms.ItemIcon);
        // The price after the sale, cut to a whole number: 250 with 15 percent off is 212.5, shown
        // as 212, which is also what Buy takes.
        button.SetPrice(StringsUtility.FormatNumber(PriceOf(item)));
        button.SetPriceColor(canPay ? ShopIcons.AvailablePriceColor : ShopIcons.NotAvailablePriceColor);
        button.SetCurrencyIcon(terms.gemPrice ? ShopIcons.Gems : ShopIcons.Money);
    }

    void ManageEquipButton(bool interactable, bool alreadyEquiped)
    {
        Links!.EquipButtonLabel.Value = alreadyEquiped ? ShopIcons.Unequip : ShopIcons.Equip;
        Links.EquipButton.IsShown = interactable;
    }

    /// <summary>What he wanted and couldn't pay.</summary>
    public GameItem? TooDear { get; private set; }

    /// <summary>How much is missing for it, in its own currency.</summary>
    public int Missing => TooDear == null ? 0
        : PriceOf(TooDear) - (TooDear.ShopVariables.gemPrice ? PlayerInfoManager.Gems : PlayerInfoManager.Money);

    public void ActivateGemsPanel(bool value) => Show(Links?.BuyGemsPanel, value);

    /// <summary>Gems for money. With an item, it is set to what is missing for that, and buys it.</summary>
    public void ActivateMoneyPanel(bool value, GameItem? itemToBuy = null)
    {
        if (itemToBuy != null && Links?.Exchange is { } exchange)
        {
            // Missing reads TooDear, so Buy sets that before it calls this. With a price of 500
            // and 380 in hand, the target is 120.
            exchange.SetTargetCost(Missing);
            exchange.SetOnExchangeEvent(() =>
            {
                // Asked again because Buy itself doesn't check availability, and things may have
                // changed since the panel opened.
                if (ItemAvailableForBuy(itemToBuy)) Buy(itemToBuy);
            });
        }
        Show(Links?.BuyMoneyPanel, value);
    }

    public void ActivateVipPanel(bool value) => Show(Links?.BuyVipPanel, value);
    public void ActivateLevelPanel(bool value) => Show(Links?.BuyLevelPanel, value);

    /// <summary>
    /// Closing any of the four panels forgets the wish, and Missing falls back to 0.
    /// </summary>
    void Show(Element? panel, bool value)
    {
        panel?.IsShown = value;
        if (!value) TooDear = null;
        UpdateInfo();
    }

    // ---- its buttons -----------------------------------------------------------------------------------------------------

    public void BuySelectedItem()
    {
        Buy(CurrentSelectedItem?.GameItem);
        // Buying may have dressed him at once. If nothing was bought, the preview stays as it was.
        ShowWhatHeWears();
    }

    public void BuyWeaponAmmoItem() => Buy(CurrentSelectedAmmoItem?.GameItem);

    public void Equip()
    {
        // Null stands for the chosen thing, and equipOnly false lets the same button take it off.
        Equip(null, equipOnly: false);
        ShowWhatHeWears();
    }

    /// <summary>Whoever is looked at puts it on and takes it off, too.</summary>
    void ShowWhatHeWears()
    {
        if (CurrentSelectedItem is not { GameItem: GameItemSkin skin } item || !BoughtAlredy(skin)) return;
        // Set to what he really wears, so that the next click on these clothes in SelectItem
        // starts from what the dummy shows.
        selected = StuffManager.AlredyEquiped(skin);
        PreviewManager.Instance?.ShowItem(item, showOrigin: !selected);
    }

    // ---- which slot? -----------------------------------------------------------------------------------------------------

    /// <summary>Only for kinds of things that have slots to choose from.</summary>
    public void OpenDialogPanel(GameItem item)
    {
        // A kind without a panel changes nothing; a dialog that is already open stays.
        if (Links?.DialogPanelPrefabs.Find(panel => panel.DialogPanelTypes.Contains(item.Type)) is not { } dialog) return;
        currDialogPanel?.Panel.IsShown = false;
        currDialogPanel = dialog;
        dialog.UpdatePanel(item);
        // Noted before the dialog appears, so that FocusOn gets the state from before it.
        bool byKeys = World.Screen.FocusByKeys;
        Links.DialogPanelPlaceholder.IsShown = dialog.Panel.IsShown = true;
        World.Screen.FocusOn(dialog.BestSlot, byKeys);
    }

    public void UpdateDialogPanel(GameItem? item) => currDialogPanel?.UpdatePanel(item);

    /// <summary>
    /// Does no harm when no dialog is open. Afterwards UpdateDialogPanel has nothing to update.
    /// </summary>
    public void CloseDialogPanel()
    {
        currDialogPanel?.Panel.IsShown = false;
        currDialogPanel = null;
        Links?.DialogPanelPlaceholder.IsShown = false;
    }
}
