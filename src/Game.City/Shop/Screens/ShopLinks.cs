using RooftopRedline.Engine.Ui;

namespace Game.Shop;

/// <summary>What the shop's screen is made of.</summary>
public sealed class ShopLinks
{
    public required Tabs Categories;                        // the shop is open while they can be seen
    public required Element Elements;                       // holds the shelves, of which one is shown
    public required Template BlankContainer, BlankElement;  // a shelf with its `ShopCategory`, a thing on it with its `ShopItem`
    public required ShopInfoPanelManager InfoPanelManager;
    public required ShopInfoRequirementPanel InfoRequirementPanel;
    public required BuyButtonView BuySelectedItemButton, BuySelectedItemAmmoButton;
    public required Element EquipButton, ResetVehicleButton;
    public required Text EquipButtonLabel;
    public required Element BuyGemsPanel, BuyMoneyPanel, BuyVipPanel, BuyLevelPanel;
    public required ExtendedExchangeController Exchange;    // on the second of them
    public required Element DialogPanelPlaceholder;         // behind an open dialog
    public required Element Background;                     // can cover the room in which things are shown
    public List<ShopDialogPanel> DialogPanelPrefabs = [];
}
