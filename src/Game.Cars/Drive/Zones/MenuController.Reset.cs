using RooftopRedline.Engine.Ui;

namespace Game.Cars;

// Back on its wheels, out of the water, over a crash.
public sealed partial class MenuController
{
    public IReadOnlyList<Sound> crashHumanClips = [];
    public SceneObject? crashFinishedSmoke;
    public Element crashedWarningParent = null!;

    const float Battered = 0.6f;                // of all the damage that a car can take

    const float StillStuck = 8, FromThere = 6;  // seconds after a reset, and metres from it
    const float DropHeight = 3;                 // metres above the road from which a car that was moved falls onto its wheels
    const float CarriedAfter = 1;               // seconds
    const float Slowed = 6;
    const float Room = 12;                      // metres around the place from which other cars are taken away

    double resetAt = double.NegativeInfinity;
    Vector3 resetFrom;

    /// <summary>The nearest road.</summary>
    public Transform? restpoint => World.Find<RestartCarPositions>()?.Nearest(Car.Position);

    /// <summary>Upright at first; whoever is still stuck there and asks again is put on the road.</summary>
    public void ResetOrReturn()
    {
        bool isStuck = Clock.GameTime - resetAt < StillStuck && Vector3.Distance(Car.Position, resetFrom) < FromThere;
        (resetAt, resetFrom) = (isStuck ? double.NegativeInfinity : Clock.GameTime, Car.Position);
        if (isStuck && restpoint is { } road) CarryBack(road);
        else ResetCar();
    }

    /// <summary>
    /// The drift that went on is banked, and neither a jump nor the next zone counts until the car has landed there. Whoever drives over
    /// the roofs goes on from the last gate.
    /// </summary>
    public void CarryBack(Transform road)
    {
        if (restartingCar) return;
        TheManager.carCollision.touched = true;
        FinishedScore();
        ForgetJump();
        RestartZone(LastGate ?? road);
        restartingCar = true;
    }

    /// <summary>Upright where it is. It keeps its speed.</summary>
    public void ResetCar()
    {
        var car = TheManager.carCollision;
        if (!car.touched && !car.grounded && !car.IsLying) return;
        ForgetJump();
        Car.Place(Car.Position + Vector3.UnitY * DropHeight, Rotations.About(Vector3.UnitY, Car.Angles.Y));
        CarBody.Spin = Vector3.Zero;
        car.touched = false;
    }

    public void RestartZone(Transform restartTransform) => StartRoutine(RestartZoneCar(restartTransform));

    IEnumerator<Wait> RestartZoneCar(Transform restartTransformCar)
    {
        var body = CarBody;
        faderpanel.IsShown = true;
        kervController.KillEngine();
        body.Velocity /= Slowed;
        body.FeelsGravity = false;
        yield return Wait.Seconds(CarriedAfter);
        body.FeelsGravity = true;
        UseTPSCamera();
        kervController.StartEngine();
        kervController.TakeFirstGear();
        restartingCar = true;                       // it may have landed on the bottom of the sea
        ForgetJump();
        if (!restartTransformCar.Object.IsAlive && restpoint is { } road) restartTransformCar = road;
        MakeRoom(restartTransformCar.Position);
        Car.Place(restartTransformCar.Position + Vector3.UnitY * DropHeight, restartTransformCar.Rotation);
        body.Velocity = body.Spin = Vector3.Zero;
    }

    /// <summary>Nobody lands on somebody else's roof.</summary>
    void MakeRoom(Vector3 place)
    {
        Span<Collider> near = new Collider[32];
        int count = World.Physics.Queries.Overlap(place, Room, near);
        foreach (var other in near[..count])
            if (other.Body is { } body && body != CarBody) PoolManager.Instance.ReturnToPool(body);
    }

    /// <summary>Whatever was in the car's way as it was put there must not throw it.</summary>
    public IEnumerator<Wait> KeepCarSamePlace()
    {
        yield return Wait.NextFrame;
        CarBody.Velocity = CarBody.Spin = Vector3.Zero;
    }

    /// <summary>A car that has been driven into too many walls smokes until somebody mends it.</summary>
    void WatchDamage()
    {
        bool isBattered = kervController.Damage > Battered;
        if (isBattered == crashFinishedSmoke.IsAlive) return;
        if (isBattered) CrashedCarFinished();
        else crashFinishedSmoke!.Destroy();
        crashedWarningParent.IsShown = isBattered;
    }

    public void CrashedCarFinished() => crashFinishedSmoke
        = World.Instantiate(World.Assets.Get<Template>("Misc/EngineCrashedSmoke"), Car.Position, Car.Rotation, TheManager.carObject);

    public void CrashedCar(float intensity) => PlayCrashHuman();

    public void PlayCrashHuman()
    {
        if (crashHumanClips.Count > 0) effectAudioSource.PlayOnce(World.Random.Pick(crashHumanClips));
    }
}
