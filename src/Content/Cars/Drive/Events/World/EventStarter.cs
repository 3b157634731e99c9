/*
 * Builds what stands in the city where an event can begin: a ring for runs, a trigger with its
 * poles for speed cameras. Both carry a fresh EventProperties made from the plan, and share it
 * with the cursor on the map, so that all speak of the same event. Build chooses by Kind.IsRun.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>The ring in which an event waits, or the camera by the road.</summary>
static class EventStarter
{
    const float RingRadius = 4.6f, RingHeight = 3;              // metres
    const float StreetWidth = 15, ToTheMiddle = -2;             // metres: it lies in one lane, and whoever comes along the other one means it, too
    const float EmblemTurn = 60;                                // degrees a second
    const float CameraSeesWide = 16, CameraSeesFar = 3, CameraSeesHigh = 5, CameraIsSeenFrom = 75;

    public static SceneObject Build(CourseEvent it) => it.Kind.IsRun ? BuildRing(it) : BuildCamera(it);

    /// <summary>Whoever wins takes away the parent of what carries the properties.</summary>
    static SceneObject BuildRing(CourseEvent it)
    {
        // One instance each for the whole ring: properties also go to the map's cursor, and told
        // also to the drive marks.
        var (properties, told) = (PropertiesOf(it), new ChallengeMapInfoButton());
        return new($"{it.eventType} {it.eventNo}", it.Start.At, new(0, it.Start.Facing, 0))
        {
            new SceneObject("Ring", layer: Layers.Places, tag: "event")
            {
                // The box is 15 wide and moved by -2, so it reaches from -9.5 to 5.5 across the
                // road, and it is 4.6 * 1.8 = 8.28 metres deep.
                new BoxCollider(StreetWidth, RingHeight, RingRadius * 1.8f) { IsTrigger = true, Centre = new(ToTheMiddle, RingHeight / 2, 0) },
                properties,
                new CourseOf(it),
                new FitsCar(it),
            },
            Marker(it.Kind.Marker),
            new SceneObject("Light") { new RingOfLight(RingRadius, PaletteColours.Find(it.Kind.Light) ?? Palette.Cyan) },
            new EventIconSpawner { iconNameToSpawn = it.eventType },
            new CursorProperties { eventProperties = properties, cursorEventName = it.eventName }, told, DriveMarks.Of(it, told),
        };
    }

    static SceneObject BuildCamera(CourseEvent it)
    {
        var (properties, told) = (PropertiesOf(it), new ChallengeMapInfoButton());
        // The direction of travel, one metre long, so that the dot product below gives metres
        // along the road and ignores what lies aside. With the first pole 10 metres ahead and 6 to
        // the side, the trigger's middle is at 10 + 1.5 = 11.5, and its near face exactly level
        // with the pole. Without pieces it stays at the start.
        var way = Vector3.Transform(Vector3.UnitZ, Rotations.About(Vector3.UnitY, it.Start.Facing));
        // Who is still gaining speed is judged where he sees its pole, and not before it.
        var judges = it.Start.At + way * (it.Pieces.Length > 0 ? Vector3.Dot(it.Pieces[0].At - it.Start.At, way) + CameraSeesFar / 2 : 0);
        // The outer box judges the speed, while the sphere of 75 metres in Approach, with a tag of
        // its own, notices who is coming.
        var camera = new SceneObject($"{it.eventType} {it.eventNo}", judges, new(0, it.Start.Facing, 0), null, Layers.Places, "speedCamera")
        {
            new BoxCollider(CameraSeesWide, CameraSeesHigh, CameraSeesFar) { IsTrigger = true, Centre = new(0, CameraSeesHigh / 2, 0) },
            properties,
            new SpeedCameraKeeper { requiredSpeed = it.requiredSpeed },
            new CursorProperties { eventProperties = properties, cursorEventName = it.Kind.Name },
            told, DriveMarks.Of(it, told, layer: 0),
            new EventIconSpawner { iconNameToSpawn = it.eventType },
            new SceneObject("Approach", layer: Layers.Places, tag: "eventInfoTrigger") { new SphereCollider(CameraIsSeenFrom) { IsTrigger = true } },
        };
        foreach (var placed in it.Pieces)
        {
            var pole = CourseKit.Build(placed);
            camera.Add(pole);
            // The plan measures its places like Start.At and not from the camera, which is itself
            // moved and turned. So the pole is placed after it has become a child, or it could end
            // up shifted by its parent.
            pole.Transform.Place(placed.At, Rotations.About(Vector3.UnitY, placed.Facing));
        }
        return camera;
    }

    static SceneObject Marker(string model)
    {
        // Every marker model must be known to CourseKit and have a moving part called emblem,
        // since both are taken without a check. That part hangs apart from the rest to turn alone,
        // once round in 6 seconds.
        var (look, emblem) = (new MovingModel("Courses/" + model) { CastsShadow = false, KeepsDetail = true }, CourseKit.Find(model)!.Moving["emblem"]);
        return new("Marker") { look, new FadesNear(look, emblem), new SceneObject("emblem", emblem) { new Whirling { Turn = EmblemTurn } } };
    }

    /// <summary>
    /// Each call makes a new object, so whoever must share the properties has to pass one on, as
    /// both builders do. Most values are copied; gates is the number of checkpoints, and boxes
    /// counts only pieces called box_point.
    /// </summary>
    public static EventProperties PropertiesOf(CourseEvent it) => new()
    {
        eventType = it.eventType, eventNo = it.eventNo, eventName = it.eventName, cashReward = it.cashReward, cupReward = it.cupReward,
        time = it.time,
        requiredPointsToComplete = it.requiredPointsToComplete, driftCheckpointMode = it.driftCheckpointMode, lap = it.lap, winCash = it.winCash,
        loseCash = it.loseCash, gates = it.Checkpoints.Length, metres = it.Metres, goodTime = it.Seconds,
        boxes = it.Pieces.Count(static placed => placed.Piece == "box_point"),
    };
}
