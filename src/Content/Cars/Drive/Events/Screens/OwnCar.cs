using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>The car that one drives, as the card of a won event shows it.</summary>
sealed class OwnCar : Picture
{
    public OwnCar() : base() => (Fit, Tint) = (Fit.Contain, Palette.Pure);

    protected override void Enabled() => Texture = World.Assets.Find<Texture>($"Interface/Pictures/Showroom/{TheManager.currentCarID}");

    protected override void Draw(Quads quads)
    {
        if (Texture != null) base.Draw(quads);
    }
}
