using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>Nothing but the car, and the camera in the player's hand.</summary>
public sealed class FreeLook(MainGarageManager garage) : GarageSection(garage)
{
    public Element lookMenuParent = null!, cameraAroundButton = null!, mainButtonsPivot = null!, mainButtonsParent = null!;

    public void LookButton()
    {
        cameraAroundButton.IsShown = true;
        Garage.Show(GaragePage.LookCar);
        Garage.bar.SetActiveAllButtons(false);
        mainButtonsPivot.Rise(-300, 0.5f);
        FadeMainButtons(from: 1, to: 0);
        Rig.cameraAnimPivot.Move(0, 0.1f, -4.5f, isLocal: true);
        Rig.cameraCenter.Move(x: 0, z: 0);     // one walks around the car, not around a place beside it
    }

    public void LeaveLook()
    {
        Garage.bar.SetActiveAllButtons(true);
        mainButtonsPivot.Rise(0, 0.5f);
        FadeMainButtons(from: 0, to: 1);
        Rig.cameraAnimPivot.Move(Rig.camAnimStartPosition.X, Rig.camAnimStartPosition.Y, Rig.camAnimStartPosition.Z, isLocal: true);
        Garage.roster.OpenCars();
    }

    void FadeMainButtons(float from, float to)
    {
        var fade = mainButtonsParent.Object.Get<ElementTween>();
        (fade.From, fade.To) = (from, to);
        mainButtonsParent.IsTouchable = to > 0;
        Tweeners.AlphaTweener(mainButtonsParent);
    }
}
