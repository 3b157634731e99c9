using Jitter2.Collision.Shapes;

namespace RooftopRedline.Engine;

/// <summary>Rock of any form: a mesh with something solid behind each triangle, so that nobody who is pressed through it is free there.</summary>
/// <param name="depth">Metres behind the side from which it is seen.</param>
public sealed class ThickCollider(Vector3[] corners, int[] triangles, float depth) : MeshCollider(corners, triangles)
{
    internal override RigidBodyShape[] Build(Vector3 scale, Vector3 place, Quaternion turn)
    {
        var shapes = new RigidBodyShape[Triangles.Length / 3];
        for (int i = 0; i < shapes.Length; i++) shapes[i] = new WedgeShape(this, Corner(3 * i), Corner(3 * i + 1), Corner(3 * i + 2), depth);
        return shapes;

        Vector3 Corner(int index) => place + Vector3.Transform(Corners[Triangles[index]] * scale, turn);
    }
}
