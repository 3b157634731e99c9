using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Ten thousand objects that one loop moves, while a hundred of them are switched in every frame. The log tells what that costs.</summary>
static class Swarm
{
    public static readonly Scene Scene = new("Swarm", Build);

    static IEnumerable<SceneObject> Build()
    {
        var container = new UpdateContainer();
        var unit = new Template("Unit", () => new SceneObject("Unit")
        {
            new SimpleUnit { m_Container = container }, new WorldSprite { Size = new(0.5f), Colour = Palette.Amber, FacesCamera = true },
        });
        var label = new Text("", TextStyle.Heading);
        return
        [
            new("Daylight") { new Daylight { Hour = 15 } },
            new("Camera", position: new(0, 0, -60))
            {
                new Camera { IsMain = true, Far = 1000 }, new CameraRotate { averageDistance = 60, maxDistance = 200 },
            },
            new("Units") { new Spawner { Unit = unit }, new UpdateManager { m_container = container } },
            new Canvas { new Element { label.TopLeft(0, 0) }.InReach().In(Palette.Pure), new fps { label = label } },
        ];
    }
}
