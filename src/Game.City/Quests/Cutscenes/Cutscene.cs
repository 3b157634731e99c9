namespace Game.GlobalComponent;

/// <summary>One of the things that happen at the same time in a frame of a cutscene.</summary>
public abstract class Cutscene : Component
{
    public string Name = "";
    public bool IsMainAction;                       // its end may end the frame

    public bool IsPlaying;

    protected CutsceneManager mainManager = null!;

    public virtual void Init(CutsceneManager manager) => mainManager = manager;

    public virtual void StartScene() => IsPlaying = true;

    /// <param name="isCheck">It has ended by itself, so the frame may be over.</param>
    public virtual void EndScene(bool isCheck)
    {
        IsPlaying = false;
        if (isCheck) mainManager.CheckFrame(this);
    }
}
