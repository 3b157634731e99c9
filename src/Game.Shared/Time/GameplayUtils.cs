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

    /// <summary>Each scene begins with it: whoever came there may have left a paused game, or a slow one.</summary>
    public static void BeginRunning()
    {
        _currentTimeScale.Value = 1;
        ResumeGame();
    }

    /// <summary>How fast the game goes while it isn't paused.</summary>
    public static void SetSpeed(float scale)
    {
        _currentTimeScale.Value = scale;
        if (!OnPause) World.Current.Clock.Scale = scale;
    }

    static readonly PerWorld<Action<string>?> photographed = new();

    /// <summary>Hears the file of each photograph.</summary>
    public static Action<string>? Photographed
    {
        get => photographed.Value;
        set => photographed.Value = value;
    }

    /// <summary>A photograph for the player's album.</summary>
    /// <param name="superSize">Times the size of the window.</param>
    public static void PerformScreenshot(int superSize = 1)
    {
        var (world, size, times) = (World.Current, World.Current.Screen.Window, Math.Max(1, superSize));
        if (world.Outside.Album is not { } album) return;
        string name = Path.Combine(album, $"screen-{times * size.Width}x{times * size.Height}-{world.Clock.Now:yyMMdd-hhmmss}"), place = name + ".png";
        for (int i = 2; File.Exists(place); i++) place = $"{name}-{i}.png";         // the name tells neither tenths of a second nor half a day
        (world.Graphics.SaveNextPictureTo, world.Graphics.SavedSize) = (place, times);
        world.Log.Message($"Screenshot saved to location: {place}");
        Photographed.Raise(place);
    }

    public static void ResumeGame()
    {
        SoundManager.instance.GameSoundMuted = false;
        World.Current.Clock.Scale = _currentTimeScale.Value;
    }
}
