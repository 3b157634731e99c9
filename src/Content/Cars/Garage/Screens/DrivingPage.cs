/*
 * Builds the lines for steering, gears, units, camera distance and mouse steering, and hands their
 * controls over to the settings object. Clicks and slides go straight to methods of that object,
 * so the page keeps no choice of its own. The picks are made first, then stored in the settings'
 * fields together with the looks for chosen and not chosen, and laid out last.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>How one drives: what steers, who shifts, in which units, from how far away one looks.</summary>
public sealed class DrivingPage : Column
{
    public DrivingPage(MainGarageManager garage)
    {
        var settings = garage.settings;
        Pick keys = new("Keys", settings.ActivateArrowsController), wheel = new("Wheel", settings.ActivateSteeringController),
            tilt = new("Mouse", settings.ActivateTiltController), byItself = new("Automatic", settings.AutomaticShiftingButton),
            byHand = new("By hand", settings.ManualShiftingButton), km = new("km/h", settings.UseKM), miles = new("mph", settings.UseMile);
        (settings.buttoncontrolbutton, settings.tiltbuttoncontrol, settings.steeringcontrolbutton) = (keys, tilt, wheel);
        (settings.selectedcontrolbutton, settings.Unselectedcontrolbutton) = (Pick.Chosen, Pick.Others);
        (settings.autobutton, settings.manualbutton, settings.selectedautobutton,
            settings.Unselectedautobutton) = (byItself, byHand, Pick.Chosen, Pick.Others);
        (settings.kmButton, settings.mileButton, settings.selectedunitbutton) = (km, miles, Skin.Chosen);
        settings.cameraViewDistanceSlider = new Slider(0, 1, 0.26f, _ => settings.SetCameraViewDistance());
        settings.tiltSensitivitySlider = new Slider(0, 1, 0.5f, _ => settings.SetTiltSensitivity());
        Add(new LivePicture().Growing(), new Space(28));
        var steering = new SettingLine("Steering", new PickRow(keys, wheel, tilt));
        var mouse = SettingLine.Sliding("Mouse steers", settings.tiltSensitivitySlider, static share => $"{share * 100:0} %");
        Add(steering, new SettingLine("Gears", new PickRow(byItself, byHand)));
        Add(new SettingLine("Speed in", new PickRow(km, miles)));
        // The car is looked up whenever the words are made, not once. A usual distance of 6 and a
        // share of 0.26 give 6 * 1.195, shown as 7.2 m.
        Add(SettingLine.Sliding("Camera distance", settings.cameraViewDistanceSlider, share => $"{Distance(garage.lineUp.scp.stockCarViewDistance, share):0.0} m"));
        Add(mouse);
        Add(new OfBoard(steering, mouse));
    }

    /// <summary>As the camera on the road works it out for this car.</summary>
    public static float Distance(float usual, float share) => usual * (share * 0.75f + 1);
}
