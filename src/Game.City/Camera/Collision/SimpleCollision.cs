/*
 * Casts its ray farther than the way to the camera by the tolerance, which Evaluate takes off
 * again: with 0.2, a wall at 4.1 stops the camera at 3.9 instead of 4.
 */
namespace Game.Character;

/// <summary>One ray.</summary>
public sealed class SimpleCollision(Config config, Queries queries) : ViewCollision(config, queries)
{
    public override float Process(Vector3 cameraTarget, Vector3 cameraDir, float distance)
    {
        float tolerance = config.GetFloat("RaycastTolerance");
        int count = queries.RayAll(cameraTarget, -cameraDir, distance + tolerance, hits);
        return Evaluate(hits.AsSpan(0, count), distance, tolerance);
    }
}
