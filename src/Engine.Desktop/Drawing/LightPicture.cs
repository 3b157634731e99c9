using Raylib_cs;

namespace RooftopRedline.Engine.Desktop;

/// <summary>A small picture of light or of distances, fine enough in its steps to be added to a night sky.</summary>
sealed unsafe class LightPicture : IDisposable
{
    public readonly int Width, Height;
    public readonly uint Texture;

    readonly uint frame;

    public LightPicture(int width, int height)
    {
        (Width, Height) = (width, height);
        frame = Rlgl.LoadFramebuffer();
        Texture = Rlgl.LoadTexture(null, width, height, PixelFormat.UncompressedR16G16B16A16, 1);
        Rlgl.FramebufferAttach(frame, Texture, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, 0);
        if (!Rlgl.FramebufferComplete(frame)) throw new InvalidOperationException("The graphics driver can't draw light on a sheet of its own.");
        var picture = new Texture2D { Id = Texture, Width = width, Height = height, Mipmaps = 1, Format = PixelFormat.UncompressedR16G16B16A16 };
        Raylib.SetTextureFilter(picture, TextureFilter.Bilinear);
        Raylib.SetTextureWrap(picture, TextureWrap.Clamp);
    }

    /// <summary>Keeps the one that there is, if it has the right size.</summary>
    public static LightPicture Of(LightPicture? known, int width, int height)
    {
        if (known != null && (known.Width, known.Height) == (width, height)) return known;
        known?.Dispose();
        return new(width, height);
    }

    public void Begin()
    {
        Rlgl.EnableFramebuffer(frame);
        Rlgl.Viewport(0, 0, Width, Height);
    }

    public void Dispose()
    {
        Rlgl.UnloadTexture(Texture);
        Rlgl.UnloadFramebuffer(frame);
    }
}
