using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>
/// Says why a helicopter doesn't lift yet, since its rotor takes some seconds, or doesn't fly on. While he waits he reads how it flies.
/// </summary>
sealed class RotorSign : Column
{
    readonly Bar speed = new Bar(Palette.Amber, 0).Wide(110);
    readonly Text words = new("", TextStyle.Strong);
    readonly Row flight;

    public RotorSign() : base(12)
    {
        const float between = 18;                           // units, or a key would seem to belong to the word before it
        Aside = 0.5f;
        this.On(Skin.Glass).Padded(28, 16);
        NamedCap mouse = new("Mouse"), stick = new("Right stick", isOfPad: true);
        flight = new(10)
        {
            new KeyCap(Key.Space), new Text("Up", TextStyle.Strong), new Space(between), new KeyCap(Key.LeftControl), new Text("Down", TextStyle.Strong),
            new Space(between), mouse, stick, new Text("Turn", TextStyle.Strong), new OfBoard(mouse) { OfPad = [stick] },
        };
        Add(new Row(14) { new Icon("helicopter", 30, Palette.Amber), words, speed }, flight);
    }

    protected override void Frame()
    {
        var helicopter = PlayerInteractionsManager.Instance?.LastDrivableVehicle as DrivableHelicopter;
        bool flies = helicopter is { DeepInWater: false } && !helicopter.GetVehicleStatus().IsBurning;
        if (!flies || helicopter!.controller is not HelicopterController pilot)
        {
            Alpha = 0;
            return;
        }
        speed.Share = helicopter.CurrentBladesRotateSpeed / pilot.AvaibleToFlyBladesRotateSpeed;
        speed.IsShown = speed.Share < 1 && !pilot.IsDrowned;
        flight.IsShown = pilot.IsGrounded && !pilot.IsDrowned;
        words.Value = pilot.IsDrowned ? "Wet feet: it won't fly again" : pilot.IsBlownBack ? "The wind turns you back to the bay"
            : speed.IsShown ? "The rotor spins up" : "Ready to lift off";
        Alpha = speed.IsShown || pilot.IsGrounded || pilot.IsBlownBack || pilot.IsDrowned ? 1 : 0;
    }
}
