using RooftopRedline.Engine.Ui;

namespace Game.GlobalComponent;

/// <summary>Takes the place of the game's display while a cutscene plays.</summary>
public sealed class CutscenePanel : Component
{
    public required PanelAnimator CutsceneAnimator, mainAnimator;
    public required MenuPanelManager MenuManager;
    public required Picture Image;                  // over everything, for fades

    static readonly PerWorld<CutscenePanel?> instance = new();

    public static CutscenePanel Instance => instance.Needed;

    public CutsceneManager? Playing { get; private set; }

    protected override void Created() => instance.Value = this;

    public void Open(CutsceneManager playing)
    {
        Playing = playing;
        MenuManager.OpenPanel(CutsceneAnimator);
    }

    public void Close()
    {
        Playing = null;
        MenuManager.OpenPanel(mainAnimator);
    }

    /// <summary>The player has seen enough: what is left ends at once, in its order.</summary>
    public void Skip()
    {
        while (Playing is { Inited: true } cutscene) cutscene.StopFrame();
    }
}
