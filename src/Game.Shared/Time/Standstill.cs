/// <summary>For a screen that holds the game as long as it is open, though another one may let it go on meanwhile.</summary>
public sealed class Standstill
{
    public bool IsOn { get; private set; }

    public void Set(bool isOn)
    {
        if (isOn) Halt();
        else if (IsOn) GameplayUtils.ResumeGame();
        IsOn = isOn;
    }

    /// <summary>In each frame.</summary>
    public void Keep()
    {
        if (IsOn) Halt();
    }

    static void Halt()
    {
        if (!GameplayUtils.OnPause) GameplayUtils.PauseGame();
    }
}
