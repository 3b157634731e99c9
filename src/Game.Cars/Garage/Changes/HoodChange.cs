/*
 * Offers the parts in Hoods; the base class tries them on through TheManager.currentHoodID, and
 * Store saves that ID for the current car.
 */
namespace Game.Cars;

public sealed class HoodChange : BodyPartChange
{
    public HoodChange(MainGarageManager garage) : base(garage)
        => (Title, View, CloseUp) = ("HOODS", new(-155, -3.7f, 0.45f, 0.6f, 5), new(CarPart.Hood, 4.2f, 1.1f));

    protected override string Folder => "Hoods";
    protected override string Fitted { get => TheManager.currentHoodID; set => TheManager.currentHoodID = value; }

    public override void Store() => Save(SavedKeys.CurrentHoodID, Fitted);
}
