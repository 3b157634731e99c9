using RooftopRedline.Engine.Ui;

namespace Game.GlobalComponent;

public sealed class MechControlPanel : GunPanel<MechControlPanel>
{
    public Element RotateRight = null!, RotateLeft = null!;

    public override void OnOpen()
    {
        EnableSticks(true);
        base.OnOpen();
    }

    public override void OnClose()
    {
        EnableSticks(false);
        ShowTurns(false);
        base.OnClose();
    }

    /// <summary>For mechs that turn on the spot, by a quarter each time.</summary>
    public void EnableToSideRotationButtons() => ShowTurns(true);

    void ShowTurns(bool status) => RotateLeft.IsShown = RotateRight.IsShown = status;
}
