/*
 * Runs its sticks only while open, and waits five seconds before the get-out button may appear.
 */
namespace Game.GlobalComponent;

public sealed class HelicopterControlPanel : GunPanel<HelicopterControlPanel>
{
    public HelicopterControlPanel() => GetInAnimationLength = 5;

    public override void OnOpen()
    {
        EnableSticks(true);
        base.OnOpen();
    }

    public override void OnClose()
    {
        EnableSticks(false);
        base.OnClose();
    }
}
