/*
 * Equips a car with two roof lights, two map marks and a sound source, and hands them all to one
 * PoliceSiren. AddTo makes new objects at each call, so it should run once for a car.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>The lights on the roof of a police car, and its howl.</summary>
static class Siren
{
    const float Apart = 0.42f;              // metres from the middle

    public static void AddTo(SceneObject car, VehiclePlan plan, MovingModel model)
    {
        var (red, blue) = (Light("Red light", Apart, 0xFF2A1E), Light("Blue light", -Apart, 0x2A6BFF));
        var (redMark, blueMark) = (Mark("Red mark", Palette.Red), Mark("Blue mark", Palette.Sea));
        // Has no Path of its own: the clip goes to PoliceSiren separately, as SirenSound.
        var howl = new SoundSource { Loops = true, Range = 90 };
        car.Add(red);
        car.Add(blue);
        car.Add(redMark);
        car.Add(blueMark);
        car.Add(new SceneObject("Siren") { howl });
        car.Add(new PoliceSiren
        {
            RedLight = red, BlueLight = blue, RedMark = redMark, BlueMark = blueMark, SirenAudioSource = howl,
            SirenSound = VehicleControls.Find("siren_loop"),
        });

        // Sits 6 centimetres below the top of the plan's size, so a car 1.4 metres high has it at
        // 1.34. It starts switched off, as the marks do.
        SceneObject Light(string name, float side, uint colour) => new(name, new(side, plan.Size.Y - 0.06f, 0), isOn: false)
        {
            new WorldSprite { Size = new(1.1f), Colour = Colour.FromHex(colour), FacesCamera = true, Shines = true, Carrier = model },
        };
    }

    static SceneObject Mark(string name, Colour colour)
        => new(name, isOn: false) { new MarkForMiniMap { IconImage = "car", Color = colour, IconScale = 16, SortLayer = 1 } };
}
