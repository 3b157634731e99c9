using RooftopRedline.Engine.Ui;

namespace Game.Shop;

/// <summary>Tells what the chosen thing is. Kinds of which there is more to tell have panels of their own.</summary>
public class ShopInfoPanel : Component
{
    public ItemsTypes Type = ItemsTypes.None;
    public required Element Panel;
    public required Text ItemName, Description;
    public ShopInfoExpander? FullInfo;

    public virtual void ShowInfo(GameItem item)
    {
        FullInfo?.Collapse();
        Write(ItemName, item.ShopVariables.Name);
        Write(Description, item.ShopVariables.Description);
    }

    protected static void Write(Text label, string words) => label.Value = words.ToUpperInvariant();

    protected static string Bright(string words) => $"<color=orange>{words}</color>";
}
