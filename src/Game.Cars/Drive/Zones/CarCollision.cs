namespace Game.Cars;

/// <summary>Tells the drive what the car drives into, by tags, and knows whether it is in the air.</summary>
[OncePerBody]
public sealed class CarCollision : Component
{
    public MenuController menuController = null!;

    public bool grounded;                   // stands on its wheels
    public bool firstTimeGrounded;          // has landed once since the scene began
    public bool touched;                    // has hit something in the air, so this jump doesn't count

    public const int BoxPoints = 300;       // for a box of a street show, or against one

    const int FoundCash = 200;
    const float CrashIntensity = 50;
    const float BlastForce = 1_000_000, BigBlastForce = 3_000_000, BlastRadius = 100;       // newtons, for one step; metres
    const float BoxResists = 100_000;       // newtons, for one step
    const float HardBlow = 5;               // metres per second by which it throws the car off its way; what falls over never does
    const float BoardsFollow = 0.5f;        // share of the car's speed that goes over to what was smashed
    const float BoostOpensView = 7;         // degrees

    RoadCar car = null!;
    Body body = null!;
    SceneObject? boosterObject;
    double lastContact = double.NegativeInfinity;

    /// <summary>Something else than its wheels holds it.</summary>
    public bool IsLying => Clock.StepTime - lastContact < 2 * Clock.StepLength;

    protected override void Started() => (car, body) = (Object.Get<RoadCar>(), Object.Get<Body>());

    // ---- in the air ------------------------------------------------------------------------------------------------------

    protected override void Step()
    {
        bool front = car.FrontWheelCollider.isGrounded, rear = car.RearWheelCollider.isGrounded;
        if (!grounded && front && rear) Land();
        else if (grounded && !front && !rear) TakeOff();
        if (menuController.IsAlive && car.Jolt > HardBlow) menuController.Scores.Knock();
    }

    void Land()
    {
        touched = false;
        if (menuController.IsAlive) menuController.Scores.resetingCar = menuController.Scores.restartingCar = false;       // an arena has none
        grounded = firstTimeGrounded = TheManager.kerv_camera.carGrounded = true;
    }

    /// <summary>A jump never begins with a spin.</summary>
    void TakeOff()
    {
        if (menuController.IsAlive) menuController.Scores.jumpedPoint = Transform.Position;
        grounded = TheManager.kerv_camera.carGrounded = false;
        body.Spin = Vector3.Zero;
    }

    protected override void ContactBegan(Contact contact)
    {
        lastContact = Clock.StepTime;
        if (!TheManager.menu && !grounded && contact.Other.Object.Tag != "destructibleProp") touched = true;
    }

    protected override void ContactStayed(Contact contact) => lastContact = Clock.StepTime;

    // ---- into something --------------------------------------------------------------------------------------------------

    protected override void TriggerEntered(Collider other)
    {
        var (item, drive) = (other.Object, menuController);
        switch (item.Tag)
        {
            case "eventInfoTrigger": drive.SpeedCameras.Approach(item.Parent!); break;
            case "interactiveTrigger": CallByName(item.Get<InteractiveTrigger>().voidEnterName); break;
            case "destructibleProp": Break(item); break;
            case "pointbox":
                Smash(item, "Misc/PointBoxRigidbody");
                drive.StreetShow.StreetShowPointUp(BoxPoints);
                break;
            case "antibox":
                Smash(item, "Misc/AntiBoxRigidbody");
                drive.StreetShow.StreetShowPointDown(BoxPoints);
                break;
            case "ShopTrigger": drive.Signposts.ShopTrigger(item.Name, true); break;
            case "event":
                drive.eventProperties = item.Get<EventProperties>();
                drive.Offer.ActivateEventTriggerParent();
                break;
            case "speedCamera": PassSpeedCamera(item); break;
            case "checkpoint": drive.Gates.MoveCheckpointCollider(); break;
            case "speedBoost": Boost(); break;
            case "tnt":
                drive.Damage.CrashedCar(CrashIntensity);
                Explode(item, BlastForce);
                break;
            case "bigTnt": Explode(item, BigBlastForce); break;
            case "restartZone": drive.Rescue.CarryBack(item.Get<RestartCarPositions>().Nearest(Transform.Position)); break;
            case "cash":
                item.Get<ItemProperties>().Take();
                item.Destroy();
                drive.Finds.GeneralCash(FoundCash);
                break;
            case "item":
                var found = item.Get<ItemProperties>();
                drive.Finds.GeneralItem(found.itemType, found.itemID);
                item.Destroy();
                break;
            case "diamond":
                drive.Finds.DiamondCollect(item.Get<DiamondProperties>().diamondID);
                item.Destroy();
                break;
            case "detailArea": item.Children[0].IsOn = true; break;
            case "lockedMap": drive.Signposts.ComeTo(item.Get<LockedMapKeeper>()); break;
        }
    }

    /// <summary>Also when the trigger was taken away while the car stood in it.</summary>
    protected override void TriggerLeft(Collider other)
    {
        var (item, drive) = (other.Object, menuController);
        switch (item.Tag)
        {
            case "eventInfoTrigger": drive.SpeedCameras.Leave(item.Parent!); break;
            case "detailArea": item.Children[0].IsOn = false; break;
            case "interactiveTrigger": CallByName(item.Get<InteractiveTrigger>().voidExitName); break;
            case "ShopTrigger": drive.Signposts.ShopTrigger(item.Name, false); break;
            case "event": drive.Offer.PassEventTrigger(); break;
            case "speedBoost": EndBoost(); break;
            case "lockedMap": drive.Signposts.LeaveGate(); break;
        }
    }

    /// <summary>In the next frame, since it may switch whole areas off while triggers are being told.</summary>
    void CallByName(string operation) => After(0, () => menuController.Object.Call(operation));

    void PassSpeedCamera(SceneObject camera)
    {
        var (drive, cameras, offered, properties) = (menuController, menuController.SpeedCameras, menuController.eventProperties, camera.Get<EventProperties>());
        if (cameras.Sleeps(camera.Transform) && car.speed < camera.Get<SpeedCameraKeeper>().requiredSpeed) return;
        drive.eventProperties = properties;
        cameras.requiredSpeed = camera.Get<SpeedCameraKeeper>().requiredSpeed;
        cameras.currentReward = properties.cashReward;
        cameras.speedCameraRot = camera.FindBelow<EventIconRotator>()?.Transform.Rotation ?? Quaternion.Identity;
        cameras.SpeedCamera();
        // The ring of an event may lie just before it, and what it offers can still be taken.
        if (drive.Offer.eventTriggerParent.IsShown && offered.IsAlive) drive.eventProperties = offered;
    }

    // ---- things that break -------------------------------------------------------------------------------------------------

    void Break(SceneObject prop)
    {
        var broken = World.Instantiate(prop.Get<DestructibleProp>().objectToInstantiate, prop.Transform.Position, prop.Transform.Rotation);
        broken.Transform.LocalScale = prop.Transform.LocalScale;
        prop.Destroy();
    }

    void Smash(SceneObject box, string path)
    {
        var scraps = World.Instantiate(World.Assets.Get<Template>(path), box.Transform.Position, Rotations.About(Vector3.UnitY, Transform.Angles.Y));
        scraps.Transform.LocalScale = box.Transform.LocalScale;
        foreach (var board in scraps.Children) board.Find<Body>()?.Velocity += body.Velocity * BoardsFollow;
        box.Destroy();
        body.Add(Push.Force, Transform.Forward * -BoxResists);
        menuController.effectAudioSource.PlayOnce(menuController.StreetShow.boxImpactClip);
    }

    void Explode(SceneObject barrel, float force)
    {
        var place = barrel.Transform.Position;
        body.Blast(Push.Force, force, place, BlastRadius);
        World.Instantiate(World.Assets.Get<Template>("Misc/TntEffect"), place, Quaternion.Identity);
        barrel.Destroy();
    }

    // ---- boost pads --------------------------------------------------------------------------------------------------------

    void Boost()
    {
        EndBoost();
        boosterObject = World.Instantiate(World.Assets.Get<Template>("Misc/SpeedBooster"));
        boosterObject.Get<SpeedBooster>().carRigidbody = body;
        OpenView(BoostOpensView);
    }

    void EndBoost()
    {
        if (boosterObject == null) return;
        boosterObject.Destroy();
        boosterObject = null;
        OpenView(-BoostOpensView);
    }

    static void OpenView(float degrees)
    {
        TheManager.kerv_camera.TPSMinimumFOV += degrees;
        TheManager.kerv_camera.TPSMaximumFOV += degrees;
    }
}
