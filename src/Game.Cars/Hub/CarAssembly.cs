/*
 * Reads what is stored for the current car into the shared fields of TheManager and builds the car
 * from them. GetCurrentCarValues comes first, since the template paths and part choices rest on
 * currentCarID and the IDs that it fills in. CreateCarForGamePlay then makes the camera and the
 * full car and fits wheels, parts, lights and suspension; CreateCarForMenu makes the simpler model
 * with its parts position and light below. Many helpers take the car from the shared fields and
 * not as an argument, so the order of calls matters.
 */
using RooftopRedline.Engine.Ui;
using static Game.Cars.TheManager;

namespace Game.Cars;

/// <summary>The current car, put together from what is stored for it.</summary>
public static class CarAssembly
{
    const float PivotAway = 4.5f;                       // metres from the middle of the car to where the eye's distance is measured

    static Assets Assets => World.Current.Assets;

    /// <summary>For a car without a paint shop's word: what the shop sold.</summary>
    public static Colour ColourOf(string key, Colour stock, bool mayBeClear = false)
    {
        // A stored colour with alpha 0 counts as missing, because that is also how an absent one
        // is told. Where clear is a valid choice, the colour must turn back into exactly the saved
        // text to count as stored. A value that isn't finite gives the stock colour, and the rest
        // is clamped, so a red of 1.4 becomes 1.
        var stored = Saved.Colour(currentCarID + key);
        bool isThere = stored.A > 0 || mayBeClear && stored.ToText() == Saved.Text(currentCarID + key);
        return isThere && float.IsFinite(stored.Values.Length()) ? new(Vector4.Clamp(stored.Values, default, Vector4.One)) : stock;
    }

    /// <summary>The same for a number, within what the garage can set.</summary>
    public static float FinishOf(string key, float stock, float least = 0, float most = 1)
        => World.Current.Store.Has(currentCarID + key) ? Math.Clamp(Saved.Float(currentCarID + key), least, most) : stock;

    /// <summary>
    /// The height limits serve both the clamp in Stance and the slider of TuningStanceSetter, so
    /// changing them moves the slider's ends too. Half way along it gives 0.02 + 0.5 * 0.2 = 0.12
    /// metres.
    /// </summary>
    public const float LowestStance = 0.02f, HighestStance = 0.22f, WidestCamber = 15;         // metres, degrees

    /// <summary>How the wheels of the current car lean, and how high it stands.</summary>
    public static (float Camber, float Height) Stance
    {
        get
        {
            var stock = StockOf(currentCarID)!;
            // Only stored values are clamped, camber to between 0 and WidestCamber; the stock
            // figures are returned as they are.
            return (FinishOf(SavedKeys.CurrentCamberValue, stock.stockCamber, most: WidestCamber),
                FinishOf(SavedKeys.CurrentSuspensionHeightValue, stock.stockSuspensionHeight, LowestStance, HighestStance));
        }
    }

    // ---- what is stored ------------------------------------------------------------------------------------------------

    public static void GetCurrentCarValues(bool rereadCarID)
    {
        // With false the ID in memory stays, so values can be read for a car other than the saved
        // one.
        if (rereadCarID) currentCarID = Saved.Text(SavedKeys.CurrentCarID);
        if (StockOf(currentCarID) == null) currentCarID = FirstCar;             // one that is gone, or a store that nobody has written yet
        // Keys begin with the car's ID, which gives each car its own set of parts.
        string Part(string key) => Saved.Text(currentCarID + key);
        var stock = StockOf(currentCarID)!;
        currentCarLevel = stock.requiredLevel;
        currentRimType = Part(SavedKeys.CurrentRimType);
        // A stored rim counts only if its template can be found, as InstantiateWheels builds from
        // the ID with no check of its own. The tyre size below is treated the same way.
        currentRimID = Assets.Find<Template>("Wheels/Rims/" + Part(SavedKeys.CurrentRimID)) == null ? stock.stockRimID : Part(SavedKeys.CurrentRimID);
        currentTireSizeID = Assets.Find<Template>(TirePath(Part(SavedKeys.CurrentTireSizeID))) == null
            ? stock.stockTireSizeID : Part(SavedKeys.CurrentTireSizeID);
        currentTireType = Part(SavedKeys.CurrentTireType);
        // Looked up in the folder of this very car, so the ID must be settled by now. A part that
        // isn't there gives way to OwnPart.
        currentHoodID = BodyPart("Hoods", SavedKeys.CurrentHoodID);
        currentRoofScoopID = Part(SavedKeys.CurrentRoofScoopID);
        currentSpoilerID = BodyPart("Spoilers", SavedKeys.CurrentSpoilerID);
        currentVinylID = Part(SavedKeys.CurrentVinylName);
        currentVinylType = Part(SavedKeys.CurrentVinylType);
        currentWindowStickerID = Part(SavedKeys.CurrentWindowStickerID);
        currentTireSideID = Part(SavedKeys.CurrentTireSideID);

        string BodyPart(string kind, string key)
            => Assets.Find<Template>($"{BodyPartsOf(currentCarID, kind)}/{Part(key)}") == null ? OwnPart : Part(key);
    }

    /// <summary>
    /// Has to name a car with stock data, because GetCurrentCarValues falls back on it and reads
    /// its stock unchecked. OwnPart has the same text but names a part, not a car.
    /// </summary>
    public const string FirstCar = "010";

    /// <summary>Everything that was paid for shows, and what the shop sold where nothing was.</summary>
    public static void SetPartColors() => Workshop.Wear(new(StockOf(currentCarID)!, IsPaid: true));

    /// <summary>Height and lean of the wheels of the car that is being dealt with.</summary>
    public static void SetSuspension(float camber, float height)
    {
        // Works on the car in kerv_controller, which must be set before the first call. Both axles
        // get the same camber.
        var car = kerv_controller;
        car.FrontWheelCollider.camber = car.RearWheelCollider.camber = camber;
        // Lift is counted from the stock height. With a stock height of 0.10, a height of 0.16
        // gives 0.06 * 0.5 = 0.03, the stock height itself gives 0, and anything lower gives a
        // negative lift.
        car.Lift = (height - car.Object.Get<StockCarProperties>().stockSuspensionHeight) * LiftShare;
    }

    const float LiftShare = 0.5f;                       // of the slider's way: arches have only so much room

    // ---- wheels --------------------------------------------------------------------------------------------------------

    static string TirePath(string size) => $"Wheels/Tires/Standard/{size}_Tire";

    /// <summary>How large a rim is within its tyre.</summary>
    public static float CurrentRimSize(string tireSize) => tireSize switch
    {
        "010" => 1.21f, "020" => 1.17f, "030" => 1.09f, "050" => 0.9f, "060" => 0.8f, "070" => 0.75f, _ => 1,
    };

    /// <summary>Puts the current rims and tyres on a car, in place of those that it has.</summary>
    public static void InstantiateWheels(SceneObject car) => InstantiateWheels(car, currentRimID, currentTireSizeID);

    /// <summary>
    /// Takes the IDs as arguments, so a car can wear wheels that aren't the current ones.
    /// </summary>
    public static void InstantiateWheels(SceneObject car, string rimID, string tireSizeID)
    {
        var (stock, places) = (car.Get<StockCarProperties>(), car.Get<PartKeeperSimple>().wheelPositions);
        var (rim, tire) = (Assets.Get<Template>("Wheels/Rims/" + rimID), Assets.Get<Template>(TirePath(tireSizeID)));
        float rimSize = CurrentRimSize(tireSizeID);
        // One index runs through the places, rimsFirst and tiresFirst, so both arrays need an
        // entry for each place.
        for (int i = 0; i < places.Length; i++)
        {
            // The old rim and tyre go first, which lets this be called again on the same car
            // without wheels piling up.
            stock.rimsFirst[i]?.Destroy();
            stock.tiresFirst[i]?.Destroy();
            // Only Y and Z are scaled, so the rim changes in diameter and keeps its width. Tyre
            // size 030 gives 1.09, while the tyre itself stays at 1.
            stock.rimsFirst[i] = Put(rim, places[i], i, new(1, rimSize, rimSize));
            stock.tiresFirst[i] = Put(tire, places[i], i, Vector3.One);
            // A brake has to fit into its rim.
            places[i].Parent!.Child("Caliper")?.Transform.LocalScale = places[i].Transform.LocalScale * new Vector3(1, rimSize, rimSize);
        }

        // They are made for the left side.
        static SceneObject Put(Template part, SceneObject place, int number, Vector3 scale)
        {
            var built = part.Build();
            // Even numbers stay as built and odd ones are turned round, so wheelPositions must
            // alternate, left side first.
            built.Transform.PlaceLocally(Vector3.Zero, Rotations.About(Vector3.UnitY, number % 2 == 0 ? 0 : 180));
            built.Transform.LocalScale = scale;
            place.Add(built);
            return built;
        }
    }

    // ---- hoods and spoilers --------------------------------------------------------------------------------------------

    /// <summary>What the car came with, whichever part it is.</summary>
    public const string OwnPart = "010";

    /// <summary>
    /// Both the check in GetCurrentCarValues and the building of parts go through here, so they
    /// look in the same folder, such as CarParts/010/Hoods.
    /// </summary>
    public static string BodyPartsOf(string carID, string kind) => $"CarParts/{carID}/{kind}";

    /// <summary>Puts the current hood and spoiler on a car, in place of those that it has.</summary>
    public static void InstantiateCarParts(string carID, PartKeeperSimple holder)
        => InstantiateCarParts(carID, holder, currentHoodID, currentSpoilerID);

    public static void InstantiateCarParts(string carID, PartKeeperSimple holder, string hoodID, string spoilerID)
    {
        SceneObject Build(string kind, string part) => Assets.Get<Template>($"{BodyPartsOf(carID, kind)}/{part}").Build();
        // A spoiler is built even when the car keeps its own, so each car needs a template for
        // OwnPart in its Spoilers folder as well as in Hoods.
        holder.Fit(Build("Hoods", hoodID), Build("Spoilers", spoilerID), keepsOwnSpoiler: spoilerID == OwnPart);
    }

    // ---- a car to drive ------------------------------------------------------------------------------------------------

    /// <summary>Builds the current car, ready to drive, and the camera that follows it.</summary>
    public static void CreateCarForGamePlay(Transform start)
    {
        var world = World.Current;
        // Rereads the saved car ID, whatever was in memory, before that ID goes into the path of
        // the car's template.
        GetCurrentCarValues(true);
        CarMaterials.GetMaterials();
        SetPartColors();
        kerv_camera = world.Instantiate(Assets.Get<Template>("KervCamera"), start.Position, start.Rotation).Get<ChaseCamera>();
        mainGamePlayCam = kerv_camera.Eye;
        cameraPosition = mainGamePlayCam.Transform;
        carObject = world.Instantiate(Assets.Get<Template>($"CarPrefabs/{currentCarID}_Car"), start.Position, start.Rotation);
        // The shared fields now point at the new car. SetSuspension, LookOverHood,
        // AddOffroadEffects and InstantiateBodyParts read them, so none of these may move above
        // this block.
        kerv_controller = carObject.Get<RoadCar>();
        carCollision = carObject.Get<CarCollision>();
        carKeeper = carObject.Get<CarKeeper>();
        currentPartKeeperSimple = carObject.Get<PartKeeperSimple>();
        var stock = carObject.Get<StockCarProperties>();

        // Must come before InstantiateBodyParts, which places the head light at the first of the
        // head flares set here.
        SwitchFlares(carObject.Get<LensFlaresArray>());
        FollowCar(stock);
        carKeeper.hoodCameraTransform.IsOn = carKeeper.insideCameraTransform.IsOn = true;
        carKeeper.driver = world.Instantiate(Assets.Get<Template>("Misc/Driver"), parent: carKeeper.driverPosition);
        AddOffroadEffects();
        CarMaterials.skidMat = world.Graphics.Materials["Misc/SkidMat"];
        InstantiateWheels(carObject);
        carObject.Get<WheelsInView>().Join(carKeeper.wheelTransforms);
        InstantiateCarParts(currentCarID, currentPartKeeperSimple);
        // Measures the hood that the part keeper holds, so it follows the fitting of the parts.
        LookOverHood();
        InstantiateBodyParts(menu: false);
        CarPerformance.SetCarPerformance();
        SetSuspension(Stance.Camber, Stance.Height);
        stockFrontPositionX = kerv_controller.FrontWheelCollider.Transform.LocalPosition.X;
        stockRearPositionX = kerv_controller.RearWheelCollider.Transform.LocalPosition.X;
        // currentPartsPosition is set by InstantiateBodyParts, which therefore has to have run.
        PlaceLensPivots(carKeeper, currentPartsPosition);
        currentHeadLensFlareStrenght = stock.headLensStrenght;
        // Cars whose lamps don't steer are finished here. A step meant for all cars belongs above
        // this line, or it would be skipped for them.
        if (!carKeeper.headLightSteer || carKeeper.frontSteerParent is not { } steers) return;
        headLensFlares!.SetParent(steers);
        headLightsParent!.SetParent(steers);
    }

    /// <summary>The eye on the hood stands above whatever has been bolted onto it.</summary>
    static void LookOverHood()
    {
        const float above = 0.1f;                       // metres
        // A hood without a moving part leaves the eye where the car has it.
        if (currentPartKeeperSimple.hood!.Find<MovingModel>() is not { } part) return;
        var eye = carKeeper.hoodCameraTransform.Transform;
        // The eye is only ever raised. With the part's top at 1.05, an eye at 1.0 goes to 1.15;
        // with the top at 0.8 it stays at 1.0.
        eye.LocalPosition = eye.LocalPosition with { Y = MathF.Max(eye.LocalPosition.Y, part.Mesh.Bounds.High.Y + above) };
    }

    static void SwitchFlares(LensFlaresArray flares)
    {
        (brakeLensFlares, backLensFlares, reverseLensFlares) = (flares.brakelights, flares.backlights, flares.reverselights);
        (headLensFlares, indicatorLensFlares) = (flares.headlights, flares.indicators);
        backLensFlares.IsOn = true;
        brakeLensFlares.IsOn = reverseLensFlares.IsOn = indicatorLensFlares.IsOn = headLensFlares.IsOn = false;
    }

    static void FollowCar(StockCarProperties stock)
    {
        // Whoever has never been in the settings has the middle of the slider.
        float setting = World.Current.Store.Has(SavedKeys.CarViewDistanceMultiplier)
            ? Math.Clamp(Saved.Float(SavedKeys.CarViewDistanceMultiplier), 0.87f, 1.37f) : 1;
        kerv_camera.playerCar = carObject.Child("c")!.Transform;
        // The stock distance is the nearest view: a setting of 0.87 gives 1 times it, 1 gives
        // 1.195 times and 1.37 gives 1.75 times.
        kerv_camera.distance = stock.stockCarViewDistance * ((setting - 0.87f) * 1.5f + 1);
        // Scales the height that the camera came with, from 0.98 times at 0.87 to 1.08 times at
        // 1.37. A second call on the same camera would multiply again.
        kerv_camera.height *= (setting - 0.97f) * 0.2f + 1;
    }

    static void AddOffroadEffects()
    {
        var world = World.Current;
        var sound = Assets.Get<Template>("Misc/OffroadSound").Build();
        carObject.Add(sound);
        offroadAudioSource = sound.Get<SoundSource>();
        sound.IsOn = false;
        var dust = Assets.Get<Template>("Misc/KervWheelSandDefault").Build();
        // Takes height and length from the rear wheel but sets X to 0, so one cloud of dust sits
        // midway between the two sides.
        dust.Transform.LocalPosition = kerv_controller.RearWheelCollider.Transform.LocalPosition with { X = 0 };
        carObject.Add(dust);
        kerv_controller.offroadParticles = dust.Get<Particles>();
        // Added last because it is handed both the sound and the particles made above.
        carObject.Add(new StirsUpGround(offroadAudioSource, kerv_controller.offroadParticles));
    }

    public static void PlaceLensPivots(CarKeeper keeper, SceneObject parts)
    {
        SceneObject head = new("Head lens pivot", new Vector3(0, 1, PivotAway)), rear = new("Rear lens pivot", new Vector3(0, 1, -PivotAway));
        parts.Add(head);
        parts.Add(rear);
        // The pivots are static on the two lens types, so the car handled last decides them for
        // all flares.
        FrontLens.pivot = keeper.headLensPivot = head.Transform;
        RearLensFlare.pivot = keeper.rearLensPivot = rear.Transform;
    }

    /// <summary>Lights, the places of the film camera, and the colour below the car.</summary>
    public static void InstantiateBodyParts(bool menu)
    {
        var world = World.Current;
        currentPartsPosition = currentPartKeeperSimple.partsParentPosition;
        // The lamp beam and the film camera's places are only for driving. They use the head
        // flares and the chassis, which CreateCarForGamePlay has set by then.
        if (!menu)
        {
            var lamp = headLensFlares!.Children[0].Transform.Position;
            headLightsParent = world.Instantiate(Assets.Get<Template>("Misc/HeadLight"), lamp, Quaternion.Identity, kerv_controller.chassis);
            headLightsParent.Name = "HeadLight";
            // Centred after it has been hung on the chassis, so that one lamp stands for both
            // sides.
            headLightsParent.Transform.LocalPosition = headLightsParent.Transform.LocalPosition with { X = 0 };
            headLightsParent.Transform.LocalAngles = new(10, 0, 0);
            headLight = headLightsParent.FindBelow<Beam>(alsoInactive: true);
            // Brightness multiplies red, green and blue, while alpha is set to 1.
            if (headLight != null) headLight.Colour = new(new Vector4(headLight.Colour.Values.AsVector3() * CarMaterials.headLampBrightness, 1));
            // The film camera's places take the position of the parts but the height of the first
            // wheel plus 0.5.
            var (parts, wheel) = (currentPartsPosition.Transform, currentWheelPositions[0].Transform.Position);
            cinematicCameraPositionsParent = world.Instantiate(Assets.Get<Template>("Misc/CinematicCameraPositions"),
                parts.Position with { Y = wheel.Y + 0.5f }, parts.Rotation, currentPartsPosition);
            cinematicCameraPositionsParent.IsOn = false;
        }
        if (Saved.Int(currentCarID + SavedKeys.CarLedEnabled) == 1 && carKeeper.IsAlive && carKeeper.shadowProjector.IsAlive)
        {
            // The light below the car is a copy of the shadow's projector with another material,
            // so the shadow may be destroyed only after the copying. The light replaces the
            // shadow, at 1.15 times its size.
            carKeeper.ledProjector = carKeeper.shadowProjector.Get<GroundProjector>().CopyBelow("Led", CarMaterials.carLedMat);
            carKeeper.ledProjector.Get<GroundProjector>().orthographicSize *= 1.15f;
            carKeeper.shadowProjector.Destroy();
        }
        // Run by hand at the end, when what is added above already hangs in its place.
        currentPartsPosition.Add(new LayerEditor { callManually = true, layerNo = Layers.CarParts }).EditLayers();
    }

    // ---- a car to look at ----------------------------------------------------------------------------------------------

    public static void CreateCarForMenu(Transform partsPosition, bool rereadCarID)
    {
        // The values name the model to build, and the model brings the part keeper that
        // InstantiateBodyParts reads. Wheels, hood, spoiler and suspension are not called for
        // here.
        GetCurrentCarValues(rereadCarID);
        InstantiateCarPartsSimple(partsPosition);
        InstantiateBodyParts(menu: true);
    }

    /// <summary>
    /// Only the position is used: the model stands unturned, whatever the rotation of the
    /// transform. It becomes the current part keeper, and the one before it is not destroyed here.
    /// </summary>
    public static void InstantiateCarPartsSimple(Transform position)
        => currentPartKeeperSimple = World.Current.Instantiate(Assets.Get<Template>($"CarPartsSimple/{currentCarID}_PartsSimple"),
            position.Position, Quaternion.Identity).Get<PartKeeperSimple>();
}
