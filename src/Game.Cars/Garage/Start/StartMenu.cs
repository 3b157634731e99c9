using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>The first page, and the choice between the car game and the open city.</summary>
public sealed class StartMenu(MainGarageManager garage) : GarageSection(garage)
{
    public Element firstMenuParent = null!, driveParent = null!;
    public Element stuntbutton = null!, openworldbutton = null!;
    public Skin?[] selectedsprite = [], Unslselectedsprite = [];       // of the first and the second of them

    public const float SecondPress = 0.5f;            // seconds

    double askedAt = double.NegativeInfinity;

    /// <summary>Whoever presses twice has answered the first question only.</summary>
    public bool HasJustAsked => World.Clock.RealTime < askedAt + SecondPress;

    internal void Begin()
    {
        if (Saved.Int(SavedKeys.Mode) == 0)
        {
            Saved.Set(SavedKeys.Mode, 1);
            Saved.Set(SavedKeys.ModeSelect, GarageGate.CarGame);
        }
        ShowMode();
    }

    static string Mode => Saved.Text(SavedKeys.ModeSelect);

    public void selectmode(string mode)
    {
        Saved.Set(SavedKeys.ModeSelect, mode);
        ShowMode();
    }

    void ShowMode()
    {
        bool drives = Mode == GarageGate.CarGame;
        stuntbutton.Skin = drives ? selectedsprite[0] : Unslselectedsprite[0];
        openworldbutton.Skin = drives ? Unslselectedsprite[1] : selectedsprite[1];
    }

    /// <summary>Into the city, or on to the choice of cars.</summary>
    public void next()
    {
        if (Mode == GarageGate.OpenCity) Garage.gate.FreeModeButton(Mode);
        else Garage.Show(GaragePage.Cars);
    }

    /// <summary>The player's own car on its stand.</summary>
    public void OpenFirstMenu()
    {
        Garage.Show(GaragePage.Start);
        Rig.cameraCenter.Turn(y: -140, z: 0);
        Rig.cameraCenter.Move(Rig.startedCameraCenterPos.X, Rig.startedCameraCenterPos.Y, Rig.startedCameraCenterPos.Z);
        Rig.RestOrbit();
        Cars.ShowCurrentCar();
    }

    public void SelectCarButton()
    {
        Cars.TakeShownCar();
        OpenFirstMenu();
    }

    public void DriveButton()
    {
        Cars.TakeShownCar();
        askedAt = World.Clock.RealTime;
        Garage.Show(GaragePage.Drive);
        Rig.cameraCenter.Turn(y: 40, z: 0);
        Rig.cameraCenter.Move(x: 0, y: Rig.startedCameraCenterPos.Y, z: 0.1f);
        Rig.RestOrbit();
    }
}
