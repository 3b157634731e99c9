/*
 * Draws a line in local space, whose z axis Late turns from the hand towards the target. A shot
 * first sets where the rope ends, then Begin builds the curve, stores the times and starts the
 * clock. From there Late moves the state on: increasing, straightening, then decreasing, or
 * dragDecreasing after a miss, which ends in disabled. The maker keeps the curve of the last shot,
 * so straightening relies on Begin having run.
 */
namespace RopeNamespace;

/// <summary>The hero's rope to look at: it spirals out of his hand, straightens, and stays taut or comes back.</summary>
public sealed class Rope : Component
{
    const float NearestTarget = 1;          // metres

    public Transform? HookPlaceholder;      // his hand
    /// <summary>
    /// Begin overwrites the first two with the times of each shot.
    /// </summary>
    public float increasingTime = 0.5f, straighteningTime = 0.5f, dragDecreasingTime = 0.1f;        // seconds

    readonly RopePointsMaker maker = new();
    Line line = null!;
    State state;
    double startTime;
    Transform? movingTarget;
    Vector3 staticTarget, offset;
    bool failShoot;

    /// <summary>
    /// Worked out anew at each reading, so the end follows a moving target. The offset lies along
    /// the world's axes and doesn't turn with the target.
    /// </summary>
    public Vector3 target => movingTarget != null ? movingTarget.Position + offset : staticTarget;
    public bool RopeEnabled => line.IsOn;

    protected override void Created()
    {
        line = Object.Get<Line>();
        // The maker's points run along z from zero, so turning this object turns the whole rope.
        line.IsLocal = true;
        Disable();
    }

    public void ShootTarget(Vector3 target, float incTime, float strTime)
    {
        movingTarget = null;
        Aim(target);
        // Aim has just moved this object into the hand, so the distance counts from there. At 1
        // metre or less no rope is begun.
        if (Vector3.Distance(Transform.Position, target) <= NearestTarget) return;
        (staticTarget, failShoot) = (target, false);
        Begin(incTime, strTime);
    }

    /// <summary>The wall that it holds to goes on.</summary>
    public void Shift(Vector3 way) => staticTarget += way;

    public void ShootMovingTarget(Transform target, Vector3 offset, float incTime, float strTime)
    {
        (movingTarget, this.offset, failShoot) = (target, offset, false);
        Begin(incTime, strTime);
    }

    /// <summary>
    /// Its own Transform serves as the moving target, so the missed end travels along with the
    /// hand.
    /// </summary>
    public void ShootFail(Vector3 direction, float maxDistance, float incTime, float strTime)
    {
        (movingTarget, offset, failShoot) = (Transform, direction * maxDistance, true);
        Begin(incTime, strTime);
    }

    /// <summary>It comes back into his hand.</summary>
    public void Decrease() => (state, startTime) = (State.dragDecreasing, Clock.GameTime);

    public void Disable()
    {
        state = State.disabled;
        line.IsOn = false;
    }

    public void SetRopeExpandProgress(float n) => line.Progress = n;

    void Begin(float incTime, float strTime)
    {
        // This reads the property, so a shot must have set its end before it calls Begin.
        Aim(target);
        (increasingTime, straighteningTime) = (incTime, strTime);
        line.Draw(maker.CreateCurve(Vector3.Distance(Transform.Position, target)));
        (startTime, state, line.IsOn) = (Clock.GameTime, State.increasing, true);
        SetRopeExpandProgress(0);
    }

    void Aim(Vector3 at)
    {
        if (HookPlaceholder != null) Transform.Position = HookPlaceholder.Position;
        Transform.Rotation = Rotations.Looking(at - Transform.Position) ?? Transform.Rotation;
    }

    protected override void Late()
    {
        if (DialogManager.IsSpeaking) Disable();        // time stands, and so would the rope beside whoever listens
        if (state == State.disabled) return;
        var end = target;
        Aim(end);
        float passed = (float)(Clock.GameTime - startTime);
        switch (state)
        {
            case State.increasing:
                SetRopeExpandProgress(Share(passed, increasingTime));
                if (passed >= increasingTime) state = State.straightening;
                break;
            case State.straightening:
                // The clock still runs from the shot, so the first phase is taken off: with 0.5
                // seconds for each, 0.75 gives 0.5, a spiral half as wide.
                float straightened = Share(passed - increasingTime, straighteningTime);
                line.Draw(maker.straighteningPoints(straightened));
                if (straightened >= 1) state = failShoot ? State.dragDecreasing : State.decreasing;
                break;
            case State.decreasing:
                // Taut now: two points, drawn again each time because the distance changes. This
                // lasts until Decrease, Disable or another shot.
                line.Draw(Vector3.Zero, new(0, 0, Vector3.Distance(Transform.Position, end)));
                break;
            case State.dragDecreasing:
                SetRopeExpandProgress(1 - Share(passed, dragDecreasingTime));
                if (passed >= dragDecreasingTime) Disable();
                break;
        }
    }

    /// <summary>
    /// A phase of no length counts as finished, which also avoids a division by zero.
    /// </summary>
    static float Share(float passed, float time) => time > 0 ? Math.Clamp(passed / time, 0, 1) : 1;
}
