using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Pressed, it opens the page with all that the hero carries; held, the wheel.</summary>
sealed class WeaponsKey : Element
{
    const double Held = 0.18;               // seconds

    readonly WeaponWheel wheel;
    Pointer? finger;
    double since;

    public WeaponsKey(WeaponWheel wheel, Action page) : base("AllWeapons")
    {
        this.wheel = wheel;
        bool wasHeld = false;
        Add(new TaughtKey(Key.Tab, 26));
        this.Clickable(() => { if (!wasHeld) page(); }, Key.Tab);
        Pressed = pointer => (finger, since) = (pointer, Clock.RealTime);
        Released = _ =>
        {
            (finger, wasHeld) = (null, wheel.IsShown);
            if (!wasHeld) return;
            wheel.IsShown = false;
            World.Input.HasPointed = World.Input.LookStick != Vector2.Zero;         // he lets go of the key first, and the view would turn
            if (IsActive) wheel.Take();
        };
    }

    protected override void Frame()
    {
        if (finger == null) return;
        var stick = World.Input.LookStick != Vector2.Zero ? World.Input.LookStick : World.Input.Stick;
        if (wheel.IsShown && stick != Vector2.Zero) wheel.Lean(stick);
        else if (wheel.IsShown) wheel.Point(finger.Id > Pointer.Mouse ? finger.Change : World.Input.MouseWay);
        else wheel.IsShown = Clock.RealTime > since + Held;
    }
}
