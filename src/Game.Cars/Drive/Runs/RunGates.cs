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

    const float OnWay = 12, InItsLane = 8, AlongWay = 0.85f;    // metres beside it; cosine of the angle to it

    const float Beside = 60, Before = 8;                        // metres from the next gate within which one may have missed it, and from which one can still drive through it

    /// <summary>Past the next gate, and not through it.</summary>
    internal bool IsMissedFrom(Vector3 place)
        => checkpointCollider is { IsActive: true, Transform: var gate } && gate.ToLocal(place) is var seen && seen.Z > -Before && seen.Length() < Beside;

    const float Askew = 100;                                    // degrees by which he may have faced another way
    const float InAMoment = 22, Begins = 40;                    // metres; degrees by which it may turn up to there

    /// <summary>That leads through the gates. One that is round goes on beyond its end for as long as anybody looks ahead.</summary>
    internal IReadOnlyList<Vector3> Way
    {
        get;
        set
        {
            if (value.Count < 3 || Vector3.Distance(value[0], value[^1]) > Joins)
            {
                field = value;
                return;
            }
            List<Vector3> round = [.. value];
            float more = 0;
            for (int i = 1; i < value.Count && more < LooksAhead; i++)
            {
                more += Vector3.Distance(value[i - 1], value[i]);
                round.Add(value[i]);
            }
            field = round;
        }
    } = [];

    const float Joins = 1, LooksAhead = 250;                    // metres between its ends, and from there on

    /// <summary>Whether somebody who moves like this follows the course.</summary>
    internal bool IsFollowed(Vector3 place, Vector3 velocity)
    {
        for (int i = 1; i < Way.Count; i++)
        {
            var leg = new Leg(Way[i - 1], Way[i]);
            if (Vector3.Distance(leg.Nearest(place), place) < InItsLane && Vector3.Dot(leg.Way.Normalized, velocity.Normalized) > AlongWay) return true;
        }
        return false;
    }

    const float Along = 32, Stride = 2, Sees = 16;              // metres of the course: on which he may be put back, and that he has before him then
    const float Straight = 12, Bend = 30;                       // degrees by which it may turn there, and up to the next gate

    /// <summary>
    /// On the course, for somebody who has left it at that place: where it leads straight on, towards the next gate if that is near. In a corner he
    /// would look at the house into which he has just driven.
    /// </summary>
    internal (Vector3 Place, float Heading) BackOn(Vector3 mark, float facing, Func<Vector3, float, bool> isFree)
    {
        if (LegAt(mark, facing) is not int leg) return (mark, facing);
        (Vector3, float)? last = null;
        var place = new Leg(Way[leg - 1], Way[leg]).Nearest(mark);
        for (float along = 0; along < Along && !IsMissedFrom(place); along += Stride)
        {
            float ahead = Angles.Heading(Further(leg, place, Sees).Place - place), heading = HeadingThrough(place, ahead);
            if (isFree(place, heading))
            {
                last = (place, heading);
                if (MathF.Abs(Angles.Between(Angles.Heading(Way[leg] - Way[leg - 1]), ahead)) < Straight) break;
            }
            (leg, place) = Further(leg, place, Stride);
        }
        return last ?? (mark, facing);
    }

    /// <summary>Through the next gate, for somebody close before it: it may span the street, while the course keeps to its lane.</summary>
    float HeadingThrough(Vector3 place, float ahead)
        => checkpointCollider is { IsActive: true, Transform.Position: var gate } && Vector3.Distance(gate, place) is var away and < Beside
            && Angles.Heading(gate - place) is var way && (away < Sees || MathF.Abs(Angles.Between(ahead, way)) < Bend) ? way : ahead;

    /// <summary>Straight on behind its end, also from a place that lies there already.</summary>
    (int Leg, Vector3 Place) Further(int leg, Vector3 place, float metres)
    {
        for (; leg < Way.Count - 1 && Vector3.Distance(place, Way[leg]) is var left && left < metres; leg++) (metres, place) = (metres - left, Way[leg]);
        return (leg, place + (Way[leg] - (leg < Way.Count - 1 ? place : Way[leg - 1])).Normalized * metres);
    }

    /// <summary>
    /// Where it leads for somebody who sets out there, perhaps in a bend: he looks at where he will be in a moment. A corner that is still before him
    /// would turn him towards the houses in it.
    /// </summary>
    internal float HeadingFrom(Vector3 place, float facing)
    {
        if (LegAt(place, facing) is not int leg) return facing;
        float here = Angles.Heading(Way[leg] - Way[leg - 1]);
        while (leg < Way.Count - 1 && Vector3.Distance(Way[leg], place) < InAMoment && MathF.Abs(Angles.Between(here, Angles.Heading(Way[leg + 1] - Way[leg]))) < Begins) leg++;
        return Vector3.Distance(Way[leg], place) > Stride ? Angles.Heading(Way[leg] - place) : here;
    }

    const float Corner = 25, Sharp = 50;                        // metres in which it turns by so many degrees
    const float Begun = 0.3f;                                   // share of those with which one is in it

    /// <summary>The next sharp corner of the course: degrees by which it turns, to the right, and metres up to there.</summary>
    public (float Turn, float Away)? CornerAhead(Vector3 place, float facing, float sight)
    {
        if (LegAt(place, facing) is not int leg) return null;
        float away = Vector3.Distance(place, Way[leg]), finish = UpToFinish(place);
        sight = MathF.Min(sight, finish);
        // While he is in it, it is still this one that counts.
        if (Angles.Between(facing, HeadingBehind(leg, away, finish)) is var rest && MathF.Abs(rest) > Sharp) return (rest, UpToBend(leg, away, facing, rest));
        for (; leg < Way.Count - 1 && away < sight; leg++)
        {
            float turn = Angles.Between(Angles.Heading(Way[leg] - Way[leg - 1]), HeadingBehind(leg, 0, finish - away));
            if (MathF.Abs(turn) > Sharp) return (turn, UpToBend(leg, away, Angles.Heading(Way[leg] - Way[leg - 1]), turn));
            away += Vector3.Distance(Way[leg], Way[leg + 1]);
        }
        return null;
    }

    const float Chord = 16;                                     // metres: half of those over which a bend is measured

    /// <summary>The next bend of the course that is as sharp as that, one by its radius: to the right above 0, and metres up to there.</summary>
    public (float Bend, float Away)? BendAhead(Vector3 place, float facing, float sight, float sharp)
    {
        if (LegAt(place, facing) is not int leg) return null;
        (place, sight) = (new Leg(Way[leg - 1], Way[leg]).Nearest(place), MathF.Min(sight, UpToFinish(place) - Chord * 2));
        for (float away = 0; away < sight; away += Chord / 2)
        {
            var (on, middle) = Further(leg, place, Chord);
            float before = Angles.Heading(middle - place), behind = Angles.Heading(Further(on, middle, Chord).Place - middle);
            float bend = Angles.Between(before, behind) * Angles.ToRadians / Chord;
            if (MathF.Abs(bend) >= sharp) return (bend, away);
            (leg, place) = Further(leg, place, Chord / 2);
        }
        return null;
    }

    /// <summary>Behind the finish nobody has to turn.</summary>
    float UpToFinish(Vector3 place)
        => checkpointCollider is { IsActive: true } gate && currentCheckpointNumber == checkpoints.Count - 1 && currentLap >= Drive.eventProperties?.lap - 1
            ? Vector3.Distance(place, gate.Transform.Position) : float.PositiveInfinity;

    /// <summary>Metres up to where it really turns off: whoever turned at the first word met the house before the corner.</summary>
    /// <param name="leg">On which he is, or will be after so many metres.</param>
    float UpToBend(int leg, float away, float heading, float turn)
    {
        if (IsRound(leg)) return 0;
        for (; leg < Way.Count - 1 && !IsRound(leg + 1); leg++) away += Vector3.Distance(Way[leg], Way[leg + 1]);
        return away;

        bool IsRound(int leg) => Angles.Between(heading, Angles.Heading(Way[leg] - Way[leg - 1])) / turn > Begun;
    }

    /// <summary>Where the course leads as far on as a corner is long, some of which lies before this point of it. Not behind the finish.</summary>
    float HeadingBehind(int point, float before, float finish)
    {
        for (; before < MathF.Min(Corner, finish) && point < Way.Count - 1; point++) before += Vector3.Distance(Way[point], Way[point + 1]);
        return Angles.Heading(Way[point] - Way[point - 1]);
    }

    /// <summary>The number of its end.</summary>
    int? LegAt(Vector3 place, float facing)
    {
        (int? nearest, float least) = (null, OnWay);
        for (int i = 1; i < Way.Count; i++)
        {
            var leg = new Leg(Way[i - 1], Way[i]);
            float away = Vector3.Distance(leg.Nearest(place), place);
            if (away < least && MathF.Abs(Angles.Between(facing, Angles.Heading(leg.Way))) < Askew) (nearest, least) = (i, away);
        }
        return nearest;
    }

    static readonly Colour lastGate = new(1, 0, 0, 0.1f);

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
