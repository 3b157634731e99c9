using RooftopRedline.Engine.Animation;

namespace RooftopRedline.Engine;

/// <summary>
/// Models and movements as they lie in memory, made out of their own files when the game is built. Each is taken only while its own file is
/// still the one that it was made of, so one that is missing or old costs time and nothing else.
/// </summary>
public sealed class ReadyModels
{
    const string Name = "models.ready";
    const int Format = 1;                   // one higher whenever meshes or clips are kept or made in another way
    const int None = -1;

    /// <param name="Length">Of the model's own file.</param>
    readonly record struct Entry(long Length, long Changed, long Mesh, long Clips);

    readonly Dictionary<string, Entry> entries = [];
    readonly MappedFile file;

    ReadyModels(FileStream file)
    {
        this.file = MappedFile.Of(file);
        using var index = At(0);
        if (index.ReadInt32() != Format) return;
        index.BaseStream.Position = index.ReadInt64();
        for (int left = index.ReadInt32(); left > 0; left--) entries.Add(index.ReadString(), MeshFile.ReadAll<Entry>(index)[0]);
    }

    internal static ReadyModels? Open(IAssetFiles files)
    {
        if (!files.Paths.Contains(Name)) return null;
        using var file = files.Open(Name);
        return file is FileStream known ? new(known) : null;
    }

    internal Mesh? FindMesh(string path, Stream own, Materials materials)
    {
        if (Find(path, own) is not { Mesh: not None } entry) return null;
        using var file = At(entry.Mesh);
        return ReadyMesh.Read(file, path, materials);
    }

    internal ClipSet? FindClips(string path, Stream own) => Find(path, own) is { Clips: not None } entry ? ReadyClips.Read(At, entry.Clips) : null;

    Entry? Find(string path, Stream own) => entries.TryGetValue(path, out var entry) && IsMadeOf(entry, own) ? entry : null;

    static bool IsMadeOf(Entry entry, Stream own) => own is FileStream file && file.Length == entry.Length && ChangeOf(file) == entry.Changed;

    static long ChangeOf(FileStream file) => File.GetLastWriteTimeUtc(file.SafeFileHandle).Ticks;

    BinaryReader At(long place) => file.ReadFrom(place);

    /// <summary>Makes them anew if the engine or anything in the folder has changed.</summary>
    /// <param name="into">Another folder, for all copies of the game that were built from the same files.</param>
    public static void Refresh(string folder, string into)
    {
        var made = File.GetLastWriteTimeUtc(Path.Combine(into, Name));
        var files = Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories).Append(typeof(ReadyModels).Assembly.Location);
        if (files.Any(file => File.GetLastWriteTimeUtc(file) > made)) Write(folder, into);
    }

    /// <summary>Makes the file for all models in a folder. Broken ones are left out, so that whoever asks for them hears what is wrong.</summary>
    public static void Write(string folder, string into)
    {
        // Another copy of the game may do the same just now: whoever is ready last wins, and nobody reads half a file.
        string place = Path.Combine(Directory.CreateDirectory(into).FullName, Name), made = $"{place}.{Environment.ProcessId}";
        var files = new AssetFolder(folder);
        using var file = new BinaryWriter(File.Create(made));
        file.Write(Format);
        file.Write(0L);                     // where the index will be
        var entries = new List<(string Path, Entry Entry)>();
        Parallel.ForEach(files.Paths.Where(static path => path.EndsWith(".glb")).Order(StringComparer.Ordinal), path =>
        {
            string name = path[..^".glb".Length];
            using var own = (FileStream)files.Open(path);
            byte[] model = new byte[own.Length];
            own.ReadExactly(model);
            byte[]? mesh = Pack(into => ReadyMesh.Write(into, new MemoryStream(model), name));
            byte[]? clips = Pack(into => ReadyClips.Write(into, new MemoryStream(model)));
            lock (entries) entries.Add((name, new(own.Length, ChangeOf(own), Append(mesh), Append(clips))));
        });
        long index = file.BaseStream.Position;
        file.Write(entries.Count);
        foreach (var (path, entry) in entries)
        {
            file.Write(path);
            MeshFile.WriteAll<Entry>(file, [entry]);
        }
        file.BaseStream.Position = sizeof(int);
        file.Write(index);
        file.Close();
        File.Move(made, place, overwrite: true);

        long Append(byte[]? content)
        {
            if (content == null) return None;
            long start = file.BaseStream.Position;
            file.Write(content);
            return start;
        }
    }

    static byte[]? Pack(Action<BinaryWriter> write)
    {
        var content = new MemoryStream();
        try
        {
            write(new BinaryWriter(content));
        }
        catch (Exception)
        {
            return null;
        }
        return content.Length == 0 ? null : content.ToArray();
    }
}
