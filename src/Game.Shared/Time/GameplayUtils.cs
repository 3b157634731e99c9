/// <summary>Stops the game and lets it go on. Any number of pauses end with one resume.</summary>
public static class GameplayUtils
{
    static readonly PerWorld<float> _currentTimeScale = new(static () => 1);

    public static bool OnPause => World.Current.Clock.Scale == 0;

    public static void PauseGame()
    {
        var clock = World.Current.Clock;
        if (clock.Scale > 0) _currentTimeScale.Value = clock.Scale;
        clock.Scale = 0;
        SoundManager.instance.GameSoundMuted = true;
    }

    public static void ResumeGame()
    {
        SoundManager.instance.GameSoundMuted = false;
        World.Current.Clock.Scale = _currentTimeScale.Value;
    }
}
