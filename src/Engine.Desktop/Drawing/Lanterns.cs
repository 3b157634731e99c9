/*
 * Turns the lamps of a LampMap into quads in one vertex buffer and draws them with a single call.
 * Draw compares the map's version with the one it last built from, and only when they differ does
 * Build refill the list and replace the buffer. The list stays in memory after the upload because
 * its count tells Draw how many corners there are.
 */
using System.Runtime.InteropServices;
using Raylib_cs;

namespace RooftopRedline.Engine.Desktop;

/// <summary>The street lamps that lie beyond the lamp map, all in one call. Their corners change only with the streets.</summary>
sealed unsafe class Lanterns
{
    const float From = LampMap.Reach * 0.75f;
    const float Highest = 9, Lift = 0.3f;   // metres: lamps on roofs light no street
    const float Weak = 0.9f;                // the bulbs of a festoon light none either

    /// <summary>
    /// 24 bytes without gaps: 12 for the place, 8 for the corner, 4 single ones. The offsets in
    /// Build count on this order.
    /// </summary>
    [StructLayout(LayoutKind.Sequential, Pack = 1)]
    readonly record struct Corner(Vector3 Place, Vector2 At, byte R, byte G, byte B, byte IsPoint);

    static readonly Vector2[] corners = [new(-1, -1), new(1, -1), new(1, 1), new(-1, -1), new(1, 1), new(-1, 1)];

    readonly ShaderProgram program = new("lantern.vert", "lantern.frag");
    readonly List<Corner> all = [];
    uint array, buffer;
    int version = -1;

    /// <summary>The light must be told to the program before.</summary>
    public ShaderProgram Program => program;

    public void Draw(LampMap lamps, Sight sight, Tally tally)
    {
        if (version != lamps.Version) Build(lamps.Lamps);
        version = lamps.Version;
        if (all.Count == 0) return;
        program.Use();
        program.Set("view", sight.Matrix);
        program.Set("lensRight", sight.Right);
        program.Set("lensUp", sight.Up);
        program.Set("from", From);
        Rlgl.EnableVertexArray(array);
        Rlgl.DrawVertexArray(0, all.Count);
        tally.Add(all.Count / 3);
    }

    void Build(List<MeshLamp> lamps)
    {
        all.Clear();
        foreach (var lamp in lamps)
        {
            if (lamp.IsPane || lamp.IsLetter || lamp.Height is < 2 or > Highest) continue;
            // The root leaves more of a byte's steps to dark colours: 0.25 becomes 127 instead of
            // 63.
            var colour = Vector3.SquareRoot(Vector3.Clamp(lamp.Colour * MathF.Min(1, lamp.Strength), Vector3.Zero, Vector3.One)) * 255;
            // A strong lamp gets two quads, 12 corners: one lowered by its height less Lift (4.7 m
            // for a lamp at 5 m), then one at the lamp itself. A weak one starts at 1 and gets
            // only the second.
            for (byte isPoint = lamp.Strength < Weak ? (byte)1 : (byte)0; isPoint < 2; isPoint++)
                foreach (var at in corners)
                    all.Add(new(lamp.Place with { Y = lamp.Place.Y - (isPoint > 0 ? 0 : lamp.Height - Lift) }, at, (byte)colour.X, (byte)colour.Y,
                        (byte)colour.Z, (byte)(isPoint * 255)));
        }
        if (array != 0) Rlgl.UnloadVertexArray(array);
        if (buffer != 0) Rlgl.UnloadVertexBuffer(buffer);
        array = Rlgl.LoadVertexArray();
        // The array must be bound before the buffer is loaded and the attributes are set, since it
        // is the bound array that remembers them.
        Rlgl.EnableVertexArray(array);
        fixed (Corner* data = CollectionsMarshal.AsSpan(all)) buffer = Rlgl.LoadVertexBuffer(data, all.Count * sizeof(Corner), false);
        Attribute(0, 3, 0x1406, false, 0);
        Attribute(1, 2, 0x1406, false, 12);
        Attribute(2, 4, 0x1401, true, 20);
    }

    static void Attribute(uint place, int count, int type, bool isShare, int offset)
    {
        Rlgl.SetVertexAttribute(place, count, type, isShare, sizeof(Corner), offset);
        Rlgl.EnableVertexAttribute(place);
    }
}
