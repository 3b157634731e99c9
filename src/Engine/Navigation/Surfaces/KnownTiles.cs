using System.IO.Compression;

namespace RooftopRedline.Engine.Navigation;

/// <summary>
/// Tiles that were worked out beforehand, each found by a fingerprint of all that lies in it. Whatever has changed since is worked out
/// again while the scene loads, so an old file costs time and nothing else.
/// </summary>
public sealed class KnownTiles
{
    const ulong Version = 1;                    // one higher whenever tiles are cut in another way

    readonly Dictionary<ulong, Tile> tiles = [];

    internal Tile? Find(ulong print) => tiles.GetValueOrDefault(print);
    internal void Add(ulong print, Tile tile) => tiles[print] = tile;

    internal static KnownTiles Read(Stream stream)
    {
        using var file = new BinaryReader(new BufferedStream(new BrotliStream(stream, CompressionMode.Decompress), 1 << 16));
        var known = new KnownTiles();
        for (int left = file.ReadInt32(); left > 0; left--) known.tiles.Add(file.ReadUInt64(), Tile.Read(file));
        return known;
    }

    public void Write(Stream stream)
    {
        using var file = new BinaryWriter(new BrotliStream(stream, CompressionLevel.Optimal));
        file.Write(tiles.Count);
        foreach (var (print, tile) in tiles)
        {
            file.Write(print);
            tile.Write(file);
        }
    }

    internal static ulong Print(AgentKind kind, Vector2 corner, Solids solids, List<int> boxes, List<int> faces)
    {
        var print = new Fingerprint(Version);
        print.Add<Vector2>([corner, new(kind.Cell, kind.Radius), new(kind.Height, kind.Step), new(kind.Steepest, kind.WadingDepth),
            new(kind.Flatness, kind.KnowsRoads ? 1 : 0)]);
        foreach (int face in faces) print.Add(solids.Triangles[face]);
        foreach (int box in boxes) print.Add(solids.Boxes[box]);
        return print.Value;
    }
}
