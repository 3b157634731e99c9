/// <summary>What a menu over a pause can do.</summary>
public sealed class MainMenu : Component
{
    public required MenuPause menuPause;

    public void Resume() => menuPause.MenuOff();

    public void SceneLoad()
    {
        menuPause.MenuOff();
        World.Scenes.Load(World.Scenes.Active.Name);
    }

    public void Quit() => World.Quit();
}
