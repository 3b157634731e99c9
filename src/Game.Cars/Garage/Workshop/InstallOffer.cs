using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>What the preview costs, and paying for it.</summary>
public sealed class InstallOffer(MainGarageManager garage) : GarageSection(garage)
{
    public Element installButton = null!, customizationCostParent = null!;
    public Text installTextLabel = null!, customizationCostLabel = null!;
    public Element installedSprite = null!, paintedSprite = null!;                // in place of the button, on what the car has
    public Sound visualPaintClip = null!;
    public Sound[] installPartClips = [], wheelGunClips = [];

    public int currentCustomizationPrice;

    const float Hasty = 0.8f;                           // seconds after a purchase in which somebody may still want to leave its screen

    double closedAt = double.NegativeInfinity;

    Change? Change => Garage.tuning.change;

    /// <summary>The screen has closed by itself, and a step back would be one too many.</summary>
    internal bool HasJustClosed => World.Clock.RealTime - closedAt < Hasty;

    /// <summary>What is being left now has just been bought.</summary>
    internal bool IsPaid { get; private set; }

    internal void Begin(Change change)
    {
        installTextLabel.Value = change.Install;
        closedAt = double.NegativeInfinity;
        ShowOffer();
    }

    internal void Hide() => installButton.IsShown = customizationCostParent.IsShown = paintedSprite.IsShown = installedSprite.IsShown = false;

    /// <summary>After each touch of a tool: what one sees can be had, unless the car has it already.</summary>
    public void ShowOffer()
    {
        if (Change is not { } change) return;
        if (!change.IsOnCar) change.Reveal();
        currentCustomizationPrice = change.Price;
        customizationCostLabel.Value = $"{currentCustomizationPrice:N0}";
        installButton.IsShown = customizationCostParent.IsShown = !change.IsOnCar;
        paintedSprite.IsShown = change is { IsOnCar: true, IsPaint: true };
        installedSprite.IsShown = change is { IsOnCar: true, IsPaint: false };
    }

    public void ConfirmationAskCustomization()
    {
        if (Change is not { IsOnCar: false }) return;
        if (Saved.Int(SavedKeys.Cash) < currentCustomizationPrice)
        {
            Garage.market.Refuse(currentCustomizationPrice);
            return;
        }
        Garage.bar.SetActiveAllButtons(false);
        Garage.purchase.Ask(currentCustomizationPrice, inDiamonds: false, ApplyChanges);
    }

    /// <summary>Takes the money for what it stores, and nothing for anything else.</summary>
    public void ApplyChanges()
    {
        if (Change is not { IsOnCar: false } change || Saved.Int(SavedKeys.Cash) < currentCustomizationPrice) return;
        change.Store();
        if (change.IsPaint) Garage.effectAudioSource.PlayOnce(visualPaintClip);
        else Garage.effectAudioSource.PlayOnce(World.Random.Pick(change is WheelChange ? wheelGunClips : installPartClips), 0.7f);
        Saved.Add(SavedKeys.Cash, -currentCustomizationPrice);
        CarAssembly.GetCurrentCarValues(true);
        IsPaid = true;
        Garage.BackButton();
        IsPaid = false;
        closedAt = World.Clock.RealTime;
    }
}
