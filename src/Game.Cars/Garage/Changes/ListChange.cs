using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>Something to choose from a list, of which one entry is on the car.</summary>
public abstract class ListChange(MainGarageManager garage) : Change(garage)
{
    /// <summary>The picture and the name of an entry. Whoever draws the garage knows them.</summary>
    public Func<int, (Element Picture, string Name)> Card = static _ => (new Element(), "");

    /// <summary>What else one sees in the pictures: when it changes, they are taken anew.</summary>
    public virtual string Background => "";

    /// <summary>The name of the entry that is tried on.</summary>
    public string Tried = "";

    protected EntrySelector Selector => Garage.selector;

    public abstract int Count { get; }

    /// <summary>The entry that the car has. None of them, if it is below 0.</summary>
    public int Own { get; protected set; }

    /// <summary>Puts the entry that is chosen on the car.</summary>
    public abstract void ShowEntry();
}
