/// <summary>Shows all that he wears. Where a piece goes isn't for the player to choose.</summary>
public sealed class SkinDialogPanel : ShopDialogPanel
{
    protected override bool CheckAvailable(DialogSlotHelper helper, GameItem item) => false;

    protected override string? GetImage(DialogSlotHelper helper) => (helper as DialogSkinSlotHelper)?.Worn?.ShopVariables.ItemIcon;

    public override void ProceedSlot(DialogSlotHelper helper) { }
}
