namespace RooftopRedline.Engine.Navigation;

/// <summary>
/// Tiles that an earlier start has worked out, each found by a fingerprint of all that lies in it. Whatever has changed since is worked out
/// again while the scene loads, so a file that is missing, old or spoilt costs time and nothing else.
/// </summary>
sealed class KnownTiles
{
    const int Version = 2;                      // one higher whenever tiles are cut or written in another way
    const float Few = 0.05f;                    // share of the tiles; scenes that differ by less than that live on one file

    readonly Dictionary<ulong, Tile> tiles = [];
    readonly string place;

    public KnownTiles(string place)
    {
        this.place = place;
        if (!File.Exists(place)) return;
        try
        {
            using var file = new BinaryReader(new BufferedStream(File.OpenRead(place), 1 << 16));
            if (file.ReadInt32() != Version) return;
            for (int left = file.ReadInt32(); left > 0; left--) tiles.Add(file.ReadUInt64(), Tile.Read(file));
        }
        catch (Exception)
        {
            tiles.Clear();                      // half of it was written when the power failed
        }
    }

    public Tile? Find(ulong print) => tiles.GetValueOrDefault(print);

    /// <summary>For the next start.</summary>
    public void Keep(ulong[] prints, Tile[] made)
    {
        if (prints.Count(print => !tiles.ContainsKey(print)) <= prints.Length * Few) return;
        string own = $"{place}.{Environment.ProcessId}";            // another game may read the old one, or write its own, just now
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(place)!);
            using (var file = new BinaryWriter(File.Create(own)))
            {
                file.Write(Version);
                file.Write(prints.Length);
                for (int i = 0; i < prints.Length; i++)
                {
                    file.Write(prints[i]);
                    made[i].Write(file);
                }
            }
            File.Move(own, place, overwrite: true);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            // Somebody else has built the game, or the disk is full: the next start works it out again.
        }
    }

    public static ulong Print(AgentKind kind, Vector2 corner, Solids solids, List<int> boxes, List<int> faces)
    {
        var print = new Fingerprint(0);
        print.Add<Vector2>([corner, new(kind.Cell, kind.Radius), new(kind.Height, kind.Step), new(kind.Steepest, kind.WadingDepth),
            new(kind.Flatness, kind.KnowsRoads ? 1 : 0)]);
        foreach (int face in faces) print.Add(solids.Triangles[face]);
        foreach (int box in boxes) print.Add(solids.Boxes[box]);
        return print.Value;
    }
}
