using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Says how a helicopter is started, why it doesn't lift yet, since its rotor takes some seconds, or doesn't fly on.</summary>
sealed class RotorSign : Row
{
    readonly Bar speed = new Bar(Palette.Amber, 0).Wide(150);
    readonly Text words = new("", TextStyle.Strong);
    readonly KeyCap lift = new(Key.Space);

    public RotorSign() : base(14)
    {
        this.On(Skin.Glass).Padded(24, 0).High(56);
        Add(new Icon("helicopter", 30, Palette.Amber), words, speed, lift);
    }

    protected override void Frame()
    {
        var helicopter = PlayerInteractionsManager.Instance?.LastDrivableVehicle as DrivableHelicopter;
        if (helicopter?.controller is not HelicopterController pilot)
        {
            Alpha = 0;
            return;
        }
        speed.Share = helicopter.CurrentBladesRotateSpeed / pilot.AvaibleToFlyBladesRotateSpeed;
        speed.IsShown = speed.Share < 1;
        lift.IsShown = pilot.IsGrounded;
        words.Value = pilot.IsBlownBack ? "The wind turns you back to the bay" : speed.IsShown ? "The rotor spins up. Then hold to lift off" : "Hold to lift off";
        Alpha = speed.IsShown || pilot.IsGrounded || pilot.IsBlownBack ? 1 : 0;
    }
}
