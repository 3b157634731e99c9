using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>
/// Runs the garage. Each screen has a part of this class in a folder of its own, with what it shows and what its buttons do;
/// here is what they share.
/// </summary>
public sealed partial class MainGarageManager : Component
{
    // ---- the car on show ---------------------------------------------------------------------------------------------

    public SceneObject[] cars = [];                     // all of them, in the order of their names; one is visible
    public int currentCarNumber;
    public string currentCarID = "";
    public StockCarProperties scp = null!;
    public CarKeeper carKeeper = null!;
    public PartKeeperSimple currentPartKeeper = null!;
    public SceneObject? currentPartsPosition, partsPivot, carLedProjector;
    public SceneObject carPosition = null!;             // where cars stand
    public bool garageLoaded;

    // ---- the camera and its rig --------------------------------------------------------------------------------------

    public SceneObject myCamera = null!, cameraCenter = null!, cameraAnimPivot = null!, cameraRotatePivot = null!, screenRatioPivot = null!;
    public Camera mainCamera = null!;
    public CameraRotateAroundObject cameraRotateAround = null!;
    public float cameraStartZ;
    public Vector3 startedCameraCenterPos, camAnimStartPosition;

    // ---- what stands on every screen ---------------------------------------------------------------------------------

    public Element UIroot = null!;
    public Text mainTitleLabel = null!;
    public Element backButtonObject = null!, topLeftButtonsParent = null!, selectCarParent = null!;
    public CameraRotateButton cameraRotateButton = null!;

    public SoundSource effectAudioSource = null!, clickAudioSource = null!;
    public float mileMultiplier = 1;                    // 1 for kilometres
    public int currentPrice;                            // of what is offered
}
