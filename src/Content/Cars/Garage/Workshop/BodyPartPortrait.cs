/*
 * Gives PartPortrait a simple model of the car with one hood or spoiler fitted, and the place to
 * photograph it from. Whatever isn't named stays the car's own part, and naming a spoiler turns
 * the view to the rear.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>A hood or a spoiler on the very car that one is about to change.</summary>
public sealed class BodyPartPortrait : PartPortrait
{
    readonly string carID, hood, spoiler;
    readonly bool isRear;

    public BodyPartPortrait(string carID, string? hood = null, string? spoiler = null) : base(196, 112)
    {
        (this.carID, this.hood, this.spoiler, isRear) = (carID, hood ?? CarAssembly.OwnPart, spoiler ?? CarAssembly.OwnPart, spoiler != null);
        Radius = Skin.Strip;
    }

    protected override (SceneObject, Colour, Vector3, Vector3) Build()
    {
        var car = World.Assets.Get<Template>($"CarPartsSimple/{carID}_PartsSimple").Build();
        CarAssembly.InstantiateCarParts(carID, car.Get<PartKeeperSimple>(), hood, spoiler);
        var size = World.Assets.Get<Mesh>("Showroom/" + carID).Bounds;
        // Eye and aim are measured from the end that carries the part. With a front at 2 the eye
        // is at 5.2 and the aim at 1.3; with a rear at -2 they are at -5.2 and -1.3.
        float side = isRear ? -1 : 1, end = isRear ? size.Low.Z : size.High.Z;
        var aim = new Vector3(0, size.High.Y * (isRear ? 0.78f : 0.6f), end - side * 0.7f);
        return (car, Palette.Kerb, new(2.4f, size.High.Y + 1.2f, end + side * 3.2f), aim);
    }
}
