/*
 * Shows what the car's controller reports in every frame and listens for the keys of this demo. A
 * number key saves the chosen car and loads the scene again, so the car comes from the saved
 * choice; R only moves the car that is there.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Speed, revs and what the car does with the ground, and keys that take another car.</summary>
sealed class ProvingDisplay : Element
{
    static readonly Key[] numbers = [Key.One, Key.Two, Key.Three, Key.Four, Key.Five, Key.Six, Key.Seven, Key.Eight];

    readonly Text speed = new("", TextStyle.Title), state = new("", TextStyle.Heading);
    readonly Dial dial = new();

    public ProvingDisplay()
    {
        this.InReach().In(Palette.Pure);
        Add(dial.BottomRight(8, -16), speed.BottomRight(150, 120), state.TopLeft(0, 0));
        for (int i = 0; i < numbers.Length; i++)
        {
            // Key 1 gives "010", key 8 gives "080". Declared inside the loop, so each key keeps
            // its own car.
            string car = $"{i + 1:00}0";
            Add(new Element(car).Sized(1, 1).Clickable(() => Take(car), numbers[i]));
        }
        Add(new Element("Reset").Sized(1, 1).Clickable(PutBack, Key.R));
    }

    void Take(string car)
    {
        Saved.Set(SavedKeys.CurrentCarID, car);
        World.Scenes.Load("ProvingGround");
    }

    static void PutBack()
    {
        var body = TheManager.carObject.Get<Body>();
        // Lifts the car by a metre and keeps only its heading, so that one lying on its roof comes
        // down on its wheels.
        body.Transform.Place(body.Transform.Position + Vector3.UnitY, Rotations.About(Vector3.UnitY, body.Transform.Angles.Y));
        body.Spin = Vector3.Zero;
    }

    protected override void Frame()
    {
        var car = TheManager.kerv_controller;
        speed.Write($"{car.speed:0}");
        dial.Revs = car.engineRPM / car.TopRpm;
        // Gears count from zero in the controller, so 0 is shown as 1.
        state.Write($"{car.currentGear + 1}  {car.SlipAngle:0}  {(car.driftingNow ? "drift" : "")}  {(car.OnGround ? "" : "air")}  {car.NoS:0}");
    }
}
