/*
 * Keeps the player's choice of units, steering, gears, graphics, volume, view distance and tilt,
 * and shows it on the settings panel. Buttons and sliders call the public methods, which store a
 * choice and in most cases apply it at once. ShowSettings sends the stored unit, steering and
 * gears through the same methods as the buttons, so that buttons and game agree. OpenSettings
 * turns stored numbers back into slider positions, with the setters' formulas reversed: change one
 * side and the other must follow.
 */
using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>Units, steering, gears, the picture and the music. The road reads what is stored here.</summary>
public sealed class CarSettings(MainGarageManager garage) : GarageSection(garage)
{
    public Element settingsParent = null!;
    public Element kmButton = null!, mileButton = null!;
    public Colour activeButtonColor = Palette.Black, deactiveButtonColor = Palette.AsphaltLight;
    public Skin? selectedunitbutton;
    public Text[] KMLabels = [], KMHLabels = [];

    // A look for each state of a button; its place in the list is that of the button.
    public Element buttoncontrolbutton = null!, tiltbuttoncontrol = null!, steeringcontrolbutton = null!, autobutton = null!, manualbutton = null!;
    public Element lowGraphicsButton = null!, mediumGraphicsButton = null!, highGraphicsButton = null!;
    public Skin?[] selectedcontrolbutton = [], Unselectedcontrolbutton = [], selectedautobutton = [], Unselectedautobutton = [],
        lowgraphicsselected = [], lowgraphicsUnselected = [],
        Mediamhgraphicsselected = [], MediamhgraphicsUnselected = [], highgraphicsselected = [], highgraphicUnsselected = [];

    public Slider audioVolumeSlider = null!, cameraViewDistanceSlider = null!, tiltSensitivitySlider = null!;
    public SoundSource musicAudioSource => Garage.music.backgroundMusicSource;

    /// <summary>
    /// Applied when a distance is shown, while the stored one stays as it is: a stored drive of 100
    /// reads 62 in miles.
    /// </summary>
    public float mileMultiplier = 1;                    // 1 for kilometres

    const float Mile = 0.621371f;                       // of them in a kilometre
    const float NearestView = 0.87f;                    // times a car's own distance, at the beginning of the slider

    /// <summary>
    /// Only stores the values; buttons and labels follow when ShowSettings runs.
    /// </summary>
    public void SetFirstTimeSettings()
    {
        Saved.Set(SavedKeys.CurrentGraphicsLevel, 1);
        Saved.Set(SavedKeys.DistanceUnit, "KM");
        Saved.Set(SavedKeys.AudioVolume, 1f);
        Saved.Set(SavedKeys.CarViewDistanceMultiplier, 1f);
    }

    /// <summary>What is stored shows on the buttons and holds at once.</summary>
    internal void ShowSettings()
    {
        // Whatever isn't the word for miles, a missing unit included, ends as kilometres and is
        // stored as such.
        if (Saved.Text(SavedKeys.DistanceUnit) == DriveOptions.Miles) UseMile();
        else UseKM();
        switch (Saved.Int(SavedKeys.CurrentControllerType))
        {
            case 1: ActivateSteeringController(); break;
            case 2: ActivateTiltController(); break;
            // An unknown type ends as arrows, and Steer stores that 0 over it.
            default: ActivateArrowsController(); break;
        }
        // The clamp serves the button lists alone: a level of 5 would light the high button and
        // stay 5. ShowGraphics is used rather than Draw, so that opening the garage doesn't count
        // as a choice.
        ShowGraphics(Math.Clamp(TheManager.currentGraphicsLevel, 0, 2));
        ApplyQuality();
        Shift(isManual: TheManager.currentGearShiftingType == 1);
    }

    // ---- units ---------------------------------------------------------------------------------------------------------

    public void UseKM() => Use(1, "KM", "KM", "KMH");
    public void UseMile() => Use(Mile, "Mile", "MI", "MPH");

    /// <summary>
    /// The stored word and the shown ones differ: miles are stored as "Mile" but shown as "MI" and
    /// "MPH". ShowSettings compares the stored one, so it can't be changed for looks.
    /// </summary>
    void Use(float multiplier, string stored, string distance, string speed)
    {
        // Set first, because the total drive below is worked out with it.
        mileMultiplier = multiplier;
        // The exact comparison holds because UseKM passes a plain 1.
        bool isMetric = multiplier == 1;
        (kmButton.Ink, mileButton.Ink) = isMetric ? (activeButtonColor, deactiveButtonColor) : (deactiveButtonColor, activeButtonColor);
        (kmButton.Skin, mileButton.Skin) = (isMetric ? selectedunitbutton : null, isMetric ? null : selectedunitbutton);
        Saved.Set(SavedKeys.DistanceUnit, stored);
        // Must precede UpdateKMLabels, which copies this text onto the labels.
        TheManager.currentDistanceUnit = distance;
        foreach (var label in KMHLabels) label.Value = speed;
        UpdateKMLabels();
        // The key of the total drive starts with the car's ID, so this waits until a car is on
        // show.
        if (Cars.currentCarID != "") Garage.roster.ShowTotalDrive();
        // Raised last, so that listeners read the new multiplier and unit.
        UnitChanged.Raise();
    }

    public Action? UnitChanged;

    public void UpdateKMLabels()
    {
        foreach (var card in Garage.maps.mapKeepers) Garage.maps.ShowDrift(card);
        foreach (var label in Garage.maps.mapKMLabels) label.Value = TheManager.currentDistanceUnit;
        foreach (var label in KMLabels) label.Value = TheManager.currentDistanceUnit;
    }

    // ---- steering and gears --------------------------------------------------------------------------------------------

    public void ActivateArrowsController() => Steer(0);

    /// <summary>The wheel is turned by a finger, not by the device.</summary>
    public void ActivateSteeringController() => Steer(1);
    public void ActivateTiltController() => Steer(2);

    void Steer(int type)
    {
        Saved.Set(SavedKeys.CurrentControllerType, type);
        // Shared by all cars rather than set on one, and true for tilt alone.
        RoadCar.useAccelerometerForSteering = type == 2;
        // Places in the skin lists follow the buttons, not the stored types: tilt is type 2 but
        // place 1, the wheel is type 1 but place 2.
        buttoncontrolbutton.Skin = (type == 0 ? selectedcontrolbutton : Unselectedcontrolbutton)[0];
        tiltbuttoncontrol.Skin = (type == 2 ? selectedcontrolbutton : Unselectedcontrolbutton)[1];
        steeringcontrolbutton.Skin = (type == 1 ? selectedcontrolbutton : Unselectedcontrolbutton)[2];
    }

    public void ManualShiftingButton() => Shift(isManual: true);
    public void AutomaticShiftingButton() => Shift(isManual: false);

    /// <summary>
    /// Stored as 1 for manual and 0 for automatic, which here are also the buttons' places in the
    /// lists.
    /// </summary>
    void Shift(bool isManual)
    {
        autobutton.Skin = (isManual ? Unselectedautobutton : selectedautobutton)[0];
        manualbutton.Skin = (isManual ? selectedautobutton : Unselectedautobutton)[1];
        Saved.Set(SavedKeys.CurrentGearShiftingType, isManual ? 1 : 0);
    }

    // ---- picture -------------------------------------------------------------------------------------------------------

    public void LowGraphics() => Draw(0);
    public void MediumGraphics() => Draw(1);
    public void HighGraphics() => Draw(2);

    void Draw(int level)
    {
        TheManager.ChooseGraphics(level);
        ShowGraphics(level);
    }

    void ShowGraphics(int level)
    {
        // Each graphics button has its own pair of lists, hence place 0 throughout.
        lowGraphicsButton.Skin = (level == 0 ? lowgraphicsselected : lowgraphicsUnselected)[0];
        mediumGraphicsButton.Skin = (level == 1 ? Mediamhgraphicsselected : MediamhgraphicsUnselected)[0];
        highGraphicsButton.Skin = (level == 2 ? highgraphicsselected : highgraphicUnsselected)[0];
    }

    /// <summary>Until somebody has chosen or measured, the picture stays as the app has opened it.</summary>
    static void ApplyQuality()
    {
        if (BaseProfile.HasKey(nameof(SystemSettingsList.QualityLevel))) QualityManager.ApplyPreset(QualityManager.QualityLevel);
    }

    /// <summary>Soft shade in corners only where the picture may cost something. It changes when the garage opens again.</summary>
    public void SetGraphicsQuality()
    {
        // Levels 0 and 1 lose the shade; level 2 keeps what the camera came with. Nothing here
        // turns it on again.
        if (TheManager.currentGraphicsLevel < 2) Rig.mainCamera.Occlusion = 0;
    }

    // ---- the panel and its sliders -------------------------------------------------------------------------------------

    public void OpenSettings()
    {
        Garage.roster.carsMenuParent.IsShown = false;
        settingsParent.IsShown = true;
        audioVolumeSlider.Show(Saved.Float(SavedKeys.AudioVolume));
        // The reverse of SetCameraViewDistance: a stored 1 gives (1 - 0.87) * 2 = 0.26.
        cameraViewDistanceSlider.Show((Saved.Float(SavedKeys.CarViewDistanceMultiplier) - NearestView) * 2);
        // Stored around zero, so a stored 0 puts the slider at 0.5.
        tiltSensitivitySlider.Show(Saved.Float(SavedKeys.TiltSensitivity) + 0.5f);
    }

    public void SetAudioVolume()
    {
        // Heard at once in the music, while the stored value sets the slider the next time the
        // panel opens.
        musicAudioSource.Volume = audioVolumeSlider.Value;
        Saved.Set(SavedKeys.AudioVolume, audioVolumeSlider.Value);
    }

    /// <summary>
    /// A slider at 0 stores 0.87 and at 1 stores 1.37, as a factor on the car's own view distance.
    /// </summary>
    public void SetCameraViewDistance() => Saved.Set(SavedKeys.CarViewDistanceMultiplier, NearestView + 0.5f * cameraViewDistanceSlider.Value);

    public void SetTiltSensitivity()
    {
        Saved.Set(SavedKeys.TiltSensitivity, tiltSensitivitySlider.Value - 0.5f);
        // The slider at 0.5 stores 0 and gives 0.8; at 1 it gives 1.55, and at 0 it gives 0.05,
        // which still lies above zero, so the steering doesn't reverse.
        AccelerometerInputSetter.sensitivity = 1.5f * Saved.Float(SavedKeys.TiltSensitivity) + 0.8f;
    }
}
