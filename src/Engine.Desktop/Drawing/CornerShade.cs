using Raylib_cs;

namespace RooftopRedline.Engine.Desktop;

/// <summary>How much light from all sides reaches each place, at half the size of the picture and without grain.</summary>
sealed class CornerShade(WholePicture whole)
{
    readonly ShaderProgram look = new("finish.vert", "corners.frag"), even = new("finish.vert", "even.frag");
    LightPicture? rough, smooth;

    public uint Texture => smooth!.Texture;

    /// <param name="back">From the picture to metres around the eye.</param>
    /// <param name="metre">Shares of the picture, seen from a metre away.</param>
    /// <param name="above">What moves and darkens the ground below it.</param>
    public void Draw(DeepPicture sheet, int width, int height, Matrix4x4 back, Vector2 metre, GroundShade above)
    {
        (width, height) = (Math.Max(1, width / 2), Math.Max(1, height / 2));
        (rough, smooth) = (LightPicture.Of(rough, width, height), LightPicture.Of(smooth, width, height));
        rough.Begin();
        look.Use();
        look.SetTexture("depths", 0, sheet.Depths);
        look.Set("back", back);
        look.Set("metre", metre);
        look.Set("boxes", above.Boxes);
        look.Set("boxCount", above.Boxes.Length / 4);
        look.Set("pixel", new Vector2(1f / width, 1f / height));
        whole.Draw();
        smooth.Begin();
        even.Use();
        even.SetTexture("picture", 0, rough.Texture);
        whole.Draw();
    }
}
