using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>All that the player may set while he drives.</summary>
sealed class DriveSettings : Book
{
    public DriveSettings(MenuController menu, Action close) : base("Settings", close)
    {
        Add("Driving", "steering", Driving(menu));
        Add("The car", "car", Help(menu));
        Add("Picture", "graphics", new Column(6)
        {
            new LivePicture().Growing(), new Space(28),
            new SettingLine("Quality", (menu.graphicsChoice = new Choice(1, menu.SetGraphics, "Low", "Medium", "High")).Growing()),
            new FullScreenLine(),
            new Text("How far you see, and the sun's shadows, change when you next leave the garage.",
                ink: Palette.AsphaltLight) { IsParagraph = true },
        });
        Add("Sound", "sound", new Column(6)
        {
            SettingLine.Sliding("Sound", new Slider(0, 1, 1) { new Game.UI.SoundSliderController { SoundType = SoundManager.SoundType.Sound } }, Percent),
            SettingLine.Sliding("Music", menu.audioVolumeSlider = new Slider(0, 1, 1, _ => menu.SetAudioVolume()), Percent),
        });
        Add("Controls", "controls", new KeysPage(DrivingControls.Keys, KeysPage.Always));
    }

    static Column Driving(MenuController menu) => new(6)
    {
        new LivePicture().Growing(), new Space(18),
        new SettingLine("Steering", (menu.controllerChoice = new Choice(0, way => Steer(menu, way), "Keys", "Wheel", "Mouse")).Growing()),
        new SettingLine("Gears", (menu.shiftingChoice = new Choice(0, way => ChangeGears(menu, way), "Automatic", "By hand")).Growing()),
        new LineOfChoice(menu.controllerChoice)
        {
            SettingLine.Sliding("Keys turn the wheel", menu.arrowSensitivitySlider = new Slider(0, 1, 0.5f, _ => menu.SetArrowSensitivity()), Percent),
            SettingLine.Sliding("Wheel on the screen",
                menu.steeringWheelSensitivitySlider = new Slider(0, 1, 0.5f, _ => menu.SetSteeringWheelSensitivity()), Percent),
            SettingLine.Sliding("Mouse steers", menu.tiltSensitivitySlider = new Slider(0, 1, 0.5f, _ => menu.SetTiltSensitivity()), Percent),
        },
        new SettingLine("Speed in", (menu.unitChoice = new Choice(0, unit => Use(menu, unit), "km/h", "mph")).Growing()),
        SettingLine.Sliding("Camera distance", menu.cameraViewDistanceSlider = new Slider(0, 1, 0.26f, _ => menu.SetCameraViewDistance()), Percent),
        SettingLine.Sliding("Size of the display", menu.guiSizeSlider = new Slider(0, 1, 0.6f, _ => menu.SetGuiSizeValue()),
            static at => $"{(at - 0.6f) * 20 + 100:0} %"),
    };

    static Column Help(MenuController menu) => new(6)
    {
        new SettingLine("Brakes don't lock", menu.absOnObject = new Toggle(true, _ => menu.AbsButton())),
        new SettingLine("Stays on the road", menu.espOnObject = new Toggle(true, _ => menu.EspButton())),
        new SettingLine("Drifts by itself", menu.driftOnObject = new Toggle(false, _ => menu.DriftGripButton())),
        new Space(40), new Text("Today this car has come", TextStyle.SmallHeading), new Space(14),
        new Row(60)
        {
            Distance("on the road", out menu.pauseDriveLabel),
            Distance("sideways", out menu.pauseDriftLabel), Distance("in the air", out menu.pauseJumpLabel),
        },
    };

    static void Steer(MenuController menu, int way)
        => ((Action[])[menu.ActivateArrowsController, menu.ActivateSteeringController, menu.ActivateTiltController])[way]();

    static void ChangeGears(MenuController menu, int way)
    {
        if (way == 0) menu.AutomaticShiftingButton();
        else menu.ManualShiftingButton();
    }

    static void Use(MenuController menu, int unit)
    {
        if (unit == 0) menu.UseKM();
        else menu.UseMile();
    }

    static Column Distance(string words, out Text figure)
    {
        figure = new Text("0.00", TextStyle.Heading);
        return new Column { figure, new Text(words, TextStyle.Small, Palette.AsphaltLight) };
    }

    static string Percent(float share) => $"{share * 100:0} %";
}
