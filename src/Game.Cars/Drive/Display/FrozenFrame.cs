using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>The last picture of a camera, softened, while menus lie over it. The world isn't drawn meanwhile.</summary>
public sealed class FrozenFrame : Picture
{
    const float BlurUnit = 0.0016f;         // shares of the picture's height

    Camera? eye;

    public FrozenFrame() : base("", Fit.Cover)
    {
        this.Fill();
        IsShown = false;
    }

    /// <summary>One picture more is drawn, into this one.</summary>
    public void Freeze(Camera camera, float blur)
    {
        Melt();
        eye = camera;
        var (width, height) = World.Screen.Window;
        if (Texture is not CameraTexture known || (known.Width, known.Height) != (width, height))
            Texture = new CameraTexture("Frozen", width, height);
        (camera.Target, camera.Blur, camera.IsOn) = ((CameraTexture)Texture, blur * BlurUnit, false);
        camera.DrawOnce();
        IsShown = true;
    }

    public void Melt()
    {
        IsShown = false;
        if (eye == null) return;
        (eye.Target, eye.Blur, eye.IsOn) = (null, 0, true);
        eye = null;
    }
}
