using RooftopRedline.Engine.Ui;

/// <summary>Lets the player choose the slot for a thing that he wants to use.</summary>
public abstract class ShopDialogPanel : Component
{
    public required Element Panel;
    public ItemsTypes[] DialogPanelTypes = [];
    public DialogSlotHelper[] DialogHelpers = [];

    protected GameItem currItem = null!;

    /// <summary>Without an item it goes on with the same one.</summary>
    public void UpdatePanel(GameItem? item = null)
    {
        currItem = item ?? currItem;
        foreach (var helper in DialogHelpers) helper.UpdateSlot(CheckAvailable(helper, currItem), GetImage(helper));
    }

    /// <summary>Where the player will most likely want it: the first slot that takes it, an empty one if there is any.</summary>
    public Element? BestSlot
    {
        get
        {
            var fitting = DialogHelpers.Where(static helper => helper.Button.IsUsable).ToList();
            return (fitting.Find(static helper => !helper.ItemIcon.IsShown) ?? fitting.FirstOrDefault())?.Button;
        }
    }

    public void Deinit() => ShopManager.Instance!.CloseDialogPanel();

    public abstract void ProceedSlot(DialogSlotHelper helper);
    public virtual void BuySlot(DialogSlotHelper helper) { }

    /// <summary>Whether the thing fits there. Asked first, since it also finds out whether the slot has to be bought.</summary>
    protected abstract bool CheckAvailable(DialogSlotHelper helper, GameItem item);
    protected abstract string? GetImage(DialogSlotHelper helper);
}
