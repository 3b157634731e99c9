/*
 * Renders the surroundings of a point into a sheet of three by two square faces, then folds that
 * sheet into one square texture with a shader and makes its mipmaps. Draw does all of it in one go
 * and calls the given delegate once for each direction, with the target and viewport already set.
 * It leaves depth test and culling on and no framebuffer bound, but the viewport stays at the size
 * of the folded picture.
 */
using Raylib_cs;

namespace RooftopRedline.Engine.Desktop;

/// <summary>What lies around a place, for polished things to mirror: six small pictures folded into one, with blurred copies of it.</summary>
sealed unsafe class PanoramaPicture
{
    const int FaceSize = 192, Size = 256;   // pixels
    const float Near = 0.3f, Far = 400;     // metres

    static readonly Vector3[] ways = [Vector3.UnitX, -Vector3.UnitX, Vector3.UnitY, -Vector3.UnitY, Vector3.UnitZ, -Vector3.UnitZ];

    readonly DeepPicture faces = new(FaceSize * 3, FaceSize * 2);
    readonly ShaderProgram fold = new("finish.vert", "panorama.frag");
    readonly uint frame = Rlgl.LoadFramebuffer();
    readonly WholePicture whole = new();

    public readonly uint Texture = Rlgl.LoadTexture(null, Size, Size, PixelFormat.UncompressedR16G16B16A16, 1);

    public PanoramaPicture()
        => Rlgl.FramebufferAttach(frame, Texture, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, 0);

    /// <summary>Asks for a picture in each direction.</summary>
    public void Draw(Vector3 eye, Action<Sight> draw)
    {
        Rlgl.EnableFramebuffer(faces.Frame);
        Rlgl.ClearColor(0, 0, 0, 255);
        Rlgl.ClearScreenBuffers();
        for (int i = 0; i < ways.Length; i++)
        {
            // Straight up or down, UnitY would be parallel to the view and give no rotation, so Z
            // takes its place.
            var up = MathF.Abs(ways[i].Y) > 0.5f ? new Vector3(0, 0, -ways[i].Y) : Vector3.UnitY;
            // Three faces to a row: the fifth way, i = 4, lands at 192, 192. At 90 degrees and an
            // aspect of 1 the six views meet without gaps.
            Rlgl.Viewport(i % 3 * FaceSize, i / 3 * FaceSize, FaceSize, FaceSize);
            draw(Sight.Perspective(eye, Rotations.Looking(ways[i], up)!.Value, 90, 1, Near, Far));
        }
        Rlgl.EnableFramebuffer(frame);
        Rlgl.Viewport(0, 0, Size, Size);
        Rlgl.DisableDepthTest();
        Rlgl.DisableBackfaceCulling();
        fold.Use();
        fold.SetTexture("faces", 0, faces.Colours);
        whole.Draw();
        var picture = new Texture2D { Id = Texture, Width = Size, Height = Size, Mipmaps = 1, Format = PixelFormat.UncompressedR16G16B16A16 };
        // Only after the fold, as the copies are made from the full picture. It also writes their
        // number into the struct, which the trilinear filter below looks at.
        Raylib.GenTextureMipmaps(ref picture);
        Raylib.SetTextureFilter(picture, TextureFilter.Trilinear);
        Raylib.SetTextureWrap(picture, TextureWrap.Clamp);
        Rlgl.EnableBackfaceCulling();
        Rlgl.EnableDepthTest();
        Rlgl.DisableFramebuffer();
    }
}
