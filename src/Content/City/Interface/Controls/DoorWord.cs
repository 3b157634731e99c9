using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>
/// "Get in" or "Get on", at the vehicle that would be taken; where there is another one, it says into which. Who has done it a few times sees the
/// key alone. It goes as soon as he has heard: somebody who still saw it on his way round the car pressed again and again.
/// </summary>
[Order(50)]         // when the camera has its place
sealed class DoorWord : Element
{
    const float AboveSeat = 1.4f;                   // metres
    const float Street = 0.4f;                      // of the picture's height, where a vehicle would be that is just outside of it
    const float Beside = 3;                         // metres
    const float OnRoof = 0.8f;                      // metres above its wheels
    const float Gap = 12;                           // units
    const float Aside = 260, Below = 230, Above = 120;          // units to the screen's edges, where signs and hints are

    readonly SignRoom room;
    readonly Habit intoCars = new("GetIn", enough: 4), ontoSaddles = new("GetOn", enough: 4);
    readonly Text words = new("", TextStyle.Strong);
    readonly Element word;
    bool wasIn;

    public DoorWord(SignRoom room) : base("Door")
    {
        this.room = room;
        IsTouchable = false;
        this.Fill();
        Add(word = new Row(10) { new KeyCap(Key.E), words }.On(Skin.Glass).Padded(14, 0).High(50).Centre().Named("Word"));
    }

    Habit HabitOf(DrivableVehicle vehicle) => vehicle.HasSaddle ? ontoSaddles : intoCars;

    protected override void Late()
    {
        var riding = PlayerInteractionsManager.Instance;
        if (riding.inVehicle != wasIn && (wasIn = riding.inVehicle) && riding.LastDrivableVehicle is { } taken) HabitOf(taken).Practise();
        word.Alpha = 0;
        if (riding is not { GetInVehicleButton.IsActive: true, LastDrivableVehicle: { } vehicle } || Screen.Hand == Hand.Fingers) return;
        if (riding.Player is { MoveToCar: true } or { IsActive: false }) return;          // on his way, or he lies there
        if (PlayerManager.Instance is { AnimationController.AnimOnGround: false, Player.IsSwiming: false }) return;         // in a leap, on a wall, over a bonnet
        if (World.Graphics.MainCamera is not { } camera) return;
        var seat = (vehicle.VehiclePoints.DriverPosition ?? vehicle.Transform).Position;
        var seen = camera.ToPicture(seat + Vector3.UnitY * AboveSeat);
        if (seen.Z < 0)
        {
            if (vehicle.DistanceFrom(riding.Player.Transform.Position) > Beside) return;
            seen.X = Vector3.Dot(seat - camera.Transform.Position, camera.Transform.Right) < 0 ? -1 : 2;          // he stands at a helicopter's tail
        }
        if (seen.X is < 0 or > 1) seen.Y = Street;                     // or it would hang in the sky beside him
        bool isSeen = seen is { X: > 0 and < 1, Y: > 0 and < 1 };
        bool isOneOfSeveral = riding.Ride.Offer.IsOneOfSeveral;
        bool isBelowHim = riding.Player.Transform.Position.Y > vehicle.Transform.Position.Y + OnRoof;
        words.IsShown = HabitOf(vehicle).IsNew || !isSeen || isBelowHim || isOneOfSeveral;          // a bare key over an empty road means nothing
        if (isOneOfSeveral) words.Write($"Get {vehicle.WayIn}");
        else words.Value = vehicle.HasSaddle ? "Get on" : "Get in";
        var size = Screen.Size;
        var place = Vector2.Clamp(new Vector2(seen.X, seen.Y) * size, new(Aside, Below), size - new Vector2(Aside, Above));
        place = UIMarkManager.Instance.Below(place, new Vector2(word.Rect.Width, word.Rect.Height) / 2);
        word.Position = room.Clear(place, word.Rect.Width / 2 + Gap);
        word.Alpha = 1;
    }
}
