using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Nothing but the car. Whoever has seen enough goes back.</summary>
public sealed class LookPage : Element
{
    const float ByStick = 1.3f;             // units of the orbit in a second

    readonly CameraRotateAroundObject orbit;
    Element? stoodOn;                       // before the buttons made room

    public LookPage(MainGarageManager garage) : base("Look")
    {
        orbit = garage.rig.cameraRotateAround;
        this.Fill().Hidden();
        garage.look.lookMenuParent = this;
        var mouse = new Text("or drag:", TextStyle.Strong);
        garage.look.cameraAroundButton = new Row(14)
        {
            new KeyCap(Key.Left), new KeyCap(Key.Right), mouse, new Text("Walk around", TextStyle.Strong), new OfBoard(mouse),
            Deed(Key.F12, "Photograph").Clickable(static () => GameplayUtils.PerformScreenshot(2), Key.F12), Deed(Key.Escape, "Back").Clickable(garage.StepBack),
        }.On(Skin.Glass).In(Palette.Pure).Padded(28, 0).High(60).Bottom(56);
        Add(Button.Round("back", garage.StepBack).TopLeft(56, 48), garage.look.cameraAroundButton);
        Add(WalkButton.Build(garage, -1).Left(56), WalkButton.Build(garage, 1).Right(56));
    }

    protected override void Enabled() => stoodOn = Screen.Focused;

    protected override void Frame()
    {
        var stick = World.Input.LookStick;
        if (stick == Vector2.Zero) return;
        if (orbit.reset) orbit.Begin(new(orbit.xCurrent, orbit.yCurrent));
        orbit.xCurrent += stick.X * ByStick * Clock.RealFrameTime;
        orbit.yCurrent -= stick.Y * ByStick * Clock.RealFrameTime;
    }

    static Row Deed(Key key, string words) => new(14) { new Space(14), new KeyCap(key), new Text(words, TextStyle.Strong) };

    /// <summary>Or keys would stay on the way back in the corner, and walk along the bar instead of from car to car.</summary>
    protected override void Disabled() => Screen.FocusOn(stoodOn, Screen.UsesKeys);
}
