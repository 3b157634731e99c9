/*
 * Offers the parts in Spoilers; the base class tries them on through TheManager.currentSpoilerID,
 * and Store saves that ID for the current car.
 */
namespace Game.Cars;

public sealed class SpoilerChange : BodyPartChange
{
    public SpoilerChange(MainGarageManager garage) : base(garage)
        => (Title, View, CloseUp) = ("SPOILERS", new(-20, -4, 0.5f, 0, 5), new(CarPart.Spoiler, 4, 0.8f));

    protected override string Folder => "Spoilers";
    protected override string Fitted { get => TheManager.currentSpoilerID; set => TheManager.currentSpoilerID = value; }

    public override void Store() => Save(SavedKeys.CurrentSpoilerID, Fitted);
}
