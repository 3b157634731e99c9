using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;
using Jitter2.Collision;
using Jitter2.Collision.Shapes;

namespace RooftopRedline.Engine;

/// <summary>
/// Names the volumes whose boxes a ray passes, those of the nearer branch first. A ray through the city passes hundreds of boxes, and the
/// library's own divides at each of them.
/// </summary>
ref struct TreeRay
{
    const int Deepest = 128;                // the library keeps its tree balanced: a city's has 35 levels

    [InlineArray(Deepest)]
    struct Branches
    {
        (int Node, float Distance) first;
    }

    /// <summary>What begins farther away is left out. May become shorter on the way.</summary>
    public float Length;

    readonly DynamicTree tree;
    readonly Vector128<float> from, inverse;
    Branches waiting;
    int count;

    public TreeRay(DynamicTree tree, Vector3 from, Vector3 direction, float length)
    {
        (this.tree, Length) = (tree, length);
        this.from = from.AsVector128();
        inverse = Vector3.Create(Invert(direction.X), Invert(direction.Y), Invert(direction.Z)).AsVector128();
        if (tree.Root != DynamicTree.NullNode) waiting[count++] = (tree.Root, 0);
    }

    public bool Next(out RigidBodyShape shape)
    {
        var nodes = tree.Nodes;
        while (count > 0)
        {
            var (index, distance) = waiting[--count];
            if (distance > Length) continue;
            ref readonly var node = ref nodes[index];
            if (node.IsLeaf)
            {
                shape = (RigidBodyShape)node.Proxy!;
                return true;
            }
            float left = Enter(nodes[node.Left].ExpandedBox), right = Enter(nodes[node.Right].ExpandedBox);
            var (near, far) = left <= right ? ((node.Left, left), (node.Right, right)) : ((node.Right, right), (node.Left, left));
            if (far.Item2 <= Length) waiting[count++] = far;
            if (near.Item2 <= Length) waiting[count++] = near;
        }
        shape = null!;
        return false;
    }

    /// <summary>How far away the box begins; nowhere if the ray misses it.</summary>
    readonly float Enter(in TreeBox box)
    {
        var (low, high) = ((box.VectorMin - from) * inverse, (box.VectorMax - from) * inverse);
        Vector3 begin = Vector128.MinNative(low, high).AsVector3(), end = Vector128.MaxNative(low, high).AsVector3();
        float enter = Math.Max(Math.Max(begin.X, begin.Y), Math.Max(begin.Z, 0));
        return enter <= Math.Min(Math.Min(end.X, end.Y), end.Z) ? enter : float.PositiveInfinity;
    }

    /// <summary>Along a wall of a box the inverse of nothing would be no number.</summary>
    static float Invert(float part) => 1 / (MathF.Abs(part) < 1e-12f ? 1e-12f : part);
}
