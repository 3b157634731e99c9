namespace RooftopRedline.Engine.Animation;

/// <summary>Feels the ground under each foot, so that nobody stands in a kerb or above a step.</summary>
sealed class Soles
{
    const float Reach = 0.4f;               // metres that the ground may be higher or lower than the body's
    const float Speed = 1.6f;               // metres per second at which a foot follows

    float left, right;

    public void Apply(Pose pose, Queries queries, Body? self, Vector3 body, Quaternion facing, bool onGround, float time)
    {
        left = Feel(left, pose.Skeleton.LeftLeg.End);
        right = Feel(right, pose.Skeleton.RightLeg.End);
        if (left != 0 || right != 0) Feet.StandOn(pose, left, right);

        float Feel(float height, int foot)
        {
            float goal = 0;
            if (onGround)
            {
                var sole = body + Vector3.Transform(pose.Seen(foot).Place, facing);
                if (queries.Ray(sole with { Y = body.Y + Reach }, -Vector3.UnitY, 2 * Reach, out var ground, Layers.Road, self, withTriggers: false))
                    goal = ground.Point.Y - body.Y;
            }
            return Blend.Towards(height, goal, Speed * time);
        }
    }
}
