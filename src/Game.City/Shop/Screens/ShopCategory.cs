using RooftopRedline.Engine.Ui;

namespace Game.Shop;

/// <summary>A shelf.</summary>
public sealed class ShopCategory : ShopElement
{
    public required Element Container;              // shown while the shelf is open
    public required Element Content;                // the things lie in it
    public required RedLine Choice;                 // around the chosen one
    public readonly List<ShopItem> Items = [];

    public override void OnClick() => ShopManager.Instance!.ChangeCategory(this);
}
