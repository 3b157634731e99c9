using RooftopRedline.Engine.Ui;

namespace Game.UI;

/// <summary>The one question with two answers. The game stands still while it is shown.</summary>
public sealed class UniversalYesNoPanel : Component
{
    public ButtonLook m_MasterColor = Button.Act, m_SlaveColor = Button.Plain;
    public Element Content = null!, HeaderContent = null!;
    public Text HeaderText = null!, MessageText = null!;
    public Button YesButton = null!, NoButton = null!;

    static readonly PerWorld<UniversalYesNoPanel?> instance = new();

    Action? currentYesAction, currentNoAction;
    bool timeWasFrozen;

    public static UniversalYesNoPanel Instance => instance.Value!;

    protected override void Created() => instance.Value = this;

    public void DisplayOffer(string message, Action? onYesAction) => DisplayOffer(null, message, onYesAction, false, null, false);

    /// <summary>Takes the place of a question that is still open, without answering that.</summary>
    public void DisplayOffer(string? header, string message, Action? onYesAction, bool revertButtonsColor, Action? onNoAction, bool disableYesBitton)
    {
        (YesButton.Look, NoButton.Look) = revertButtonsColor ? (m_SlaveColor, m_MasterColor) : (m_MasterColor, m_SlaveColor);
        HeaderContent.IsShown = header != null;
        HeaderText.Value = header?.ToUpperInvariant() ?? "";
        MessageText.Value = message;
        (currentYesAction, currentNoAction) = (onYesAction, onNoAction);
        YesButton.IsUsable = !disableYesBitton;
        Content.IsShown = true;
        if (GameplayUtils.OnPause) return;
        GameplayUtils.PauseGame();
        timeWasFrozen = true;
    }

    public void YesClick() => Answer(currentYesAction);

    public void NoClick() => Answer(currentNoAction);

    void Answer(Action? action)
    {
        action.Raise();
        HidePanel();
    }

    public void HidePanel()
    {
        if (timeWasFrozen) GameplayUtils.ResumeGame();
        timeWasFrozen = false;
        (currentYesAction, currentNoAction) = (null, null);
        Content.IsShown = false;
    }
}
