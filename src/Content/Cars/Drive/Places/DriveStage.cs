/*
 * Yields, one after another, the objects that a drive needs on any map, for Freeroam and Outskirts
 * to pass on in their scenes. Build keeps the start, daylight, sun flare and screens in locals,
 * because the GamePlayManager in the Stage object must hold the same instances that are yielded on
 * their own. The map decides on traffic, marks and a fixed hour, while the place says where things
 * lie.
 */
namespace RooftopRedline.Content;

/// <summary>What every drive has, whatever it stands on: the start, events, prizes, daylight, screens.</summary>
static class DriveStage
{
    public static IEnumerable<SceneObject> Build(DriveMap map, DrivePlace place, DetailAreas? details = null, WorldSprite? poster = null, SceneObject? ramps = null)
    {
        foreach (var part in LastingServices.Build()) yield return part;
        SceneObject start = new("Start", place.Start.At, new(0, place.Start.Facing, 0)), events = new("Events");
        var daylight = new Daylight { Hour = place.Hour };
        // Built here but yielded last: the Stage needs the MenuController inside it, which is
        // looked for among inactive objects, too.
        var screens = DriveScreens.Build(map, place);
        yield return new("Daylight") { daylight };
        var flare = new SunFlare();
        yield return new("Sun") { flare };
        yield return new("Air") { new CityAir(map.ByDay, map.ByNight), new Cabin(static () => TheManager.menuController.Views.currentCameraMode == "Inside") };
        yield return start;
        yield return events;
        yield return Prizes.Rare(place);
        foreach (var zone in place.Zones) yield return Zones.Build(zone);
        foreach (var gift in place.Gifts) yield return RoadGift.Build(gift);
        yield return DriveMarks.Build(map == DriveMap.Bay ? null : place.Bounds, map.IsOpen ? Colour.FromHex(0x7FA052) : null);
        yield return new("Stage")
        {
            new SofterGround(), new KnocksOver(), new SeesThroughFelled(static () => TheManager.carObject.Transform), new SeesPastPieces(),
            new GamePlayManager
            {
                carStartPositionMain = start, menuController = screens.FindBelow<MenuController>(alsoInactive: true)!,
                todSky = daylight, mapID = map.ID,
                ownHour = map.HasOwnHour ? place.Hour : null, events = EventsOf(map), eventsParent = events, cashSet = map.Folder, rampsParent = ramps,
                hasTraffic = map == DriveMap.Bay, detailAreas = details?.All ?? [], detailAreasParent = details?.Parent,
                mainBuildingMaterial = poster, directinalLightLensFlare = flare,
            },
        };
        yield return screens;
    }

    /// <summary>
    /// Entries that differ only in their Level give the same pair of type and number, and Distinct
    /// leaves one of them.
    /// </summary>
    static (string, string)[] EventsOf(DriveMap map)
        => [.. CourseEvents.All.Where(it => it.Map == map.Folder).Select(static it => (it.eventType, it.eventNo)).Distinct()];
}
