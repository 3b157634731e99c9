using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>What lies on the map of a drive: the car in its middle, the player's own mark, shops. Events bring their marks.</summary>
static class DriveMarks
{
    public const float PassesBy = 15;          // metres from his own mark: in the other lane, or across an open place, he has been there

    /// <summary>Of events that have been won up to the hardest, and pay less from then on.</summary>
    public static readonly Colour Won = Palette.AsphaltLight;

    /// <summary>One that tells on the map what there is to win.</summary>
    public static MarkForMiniMap Of(CourseEvent it, ChallengeMapInfoButton button, int layer = 1)
        => new ToldMark(button.OnClick) { IconImage = it.Kind.MapIcon, Color = it.IsWon ? Won : it.Kind.Colour, SortLayer = layer };

    /// <param name="unknown">Bounds of a place of which there is no map yet.</param>
    /// <param name="around">The land around it.</param>
    public static SceneObject Build(float[]? unknown, Colour? around)
    {
        var (own, player) = (
            new SceneObject("User mark")
            {
                new MarkForMiniMap { IconImage = "waypoint", ArrowImage = "waypoint", Color = Palette.Red, SortLayer = 2, highLight = true },
            },
            new SceneObject("Player mark") { new MarkForMiniMap { IconImage = "car", SortLayer = 3 } });
        var map = new SceneObject("MiniMap") { new MiniMap { UserMark = own, PlayerMark = player, Arrived = PassesBy }, new FollowsCar(), new MarkStays(own) };
        if (unknown != null) map.Add(new SeenFromAbove(unknown, around));
        return new("Map") { map, own, player };
    }
}
