using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Nothing but the car. Whoever has seen enough goes back.</summary>
public sealed class LookPage : Element
{
    public LookPage(MainGarageManager garage) : base("Look")
    {
        this.Fill().Hidden();
        garage.look.lookMenuParent = this;
        garage.look.cameraAroundButton = new Row(14) { new Icon("reset", 28), new Text("Drag to walk around", TextStyle.Strong) }
            .On(Skin.Glass).In(Palette.Pure).Padded(28, 0).High(60).Bottom(56);
        Add(Button.Round("back", garage.StepBack).TopLeft(56, 48), garage.look.cameraAroundButton);
        Add(WalkButton.Build(garage, -1).Left(56), WalkButton.Build(garage, 1).Right(56));
    }
}
