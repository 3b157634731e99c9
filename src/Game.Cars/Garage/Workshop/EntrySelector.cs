using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>Lists of which one entry is on the car: rims, hoods, vinyls.</summary>
public sealed class EntrySelector(MainGarageManager garage) : GarageSection(garage)
{
    public int currentArrayNumber, currentDirection;
    public int currentArrayNumberToRemember = NoEntry;  // the vinyl that the car wears already
    public SceneObject[] currentShowingArray = [];
    public Texture[] currentShowingTextures = [];

    public Element selectorDotsParent = null!, selectorUpArrow = null!, selectorDownArrow = null!;
    public Sound bodyPartsSelectorClip = null!, visualSelectorClip = null!;

    /// <summary>Raised whenever another entry is on the car, or another list is open.</summary>
    public Action? EntryShown;

    public const int NoEntry = -1000;

    /// <summary>"left" is the one before, "right" the next one.</summary>
    public void Selectorarrowbutton(string name)
    {
        if (name is "left" or "right") Choose(currentArrayNumber + (name == "left" ? -1 : 1));
    }

    public void Choose(int entry)
    {
        if (Garage.tuning.change is not ListChange list || entry < 0 || entry >= list.Count || entry == currentArrayNumber) return;
        (currentDirection, currentArrayNumber) = (entry - currentArrayNumber, entry);
        SelectorArrow();
    }

    public void SelectorArrow()
    {
        if (Garage.tuning.change is not ListChange list) return;
        if (list.IsPart) Garage.clickAudioSource.PlayOnce(bodyPartsSelectorClip, 0.6f);
        else Garage.clickAudioSource.PlayOnce(visualSelectorClip);
        list.ShowEntry();
        Garage.offer.ShowOffer();
        DisableSelectorArrow();
    }

    public void DisableSelectorArrow()
    {
        if (Garage.tuning.change is not ListChange list) return;
        selectorUpArrow.IsUsable = currentArrayNumber > 0;
        selectorDownArrow.IsUsable = currentArrayNumber < list.Count - 1;
        EntryShown.Raise();
    }
}
