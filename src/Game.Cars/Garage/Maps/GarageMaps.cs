/*
 * Runs the page of places: builds a card for each map template, shows what is saved about it,
 * sells locked ones and starts the drive. OpenMaps claims the page and waits for the fade;
 * ShowMaps then goes through the garage's ShowPage, which has BuildMapCards fill the cards before
 * their panel appears. MapParentSizeSetter reports the largest card to ShowCurrentMap, and the
 * arrows, the purchase and the drive go by that number.
 */
using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>Choosing where to drive.</summary>
public sealed class GarageMaps(MainGarageManager garage) : GarageSection(garage)
{
    /// <summary>
    /// Once built, these arrays run in step: one index means the same map in each of them, and
    /// currentMapArrayNo is such an index.
    /// </summary>
    public Template[] mapObjects = [];
    public Element[] mapParents = [];                   // their cards
    public MapKeeper[] mapKeepers = [];
    public Text[] mapKMLabels = [];
    public int currentMapArrayNo;

    public MapScroll mapScroll = null!;
    public Element mapsMenuParent = null!, leftMapArrow = null!, rightMapArrow = null!, nextMapButton = null!, nextFade = null!;
    public Template mapMenuObject = null!;
    public Element mapUnlockedParent = null!, mapUnlockedPivot = null!, mapUnlockedBackground = null!, mapUnlockedVortex = null!;

    /// <summary>
    /// Held only while the question of the purchase is open; null means that there is nothing to
    /// answer.
    /// </summary>
    MapKeeper? offeredMap;
    GaragePage cameFrom;

    /// <summary>
    /// Needs built cards: while mapKeepers is empty the index is out of range.
    /// </summary>
    public MapKeeper CurrentMap => mapKeepers[currentMapArrayNo];

    // ---- coming and going ----------------------------------------------------------------------------------------------

    public IEnumerator<Wait> OpenMaps()
    {
        if (Garage.page == GaragePage.Maps) yield break;       // somebody presses twice
        cameFrom = Garage.page;
        // Claimed before the wait, so that a second press finds it taken and a step back during
        // the fade can be noticed below.
        Garage.page = GaragePage.Maps;
        nextFade.FadeIn();
        yield return Wait.Seconds(0.25f);
        if (Garage.page == GaragePage.Maps) ShowMaps();        // he may be elsewhere by now
    }

    internal void ShowMaps()
    {
        StartRoutine(Garage.bar.ChangeTitle("PLACES"));
        Garage.Show(GaragePage.Maps);
    }

    internal void BuildMapCards()
    {
        // ShowPage calls this whenever the page appears, but cards are built once; after that
        // UnlockMapYes keeps the lock of a bought one up to date.
        if (mapKeepers.Length > 0) return;
        mapObjects = [.. World.Assets.FindAll<Template>("MapObjects")];
        (mapParents, mapKeepers) = (new Element[mapObjects.Length], new MapKeeper[mapObjects.Length]);
        for (int i = 0; i < mapObjects.Length; i++)
        {
            var card = mapMenuObject.Build(mapObjects[i].Name);
            mapScroll.Add(card);
            (mapParents[i], mapKeepers[i]) = (card.Get<Element>(), card.Get<MapKeeper>());
            Fill(mapKeepers[i], mapObjects[i]);
            // If no card bears the saved name, the number stays as it was, at first 0.
            if (Saved.Text(SavedKeys.LastMap) != mapKeepers[i].mapID) continue;
            currentMapArrayNo = i;
            // A jump, not a glide: the card in the middle is reported back as the current one, and
            // a glide would report those on the way.
            mapScroll.CentreOn(i, atOnce: true);
        }
        mapKMLabels = [.. mapKeepers.Select(static keeper => keeper.totalDriftKMLabel)];
        // The labels exist only from here on, so whatever was written before the cards were built
        // has not reached them.
        Garage.settings.UpdateKMLabels();
    }

    void Fill(MapKeeper card, Template template)
    {
        var map = template.Prototype.Get<MapKeeper>();
        // What follows the last slash: "MapObjects/Docks" gives "Docks". Without a slash
        // LastIndexOf gives -1, and the whole name is taken.
        card.mapID = template.Name[(template.Name.LastIndexOf('/') + 1)..];
        (card.mapTitle, card.mapText, card.mapPrice, card.mapSceneName, card.mapIsRace)
            = (map.mapTitle, map.mapText, map.mapPrice, map.mapSceneName, map.mapIsRace);
        (card.titleLabel.Value, card.textLabel.Value, card.costLabel.Value) = (map.mapTitle, map.mapText, $"{map.mapPrice:N0}");
        (card.eventKeys, card.diamondKeys) = (map.eventKeys, map.diamondKeys);
        card.eventsLabel.Write($"{map.eventKeys.Length} events");
        card.diamondsLabel.Write($"{map.diamondKeys.Length} diamonds");
        card.mapTexture.Texture = World.Assets.Find<Texture>("MapTextures/" + card.mapID);
        card.Object.Get<MapButton>().mgm = Garage;
        // Comes last, because IsOpen and the labels of the lock read the name, price, kind and
        // keys copied above.
        ShowLock(card, isUnlocked: card.IsOpen);
    }

    void ShowLock(MapKeeper card, bool isUnlocked)
    {
        card.unlocked = card.unlockedParent.IsShown = isUnlocked;
        card.lockedParent.IsShown = card.offerParent.IsShown = !isUnlocked;
        card.bestPlaceLabel.IsShown = card.mapIsRace;
        card.foundLabel.IsShown = !card.mapIsRace;
        card.foundLabel.Write($"{Reached(card.eventKeys)}/{card.eventKeys.Length} events won, {Reached(card.diamondKeys)}/{card.diamondKeys.Length} diamonds found");
        if (card.mapIsRace) ShowRace(card);
        else (card.bestScoreWords.Value, card.bestScoreLabel.Value) = ("Most metres drifted in one drive", $"{Saved.Int(SavedKeys.MapBestScore(card.mapID)):N0}");
        ShowDrift(card);
    }

    static int Reached(string[] keys) => keys.Count(static key => Saved.Int(key) > 0);

    static void ShowRace(MapKeeper card)
    {
        (float lap, int place) = (Saved.Float(SavedKeys.MapBestLap(card.mapID)), Saved.Int(SavedKeys.MapBestPlace(card.mapID)));
        // A lap of 0 means that none has been saved yet, so words stand where the time would.
        card.bestScoreWords.Value = lap == 0 ? "Your best lap" : "Best lap";
        if (lap == 0) card.bestScoreLabel.Value = "is still to come";
        else LapTime.Write(card.bestScoreLabel, lap);
        card.bestPlaceLabel.Value = place switch { 0 => "", 1 => "Won", _ => $"Best place {place}" };
    }

    internal void ShowDrift(MapKeeper card)
    {
        string far = card.totalDriftLabel.Value = $"{Saved.Float(SavedKeys.MapTotalDrift(card.mapID)) * Garage.settings.mileMultiplier:N0}";
        // Compares the rounded text, not the number: 0.4 is written as "0" and stays hidden as
        // well.
        card.driftParent.IsShown = !card.mapIsRace && far != "0";           // it stands below metres that he has drifted
    }

    public void BackToCarsButton() => StartRoutine(BackCars());

    public IEnumerator<Wait> BackCars()
    {
        if (Garage.page != GaragePage.Maps) yield break;
        Garage.page = cameFrom;
        nextFade.FadeIn();
        leftMapArrow.IsUsable = rightMapArrow.IsUsable = false;
        StartRoutine(Garage.bar.ChangeTitle("GARAGE"));
        yield return Wait.Seconds(0.35f);
        SetActiveMapArrows();
        // If he has gone elsewhere during the wait, or back to the maps, the page is no longer the
        // one he came from and must not be drawn over.
        if (Garage.page == cameFrom) Garage.ShowPage();
    }

    // ---- the card in the middle ----------------------------------------------------------------------------------------

    public void ShowCurrentMap(int number)
    {
        // Called in each frame of MapParentSizeSetter, so the number follows the cards as they
        // glide, and the button follows the lock of the card in the middle.
        currentMapArrayNo = number;
        nextMapButton.IsUsable = CurrentMap.unlocked;
        SetActiveMapArrows();
    }

    public void ClickedMapArrowRight() => CentreOn(currentMapArrayNo + 1);
    public void ClickedMapArrowLeft() => CentreOn(currentMapArrayNo - 1);
    public void CentreOn(MapKeeper card) => CentreOn(Array.IndexOf(mapKeepers, card));

    void CentreOn(int number)
    {
        // Only sets the cards moving; the number changes when another card has become the largest.
        // Numbers beyond either end are passed over, as is the -1 that IndexOf gives for an
        // unknown card.
        if (number >= 0 && number < mapKeepers.Length) mapScroll.CentreOn(number);
        SetActiveMapArrows();
    }

    public void SetActiveMapArrows()
    {
        // With five cards the right arrow rests at number 4 and the left one at 0.
        rightMapArrow.IsUsable = currentMapArrayNo < mapKeepers.Length - 1;
        leftMapArrow.IsUsable = currentMapArrayNo > 0;
    }

    // ---- buying it -----------------------------------------------------------------------------------------------------

    public void UnlockMap()
    {
        // The first card is never offered for sale, nor one that is already open.
        if (currentMapArrayNo == 0 || CurrentMap.unlocked) return;
        if (Saved.Int(SavedKeys.Cash) < CurrentMap.mapPrice)
        {
            Garage.market.Refuse(CurrentMap.mapPrice);
            return;
        }
        offeredMap = CurrentMap;        // the one in the middle may be another by the time of the answer
        Garage.purchase.Ask(CurrentMap.mapPrice, inDiamonds: false, UnlockMapYes);
    }

    public void UnlockMapYes()
    {
        var (map, cash) = (offeredMap, Saved.Int(SavedKeys.Cash));
        offeredMap = null;
        // Checked again, since the cash may have changed while the question was open. The offer is
        // cleared above, so a second answer ends here and nothing is paid twice.
        if (map == null || map.unlocked || cash < map.mapPrice) return;
        Saved.Set(SavedKeys.Cash, cash - map.mapPrice);
        // IsOpen looks for this 1, so the map is also open when the cards are next built.
        Saved.Set(SavedKeys.Map(map.mapID), 1);
        ShowLock(map, isUnlocked: true);
        nextMapButton.IsUsable = true;
        mapUnlockedParent.FadeIn();
        Tweeners.ScaleTweener(mapUnlockedPivot);
        Tweeners.ColorTweener(mapUnlockedBackground);
        Tweeners.ScaleTweener(mapUnlockedVortex);
        Tweeners.RotationTweener(mapUnlockedVortex);
    }

    // ---- driving there -------------------------------------------------------------------------------------------------

    public void SelectMap()
    {
        StartRoutine(Garage.bar.ChangeTitle("START"));
        DriveAt(CurrentMap);
    }

    /// <summary>Without a look at the cards.</summary>
    public void DriveAt(string mapID) => DriveAt(World.Assets.Get<Template>("MapObjects/" + mapID).Prototype.Get<MapKeeper>());

    void DriveAt(MapKeeper place)
    {
        // BuildMapCards looks for this name to put the same card in the middle next time.
        Saved.Set(SavedKeys.LastMap, place.mapID);
        TheManager.currentMapID = place.mapID;
        Cars.TakeShownCar();
        StartRoutine(Garage.gate.DriveCo(place.mapSceneName));
    }
}
