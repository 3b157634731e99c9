using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace RooftopRedline.Engine;

/// <summary>A piece of a round tower, whose twenty sides may lean in or out. Radii are those of its corners.</summary>
public sealed class RoundCollider(float below, float above, float height) : Collider
{
    const int Sides = 20;

    public Vector3 Size => new(2 * MathF.Max(below, above)) { Y = height };

    internal override RigidBodyShape[] Build(Vector3 scale, Vector3 place, Quaternion turn)
    {
        var corners = new JVector[2 * Sides];
        for (int i = 0; i < Sides; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * i / Sides);
            corners[i] = new Vector3(below * sin, -height / 2, below * cos) * scale;
            corners[Sides + i] = new Vector3(above * sin, height / 2, above * cos) * scale;
        }
        return [new VolumeShape(this, new PointCloudShape(corners), place, turn)];
    }
}
