/*
 * Packs a skeleton and its clips into a flat run of bytes and reads them back on demand. The
 * writer puts bone names, parents and matrices first, then each clip behind its name and byte
 * length. The set's reader takes the skeleton at once but only notes where each clip lies; a clip
 * is decoded when its function is called. Nothing in the bytes tells one field from the next, so
 * writers and readers must keep the same order, and a changed layout needs a new Format in
 * ReadyModels.
 */
using RooftopRedline.Engine.Animation;

namespace RooftopRedline.Engine;

/// <summary>A skeleton and its movements, as they lie in memory. A movement is read when somebody asks for it.</summary>
static class ReadyClips
{
    public static void Write(BinaryWriter file, Stream own)
    {
        var set = ClipSet.Read(own);
        var clips = set.Names.Select(name => set[name]).ToArray();
        file.Write(set.Skeleton.Count);
        foreach (string name in set.Skeleton.Names) file.Write(name);
        MeshFile.WriteAll<int>(file, set.Skeleton.Parents);
        MeshFile.WriteAll<Matrix4x4>(file, set.Skeleton.ToBone);
        file.Write(clips.Length);
        foreach (var clip in clips)
        {
            // Packed aside first, because the length has to stand before the content.
            var content = new MemoryStream();
            Write(new BinaryWriter(content), clip);
            file.Write(clip.Name);
            file.Write((int)content.Length);
            file.Write(content.ToArray());
        }
    }

    /// <param name="at">Reads from a place in the file.</param>
    public static ClipSet Read(Func<long, BinaryReader> at, long start)
    {
        using var file = at(start);
        string[] bones = new string[file.ReadInt32()];
        for (int i = 0; i < bones.Length; i++) bones[i] = file.ReadString();
        var skeleton = new Skeleton(bones, MeshFile.ReadAll<int>(file), MeshFile.ReadAll<Matrix4x4>(file));
        var packed = new Dictionary<string, Func<Clip>>();
        for (int left = file.ReadInt32(); left > 0; left--)
        {
            var (name, length) = (file.ReadString(), file.ReadInt32());
            long place = file.BaseStream.Position;
            // By the time this runs, the reader above is disposed, so it keeps only the place and
            // opens another reader there.
            packed.Add(name, () => Read(at, place, name));
            // Skips the content unread: with place 1000 and length 200, the next name starts at
            // 1200.
            file.BaseStream.Position += length;
        }
        return new(skeleton, packed);
    }

    static void Write(BinaryWriter file, Clip clip)
    {
        file.Write(clip.Length);
        file.Write(clip.Frames);
        MeshFile.WriteAll(file, clip.Turns.Span);
        MeshFile.WriteAll<Vector3>(file, clip.Hips);
        MeshFile.WriteAll<Vector3>(file, clip.Offsets);
        MeshFile.WriteAll<Vector3>(file, clip.Way);
        MeshFile.WriteAll<float>(file, clip.Heading);
        foreach (var foot in (ReadOnlySpan<FootPath>)[clip.Left, clip.Right])
        {
            MeshFile.WriteAll<Vector3>(file, foot.Ankle);
            MeshFile.WriteAll<Quaternion>(file, foot.Turn);
            file.Write(foot.Down);
            file.Write(foot.Stands);
        }
    }

    static Clip Read(Func<long, BinaryReader> at, long place, string name)
    {
        using var file = at(place);
        return Read(file, name);
    }

    /// <summary>
    /// Initialisers run from top to bottom, so moving one reads wrong bytes. Turns may stay in the
    /// mapped file, and empty Offsets become null.
    /// </summary>
    static Clip Read(BinaryReader file, string name) => new()
    {
        Name = name,
        Length = file.ReadSingle(),         // from here on in the order of the file
        Frames = file.ReadInt32(),
        Turns = MappedFile.Take<Quaternion>(file),
        Hips = MeshFile.ReadAll<Vector3>(file),
        Offsets = MeshFile.ReadAll<Vector3>(file) is { Length: > 0 } offsets ? offsets : null,
        Way = MeshFile.ReadAll<Vector3>(file),
        Heading = MeshFile.ReadAll<float>(file),
        Left = ReadFoot(file),
        Right = ReadFoot(file),
    };

    /// <summary>
    /// Constructor arguments are read before the initialisers, which gives Ankle, Turn, Down,
    /// Stands as written.
    /// </summary>
    static FootPath ReadFoot(BinaryReader file)
        => new(MeshFile.ReadAll<Vector3>(file), MeshFile.ReadAll<Quaternion>(file)) { Down = file.ReadSingle(), Stands = file.ReadSingle() };
}
