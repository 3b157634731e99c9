using System.IO.Compression;
using System.Runtime.InteropServices;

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
        var print = Version;
        Add(ref print, [corner, new(kind.Cell, kind.Radius), new(kind.Height, kind.Step), new(kind.Steepest, kind.WadingDepth),
            new(kind.Flatness, kind.KnowsRoads ? 1 : 0)]);
        foreach (int face in faces)
        {
            var triangle = solids.Triangles[face];
            Add(ref print, [triangle.A, triangle.B, triangle.C, new((float)triangle.Area)]);
        }
        foreach (int box in boxes)
        {
            var block = solids.Boxes[box];
            Add(ref print, [new(block.Centre, 0), new(block.Half, 0), block.Turn.AsVector4(), new((float)block.Area)]);
        }
        return print;
    }

    static void Add<T>(ref ulong print, ReadOnlySpan<T> values) where T : unmanaged
    {
        foreach (uint bits in MemoryMarshal.Cast<T, uint>(values)) print = (ulong.RotateLeft(print, 5) ^ bits) * 0x9E3779B97F4A7C15;
    }
}
