/*
 * Turns a folder of templates into the list one chooses from; price and look come from Shown, the
 * entry at the selector's index. Derived classes call List in Begin, before anything reads Shown.
 */
using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>One of several parts that fit on the same place.</summary>
public abstract class PartChange(MainGarageManager garage) : ListChange(garage)
{
    public PartProperties[] Parts { get; private set; } = [];

    public override Element[] Tools => [Selector.selectorDotsParent];
    public override bool IsPart => true;
    public override int Count => Parts.Length;
    public override int Price => Shown.price;
    protected override object Look => Shown.partNo;
    protected PartProperties Shown => Parts[Selector.currentArrayNumber];

    /// <summary>The list begins with what is on the car.</summary>
    protected void List(string folder, string fitted)
    {
        Selector.currentShowingArray = [.. Garage.World.Assets.FindAll<Template>(folder).Select(static part => part.Prototype)];
        // Keeps the order of the selector's array, so one index serves both.
        Parts = [.. Selector.currentShowingArray.Select(static part => part.Get<PartProperties>())];
        Own = Array.FindIndex(Parts, part => part.partNo == fitted);
        // Own stays -1 if nothing matches, but the selector then starts at 0.
        Selector.currentArrayNumber = Math.Max(0, Own);
    }

    public override void Leave() => Cars.PutPartsOn(TheManager.carObject);
}
