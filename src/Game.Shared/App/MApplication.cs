/// <summary>What one scene tells the next. Nothing of it is saved.</summary>
public static class MApplication
{
    static readonly PerWorld<int> currentLevel = new(static () => 1);
    static readonly PerWorld<Constants.MenuState> menuState = new();

    public static int CurrentLevel
    {
        get => currentLevel.Value;
        set => currentLevel.Value = value;
    }

    /// <summary>Which of its panels the menu opens first, the next time.</summary>
    public static Constants.MenuState MenuState
    {
        get => menuState.Value;
        set => menuState.Value = value;
    }
}
