using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>Nothing but the car, and the camera in the player's hand.</summary>
public sealed class FreeLook(MainGarageManager garage) : GarageSection(garage)
{
    public Element lookMenuParent = null!, cameraAroundButton = null!, mainButtonsPivot = null!, mainButtonsParent = null!;

    const float Away = -300, AwayIn = 0.5f;             // units and seconds by which all other buttons make room

    public void LookButton() => Garage.Show(GaragePage.LookCar);
    public void LeaveLook() => Garage.roster.OpenCars();

    /// <summary>Whichever way one leaves that page, all buttons come back.</summary>
    internal void Follow(bool isFree)
    {
        if (lookMenuParent.IsShown == isFree) return;
        lookMenuParent.IsShown = cameraAroundButton.IsShown = isFree;
        Garage.bar.SetActiveAllButtons(!isFree);
        mainButtonsPivot.Rise(isFree ? Away : 0, AwayIn);
        var fade = mainButtonsParent.Object.Get<ElementTween>();
        (fade.From, fade.To) = isFree ? (1, 0) : (0, 1);
        mainButtonsParent.IsTouchable = !isFree;
        Tweeners.AlphaTweener(mainButtonsParent);
        var place = isFree ? new(0, 0.1f, -4.5f) : Rig.camAnimStartPosition;
        Rig.cameraAnimPivot.Move(place.X, place.Y, place.Z, isLocal: true);
        if (isFree) Rig.cameraCenter.Move(x: 0, z: 0);                  // one walks around the car, not around a place beside it
    }
}
