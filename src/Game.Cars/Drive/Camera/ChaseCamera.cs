namespace Game.Cars;

/// <summary>What one sees the car through. Its lens opens with speed, and it feels the road.</summary>
public sealed class ChaseCamera : Component
{
    public enum Mode { TPS, FPS }

    public Transform? playerCar;            // the place at the car that it looks at
    public float distance = 5.7f;           // metres behind that
    public float height = 1.15f;            // metres above that
    public float TPSMinimumFOV = 52, TPSMaximumFOV = 74;        // degrees, standing and at speed
    public float FPSFieldOfView = 66;
    public bool carGrounded = true;
    public bool shakes = true;

    const float FastAt = 240;               // kilometres per hour at which it is as wide as it gets
    const float NitroWidth = 12;             // degrees more
    const float LensTime = 0.3f, KickTime = 0.12f;            // seconds
    const float ShakeFrom = 110;            // kilometres per hour
    const float ShakeAngle = 0.16f, RoughAngle = 0.5f;          // degrees, at twice that speed, and on loose ground
    const float ShakePace = 11, BlowPace = 2;           // per second; times that after a blow
    const float HardBlow = 10, BlowAngle = 2.2f;        // metres per second by which it throws the car; degrees
    const float Landing = 2.2f, LandingTime = 0.25f;            // degrees, seconds
    const float OverShoulder = 110;         // degrees by which one turns one's head in the seat
    const float NitroSmear = 0.12f;
    const float Smear = 0.22f;              // of the way of what moves in the picture, at full speed

    Camera eye = null!;
    CameraFollow follow = null!;
    LooksAround? look;
    float lens, lensSpeed, nod, nodSpeed;
    bool wasGrounded = true;

    public Camera Eye => eye;

    /// <summary>Seen from outside it follows; from inside it stays where it has been hung.</summary>
    public Mode cameraMode
    {
        get;
        set
        {
            field = value;
            follow.IsOn = value == Mode.TPS;
        }
    }

    protected override void Created()
    {
        (eye, follow, look) = (Object.FindBelow<Camera>()!, Object.Get<CameraFollow>(), Object.Find<LooksAround>());
        lens = TPSMinimumFOV;
    }

    protected override void Started()
    {
        (eye.Subject, eye.SubjectSize) = (playerCar?.Object.FindAbove<RoadCar>()?.Transform, Camera.VehicleSize);
        eye.StaysSharp = playerCar?.Object.FindAbove<PartKeeperSimple>()?.partsParentPosition.FindBelow<MovingModel>();
    }

    /// <summary>Takes the camera out of the car, too.</summary>
    public void ChangeCamera(Mode mode)
    {
        if (mode == Mode.TPS && Object.Parent != null) Object.SetParent(null);
        cameraMode = mode;
    }

    protected override void Frame()
    {
        if (playerCar?.Object.FindAbove<RoadCar>() is not { } car) return;
        float fast = Math.Clamp(car.speed / FastAt, 0, 1);
        float goal = cameraMode == Mode.FPS ? FPSFieldOfView : Blend.Linear(TPSMinimumFOV, TPSMaximumFOV, MathF.Pow(fast, 0.8f));
        if (car.BurnsNitro) goal += NitroWidth;
        lens = Damp.Towards(lens, goal, ref lensSpeed, car.BurnsNitro ? KickTime : LensTime, Clock.FrameTime);
        eye.FieldOfView = lens;
        eye.Smear = fast * Smear + (car.BurnsNitro ? NitroSmear : 0);
        Shake(car);
    }

    void Shake(RoadCar car)
    {
        if (car.OnGround && !wasGrounded) nodSpeed += Landing / LandingTime * 4;
        wasGrounded = car.OnGround;
        nod = Damp.Towards(nod, 0, ref nodSpeed, LandingTime, Clock.FrameTime);
        float strength = 0;
        if (shakes && car.OnGround)
            strength = MathF.Max(0, car.speed / ShakeFrom - 1) * ShakeAngle + car.Softness * MathF.Min(1, car.speed / 60) * RoughAngle;
        float time = (float)(Clock.GameTime % 3600) * ShakePace, blow = shakes ? MathF.Min(1, car.Jolt / HardBlow) * BlowAngle : 0;
        Vector3 road = Waver(time) * strength, thrown = Waver(time * BlowPace) * blow;
        var way = look?.Way ?? Vector2.Zero;
        float turned = cameraMode == Mode.FPS ? Math.Clamp(way.X, -OverShoulder, OverShoulder) : 0;     // from outside it goes round the car
        eye.Transform.LocalAngles = road + thrown with { X = thrown.X + nod } + new Vector3(-way.Y, turned, 0);
    }

    static Vector3 Waver(float time) => new(Waver(time, 0), Waver(time, 7.3f), Waver(time, 3.1f));

    static float Waver(float time, float shift) => MathF.Sin(time * 2.1f + shift) * 0.6f + MathF.Sin(time * 3.7f + shift * 2) * 0.4f;
}
