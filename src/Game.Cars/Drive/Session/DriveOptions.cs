using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>The player's own settings. Each is stored at once; some wait for the next drive, since the stage is set for them only once.</summary>
public sealed class DriveOptions : DrivePart
{
    public Slider audioVolumeSlider = null!, cameraViewDistanceSlider = null!, guiSizeSlider = null!;
    public Choice graphicsChoice = null!, unitChoice = null!;

    /// <summary>Corners of the display that grow and shrink together.</summary>
    public Element[] guiScalePivots = [];

    /// <summary>Words that name the unit in which the player counts.</summary>
    public Text[] KMLabels = [], KMHLabels = [];
    public Text pauseDriveLabel = null!, pauseDriftLabel = null!, pauseJumpLabel = null!;

    public const float Mile = 0.621371f;    // of a kilometre

    // What a slider from 0 to 1 means.
    const float NearestView = 0.87f, ViewSpan = 0.5f;
    const float UsualGuiSize = 0.6f, GuiSpan = 0.2f, GuiShare = 0.95f;

    public float mileMultiplier = 1;

    protected override void Created()
    {
        graphicsChoice.Show(Saved.Int(SavedKeys.CurrentGraphicsLevel));
        Drive.musicAudioSource.Volume = Saved.Float(SavedKeys.AudioVolume);
        if (Saved.Text(SavedKeys.DistanceUnit) == Miles) UseMile();
        else UseKM();
        ShowSliders();
    }

    protected override void Started() => SetGuiSizes();

    internal void ShowSliders()
    {
        audioVolumeSlider.Show(Saved.Float(SavedKeys.AudioVolume));
        cameraViewDistanceSlider.Show((Saved.Float(SavedKeys.CarViewDistanceMultiplier) - NearestView) / ViewSpan);
        guiSizeSlider.Show(Saved.Float(SavedKeys.GuiSizeMultiplier) + UsualGuiSize);
    }

    public void SetAudioVolume()
    {
        Drive.musicAudioSource.Volume = audioVolumeSlider.Value;
        Saved.Set(SavedKeys.AudioVolume, audioVolumeSlider.Value);
    }

    /// <summary>The next drive begins with it.</summary>
    public void SetCameraViewDistance() => Saved.Set(SavedKeys.CarViewDistanceMultiplier, cameraViewDistanceSlider.Value * ViewSpan + NearestView);

    public void SetGuiSizeValue()
    {
        Saved.Set(SavedKeys.GuiSizeMultiplier, guiSizeSlider.Value - UsualGuiSize);
        SetGuiSizes();
    }

    public void SetGuiSizes()
    {
        foreach (var corner in guiScalePivots) corner.Scale = (Saved.Float(SavedKeys.GuiSizeMultiplier) * GuiSpan + 1) * GuiShare;
    }

    // ---- picture -------------------------------------------------------------------------------------------------------

    public void LowGraphics() => SetGraphics(0);
    public void MediumGraphics() => SetGraphics(1);
    public void HighGraphics() => SetGraphics(2);

    /// <summary>How far one sees, and the sun's shadows, follow in the next drive.</summary>
    public void SetGraphics(int level)
    {
        TheManager.ChooseGraphics(level);
        graphicsChoice.Show(level);
    }

    // ---- kilometres or miles -------------------------------------------------------------------------------------------

    public const string Kilometres = "KM", Miles = "Mile";

    public void UseKM() => Use(Kilometres, 1, "KPH", "KM");
    public void UseMile() => Use(Miles, Mile, "MPH", "MI");

    void Use(string unit, float multiplier, string speed, string distance)
    {
        (TheManager.currentSpeedUnit, TheManager.currentDistanceUnit) = (speed, distance);
        TheManager.mileMultiplier = mileMultiplier = multiplier;
        Saved.Set(SavedKeys.DistanceUnit, unit);
        unitChoice.Show(unit == Kilometres ? 0 : 1);
        foreach (var label in KMLabels) label.Value = distance;
        foreach (var label in KMHLabels) label.Value = speed;
        ShowWays();
    }

    internal void ShowWays()
    {
        pauseDriveLabel.Write($"{Drive.Totals.driveKM * mileMultiplier:N2}");
        pauseDriftLabel.Write($"{Drive.Totals.driftKM * mileMultiplier:N2}");
        pauseJumpLabel.Write($"{Drive.Totals.jumpKM * mileMultiplier:N2}");
    }
}
