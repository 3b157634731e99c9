/*
 * Builds the metro from two data files: one lists the stations, the other holds the places that
 * they share. Build makes a manager and one train, then Station turns each entry into a street
 * entrance with triggers, a hall below that starts switched off, and two cutscenes, one down and
 * one up. The way up hands the hall to TrainArrives, which switches it on for the ride and off
 * again afterwards. Manager and Plans are kept per world, and Build replaces both.
 */
using Game.Character.Modes2;

namespace RooftopRedline.Content;

/// <summary>The metro of the city: its stations, their halls below, and a train.</summary>
static class MetroServices
{
    const string File = "assets/Story/metro.json";
    const float Deep = 60;                              // metres from the street to a hall
    const float Eyes = 1.3f;                            // metres above the way out: what a camera looks at

    /// <summary>
    /// Shared by the cameras of all stations; only the CameraPosition differs from one to the next.
    /// </summary>
    static readonly Template shot = new("Station camera", static () => new("Station camera") { new LookAtCameraMode { FieldOfView = 56 } });

    static readonly PerWorld<MetroManager> manager = new(static () => new());
    static readonly PerWorld<List<StationPlan>> plans = new(static () => []);

    public static MetroManager Manager => manager.Value;

    /// <summary>In the order in which the train passes them.</summary>
    public static IReadOnlyList<StationPlan> Plans => plans.Value;

    public static SceneObject Build()
    {
        var world = World.Current;
        var places = DataFile.Read<MetroPlaces>("Metro/metro");
        var (train, metro) = (new Train(), new SceneObject("Metro") { (manager.Value = new()) });
        // Emptied before the stations are read, because Station appends to it: a second Build in
        // the same world would otherwise list them twice.
        plans.Value = [];
        metro.Add(train);
        try
        {
            var file = DataNode.Read(world.Assets.Get<string>("Story/metro"), File);
            var volume = new Vector3(file.Get("Volume").As<float[]>());
            // Stations are added one by one, so a DataFault in the third entry leaves the first
            // two standing and is only logged. Other exceptions pass through.
            foreach (var entry in file.Get("Stations").Items) metro.Add(Station(entry, volume, places, train));
        }
        catch (DataFault fault)
        {
            world.Log.Error(fault.Message);
        }
        return metro;
    }

    static SceneObject Station(DataNode entry, Vector3 volume, MetroPlaces places, Train train)
    {
        // Read before anything is added, so an entry that fails here leaves neither a plan nor an
        // object behind.
        var plan = entry.As<StationPlan>();
        plans.Value.Add(plan);
        var station = new SceneObject(plan.Name, plan.Position, new(0, plan.Facing, 0), layer: Layers.Places)
        {
            new BoxCollider(volume.X, volume.Y, volume.Z) { IsTrigger = true },
            new BoxCollider(3.4f, 2, 4.6f) { IsTrigger = true, Centre = new(0, -2.4f, -3.8f) },        // at the foot of the stairs
        };
        // A child of the station, so it turns with Facing and lies 60 metres below the stairs.
        var hall = new SceneObject("Hall", new(0, -Deep, 0), isOn: false) { new HallLook("Metro/" + plan.Hall, train, places) };
        var exit = Point("exit");
        station.Add(hall);
        station.Add(new Metro { EnterPoint = exit, MainEnterCutsceneManager = WayDown(), MainExitCutsceneManager = WayUp() });
        station.Add(new SceneObject("Mark")
        {
            new MetroMarkForMiniMap { IconImage = "metro", Title = plan.Name, Color = Engine.Ui.Palette.Teal, SortLayer = 0.5f },
        });
        return station;

        // Places are relative to the station. Three numbers are a position, and a fourth is the
        // heading in degrees, otherwise 0. Each call adds a new object, so camera_1 exists once
        // for the way down and once for the way up.
        Transform Point(string name)
        {
            float[] place = places.Street[name];
            var point = new SceneObject(name, new(place.AsSpan(0, 3)), new(0, place.Length == 4 ? place[3] : 0, 0));
            station.Add(point);
            return point.Transform;
        }

        // He walks down by himself; the picture fades whether he gets there or not.
        CutsceneManager WayDown()
        {
            var (walk, fade) = (new CutscenePlayerMoveToPoint { EndPosition = Point("below") }, Fade(toBlack: true, seconds: 1.9f, isMain: true));
            return Play(new CutsceneFrame { Name = "Down", Time = 6, EndMainAction = true, Scenes = [Camera(Point("camera_1")), walk, fade] });
        }

        // The ride is the main action of its frame. Without a ride TrainArrives ends itself in its
        // first frame and the hall stays off; with one it ends after 5.2 seconds, well within the
        // 12 given here.
        CutsceneManager WayUp()
        {
            var ride = new TrainArrives { Hall = hall, IsMainAction = true };
            return Play(
                new CutsceneFrame { Name = "Ride", Time = 12, EndMainAction = true, Scenes = [ride, Fade(toBlack: false, seconds: 0.8f)] },
                new CutsceneFrame
                {
                    Name = "Up", Time = 6, EndMainAction = true,
                    Scenes = [Camera(Point("camera_1")), Fade(toBlack: false, seconds: 1.2f, isMain: true)],
                });
        }

        // The steps are components, so they must be added to an object of the station besides
        // being listed in their frames. The first frame names that object, so at least one is
        // needed.
        CutsceneManager Play(params CutsceneFrame[] frames)
        {
            var scene = new SceneObject(frames[0].Name);
            foreach (var frame in frames)
                foreach (var step in frame.Scenes) scene.Add(step);
            station.Add(scene);
            return scene.Add(new CutsceneManager { Scenes = frames });
        }
    }

    static CustscenCameraControl Camera(Transform place) => new() { CameraMode = shot, CameraPosition = place };

    /// <summary>
    /// Clear is black with no opacity, so only the opacity changes and no other tint shows on the
    /// way.
    /// </summary>
    static AnimatePanel Fade(bool toBlack, float seconds, bool isMain = false)
    {
        Colour black = new(0, 0, 0), clear = new(0, 0, 0, 0);
        return new()
        {
            StartColor = toBlack ? clear : black, EndColor = toBlack ? black : clear,
            TimeOut = seconds, Speed = toBlack ? 3 : 6, IsMainAction = isMain,
        };
    }
}
