/*
 * Drives the whole garage scene by clicks, keys and direct calls to its pages, and compares what
 * the screen shows with what the store and the game's static state hold. GarageDoor.Open writes a
 * store first, if the test wants one, and then lets the scene run for 1.2 seconds. Pages and
 * questions need time to fade in, so the lengths of the pauses matter: some tests wait for a page
 * to be ready, others act too early on purpose. Garage is a static lookup that changes with the
 * scene, so it is read again after each restart or journey.
 */
using RooftopRedline.Engine.Ui;
using static Game.Tests.GarageDoor;

namespace Game.Tests;

public sealed class GarageTests
{
    /// <summary>
    /// Clicks find their target by its place in the tree, so renaming or moving an object on these
    /// pages breaks the tests that use this path.
    /// </summary>
    const string Pages = "UI/Canvas/Garage/Pivot/Pages/";

    /// <summary>
    /// Lists all active cars and not just the chosen one, so comparing it with a single number also
    /// proves that the others are hidden.
    /// </summary>
    static string[] Visible => [.. Garage.lineUp.cars.Where(static car => car.IsActive).Select(static car => car.Get<StockCarProperties>().carID)];

    [Fact]
    public void AnEmptyStoreGetsACarAndTheNextStartKeepsEverything()
    {
        using var play = Open();
        Assert.Equal(("GARAGE", "0", true), (Garage.bar.mainTitleLabel.Value, Garage.bar.cashLabel1.Value, Garage.UIroot.IsActive));
        Assert.Equal(["010"], Visible);
        var store = play.Store;
        Assert.Equal(("010", 1, "Freeroam", "KM", 1, 1f), (store.GetText("CurrentCarID"), store.GetInt("010"), store.GetText("modeselect"),
            store.GetText("DistanceUnit"), store.GetInt("CurrentGraphicsLevel"), store.GetFloat("AudioVolume")));
        Assert.Equal((0.97f, "000", "AAAAgD8AAIA/AACAPwAAgD8="),
            (store.GetFloat("010CurrentBodySoftness"), store.GetText("010CurrentVinylName"), store.GetText("010CurrentVinylColor")));

        // Both values differ from what an empty store gets, 0 and KM, so finding them after the
        // restart shows that the defaults were not written over them. The stored word Mile comes
        // back as the unit MI.
        store.Set("Cash", 700);
        store.Set("DistanceUnit", "Mile");
        store.Save();
        play.Advance(0.1f);
        store.Set("GameStatus", "scrap");           // he was here before all the same
        play.Restart();
        play.Advance(1.2f);
        Assert.Equal(("700", 700, "MI"), (Garage.bar.cashLabel1.Value, PlayerInfoManager.Money, TheManager.currentDistanceUnit));
    }

    [Fact]
    public void HalfTheMusicIsHalfAsLoudAndNotAQuarter()
    {
        using var play = Open();
        play.Advance(0.5f);
        Garage.settings.audioVolumeSlider.Value = 0.5f;
        var music = Garage.settings.musicAudioSource;
        // What one hears is the volume of the source times that of its group. If the slider set
        // both to 0.5, the product would be 0.25, so the half may enter only once.
        Assert.Equal((0.5f, 0.5f), (music.Volume * play.World.Audio[music.Group], play.Store.GetFloat("AudioVolume")));
    }

    /// <summary>Nothing that lies in a damaged store costs the player anything, or more than its own part.</summary>
    [Theory]
    [InlineData("CurrentCarID", "999")]
    [InlineData("010CurrentRimID", "Z")]
    [InlineData("010CurrentTireSizeID", "")]
    [InlineData("010CurrentBodyColor", "not a colour")]
    [InlineData("010CurrentVinylName", "no such picture")]
    public void BadValuesGiveWayToWhatTheShopSold(string key, string value)
    {
        // Each row damages one value and leaves the rest alone. Whichever it is, the stock car 010
        // has to stand there with four rims and opaque paint, and the log must stay free of
        // errors.
        using var play = Open(store =>
        {
            store.Set("GameStatus", 1);         // or the first start would put all in order
            store.Set(key, value);
        });
        Assert.Equal(["010"], Visible);
        Assert.Equal(4, Garage.lineUp.scp.rimsFirst.Count(static rim => rim.IsAlive));
        Assert.Equal(1, CarMaterials.carMainMaterial.Colour.A, tolerance: 0.01f);
        Assert.DoesNotContain(play.Log, static line => line.Level == LogLevel.Error);
    }

    [Fact]
    public void NumbersAndColoursBeyondAllBoundsDoNoHarm()
    {
        using var play = Open(static store =>
        {
            store.Set("GameStatus", 1);
            // Each channel is brought to the nearest bound of 0 to 1 on its own: 40 becomes 1, -3
            // becomes 0 and 0.5 stays. The camber of 900 likewise ends at 15.
            store.Set("010CurrentBodyColor", new Colour(40, -3, 0.5f).ToText());
            store.Set("010CurrentCamberValue", 900f);
            // NaN is neither below nor above a bound, so it has no nearest valid value. The hood
            // takes the car's stock colour instead.
            store.Set("010CurrentHoodColor", new Colour(0, float.NaN, 0).ToText());
        });
        Assert.Equal(new Colour(1, 0, 0.5f), CarMaterials.carMainMaterial.Colour);
        Assert.Equal((Garage.lineUp.scp.stockColor, 15f), (CarMaterials.hoodMat.Colour, TheManager.kerv_controller.FrontWheelCollider.camber));
    }

    [Fact]
    public void MoneyBelowNothingIsNothing()
    {
        using var play = Open(static store => store.Set("Cash", -50));
        // The store itself must hold 0 as well, not just the label, since the other game reads the
        // same money.
        Assert.Equal(("0", 0, 0), (Garage.bar.cashLabel1.Value, play.Store.GetInt("Cash"), PlayerInfoManager.Money));
    }

    [Fact]
    public void BuysTheCarOnShowOnceAndOnlyAnOwnedOneIsTaken()
    {
        using var play = Open(static store => store.Set("Cash", 7000));
        play.Click(Pages + "Start/Column/Menu/Cars");
        play.Advance(0.5f);
        play.Tap(Key.Enter);                    // Sol's words
        play.Tap(Key.Right);
        Assert.Equal(["020"], Visible);
        Assert.True(Garage.roster.carLockedParent.IsActive);
        // Car 020 is on show but not owned, so selecting it must fall back to 010 both in the
        // store and on the floor. Single would throw if two cars were left standing.
        Garage.start.SelectCarButton();
        Assert.Equal(("010", "010", false), (play.Store.GetText("CurrentCarID"), Visible.Single(), Garage.roster.carLockedParent.IsShown));

        Garage.roster.OpenCars();
        play.Tap(Key.Right);
        play.Tap(Key.Enter);
        Assert.Equal(("6,500", "7,000"), (Garage.purchase.buyPriceLabel.Value, Garage.purchase.buyBankLabel.Value));
        play.Tap(Key.Enter);
        // The Enter above has already bought the car, so this second yes must change nothing:
        // 7,000 - 6,500 leaves 500, and no further price is taken.
        Garage.roster.BuyCarYes();                     // whoever is too quick
        Assert.Equal(("020", 1, 500), (play.Store.GetText("CurrentCarID"), play.Store.GetInt("020"), play.Store.GetInt("Cash")));
        // Buying also writes the parts of the new car, so that it has rims of its own on the next
        // start.
        Assert.Equal(Garage.lineUp.scp.stockRimID, play.Store.GetText("020CurrentRimID"));

        play.Tap(Key.Escape);
        play.Tap(Key.Right);                    // paid in diamonds, and there are none
        play.Tap(Key.Enter);
        play.Tap(Key.Enter);                    // meant to confirm it
        // Without diamonds the first Enter must open the shop and no question, so that the second
        // one has nothing to confirm. The cash stays at 500 because this price is not in cash.
        Assert.True(Garage.market.StorePanel.IsActive);
        Assert.False(Garage.purchase.buyConfirmationParent.IsActive);
        Assert.Equal(500, play.Store.GetInt("Cash"));

        play.Restart();
        play.Advance(1.2f);
        Assert.Equal(["020"], Visible);
    }

    [Fact]
    public void BackLeadsOneStepAtATimeToTheDoor()
    {
        // With this value saved, the cars page opens without Sol's words, which would otherwise
        // take the first key.
        using var play = Open(static store => store.Set("MainGarageOpenedNew", 1));
        Garage.settings.OpenSettings();
        play.Tap(Key.Escape);
        Assert.True(Garage.start.driveParent.IsActive && !Garage.roster.carsMenuParent.IsActive);
        Garage.roster.OpenCars();
        Garage.tuning.OpenVisual();
        // Settings can lie over any of these pages, so back has to return to the one beneath, here
        // the visual page, and not to a fixed one. The same is tried from the start page and from
        // the cars.
        Garage.settings.OpenSettings();
        play.Tap(Key.Escape);
        Assert.True(Garage.tuning.visualParent.IsActive);
        play.Tap(Key.Escape);
        Garage.look.LookButton();
        play.Advance(1);
        play.Tap(Key.Escape);
        Assert.True(Garage.roster.carsMenuParent.IsActive);
        Garage.settings.OpenSettings();
        play.Tap(Key.Escape);
        Assert.True(Garage.roster.carsMenuParent.IsActive);
        play.Tap(Key.Escape);
        Assert.True(Garage.start.driveParent.IsActive && Garage.start.firstMenuParent.IsActive && !Garage.roster.carsMenuParent.IsActive);
        play.Tap(Key.Escape);
        Assert.True(Garage.messages.exitGameConfirmation.IsActive);
        play.Tap(Key.Enter);                    // going back once too often costs nobody his game
        Assert.False(Garage.messages.exitGameConfirmation.IsActive || play.World.WantsToQuit);
    }

    /// <summary>Buttons that have faded away take no key, also where the player stood on one.</summary>
    [Fact]
    public void WhoeverOnlyLooksPressesNothing()
    {
        using var play = Open(static store => store.Set("MainGarageOpenedNew", 1));
        Garage.roster.OpenCars();
        play.Tap(Key.Down);                     // he steers by keys, and stands on "Drive"
        play.Tap(Key.E);
        play.Advance(1);
        // Drive had the focus before the look began. If it still took the key, the page would no
        // longer be LookCar.
        play.Tap(Key.Enter);
        Assert.Equal(GaragePage.LookCar, Garage.page);
    }

    [Fact]
    public void WhoeverHasLookedGoesOnFromCarToCar()
    {
        using var play = Open(static store => store.Set("MainGarageOpenedNew", 1));
        Garage.roster.OpenCars();
        play.Tap(Key.Down);
        play.Tap(Key.E);
        play.Advance(1);
        play.Hold(Key.Up);
        play.Advance(0.5f);
        play.Release(Key.Up);
        play.Tap(Key.Escape);
        play.Advance(1);
        // Read after the look, so the next line compares with the car that is really on show. The
        // first car stands there and others follow, so one step right is plus one without wrapping
        // round.
        int shown = Garage.lineUp.currentCarNumber;
        play.Tap(Key.Right);
        Assert.Equal((GaragePage.Cars, shown + 1), (Garage.page, Garage.lineUp.currentCarNumber));
    }

    /// <summary>The car stands there. It led past it, to the round buttons in the corner.</summary>
    [Fact]
    public void RightOfTheWordCarsAreTheCars()
    {
        using var play = Open(static store => store.Set("MainGarageOpenedNew", 1));
        new PadPlayer(play).GoTo("Cars");
        play.Tap(Key.Right);
        Assert.Equal(GaragePage.Cars, Garage.page);
    }

    /// <summary>Many laptops have windows with no room beside the buttons.</summary>
    [Theory]
    [InlineData(1920, 1080)]
    [InlineData(1280, 800)]
    public void ButtonsCoverNoFacts(int width, int height)
    {
        using var play = Open(static store =>
        {
            store.Set("MainGarageOpenedNew", 1);
            // A long distance makes the facts wide, which is the hard case for the narrower
            // window.
            store.Set("010TotalDrive", 12_345f);
        });
        play.World.Screen.Resize(width, height);
        Garage.roster.OpenCars();
        play.Advance(0.1f);
        Rect facts = Garage.roster.carDashboardParent.ScreenRect, buttons = Garage.roster.openMapsButton.Parent!.ScreenRect;
        // The two areas must be apart in one direction at least: the facts end before the buttons
        // begin, or they start beyond the buttons' far edge. Edges that only touch count as
        // covered.
        Assert.True(facts.X + facts.Width < buttons.X || facts.Y > buttons.Y + buttons.Height, $"{facts} {buttons}");
    }

    /// <summary>Pages that fade in don't open any more when somebody has gone on, and whatever lay over a page gives it back.</summary>
    [Fact]
    public void QuickHandsAlwaysFindAPage()
    {
        using var play = Open(static store => store.Set("MainGarageOpenedNew", 1));
        const string places = Pages + "Start/Column/Menu/Places";
        play.Click(places);
        // This click comes before the places page has faded in. The later choice wins, and the
        // page that was on its way must not appear half a second later.
        play.Click(Pages + "Start/Column/Menu/Cars");
        play.Advance(0.5f);
        Assert.Equal((true, false), (Garage.roster.carsMenuParent.IsActive, Garage.maps.mapsMenuParent.IsActive));
        play.Tap(Key.Left);                     // round to the last car
        // The row of cars is a ring: left from 0 leads to Length - 1, and right from there back to
        // 0. The focus stays on a button all the while.
        Assert.Equal(Garage.lineUp.cars.Length - 1, Garage.lineUp.currentCarNumber);
        play.Tap(Key.Right);
        Assert.Equal((0, Garage.roster.openMapsButton), (Garage.lineUp.currentCarNumber, play.World.Screen.Focused));
        play.Tap(Key.Escape);

        play.Click(places);
        play.Click(places);
        play.Advance(0.5f);
        play.Tap(Key.Escape);
        play.Advance(0.1f);
        Garage.settings.OpenSettings();
        play.Advance(0.5f);
        play.Tap(Key.Escape);
        // An active page alone is not enough here. The main camera has to be on again too, after
        // the places and the settings have both come and gone.
        Assert.True(Garage.start.driveParent.IsActive && Garage.rig.mainCamera.IsOn);
    }

    [Fact]
    public void WhoeverComesBackFromTheStreetFindsThePageThatHeLeft()
    {
        using var play = Open(static store => store.Set("MainGarageOpenedNew", 1));
        Garage.roster.OpenCars();
        Garage.start.DriveButton();
        play.Advance(0.1f);
        play.Tap(Key.Enter);                    // twice, before he has read the question
        play.Advance(1);
        // The hasty Enter must not have answered the question that was still appearing, so the
        // garage waits on the Drive page until the next Enter, a second later.
        Assert.Equal(GaragePage.Drive, Garage.page);
        play.Tap(Key.Enter);
        play.Tap(Key.Escape);                   // he is on his way
        Assert.False(Garage.messages.exitGameConfirmation.IsActive);
        play.AdvanceUntil(() => play.World.Scenes.Active.Name == "Freeroam", atMost: 20);
        play.World.Find<MenuController>()!.Pause.BackToGarageButton();
        // There is no garage on the street, so the wait ends when the new scene has set its
        // instance. The page must then come from something that outlives the scene, as all its
        // objects are new.
        play.AdvanceUntil(() => Garage != null, atMost: 20);
        play.Advance(1.2f);
        Assert.True(Garage.roster.carsMenuParent.IsActive && !Garage.start.driveParent.IsActive);
    }

    /// <summary>
    /// Angles run from 0 to 360, so 357.1 means 2.9 degrees below the horizontal.
    /// </summary>
    [Theory]
    [InlineData(0.9f, 49.9f)]       // asks for more than from above
    [InlineData(-0.9f, 357.1f)]     // and from below
    public void TheEyeStaysBetweenFloorAndRoof(float drag, float rests)
    {
        using var play = Open(static _ => { });
        var orbit = Garage.rig.cameraRotateAround;
        orbit.Begin(Vector2.Zero);
        // 300 frames of a sixtieth are five seconds of steady pulling, and yCurrent is changed by
        // 2.7 in all. That is enough to press against the limit and to let the eye come to rest
        // there.
        for (int frame = 0; frame < 300; frame++)
        {
            orbit.yCurrent -= drag / 100;
            play.Advance(1 / 60f);
        }
        Assert.Equal(rests, orbit.Transform.Angles.X, tolerance: 0.2f);
    }

    [Fact]
    public void DraggingBesideTheButtonsWalksAroundTheCar()
    {
        using var play = Open(static store => store.Set("MainGarageOpenedNew", 1));
        Garage.roster.OpenCars();
        play.Advance(1.1f);
        play.Drag("UI/Canvas/Garage/Look around", Pages + "Cars/Arrows/right");
        play.Advance(1);
        // The drag goes on turning the pivot after the finger is lifted, so the angle is read a
        // second later. The wide range checks direction and rough size, not an exact angle.
        Assert.InRange(Garage.rig.cameraRotatePivot.Transform.LocalAngles.Y, 50, 110);
        Garage.look.LookButton();
        play.Advance(1.1f);
        play.Hold(Key.Left);
        play.Advance(1);
        play.Release(Key.Left);
        Assert.InRange(Garage.rig.cameraRotatePivot.Transform.LocalAngles.Y, 10, 45);
        Garage.look.LeaveLook();
        Garage.start.DriveButton();
        play.Advance(1.1f);
        // Neither the drag nor the keys may leave a trace: on the way to the Drive page the pivot
        // returns to 0 by itself.
        Assert.Equal(0, Garage.rig.cameraRotatePivot.Transform.LocalAngles.Y, tolerance: 0.1f);
    }

    [Fact]
    public void SettingsAreInversesOfThemselves()
    {
        using var play = Open(static _ => { });
        Garage.settings.OpenSettings();
        // The test has stored no distance, so this is the default, turned back into a place on the
        // slider. Slider and store use different scales: the end of the slider, 1, is stored as
        // 1.37 here and as 0.5 for the tilt, which the input in turn receives as 1.55.
        Assert.Equal(0.26f, Garage.settings.cameraViewDistanceSlider.Value, tolerance: 0.001f);
        Garage.settings.cameraViewDistanceSlider.Value = 1;
        Garage.settings.tiltSensitivitySlider.Value = 1;
        Assert.Equal((1.37f, 0.5f, 1.55f), (play.Store.GetFloat("CarViewDistanceMultiplier"), play.Store.GetFloat("TiltSensitivity"),
            AccelerometerInputSetter.sensitivity));
        play.Tap(Key.Escape);
        play.Store.Set("010TotalDrive", 2000f);
        play.Store.Set("Map010TotalDrift", 100f);
        play.Click(Pages + "Start/Column/Menu/Places");
        play.Advance(0.5f);
        // The unit changes while the page is already open, so its labels have to be written anew
        // at once. Stored distances stay in kilometres: 2,000 x 0.6214 is about 1,243 miles, and
        // 100 gives 62.
        Garage.settings.UseMile();
        Assert.Equal(("1,243", "62", "Mile", "MI"), (Garage.roster.totalDriveLabel.Value, Garage.maps.mapKeepers[0].totalDriftLabel.Value,
            play.Store.GetText("DistanceUnit"), TheManager.currentDistanceUnit));
    }

    /// <summary>Enter is the answer of whatever window is there, also when the first page comes up behind it.</summary>
    [Fact]
    public void AQuestionAtTheDoorTakesTheKey()
    {
        using var play = Open(static store => store.Set("MainGarageOpenedNew", 14));
        play.Tap(Key.Enter);
        Assert.True(Garage.prompts.enyingPivot.IsActive);
        // Each answer brings up another window, which needs a moment before it takes the key.
        // Three presses therefore lead from the first question through the follow-up to none.
        play.Advance(0.4f);
        play.Tap(Key.Enter);
        Assert.True(Garage.prompts.enyingFollowPivot.IsActive);
        play.Advance(0.4f);
        play.Tap(Key.Enter);
        Assert.False(Garage.prompts.askForEnyingParent.IsShown);        // there is no page yet on which one could hear more
    }

    [Fact]
    public void BuysTheMapThatWasOfferedAndDrivesThere()
    {
        using var play = Open(static store =>
        {
            store.Set("Cash", 5_000);
            store.Set(SavedKeys.EventLevel("TimeTrial", "5"), 2);
        });
        play.Click(Pages + "Start/Column/Menu/Places");
        play.Advance(1);
        // With nothing bought, two maps are open and two are locked.
        Assert.Equal([true, true, false, false], Garage.maps.mapKeepers.Select(static map => map.unlocked));
        Assert.StartsWith("1/", Garage.maps.mapKeepers[0].foundLabel.Value);
        for (int i = 0; i < 2; i++)
        {
            play.Tap(Key.Right);
            play.Advance(0.5f);
        }
        Assert.False(Garage.maps.nextMapButton.IsUsable);
        play.Tap(Key.Enter);
        // The row is moved to another map while the question is still open. The yes must buy the
        // map that was asked about, Map020, and not Map030, which now stands in the middle; its
        // price takes all 5,000.
        Garage.maps.mapScroll.CentreOn(3, atOnce: true);
        play.Advance(0.1f);
        Garage.purchase.ConfirmYes();
        Assert.Equal((0, 1, 0), (play.Store.GetInt("Cash"), play.Store.GetInt("Map020"), play.Store.GetInt("Map030")));
    }

    [Fact]
    public void TheRaceIsOneWordAway()
    {
        using var play = Open();
        play.Click(Pages + "Start/Column/Menu/The race");
        play.Advance(0.5f);
        // Checks where the loader is heading, not that the scene has arrived. The map is also
        // remembered as the last one, although this player opened no map page.
        Assert.Equal(("Circuit", MapNumbers.Circuit), (SceneLoaderManager.sceneNameToLoad, Saved.Text(SavedKeys.LastMap)));
    }

    /// <summary>Both games pay from one purse, whichever way one goes.</summary>
    [Fact]
    public void TheSameMoneyLiesInTheGarageOnTheRoadAndInTheCity()
    {
        using var play = Open(static store => store.Set("Cash", 12_500));
        // Works from the garage only, since it goes through Garage.gate. Every Go therefore needs
        // a Return before the next one.
        void Go(string scene)
        {
            Garage.gate.FreeModeButton(scene);
            play.AdvanceUntil(() => play.World.Scenes.Active.Name == scene, atMost: 30);
            play.Advance(0.5f);
        }
        void Return()
        {
            play.World.Scenes.Load("MainGarage");
            play.AdvanceUntil(() => play.World.Scenes.Active.Name == "MainGarage", atMost: 10);
            play.Advance(1.2f);
        }

        Go("Game");
        Assert.Equal(12_500, PlayerInfoManager.Money);
        // Here the city's property is written and the store is read, and further down the store is
        // written and the property is read. So both directions are tried: 12,500 + 500 = 13,000,
        // and 700 more make 13,700.
        PlayerInfoManager.Money += 500;
        play.Advance(0.1f);
        Return();
        Assert.Equal(("13,000", 13_000), (Garage.bar.cashLabel1.Value, play.Store.GetInt("Cash")));

        Go("Freeroam");
        Assert.Equal("010", TheManager.carObject.Get<StockCarProperties>().carID);
        Saved.Add("Cash", 700);
        Return();
        Assert.Equal(("13,700", 13_700), (Garage.bar.cashLabel1.Value, PlayerInfoManager.Money));
    }

    [Fact]
    public void ANewGameBeginsInTheCityAndLeavesTheCars()
    {
        using var play = Open(static store => store.Set("020", 1));
        PlayerInfoManager.Experience = 500;
        Garage.settings.OpenSettings();
        // Four steps lead to the page with the saved game, so adding a settings page or changing
        // their order means changing this number.
        for (int page = 0; page < 4; page++) play.Tap(Key.E);
        play.Advance(0.3f);
        play.Click("UI/Canvas/Settings/Saved game/Row/Start a new game");
        play.Advance(0.4f);
        play.Click("UI/Canvas/Question/Column/Row/Yes");
        play.AdvanceUntil(() => play.World.Scenes.Active.Name == "Game", atMost: 20);
        // Experience falls from 500 to 0 while the bought car 020 stays, so a new game must clear
        // its own values and not empty the whole store.
        Assert.Equal((0, 1), (PlayerInfoManager.Experience, play.Store.GetInt("020")));
    }
}
