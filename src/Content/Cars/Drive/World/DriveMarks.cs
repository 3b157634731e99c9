using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>What lies on the map of a drive: the car in its middle, the player's own mark, shops. Events bring their marks.</summary>
static class DriveMarks
{
    /// <summary>Icon, words and colour of each kind of event.</summary>
    public static readonly Dictionary<string, (string Icon, string Words, Colour Colour)> Events = new()
    {
        [EventTypes.TimeTrial] = ("timer", "Time trial", Palette.Sea), [EventTypes.Parkour] = ("ramp", "Parkour", Palette.Plum),
        [EventTypes.StreetShow] = ("crate", "Street-X: smash boxes", Palette.Orange), [EventTypes.DriftExtreme] = ("drift", "Drift", Palette.Teal),
        [EventTypes.SpeedCamera] = ("speed_camera", "Speed camera", Palette.Charcoal),
    };

    public static MarkForMiniMap Of(string eventType)
    {
        var (icon, _, colour) = Events[eventType];
        return new() { IconImage = icon, Color = colour, SortLayer = eventType == EventTypes.SpeedCamera ? 0 : 1 };
    }

    /// <summary>One that tells on the map what there is to win.</summary>
    public static MarkForMiniMap Of(string eventType, ChallengeMapInfoButton button)
    {
        var (icon, _, colour) = Events[eventType];
        return new ToldMark(button.OnClick) { IconImage = icon, Color = colour, SortLayer = 1 };
    }

    /// <param name="unknown">Bounds of a place of which there is no map yet.</param>
    public static SceneObject Build(float[]? unknown)
    {
        var (own, player) = (
            new SceneObject("User mark")
            {
                new MarkForMiniMap { IconImage = "waypoint", ArrowImage = "waypoint", Color = Palette.Red, SortLayer = 2, highLight = true },
            },
            new SceneObject("Player mark") { new MarkForMiniMap { IconImage = "car", SortLayer = 3 } });
        var map = new SceneObject("MiniMap") { new MiniMap { UserMark = own, PlayerMark = player }, new FollowsCar() };
        if (unknown != null) map.Add(new SeenFromAbove(unknown));
        return new("Map") { map, own, player };
    }
}
