using Game.Character.Utils;
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>
/// Sticks and buttons for the hero and for everything that he drives, one panel at a time. Keys and mouse work through them, too: what
/// isn't shown can't be done.
/// </summary>
public sealed class TouchControls : Element
{
    /// <summary>What the hero can enter, for the place of all hints.</summary>
    public Element Ways { get; }

    public TouchControls() : base("Controls")
    {
        var car = new CarPanel();
        var hero = new HeroPanel(car.GetOutButton);
        Ways = hero.Ways;
        this.Fill().In(Palette.Pure);
        Add(new Shade(0.34f, 0.24f, 0, 0), new Shade(0, 0, 0.3f, 0.2f).ForFingers());
        Add(hero, car, new BikePanel("Motorcycle", ControlsType.Moto), new BikePanel("Bicycle", ControlsType.Bike));
        Add(new TankPanel(), new HelicopterPanel(), new MechPanel());
        Add(new MenuPanelManager { FirstOpen = hero.Object.Get<PanelAnimator>() });
        Add(new ControlsPanelManager());
        Add(new CursorLocking { LockCursor = true });
        Add(new PadKeys(CityPad.Layout));
    }
}
