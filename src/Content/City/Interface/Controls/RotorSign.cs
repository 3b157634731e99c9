using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>
/// Says why a helicopter doesn't lift yet, since its rotor takes some seconds, or doesn't fly on. While he waits he reads how it flies and shoots.
/// </summary>
sealed class RotorSign : Row
{
    readonly Bar speed = new Bar(Palette.Amber, 0).Wide(110);
    readonly Text words = new("", TextStyle.Strong);
    readonly Row flight = new(10) { new KeyCap(Key.Space), new KeyCap(Key.LeftControl), new Text("Up and down", TextStyle.Strong) };
    readonly Row turn = new(10);
    readonly Row guns = new(10) { new KeyCap(Key.MouseLeft), new Text("Gun", TextStyle.Strong), new KeyCap(Key.MouseRight), new Text("Rockets", TextStyle.Strong) };

    public RotorSign() : base(14)
    {
        this.On(Skin.Glass).Padded(24, 0).High(56);
        Add(new Icon("helicopter", 30, Palette.Amber), words, speed, flight, turn, guns);
        NamedCap mouse = new("Mouse"), stick = new("Right stick", isOfPad: true);
        turn.Add(mouse, stick, new Text("Turn", TextStyle.Strong));
        Add(new OfBoard(mouse) { OfPad = [stick] });
    }

    protected override void Frame()
    {
        var helicopter = PlayerInteractionsManager.Instance?.LastDrivableVehicle as DrivableHelicopter;
        if (helicopter?.controller is not HelicopterController pilot || helicopter.GetVehicleStatus().IsBurning)         // it won't fly any more
        {
            Alpha = 0;
            return;
        }
        speed.Share = helicopter.CurrentBladesRotateSpeed / pilot.AvaibleToFlyBladesRotateSpeed;
        speed.IsShown = speed.Share < 1;
        flight.IsShown = turn.IsShown = pilot.IsGrounded;
        guns.IsShown = pilot.IsGrounded && helicopter.GunController != null;
        words.Value = pilot.IsBlownBack ? "The wind turns you back to the bay" : speed.IsShown ? "The rotor spins up" : "Ready to lift off";
        Alpha = speed.IsShown || pilot.IsGrounded || pilot.IsBlownBack ? 1 : 0;
    }
}
