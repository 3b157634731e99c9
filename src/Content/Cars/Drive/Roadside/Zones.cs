/*
 * Turns a zone of a drive place into a box trigger that carries the names of two methods, one for
 * entering and one for leaving. Build looks that pair up by the zone's kind, and for a weightless
 * zone ShowBorders hangs two films and a sign on it as children. Echo stands apart from this: it
 * makes a new reverb object, switched off, at each call.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Places that change what goes on around the car, by the names of what the drive does there.</summary>
static class Zones
{
    const float SignHeight = 8, SignSize = 0.8f;        // metres

    static readonly Dictionary<ZoneKind, (string Enter, string Exit)> operations = new()
    {
        [ZoneKind.Echo] = (nameof(MenuController.Zones.AudioReverbZoneEnter), nameof(MenuController.Zones.AudioReverbZoneExit)),
        [ZoneKind.Bonus] = (nameof(MenuController.Bonus.CashBonusAreaEnter), nameof(MenuController.Bonus.CashBonusAreaExit)),
        [ZoneKind.Weightless] = (nameof(MenuController.Zones.EnterNoGravityZone), nameof(MenuController.Zones.ExitNoGravityZone)),
    };

    /// <summary>An echo follows the car as long as it is on.</summary>
    public static SceneObject Echo => new("Echo", isOn: false) { new ReverbZone { Range = 2000, Amount = 0.4f } };

    public static SceneObject Build(DrivePlace.Zone zone)
    {
        // A kind without a row in operations throws here, so a new ZoneKind needs its pair of
        // names first.
        var (enter, exit) = operations[zone.Kind];
        // The box is raised by half its height, so zone.At is the middle of its floor: one 6
        // metres high reaches from 0 to 6 above it.
        var built = new SceneObject($"{zone.Kind}", zone.At, new(0, zone.Facing, 0), layer: Layers.Places, tag: "interactiveTrigger")
        {
            new BoxCollider(zone.Size.X, zone.Size.Y, zone.Size.Z) { IsTrigger = true, Centre = new(0, zone.Size.Y / 2, 0) },
            new InteractiveTrigger { voidEnterName = enter, voidExitName = exit },
        };
        if (zone.Kind == ZoneKind.Weightless) ShowBorders(built, zone.Size);
        return built;
    }

    /// <summary>One flies in through light, and out of it.</summary>
    static void ShowBorders(SceneObject zone, Vector3 size)
    {
        // Shares of the depth, from the middle: a zone 40 metres deep gets its films at -20 and
        // 20, and they turn with its Facing.
        foreach (float end in (float[])[-0.5f, 0.5f])
        {
            var film = new MovingModel("Courses/film_wide") { CastsShadow = false, Opacity = 0.25f };
            film.Paint("paint", Palette.Cyan).Shine("paint", 2);
            zone.Add(new SceneObject("Border", new(0, 0, size.Z * end)) { film });
        }
        zone.Add(new SceneObject("Words", new(0, SignHeight, -size.Z / 2))
        {
            new WorldText { Height = SignSize, Colour = Palette.Cyan, Text = "NO GRAVITY" },
        });
    }
}
