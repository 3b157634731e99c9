/*
 * Builds a mesh from the red channel of a picture, at the start and again when RebuildTerrain is
 * set. BuildTerrain reads the pixels and fills the arrays for corners, texture positions and
 * triangles, then Show makes faces of them and hands the mesh to the object's StillModel. The
 * arrays share one numbering, column + row * width, which has to stay the same in all the loops.
 * Without a picture nothing is touched, and an earlier landscape remains.
 */
using RooftopRedline.Engine.Ui;

/// <summary>A landscape out of a picture: the redder, the higher.</summary>
public sealed class MeshFromHeightMap : Component
{
    public Texture? HeightMap;
    public float MaxHeight = 30;                    // metres
    public bool RebuildTerrain;                     // once, with what has changed

    public Vector3[] verts { get; private set; } = [];
    public int[] tris { get; private set; } = [];
    public Vector2[] uvs { get; private set; } = [];
    public int VertCount => verts.Length;

    protected override void Started() => BuildTerrain();

    protected override void Frame()
    {
        if (!RebuildTerrain) return;
        // Taken back before the work, so one request leads to one build.
        RebuildTerrain = false;
        BuildTerrain();
    }

    /// <summary>Around its object: rows of the picture run along x, columns along z.</summary>
    public void BuildTerrain()
    {
        if (HeightMap == null) return;
        var pixels = HeightMap.Read();
        var (width, height) = (pixels.Width, pixels.Height);
        (verts, uvs, tris) = (new Vector3[width * height], new Vector2[width * height], new int[(width - 1) * (height - 1) * 6]);
        for (int row = 0; row < height; row++)
            for (int column = 0; column < width; column++)
            {
                // The added half aims at the middle of a pixel: in a picture 4 wide, column 0 is
                // read at 0.125. A red of 255 becomes 1 and so the full MaxHeight.
                float red = pixels.At(new((column + 0.5f) / width, (row + 0.5f) / height)).R / 255f;
                verts[column + row * width] = new Vector3(row - width / 2f, MaxHeight * red, column - height / 2f);
                uvs[column + row * width] = new Vector2(column, row) / width;
            }
        // Squares lie between the pixels, so there is one fewer each way: 3 by 3 pixels give 4
        // squares and 24 indices.
        for (int row = 0, at = 0; row < height - 1; row++)
            for (int column = 0; column < width - 1; column++, at += 6)
            {
                int corner = column + row * width;
                // Two triangles that share a diagonal. With a width of 4, corner 0 gives 4, 0, 5
                // and 0, 1, 5. Both run round the same way, so they face the same side; changing
                // the order of one would turn it over.
                ReadOnlySpan<int> faces = [corner + width, corner, corner + width + 1, corner, corner + 1, corner + width + 1];
                faces.CopyTo(tris.AsSpan(at));
            }
        Show();
    }

    void Show()
    {
        var mesh = new MeshBuilder("Landscape", World.Graphics.Materials) { Colour = Palette.Mint };
        for (int i = 0; i < tris.Length; i += 3) mesh.Face(verts[tris[i]], verts[tris[i + 1]], verts[tris[i + 2]]);
        Object.Get<StillModel>().Mesh = mesh.Finish();
    }
}
