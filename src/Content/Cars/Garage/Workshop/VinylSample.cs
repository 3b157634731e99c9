using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>A strip of a vinyl as it lies on the left side of the car, over the paint that the car has.</summary>
public sealed class VinylSample : Picture
{
    const float Top = 400 / 1024f, Bottom = 712 / 1024f;       // of that side on the picture

    readonly Material paint = CarMaterials.carMainMaterial;

    public VinylSample(string path) : base("", Fit.Cover)
    {
        Texture = World.Current.Assets.Find<Texture>(path);
        this.Sized(196, 100);
        Radius = Skin.Strip;
        Centre = new(0.45f, (Top + Bottom) / 2);
    }

    protected override void Draw(Quads quads)
    {
        quads.Box(Whole, paint.Colour, Radius);
        base.Draw(quads);
    }
}
