using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>A finish in metal, on the element that shows it.</summary>
public sealed class MetallicButton : Component
{
    public MainGarageManager mgm = null!;
    public Colour metallicColor;
    public float metallic;                  // from 0 to 1
    public int priceMultiplier;

    protected override void Created() => Object.Get<Element>().Clicked += _ => (mgm.tuning.change as MetalChange)?.Choose(this);
}
