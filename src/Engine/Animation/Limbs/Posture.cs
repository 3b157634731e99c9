namespace RooftopRedline.Engine.Animation;

/// <summary>How a body holds itself beyond what its movement says: it leans and bends its knees, while its feet stay where they are.</summary>
public struct Posture
{
    public float Ahead, Right;      // radians; it leans back and to the left below 0
    public float Bow;               // radians that only the back bends ahead
    public float Sink;              // metres
    public Vector3 Shift;           // of everything, feet too, seen from the body
    public float Turn;              // of everything to the right, in radians

    public readonly void Apply(Pose pose, bool onGround)
    {
        if (Turn != 0)
        {
            var turn = Quaternion.CreateFromAxisAngle(Vector3.UnitY, Turn);
            pose.Offsets[0] = Vector3.Transform(pose.Offsets[0], turn);
            pose.TurnBy(0, turn);
        }
        var skeleton = pose.Skeleton;
        if (this is { Ahead: 0, Right: 0, Bow: 0, Sink: 0 } || !skeleton.HasLegs)
        {
            pose.Offsets[0] += Shift;
            return;
        }
        var (left, leftTurn) = pose.Seen(skeleton.LeftLeg.End);
        var (right, rightTurn) = pose.Seen(skeleton.RightLeg.End);
        var lean = Quaternion.CreateFromYawPitchRoll(0, Ahead, -Right);
        if (onGround) pose.Offsets[0] = Vector3.Transform(pose.Offsets[0], lean);      // in the air it tips about its own middle
        pose.Offsets[0] += Shift - Vector3.UnitY * Sink;
        pose.TurnBy(0, lean);
        if (Bow != 0 && skeleton.IsPerson)
        {
            var half = Quaternion.CreateFromAxisAngle(Vector3.UnitX, Bow / 2);
            pose.TurnBy(skeleton.Spine, half);
            pose.TurnBy(skeleton.Chest, half);
        }
        if (!onGround) return;
        Reach.To(pose, skeleton.LeftLeg, left + Shift);
        pose.TurnTo(skeleton.LeftLeg.End, leftTurn);
        Reach.To(pose, skeleton.RightLeg, right + Shift);
        pose.TurnTo(skeleton.RightLeg.End, rightTurn);
    }
}
