namespace RooftopRedline.Content;

/// <summary>One leap out of a car's way, to where there is room.</summary>
sealed class LeapAside(RandomSource random)
{
    const float Shortest = 0.2f, Longest = 0.5f;        // seconds
    const float Height = 0.35f, Hop = 0.4f, Further = 1;                    // metres
    const float Chest = 1, Shoulder = 0.3f, Drop = 1.2f;                    // metres
    const float Whirl = 900;                            // degrees a second

    Vector3 from, to;
    float time, length;

    public bool EndsOnRoad { get; private set; }

    /// <param name="meeting">With whoever stands at this place.</param>
    public void Begin(World world, Vector3 place, in CarWay way, (float Time, float Left, float Right) meeting)
    {
        (from, time, length) = (place, 0, Math.Clamp(meeting.Time, Shortest, Longest));
        // Those who sat together land beside each other.
        var start = from + way.Ahead * random.Between(0, Further);
        float more = random.Between(0.3f, Further);
        Vector3 left = start - way.Right * MathF.Max(Hop, meeting.Left + more), right = start + way.Right * MathF.Max(Hop, meeting.Right + more);
        var (near, far) = meeting.Left < meeting.Right ? (left, right) : (right, left);
        var free = Landing(near, mayBeRoad: false) ?? Landing(far, mayBeRoad: false);
        EndsOnRoad = free == null;
        to = free ?? Landing(near, mayBeRoad: true) ?? Landing(far, mayBeRoad: true) ?? near;

        // The ground there, if nothing stands in between.
        Vector3? Landing(Vector3 place, bool mayBeRoad)
        {
            var (chest, there) = (from + Vector3.UnitY * Chest, place + Vector3.UnitY * Chest);
            var queries = world.Physics.Queries;
            return !queries.Line(chest, there + (there - chest).Normalized * Shoulder, out _, Layers.Ground, withTriggers: false)
                && queries.Ray(there, -Vector3.UnitY, Chest + Drop, out var ground, Layers.Ground, withTriggers: false)
                && (mayBeRoad || ground.Object.Find<Footing>()?.Surface != Surface.Road) ? ground.Point : null;
        }
    }

    /// <returns>Whether he is still in the air.</returns>
    public bool GoOn(Transform body, float seconds)
    {
        time += seconds;
        float share = MathF.Min(1, time / length);
        var facing = Rotations.Looking((to - from).Level) ?? body.Rotation;
        body.Place(Vector3.Lerp(from, to, share) + Vector3.UnitY * (Height * 4 * share * (1 - share)), Rotations.Towards(body.Rotation, facing, Whirl * seconds));
        return share < 1;
    }
}
