using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Nothing but the car. Whoever has seen enough goes back.</summary>
public sealed class LookPage : Element
{
    Element? stoodOn;                       // before the buttons made room

    public LookPage(MainGarageManager garage) : base("Look")
    {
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

    static Row Deed(Key key, string words) => new(14) { new Space(14), new KeyCap(key), new Text(words, TextStyle.Strong) };

    /// <summary>Or keys would stay on the way back in the corner, and walk along the bar instead of from car to car.</summary>
    protected override void Disabled() => Screen.FocusOn(stoodOn, Screen.UsesKeys);
}
