using System.Diagnostics.CodeAnalysis;
using RooftopRedline.Engine.Ui;

namespace Game.Shop;

/// <summary>Tells what the chosen thing is. Kinds of which there is more to tell have panels of their own.</summary>
public abstract class ShopInfoPanel : Component
{
    public ItemsTypes Type = ItemsTypes.None;
    public Element Panel = null!;
    public Text ItemName = null!, Description = null!;

    public virtual void ShowInfo(GameItem item)
    {
        Write(ItemName, item.ShopVariables.Name);
        Write(Description, item.ShopVariables.Description);
    }

    /// <summary>Something else is shown now.</summary>
    public virtual void Hide() => Panel.IsShown = false;

    protected bool Is<T>(GameItem item, [NotNullWhen(true)] out T? fitting, string otherwise) where T : GameItem
    {
        fitting = item as T;
        if (fitting == null) World.Log.Warning(otherwise, item.Object);
        return fitting != null;
    }

    protected static void Write(Text label, string words) => label.Value = words.ToUpperInvariant();

    protected static string Fact(string what, string answer) => $"{what}: <color=orange>{answer}</color>";
}
