using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>Back on its wheels, on the road, out of the water. Where that is knows <see cref="RoadBack"/>.</summary>
public sealed class CarRescue : DrivePart
{
    public Element returnedNotice = null!;
    public Text returnedLabel = null!;

    const float FromThere = 10;                 // metres from the last press; whoever hasn't got farther is still stuck
    const float Again = 8;                      // seconds in which a second press means the road, however far he has rolled on beside it
    const float Twice = 0.8f;                   // seconds in which a second press means the first one
    const float Stands = 12, Crawls = 25;       // kilometres per hour
    const float OnItsSide = 0.3f;               // how much of its roof still looks up
    const float Tries = 2.5f;                   // seconds until somebody who gets nowhere is told of the way out
    const float Settles = 0.3f;                 // metres above the road
    const float DropHeight = 3;                 // metres above the road from which a car that was moved falls onto its wheels
    const float SeesSplash = 0.9f, CarriedAfter = 1;            // seconds from where it meets the water
    const float Surface = 1;                    // metres above a car that sinks
    const float Slowed = 6;
    const float Room = 12, InTheWay = 4;        // metres around the place from which other cars are taken away, and whatever is loose

    static readonly int others = Layers.Mask(Layers.Character, Layers.BigDynamic);

    Vector3? resetFrom;
    (Vector3 Place, float Heading)? putTo;      // by the last press, and nobody has put the car elsewhere since
    double againUntil, rolled, putAt = double.NegativeInfinity;
    bool isCarried;                             // out of the water; no key moves the car meanwhile
    Routine? carrying;

    protected override void Started()
    {
        StartRoutine(KeepCarSamePlace());
        After(0, FaceTheRoad);
    }

    /// <summary>On his roof, or with his foot down and going nowhere.</summary>
    public bool IsStuck => Clock.GameTime > rolled + Tries;

    /// <summary>It won't get up by itself.</summary>
    internal bool Lies => Car.Up.Y < OnItsSide && kervController.speed < Stands;

    protected override void Frame()
    {
        bool wantsToGo = kervController is { canControl: true, gasInput: var gas, brakeInput: var brake } && gas + brake > 0.5f && !kervController.WaitsForGreen;
        if (!wantsToGo && !Lies || kervController.speed > Stands) rolled = Clock.GameTime;
    }

    /// <summary>
    /// Whoever lies on his side or roof with room around him gets his wheels back where he is. Whoever has them, lies against something, asks again,
    /// or races, is back on the road that he came, at once.
    /// </summary>
    public void ResetOrReturn()
    {
        if (isCarried || Clock.GameTime < putAt + Twice) return;
        bool isOnRoad = kervController is { OnGround: true, IsOnRoad: true };
        bool asksAgain = resetFrom is { } last && (Vector3.Distance(Car.Position, last) < FromThere || Clock.GameTime < againUntil && !isOnRoad);
        bool lacksWheels = Car.Up.Y < OnItsSide && (TheManager.carCollision.touched || TheManager.carCollision.IsLying);
        bool isStuck = !lacksWheels || asksAgain || Drive.Run.HasGates || StandsAgainstSomething || CarRoom.IsBelowSomething(Car.Position, DropHeight);
        bool hasTried = IsStuck;
        (resetFrom, againUntil, rolled) = (Car.Position, Clock.GameTime + Again, Clock.GameTime);
        Say(isStuck ? Drive.Run.BeginsAnew ? "Back to the start" : "Back on the road" : "On your wheels. Again for the road");
        if (!isStuck)
        {
            StopCar();                          // it slid, and he doesn't expect to roll on
            ResetCar();
            return;
        }
        Drive.Scores.ForgetJump();              // first, or it would be paid as if it had ended on land
        Drive.Scores.FinishedScore();
        if (Drive.Parkour.LastGate != null) Drive.Parkour.ReturnParkour();
        else PutOnRoad(hasTried);
        (resetFrom, putAt) = (Car.Position, Clock.GameTime);
    }

    /// <summary>Also who still crawls along it: beside a fence he would come down on that.</summary>
    static bool StandsAgainstSomething => CarBody.Velocity.Length() * 3.6f < Crawls && CarRoom.IsBesideSomething(Car.Position, Car.Angles.Y);

    void Say(string what)
    {
        returnedLabel.Value = what;
        returnedNotice.IsShown = false;
        returnedNotice.IsShown = true;
    }

    /// <param name="hasTried">To drive on from where he is, and got nowhere.</param>
    void PutOnRoad(bool hasTried)
    {
        // Another place each time would be a free ride along the road.
        var (place, heading) = putTo is { } last && Vector3.Distance(last.Place, Car.Position) < FromThere && !hasTried ? last : Drive.Way.ToTheRoad();
        MakeRoom(place);
        PlaceCar(place + Vector3.UnitY * Settles, Rotations.About(Vector3.UnitY, heading));
        putTo = (place, heading);
    }

    /// <summary>At the beginning and after a run.</summary>
    internal void FaceTheRoad()
    {
        if (isCarried) return;
        var (place, heading) = Drive.Way.Onward();
        PlaceCar(place + Vector3.UnitY * Settles, Rotations.About(Vector3.UnitY, heading));
    }

    /// <summary>
    /// The drift or jump that went on is banked, and neither a jump nor the next zone counts until the car has landed there. Whoever drives
    /// over the roofs goes on from the last gate.
    /// </summary>
    public void CarryBack(Transform road)
    {
        if (Drive.Scores.restartingCar) return;
        TheManager.carCollision.touched = true;
        Drive.Scores.FinishedScore();
        RestartZone(Drive.Parkour.LastGate ?? road);
        Drive.Scores.restartingCar = true;
    }

    /// <summary>Upright where it is. It keeps its speed; one that stands looks along its street again.</summary>
    public void ResetCar()
    {
        var car = TheManager.carCollision;
        if (!car.touched && !car.grounded && !car.IsLying) return;
        Drive.Scores.ForgetJump();
        float heading = kervController.speed < Stands ? Drive.Way.AlongTheStreet(Car.Position, Car.Angles.Y, Car.Angles.Y) : Car.Angles.Y;
        Car.Place(Car.Position + Vector3.UnitY * DropHeight, Rotations.About(Vector3.UnitY, heading));
        CarBody.Spin = Vector3.Zero;
        car.touched = false;
    }

    public void RestartZone(Transform restartTransform) => carrying = StartRoutine(RestartZoneCar(restartTransform));

    IEnumerator<Wait> RestartZoneCar(Transform restartTransformCar)
    {
        var body = CarBody;
        isCarried = true;
        World.Instantiate(World.Assets.Get<Template>("Misc/Splash"), Car.Position + Vector3.UnitY * Surface, Quaternion.Identity);
        Drive.Fades.faderpanel.IsShown = true;
        Drive.Fades.faderpanel.Play(Motion.Alpha, 0, 1, SeesSplash, Ease.InCubic);
        kervController.KillEngine();
        body.Velocity /= Slowed;
        body.FeelsGravity = false;
        yield return Wait.Seconds(SeesSplash);
        Drive.Views.finishedEventCinematicFade.IsShown = true;         // until the car is back: nobody wants to see the bottom
        Drive.Fades.faderpanel.IsShown = false;
        body.Wake();                            // who sinks slowly would fall asleep in a second, and then hang in the air over the road
        yield return Wait.Seconds(CarriedAfter - SeesSplash);
        LetGo();
        Drive.Scores.restartingCar = true;  // it may have landed on the bottom of the sea
        Drive.Scores.ForgetJump();
        if (!restartTransformCar.Object.IsAlive && Drive.Way.restpoint is { } road) restartTransformCar = road;
        var (place, rotation) = Drive.Way.OutOfTheWater(restartTransformCar);
        MakeRoom(place);
        PlaceCar(place + Vector3.UnitY * DropHeight, rotation);
        Drive.SpeedCameras.Sleep();
    }

    /// <summary>Also when he has asked for the way back himself meanwhile: the picture would stay dark.</summary>
    void LetGo()
    {
        isCarried = false;
        Drive.Fades.faderpanel.IsShown = false;
        Drive.Views.UseTPSCamera();
        CarBody.FeelsGravity = true;
        kervController.StartEngine();
    }

    /// <summary>Nobody lands on somebody else's roof, or on what lies about.</summary>
    /// <param name="hasLanded">He stands there already, and the lamp that he has just felled would rise before his eyes.</param>
    internal void MakeRoom(Vector3 place, bool hasLanded = false)
    {
        Span<Collider> near = new Collider[32];
        int count = PoolManager.InstanceExists ? World.Physics.Queries.Overlap(place, Room, near, others) : 0;
        foreach (var other in near[..count])
            if (other.Body is { } body && body != CarBody) PoolManager.Instance.ReturnToPool(body);
        count = World.Physics.Queries.Overlap(place, InTheWay, near, hasLanded ? others : null);
        foreach (var other in near[..count])
            if (other.Body is { } body && body != CarBody) body.Object.IsOn = false;
    }

    /// <summary>
    /// The camera stands behind it at once, instead of gliding there. Whoever begins a run anew out of the water isn't carried away from its start.
    /// </summary>
    internal void PlaceCar(Vector3 position, Quaternion rotation)
    {
        if (isCarried)
        {
            carrying?.Stop();
            LetGo();
        }
        Car.Place(position, rotation);
        rolled = Clock.GameTime;                // nobody asks to be helped again
        putTo = null;
        Drive.Way.GoOnFrom(position);
        Drive.Scores.GoOnFrom(position);
        StopCar();
        kervController.TakeFirstGear();
        TheManager.kerv_camera.Object.Get<CameraFollow>().BeginAnew();
    }

    internal void StopCar() => kervController.Halt();

    /// <summary>Whatever was in the car's way as it was put there must not throw it.</summary>
    public IEnumerator<Wait> KeepCarSamePlace()
    {
        yield return Wait.NextFrame;
        StopCar();
    }
}
