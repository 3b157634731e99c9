namespace VantorGames.Mech;

/// <summary>Passes the hero's wishes on to the clips that move his mech, and makes it heard.</summary>
public class MechController : VehicleController
{
    const string LaserShootStateName = "Fire", TurnRightName = "TurnRight", TurnLeftName = "TurnLeft";
    const float Moves = 0.2f;                           // of the stick
    const float Back = 0.5f;                            // of the stick; farther back it turns round
    const float Slow = 1, Patience = 0.3f, Aside = 1.2f;            // metres per second; seconds it pushes in vain, and then goes another way
    const int LeastClear = 45, MostClear = 135;         // degrees from the way on which it was held up
    const float LooksAhead = 3.2f;                      // metres
    const float FullTurn = 30;                          // degrees off from which on it turns as fast as it can

    public Sound? FootStepsClip, IdleClip, StadUp, SitDown;
    public float IdlePitch = 0.8f, minMovePitch = 0.4f, maxMovePitch = 1.2f;

    protected float timerForSpecialSound;               // seconds in which the steps are silent
    protected DrivableMech drivableMech = null!;
    protected MechAnimationController animationController = null!;
    protected MechInputs inputs;
    InputManager inputManager = null!;
    float heldUp, goesAside;                            // seconds
    bool findsWay;                                      // to where the player looks
    bool turnsToFire, stepsBack;
    int clear;                                          // degrees
    int passesOn = 1;                                   // 1: to the right of what stands in its way, -1: to the left
    float headingBefore, heading, shownHeading;         // degrees: after the last step but one, after the last, and in the last picture

    // ---- in and out ----------------------------------------------------------------------------------------------------

    public override void Init(DrivableVehicle drivableVehicle)
    {
        base.Init(drivableVehicle);
        drivableMech = (DrivableMech)drivableVehicle;
        inputManager = InputManager.Instance;
        animationController = Object.FindAbove<MechAnimationController>()!;
        animationController.IsOn = true;
        timerForSpecialSound = 0;
        animationController.StandUp();
        headingBefore = heading = shownHeading = Front;
        EffectForEnableOrDisable(true);
    }

    public override void DeInit(Action? callbackAfterDeInit)
    {
        MainRigidbody!.TurnsLikeBox = null;
        inputs = default;
        animationController.Move(inputs);
        animationController.Down();
        EffectForEnableOrDisable(false);
        base.DeInit(callbackAfterDeInit);
    }

    public void EffectForEnableOrDisable(bool enable)
        => PointSoundManager.Instance?.PlayCustomClipAtPoint(Transform.Position, enable ? StadUp : SitDown);

    /// <summary>Its object looks backwards; the camera shall not, and begins behind it.</summary>
    protected override void SetCameraFollowTarget(DrivableVehicle drivableVehicle)
    {
        base.SetCameraFollowTarget(drivableVehicle);
        if (((DrivableMech)drivableVehicle).fixCameraTarget is not { } ahead) return;
        CameraManager.Instance.SetCameraTarget(ahead);
        CameraManager.Instance.LookAhead();
    }

    float Front => Angles.Heading(-drivableMech.Transform.Forward);

    /// <summary>
    /// The view goes along with whoever steers it aside. What finds its own way to where one looks, or past a house, and what turns there anyway, needs no
    /// other view.
    /// </summary>
    protected override void Frame()
    {
        if (!IsInitialized) return;
        var eye = CameraManager.Instance.CorvaneCamera!.Transform;
        float now = Angles.Blend(headingBefore, heading, Clock.ShareOfStep), turn = Angles.Between(shownHeading, now);
        if (!findsWay && turn * Angles.Between(Angles.Heading(eye.Forward), now) > 0) eye.Rotation = Rotations.About(Vector3.UnitY, turn) * eye.Rotation;
        shownHeading = now;
    }

    // ---- walking -------------------------------------------------------------------------------------------------------

    protected override void Step()
    {
        if (!IsInitialized) return;
        (headingBefore, heading) = (heading, Front);
        if (drivableMech.DeepInWater)
        {
            PlayerInteractionsManager.Instance.GetOutFromVehicle(false);
            if (!IsInitialized) return;
        }
        WarnDriver();
        Footsteps();
        NoticeHold();
        Inputs();
    }

    public void Inputs()
    {
        inputs.move = inputManager.GetInput(InputType.Move, Vector2.Zero);
        bool steers = MathF.Abs(inputs.move.X) > Moves;
        WalksOn = MathF.Abs(inputs.move.Y) > Moves;
        findsWay = inputs.move.Y > Moves && !steers;
        stepsBack = inputs.move.Y < -Moves && (stepsBack || IsFighting);
        var aim = findsWay || inputs.move.Length() < Moves ? TurnsTo() : null;
        turnsToFire = aim != null;
        if (aim is { } way) inputs.move = new(Turn(way), 0);       // also before a house that it would walk round
        else if (stepsBack) inputs.move = new(steers ? inputs.move.X : Turn(CameraManager.Instance.Ahead), (IsBeforeWater = EndsInWater(-1)) ? 0 : -Back);
        else if (findsWay) inputs.move = TowardsView(inputs.move.Y);
        findsWay |= turnsToFire || stepsBack && !steers;
        inputs.fire = Controls.GetButton(LaserShootStateName);
        (inputs.right90, inputs.left90) = (Controls.GetButton(TurnRightName), Controls.GetButton(TurnLeftName));
        animationController.Move(inputs);
    }

    public bool WalksOn { get; private set; }

    /// <summary>Pulled back all the way it would turn round, and the view with it: whoever fights wants to see his foe, and steps back until he lets go.</summary>
    bool IsFighting => drivableMech.GunController is { IsWanted: true } || TargetManager.Instance?.FoeAtFeet != null;

    /// <summary>Its guns only look ahead: whoever fired behind him hit nothing, or its own shoulder.</summary>
    protected virtual Vector3? TurnsTo()
    {
        const float settled = 8;                        // degrees
        if (drivableMech.GunController is not { } guns || !guns.WaitsForTurn && !Controls.GetButton(LaserShootStateName)) return null;
        var wanted = guns.Aim;
        bool turns = turnsToFire ? MathF.Abs(Angles.Between(Front, Angles.Heading(wanted))) > settled : !guns.DirectionPermittedForShooting(wanted);
        return turns ? wanted : null;
    }

    /// <summary>Straight ahead is where the player looks; turned away from there it turns first.</summary>
    Vector2 TowardsView(float pace)
    {
        var way = PastObstacles(CameraManager.Instance.Ahead.Level.Normalized);
        float off = Angles.Between(Front, Angles.Heading(way));
        if (IsBeforeWater = MathF.Abs(off) < FullTurn && EndsInWater(1)) pace = 0;
        return new(Turn(way), pace * MathF.Max(0, MathF.Cos(off * Angles.ToRadians)));
    }

    float Turn(Vector3 way) => Math.Clamp(Angles.Between(Front, Angles.Heading(way)) / FullTurn, -1, 1);

    /// <summary>A shoulder caught on the corner between two houses, or something that no look ahead has found.</summary>
    void NoticeHold()
    {
        heldUp = inputs.move.Y > Moves && MainRigidbody!.Velocity.Level.Length() < Slow ? heldUp + Clock.StepLength : 0;
        goesAside -= Clock.StepLength;
        if (heldUp <= Patience) return;
        // In vain again: to the other side, and farther round.
        (clear, passesOn) = goesAside > 0 ? (clear % MostClear + LeastClear, -passesOn) : (LeastClear, passesOn);
        (heldUp, goesAside) = (0, Aside);
    }

    /// <summary>
    /// The free way that is nearest to where the player looks: along a house front, past a lamp, out of a corner. Where none is free, the one that goes on
    /// longest.
    /// </summary>
    Vector3 PastObstacles(Vector3 way)
    {
        const int finest = 15, most = 150;                  // degrees
        var (best, longest, bestSide) = (way, 0f, passesOn);
        for (int turn = goesAside > 0 ? clear : 0; turn <= most; turn += finest)
            foreach (int side in (ReadOnlySpan<int>)[passesOn, -passesOn])
            {
                var next = Vector3.Transform(way, Rotations.About(Vector3.UnitY, side * turn));
                float free = FreeLength(next);
                if (free > longest) (best, longest, bestSide) = (next, free, turn > 0 ? side : passesOn);
                if (free < LooksAhead) continue;
                passesOn = bestSide;
                return next;
            }
        passesOn = bestSide;
        return best;
    }

    float FreeLength(Vector3 way)
    {
        const float waist = 1.55f, girth = 1.05f;           // metres
        return World.Physics.Queries.Sweep(drivableMech.Transform.Position + Vector3.UnitY * waist, girth, way, LooksAhead, out var wall, Layers.Ground,
            drivableMech.MainRigidbody, withTriggers: false) && Bars(wall) ? wall.Distance : LooksAhead;
    }

    /// <summary>It tramples lamps, trees and benches: they are no reason to turn. But its feet don't get up on a bandstand, whose edge is below its waist.</summary>
    bool Bars(in Hit thing)
    {
        const float floor = 0.5f, step = 0.45f, before = 0.4f;          // the upward part of a normal, metres
        if (PseudoDynamicObject.StandingAt(thing.Collider) != null || PseudoDynamicObject.FallenAt(thing.Collider) != null) return false;
        if (thing.Normal.Y <= floor) return true;
        var away = thing.Normal.Level.Normalized;
        return World.Physics.Queries.Ray(thing.Point + away * before - Vector3.UnitY * step, -away, 2 * before, out var side, Layers.Ground,
            drivableMech.MainRigidbody, withTriggers: false) && side.Normal.Y <= floor;
    }

    /// <summary>It can't swim, and by night one doesn't see where a quay ends.</summary>
    public bool IsBeforeWater { get; private set; }

    /// <param name="way">-1: backwards.</param>
    bool EndsInWater(int way)
    {
        const float ahead = 3.5f, wades = 1.5f;         // metres
        return World.Physics.Queries.IsDeepAt(drivableMech.Transform.Position - drivableMech.Transform.Forward * (way * ahead), wades, drivableMech.MainRigidbody);
    }

    protected virtual void Footsteps()
    {
        if (timerForSpecialSound > 0)
        {
            timerForSpecialSound -= Clock.StepLength;
            return;
        }
        float length = inputs.move.Length(), ahead = MathF.Abs(inputs.move.Y), aside = MathF.Abs(inputs.move.X);
        float haste = ahead <= 0.45f && aside >= 0.75f ? 1.2f : length >= 1.25f ? 0.7f : 1;
        if (ahead > Moves || aside > Moves) Hum(FootStepsClip, NormalizeValue(length * haste, minMovePitch, maxMovePitch, 0, 1.2f));
        else if (animationController.IsActive) Hum(IdleClip, IdlePitch);
    }

    /// <summary>From its place in the old range to the same place in the new one.</summary>
    public static float NormalizeValue(float value, float minNewRange, float maxNewRange, float minOldRange, float maxOldRange)
        => (maxNewRange - minNewRange) * (value - minOldRange) / (maxOldRange - minOldRange) + minNewRange;

    void Hum(Sound? sound, float pitch)
    {
        if (EngineAudioSource is not { } motor) return;
        (motor.Sound, motor.Pitch) = (sound, pitch);
        if (!motor.IsPlaying) motor.Play(delay: pitch);
    }

    protected void Say(Sound? sound)
    {
        if (EngineAudioSource is not { } motor || sound == null) return;
        (motor.Sound, motor.Pitch) = (sound, 1);
        motor.Play();
        timerForSpecialSound = sound.Length;
    }
}
