using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace RooftopRedline.Engine;

/// <summary>A box whose four upright edges are round, so that two of them that meet at a corner glide past each other.</summary>
sealed class RoundedBoxShape(JVector size, float radius) : BoxShape(size)
{
    public override void SupportMap(in JVector direction, out JVector result)
    {
        var half = Size * 0.5f;
        float length = MathF.Sqrt(direction.X * direction.X + direction.Z * direction.Z), share = length > 0 ? radius / length : 0;
        result = new(
            MathF.CopySign(half.X - radius, direction.X) + direction.X * share,
            MathF.CopySign(half.Y, direction.Y),
            MathF.CopySign(half.Z - radius, direction.Z) + direction.Z * share);
    }
}
