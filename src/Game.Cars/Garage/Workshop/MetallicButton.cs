using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>A finish in metal, on the element that shows it.</summary>
public sealed class MetallicButton : Component
{
    public MainGarageManager mgm = null!;
    public Colour metallicColor;
    public float metallic;                  // from 0 to 1
    public int priceMultiplier;

    MetalChange? Change => mgm.tuning.change as MetalChange;

    protected override void Created() => Object.Get<Element>().Clicked += Press;

    /// <summary>Enter on what the car wears already can only mean the price.</summary>
    void Press(Pointer pointer)
    {
        if (pointer.IsKey && Change?.Tried == this) mgm.offer.ConfirmationAskCustomization();
        else TryOn();
    }

    public void TryOn() => Change?.Choose(this);

    protected override void Frame() => Object.Get<Element>().SharesEnter = Change?.Tried == this;
}
