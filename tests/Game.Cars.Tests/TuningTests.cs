using RooftopRedline.Engine.Ui;

namespace Game.Cars.Tests;

public sealed class TuningTests
{
    static PlaySession Open(int cash = 500_000, Action<Store>? write = null)
    {
        var file = new MemoryFile();
        using (var before = PlaySession.Open(static () => [], file))
        {
            BaseProfile.StoreValue(true, "PerformanceDetected");
            BaseProfile.StoreValue(true, "PPConfirmed");
            before.Store.Set("MainGarageOpenedNew", 1);
            before.Store.Set("Cash", cash);
            write?.Invoke(before.Store);
            before.Store.Save();
            before.Advance(0.1f);
        }
        var play = PlaySession.Open("MainGarage", store: file);
        play.Advance(1.2f);
        Garage.OpenCars();
        return play;
    }

    static MainGarageManager Garage => MainGarageManager.instance!;

    static void PayAndReturn(PlaySession play)
    {
        Garage.ConfirmationAskCustomization();
        play.Advance(0.1f);
        play.Tap(Key.Enter);
        play.Advance(0.1f);
    }

    /// <summary>Bought, changed in all that can be changed, and the same after the next start: in the hall, on the road, in the race.</summary>
    [Fact]
    public void ACarMadeOnesOwnIsTheSameWhereverOneDrivesIt()
    {
        using var play = Open();
        var garage = Garage;
        foreach (var key in (ReadOnlySpan<Key>)[Key.Right, Key.Enter, Key.Enter, Key.Escape, Key.C]) play.Tap(key);
        play.Advance(0.3f);

        Paint(garage.OpenFullPaint, new(0.9f, 0.2f, 0.1f));
        Assert.Null(play.World.Find("UI/Canvas/Garage/Pivot/Pages/Customise/Paints/Pivot/Roof"));      // it is an open car
        Paint(garage.OpenHoodPaint, new(0.1f, 0.1f, 0.1f));
        Paint(garage.OpenSpoilerPaint, new(0.2f, 0.3f, 0.9f));
        Paint(garage.OpenCaliperPaint, new(0.9f, 0.8f, 0.1f));
        garage.BackButton();
        garage.OpenMetal();
        garage.OpenRimMetal();
        play.Advance(0.1f);
        garage.metalSelectorParent.Object.FindBelow<MetallicButton>()!.Object.Get<Element>().Click();
        PayAndReturn(play);
        garage.BackButton();

        garage.OpenVinyls();
        garage.OpenPlainVinyls();
        garage.Choose(2);
        PayAndReturn(play);
        garage.OpenRims();
        garage.Choose(4);
        garage.workshop.Get<RimChange>().LargerRimButton();
        PayAndReturn(play);
        garage.OpenTires();
        garage.Choose(5);
        PayAndReturn(play);
        garage.OpenLeds();
        garage.tuningColorSetter.Mix(new(0, 1, 0.5f));
        garage.brightnessSlider.Value = 0.5f;
        garage.workshop.Get<GlowChange>().breathSlider.Value = 0.3f;
        PayAndReturn(play);
        garage.OpenLeds();
        Assert.False(garage.installButton.IsShown);
        garage.workshop.Get<GlowChange>().ledSwitch.Value = false;
        Assert.False(garage.carKeeper.ledProjector!.IsOn);
        garage.workshop.Get<GlowChange>().ledSwitch.Value = true;
        garage.OpenHeadLamps();
        garage.brightnessSlider.Value = 1;
        PayAndReturn(play);
        garage.OpenLeds();
        garage.OpenBrakeLamps();
        garage.brightnessSlider.Value = 0;
        PayAndReturn(play);
        garage.OpenWindowTint();
        garage.tintSlider.Value = 0.55f;
        PayAndReturn(play);
        garage.OpenTuningStance();
        garage.tuningStanceSetter.heightSlider.Value = 0.25f;
        garage.tuningStanceSetter.camberSlider.Value = 0.4f;
        PayAndReturn(play);
        garage.BackButton();
        garage.OpenParts();
        garage.OpenHoods();
        garage.Choose(2);
        PayAndReturn(play);
        garage.OpenSpoilers();
        Assert.False(garage.installButton.IsShown);
        garage.Choose(3);
        PayAndReturn(play);
        garage.OpenHoods();
        garage.Choose(1);
        garage.StepBack();
        garage.StepBack();
        garage.OpenUpgrade();
        foreach (var part in (ReadOnlySpan<Action>)[garage.UpgradeEngine, garage.UpgradeTurbo, garage.UpgradeTires, garage.UpgradeTransmission,
            garage.UpgradeChassis, garage.UpgradeSuspension]) part();

        var before = Look();
        Assert.Equal((0.9f, 0.1f, 0.5f, 6f), (before.Body.R, before.Hood.R, MathF.Round(before.Window.A, 2), MathF.Round(before.Camber, 2)));
        Assert.EndsWith("Plain/020", before.Vinyl);
        Assert.Equal(("050", "060", "030", "040", 0.6f, (1.6f, 0.4f, 0.3f)),
            (before.Wheel, before.Tire, before.HoodPart, before.SpoilerPart, MathF.Round(before.Led.A, 2), before.Lamps));
        play.Restart();
        play.Advance(1.2f);
        Assert.Equal(before, Look());
        Garage.InstantiateCurrentCar();         // and alone
        Assert.Equal(before, Look());
        Garage.firstCarObject!.Destroy();

        play.Tap(Key.Enter);                // "Drive" is where one begins
        DriveIn("Freeroam");
        play.World.Find<MenuController>()!.Pause.BackToGarageButton();
        play.AdvanceUntil(() => Garage != null, atMost: 20);
        play.Advance(1.2f);
        play.Click("UI/Canvas/Garage/Pivot/Pages/Start/Row/Row/Places");
        play.Advance(0.6f);
        foreach (var key in (ReadOnlySpan<Key>)[Key.Right, Key.Enter])
        {
            play.Tap(key);
            play.Advance(0.5f);
        }
        DriveIn("Circuit");

        void DriveIn(string scene)
        {
            play.AdvanceUntil(() => play.World.Scenes.Active.Name == scene, atMost: 20);
            play.Advance(1);
            Assert.Equal(("020", before), (TheManager.carObject.Get<StockCarProperties>().carID, Look()));
            Assert.Equal((2500 + 90 + 40, new UpgradeLevels(1, 1, 1, 1, 1, 1)), (TheManager.kerv_controller.engineTorque, UpgradeLevels.Of("020")));
            play.Hold(Key.W);
            play.AdvanceUntil(() => TheManager.kerv_controller.speed > 40, atMost: 25);
            play.Release(Key.W);
        }

        void Paint(Action open, Colour colour)
        {
            if (garage.currentCustomizationMenu != "PaintMain") garage.OpenPaint();
            open();
            garage.tuningColorSetter.Mix(colour);
            PayAndReturn(play);
            garage.StepBack();              // that has just happened by itself
            Assert.Equal("PaintMain", garage.currentCustomizationMenu);
        }
    }

    static (Colour Body, Colour Hood, Colour Caliper, Colour Rim, float RimMetal,
        string? Vinyl, Colour Window, Colour Led, string Wheel, string Tire, string HoodPart, string SpoilerPart, float Camber,
        float Lift, (float Head, float Brake, float Breath) Lamps) Look()
    {
        var shown = TheManager.carObject;
        var (car, stock, parts) = (shown.Get<RoadCar>(), shown.Get<StockCarProperties>(), shown.Get<PartKeeperSimple>());
        string Part(SceneObject? part) => part!.Get<PartProperties>().partNo;
        return (TheManager.carMainMaterial.Colour, TheManager.hoodMat.Colour,
            TheManager.caliperMat.Colour, TheManager.rimMat.Colour, TheManager.rimMat.Metal,
            TheManager.carMainMaterial.Vinyl?.Name, TheManager.windowMat.Colour,
            TheManager.carLedMat.Colour, Part(stock.rimsFirst[0]), Part(stock.tiresFirst[0]),
            Part(parts.hood), Part(parts.spoiler),
            car.FrontWheelCollider.camber, car.Lift, (TheManager.headLampBrightness, TheManager.brakeLampBrightness, TheManager.ledBreath));
    }

    /// <summary>Nobody needs a mouse, and one press of a key never pays.</summary>
    [Fact]
    public void KeysAloneChooseAndPay()
    {
        using var play = Open();
        var garage = Garage;
        Press(Key.C, Key.Right, Key.Right, Key.Right, Key.Enter);
        Assert.Equal("RIMS", garage.currentCustomizationName);
        int first = garage.currentArrayNumber;
        Press(Key.Down);
        Assert.Equal(first + 2, garage.currentArrayNumber);
        Press(Key.Enter);
        Assert.Equal((true, 500_000), (garage.buyConfirmationParent1.IsActive, play.Store.GetInt("Cash")));
        Press(Key.Enter);
        Assert.Equal((500_000 - 700, "030", "Main"),
            (play.Store.GetInt("Cash"), play.Store.GetText("010CurrentRimID"), garage.currentCustomizationMenu));

        Press(Key.Left, Key.Left, Key.Left, Key.Enter, Key.Enter);
        Assert.Equal("FULL BODY PAINT", garage.currentCustomizationName);
        Press(Key.Right, Key.Enter);
        Assert.True(garage.installButton.IsShown);
        Press(Key.Escape, Key.Escape, Key.Escape, Key.U, Key.Down, Key.Enter);
        Assert.Equal(1, play.Store.GetInt("010CurrentTireLevel"));
        play.Click("UI/Canvas/Garage/Pivot/Pages/Upgrade/Parts/Grid/Gearbox");
        Press(Key.Enter);                   // goes on where the hand has been
        Assert.Equal((1, 1), (play.Store.GetInt("010CurrentTireLevel"), play.Store.GetInt("010CurrentTransmissionLevel")));

        void Press(params ReadOnlySpan<Key> keys)
        {
            foreach (var key in keys)
            {
                play.Tap(key);
                play.Advance(0.3f);
            }
        }
    }

    [Fact]
    public void WhatIsNotPaidComesOff()
    {
        using var play = Open();
        var garage = Garage;
        var before = Look();
        garage.OpenVisual();
        garage.OpenPaint();
        garage.OpenFullPaint();
        garage.tuningColorSetter.Mix(new(1, 0, 1));
        Assert.Equal(1, TheManager.roofMat.Colour.B);
        play.Tap(Key.Escape);
        play.Tap(Key.Escape);
        garage.OpenVinyls();
        garage.Choose(3);
        play.Tap(Key.Escape);
        garage.OpenRims();
        garage.Choose(5);
        play.Tap(Key.Escape);
        garage.OpenLeds();
        garage.OpenBrakeLamps();
        garage.brightnessSlider.Value = 1;
        play.Tap(Key.Escape);
        Assert.Equal(GroundProjector.Shade, garage.carKeeper.shadowProjector.Get<GroundProjector>().Alpha);
        garage.OpenTuningStance();
        garage.tuningStanceSetter.heightSlider.Value = 0;
        play.Advance(0.1f);
        play.Tap(Key.Escape);
        play.Tap(Key.Escape);
        play.Advance(0.5f);
        Assert.Equal(before with { Led = default }, Look() with { Led = default });
        Assert.Equal(("GARAGE", 500_000, false), (garage.mainTitleLabel.Value, play.Store.GetInt("Cash"), garage.backButtonObject.IsShown));
    }

    /// <summary>Whatever one may change: the key asks for no money before something has changed, nor when it has changed back.</summary>
    [Fact]
    public void NobodyPaysForWhatHeHas()
    {
        using var play = Open(write: static store => store.Set("010CurrentCarLedColor", new Colour(0, 1, 1).ToText()));
        Garage.OpenVisual();
        foreach (var change in Garage.workshop.Looks.Concat(Garage.workshop.Parts).SelectMany(static job => job.Changes))
        {
            Garage.Open(change);
            int worn = Garage.currentArrayNumber;
            Garage.Choose(worn == 0 ? 1 : 0);
            Garage.Choose(worn);
            if (Garage.colorSetterParent.IsShown && change is not PaintChange { Area.Name: "Rims" })          // bare metal, which any paint covers
            {
                var own = Garage.tuningColorSetter.color;
                Garage.tuningColorSetter.Mix(new(1, 0, 1));
                Garage.tuningColorSetter.Mix(own);
            }
            Garage.ConfirmationAskCustomization();
            Assert.False(Garage.buyConfirmationParent1.IsShown, change.Title);
        }
    }

    [Fact]
    public void WhatOneTriesOnIsWhatOneGets()
    {
        using var play = Open();
        Garage.OpenVisual();
        Garage.OpenRimPaint();
        Garage.tuningColorSetter.Mix(new(1, 0.5f, 0));
        var tried = (TheManager.rimMat.Colour, TheManager.rimMat.Gloss);
        PayAndReturn(play);
        Assert.Equal(tried, (TheManager.rimMat.Colour, TheManager.rimMat.Gloss));
        Garage.OpenWindowTint();
        Garage.tintSlider.Value = 0;
        PayAndReturn(play);
        play.Restart();
        play.Advance(1.2f);
        Assert.Equal(0, TheManager.windowMat.Colour.A);
    }

    /// <summary>Also when a button that nobody sees is pressed.</summary>
    [Fact]
    public void NobodyPaysForNothingOrForACarThatIsNotHis()
    {
        using var play = Open();
        Garage.OpenParts();
        Garage.ConfirmYes();
        play.Tap(Key.Escape);
        Garage.LeftRightcar(true);
        Garage.OpenVisual();
        Garage.OpenFullPaint();
        Garage.tuningColorSetter.Mix(new(1, 0, 1));
        Garage.ApplyChanges();
        Garage.OpenUpgrade();
        Garage.UpgradeEngine();
        Garage.FreeModeButton("Freeroam");
        Assert.Equal((500_000, "010"), (play.Store.GetInt("Cash"), play.Store.GetText("CurrentCarID")));
    }

    [Fact]
    public void EachStepBackShowsTheListThatOneCameFrom()
    {
        using var play = Open();
        Garage.OpenVisual();
        Garage.OpenMetal();
        play.Tap(Key.Escape);
        Garage.OpenPaint();
        Assert.True(Garage.paintButtonsParent.IsActive);
        Garage.OpenCaliperPaint();
        Assert.False(Garage.paintButtonsParent.IsActive);
        string[] titles = [.. Enumerable.Range(0, 3).Select(_ =>
        {
            play.Tap(Key.Escape);
            play.Advance(0.3f);
            return Garage.mainTitleLabel.Value;
        })];
        Assert.Equal(["PAINT", "CUSTOMIZE", "GARAGE"], titles);
        Garage.OpenParts();
        Garage.OpenTires();
        play.Tap(Key.Escape);
        Assert.True(Garage.partsParent.IsActive);
        play.Tap(Key.Escape);
        Assert.True(Garage.carsMenuParent.IsActive && !Garage.partsParent.IsActive);
        Garage.CloseMarket();                   // which nobody has opened yet
    }

    /// <summary>A car of the fourth level, and one of the second.</summary>
    [Fact]
    public void PricesGrowWithTheCar()
    {
        using var play = Open(write: static store =>
        {
            foreach (string car in (string[])["040", "080"]) store.Set(car, 1);
        });
        Assert.Equal([4000, 200, 4800],
            [PriceOf("080", Garage.OpenFullPaint), PriceOf("080", Garage.OpenCaliperPaint), PriceOf("040", Garage.OpenTuningStance)]);

        int PriceOf(string car, Action open)
        {
            Saved.Set("CurrentCarID", car);
            Garage.OpenFirstMenu();
            Garage.OpenVisual();
            open();
            return Garage.currentCustomizationPrice;
        }
    }

    /// <summary>What one car has learned doesn't stick to the next, however often one asks.</summary>
    [Fact]
    public void EachCarHasItsOwnLevels()
    {
        using var play = Open(write: static store =>
        {
            store.Set("020", 1);
            store.Set("010CurrentEngineLevel", 20);
            store.Set("010CurrentTireLevel", 3);
        });
        TheManager.GetNormalizedPerformanceValues();
        TheManager.GetNormalizedPerformanceValues();
        Assert.Equal(Garage.scp.stockTireTime + 3, TheManager.tireTime);
        TheManager.SetCarPerformance();
        float tuned = TheManager.kerv_controller.maxEngineSoundPitch;
        Garage.LeftRightcar(true);
        TheManager.SetCarPerformance();
        Assert.True(TheManager.kerv_controller.maxEngineSoundPitch < tuned);
    }

    [Fact]
    public void ACarWithLightBelowItCanBeShownAlone()
    {
        using var play = PlaySession.Open();
        Saved.Set("CurrentCarID", "010");
        Saved.Set("010CarLedEnabled", 1);
        TheManager.CreateCarForMenu(play.World.Add(new SceneObject("Stage")).Transform, rereadCarID: true);
        Assert.Equal(4, TheManager.currentWheelPositions.Length);
    }

    [Fact]
    public void APartCostsMoreWithEachLevelUpToTheLast()
    {
        using var play = Open(cash: 105_499);
        var garage = Garage;
        garage.OpenUpgrade();
        for (int level = 0; level < 25; level++) garage.UpgradeEngine();
        Assert.Equal((499, 20, "20", 1f), (play.Store.GetInt("Cash"), play.Store.GetInt("010CurrentEngineLevel"), garage.engineLevelLabel.Value,
            garage.engineFillCircle.Share));
        Assert.True(garage.engineMaxObject.IsShown);
        Assert.False(garage.engineButton.IsShown);
        garage.UpgradeTransmission();
        Assert.Equal(99, play.Store.GetInt("Cash"));
        garage.UpgradeTurbo();
        Assert.Equal((true, "201 short"), (garage.StorePanel.IsActive, garage.StorePanel.Object.FindBelow<Text>()!.Value));
        Saved.Add(SavedKeys.Cash, 201);
        play.Advance(0.1f);
        Assert.Equal("Now you can pay", garage.StorePanel.Object.FindBelow<Text>()!.Value);
        Saved.Add(SavedKeys.Cash, -201);
        Assert.Equal((99, 0), (play.Store.GetInt("Cash"), play.Store.GetInt("010CurrentTurboLevel")));
        garage.Rate.Click();                // its line goes, and with it the place of the keys
        play.Advance(0.1f);
        play.Tap(Key.Enter);
        Assert.False(garage.StorePanel.IsShown);
    }

    /// <summary>What the garage says is what the car does.</summary>
    [Theory]
    [InlineData("010", 0)]
    [InlineData("070", 0)]
    [InlineData("010", 12)]
    [InlineData("060", 8)]
    public void FiguresAreThoseOfTheRoad(string carID, int level)
    {
        CarAbility promised;
        using (Open(write: store => store.Set(carID, 1)))
        {
            var car = Array.Find(Garage.cars, car => car.Get<StockCarProperties>().carID == carID)!;
            promised = Garage.AbilityOf(car, new(level, 0, level, level, level, 0));
        }
        using var drive = new TestDrive(carID, prepare: () =>
        {
            foreach (string part in (string[])["Engine", "Tire", "Transmission", "Chassis"]) Saved.Set($"{carID}Current{part}Level", level);
        });
        drive.Play.Hold(Key.W);
        Assert.Equal(promised.ToHundred, drive.SecondsTo(100), tolerance: promised.ToHundred * 0.08f);
    }

    [Theory]
    [InlineData("CAMOUFLAGE VINYLS", 0, 700)]
    [InlineData("PLAIN VINYLS", 0, 600)]
    public void TheWornVinylIsMarkedAndHasNoPrice(string title, int worn, int price)
    {
        using var play = Open();
        var garage = Garage;
        garage.OpenVisual();
        if (title[0] == 'C') garage.OpenCamouflageVinyls();
        else garage.OpenPlainVinyls();
        Assert.Equal((title, worn, price), (garage.currentCustomizationName, garage.currentArrayNumber, garage.currentCustomizationPrice));
        Assert.True(garage.paintedSprite.IsShown && !garage.installButton.IsShown
            && !garage.colorSetterParent.IsShown && !garage.selectorUpArrow.IsUsable);
        garage.Selectorarrowbutton("right");
        Assert.True(!garage.paintedSprite.IsShown && garage.customizationCostParent.IsShown && garage.colorSetterParent.IsShown);
        Assert.Equal(new Colour(1, 1, 1), TheManager.carMainMaterial.VinylTint);
        garage.Selectorarrowbutton("left");
        garage.Selectorarrowbutton("left");
        Assert.True(garage.paintedSprite.IsShown);
        Assert.Null(TheManager.carMainMaterial.Vinyl);
    }

    [Fact]
    public void TheLightBelowALoweredCarStaysAboveTheGround()
    {
        using var play = Open(write: static store => store.Set("010CarLedEnabled", 1));
        Garage.OpenVisual();
        Garage.OpenTuningStance();
        Garage.tuningStanceSetter.heightSlider.Value = 0;
        play.Advance(1);
        Assert.InRange(Garage.carKeeper.ledProjector!.Transform.Position.Y, 0.01f, 0.04f);
    }

    [Fact]
    public void SlidersOpenWhereTheyWereLeft()
    {
        using var play = Open();
        var garage = Garage;
        garage.OpenVisual();
        for (int visit = 0; visit < 3; visit++)
        {
            garage.OpenTuningStance();
            if (visit == 0) garage.tuningStanceSetter.heightSlider.Value = garage.tuningStanceSetter.camberSlider.Value = 1;
            Assert.Equal((15f, 0.22f), (garage.tuningStanceSetter.Camber, MathF.Round(garage.tuningStanceSetter.Height, 4)));
            PayAndReturn(play);
        }
        garage.OpenWindowTint();
        Assert.Equal(play.Store.GetText("010CurrentWindowColor"), garage.tuningColorSetter.color.ToText());
        garage.OpenPaint();
        garage.OpenRoofPaint();
        garage.softnessSlider.Value = 0;
        Assert.Equal(0.69f, TheManager.roofMat.Gloss, tolerance: 0.001f);
    }
}
