using Raylib_cs;

namespace RooftopRedline.Engine.Desktop;

/// <summary>
/// Faces of four corners each that are new in every picture. Its buffers are as large as they have to be: without a graphics card each is cleared
/// when it is made, and a start would wait for that.
/// </summary>
/// <param name="parts">Of a corner, as the shader counts them. Bytes are shares of 255.</param>
sealed unsafe class FaceStream<TCorner>(params (int Count, bool IsByte, int Offset)[] parts) where TCorner : unmanaged
{
    public const int MostFaces = 16384;     // corners are counted in 16 bits

    const int Buffers = 3;                  // in turn, or a card would wait for the picture before

    readonly (uint Array, uint Corners, int Room)[] buffers = new (uint, uint, int)[Buffers];
    readonly uint triangles = LoadTriangles();
    int turn;

    /// <summary>What is drawn next takes its corners here.</summary>
    public void Send(ReadOnlySpan<TCorner> corners)
    {
        turn = (turn + 1) % Buffers;
        if (buffers[turn].Room < corners.Length) Grow(ref buffers[turn], (int)BitOperations.RoundUpToPowerOf2((uint)corners.Length));
        Rlgl.EnableVertexArray(buffers[turn].Array);
        fixed (TCorner* data = corners) Rlgl.UpdateVertexBuffer(buffers[turn].Corners, data, corners.Length * sizeof(TCorner), 0);
    }

    /// <summary>Some of the faces that were sent last.</summary>
    public static void Draw(int first, int count, Tally tally)
    {
        Rlgl.DrawVertexArrayElements(first * 6, count * 6, null);
        tally.Add(count * 2);
    }

    void Grow(ref (uint Array, uint Corners, int Room) buffer, int room)
    {
        if (buffer.Room > 0) Rlgl.UnloadVertexBuffer(buffer.Corners);
        else buffer.Array = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(buffer.Array);
        (buffer.Corners, buffer.Room) = (Rlgl.LoadVertexBuffer(null, room * sizeof(TCorner), true), room);
        for (uint i = 0; i < parts.Length; i++)
        {
            const int unsignedByte = 0x1401, real = 0x1406;
            var (count, isByte, offset) = parts[i];
            Rlgl.SetVertexAttribute(i, count, isByte ? unsignedByte : real, isByte, sizeof(TCorner), offset);
            Rlgl.EnableVertexAttribute(i);
        }
        Rlgl.EnableVertexBufferElement(triangles);
    }

    static uint LoadTriangles()
    {
        ReadOnlySpan<int> pattern = [0, 1, 2, 0, 2, 3];
        ushort[] triangles = new ushort[MostFaces * 6];
        for (int i = 0; i < triangles.Length; i++) triangles[i] = (ushort)(i / 6 * 4 + pattern[i % 6]);
        fixed (ushort* data = triangles) return Rlgl.LoadVertexBufferElement(data, triangles.Length * sizeof(ushort), false);
    }
}
