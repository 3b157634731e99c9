using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>
/// What the whole car game knows at any moment, in the garage as on the road: where one is, and the current car. What that can do, what it wears
/// and how far its owner has come stand beside it. All of it lasts from scene to scene; objects in it belong to the scene that has set them.
/// </summary>
public static partial class TheManager
{
    sealed class Scenery
    {
        public bool menu, trafficMode, driftMode, driftExtremeMode, dontApplyDownforce, burnedTires, boosting, useBlurEffect;
        public string currentScene = "", currentPlayerName = "", currentMapID = "", currentSpeedUnit = "", currentDistanceUnit = "";
        public float theGameHour, mileMultiplier, lastFov, lastWatchedRewarded = -RewardedPause;
        public int mainGarageOpenedCount;
        public MenuController menuController = null!;
        public Camera mainGamePlayCam = null!;
        public Transform cameraPosition = null!;
        public SceneObject currentEventParent = null!, marketParent = null!;
        public SceneObject? nosLightEffectParent, mapChallengeInfoParent;
        public Text? mapChallengeBetLabel, mapChallengeNameLabel;
        public ShopManager1 shopManager = null!;
    }

    const float RewardedPause = 1800;                   // seconds between two offers of a reward

    static readonly PerWorld<Scenery> scenery = new(static () => new());

    static Store Store => World.Current.Store;

    // ---- where one is --------------------------------------------------------------------------------------------------

    /// <summary>The car stands in the garage.</summary>
    public static ref bool menu => ref scenery.Value.menu;

    /// <summary>"MainGarage" or "Gameplay".</summary>
    public static ref string currentScene => ref scenery.Value.currentScene;
    public static ref string currentMapID => ref scenery.Value.currentMapID;
    public static ref int mainGarageOpenedCount => ref scenery.Value.mainGarageOpenedCount;

    /// <summary>Before some keys; always empty.</summary>
    public static ref string currentPlayerName => ref scenery.Value.currentPlayerName;

    /// <summary>Carried from scene to scene.</summary>
    public static ref float theGameHour => ref scenery.Value.theGameHour;

    public static ref MenuController menuController => ref scenery.Value.menuController;
    public static ref Camera mainGamePlayCam => ref scenery.Value.mainGamePlayCam;

    /// <summary>The eye whose distance dims the lamps' flares.</summary>
    public static ref Transform cameraPosition => ref scenery.Value.cameraPosition;
    public static ref SceneObject currentEventParent => ref scenery.Value.currentEventParent;
    public static ref ShopManager1 shopManager => ref scenery.Value.shopManager;
    public static ref SceneObject marketParent => ref scenery.Value.marketParent;
    public static ref SceneObject? mapChallengeInfoParent => ref scenery.Value.mapChallengeInfoParent;
    public static ref Text? mapChallengeBetLabel => ref scenery.Value.mapChallengeBetLabel;
    public static ref Text? mapChallengeNameLabel => ref scenery.Value.mapChallengeNameLabel;

    // ---- how one drives now --------------------------------------------------------------------------------------------

    public static ref bool trafficMode => ref scenery.Value.trafficMode;
    public static ref bool driftMode => ref scenery.Value.driftMode;

    /// <summary>The same for good, until the player switches it off.</summary>
    public static ref bool driftExtremeMode => ref scenery.Value.driftExtremeMode;
    public static ref bool dontApplyDownforce => ref scenery.Value.dontApplyDownforce;
    public static ref bool burnedTires => ref scenery.Value.burnedTires;
    public static ref bool boosting => ref scenery.Value.boosting;
    public static ref bool useBlurEffect => ref scenery.Value.useBlurEffect;
    public static ref SceneObject? nosLightEffectParent => ref scenery.Value.nosLightEffectParent;
    public static ref float lastFov => ref scenery.Value.lastFov;

    // ---- units ---------------------------------------------------------------------------------------------------------

    /// <summary>From kilometres to what is shown.</summary>
    public static ref float mileMultiplier => ref scenery.Value.mileMultiplier;
    public static ref string currentSpeedUnit => ref scenery.Value.currentSpeedUnit;
    public static ref string currentDistanceUnit => ref scenery.Value.currentDistanceUnit;

    // ---- settings ------------------------------------------------------------------------------------------------------

    public static int currentGraphicsLevel => Store.GetInt(SavedKeys.CurrentGraphicsLevel);
    public static int currentGearShiftingType => Store.GetInt(SavedKeys.CurrentGearShiftingType);

    /// <summary>How much the picture may cost, for both games: 0 low, 1 medium, 2 high.</summary>
    public static void ChooseGraphics(int level)
    {
        Saved.Set(SavedKeys.CurrentGraphicsLevel, level);
        QualityManager.ChangeQuality((QualityLvls)level, setNow: false);
        QualityManager.ApplyPreset(QualityManager.QualityLevel);
    }

    public static void SetControllerType(string type) => Saved.Set(SavedKeys.ControllerType, type);

    // ---- time ----------------------------------------------------------------------------------------------------------

    public static void UpdateGameHour(float minutes)
    {
        theGameHour += minutes / 60;
        if (theGameHour >= 24) theGameHour -= 24;
    }

    public static ref float lastWatchedRewarded => ref scenery.Value.lastWatchedRewarded;
    public static bool shouldRewardedVideoEnabled => World.Current.Clock.GameTime - lastWatchedRewarded > RewardedPause;

    // ---- scene ---------------------------------------------------------------------------------------------------------

    /// <summary>The first one who wants the market has it made; it lasts.</summary>
    public static void ShowMarket(Vector3 place)
    {
        var world = World.Current;
        if (!marketParent.IsAlive) marketParent = world.Instantiate(world.Assets.Get<Template>("MenuObjects/MarketParent"), place);
        marketParent!.Transform.Position = place;
        marketParent.IsOn = shopManager!.background.IsOn = true;
    }

    public static void EventParentInstantiate()
    {
        var world = World.Current;
        currentEventParent = world.Instantiate(world.Assets.Get<Template>("Events/EventsParent"), Vector3.Zero, Quaternion.Identity);
    }
}
