/*
 * Sets up a scene with a pause menu, a colour mixer and a car to try them on. The toggle belongs
 * to the pause, the pause to the menu, and the buttons call the menu. The mixer calls the setter
 * on a change, and the setter works on the one material that the car's painted parts wear.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>What a developer's panel can have, a pause that holds time and sound, and a colour that goes onto a car at once.</summary>
static class Panels
{
    public static readonly Scene Scene = new("Panels", Build);

    static IEnumerable<SceneObject> Build()
    {
        var toggle = new Toggle();
        var pause = new MenuPause { menuToggle = toggle };
        var menu = new MainMenu { menuPause = pause };
        var car = new MovingModel("Cars/taxi");
        var paint = new Material("Lacquer") { Gloss = 0.6f };
        // All three parts wear the same material, so one change of colour reaches them together.
        foreach (string part in (ReadOnlySpan<string>)["paint", "paint_hood", "paint_roof"]) car.Wear(part, paint);
        // Mixer and setter need each other, so the callback captures the variable before it is
        // filled. It must be filled before the mixer first calls back.
        testcolorsetter? setter = null;
        var mixer = new ColourMixer(Palette.Red, _ => setter!.SetColor());
        setter = new testcolorsetter { mat = paint, colorPicker = mixer };
        setter.SetColor();
        return
        [
            new("Daylight") { new Daylight { Hour = 15 } },
            new("Camera", position: new(0, 2.2f, -9), angles: new(6, 0, 0)) { new Camera { IsMain = true } },
            new("Car") { car, setter },
            new Canvas { new SkinTest(), new GUIController { baseFormations = World.Current.Assets.Get<Texture>("gfx/Formations_296x32") } },
            new Canvas(order: 1)
            {
                pause, menu,
                new Column(14)
                {
                    new Row(16) { toggle, new Text("Pause", TextStyle.Strong) },
                    new Button("Resume", menu.Resume), new Button("Begin again", menu.SceneLoad), new Button("Quit", menu.Quit),
                    mixer,
                }.On(Skin.Sheet).Padded(28, 22).Wide(420).BottomRight(40, 40),
            },
        ];
    }
}
