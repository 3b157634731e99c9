using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>A rim as the garage's light shows it, photographed once, far below the hall.</summary>
public sealed class RimPortrait : Picture
{
    const int Pixels = 192;

    readonly string rim, tire;
    SceneObject? studio;

    public RimPortrait(string rim, string tire = "040") : base("", Fit.Contain)
    {
        (this.rim, this.tire) = (rim, tire);
        this.Sized(112);
    }

    protected override void Enabled()
    {
        base.Enabled();
        if (studio.IsAlive) return;
        var texture = new CameraTexture("Rim " + rim, Pixels, Pixels);
        var camera = new Camera
        {
            Target = texture, FieldOfView = 20, Near = 0.5f, Far = 12, Background = CameraBackground.Colour, Colour = Palette.Pure, IsOn = false,
        };
        var size = new Vector3(1, TheManager.CurrentRimSize(tire), TheManager.CurrentRimSize(tire));
        studio = World.Add(new SceneObject("Studio " + rim, position: new(10 * int.Parse(tire), -60 - int.Parse(rim), 0))
        {
            new SceneObject("Wheel", scale: size) { WheelParts.Model("Rims/" + rim) },
            new SceneObject("Tyre", scale: size) { WheelParts.Model("Tyres/" + tire) },
            new SceneObject("Eye", position: new(-4.4f, 0.4f, 0.9f), angles: new(5, 101.5f, 0)) { camera },
        });
        camera.DrawOnce();
        Texture = texture;
    }

    protected override void Destroyed() => studio?.Destroy();
}
