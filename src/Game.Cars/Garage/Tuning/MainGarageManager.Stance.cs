/*
 * Opens the stance screen: it takes the shown car's stock properties, hands its present camber and
 * height to tuningStanceSetter, and begins with the car marked as having what is shown.
 */
using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>How low a car stands, and how far its wheels lean in.</summary>
public sealed partial class MainGarageManager
{
    public Element tuningStanceParent = null!;
    public TuningStanceSetter tuningStanceSetter = null!;

    public void OpenTuningStance()
    {
        OpenScreen("TuningStance", "TUNING STANCE", "Parts", "INSTALL");
        scp = cars[currentCarNumber].Get<StockCarProperties>();
        LookAt(new(-140, -4.5f, 0.2f, 0, 5));
        // Steering goes to zero before the setter shows the lean.
        TheManager.kerv_controller.steerInput = 0;
        tuningStanceSetter.Show(TheManager.Stance.Camber, TheManager.Stance.Height);
        tuningStanceParent.IsShown = true;
        SetPrice(TheManager.partPrice(300));
        ShowAsOwned(installedSprite);
    }
}
