/// <summary>Opens and closes the panel that carries it, on which the hero chooses a weapon. The game stands still meanwhile.</summary>
public sealed class ChooseWeaponPanel : Component
{
    /// <summary>Not while his hands are full, or he has lost control of them.</summary>
    public void OpenPanel()
    {
        if (PlayerInteractionsManager.Instance.inVehicle || PlayerManager.Instance.Player.CurrentRagdoll != null) return;
        UIGame.Instance.Pause();
        Object.IsOn = true;
    }

    public void ClosePanel()
    {
        Object.IsOn = false;
        UIGame.Instance.Resume();
    }
}
