using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace RooftopRedline.Engine;

/// <summary>A triangle and what lies behind it, of something that never moves.</summary>
sealed class WedgeShape : RigidBodyShape, IColliderShape
{
    readonly Vector3 a, b, c, behind;

    public WedgeShape(Collider collider, Vector3 a, Vector3 b, Vector3 c, float depth)
    {
        (Collider, this.a, this.b, this.c) = (collider, a, b, c);
        behind = -Vector3.Cross(b - a, c - a).Normalized * depth;
        UpdateWorldBoundingBox();
    }

    public Collider Collider { get; }

    public override void SupportMap(in JVector direction, out JVector result)
    {
        Vector3 way = direction;
        float toA = Vector3.Dot(a, way), toB = Vector3.Dot(b, way), toC = Vector3.Dot(c, way);
        var farthest = toA >= toB && toA >= toC ? a : toB >= toC ? b : c;
        result = Vector3.Dot(behind, way) > 0 ? farthest + behind : farthest;
    }

    public override void GetCenter(out JVector point) => point = (a + b + c) / 3 + behind / 2;

    /// <summary>The library would work it out from thousands of points, for each of a cave's triangles.</summary>
    public override void CalculateMassInertia(out JSymmetricMatrix inertia, out JVector com, out float mass)
    {
        GetCenter(out com);
        (inertia, mass) = (default, 1);
    }
}
