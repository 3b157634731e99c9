/*
 * Fits hoods and spoilers: Begin fills the selector with the car's parts from Folder, and
 * ShowEntry writes the chosen part number to Fitted.
 */
namespace Game.Cars;

/// <summary>A hood or a spoiler, made for this very car.</summary>
public abstract class BodyPartChange : PartChange
{
    protected BodyPartChange(MainGarageManager garage) : base(garage)
        => Help = "Paint and vinyls go over it. It makes nobody faster, except in conversation.";

    public override string Background => Cars.currentCarID;

    protected abstract string Folder { get; }
    protected abstract string Fitted { get; set; }

    protected override void Begin()
    {
        CarAssembly.GetCurrentCarValues(false);
        List(CarAssembly.BodyPartsOf(Cars.currentCarID, Folder), Fitted);
    }

    public void UpdateShowingPart() => ShowEntry();

    public override void ShowEntry()
    {
        // Comes first, because the call below is told the car and the keeper but not which part
        // was chosen.
        Fitted = Shown.partNo;
        CarAssembly.InstantiateCarParts(Cars.currentCarID, Cars.currentPartKeeper);
    }
}
