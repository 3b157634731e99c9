/// <summary>The scenes by which the open world finds its way; a value's name is the scene's name.</summary>
public static class Constants
{
    public enum Scenes { MainGarage, Game, PerformanceDetecting }

    public enum MenuState { None, Levels }
}
