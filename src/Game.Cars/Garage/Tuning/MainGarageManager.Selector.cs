using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>Lists of which one entry is on the car: rims and vinyls.</summary>
public sealed partial class MainGarageManager
{
    public int currentArrayNumber, currentDirection;
    public int currentArrayNumberToRemember = NoEntry;  // the one that the car wears already
    public SceneObject[] currentShowingArray = [];
    public Texture[] currentShowingTextures = [];

    public Element selectorDotsParent = null!, selectorUpArrow = null!, selectorDownArrow = null!;
    public Sound bodyPartsSelectorClip = null!, visualSelectorClip = null!;

    /// <summary>Raised whenever another entry is on the car, or another list is open.</summary>
    public Action? EntryShown;

    const int NoEntry = -1000;

    string fittedPart = "";

    bool ListsParts => currentTuningType == "Parts";
    PartProperties ShownPart => currentShowingArray[currentArrayNumber].Get<PartProperties>();

    /// <summary>The rims that the car has can still be had in another size.</summary>
    bool IsFitted => ShownPart.partNo == fittedPart && (currentCustomizationName != "RIMS" || selectedTireSizeID == fittedTireSizeID);
    int EntryCount => ListsParts ? currentShowingArray.Length : currentShowingTextures.Length;

    /// <summary>"left" is the one before, "right" the next one.</summary>
    public void Selectorarrowbutton(string name)
    {
        if (name is "left" or "right") Choose(currentArrayNumber + (name == "left" ? -1 : 1));
    }

    public void Choose(int entry)
    {
        if (entry < 0 || entry >= EntryCount || entry == currentArrayNumber) return;
        (currentDirection, currentArrayNumber) = (entry - currentArrayNumber, entry);
        SelectorArrow();
    }

    public void SelectorArrow()
    {
        if (ListsParts)
        {
            clickAudioSource.PlayOnce(bodyPartsSelectorClip, 0.6f);
            switch (currentCustomizationName)
            {
                case TireScreen: UpdateShowingTire(); break;
                case "RIMS": UpdateShowingRim(); break;
                default: UpdateShowingPart(); break;
            }
            SetPrice(ShownPart.price);
            ShowOffer();
        }
        else
        {
            clickAudioSource.PlayOnce(visualSelectorClip);
            UpdateShowingTexture();
            if (currentArrayNumber == currentArrayNumberToRemember) ShowAsOwned(paintedSprite);
            else OfferInstall();
        }
        DisableSelectorArrow();
    }

    void ShowOffer()
    {
        if (IsFitted) ShowAsOwned(installedSprite);
        else OfferInstall();
    }

    public void DisableSelectorArrow()
    {
        selectorUpArrow.IsUsable = currentArrayNumber > 0;
        selectorDownArrow.IsUsable = currentArrayNumber < EntryCount - 1;
        EntryShown.Raise();
    }
}
