using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>How one drives: what steers, who shifts, in which units, from how far away one looks.</summary>
public sealed class DrivingPage : Column
{
    public DrivingPage(MainGarageManager garage)
    {
        Pick keys = new("Keys", garage.ActivateArrowsController), wheel = new("Wheel", garage.ActivateSteeringController),
            tilt = new("Mouse", garage.ActivateTiltController), byItself = new("Automatic", garage.AutomaticShiftingButton),
            byHand = new("By hand", garage.ManualShiftingButton), km = new("km/h", garage.UseKM), miles = new("mph", garage.UseMile);
        (garage.buttoncontrolbutton, garage.tiltbuttoncontrol, garage.steeringcontrolbutton) = (keys, tilt, wheel);
        (garage.selectedcontrolbutton, garage.Unselectedcontrolbutton) = (Pick.Chosen, Pick.Others);
        (garage.autobutton, garage.manualbutton, garage.selectedautobutton,
            garage.Unselectedautobutton) = (byItself, byHand, Pick.Chosen, Pick.Others);
        (garage.kmButton, garage.mileButton, garage.selectedunitbutton) = (km, miles, Skin.Chosen);
        garage.cameraViewDistanceSlider = new Slider(0, 1, 0.26f, _ => garage.SetCameraViewDistance());
        garage.tiltSensitivitySlider = new Slider(0, 1, 0.5f, _ => garage.SetTiltSensitivity());
        Add(new LivePicture().Growing(), new Space(28));
        Add(new SettingLine("Steering", new PickRow(keys, wheel, tilt)), new SettingLine("Gears", new PickRow(byItself, byHand)));
        Add(new SettingLine("Speed in", new PickRow(km, miles)));
        Add(SettingLine.Sliding("Camera distance", garage.cameraViewDistanceSlider, share => $"{Distance(garage, share):0.0} m"));
        Add(SettingLine.Sliding("Mouse steers", garage.tiltSensitivitySlider, static share => $"{share * 100:0} %"));
    }

    /// <summary>As the camera on the road works it out for this car.</summary>
    static float Distance(MainGarageManager garage, float share) => garage.scp.stockCarViewDistance * (share * 0.75f + 1);
}
