/*
 * Lets one choose rims and step through their sizes. The size is kept in TheManager as a tyre size
 * ID, and the level, the bar and the buttons are derived from it. Both buttons go through
 * StepRimSize to SetRimSize, which puts the size on the car and refreshes the offer.
 */
using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>Rims, and how large they are.</summary>
public sealed class RimChange : WheelChange
{
    public SceneObject[] showingRims => Selector.currentShowingArray;
    public string selectedTireSizeID => TheManager.currentTireSizeID;
    public int currentRimSizeLevel;
    public Element rimSizeSetterParent = null!, smallerRimButton = null!, largerRimButton = null!;
    public Gauge rimSizeBar = null!;

    const int LargestRim = 6, MiddleRim = 3;

    public RimChange(MainGarageManager garage) : base(garage)
    {
        Title = "RIMS";
        Help = "The larger the rim, the flatter its tyre: the wheel itself stays as high as it is.";
    }

    public override Element[] Tools => [Selector.selectorDotsParent, rimSizeSetterParent];

    protected override void Begin()
    {
        base.Begin();
        List("Wheels/Rims", TheManager.currentRimID);
        ShowRimSize(getRimSizeLevel(TheManager.currentTireSizeID));
    }

    public override void ShowEntry()
    {
        TheManager.currentRimID = Shown.partNo;
        base.ShowEntry();
    }

    public void UpdateShowingRim() => ShowEntry();

    public void LargerRimButton() => StepRimSize(1);
    public void SmallerRimButton() => StepRimSize(-1);

    void StepRimSize(int by)
    {
        // A step past either end does nothing: from level 6 one more would be 7.
        if (currentRimSizeLevel + by is >= 0 and <= LargestRim) SetRimSize(getTireSizeID(currentRimSizeLevel + by));
    }

    /// <summary>Back to the size that the shop sold.</summary>
    public void UpdateTireSizeButton() => SetRimSize(Cars.scp.stockTireSizeID);

    public void SetRimSize(string tireSizeID)
    {
        TheManager.currentTireSizeID = tireSizeID;
        ShowRimSize(getRimSizeLevel(tireSizeID));
        // Calls the base, since the rim stays the same and only its size has changed.
        base.ShowEntry();
        Garage.offer.ShowOffer();
    }

    void ShowRimSize(int level)
    {
        currentRimSizeLevel = level;
        // Counted from one, so level 0 still fills a seventh of the bar and level 6 all of it.
        rimSizeBar.Share = (level + 1f) / (LargestRim + 1);
        (smallerRimButton.IsUsable, largerRimButton.IsUsable) = (level > 0, level < LargestRim);
    }

    /// <summary>
    /// The lower the number, the larger the rim. 040 has no case of its own and becomes level 3
    /// with everything unknown.
    /// </summary>
    public static int getRimSizeLevel(string tireSizeID) => tireSizeID switch
    {
        "070" => 0, "060" => 1, "050" => 2, "030" => 4, "020" => 5, "010" => 6, _ => MiddleRim,
    };

    /// <summary>
    /// Undoes getRimSizeLevel: level 2 gives 6 + 1 - 2 = 5, so 050.
    /// </summary>
    public static string getTireSizeID(int rimSizeLevel) => rimSizeLevel is < 0 or > LargestRim ? "040" : $"0{LargestRim + 1 - rimSizeLevel}0";
}
