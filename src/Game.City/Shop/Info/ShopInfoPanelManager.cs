/*
 * Picks the panel for the item's type, swaps it in if another was on show, and fills it anew on
 * each call.
 */
namespace Game.Shop;

/// <summary>Shows the panel that fits the chosen thing.</summary>
public sealed class ShopInfoPanelManager : Component
{
    public required ShopInfoPanel DefaultInfoPanelPrefab;
    public List<ShopInfoPanel> InfoPanelsPrefabs = [];

    ShopInfoPanel? currInfoPanel;

    public void ShowItemInfo(GameItem item)
    {
        var fitting = GetPanelByType(item.Type);
        if (fitting != currInfoPanel)
        {
            currInfoPanel?.Hide();
            currInfoPanel = fitting;
            fitting.Panel.IsShown = true;
        }
        fitting.ShowInfo(item);
    }

    /// <summary>
    /// The first panel in the list with this type wins; a type without one gets the default.
    /// </summary>
    public ShopInfoPanel GetPanelByType(ItemsTypes type) => InfoPanelsPrefabs.Find(panel => panel.Type == type) ?? DefaultInfoPanelPrefab;
}
