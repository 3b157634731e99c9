/*
 * Draws a car from ahead out of plain boxes and moves it with the stance sliders. The constructor
 * sets the boxes up once; each frame reads height and camber from the setter, lifts the body and
 * tilts the wheels.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>The car from ahead, as high as the sliders say and with its wheels as far aslant.</summary>
sealed class StanceSketch : Element
{
    const float Rise = 260;                 // units for each metre
    const float Track = 122;                // from the middle to a wheel

    readonly TuningStanceSetter stance;
    readonly Element body = new("Body"), left = Wheel(-Track), right = Wheel(Track);

    public StanceSketch(TuningStanceSetter stance) : base("Sketch")
    {
        this.stance = stance;
        this.On(Skin.Card).High(220);
        Add(new Element("Ground").On(new Skin(2, Palette.Kerb)).Sized(380, 4).Bottom(30));
        // The wheels go in before the body, which therefore covers their inner edge: a wheel
        // starts 104 from the middle and the nose reaches 113.
        Add(left, right);
        body.Sized(230, 130).Bottom(52);
        body.Add(new Element("Roof").On(new Skin(24, Palette.Charcoal)).Sized(164, 80).Bottom(50));
        body.Add(new Element("Screen").On(new Skin(14, Palette.Steel)).Sized(132, 34).Bottom(76));
        body.Add(new Element("Nose").On(new Skin(16, Palette.Black)).Sized(226, 64).Bottom(0));
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            body.Add(new Element("Lamp").On(new Skin(99, Palette.Amber)).Sized(26).Pin(0.5f, 0, side * 84, 26));
        Add(body);
    }

    static Element Wheel(float across) => new Element("Wheel").On(new Skin(10, Palette.AsphaltLight)).Sized(36, 92).Pin(0.5f, 0, across, 34);

    protected override void Frame()
    {
        // The lowest stance leaves the body where it was set up, and 0.1 above it lifts the body
        // by 26. The wheels keep their place on the ground and tilt by opposite angles, as mirror
        // images.
        body.Shift = new(0, (stance.Height - CarAssembly.LowestStance) * Rise);
        (left.Angle, right.Angle) = (stance.Camber, -stance.Camber);
    }
}
