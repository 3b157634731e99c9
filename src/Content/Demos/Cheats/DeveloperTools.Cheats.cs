using Game.Character.Cheats;
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

static partial class DeveloperTools
{
    static partial void AddCheats(List<SceneObject> tools)
    {
        var panel = new Element("Cheats").Fill();
        var cheats = new CheatManager { cheatPanel = panel.Object };
        panel.Add(new CheatPanel(cheats));
        tools.Add(new Canvas { panel });
        tools.Add(new("Developer") { cheats, new PlayerKiller(), new TakeScreenshot() });
    }
}
