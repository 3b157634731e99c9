/*
 * Implements AddCheats by adding a canvas and a developer object, which share the same
 * CheatManager and map component, so that the buttons act on what stands in the scene.
 */
using Game.Character.Cheats;
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

static partial class DeveloperTools
{
    static partial void AddCheats(List<SceneObject> tools)
    {
        var panel = new Element("Cheats").Fill();
        var cheats = new CheatManager { cheatPanel = panel.Object };
        var map = new SnapShotForMiniMap();
        panel.Add(new CheatPanel(cheats, map));
        tools.Add(new Canvas { panel });
        tools.Add(new("Developer") { cheats, new PlayerKiller(), new TakeScreenshot(), map });
    }
}
