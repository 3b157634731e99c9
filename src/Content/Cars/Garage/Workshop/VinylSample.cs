using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>A vinyl over the paint that the car has: the middle of its roof, and its left side below.</summary>
public sealed class VinylSample : Picture
{
    const float Upper = 0.25f;              // share of what is cropped that lies above

    readonly Material paint = CarMaterials.carMainMaterial;

    public VinylSample(string path) : base("", Fit.Cover)
    {
        Texture = World.Current.Assets.Find<Texture>(path);
        this.Sized(196, 100);
        Radius = Skin.Strip;
        Centre = new(0.45f, Upper);
    }

    protected override void Draw(Quads quads)
    {
        quads.Box(Whole, paint.Colour, Radius);
        base.Draw(quads);
    }
}
