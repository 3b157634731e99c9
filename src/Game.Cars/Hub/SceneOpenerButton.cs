using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>Leads to another scene, also out of a game that stands still.</summary>
public sealed class SceneOpenerButton : Component
{
    public string sceneName = "";

    protected override void Created() => Object.Get<Element>().Clicked += _ => Open();

    void Open()
    {
        SceneLoaderManager.sceneNameToLoad = sceneName;
        Clock.Scale = 1;
        World.Scenes.Load("SceneLoader");
    }
}
