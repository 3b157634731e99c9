using System.Runtime.CompilerServices;

namespace RooftopRedline.Engine;

/// <summary>Finds the first face of some meshes on a short way, to learn what is there: glass breaks, plaster crumbles.</summary>
ref struct MeshTouch(Vector3 from, Vector3 to, float sunk = 0)
{
    public Coat? Coat { get; private set; }

    /// <summary>Of the way, to the first face so far. Those from which it only comes out again don't count within `sunk`.</summary>
    public float Share { get; private set; } = 1;

    /// <summary>Of the way, to the first face that it enters.</summary>
    public float Entry { get; private set; } = 1;

    /// <summary>How many faces it has entered more than it has left: above 0 it ends within something.</summary>
    public int Depth { get; private set; }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void Feel(Mesh mesh, Matrix4x4 place, (string Material, Colour Colour)[]? paints = null)
    {
        if (mesh.IsSkinned || !Matrix4x4.Invert(place, out var inward)) return;
        var (start, end) = (Vector3.Transform(from, inward), Vector3.Transform(to, inward));
        var (low, high) = (Vector3.Min(start, end), Vector3.Max(start, end));
        if (Vector3.Clamp(low, mesh.Bounds.Low, mesh.Bounds.High) is var near && Vector3.Clamp(near, low, high) != near) return;

        Span<(Vector3 Start, Vector3 Way)> ways = stackalloc (Vector3, Vector3)[Math.Max(1, mesh.Parts.Length)];        // as each part sees them
        ways[0] = (start, end - start);
        for (int i = 0; i < mesh.Parts.Length; i++)
            if (Matrix4x4.Invert(mesh.AtRest(i), out var intoPart))
                ways[i] = (Vector3.Transform(start, intoPart), Vector3.TransformNormal(end - start, intoPart));
        bool isMirrored = inward.GetDeterminant() < 0;
        var corners = mesh.Corners;
        var triangles = mesh.Triangles;
        for (int i = 0; i < triangles.Length; i += 3)
        {
            ref readonly var first = ref corners[triangles[i]];
            var (origin, way) = ways[mesh.Parts.Length == 0 ? 0 : first.Parts.First];
            float met = Triangle.Meet(origin, way, first.Position, corners[triangles[i + 1]].Position, corners[triangles[i + 2]].Position, out bool enters);
            if (met >= 1) continue;
            enters ^= isMirrored;
            Depth += enters ? 1 : -1;
            if (enters) Entry = MathF.Min(Entry, met);
            if (met >= Share || !enters && met < sunk) continue;
            Share = met;
            var material = mesh.Materials[first.Material];
            Coat = new(material, ColourOf(material, first.Colour, paints), Vector3.Lerp(from, to, Share));
        }
    }

    static Colour ColourOf(Material material, Colour painted, (string Material, Colour Colour)[]? paints)
    {
        var colour = material.Colour;
        foreach (var (name, own) in paints ?? [])
            if (name == material.Name) colour = own;
        return new(colour.Values * painted.Values);
    }
}
