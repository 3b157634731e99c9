using RooftopRedline.Engine.Ui;

namespace Game.Shop;

/// <summary>Leafs through the open shelf, a thing at a time, for whoever looks at the stage. It ends where the shelf does.</summary>
public sealed class ScrollSnapShopItems : Component
{
    public required Button Back, On;

    static List<ShopItem> Pages => ShopManager.Instance?.ActiveCategory?.Items ?? [];
    static int count => Pages.IndexOf(ShopManager.Instance!.CurrentSelectedItem!);

    protected override void Frame() => (Back.IsUsable, On.IsUsable) = (count > 0, count < Pages.Count - 1);

    public void next() => SelectionPageChangedHandle(count + 1);
    public void Previous() => SelectionPageChangedHandle(count - 1);

    void SelectionPageChangedHandle(int value)
    {
        if (value < 0 || value >= Pages.Count) return;
        World.Screen.Play("hover");
        World.Screen.FocusOn(Pages[value].Back, byKeys: true);          // which chooses it, and brings it into sight
    }
}
