/*
 * Holds the player's current car as one shared state: its objects, lamps, part IDs and stock
 * measures sit in a `Current` object that `PerWorld` hands out. The static properties return
 * references into that object, so an assignment through them changes what later readers see.
 * Whoever sets up a car has to fill them first, because the orders at the end go straight to
 * `kerv_controller` and `carObject`. Those orders switch lamps and sounds, ask for a repair and
 * fill the nitrous tank.
 */
namespace Game.Cars;

public static partial class TheManager
{
    /// <summary>
    /// A class and not a struct: the properties below return references to its fields, and these
    /// have to point into one object on the heap, not into a copy.
    /// </summary>
    sealed class Current
    {
        /// <summary>
        /// `null!` only quiets the compiler. These fields are null until somebody assigns them, and
        /// using one before that throws.
        /// </summary>
        public RoadCar kerv_controller = null!;
        public ChaseCamera kerv_camera = null!;
        public SceneObject carObject = null!, currentPartsPosition = null!;
        public CarCollision carCollision = null!;
        public CarKeeper carKeeper = null!;
        public PartKeeperSimple currentPartKeeperSimple = null!;
        /// <summary>
        /// From here on null is a legal state, and whoever uses these has to test for it, as
        /// `SetActiveLensFlares` does with `?.`.
        /// </summary>
        public Beam? headLight;
        public SceneObject? headLightsParent, brakeLensFlares, backLensFlares, reverseLensFlares, headLensFlares, indicatorLensFlares;
        public SceneObject? cinematicCameraPositionsParent;
        public SoundSource? offroadAudioSource;
        public float stockFrontPositionX, stockRearPositionX, currentHeadLensFlareStrenght;
        public int currentCarLevel;
        /// <summary>
        /// They start empty and not null, so they can be compared or joined into keys before a car
        /// has been chosen.
        /// </summary>
        public string currentCarID = "", currentRimType = "", currentRimID = "", currentTireSizeID = "", currentTireType = "", currentHoodID = "",
            currentRoofScoopID = "", currentSpoilerID = "", currentVinylID = "", currentVinylType = "", currentWindowStickerID = "",
            currentTireSideID = "";
    }

    /// <summary>
    /// The factory makes a blank `Current`: no objects, zeros and empty IDs.
    /// </summary>
    static readonly PerWorld<Current> current = new(static () => new());

    // ---- the car of this scene -----------------------------------------------------------------------------------------

    public static ref RoadCar kerv_controller => ref current.Value.kerv_controller;
    public static ref ChaseCamera kerv_camera => ref current.Value.kerv_camera;
    public static ref SceneObject carObject => ref current.Value.carObject;
    public static ref CarCollision carCollision => ref current.Value.carCollision;
    public static ref CarKeeper carKeeper => ref current.Value.carKeeper;
    public static ref PartKeeperSimple currentPartKeeperSimple => ref current.Value.currentPartKeeperSimple;

    /// <summary>Under it hang parts and the places of lamps.</summary>
    public static ref SceneObject currentPartsPosition => ref current.Value.currentPartsPosition;
    /// <summary>
    /// Not a field of its own but read from the part keeper at each call, so it follows a change of
    /// `currentPartKeeperSimple` and throws while that is null.
    /// </summary>
    public static SceneObject[] currentWheelPositions => currentPartKeeperSimple.wheelPositions;

    public static ref Beam? headLight => ref current.Value.headLight;
    public static ref SceneObject? headLightsParent => ref current.Value.headLightsParent;
    public static ref SceneObject? brakeLensFlares => ref current.Value.brakeLensFlares;
    public static ref SceneObject? backLensFlares => ref current.Value.backLensFlares;
    public static ref SceneObject? reverseLensFlares => ref current.Value.reverseLensFlares;
    public static ref SceneObject? headLensFlares => ref current.Value.headLensFlares;
    public static ref SceneObject? indicatorLensFlares => ref current.Value.indicatorLensFlares;
    public static ref float currentHeadLensFlareStrenght => ref current.Value.currentHeadLensFlareStrenght;
    public static ref SceneObject? cinematicCameraPositionsParent => ref current.Value.cinematicCameraPositionsParent;
    public static ref SoundSource? offroadAudioSource => ref current.Value.offroadAudioSource;

    /// <summary>Metres from the middle of the car to its reference wheels, as built.</summary>
    public static ref float stockFrontPositionX => ref current.Value.stockFrontPositionX;
    public static ref float stockRearPositionX => ref current.Value.stockRearPositionX;

    // ---- what it is made of --------------------------------------------------------------------------------------------

    /// <summary>Three digits: "010".</summary>
    public static ref string currentCarID => ref current.Value.currentCarID;
    public static ref int currentCarLevel => ref current.Value.currentCarLevel;
    public static ref string currentRimType => ref current.Value.currentRimType;
    public static ref string currentRimID => ref current.Value.currentRimID;
    public static ref string currentTireSizeID => ref current.Value.currentTireSizeID;
    public static ref string currentTireType => ref current.Value.currentTireType;
    public static ref string currentHoodID => ref current.Value.currentHoodID;
    public static ref string currentRoofScoopID => ref current.Value.currentRoofScoopID;
    public static ref string currentSpoilerID => ref current.Value.currentSpoilerID;
    public static ref string currentVinylID => ref current.Value.currentVinylID;
    public static ref string currentVinylType => ref current.Value.currentVinylType;
    public static ref string currentWindowStickerID => ref current.Value.currentWindowStickerID;
    public static ref string currentTireSideID => ref current.Value.currentTireSideID;

    /// <summary>The record of a car, read from its template. Nothing for an unknown one.</summary>
    public static StockCarProperties? StockOf(string carID)
        => World.Current.Assets.Find<Template>($"CarPrefabs/{carID}_Car")?.Prototype.Find<StockCarProperties>();

    /// <summary>Metres by which the chase camera stays behind this car.</summary>
    public static float stockCarViewDistance => carObject.Get<StockCarProperties>().stockCarViewDistance;

    // ---- orders to it --------------------------------------------------------------------------------------------------

    /// <summary>Brake lights while it goes forward, reversing lights while it goes back.</summary>
    public static void SetActiveLensFlares(bool active)
    {
        // Read once, so that both lamps are judged by the same direction.
        int direction = kerv_controller.direction;
        // At direction 0 the brake flares stay as they were. With `active` true, direction 1
        // lights them and -1 puts them out; with `active` false either one puts them out.
        if (direction != 0) brakeLensFlares?.IsOn = active && direction > 0;
        // No test for 0 here: a car without direction has its reversing flares put out, whatever
        // `active` says.
        reverseLensFlares?.IsOn = active && direction < 0;
    }

    /// <summary>
    /// Raises a flag and returns; the body isn't mended yet when the caller goes on.
    /// </summary>
    public static void RepairCarBody() => kerv_controller.repairNow = true;
    /// <summary>
    /// Sets the full amount instead of adding to it, so what was left doesn't matter and the tank
    /// can't go over its maximum.
    /// </summary>
    public static void RefillNOSTank() => kerv_controller.NoS = CarPerformance.maxNosTank;

    public static void EnableCarSounds(bool enabled)
    {
        var sources = new List<SoundSource>();
        // Searched anew at each call, so sources that parts have brought along since the last one
        // are found, too.
        carObject.FindAllBelow(sources);
        // Sets them all alike and remembers nothing: a source that was off for a reason of its own
        // comes on with the rest when `enabled` is true.
        foreach (var source in sources) source.IsOn = enabled;
    }
}
