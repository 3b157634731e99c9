using System.Buffers;

namespace RooftopRedline.Engine;

/// <summary>Plain values in a file, which stays there as long as they do.</summary>
sealed unsafe class MappedValues<T>(MappedFile file, byte* start, int count) : MemoryManager<T> where T : unmanaged
{
    readonly MappedFile file = file;

    public override Span<T> GetSpan() => new(start, count);
    public override MemoryHandle Pin(int place = 0) => new((T*)start + place);
    public override void Unpin() { }
    protected override void Dispose(bool disposing) { }
}
