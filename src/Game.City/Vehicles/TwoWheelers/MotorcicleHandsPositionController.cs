/// <summary>
/// Keeps a rider's hands on a handlebar that turns. His arms are posed between three positions: turned left, straight ahead and turned
/// right.
/// </summary>
public sealed class MotorcicleHandsPositionController : Component
{
    public sealed class BoneState
    {
        public Vector3 rotation;                        // degrees, seen from the parent

        /// <summary>
        /// The quaternion is worked out at the first read and then kept. A rotation that is written
        /// later no longer changes what Lerp uses, so poses have to be in place before the arms
        /// first move.
        /// </summary>
        bool rotInit;
        Quaternion _QRotation;

        public Quaternion QRotation
        {
            get
            {
                if (!rotInit) (_QRotation, rotInit) = (Rotations.FromAngles(rotation), true);
                return _QRotation;
            }
        }
    }

    public sealed class BoneHandler
    {
        public Transform? bone;
        public BoneState TurnLeftState = new(), MiddleState = new(), TurnRightState = new();
        public BoneState? curState;

        /// <summary>
        /// Zero is the middle pose, and the sign picks the side: -0.25 puts the bone a quarter of
        /// the way from the middle to the left. Without a bone only curState changes.
        /// </summary>
        public void Lerp(float t)
        {
            curState = t < 0 ? TurnLeftState : TurnRightState;
            bone?.LocalRotation = Quaternion.Lerp(MiddleState.QRotation, curState.QRotation, MathF.Abs(t));
        }
    }

    public sealed class Arm
    {
        public BoneHandler Upperarm = new(), Forearm = new();

        public void Lerp(float t)
        {
            Upperarm.Lerp(t);
            Forearm.Lerp(t);
        }
    }

    /// <summary>A pose of zero leaves its bone alone.</summary>
    public sealed class Spine
    {
        public Transform? spineTransform, chestTransform;
        public Vector3 zeroSpinePosition, maxSpinePosition, zeroChestPosition, maxChestPosition;        // degrees
    }

    public Spine spine = new();
    public Arm LeftArm = new(), RightArm = new();
    public Transform? SteeringWheel;
    public float MaxSteeringAngle = 40, ZeroSteeringAngle;      // degrees about its own forward axis; never across 0

    /// <summary>
    /// Null is allowed for each bone and leaves that one unposed.
    /// </summary>
    public void SetArms(Transform? lUpperArm, Transform? lForeArm, Transform? rUpperArm, Transform? rForeArm)
    {
        (LeftArm.Upperarm.bone, LeftArm.Forearm.bone) = (lUpperArm, lForeArm);
        (RightArm.Upperarm.bone, RightArm.Forearm.bone) = (rUpperArm, rForeArm);
    }

    protected override void Late()
    {
        // Without a handlebar to follow, the bones stay as the animation has them.
        if (SteeringWheel == null) return;
        // Share of the full turn, from -1 to 1. With a zero angle of 100, 120 gives 20 / 40 = 0.5
        // and 160 is held at 1. It is a plain difference without wrapping: from 350 to 5 would
        // count as -345 and not as 15, which is why the range mustn't cross 0.
        float t = Math.Clamp((SteeringWheel.LocalAngles.Z - ZeroSteeringAngle) / MaxSteeringAngle, -1, 1);
        LeftArm.Lerp(t);
        RightArm.Lerp(t);
        // Spine and chest have a single turned pose for both sides, so they go by the amount of
        // the turn and not its sign.
        Bend(spine.spineTransform, spine.zeroSpinePosition, spine.maxSpinePosition, MathF.Abs(t));
        Bend(spine.chestTransform, spine.zeroChestPosition, spine.maxChestPosition, MathF.Abs(t));
    }

    static void Bend(Transform? bone, Vector3 straight, Vector3 turned, float share)
    {
        // Zero in the straight pose is the sign that none was set; the turned pose isn't asked.
        if (straight != Vector3.Zero) bone?.LocalRotation = Quaternion.Lerp(Rotations.FromAngles(straight), Rotations.FromAngles(turned), share);
    }

    // ---- for whoever sets up a motorbike: poses are taken from the bones, and shown on them -----------------------------

    public void SetMiddlePosition() => Capture(static bone => bone.MiddleState, ref spine.zeroSpinePosition, ref spine.zeroChestPosition);
    /// <summary>
    /// Left and right write to the same spine and chest fields, so the side captured last decides
    /// how they bend.
    /// </summary>
    public void SetLeftPosition() => Capture(static bone => bone.TurnLeftState, ref spine.maxSpinePosition, ref spine.maxChestPosition);
    public void SetRightPosition() => Capture(static bone => bone.TurnRightState, ref spine.maxSpinePosition, ref spine.maxChestPosition);

    public void SetCharacterMiddlePosition() => Show(static bone => bone.MiddleState, 0, spine.zeroSpinePosition, spine.zeroChestPosition);
    public void SetCharacterLeftPosition() => Show(static bone => bone.TurnLeftState, -1, spine.maxSpinePosition, spine.maxChestPosition);
    public void SetCharacterRightPosition() => Show(static bone => bone.TurnRightState, 1, spine.maxSpinePosition, spine.maxChestPosition);

    BoneHandler[] Bones => [LeftArm.Upperarm, LeftArm.Forearm, RightArm.Upperarm, RightArm.Forearm];

    /// <summary>
    /// The ref parameters write straight into the fields of spine. A bone that is missing keeps the
    /// pose stored before.
    /// </summary>
    void Capture(Func<BoneHandler, BoneState> state, ref Vector3 spinePose, ref Vector3 chestPose)
    {
        foreach (var bone in Bones)
            if (bone.bone != null) state(bone).rotation = bone.bone.LocalAngles;
        if (spine.spineTransform != null) spinePose = spine.spineTransform.LocalAngles;
        if (spine.chestTransform != null) chestPose = spine.chestTransform.LocalAngles;
    }

    void Show(Func<BoneHandler, BoneState> state, int side, Vector3 spinePose, Vector3 chestPose)
    {
        // Built from the angles and not from QRotation, so a pose captured just now shows at once
        // and the kept quaternion isn't filled.
        foreach (var bone in Bones) bone.bone?.LocalRotation = Rotations.FromAngles(state(bone).rotation);
        // Turns the bar to where Late would get the same share: with 100 and 40, side -1 gives 60,
        // 0 gives 100 and 1 gives 140.
        SteeringWheel?.LocalAngles = new(0, 0, ZeroSteeringAngle + side * MaxSteeringAngle);
        spine.spineTransform?.LocalAngles = spinePose;
        spine.chestTransform?.LocalAngles = chestPose;
    }
}
