using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>Back on its wheels, out of the water, over a crash.</summary>
public sealed class CarRescue : DrivePart
{
    public IReadOnlyList<Sound> crashHumanClips = [];
    public SceneObject? crashFinishedSmoke;
    public Element crashedWarningParent = null!, returnedNotice = null!, scratchNotice = null!;
    public Text returnedLabel = null!;
    public Func<Vector3, Vector3?>? WayToMark;      // where it leads on from a road, if he has set one
    public Func<Vector3, Vector3?>? WayOn;          // likewise, to whatever he is shown next

    /// <summary>From there on it smokes: of all the damage that a car can take.</summary>
    public const float Battered = 0.6f;

    const float Steams = 0.25f, SteamLasts = 12;                // likewise, by one blow; seconds
    const float Scratches = 0.04f;              // likewise: one sees it
    const float OneBlow = 0.3f;                 // seconds

    const float FromThere = 10;                 // metres from the last press; whoever hasn't got farther is still stuck
    const float Again = 8;                      // seconds in which a second press means the road, however far he has rolled on beside it
    const float Twice = 0.8f;                   // seconds in which a second press means the first one
    const float OwnWay = 60;                    // metres from where he left the course
    const float NearBy = 40;                    // metres from where he is
    const float Stands = 12, Rolls = 10;        // kilometres per hour
    const float OnItsSide = 0.3f;               // how much of its roof still looks up
    const float Tries = 2.5f;                   // seconds until somebody who gets nowhere is told of the way out
    const float Touches = 0.6f, FreeAhead = 8;  // metres around a car, and before it
    const float Settles = 0.3f;                 // metres above the road
    const float DropHeight = 3;                 // metres above the road from which a car that was moved falls onto its wheels
    const float Bridge = 8;                     // metres; none is higher above what it crosses
    const float BeyondCrossing = 16;            // metres from its middle, where its streets have begun
    const float Edge = 18, Steep = 4;           // metres before a car, and up or down there
    const float SeesSplash = 0.9f, CarriedAfter = 1;            // seconds from where it meets the water
    const float Surface = 1;                    // metres above a car that sinks
    const float Slowed = 6;
    const float Room = 12, InTheWay = 4;        // metres around the place from which other cars are taken away, and whatever is loose

    const float HisWay = 40;                    // degrees up to which a street leads where he wants to go

    static readonly float[] turns = [0, 20, -20, 40, -40, 60, -60, 80, -80];      // degrees at which it looks for a street
    static readonly Vector3 carRoom = new(2, 0.8f, 4.4f);       // metres
    static readonly int others = Layers.Mask(Layers.Character, Layers.BigDynamic);
    static readonly int obstacles = Layers.Mask(Layers.Default, Layers.SimpleStaticObject, Layers.ComplexStaticObject);

    readonly Trail trail = new();
    Vector3? resetFrom;
    (Vector3 Place, float Heading)? putTo;      // by the last press, and nobody has put the car elsewhere since
    double againUntil, rolled, steamsUntil, putAt = double.NegativeInfinity;
    float knownDamage, blow;
    double struckAt;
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
        WatchDamage();
        RememberWay();
    }

    /// <summary>The nearest road.</summary>
    public Transform? restpoint => World.Find<RestartCarPositions>()?.Nearest(Car.Position);

    /// <summary>
    /// Whoever lies on his side or roof with room around him gets his wheels back where he is. Whoever has them beside the road, stands against
    /// something, in a jam, too, asks again, or races, is back on the road that he came, at once.
    /// </summary>
    public void ResetOrReturn()
    {
        if (isCarried || Clock.GameTime < putAt + Twice) return;
        bool isOnRoad = kervController is { OnGround: true, IsOnRoad: true };
        bool asksAgain = resetFrom is { } last && (Vector3.Distance(Car.Position, last) < FromThere || Clock.GameTime < againUntil && !isOnRoad);
        bool isStuck = asksAgain || kervController.OnGround && !isOnRoad || StandsAgainstSomething || HasLostHisRun || IsUnderSomething;
        bool hasTried = IsStuck;
        (resetFrom, againUntil, rolled) = (Car.Position, Clock.GameTime + Again, Clock.GameTime);
        Say(isStuck ? Drive.Run is { IsEventRunning: true, discipline.StaysInPlace: true } ? "Back to the start" : "Back on the road" : "On your wheels. Again for the road");
        if (!isStuck)
        {
            if (Car.Up.Y < OnItsSide) StopCar();                // it slid, and he doesn't expect to roll on
            ResetCar();
            return;
        }
        Drive.Scores.ForgetJump();              // first, or it would be paid as if it had ended on land
        Drive.Scores.FinishedScore();
        if (Drive.Parkour.LastGate != null) Drive.Parkour.ReturnParkour();
        else PutOnRoad(hasTried);
        (resetFrom, putAt) = (Car.Position, Clock.GameTime);
    }

    bool LooksForGates => Drive.Run is { IsEventRunning: true, discipline.Gate: not null };

    /// <summary>Against the clock, one press has to do: whoever doesn't roll along his course any more wants to be back on it.</summary>
    bool HasLostHisRun => LooksForGates
        && (kervController.speed < Stands || Drive.Gates.IsMissedFrom(Car.Position) || !Drive.Gates.IsFollowed(Car.Position, CarBody.Velocity));

    bool StandsAgainstSomething
        => CarBody.Velocity.Length() * 3.6f < Stands && !IsFree(Car.Position, Car.Angles.Y, Touches, obstacles | Layers.Mask(Layers.BigDynamic));

    /// <summary>It would come down on the awning of a shop.</summary>
    bool IsUnderSomething
        => World.Physics.Queries.Sweep(Car.Position + Vector3.UnitY, carRoom.X / 2, Vector3.UnitY, DropHeight + carRoom.Y, out _, obstacles, CarBody, withTriggers: false);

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
        var (place, heading) = putTo is { } last && Vector3.Distance(last.Place, Car.Position) < FromThere && !hasTried ? last : PlaceOnRoad();
        MakeRoom(place);
        PlaceCar(place + Vector3.UnitY * Settles, Rotations.About(Vector3.UnitY, heading));
        putTo = (place, heading);
    }

    (Vector3 Place, float Heading) PlaceOnRoad()
    {
        if (Drive.Run is { IsEventRunning: true, discipline.StaysInPlace: true } && Drive.Gates.LastPassed is { } start) return (start.Position, start.Angles.Y);
        var (place, heading) = WayBack();
        place = OnTop(place, heading);
        return (!LooksForGates && RoadSide.Of(place, heading) is var edge && HasRoom(edge, heading) ? edge : place, heading);
    }

    /// <summary>Along the road that he came. Whoever has left it for too long goes on from his last gate or, without a run, on the nearest road.</summary>
    (Vector3 Place, float Heading) WayBack()
    {
        var known = Drive.Gates.LastPassed ?? restpoint ?? Car;
        if (LooksForGates)
        {
            // Whoever came along the pavement would pass beside the gate once more.
            return trail.Return(HasRoom) is var (mark, way) ? Drive.Gates.BackOn(mark, way, HasRoom) : (known.Position, known.Angles.Y);
        }
        var (place, heading) = trail.Return(IsOutOfTheWay, mayTurn: true) ?? trail.Return(HasRoom, mayTurn: true) ?? RoadNearBy(inSight: false) ?? (known.Position, known.Angles.Y);
        bool isFar = Vector3.Distance(place, Car.Position) > NearBy;
        // A quay is road all over, and he came across it to the wall that he has met.
        if ((isFar || RoadCar.IsWithTraffic == null && StreetAt(place, heading, 0) == null) && RoadNearBy(inSight: !isFar) is var (road, along)) (place, heading) = (road, along);
        heading = WithTheTraffic(place, TowardsMark(place, AlongTheStreet(place, heading)));
        if (IsOutOfTheWay(place, heading)) return (place, heading);
        foreach (var before in RoadSide.Before(place, heading))
            if (IsOutOfTheWay(before, heading)) return (before, heading);
        return (place, heading);
    }

    /// <summary>Whoever has driven beside the road for a while, or just crossed one, left his trail far behind.</summary>
    (Vector3 Place, float Heading)? RoadNearBy(bool inSight)
    {
        float heading = Car.Angles.Y;
        foreach (var place in RoadSide.Around(Car.Position, heading, FromThere, NearBy))
            if (IsOutOfTheWay(place, heading) && (!inSight || IsInSight(place))) return (place, heading);
        return null;
    }

    bool IsInSight(Vector3 place)
        => place - Car.Position is var way && !World.Physics.Queries.Ray(Car.Position + Vector3.UnitY * 1.2f, way.Normalized, way.Length(), out _, obstacles, withTriggers: false);

    /// <summary>He may have come across it.</summary>
    static float AlongTheStreet(Vector3 place, float heading) => StreetAt(place, heading, 0) ?? heading;

    /// <summary>To the next boxes, if he is paid for those.</summary>
    float TowardsMark(Vector3 place, float heading)
        => (Drive.Run.IsInEvent ? WayOn : WayToMark)?.Invoke(place) is { } ahead && MathF.Abs(Angles.Between(heading, Angles.Heading(ahead - place))) > 90 ? heading + 180 : heading;

    /// <summary>He may have come up a one-way street.</summary>
    float WithTheTraffic(Vector3 place, float heading) => !Drive.Run.IsInEvent && RoadSide.IsOneWay(place, heading + 180) ? heading + 180 : heading;

    static float? StreetAt(Vector3 place, float heading, float ahead, float most = 180)
    {
        foreach (float aside in turns)
        {
            if (MathF.Abs(aside) > most) break;
            var way = Vector3.Transform(Vector3.UnitZ, Rotations.About(Vector3.UnitY, heading + aside));
            if (RoadCar.RoadAlong?.Invoke(place + way * ahead, way) is { } road) return Angles.Heading(road);
        }
        return null;
    }

    /// <summary>
    /// The way of the street there that leads most nearly where he wants to go. In a crossing his own may not be noted, but around it, and the one that
    /// is would lead him aside.
    /// </summary>
    float FacingTheRoad(Vector3 place, float wanted, float otherwise)
        => (StreetAt(place, wanted, 0, HisWay) ?? StreetAt(place, wanted, BeyondCrossing, HisWay) ?? StreetAt(place, wanted, 0) ?? StreetAt(place, wanted, BeyondCrossing)) is { } road
            && IsFree(place, road, 0, obstacles) ? WithTheTraffic(place, road) : otherwise;

    /// <summary>At the beginning and after a run one looks at the road on, and not back or at a house.</summary>
    internal void FaceTheRoad()
    {
        if (isCarried) return;
        var (place, before) = (Car.Position, Car.Angles.Y);
        float wanted = Wanted();
        if (FacingTheRoad(place, wanted, before) == before && !IsOpen(place, wanted) && RoadNearBy(inSight: false) is var (road, _))
        {
            place = road;                   // between trees nobody can turn
            wanted = Wanted();
        }
        // Where no street is, on gravel, say, he looks straight to it.
        float heading = FacingTheRoad(place, wanted, IsOpen(place, wanted) && !EndsAhead(place, wanted) ? wanted : before);
        bool turnsRound = MathF.Abs(Angles.Between(before, heading)) > 90;
        if (turnsRound && RoadSide.Of(place, heading) is var side && HasRoom(side, heading)) place = side;         // or he would face the traffic
        PlaceCar(place + Vector3.UnitY * Settles, Rotations.About(Vector3.UnitY, heading));

        float Wanted() => WayOn?.Invoke(place) is { } ahead ? Angles.Heading(ahead - place) : before;
    }

    bool IsOutOfTheWay(Vector3 place, float heading) => HasRoom(place, heading) && RoadSide.IsClear(place, AlongTheStreet(place, heading));

    bool HasRoom(Vector3 place, float heading)
        => (LooksForGates ? !Drive.Gates.IsMissedFrom(place) : RoadSide.IsRoad(place, heading)) && IsOpen(place, heading);

    bool IsOpen(Vector3 place, float heading)
        => IsFree(place, heading, 0, obstacles)
            && IsFree(place + Vector3.Transform(Vector3.UnitZ, Rotations.About(Vector3.UnitY, heading)) * (FreeAhead / 2), heading, 0, obstacles);

    /// <summary>A road may be noted below the bridge that carries it, and a car that is put into the deck never gets out.</summary>
    Vector3 OnTop(Vector3 place, float heading)
        => !IsFree(place, heading, 0, obstacles) && World.Physics.Queries.Ray(place + Vector3.UnitY * Bridge, -Vector3.UnitY, Bridge, out var deck, obstacles, withTriggers: false)
            ? deck.Point : place;

    /// <summary>Above the road, so that a slope is no wall.</summary>
    bool IsFree(Vector3 place, float heading, float around, int of)
    {
        Span<Collider> near = new Collider[8];
        var size = carRoom + new Vector3(around, 0, around) * 2;
        int count = World.Physics.Queries.Overlap(place + Vector3.UnitY * 1.1f, size, Rotations.About(Vector3.UnitY, heading), near, of);
        foreach (var other in near[..count])
            if (!other.IsTrigger && other.Body != CarBody) return false;
        return true;
    }

    /// <summary>Where the car rolls on a road, or along its course, which may lead over a quay, it may be put back later.</summary>
    void RememberWay()
    {
        var velocity = CarBody.Velocity;
        bool rolls = kervController.OnGround && Vector3.Dot(velocity, Car.Forward) * 3.6f > Rolls
            && (kervController.IsOnRoad || LooksForGates && Drive.Gates.IsFollowed(Car.Position, velocity));
        if (rolls && !HasSwerved) trail.Add(Car.Position, Angles.Heading(velocity));
    }

    /// <summary>Off the course of a run, into a side street, say. Whoever goes on there has found a way of his own.</summary>
    bool HasSwerved => LooksForGates && trail.EndsNear(Car.Position, OwnWay) && !Drive.Gates.IsFollowed(Car.Position, CarBody.Velocity);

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
        float heading = kervController.speed < Stands ? FacingTheRoad(Car.Position, Car.Angles.Y, Car.Angles.Y) : Car.Angles.Y;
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
        if (!restartTransformCar.Object.IsAlive && restpoint is { } road) restartTransformCar = road;
        var (place, rotation) = (restartTransformCar.Position, restartTransformCar.Rotation);
        if (Drive.Run.IsEventRunning && Drive.Parkour.LastGate == null)
        {
            // The nearest road may lie beyond the next gate, and a bath would be a short cut.
            (place, float heading) = WayBack();
            rotation = Rotations.About(Vector3.UnitY, heading);
        }
        place = OnTop(place, Rotations.ToAngles(rotation).Y);
        if (!LooksForGates && Drive.Parkour.LastGate == null) rotation = Rotations.About(Vector3.UnitY, FromTheEdge(place, Rotations.ToAngles(rotation).Y));
        MakeRoom(place);
        PlaceCar(place + Vector3.UnitY * DropHeight, rotation);
        Drive.SpeedCameras.Sleep();
    }

    /// <summary>Whoever looks at the water that he has just come out of drives into it again.</summary>
    float FromTheEdge(Vector3 place, float heading) => EndsAhead(place, heading) && !EndsAhead(place, heading + 180) ? heading + 180 : heading;

    bool EndsAhead(Vector3 place, float heading)
    {
        var ahead = place + Vector3.Transform(Vector3.UnitZ, Rotations.About(Vector3.UnitY, heading)) * Edge + Vector3.UnitY * Steep;
        return !World.Physics.Queries.Ray(ahead, -Vector3.UnitY, 2 * Steep, out _, Layers.Ground, withTriggers: false);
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
        trail.GoOnFrom(position);
        Drive.Scores.GoOnFrom(position);
        StopCar();
        kervController.TakeFirstGear();
        TheManager.kerv_camera.Object.Get<CameraFollow>().BeginAnew();
    }

    internal void StopCar() => CarBody.Velocity = CarBody.Spin = Vector3.Zero;

    /// <summary>Whatever was in the car's way as it was put there must not throw it.</summary>
    public IEnumerator<Wait> KeepCarSamePlace()
    {
        yield return Wait.NextFrame;
        StopCar();
    }

    /// <summary>Steam or smoke comes out of its engine.</summary>
    public bool IsSmoking => kervController.Damage > Battered || kervController.Damage > Steams && Clock.GameTime < steamsUntil;

    /// <summary>After one hard blow it steams, which one sees from behind, too; after too many it smokes until somebody mends it.</summary>
    void WatchDamage()
    {
        float damage = kervController.Damage;
        if (damage > knownDamage)
        {
            if (Clock.GameTime > struckAt + OneBlow) blow = 0;
            (blow, struckAt) = (blow + damage - knownDamage, Clock.GameTime);
            if (blow > Steams) steamsUntil = Clock.GameTime + SteamLasts;
            if (blow > Scratches && !Drive.Run.IsInEvent) NameFirstScratch();
        }
        knownDamage = damage;
        crashedWarningParent.IsShown = IsSmoking;
        if (damage > Steams == crashFinishedSmoke.IsAlive) return;
        if (damage > Steams) CrashedCarFinished();
        else crashFinishedSmoke!.Destroy();
    }

    /// <summary>Whoever has bought the car was told of it.</summary>
    void NameFirstScratch()
    {
        string key = TheManager.currentCarID + SavedKeys.Scratched;
        if (Saved.Int(key) > 0) return;
        Saved.Set(key, 1);
        scratchNotice.IsShown = true;
    }

    public void CrashedCarFinished() => crashFinishedSmoke
        = World.Instantiate(World.Assets.Get<Template>("Misc/EngineCrashedSmoke"), Car.Position, Car.Rotation, TheManager.carObject);

    public void CrashedCar(float intensity) => PlayCrashHuman();

    public void PlayCrashHuman()
    {
        if (crashHumanClips.Count > 0) Drive.effectAudioSource.PlayOnce(World.Random.Pick(crashHumanClips));
    }
}
