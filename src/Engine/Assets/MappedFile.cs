using System.IO.MemoryMappedFiles;
using System.Runtime.InteropServices;

namespace RooftopRedline.Engine;

/// <summary>
/// A file whose content is used as it lies on disk. It takes none of the game's own memory: the system brings what is read, and may take it
/// back whenever it needs the room.
/// </summary>
public sealed unsafe class MappedFile
{
    static readonly Dictionary<(string Name, long Length, DateTime Changed), MappedFile> all = [];

    readonly byte* start;
    readonly long length;

    /// <summary>Stays for as long as the process, and serves whoever reads the same file.</summary>
    public static MappedFile Of(FileStream file)
    {
        var known = (file.Name, file.Length, File.GetLastWriteTimeUtc(file.SafeFileHandle));
        lock (all) return all.TryGetValue(known, out var mapped) ? mapped : all[known] = new(file);
    }

    MappedFile(FileStream file)
    {
        using var mapped = MemoryMappedFile.CreateFromFile(file, null, 0, MemoryMappedFileAccess.Read, HandleInheritability.None, leaveOpen: true);
        mapped.CreateViewAccessor(0, 0, MemoryMappedFileAccess.Read).SafeMemoryMappedViewHandle.AcquirePointer(ref start);
        length = file.Length;
    }

    public BinaryReader ReadFrom(long place) => new(new Reader(this) { Position = place });

    /// <summary>Plain values that a reader has come to: where they are, if that is in such a file, else in an array.</summary>
    public static ReadOnlyMemory<T> Take<T>(BinaryReader reader) where T : unmanaged
    {
        if (reader.BaseStream is not Reader at) return MeshFile.ReadAll<T>(reader);
        int count = reader.ReadInt32();
        var values = new MappedValues<T>(at.File, at.PositionPointer, count);
        at.Position += (long)count * sizeof(T);
        return values.Memory;
    }

    /// <summary>Large parts were read and won't be for a while, so they needn't count as the game's memory.</summary>
    public static void Rest()
    {
        const int notNeeded = 4;
        if (!OperatingSystem.IsLinux()) return;             // others find out by themselves
        lock (all)
            foreach (var file in all.Values) madvise(file.start, (nuint)file.length, notNeeded);
    }

    [DllImport("libc")]
    static extern int madvise(byte* start, nuint length, int advice);

    sealed class Reader(MappedFile file) : UnmanagedMemoryStream(file.start, file.length)
    {
        public MappedFile File => file;
    }
}
