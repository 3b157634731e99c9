using Raylib_cs;

namespace RooftopRedline.Engine.Desktop;

/// <summary>
/// The light around whatever shines: a small picture of it, blurred twice. How much a place shines stands in the fourth channel of the
/// finished picture, so no white wall glows at noon.
/// </summary>
sealed class Shine(WholePicture whole)
{
    const int Lines = 270;                  // as many at every size of the window, or the glow would shrink on fine screens
    const int Coarser = 4;                  // the wide glow, in pixels of the narrow one
    const int MostLooks = 8;                // along each side of what becomes one pixel

    readonly ShaderProgram gather = new("finish.vert", "shine.frag"), soften = new("finish.vert", "soften.frag");
    LightPicture? near, nearAside, far, farAside;

    public uint Near => near!.Texture;
    public uint Far => far!.Texture;

    public void Draw(DeepPicture sheet)
    {
        int width = Lines * sheet.Width / sheet.Height;
        (near, nearAside) = (LightPicture.Of(near, width, Lines), LightPicture.Of(nearAside, width, Lines));
        (far, farAside) = (LightPicture.Of(far, width / Coarser, Lines / Coarser), LightPicture.Of(farAside, width / Coarser, Lines / Coarser));

        near.Begin();
        gather.Use();
        gather.SetTexture("picture", 0, sheet.Colours);
        // Each look sees two pixels: none may be missed, or far lamps would flicker.
        gather.Set("looks", Math.Clamp(MathF.Ceiling(sheet.Height / (2f * Lines)), 1, MostLooks));
        gather.Set("size", new Vector2(1f / width, 1f / Lines));
        whole.Draw();
        soften.Use();
        Soften(near, nearAside, Vector2.UnitX);
        Soften(nearAside, near, Vector2.UnitY);
        Soften(near, farAside, Vector2.UnitX);
        Soften(farAside, far, Vector2.UnitY);
    }

    void Soften(LightPicture from, LightPicture to, Vector2 way)
    {
        to.Begin();
        soften.SetTexture("picture", 0, from.Texture);
        soften.Set("way", way / new Vector2(to.Width, to.Height));
        whole.Draw();
    }
}
