using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>All screens of the hero menu, below the object "UI".</summary>
public static class MenuScreens
{
    public static SceneObject Build()
    {
        var front = new FrontScreen();
        var question = new Question();
        return new SceneObject("UI")
        {
            new MenuPanelManager { FirstOpen = front.Object.Get<PanelAnimator>() },
            question.Asks,
            new Canvas { front, question },
        };
    }
}
