using RooftopRedline.Engine.Ui;

namespace Game.GlobalComponent;

/// <summary>A panel whose get-out button waits until the hero sits.</summary>
public abstract class VehicleControlPanel : ControlPanel
{
    public Element GetOutButton = null!;
    public float GetInAnimationLength;          // seconds

    public override void OnOpen()
    {
        GetOutButton.IsShown = false;
        After(GetInAnimationLength, ShowGetOut);
    }

    public override void OnClose()
    {
        CancelCalls(ShowGetOut);
        GetOutButton.IsShown = false;
    }

    /// <summary>A hero who is his own car has nothing to get out of.</summary>
    void ShowGetOut() => GetOutButton.IsShown = PlayerManager.Instance is not { Player.IsTransformer: true };
}
