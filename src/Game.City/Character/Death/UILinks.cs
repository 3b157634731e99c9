using RooftopRedline.Engine.Ui;

namespace Game.Character.CharacterController;

/// <summary>What the player sees while his hero is dead.</summary>
public sealed class UILinks
{
    public required MenuPanelManager MenuManager;
    public required PanelAnimator DeadPanel;
    public required Picture BlackScreen;
    public required Text DeadMessageText;
}
