namespace Game.GlobalComponent;

/// <summary>On an upper arm: after the animation it bends arm and forearm so that the hand reaches a point.</summary>
public sealed class RealFixedJoint : Component
{
    const float Slack = 0.1f;               // metres that the arm never stretches

    public Transform Forearm = null!, Hand = null!, Target = null!;
    public float Transition = 0.1f;         // share of the way from the animated pose
    public float elbowAngle;                // degrees about the line from shoulder to target

    float upperArmLength, forearmLength;

    protected override void Started()
        => (upperArmLength, forearmLength) = (Vector3.Distance(Transform.Position, Forearm.Position), Vector3.Distance(Forearm.Position, Hand.Position));

    protected override void Late()
    {
        var (upper, lower) = (Transform.Rotation, Forearm.Rotation);
        var way = Target.Position - Transform.Position;
        float distance = Math.Clamp(way.Length(), Slack, upperArmLength + forearmLength - Slack);
        float bend = MathF.Acos(Math.Clamp((distance * distance + upperArmLength * upperArmLength - forearmLength * forearmLength)
            / (2 * distance * upperArmLength), -1, 1)) * Angles.ToDegrees;
        Aim(Transform, Forearm.Position, Target.Position);
        var line = way.Normalized;
        var aside = Vector3.Cross(line, Vector3.UnitY).Normalized;
        Transform.Rotation = Rotations.About(line, elbowAngle) * Rotations.About(aside == Vector3.Zero ? Vector3.UnitX : aside, -bend) * Transform.Rotation;
        Aim(Forearm, Hand.Position, Target.Position);
        (var solvedUpper, var solvedLower) = (Transform.Rotation, Forearm.Rotation);
        Transform.Rotation = Blend.Round(upper, solvedUpper, Transition);
        Forearm.Rotation = Blend.Round(lower, solvedLower, Transition);
    }

    static void Aim(Transform bone, Vector3 end, Vector3 at)
        => bone.Rotation = Rotations.FromTo(end - bone.Position, at - bone.Position) * bone.Rotation;
}
