using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>Nobody begins it: one passes by, fast enough or not.</summary>
static class SpeedCamera
{
    public static readonly EventKind Kind = new(EventTypes.SpeedCamera, "Speed camera", "SPEED CAMERA")
    {
        MapIcon = "speed_camera", Marker = "marker_speed_camera", Colour = Palette.Charcoal,
    };
}
