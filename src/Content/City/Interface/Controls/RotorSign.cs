using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Says why a helicopter doesn't lift yet: its rotor takes some seconds.</summary>
sealed class RotorSign : Row
{
    readonly Bar speed = new Bar(Palette.Amber, 0).Wide(150);

    public RotorSign() : base(14)
    {
        this.On(Skin.Glass).Padded(24, 0).High(56);
        Add(new Icon("helicopter", 30, Palette.Amber), new Text("The rotor spins up", TextStyle.Strong), speed);
    }

    protected override void Frame()
    {
        var helicopter = PlayerInteractionsManager.Instance?.LastDrivableVehicle as DrivableHelicopter;
        speed.Share = helicopter?.controller is HelicopterController pilot
            ? helicopter.CurrentBladesRotateSpeed / pilot.AvaibleToFlyBladesRotateSpeed : 1;
        Alpha = speed.Share < 1 ? 1 : 0;
    }
}
