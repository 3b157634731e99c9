namespace Game.Character;

/// <summary>The camera's pose while it glides from one mode to the next.</summary>
/// <param name="goesOn">The new mode looks where the old one did.</param>
public struct CameraTransform(Camera camera, bool goesOn)
{
    const float FovTime = 0.05f;                                            // seconds
    const float NearPos = 0.001f, NearAngle = 0.001f, NearFov = 0.001f;     // the first is squared

    public Vector3 pos = camera.Transform.Position;
    public Quaternion rot = camera.Transform.Rotation;
    public float fov = camera.FieldOfView;
    public Vector3 posVel, rotVel;          // the first in degrees around the target, degrees up and metres away from it
    public float fovVel;
    public float timeout;
    public float speedRatio = 1;            // shrinks to 0, so that every glide ends
    float patience = 1;                     // how much longer it takes, if it leads to the other side
    (Vector3? Target, Vector3 Position, Quaternion Rotation)? last      // what the new mode wanted a frame ago
        = goesOn ? (null, camera.Transform.Position, camera.Transform.Rotation) : null;

    /// <summary>Puts the camera where the new mode had it, which goes on from there as if there were no glide.</summary>
    /// <param name="turned">By the player, meanwhile.</param>
    public readonly void PutBack(Camera camera, Quaternion turned)
    {
        if (last is { } goal) camera.Transform.Place(goal.Position, turned * goal.Rotation);
    }

    /// <summary>What it looks at is somewhere else, and hasn't gone there.</summary>
    public void Shift(Vector3 way)
    {
        if (last is { Target: { } target } goal) last = goal with { Target = target + way };
    }

    /// <summary>
    /// One frame of the way to where the new mode has just put the camera. False when it is there. The way moves along with what the
    /// camera looks at: a hero who falls or flies would be out of the picture before it arrives. And it turns along with the mode, so
    /// that whoever moves the mouse has the camera at once.
    /// </summary>
    public bool Step(Camera camera, Vector3 target, float speed, float timeMax)
    {
        float frameTime = camera.Clock.FrameTime;
        var goal = camera.Transform;
        if (last is { } before)
        {
            // At first it may be steeper than the new mode allows: that way it glides.
            var turn = before.Target != null ? goal.Rotation * Quaternion.Conjugate(before.Rotation)
                : Rotations.About(Vector3.UnitY, Angles.Between(HeadingOf(before.Rotation), HeadingOf(goal.Rotation)));
            pos = target + Vector3.Transform(pos - (before.Target ?? target), turn);
            rot = turn * rot;
        }
        last = (target, goal.Position, goal.Rotation);
        if (timeout == 0) patience = PatienceFor(Angles.Between(HeadingOf(rot), HeadingOf(goal.Rotation)));
        float time = speed * speedRatio * patience;
        pos = target + Round(pos - target, goal.Position - target, time, frameTime, out float around);
        Turn(goal.Angles, around, time, frameTime);
        fov = Damp.Towards(fov, camera.FieldOfView, ref fovVel, FovTime, frameTime);

        bool isThere = Vector3.DistanceSquared(goal.Position, pos) < NearPos && Rotations.Between(goal.Rotation, rot) < NearAngle
            && MathF.Abs(camera.FieldOfView - fov) < NearFov;
        timeout += frameTime;
        speedRatio = 1 - float.Clamp(timeout / (timeMax * patience), 0, 1);
        goal.Place(pos, rot);
        camera.FieldOfView = fov;
        return !isThere;
    }

    /// <summary>A car whose nose looks at him would be whirled round.</summary>
    static float PatienceFor(float turn)
    {
        const float wide = 120, widest = 180, most = 3;             // the first two in degrees
        return 1 + MathF.Max(0, MathF.Abs(turn) - wide) / (widest - wide) * (most - 1);
    }

    /// <summary>Round what it looks at: the straight way from a car's nose to its back leads over its bonnet.</summary>
    Vector3 Round(Vector3 from, Vector3 to, float time, float frameTime, out float around)
    {
        var (a, b) = (Rotations.ToAngles(Rotations.Looking(from) ?? rot), Rotations.ToAngles(Rotations.Looking(to) ?? rot));
        var (yaw, pitch, away) = (posVel.X, posVel.Y, posVel.Z);
        around = Angles.Between(a.Y, b.Y);
        var angles = new Vector3(Damp.TowardsAngle(a.X, b.X, ref pitch, time, frameTime), Damp.TowardsAngle(a.Y, b.Y, ref yaw, time, frameTime), 0);
        float distance = Damp.Towards(from.Length(), to.Length(), ref away, time, frameTime);
        posVel = new(yaw, pitch, away);
        return Vector3.Transform(Vector3.UnitZ, Rotations.FromAngles(angles)) * distance;
    }

    static float HeadingOf(Quaternion rotation) => Angles.Heading(Vector3.Transform(Vector3.UnitZ, rotation));

    /// <param name="around">Degrees that it still has to go round its target: the view turns the same way, or it would look away from that.</param>
    void Turn(Vector3 goal, float around, float time, float frameTime)
    {
        var angles = Rotations.ToAngles(rot);
        float yaw = Angles.Between(angles.Y, goal.Y);
        if (yaw * around < 0 && MathF.Min(MathF.Abs(yaw), MathF.Abs(around)) > 90) yaw += MathF.CopySign(360, around);
        for (int axis = 0; axis < 3; axis++)
        {
            float speed = rotVel[axis];
            float turn = axis == 1 ? yaw : Angles.Between(angles[axis], goal[axis]);
            angles[axis] = Damp.Towards(angles[axis], angles[axis] + turn, ref speed, time, frameTime);
            rotVel[axis] = speed;
        }
        if (float.IsNaN(angles.X + angles.Y + angles.Z)) return;
        rot = Rotations.FromAngles(angles);
        Utils.Math.CorrectRotationUp(ref rot);
    }
}
