/// <summary>Lets somebody else take the hero's place, and gives it back.</summary>
public sealed class PlayerSwitchTest : Component
{
    public required Template NewPlayerPref;

    public void StartTest() => PlayerManager.Instance.SwitchPlayer(NewPlayerPref);
    public void StopTest() => PlayerManager.Instance.ResetPlayer();
}
