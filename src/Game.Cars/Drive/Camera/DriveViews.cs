using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>From where one sees the car.</summary>
public sealed class DriveViews : DrivePart
{
    public string currentCameraMode = "";               // "TPS", "Inside", "Hood" or "Cinematic"
    public int currentCameraModeNumber;                 // 1 while it stands farther away
    public bool usingCinematicCamera;
    public Element finishedEventCinematicFade = null!, viewNotice = null!;
    public Text viewLabel = null!;

    public SoundSource clickAudioSource = null!;
    public Sound? generalClick;

    const float EyeBehind = 3;                          // metres from the rig, which is therefore put ahead of its place
    const float Middle = 0.8f, Beside = 2.4f, Above = 5;        // metres: the car's middle, and how far an eye is from it at least, and above it
    const int MostSteps = 4;
    const float FilmLasts = 6;                          // seconds at each place

    SceneObject? filmPlace;
    int previousCinematicRandom;

    Routine? cinematicCo;

    static CarKeeper Keeper => TheManager.carKeeper;

    protected override void Started() => UseTPSCamera();

    public void UseTPSCamera()
    {
        TheManager.kerv_camera.ChangeCamera(ChaseCamera.Mode.TPS);
        currentCameraMode = "TPS";
        usingCinematicCamera = false;
        cinematicCo?.Stop();
        finishedEventCinematicFade.IsShown = false;
        TheManager.kerv_camera.shakes = true;
        TheManager.cinematicCameraPositionsParent?.IsOn = false;
        ShowAnchors(null);
        ShowOutside(true);
        currentCameraModeNumber = 0;
        SetDistance();
    }

    public void UseInsideCamera() => UseFixedCamera("Inside", Keeper.insideCameraTransform);
    public void UseHoodCamera() => UseFixedCamera("Hood", Keeper.hoodCameraTransform);

    void UseFixedCamera(string mode, SceneObject anchor)
    {
        ShowAnchors(anchor);
        HangCamera(anchor);
        currentCameraMode = mode;
        ShowOutside(false);
    }

    /// <summary>One key goes through all of them: near, far, from the hood, from the seat, and as in a film, which is nothing for a run.</summary>
    public void NextView()
    {
        SwitchView();
        viewLabel.Value = currentCameraMode switch
        {
            "Hood" => "From the bonnet",
            "Inside" => "From the driver's seat",
            "Cinematic" => "A film of your car. Steer by another view",
            _ => currentCameraModeNumber == 1 ? "From farther behind" : "From behind",
        };
        viewNotice.IsShown = false;
        viewNotice.IsShown = true;
    }

    void SwitchView()
    {
        var (mode, isFar) = (currentCameraMode, currentCameraModeNumber == 1);
        if (mode == "TPS" && !isFar)
        {
            ChangeCamera();
            return;
        }
        clickAudioSource.PlayOnce(generalClick);
        if (mode == "TPS") UseHoodCamera();
        else if (mode == "Hood") UseInsideCamera();
        else if (mode == "Inside" && !Drive.Run.IsInEvent)
        {
            UseCinematicCamera();
            cinematicCo = StartRoutine(Film());
        }
        else UseTPSCamera();
    }

    /// <summary>Nearer, farther.</summary>
    public void ChangeCamera()
    {
        TheManager.kerv_camera.shakes = false;
        currentCameraModeNumber = 1 - currentCameraModeNumber;
        SetDistance();
        clickAudioSource.PlayOnce(generalClick);
    }

    void SetDistance()
    {
        var follow = TheManager.kerv_camera.Object.Get<CameraFollow>();
        (follow.distance, follow.height) = currentCameraModeNumber == 1 ? (CameraFollow.FarDistance, CameraFollow.FarHeight)
            : (CameraFollow.NearDistance, CameraFollow.NearHeight);
    }

    static void HangCamera(SceneObject place)
    {
        var camera = TheManager.kerv_camera;
        camera.cameraMode = ChaseCamera.Mode.FPS;
        camera.Object.SetParent(place);
        camera.Transform.PlaceLocally(new(0, 0, EyeBehind), Quaternion.Identity);
    }

    void ShowOutside(bool seen)
    {
        Keeper.wheelTransforms.IsOn = seen;
        Keeper.driver?.IsOn = seen;
        TheManager.headLensFlares?.IsOn = seen && Drive.Controls.headLightsOn;
    }

    static void ShowAnchors(SceneObject? used)
    {
        Keeper.insideCameraTransform.IsOn = used == Keeper.insideCameraTransform;
        Keeper.hoodCameraTransform.IsOn = used == Keeper.hoodCameraTransform;
    }

    // ---- as in a film ----------------------------------------------------------------------------------------------------

    public void UseCinematicCamera()
    {
        usingCinematicCamera = true;
        var places = TheManager.cinematicCameraPositionsParent!;
        places.IsOn = true;
        previousCinematicRandom = World.Random.Whole(0, places.Children.Count - 2);
        UseFilmPlace(places.Children[previousCinematicRandom]);
        currentCameraMode = "Cinematic";
        ShowAnchors(null);
        ShowOutside(true);
    }

    void UseFilmPlace(SceneObject place)
    {
        var last = filmPlace;
        (filmPlace = place).IsOn = true;
        HangCamera(place);
        if (last.IsAlive && last != place) last.IsOn = false;
    }

    IEnumerator<Wait> Film()
    {
        while (true)
        {
            yield return Wait.Seconds(FilmLasts);
            UseNextFilmPlace();                         // a film cuts: he is driving, and would see nothing meanwhile
        }
    }

    /// <summary>Through a short dark to another place. The last one is never taken.</summary>
    public IEnumerator<Wait> ChangeCinematicCameraPosition()
    {
        finishedEventCinematicFade.IsShown = true;
        yield return Wait.ForRealSeconds(1);
        if (currentCameraMode == "Cinematic") UseNextFilmPlace();
    }

    void UseNextFilmPlace()
    {
        var places = TheManager.cinematicCameraPositionsParent!;
        int step = World.Random.Whole(1, MostSteps);
        var next = places.Children[(previousCinematicRandom + step) % (places.Children.Count - 1)];
        previousCinematicRandom = step;
        next.IsOn = false;                              // it glides from its beginning again
        UseFilmPlace(next);
    }

    /// <summary>
    /// The places of the film hang around the car, whatever stands there: the eye comes nearer before it would be in a wall, and looks down where it
    /// has no room at all.
    /// </summary>
    protected override void Late()
    {
        if (currentCameraMode != "Cinematic") return;
        var rig = TheManager.kerv_camera.Transform;
        rig.PlaceLocally(new(0, 0, EyeBehind), Quaternion.Identity);
        var (car, follow) = (Car.Position + Vector3.UnitY * Middle, rig.Object.Get<CameraFollow>());
        var way = rig.Position - rig.Forward * EyeBehind - car;
        float far = way.Length(), free = follow.FreeWay(car, way, far);
        if (free >= far) return;
        if (free > Beside)
        {
            rig.Position += way.Normalized * (free - far);
            return;
        }
        way = way.Level.Normalized + Vector3.UnitY * 2;
        var eye = car + way.Normalized * follow.FreeWay(car, way, Above);
        var looks = Rotations.Looking(car - eye) ?? rig.Rotation;
        rig.Place(eye + Vector3.Transform(Vector3.UnitZ, looks) * EyeBehind, looks);
    }

    public void DisableCinematicFade() => finishedEventCinematicFade.IsShown = false;

    /// <summary>After some real seconds.</summary>
    public IEnumerator<Wait> DisableMainCamera(float time)
    {
        yield return Wait.ForRealSeconds(time);
        TheManager.mainGamePlayCam.IsOn = false;
    }
}
