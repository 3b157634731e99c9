namespace Game.Character;

/// <summary>What the two buttons do, on whichever panel they are shown.</summary>
public sealed class RidingButtons : Component
{
    protected override void Frame()
    {
        if (Controls.GetButtonDown("GetIn")) PlayerInteractionsManager.Instance.WishToGetIn();
        if (Controls.GetButtonDown("GetOut")) PlayerInteractionsManager.Instance.WishToGetOut();
    }
}
