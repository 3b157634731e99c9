/// <summary>
/// Quits through the world at once, without a question first.
/// </summary>
public sealed class QuitGameButton : Component
{
    public void OnClick() => World.Quit();
}
