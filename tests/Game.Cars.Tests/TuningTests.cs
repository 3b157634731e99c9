/*
 * Plays the garage as a player would, by menu calls, sliders and keys, and checks what is worn,
 * what is paid and what is saved. Most tests begin with Open, which writes a store, starts the
 * garage on it and opens the list of cars; a change is then tried on and either paid through
 * PayAndReturn or left. Look takes a snapshot of the car in TheManager and of the shared
 * CarMaterials, so that states before and after can be compared as values. Garage is looked up
 * anew at every use, because a restart or a change of scene replaces the manager.
 */
using RooftopRedline.Engine.Ui;

namespace Game.Cars.Tests;

public sealed class TuningTests
{
    /// <summary>
    /// Two sessions share one memory file. The first has an empty world and only fills and saves
    /// the store; it is disposed before the garage opens on the same file. The caller's write comes
    /// after the defaults, so it can replace them, and before Save, so it is kept.
    /// </summary>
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
        // The garage gets time to come up before its list of cars is opened; the tests start from
        // that list.
        play.Advance(1.2f);
        Garage.roster.OpenCars();
        return play;
    }

    static MainGarageManager Garage => MainGarageManager.instance!;

    /// <summary>
    /// Asks for the purchase of what is being tried on and answers the question with Enter. The
    /// short waits let the question appear before the key and the purchase finish after it. The
    /// garage then goes back one list by itself.
    /// </summary>
    static void PayAndReturn(PlaySession play)
    {
        Garage.offer.ConfirmationAskCustomization();
        play.Advance(0.1f);
        play.Tap(Key.Enter);
        play.Advance(0.1f);
    }

    /// <summary>Nobody pays for what he can't see.</summary>
    [Fact]
    public void EachLevelOfEachPartShowsWhatItChanges()
    {
        using var play = Open();
        Garage.upgrades.OpenUpgrade();
        play.Advance(0.5f);
        var (figures, lines) = (play.Find<AbilityFigures>(), new List<Text>());
        figures.Object.FindAllBelow(lines);
        var parts = Garage.upgrades;
        // The place in this array is the number handed to figures.Show, so the order has to match
        // the order the figures use: engine 0, turbo 1, tyres 2, transmission 3, chassis 4,
        // suspension 5.
        foreach (var (part, number) in ((UpgradePart[])[parts.engine, parts.turbo, parts.tires, parts.transmission, parts.chassis, parts.suspension])
            .Select(static (part, number) => (part, number)))
            for (int level = 0; level < part.maxLevel; level++)
            {
                // The level is written straight to the store under the car's number and the part's
                // key, without paying. The loop ends one below maxLevel, because the last level
                // has no next one to show.
                Saved.Set(Garage.lineUp.scp.carID + part.Key, level);
                figures.Show(number);
                // The arrow stands between an old figure and a new one, so one line with it is
                // enough to prove that the next level changes something visible.
                Assert.True(lines.Exists(static line => line.Value.Contains('→')), $"{part.Key} {level}");
            }
    }

    /// <summary>Bought, changed in all that can be changed, and the same after the next start: in the hall, on the road, in the race.</summary>
    [Fact]
    public void ACarMadeOnesOwnIsTheSameWhereverOneDrivesIt()
    {
        using var play = Open();
        var garage = Garage;
        // These keys go to the second car, buy it and open its customising menu. What follows is
        // saved for car 020, which DriveIn checks on the road.
        foreach (var key in (ReadOnlySpan<Key>)[Key.Right, Key.Enter, Key.Enter, Key.Escape, Key.C]) play.Tap(key);
        play.Advance(0.3f);

        Paint(garage.tuning.OpenFullPaint, new(0.9f, 0.2f, 0.1f));
        Assert.Null(play.World.Find("UI/Canvas/Garage/Pivot/Pages/Customise/Paints/Pivot/Roof"));      // it is an open car
        Paint(garage.tuning.OpenHoodPaint, new(0.1f, 0.1f, 0.1f));
        Paint(garage.tuning.OpenSpoilerPaint, new(0.2f, 0.3f, 0.9f));
        Paint(garage.tuning.OpenCaliperPaint, new(0.9f, 0.8f, 0.1f));
        garage.BackButton();
        garage.tuning.OpenMetal();
        garage.tuning.OpenRimMetal();
        play.Advance(0.1f);
        // Takes the first metallic button below the selector and clicks it as a mouse would, so
        // the choice runs through the button's own handler.
        garage.bench.metalSelectorParent.Object.FindBelow<MetallicButton>()!.Object.Get<Element>().Click();
        PayAndReturn(play);
        garage.BackButton();

        garage.tuning.OpenVinyls();
        garage.tuning.OpenPlainVinyls();
        garage.selector.Choose(2);
        PayAndReturn(play);
        garage.tuning.OpenRims();
        garage.selector.Choose(4);
        garage.workshop.Get<RimChange>().LargerRimButton();
        PayAndReturn(play);
        garage.tuning.OpenTires();
        garage.selector.Choose(5);
        PayAndReturn(play);
        garage.tuning.OpenLeds();
        garage.bench.tuningColorSetter.Mix(new(0, 1, 0.5f));
        garage.bench.brightnessSlider.Value = 0.5f;
        garage.workshop.Get<GlowChange>().breathSlider.Value = 0.3f;
        PayAndReturn(play);
        // Opened again right after paying, the lights equal what is saved, so there must be
        // nothing to install.
        garage.tuning.OpenLeds();
        Assert.False(garage.offer.installButton.IsShown);
        garage.workshop.Get<GlowChange>().ledSwitch.Value = false;
        Assert.False(garage.lineUp.carKeeper.ledProjector!.IsOn);
        garage.bench.tuningColorSetter.Mix(new(1, 0, 0.5f));
        // The light was switched off while its colour was changed. Showing the offer has to switch
        // it on again, or the buyer would pay for a colour that is dark.
        garage.offer.ShowOffer();
        Assert.True(garage.lineUp.carKeeper.ledProjector.IsOn && garage.offer.installButton.IsShown);           // nobody buys what he can't see
        // Opening the page again leaves the unpaid colour behind; the light stays as it was
        // bought, which the alpha of 0.6 and the breath of 0.3 below rely on.
        garage.tuning.OpenLeds();
        garage.workshop.Get<GlowChange>().ledSwitch.Value = true;
        garage.tuning.OpenHeadLamps();
        garage.bench.brightnessSlider.Value = 1;
        PayAndReturn(play);
        garage.tuning.OpenLeds();
        garage.tuning.OpenBrakeLamps();
        garage.bench.brightnessSlider.Value = 0;
        PayAndReturn(play);
        garage.tuning.OpenWindowTint();
        garage.bench.tintSlider.Value = 0.55f;
        PayAndReturn(play);
        garage.tuning.OpenTuningStance();
        garage.bench.tuningStanceSetter.heightSlider.Value = 0.25f;
        garage.bench.tuningStanceSetter.camberSlider.Value = 0.4f;
        PayAndReturn(play);
        garage.BackButton();
        garage.tuning.OpenParts();
        garage.tuning.OpenHoods();
        garage.selector.Choose(2);
        PayAndReturn(play);
        garage.tuning.OpenSpoilers();
        Assert.False(garage.offer.installButton.IsShown);
        garage.selector.Choose(3);
        PayAndReturn(play);
        // A hood is tried on and left without paying. The snapshot below must still show hood 030,
        // which was bought as choice 2, and not this one.
        garage.tuning.OpenHoods();
        garage.selector.Choose(1);
        garage.StepBack();
        garage.StepBack();
        garage.upgrades.OpenUpgrade();
        var parts = garage.upgrades;
        // Upgrades are bought by the call itself, with no question between, so one call for each
        // part brings all six to level 1.
        foreach (var upgrade in (ReadOnlySpan<Action>)[parts.UpgradeEngine, parts.UpgradeTurbo, parts.UpgradeTires, parts.UpgradeTransmission,
            parts.UpgradeChassis, parts.UpgradeSuspension]) upgrade();

        var before = Look();
        // The values come from the sliders and colours above. The camber slider reaches 15 degrees
        // at 1, so 0.4 of it gives 6.
        Assert.Equal((0.9f, 0.1f, 0.5f, 6f), (before.Body.R, before.Hood.R, MathF.Round(before.Window.A, 2), MathF.Round(before.Camber, 2)));
        Assert.EndsWith("Plain/020", before.Vinyl);
        // Choices count from 0 and part numbers from 010, so rim choice 4 is 050, tyre 5 is 060,
        // hood 2 is 030 and spoiler 3 is 040. Among the vinyls choice 0 is the bare car, so choice
        // 2 is 020. A brightness slider at 1 gives 1.6 for the head lamps, and at 0 gives 0.4 for
        // the brake lamps.
        Assert.Equal(("050", "060", "030", "040", 0.6f, (1.6f, 0.4f, 0.3f)),
            (before.Wheel, before.Tire, before.HoodPart, before.SpoilerPart, MathF.Round(before.Led.A, 2), before.Lamps));
        // A new start has to rebuild the car from the store alone; whatever was only held in
        // memory would show up as a difference here.
        play.Restart();
        play.Advance(1.2f);
        Assert.Equal(before, Look());
        Garage.lineUp.InstantiateCurrentCar();         // and alone
        Assert.Equal(before, Look());
        Garage.lineUp.firstCarObject!.Destroy();

        play.Tap(Key.Enter);                // "Drive" is where one begins
        DriveIn("Freeroam");
        play.World.Find<MenuController>()!.Pause.BackToGarageButton();
        // The garage manager is null while the other scene is still there, so waiting for it tells
        // when the garage is back.
        play.AdvanceUntil(() => Garage != null, atMost: 20);
        play.Advance(1.6f);
        play.Tap(Key.Escape);               // from the cars
        play.Advance(0.6f);
        play.Click("UI/Canvas/Garage/Pivot/Pages/Start/Column/Menu/Places");
        play.Advance(0.6f);
        foreach (var key in (ReadOnlySpan<Key>)[Key.Right, Key.Enter])
        {
            play.Tap(key);
            play.Advance(0.5f);
        }
        DriveIn("Circuit");

        // Waits for the scene, then compares the car built there with the snapshot from the
        // garage. The torque and the levels show that the upgrades reached the road too, and
        // passing 40 shows that the car really drives. W is released at the end, or it would still
        // be held in the next scene.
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

        // The list of paints is opened only if it isn't there yet: the first call comes from
        // outside it, the later ones find it still open after the last purchase. The extra step
        // back must change nothing, or one purchase would throw the player back two lists.
        void Paint(Action open, Colour colour)
        {
            if (garage.tuning.currentCustomizationMenu != "PaintMain") garage.tuning.OpenPaint();
            open();
            garage.bench.tuningColorSetter.Mix(colour);
            PayAndReturn(play);
            garage.StepBack();              // that has just happened by itself
            Assert.Equal("PaintMain", garage.tuning.currentCustomizationMenu);
        }
    }

    /// <summary>
    /// A tuple compares by value, so two snapshots are equal only if every entry is, and a single
    /// entry can be blanked with "with". Colours and lamps come from the shared materials, parts
    /// from the car in TheManager. The first rim and the first tyre stand for all four wheels. A
    /// missing part throws instead of passing as equal.
    /// </summary>
    static (Colour Body, Colour Hood, Colour Caliper, Colour Rim, float RimMetal,
        string? Vinyl, Colour Window, Colour Led, string Wheel, string Tire, string HoodPart, string SpoilerPart, float Camber,
        float Lift, (float Head, float Brake, float Breath) Lamps) Look()
    {
        var shown = TheManager.carObject;
        var (car, stock, parts) = (shown.Get<RoadCar>(), shown.Get<StockCarProperties>(), shown.Get<PartKeeperSimple>());
        string Part(SceneObject? part) => part!.Get<PartProperties>().partNo;
        return (CarMaterials.carMainMaterial.Colour, CarMaterials.hoodMat.Colour,
            CarMaterials.caliperMat.Colour, CarMaterials.rimMat.Colour, CarMaterials.rimMat.Metal,
            CarMaterials.carMainMaterial.Vinyl?.Name, CarMaterials.windowMat.Colour,
            CarMaterials.carLedMat.Colour, Part(stock.rimsFirst[0]), Part(stock.tiresFirst[0]),
            Part(parts.hood), Part(parts.spoiler),
            car.FrontWheelCollider.camber, car.Lift, (CarMaterials.headLampBrightness, CarMaterials.brakeLampBrightness, CarMaterials.ledBreath));
    }

    /// <summary>He had pressed other arrows while the question was there, and then they did nothing: the money went into the tyres again.</summary>
    [Fact]
    public void ArrowsGoOnAfterAPurchase()
    {
        using var play = Open();
        // The parts stand in two columns: engine and turbo, below them tyres and gearbox. Right
        // and Down lead to the gearbox, Enter asks, Up is pressed during the question and must not
        // move the place, and Enter pays. Left then leads to the tyres, where Down is the stray
        // key. Up and Right lead to the turbo, which is paid without one.
        foreach (var key in (Key[])[Key.U, Key.Up, Key.Right, Key.Down, Key.Enter, Key.Up, Key.Enter, Key.Left, Key.Enter, Key.Down, Key.Enter, Key.Up, Key.Right, Key.Enter, Key.Enter])
        {
            play.Tap(key);
            play.Advance(0.4f);
        }
        Assert.Equal((1, 1, 1), (play.Store.GetInt("010CurrentTransmissionLevel"), play.Store.GetInt("010CurrentTireLevel"), play.Store.GetInt("010CurrentTurboLevel")));
    }

    /// <summary>Nobody needs a mouse, and one press of a key never pays.</summary>
    [Fact]
    public void KeysAloneChooseAndPay()
    {
        using var play = Open();
        var garage = Garage;
        Press(Key.C, Key.Right, Key.Right, Key.Right, Key.Enter);
        Assert.Equal("RIMS", garage.tuning.currentCustomizationName);
        int first = garage.selector.currentArrayNumber;
        Press(Key.Down);
        // The choices stand in rows of two, so one step down is two further in the list.
        Assert.Equal(first + 2, garage.selector.currentArrayNumber);
        Press(Key.Enter);
        // The first Enter only brings up the question, and the money is still whole. The second
        // one pays.
        Assert.Equal((true, 500_000), (garage.purchase.buyConfirmationParent.IsActive, play.Store.GetInt("Cash")));
        Press(Key.Enter);
        // Two steps on from choice 0 is the third rim, 030, for 700. After paying, the garage is
        // back in the main list, from where the next keys go on.
        Assert.Equal((500_000 - 700, "030", "Main"),
            (play.Store.GetInt("Cash"), play.Store.GetText("010CurrentRimID"), garage.tuning.currentCustomizationMenu));

        Press(Key.Left, Key.Left, Key.Left, Key.Enter, Key.Enter);
        Assert.Equal("FULL BODY PAINT", garage.tuning.currentCustomizationName);
        play.Tap(Key.Right);                            // to stand on a colour is to see it on the car
        var gun = play.FindAll<SoundSource>().Find(static source => source.Path == "Sounds/spray_gun_loop")!;
        Assert.True(gun.IsPlaying);                     // while the colour goes on
        play.Advance(0.5f);
        Assert.False(gun.IsPlaying);
        Assert.True(garage.offer.installButton.IsShown);
        // Three steps back lead from the colour over the paints and the customising list to the
        // garage, and the unpaid colour is left behind. U then opens the upgrades, and Down leads
        // to the tyres.
        Press(Key.Escape, Key.Escape, Key.Escape, Key.U, Key.Down, Key.Enter);
        Assert.Equal(0, play.Store.GetInt("010CurrentTireLevel"));
        Press(Key.Enter);                   // there is a question first, and its answer lies under the same key
        Assert.Equal(1, play.Store.GetInt("010CurrentTireLevel"));
        play.Click("UI/Canvas/Garage/Pivot/Pages/Upgrade/Parts/Grid/Gearbox");
        Press(Key.Enter, Key.Enter);        // goes on where the hand has been
        // The tyres stay at 1: after the click the keys belong to the gearbox and no longer to the
        // part where they last stood.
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

    /// <summary>
    /// Changes of several kinds are tried on and left with Escape. Afterwards the car has to look
    /// as it did before, and the money has to be untouched.
    /// </summary>
    [Fact]
    public void WhatIsNotPaidComesOff()
    {
        using var play = Open();
        var garage = Garage;
        var before = Look();
        garage.tuning.OpenVisual();
        garage.tuning.OpenPaint();
        garage.tuning.OpenFullPaint();
        garage.bench.tuningColorSetter.Mix(new(1, 0, 1));
        // Paint for the full body covers the roof as well, so the roof shows that the trial really
        // took hold before it is taken back.
        Assert.Equal(1, CarMaterials.roofMat.Colour.B);
        play.Tap(Key.Escape);
        play.Tap(Key.Escape);
        garage.tuning.OpenVinyls();
        garage.selector.Choose(3);
        play.Tap(Key.Escape);
        garage.tuning.OpenRims();
        garage.selector.Choose(5);
        play.Tap(Key.Escape);
        garage.tuning.OpenLeds();
        garage.tuning.OpenBrakeLamps();
        garage.bench.brightnessSlider.Value = 1;
        play.Tap(Key.Escape);
        // Leaving the lights must also bring the shadow below the car back to its full shade.
        Assert.Equal(GroundProjector.Shade, garage.lineUp.carKeeper.shadowProjector.Get<GroundProjector>().Alpha);
        garage.tuning.OpenTuningStance();
        garage.bench.tuningStanceSetter.heightSlider.Value = 0;
        play.Advance(0.1f);
        play.Tap(Key.Escape);
        play.Tap(Key.Escape);
        play.Advance(0.5f);
        // The colour of the light below the car is blanked on both sides, so the comparison covers
        // everything else.
        Assert.Equal(before with { Led = default }, Look() with { Led = default });
        Assert.Equal(("GARAGE", 500_000, false), (garage.bar.mainTitleLabel.Value, play.Store.GetInt("Cash"), garage.bar.backButtonObject.IsShown));
    }

    /// <summary>Whatever one may change: the key asks for no money before something has changed, nor when it has changed back.</summary>
    [Fact]
    public void NobodyPaysForWhatHeHas()
    {
        // Gives the car a saved colour for its light, so that there is an own colour to come back
        // to when the loop reaches it.
        using var play = Open(write: static store => store.Set("010CurrentCarLedColor", new Colour(0, 1, 1).ToText()));
        Garage.tuning.OpenVisual();
        foreach (var change in Garage.workshop.Looks.Concat(Garage.workshop.Parts).SelectMany(static job => job.Changes))
        {
            Garage.tuning.Open(change);
            int worn = Garage.selector.currentArrayNumber;
            // Goes to another choice and back again. If the worn one is 0 the detour leads over 1,
            // else over 0, so it is a real change either way.
            Garage.selector.Choose(worn == 0 ? 1 : 0);
            Garage.selector.Choose(worn);
            if (Garage.bench.colorSetterParent.IsShown && change is not PaintChange { Area.Name: "Rims" })   // bare metal, which any paint covers
            {
                var own = Garage.bench.tuningColorSetter.color;
                Garage.bench.tuningColorSetter.Mix(new(1, 0, 1));
                Garage.bench.tuningColorSetter.Mix(own);
            }
            // The purchase is asked for directly, past any hidden button, and still no question
            // may appear. The title in the message tells which change failed.
            Garage.offer.ConfirmationAskCustomization();
            Assert.False(Garage.purchase.buyConfirmationParent.IsShown, change.Title);
        }
    }

    /// <summary>
    /// The finish that is seen while trying on must be the one that is there after paying, so both
    /// colour and gloss are taken down before the purchase.
    /// </summary>
    [Fact]
    public void WhatOneTriesOnIsWhatOneGets()
    {
        using var play = Open();
        Garage.tuning.OpenVisual();
        Garage.tuning.OpenRimPaint();
        Garage.bench.tuningColorSetter.Mix(new(1, 0.5f, 0));
        var tried = (CarMaterials.rimMat.Colour, CarMaterials.rimMat.Gloss);
        PayAndReturn(play);
        Assert.Equal(tried, (CarMaterials.rimMat.Colour, CarMaterials.rimMat.Gloss));
        Garage.tuning.OpenWindowTint();
        // Clear glass is saved as a zero. After the restart it has to come back as zero and must
        // not be taken for a value that was never set.
        Garage.bench.tintSlider.Value = 0;
        PayAndReturn(play);
        play.Restart();
        play.Advance(1.2f);
        Assert.Equal(0, CarMaterials.windowMat.Colour.A);
    }

    /// <summary>Also when a button that nobody sees is pressed.</summary>
    [Fact]
    public void NobodyPaysForNothingOrForACarThatIsNotHis()
    {
        using var play = Open();
        Garage.tuning.OpenParts();
        Garage.purchase.ConfirmYes();
        play.Tap(Key.Escape);
        // Goes on to the next car, which this store doesn't own. Paint, upgrade and drive are then
        // asked for by direct calls, and none may take money or make that car the current one.
        Garage.roster.LeftRightcar(true);
        Garage.tuning.OpenVisual();
        Garage.tuning.OpenFullPaint();
        Garage.bench.tuningColorSetter.Mix(new(1, 0, 1));
        Garage.offer.ApplyChanges();
        Garage.upgrades.OpenUpgrade();
        Garage.upgrades.UpgradeEngine();
        Garage.gate.FreeModeButton("Freeroam");
        Assert.Equal((500_000, "010"), (play.Store.GetInt("Cash"), play.Store.GetText("CurrentCarID")));
    }

    /// <summary>
    /// Escape has to go back through the lists in the order they were opened, and hide the one it
    /// leaves.
    /// </summary>
    [Fact]
    public void EachStepBackShowsTheListThatOneCameFrom()
    {
        using var play = Open();
        Garage.tuning.OpenVisual();
        Garage.tuning.OpenMetal();
        play.Tap(Key.Escape);
        Garage.tuning.OpenPaint();
        Assert.True(Garage.tuning.paintButtonsParent.IsActive);
        Garage.tuning.OpenCaliperPaint();
        Assert.False(Garage.tuning.paintButtonsParent.IsActive);
        // The titles are read one by one after each Escape, with time for the page to change. From
        // the calipers they lead over the paints and the customising list to the garage.
        string[] titles = [.. Enumerable.Range(0, 3).Select(_ =>
        {
            play.Tap(Key.Escape);
            play.Advance(0.3f);
            return Garage.bar.mainTitleLabel.Value;
        })];
        Assert.Equal(["PAINT", "CUSTOMIZE", "GARAGE"], titles);
        Garage.tuning.OpenParts();
        Garage.tuning.OpenTires();
        play.Tap(Key.Escape);
        Assert.True(Garage.tuning.partsParent.IsActive);
        play.Tap(Key.Escape);
        Assert.True(Garage.roster.carsMenuParent.IsActive && !Garage.tuning.partsParent.IsActive);
        // Closing a market that isn't open must simply do nothing; the test fails if it throws.
        Garage.market.CloseMarket();                   // which nobody has opened yet
    }

    /// <summary>Behind closed wheels they would be a colour that nobody ever sees.</summary>
    [Theory]
    [InlineData("010", false), InlineData("020", true)]
    public void CalipersAreOfferedWhereOneSeesThem(string rim, bool areOffered)
    {
        using var play = Open();
        // Set before the list of paints is opened, because what it offers depends on the rim worn
        // at that time.
        TheManager.currentRimID = rim;
        Garage.tuning.OpenVisual();
        Garage.tuning.OpenPaint();
        play.Advance(0.3f);
        Assert.Equal(areOffered, play.FindAll<Text>().Exists(static text => text.IsActive && text.Value == "Calipers"));
        // The rims are offered with both wheels. This proves that the list is on the screen, so
        // that missing calipers don't just mean a missing page.
        Assert.Contains(play.FindAll<Text>(), static text => text.IsActive && text.Value == "Rims");
    }

    /// <summary>A car of the fourth level, and one of the second.</summary>
    [Fact]
    public void PricesGrowWithTheCar()
    {
        using var play = Open(write: static store =>
        {
            // A 1 under a car's number means that it is owned.
            foreach (string car in (string[])["040", "080"]) store.Set(car, 1);
        });
        Assert.Equal([4000, 200, 4800],
            [PriceOf("080", Garage.tuning.OpenFullPaint), PriceOf("080", Garage.tuning.OpenCaliperPaint),
                PriceOf("040", Garage.tuning.OpenTuningStance)]);

        // Makes the car the current one in the store, goes through the first menu so that the
        // garage takes it up, and reads the price as soon as the page is open.
        int PriceOf(string car, Action open)
        {
            Saved.Set("CurrentCarID", car);
            Garage.start.OpenFirstMenu();
            Garage.tuning.OpenVisual();
            open();
            return Garage.offer.currentCustomizationPrice;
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
        // Called twice on purpose. With tyres of level 3 the time has to be the stock value plus
        // 3; if the second call built on the first, it would be plus 6.
        CarPerformance.GetNormalizedPerformanceValues();
        CarPerformance.GetNormalizedPerformanceValues();
        Assert.Equal(Garage.lineUp.scp.stockTireTime + 3, CarPerformance.tireTime);
        CarPerformance.SetCarPerformance();
        float tuned = TheManager.kerv_controller.maxEngineSoundPitch;
        Garage.roster.LeftRightcar(true);
        CarPerformance.SetCarPerformance();
        // The first car has engine level 20 and the next one none, so its highest pitch must be
        // lower. If the levels stuck, the two would not differ that way.
        Assert.True(TheManager.kerv_controller.maxEngineSoundPitch < tuned);
    }

    /// <summary>
    /// The car is built on a bare stage without the garage, and with its light switched on. It must
    /// come through that without the garage's manager and still know the places of its four wheels.
    /// </summary>
    [Fact]
    public void ACarWithLightBelowItCanBeShownAlone()
    {
        using var play = PlaySession.Open();
        Saved.Set("CurrentCarID", "010");
        Saved.Set("010CarLedEnabled", 1);
        CarAssembly.CreateCarForMenu(play.World.Add(new SceneObject("Stage")).Transform, rereadCarID: true);
        Assert.Equal(4, TheManager.currentWheelPositions.Length);
    }

    /// <summary>
    /// Follows the money down to the last coin: 20 engine levels cost 105,000 together, which
    /// leaves 499. The five calls beyond the last level must take nothing.
    /// </summary>
    [Fact]
    public void APartCostsMoreWithEachLevelUpToTheLast()
    {
        using var play = Open(cash: 105_499);
        var garage = Garage;
        garage.upgrades.OpenUpgrade();
        for (int level = 0; level < 25; level++) garage.upgrades.UpgradeEngine();
        Assert.Equal((499, 20, "20", 1f), (play.Store.GetInt("Cash"), play.Store.GetInt("010CurrentEngineLevel"),
            garage.upgrades.engine.levelLabel.Value, garage.upgrades.engine.fillCircle.Share));
        Assert.True(garage.upgrades.engine.maxObject.IsShown);
        Assert.False(garage.upgrades.engine.button.IsShown);
        garage.upgrades.UpgradeTransmission();
        // The first gearbox level costs 400, so 99 are left. The first turbo level costs 300,
        // which is 201 more than that, and so the store opens with what is missing.
        Assert.Equal(99, play.Store.GetInt("Cash"));
        garage.upgrades.UpgradeTurbo();
        Assert.Equal((true, "201 short"), (garage.market.StorePanel.IsActive, garage.market.StorePanel.Object.FindBelow<Text>()!.Value));
        // With 201 more the turbo can be paid, and the open store has to notice by itself. The
        // money is taken away again to show that nothing was bought meanwhile.
        Saved.Add(SavedKeys.Cash, 201);
        play.Advance(0.1f);
        Assert.Equal("Now you can pay", garage.market.StorePanel.Object.FindBelow<Text>()!.Value);
        Saved.Add(SavedKeys.Cash, -201);
        Assert.Equal((99, 0), (play.Store.GetInt("Cash"), play.Store.GetInt("010CurrentTurboLevel")));
        garage.rewards.Rate.Click();                // its line goes, and with it the place of the keys
        play.Advance(0.5f);
        play.Tap(Key.Enter);
        Assert.False(garage.market.StorePanel.IsShown);
    }

    /// <summary>The third level costs 900 and more, so nobody should need a stopwatch to notice what he has bought by then.</summary>
    [Theory, InlineData("010"), InlineData("060")]
    public void WhatOneBuysFirstIsFelt(string carID)
    {
        using var play = Open();
        var car = Array.Find(Garage.lineUp.cars, car => car.Get<StockCarProperties>().carID == carID)!;
        // Works out the figures for any set of levels without saving or buying them.
        CarAbility With(UpgradeLevels levels) => Garage.upgrades.AbilityOf(car, levels);
        var sold = With(default);
        // Each ratio is turned so that more than 1 is better. Power and grip are divided by the
        // sold car's, while weight and turn-in, where less is better, go the other way round: 1000
        // against 930 gives about 1.075 and just passes.
        foreach (var (part, better) in ((string, float)[])
        [
            ("engine", With(new() { Engine = 3 }).Power / sold.Power), ("turbo", With(new() { Turbo = 3 }).Power / sold.Power),
            ("tyres", With(new() { Tires = 3 }).Grip / sold.Grip), ("gears", With(new() { Transmission = 3 }).Power / sold.Power),
            ("chassis", sold.Weight / With(new() { Chassis = 3 }).Weight), ("springs", sold.TurnIn / With(new() { Suspension = 3 }).TurnIn),
        ])
            Assert.True(better > 1.07f, $"{part}: {better}");
    }

    /// <summary>What the garage says is what the car does.</summary>
    [Theory]
    [InlineData("010", 0)]
    [InlineData("070", 0)]
    [InlineData("010", 12)]
    [InlineData("060", 8)]
    public void FiguresAreThoseOfTheRoad(string carID, int level)
    {
        // Kept outside the block, because the garage is closed before the drive begins. The two
        // sessions don't share a store.
        CarAbility promised;
        using (Open(write: store => store.Set(carID, 1)))
        {
            var car = Array.Find(Garage.lineUp.cars, car => car.Get<StockCarProperties>().carID == carID)!;
            // Turbo and suspension stay at 0 here, and the drive below saves only the other four,
            // so both sides speak of the same car.
            promised = Garage.upgrades.AbilityOf(car, new(level, 0, level, level, level, 0));
        }
        using var drive = new TestDrive(carID, prepare: () =>
        {
            foreach (string part in (string[])["Engine", "Tire", "Transmission", "Chassis"]) Saved.Set($"{carID}Current{part}Level", level);
        });
        drive.Play.Hold(Key.W);
        // The road may differ from the promise by 8 percent either way: with 5 seconds promised,
        // 4.6 to 5.4 will do.
        Assert.Equal(promised.ToHundred, drive.SecondsTo(100), tolerance: promised.ToHundred * 0.08f);
    }

    /// <summary>
    /// With no vinyl on the car, both lists open at choice 0 and mark it as worn. The price is
    /// already known then, but it is only shown once another choice is made.
    /// </summary>
    [Theory]
    [InlineData("CAMOUFLAGE VINYLS", 0, 700)]
    [InlineData("PLAIN VINYLS", 0, 600)]
    public void TheWornVinylIsMarkedAndHasNoPrice(string title, int worn, int price)
    {
        using var play = Open();
        var garage = Garage;
        garage.tuning.OpenVisual();
        if (title[0] == 'C') garage.tuning.OpenCamouflageVinyls();
        else garage.tuning.OpenPlainVinyls();
        Assert.Equal((title, worn, price),
            (garage.tuning.currentCustomizationName, garage.selector.currentArrayNumber, garage.offer.currentCustomizationPrice));
        Assert.True(garage.offer.paintedSprite.IsShown && !garage.offer.installButton.IsShown
            && !garage.bench.colorSetterParent.IsShown && !garage.selector.selectorUpArrow.IsUsable);
        garage.selector.Selectorarrowbutton("right");
        Assert.True(!garage.offer.paintedSprite.IsShown && garage.offer.customizationCostParent.IsShown && garage.bench.colorSetterParent.IsShown);
        // A vinyl that is tried on for the first time starts out white, which leaves its own
        // colours as they are.
        Assert.Equal(new Colour(1, 1, 1), CarMaterials.carMainMaterial.VinylTint);
        // The first step left is back at the bare car; the second must stay there and not go round
        // to the end of the list.
        garage.selector.Selectorarrowbutton("left");
        garage.selector.Selectorarrowbutton("left");
        Assert.True(garage.offer.paintedSprite.IsShown);
        Assert.Null(CarMaterials.carMainMaterial.Vinyl);
    }

    /// <summary>
    /// At the lowest stance the light must come down with the body but stay 1 to 4 centimetres
    /// above the ground, or it would vanish in it.
    /// </summary>
    [Fact]
    public void TheLightBelowALoweredCarStaysAboveTheGround()
    {
        using var play = Open(write: static store => store.Set("010CarLedEnabled", 1));
        Garage.tuning.OpenVisual();
        Garage.tuning.OpenTuningStance();
        Garage.bench.tuningStanceSetter.heightSlider.Value = 0;
        play.Advance(1);
        Assert.InRange(Garage.lineUp.carKeeper.ledProjector!.Transform.Position.Y, 0.01f, 0.04f);
    }

    /// <summary>
    /// What was saved has to set the sliders when a page is opened again, and without drifting from
    /// visit to visit.
    /// </summary>
    [Fact]
    public void SlidersOpenWhereTheyWereLeft()
    {
        using var play = Open();
        var garage = Garage;
        garage.tuning.OpenVisual();
        for (int visit = 0; visit < 3; visit++)
        {
            garage.tuning.OpenTuningStance();
            // Only the first visit moves the sliders. The later two must find 15 degrees and 0.22
            // again, each time read back from what was bought.
            if (visit == 0) garage.bench.tuningStanceSetter.heightSlider.Value = garage.bench.tuningStanceSetter.camberSlider.Value = 1;
            Assert.Equal((15f, 0.22f), (garage.bench.tuningStanceSetter.Camber, MathF.Round(garage.bench.tuningStanceSetter.Height, 4)));
            PayAndReturn(play);
        }
        garage.tuning.OpenWindowTint();
        Assert.Equal(play.Store.GetText("010CurrentWindowColor"), garage.bench.tuningColorSetter.color.ToText());
        garage.tuning.OpenPaint();
        garage.tuning.OpenRoofPaint();
        garage.bench.softnessSlider.Value = 0;
        Assert.Equal(0.69f, CarMaterials.roofMat.Gloss, tolerance: 0.001f);
    }

    /// <summary>A first time trial was over before half of its time was, once a few parts had been bought.</summary>
    [Fact]
    public void WhoeverTunesHisCarHasLessTimeButGainsByIt()
    {
        using var play = PlaySession.Open("Freeroam");
        // The plan holds the times before any tuning is counted in, and both offers are measured
        // against it.
        var plan = CourseEvents.All.First(static it => it is { eventType: EventTypes.TimeTrial, eventNo: "1", Level: 0 });
        var (time, rival) = Offered("010", parts: 0);
        // An untuned first car gets exactly the planned time.
        Assert.Equal(plan.time, time);
        Assert.Equal(plan.Seconds, rival, tolerance: 0.2f);
        (time, rival) = Offered("020", parts: 5);
        Assert.InRange(rival / plan.Seconds, 0.8f, 0.9f);
        // The limit must shrink less than the rival's time, so that tuning pays. If the rival
        // needs 0.85 of the plan, the limit has to lie between 0.87 and 0.95 of it.
        Assert.InRange(time / plan.time, rival / plan.Seconds + 0.02f, 0.95f);

        (float Time, float Rival) Offered(string car, int parts)
        {
            Saved.Set(SavedKeys.CurrentCarID, car);
            foreach (string part in (string[])[SavedKeys.CurrentEngineLevel, SavedKeys.CurrentTurboLevel, SavedKeys.CurrentTireLevel]) Saved.Set(car + part, parts);
            // The times are worked out when the scene starts, so the car and its parts have to be
            // saved before the restart.
            play.Restart();
            play.Advance(1);
            // Single throws if the event is missing or there twice, so the times can't come from
            // another one.
            var it = play.FindAll<EventProperties>().Single(it => it.eventType == plan.eventType && it.eventNo == plan.eventNo);
            return (it.time, it.goodTime);
        }
    }
}
