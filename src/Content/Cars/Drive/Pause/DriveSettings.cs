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
            new SettingLine("Quality", (menu.Options.graphicsChoice = new Choice(1, menu.Options.SetGraphics, "Low", "Medium", "High")).Growing()),
            new FullScreenLine(),
            new Text("How far you see, and the sun's shadows, change when you next leave the garage.",
                ink: Palette.AsphaltLight) { IsParagraph = true },
        });
        Add("Sound", "sound", new Column(6)
        {
            SettingLine.Sliding("Sound", new Slider(0, 1, 1) { new Game.UI.SoundSliderController { SoundType = SoundManager.SoundType.Sound } }, Percent),
            SettingLine.Sliding("Music", menu.Options.audioVolumeSlider = new Slider(0, 1, 1, _ => menu.Options.SetAudioVolume()), Percent),
        });
        Add("Controls", "controls", new KeysPage(DrivingControls.Keys, KeysPage.Always));
    }

    static Column Driving(MenuController menu) => new(6)
    {
        new LivePicture().Growing(), new Space(18),
        new SettingLine("Steering", (menu.Controls.controllerChoice = new Choice(0, way => Steer(menu, way), "Keys", "Wheel", "Mouse")).Growing()),
        new SettingLine("Gears", (menu.Controls.shiftingChoice = new Choice(0, way => ChangeGears(menu, way), "Automatic", "By hand")).Growing()),
        new LineOfChoice(menu.Controls.controllerChoice)
        {
            SettingLine.Sliding("Keys turn the wheel", menu.Controls.arrowSensitivitySlider = new Slider(0, 1, 0.5f, _ => menu.Controls.SetArrowSensitivity()), Percent),
            SettingLine.Sliding("Wheel on the screen",
                menu.Controls.steeringWheelSensitivitySlider = new Slider(0, 1, 0.5f, _ => menu.Controls.SetSteeringWheelSensitivity()), Percent),
            SettingLine.Sliding("Mouse steers", menu.Controls.tiltSensitivitySlider = new Slider(0, 1, 0.5f, _ => menu.Controls.SetTiltSensitivity()), Percent),
        },
        new SettingLine("Speed in", (menu.Options.unitChoice = new Choice(0, unit => Use(menu, unit), "km/h", "mph")).Growing()),
        SettingLine.Sliding("Camera distance", menu.Options.cameraViewDistanceSlider = new Slider(0, 1, 0.26f, _ => menu.Options.SetCameraViewDistance()), Percent),
        SettingLine.Sliding("Size of the display", menu.Options.guiSizeSlider = new Slider(0, 1, 0.6f, _ => menu.Options.SetGuiSizeValue()),
            static at => $"{(at - 0.6f) * 20 + 100:0} %"),
    };

    static Column Help(MenuController menu) => new(6)
    {
        new SettingLine("Brakes don't lock", menu.Controls.absOnObject = new Toggle(true, _ => menu.Controls.AbsButton())),
        new SettingLine("Stays on the road", menu.Controls.espOnObject = new Toggle(true, _ => menu.Controls.EspButton())),
        new SettingLine("Drifts by itself", menu.Controls.driftOnObject = new Toggle(false, _ => menu.Controls.DriftGripButton())),
        new Space(40), new Text("Today this car has come", TextStyle.SmallHeading), new Space(14),
        new Row(60)
        {
            Distance("on the road", out menu.Options.pauseDriveLabel),
            Distance("sideways", out menu.Options.pauseDriftLabel), Distance("in the air", out menu.Options.pauseJumpLabel),
        },
    };

    static void Steer(MenuController menu, int way)
        => ((Action[])[menu.Controls.ActivateArrowsController, menu.Controls.ActivateSteeringController, menu.Controls.ActivateTiltController])[way]();

    static void ChangeGears(MenuController menu, int way)
    {
        if (way == 0) menu.Controls.AutomaticShiftingButton();
        else menu.Controls.ManualShiftingButton();
    }

    static void Use(MenuController menu, int unit)
    {
        if (unit == 0) menu.Options.UseKM();
        else menu.Options.UseMile();
    }

    static Column Distance(string words, out Text figure)
    {
        figure = new Text("0.00", TextStyle.Heading);
        return new Column { figure, new Text(words, TextStyle.Small, Palette.AsphaltLight) };
    }

    static string Percent(float share) => $"{share * 100:0} %";
}
