using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>One gate is there at a time; whoever drives through it finds it again further on.</summary>
public sealed class RunGates : DrivePart
{
    public SceneObject? checkpointCollider;
    public CheckpointRotator? cr;
    public IReadOnlyList<SceneObject> checkpoints = [];
    public int currentCheckpointNumber;
    public Transform? lastCheckpointPosition;                   // where a fall or a bath ends; the start before the first gate
    public int currentLap;

    /// <summary>In all laps together.</summary>
    public int Passed => currentLap * checkpoints.Count + currentCheckpointNumber;

    internal Transform? LastPassed => Drive.Run.IsInEvent && lastCheckpointPosition is { Object.IsAlive: true } gate ? gate : null;

    const float Beside = 60, Before = 8;                        // metres from the next gate within which one may have missed it, and from which one can still drive through it
    const float Along = 32, Stride = 2, Sees = 16;              // metres of the course: on which he may be put back, and that he has before him then
    const float Straight = 12, Bend = 30;                       // degrees by which it may turn there, and up to the next gate
    const float RunUp = 12, Round = 1.5f;                       // metres of it that he drives once more; its length in those that he has driven straight on

    static readonly Colour lastGate = new(1, 0, 0, 0.1f);

    /// <summary>That leads through the gates.</summary>
    internal CourseLine Line { get; private set; } = new([]);

    internal void Take(CheckPointKeeper course) => (checkpoints, Line) = (course.checkpoints, new(course.way));

    // ---- for whoever drives --------------------------------------------------------------------------------------------

    /// <summary>Past the next gate, and not through it.</summary>
    internal bool IsMissedFrom(Vector3 place)
        => checkpointCollider is { IsActive: true, Transform: var gate } && gate.ToLocal(place) is var seen && seen.Z > -Before && seen.Length() < Beside;

    /// <summary>
    /// On the course, for somebody who has left it at that place: where it leads straight on, towards the next gate if that is near. In a corner he
    /// would look at the house into which he has just driven.
    /// </summary>
    internal (Vector3 Place, float Heading) BackOn(Vector3 mark, float facing, Func<Vector3, float, bool> isFree)
    {
        if (Line.Near(mark, facing) is not { } left) return (mark, facing);
        var spot = Reached(left);
        (Vector3, float)? last = null;
        for (float along = 0; along < Along && !IsMissedFrom(spot.Place); along += Stride)
        {
            float ahead = Angles.Heading(Line.Further(spot, Sees).Place - spot.Place), heading = HeadingThrough(spot.Place, ahead);
            if (isFree(spot.Place, heading))
            {
                last = (spot.Place, heading);
                if (MathF.Abs(Angles.Between(Line.HeadingOf(spot.Leg), ahead)) < Straight) break;
            }
            spot = Line.Further(spot, Stride);
        }
        return last ?? (mark, facing);
    }

    /// <summary>Whoever has cut a corner, over a quay, say, and met something behind it doesn't drive that corner again.</summary>
    CourseLine.Spot Reached(CourseLine.Spot left)
    {
        float most = Vector3.Distance(left.Place, Car.Position) * Round, reached = 0, least = float.PositiveInfinity;
        var spot = left;
        for (float along = 0; along < most && !IsMissedFrom(spot.Place); along += Stride)
        {
            float away = Vector3.Distance(spot.Place, Car.Position);
            if (away < least) (least, reached) = (away, along);
            spot = Line.Further(spot, Stride);
        }
        return Line.Further(left, MathF.Max(0, reached - RunUp));
    }

    /// <summary>
    /// Through the next gate, for somebody close before it: it may span the street, while the course keeps to its lane. The farther off it is, the
    /// less it may lie aside, or a bend lies in between, and he would look at the slope in it.
    /// </summary>
    float HeadingThrough(Vector3 place, float ahead)
        => checkpointCollider is { IsActive: true, Transform.Position: var gate } && Vector3.Distance(gate, place) is var away and < Beside
            && Angles.Heading(gate - place) is var way && (away < Sees || MathF.Abs(Angles.Between(ahead, way)) * away < Bend * Sees) ? way : ahead;

    /// <summary>The next sharp corner of the course: degrees by which it turns, to the right, and metres up to there.</summary>
    public (float Turn, float Away)? CornerAhead(Vector3 place, float facing, float sight) => Line.CornerAhead(place, facing, sight, UpToFinish(place));

    /// <summary>The next bend of the course that is as sharp as that, one by its radius: to the right above 0, and metres up to there.</summary>
    public (float Bend, float Away)? BendAhead(Vector3 place, float facing, float sight, float sharp) => Line.BendAhead(place, facing, sight, UpToFinish(place), sharp);

    /// <summary>Behind the finish nobody has to turn.</summary>
    float UpToFinish(Vector3 place)
        => checkpointCollider is { IsActive: true } gate && currentCheckpointNumber == checkpoints.Count - 1 && currentLap >= Drive.eventProperties?.lap - 1
            ? Vector3.Distance(place, gate.Transform.Position) : float.PositiveInfinity;

    // ---- from one to the next ------------------------------------------------------------------------------------------

    internal void PlaceFirstGate(string template, Colour colour)
    {
        if (!checkpointCollider.IsAlive) checkpointCollider = World.Instantiate(World.Assets.Get<Template>(template));
        checkpointCollider.IsOn = true;
        cr = checkpointCollider.FindBelow<CheckpointRotator>()!;
        Drive.Run.discipline!.GatesInAll!.Write($"{checkpoints.Count}");
        PaintGate(colour);
        GoToGate(0);
    }

    void GoToGate(int number)
    {
        currentCheckpointNumber = number;
        var gate = checkpoints[number].Transform;
        checkpointCollider!.Transform.Place(gate.Position, gate.Rotation);
        Drive.Run.discipline!.GatesPassed!.Write($"{number}");
    }

    internal void PaintGate(Colour colour) => cr!.mainSprite.Colour = colour;

    public void MoveCheckpointCollider()
    {
        if (!Drive.Run.IsEventRunning || checkpoints.Count == 0) return;
        int passed = currentCheckpointNumber, last = checkpoints.Count - 1;
        lastCheckpointPosition = checkpoints[passed].Transform;
        cr!.panelObject.Transform.LocalScale = new(1.4f);
        cr.panelObject.Transform.ScaleTo(Vector3.One, 0.4f).Ease = Ease.OutBack;
        if (passed == last - 1) PaintGate(lastGate);
        if (passed < last) GoToGate(passed + 1);
        else if (Drive.Run.discipline!.Finish()) checkpointCollider!.IsOn = false;
        else GoToGate(0);
    }
}
