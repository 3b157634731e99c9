using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>The car that one drives, with all that was done to it, as the card of a won event shows it.</summary>
sealed class OwnCar() : PartPortrait(760, 330)
{
    protected override (SceneObject, Colour, Vector3, Vector3) Build()
        => (OwnCars.Worn(), Palette.Amber, new(4, 2.1f, 5.7f), new(0, 0.75f, 0));
}
