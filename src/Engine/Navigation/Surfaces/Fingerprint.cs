/*
 * Folds the raw bits of faces, boxes and plain values into one running 64-bit number, so the order
 * of adding counts as well.
 */
using System.Runtime.InteropServices;

namespace RooftopRedline.Engine.Navigation;

/// <summary>A number that stands for many values: others have another one.</summary>
struct Fingerprint(ulong start)
{
    public ulong Value { get; private set; } = start;

    public void Add(in Triangle face) => Add<Vector3>([face.A, face.B, face.C, new((float)face.Area)]);

    public void Add(in Block box)
        => Add<Vector4>([new(box.Centre, 0), new(box.Half, 0), box.Turn.AsVector4(), new((float)box.Area)]);

    public void Add<T>(ReadOnlySpan<T> values) where T : unmanaged
    {
        ulong print = Value;
        // Bits are compared, not numbers, so 0 and -0 differ; bytes after the last whole four are
        // left out.
        foreach (uint bits in MemoryMarshal.Cast<T, uint>(values)) print = (ulong.RotateLeft(print, 5) ^ bits) * 0x9E3779B97F4A7C15;
        Value = print;
    }
}
