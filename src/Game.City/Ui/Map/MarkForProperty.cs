namespace Game.MiniMap2;

/// <summary>A home on the map. A tap on the full one shows what it costs and brings.</summary>
public sealed class MarkForProperty : MarkForMiniMap
{
    public required string Home;                    // its name in the shop
    public Colour OwnColor = new(1, 1, 1);          // once it is the player's

    public GameItemProperty GameItemProperty
        => field ??= ItemsManager.Instance.Items.Values.OfType<GameItemProperty>().First(item => item.ShopVariables.Name == Home);

    protected override void Started() => ShowOwner();

    public void ShowOwner()
    {
        if (!ShopManager.Instance!.BoughtAlredy(GameItemProperty)) return;
        Color = OwnColor;
        ShowIcon();
    }

    public override void DrawIcon()
    {
        base.DrawIcon();
        drawedIcon!.Clicked = MarckOnClick;
    }

    public override void MarckOnClick() => InteractivePanelContainer.Instance?.SetValues(this);
}
