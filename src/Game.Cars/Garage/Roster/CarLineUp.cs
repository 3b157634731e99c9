using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>All cars stand on one spot; the one on show is the only one that is switched on.</summary>
public sealed class CarLineUp(MainGarageManager garage) : GarageSection(garage)
{
    public SceneObject[] cars = [];                     // all of them, in the order of their names; one is visible
    public int currentCarNumber;
    public string currentCarID = "";
    public StockCarProperties scp = null!;
    public CarKeeper carKeeper = null!;
    public PartKeeperSimple currentPartKeeper = null!;
    public SceneObject? currentPartsPosition, partsPivot, carLedProjector;
    public SceneObject carPosition = null!;             // where cars stand
    public bool garageLoaded;
    public SceneObject? firstCarObject;                 // in a room with space for one

    const float ShadeOverLight = 0.1f;                  // how much of a car's shade is left over its own coloured light

    public void InstantiateCars()
    {
        garageLoaded = true;
        TheManager.menu = true;
        Template[] templates = [.. World.Assets.FindAll<Template>("CarPrefabs")];
        SettleCurrentCar(templates);
        CarAssembly.GetCurrentCarValues(true);
        currentCarID = TheManager.currentCarID;
        cars = new SceneObject[templates.Length];
        for (int i = 0; i < cars.Length; i++)
        {
            cars[i] = World.Instantiate(templates[i], carPosition.Transform.Position, carPosition.Transform.Rotation, carPosition);
            LineUp(cars[i]);
            bool isCurrent = cars[i].Get<StockCarProperties>().carID == currentCarID;
            if (isCurrent) currentCarNumber = i;
            cars[i].IsOn = isCurrent;
        }
        ShowCurrentCar();
    }

    /// <summary>Only the player's own car, with all that it wears.</summary>
    public void InstantiateCurrentCar()
    {
        CarAssembly.GetCurrentCarValues(true);
        var template = World.Assets.Get<Template>($"CarPrefabs/{TheManager.currentCarID}_Car");
        firstCarObject = World.Instantiate(template, carPosition.Transform.Position, carPosition.Transform.Rotation, carPosition);
        LineUp(firstCarObject);
        Face(firstCarObject);
        carLedProjector!.Get<GroundProjector>().orthographicSize *= 1.15f;
        UpdateMaterials();
        CarAssembly.SetPartColors();
        UpdateCarLeds();
    }

    /// <summary>A stored car that doesn't exist, or isn't paid, gives way to one that the player has.</summary>
    static void SettleCurrentCar(Template[] templates)
    {
        string stored = Saved.Text(SavedKeys.CurrentCarID);
        string[] owned = [.. templates.Select(static car => car.Prototype.Get<StockCarProperties>().carID).Where(IsOwned)];
        if (owned.Contains(stored)) return;
        string own = owned.FirstOrDefault(CarAssembly.FirstCar);
        Saved.Set(own, 1);
        Saved.Set(SavedKeys.CurrentCarID, own);
    }

    /// <summary>Makes a showpiece of a car: silent, held in place, with its lamps lit and its own wheels on.</summary>
    void LineUp(SceneObject car)
    {
        var (stock, keeper, controller) = (car.Get<StockCarProperties>(), car.Get<CarKeeper>(), car.Get<RoadCar>());
        (TheManager.kerv_controller, TheManager.carObject, TheManager.carKeeper) = (controller, car, keeper);
        TheManager.EnableCarSounds(false);
        stock.stockFrontPositionX = TheManager.stockFrontPositionX = controller.FrontWheelCollider.Transform.LocalPosition.X;
        stock.stockRearPositionX = TheManager.stockRearPositionX = controller.RearWheelCollider.Transform.LocalPosition.X;
        PutPartsOn(car);
        controller.steerInput = 0;
        controller.canControl = false;
        car.Add(new Showpiece());
        car.Get<CarCollision>().IsOn = false;

        var flares = car.Get<LensFlaresArray>();
        flares.reverselights.IsOn = flares.backlights.IsOn = flares.indicators.IsOn = false;
        flares.headlights.IsOn = flares.brakelights.IsOn = true;
        carLedProjector = keeper.ledProjector = keeper.shadowProjector.Get<GroundProjector>().CopyBelow("Led", CarMaterials.carLedMat);
        CarAssembly.PlaceLensPivots(keeper, car.Get<PartKeeperSimple>().partsParentPosition);
    }

    /// <summary>With the parts and the stance that its owner has paid for, or those of the shop.</summary>
    public void PutPartsOn(SceneObject car)
    {
        var stock = car.Get<StockCarProperties>();
        var (camber, height) = (stock.stockCamber, stock.stockSuspensionHeight);
        TheManager.currentCarID = stock.carID;
        CarAssembly.GetCurrentCarValues(false);
        if (IsOwned(stock.carID))
        {
            (camber, height) = CarAssembly.Stance;
            CarPerformance.SetCarPerformance();
        }
        else (TheManager.currentTireSizeID, TheManager.currentRimID) = (stock.stockTireSizeID, stock.stockRimID);
        CarAssembly.InstantiateWheels(car);
        CarAssembly.InstantiateCarParts(stock.carID, car.Get<PartKeeperSimple>());
        CarAssembly.SetSuspension(camber, height);
    }

    public void InstantiateCurrentRims(int number, StockCarProperties template) => CarAssembly.InstantiateWheels(cars[number]);

    // ---- one of them on show -------------------------------------------------------------------------------------------

    /// <summary>Raised whenever another car is on show, or this one has become the player's.</summary>
    public Action? CarShown;

    /// <summary>It is the player's.</summary>
    public bool IsOwn => IsOwned(scp.carID);

    static bool IsOwned(string carID) => Saved.Int(carID) == 1;

    /// <summary>Shows the next car on that side. Behind the last one stands the first.</summary>
    public bool Step(int direction)
    {
        if (!garageLoaded) InstantiateCars();
        int next = (currentCarNumber + direction + cars.Length) % cars.Length;
        if (next == currentCarNumber) return false;
        cars[currentCarNumber].IsOn = false;
        currentCarNumber = next;
        var car = cars[next];
        car.Transform.LocalPosition = Vector3.Zero;
        car.Get<Showpiece>().Side = direction;
        car.IsOn = true;
        Face(car);
        StartRoutine(KeepCarSamePlace());
        return true;
    }

    /// <summary>The one in which the player drives.</summary>
    public void ShowCurrentCar()
    {
        CarAssembly.GetCurrentCarValues(true);
        for (int i = 0; i < cars.Length; i++)
            if (cars[i].Get<StockCarProperties>().carID == TheManager.currentCarID) currentCarNumber = i;
        for (int i = 0; i < cars.Length; i++) cars[i].IsOn = i == currentCarNumber;
        Face(cars[currentCarNumber]);
        Garage.roster.UpdateCarValues();
        Garage.roster.ShowOwnership();
        StartRoutine(KeepCarSamePlace());
    }

    /// <summary>Everything in the garage that speaks of "the car" speaks of this one.</summary>
    void Face(SceneObject car)
    {
        scp = car.Get<StockCarProperties>();
        carKeeper = car.Get<CarKeeper>();
        currentPartKeeper = car.Get<PartKeeperSimple>();
        partsPivot = currentPartsPosition = currentPartKeeper.partsParentPosition;
        carLedProjector = carKeeper.ledProjector;
        TheManager.currentCarID = currentCarID = scp.carID;
        (TheManager.kerv_controller, TheManager.carObject, TheManager.carKeeper) = (car.Get<RoadCar>(), car, carKeeper);
        (RearLensFlare.pivot, FrontLens.pivot) = (carKeeper.rearLensPivot, carKeeper.headLensPivot);
        TheManager.currentHeadLensFlareStrenght = scp.headLensStrenght;
        CarMaterials.brakeLightMat = World.Graphics.Materials["BrakeLightMaterials/" + scp.carID];
        CarMaterials.SetBrakeMaterial(CarMaterials.brakeLightsOnDefaultEmmision);
    }

    /// <summary>Lets the body come to rest where it has been put.</summary>
    public IEnumerator<Wait> KeepCarSamePlace()
    {
        for (int frame = 0; frame < 10; frame++)
        {
            yield return Wait.NextFrame;
            var body = TheManager.carObject.Get<Body>();
            body.Velocity = body.Spin = Vector3.Zero;
        }
    }

    /// <summary>As the shop sells it.</summary>
    public void UpdateMaterials() => Workshop.Wear(new(scp, IsPaid: false));

    /// <summary>The coloured light below the car, where somebody has bought one.</summary>
    public void UpdateCarLeds() => ShowLeds(Saved.Int(currentCarID + SavedKeys.CarLedEnabled) == 1);

    internal void ShowLeds(bool isLit)
    {
        carKeeper.ledProjector?.IsOn = isLit;
        carKeeper.shadowProjector.Get<GroundProjector>().Alpha = isLit ? ShadeOverLight : GroundProjector.Shade;
    }

    /// <summary>The car on show becomes the player's car, if he owns it.</summary>
    public void TakeShownCar()
    {
        if (IsOwn) Saved.Set(SavedKeys.CurrentCarID, scp.carID);
    }
}
