/// <summary>Ends the hero's life at a key, to try what comes then.</summary>
public sealed class PlayerKiller : Component
{
    public SceneObject? KillButton;
    public Key KillKey = Key.F8;

    protected override void Created() => KillButton?.IsOn = true;

    protected override void Frame()
    {
        if (World.Input.WentDown(KillKey)) KillPlayer();
    }

    public void KillPlayer() => PlayerManager.Instance.PlayerAsTarget.Die();
}
