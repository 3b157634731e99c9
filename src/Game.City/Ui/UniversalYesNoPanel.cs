using RooftopRedline.Engine.Ui;

namespace Game.UI;

/// <summary>The one question with two answers. The game stands still while it is shown.</summary>
public sealed class UniversalYesNoPanel : Component
{
    public ButtonLook m_MasterColor = Button.Act, m_SlaveColor = Button.Plain;
    public Element Content = null!, HeaderContent = null!;
    public Text HeaderText = null!, MessageText = null!;
    public Text? YesText;                   // on its button
    public Element? YesKey;                 // the key cap there, while Enter means yes
    public Button YesButton = null!, NoButton = null!;

    static readonly PerWorld<UniversalYesNoPanel?> instance = new();

    readonly Queue<Offer> waiting = [];
    Offer? current;
    bool timeWasFrozen;

    public static UniversalYesNoPanel Instance => instance.Value!;

    protected override void Created() => instance.Value = this;

    public void DisplayOffer(string message, Action? onYesAction) => DisplayOffer(null, message, onYesAction, false, null, false);

    /// <summary>While another question is open it waits for its turn, also when the answer to that one asks it.</summary>
    /// <param name="yes">What the button says, where a yes alone might frighten.</param>
    public void DisplayOffer(string? header, string message, Action? onYesAction, bool revertButtonsColor, Action? onNoAction, bool disableYesBitton,
        string yes = "Yes")
    {
        var offer = new Offer(header, message, onYesAction, revertButtonsColor, onNoAction, disableYesBitton, yes);
        if (current == null) Show(offer);
        else waiting.Enqueue(offer);
    }

    void Show(Offer offer)
    {
        current = offer;
        (YesButton.Look, NoButton.Look) = offer.IsReverted ? (m_SlaveColor, m_MasterColor) : (m_MasterColor, m_SlaveColor);
        HeaderContent.IsShown = offer.Header != null;
        HeaderText.Value = offer.Header?.ToUpperInvariant() ?? "";
        MessageText.Value = offer.Message;
        YesText?.Value = offer.YesWords;
        YesButton.IsUsable = !offer.CanOnlyRefuse;
        bool meansYes = !offer.IsReverted && !offer.CanOnlyRefuse;         // Enter gives the answer that stands out
        (YesButton.Key, NoButton.Key) = meansYes ? (Key.Enter, Key.None) : (Key.None, Key.Enter);
        YesKey?.IsShown = meansYes;
        Content.IsShown = true;
        if (GameplayUtils.OnPause) return;
        GameplayUtils.PauseGame();
        timeWasFrozen = true;
    }

    public void YesClick() => Answer(current?.Yes);

    public void NoClick() => Answer(current?.No);

    void Answer(Action? action)
    {
        action.Raise();
        HidePanel();
    }

    /// <summary>Leaves the question without an answer, and asks the next one.</summary>
    public void HidePanel()
    {
        current = null;
        if (waiting.TryDequeue(out var next))
        {
            Show(next);
            return;
        }
        if (timeWasFrozen) GameplayUtils.ResumeGame();
        timeWasFrozen = false;
        Content.IsShown = false;
    }

    sealed record Offer(string? Header, string Message, Action? Yes, bool IsReverted, Action? No, bool CanOnlyRefuse, string YesWords);
}
