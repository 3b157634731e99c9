/*
 * Lays out the five pages of the settings and, in the same breath, connects them: each control
 * made here is stored in a field of the DriveControls, DriveOptions or Steering it belongs to, and
 * its callback calls a method of that same object. Most sliders' callbacks pass no value on, so
 * those fields are how the called methods can get at it. The static methods each build one page or
 * line, or turn the index of a choice into the call that belongs to it.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>All that the player may set while he drives.</summary>
sealed class DriveSettings : Book
{
    public DriveSettings(DriveControls controls, DriveOptions options, Action close) : base("Settings", close)
    {
        Add("Driving", "steering", Driving(controls, options));
        Add("The car", "car", Help(controls, options));
        Add("Picture", "graphics", Picture(options.graphicsChoice = Quality(options.SetGraphics)));
        Add("Sound", "sound", new SoundPage(options.audioVolumeSlider = new Slider(0, 1, 1, _ => options.SetAudioVolume())));
        Add("Controls", "controls", new KeysPage(DrivingControls.Keys, KeysPage.Always));
    }

    /// <summary>
    /// The callback gets the index of the word: 0 for "Low", 1 for "Medium", 2 for "High". Another
    /// order here would change what SetGraphics is asked for.
    /// </summary>
    public static Choice Quality(Action<int> chosen) => new(1, chosen, "Low", "Medium", "High");

    public static Column Picture(Choice quality) => new(6)
    {
        new LivePicture().Growing(), new Space(28), new SettingLine("Quality", quality.Growing()), new FullScreenLine(),
        new Text("How far you see, and the sun's shadows, change when you next leave the garage.", ink: Palette.AsphaltLight) { IsParagraph = true },
    };

    static Column Driving(DriveControls controls, DriveOptions options)
    {
        // Made ahead of the page because both are needed twice: as lines of it and by OfBoard at
        // its end.
        var (steering, pace) = SteeringLines(controls.Steering);
        // The display's size is told as (at - 0.6) * 20 + 100: 88 % at the left end, 100 % at 0.6,
        // where the slider is made to stand, and 108 % at the right. This is only the label;
        // SetGuiSizeValue does the sizing, so the two have to be changed together.
        return new(6)
        {
            new LivePicture().Growing(), new Space(18), steering,
            new SettingLine("Gears", (controls.shiftingChoice = new Choice(0, way => ChangeGears(controls, way), "Automatic", "By hand")).Growing()),
            pace,
            new SettingLine("Speed in", (options.unitChoice = new Choice(0, unit => Use(options, unit), "km/h", "mph")).Growing()),
            SettingLine.Sliding("Camera distance",
                options.cameraViewDistanceSlider = new Slider(0, 1, 0.26f, _ => options.SetCameraViewDistance()), static share => $"{DrivingPage.Distance(TheManager.stockCarViewDistance, share):0.0} m"),
            SettingLine.Sliding("Size of the display", options.guiSizeSlider = new Slider(0, 1, 0.6f, _ => options.SetGuiSizeValue()),
                static at => $"{(at - 0.6f) * 20 + 100:0} %"),
            new OfBoard(steering, pace),
        };
    }

    /// <summary>What steers, and how far it turns the wheel.</summary>
    public static (SettingLine Way, LineOfChoice Pace) SteeringLines(Steering steering)
    {
        // The words, the three sliders below and the array in Steer share one order: keys, wheel,
        // mouse. Whoever adds or moves a way to steer has to do so in all three places. The mouse
        // goes by the fields and methods named tilt.
        var way = steering.controllerChoice = new Choice(0, way => Steer(steering, way), "Keys", "Wheel", "Mouse");
        return (new("Steering", way.Growing()), new LineOfChoice(way)
        {
            SettingLine.Sliding("Keys turn the wheel",
                steering.arrowSensitivitySlider = new Slider(0, 1, 0.5f, _ => steering.SetArrowSensitivity()), Percent),
            SettingLine.Sliding("Wheel on the screen",
                steering.steeringWheelSensitivitySlider = new Slider(0, 1, 0.5f, _ => steering.SetSteeringWheelSensitivity()), Percent),
            SettingLine.Sliding("Mouse steers", steering.tiltSensitivitySlider = new Slider(0, 1, 0.5f, _ => steering.SetTiltSensitivity()), Percent),
        });
    }

    /// <summary>
    /// The toggles pass on no state, only the call. The three figures at the bottom come back
    /// through out parameters, straight into the labels of options.
    /// </summary>
    static Column Help(DriveControls controls, DriveOptions options) => new(6)
    {
        new SettingLine("Brakes don't lock", controls.absOnObject = new Toggle(true, _ => controls.AbsButton())),
        new SettingLine("Stays on the road", controls.espOnObject = new Toggle(true, _ => controls.EspButton())),
        new SettingLine("Drifts by itself", controls.driftOnObject = new Toggle(false, _ => controls.DriftGripButton())),
        new Space(40), new Text("Today this car has come", TextStyle.SmallHeading), new Space(14),
        new Row(60)
        {
            Distance(options, "on the road", out options.pauseDriveLabel),
            Distance(options, "sideways", out options.pauseDriftLabel), Distance(options, "in the air", out options.pauseJumpLabel),
        },
    };

    /// <summary>
    /// Picks the method by the index of the choice: 0 arrows, 1 wheel, 2 tilt. Any other index
    /// throws.
    /// </summary>
    static void Steer(Steering steering, int way)
        => ((Action[])[steering.ActivateArrowsController, steering.ActivateSteeringController, steering.ActivateTiltController])[way]();

    static void ChangeGears(DriveControls controls, int way)
    {
        if (way == 0) controls.AutomaticShiftingButton();
        else controls.ManualShiftingButton();
    }

    static void Use(DriveOptions options, int unit)
    {
        if (unit == 0) options.UseKM();
        else options.UseMile();
    }

    /// <summary>
    /// Makes a figure with its unit and the words below, and gives the figure to the caller, who
    /// keeps it to write to.
    /// </summary>
    static Column Distance(DriveOptions options, string words, out Text figure)
    {
        var unit = new Text("", TextStyle.Strong);
        // Puts a new collection in place of the old one, with this unit at its end, so KMLabels
        // must not be null before. The three calls from Help leave three more labels there.
        options.KMLabels = [.. options.KMLabels, unit];
        figure = new Text("0.00", TextStyle.Heading);
        return new Column { new Row(8) { figure, unit }, new Text(words, TextStyle.Small, Palette.AsphaltLight) };
    }

    /// <summary>
    /// Rounds to whole per cent: 0.256 becomes "26 %".
    /// </summary>
    static string Percent(float share) => $"{share * 100:0} %";
}
