using RooftopRedline.Engine.Ui;

namespace Game.Shop;

/// <summary>A thing on a shelf.</summary>
public sealed class ShopItem : ShopElement
{
    public required Element Back;                   // what the frame goes round

    public override void OnClick() => ShopManager.Instance!.SelectItem(this);
}
