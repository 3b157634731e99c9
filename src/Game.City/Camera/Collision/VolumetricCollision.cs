/*
 * Sends rays from a circle round the target towards one round the camera, merges their hits into
 * one list by distance, and lets the inherited Evaluate find the nearest wall in it.
 */
namespace Game.Character;

/// <summary>Some rays around the way back, which spread like a cone: thin things beside it hold the camera, too.</summary>
public sealed class VolumetricCollision(Config config, Queries queries) : ViewCollision(config, queries)
{
    const int MaxRays = 10, HitsOfRay = 10;
    const float Offset = -0.5f;                 // metres, on top of the tolerance

    static readonly Vector3[] spread = [-Vector3.UnitX, Vector3.UnitZ, Vector3.UnitX, -Vector3.UnitZ];

    readonly (Vector3 Origin, Vector3 Direction)[] rays = new (Vector3, Vector3)[MaxRays];
    readonly Hit[] all = new Hit[MaxRays * HitsOfRay];

    public override float Process(Vector3 cameraTarget, Vector3 cameraDir, float distance)
    {
        float tolerance = config.GetFloat("RaycastTolerance"), segments = config.GetFloat("ConeSegments");
        var (cone, camera) = (config.GetVector2("ConeRadius"), cameraTarget - cameraDir * distance);
        var side = Vector3.Cross(cameraDir, Vector3.UnitY);
        var edge = Vector3.Zero;
        for (int i = 0; i < segments && i < MaxRays; i++)
        {
            // segments is a float, so the division keeps its fraction: 4 segments give 0, 90, 180
            // and 270 degrees.
            var turned = Vector3.Transform(side, Rotations.About(cameraDir, i / segments * 360));
            rays[i].Origin = cameraTarget + turned * cone.X;
            // turned is square to the view, so edge is equally long for each segment, and the last
            // one can set the reach of all rays below.
            edge = camera + turned * cone.Y - rays[i].Origin;
            if (i < spread.Length) rays[i].Direction = (edge + spread[i]).Normalized;
        }

        int count = 0;
        // Each ray adds at most ten hits behind the earlier ones, so the slice fits even for the
        // tenth: 90 + 10 = 100.
        foreach (var (origin, direction) in rays)
            count += queries.RayAll(origin, direction, tolerance + edge.Length(), all.AsSpan(count, HitsOfRay));
        var found = all.AsSpan(0, count);
        // Evaluate takes the first wall it meets. Unsorted, a far wall on an early ray would win
        // over a near one on a later ray.
        found.Sort(static (a, b) => a.Distance.CompareTo(b.Distance));
        // Offset is negative, so this adds half a metre: a hit at 3 with a tolerance of 0.2 gives
        // 2.3.
        return Evaluate(found, distance, tolerance - Offset);
    }
}
