using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>A place to drive in: what it is called, what it costs, and the card that shows it.</summary>
public sealed class MapKeeper : Component
{
    public string mapID = "", mapTitle = "", mapText = "", mapSceneName = "";
    public int mapPrice;                    // in cash
    public string[] eventKeys = [], diamondKeys = [];           // under which it is saved that they have been won or found there
    public bool mapIsRace;                  // then laps and places count, not points
    public bool unlocked;

    public bool IsOpen => mapPrice == 0 || Saved.Int(SavedKeys.Map(mapID)) == 1;

    /// <summary>As the garage offers it.</summary>
    public static MapKeeper Of(World world, string mapID) => world.Assets.Get<Template>("MapObjects/" + mapID).Prototype.Get<MapKeeper>();

    public Picture mapTexture = null!;
    public Element lockedParent = null!, unlockedParent = null!, offerParent = null!, driftParent = null!;
    public Text eventsLabel = null!, diamondsLabel = null!, foundLabel = null!;
    public Text bestScoreWords = null!, bestPlaceLabel = null!;
    public Text titleLabel = null!, textLabel = null!, costLabel = null!, bestScoreLabel = null!, totalDriftLabel = null!, totalDriftKMLabel = null!;
}
