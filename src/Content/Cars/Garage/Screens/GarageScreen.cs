using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>
/// The garage itself: words in ink on its pale floor, in white on its wall, and between them the car. Its pages take turns; whoever drags
/// beside their buttons turns the camera.
/// </summary>
public sealed class GarageScreen : Panel
{
    public GarageScreen(MainGarageManager garage, Action runs) : base("Garage")
    {
        this.Hidden();
        (garage.UIroot, Back) = (this, garage.StepBack);
        garage.rig.cameraRotateButton = new() { pivot = garage.rig.cameraRotateAround };
        garage.rig.renderedTextureObject = new Picture("", Fit.Cover).Fill().Hidden();
        var pages = new Element("Pages")
        {
            new Shade(0.5f, 0.2f, 0.75f, 0.42f),
            new StartPage(garage, runs), new CarsPage(garage), new MapsPage(garage), new UpgradePage(garage),
            new CustomisePage(garage), new TopBar(garage), new ElementTween(Motion.Alpha, 0, 1),
        }.Fill();
        var pivot = new Element("Pivot") { pages }.Fill();
        (garage.market.mainMenuParent, garage.look.mainButtonsPivot, garage.look.mainButtonsParent) = (pivot, pivot, pages);
        Add(garage.rig.renderedTextureObject);
        Add(new Element("Look around") { garage.rig.cameraRotateButton }.Fill().Clickable(static () => { }));
        garage.rewards.adLoadingParent = new Row(14)
        {
            new Icon("advert", 28), new Text("Just a moment", TextStyle.Strong),
            new ElementTween(Motion.Alpha, 1, 0, 0.3f) { Delay = 3, HidesAfterwards = true },
        }
            .On(Skin.Glass).In(Palette.Pure).Padded(28, 0).High(60).Top(136).Hidden();
        Add(pivot, new LookPage(garage), garage.rewards.adLoadingParent);
        (garage.rig.cameraRotateAround.b, garage.rig.cameraRotateAround.bi) = (pivot.Object, garage.look.lookMenuParent.Object);
    }
}
