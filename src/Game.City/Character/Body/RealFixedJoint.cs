namespace Game.GlobalComponent;

/// <summary>
/// On an upper arm: after the animation it bends arm and forearm so that the hand reaches a point. The elbow turns about the arm's z axis.
/// </summary>
public sealed class RealFixedJoint : Component
{
    const float Slack = 0.1f;               // metres that the arm never stretches

    public Transform Forearm = null!, Hand = null!, Target = null!;
    public Vector3 ForearmOfsetRotation = new(90, 0, 0), HandOfsetRotation = new(90, 0, 0);      // degrees
    public float Transition = 0.1f;         // share of the way from the animated pose
    public float elbowAngle;                // degrees about the line from shoulder to target

    float upperArmLength, forearmLength;

    protected override void Created()
        => (upperArmLength, forearmLength) = (Vector3.Distance(Transform.Position, Forearm.Position),
            Vector3.Distance(Forearm.Position, Hand.Position));

    protected override void Late()
    {
        var (upper, lower) = (Transform.Rotation, Forearm.Rotation);
        Aim(Transform, Forearm);
        float distance = MathF.Min(Vector3.Distance(Transform.Position, Target.Position), upperArmLength + forearmLength - Slack);
        float squares = distance * distance + upperArmLength * upperArmLength - forearmLength * forearmLength;
        float bend = MathF.Acos(squares / (2 * distance * upperArmLength));
        if (float.IsNaN(bend)) return;      // too near

        Transform.Turn(new(0, 0, -bend * Angles.ToDegrees));
        Aim(Forearm, Hand);
        Transform.Rotation = Rotations.About((Target.Position - Transform.Position).Normalized, elbowAngle) * Transform.Rotation;

        var (solvedUpper, solvedLower) = (Transform.Rotation, Forearm.Rotation);
        Transform.Rotation = Blend.Round(upper, solvedUpper, Transition);
        Forearm.Rotation = Blend.Round(lower, solvedLower, Transition);
        Forearm.Angles += ForearmOfsetRotation;
        Transform.Angles += HandOfsetRotation;
    }

    /// <summary>Turns a bone so that its end points at the target, without any twist of its own.</summary>
    void Aim(Transform bone, Transform end)
    {
        if (Rotations.Looking(end.Position - bone.Position) is { } from && Rotations.Looking(Target.Position - bone.Position) is { } to)
            bone.Rotation = to * Quaternion.Conjugate(from) * bone.Rotation;
    }
}
