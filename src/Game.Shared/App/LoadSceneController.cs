/// <summary>Leads to another scene, after a while and behind a loading panel if it has one.</summary>
public sealed class LoadSceneController : Component
{
    public Constants.Scenes SceneToLoad;
    public string? Elsewhere;                   // the name of a scene that isn't among those
    public Constants.MenuState MenuState;       // for a direct load
    public AsyncSceneLoader? Loader;
    public float Delay;                         // seconds of game time: on screens that stop the game it must be 0

    public void Load() => After(Delay, DelayLoad);

    public void DelayLoad()
    {
        string scene = Elsewhere ?? SceneToLoad.ToString();
        if (Loader != null)
        {
            Loader.LoadScene(scene);
            return;
        }
        if (MenuState != Constants.MenuState.None) MApplication.MenuState = MenuState;
        World.Scenes.Load(scene);
    }
}
