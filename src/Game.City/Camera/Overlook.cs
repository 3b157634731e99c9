namespace Game.Character;

/// <summary>
/// With a wall at his back there is no place behind the hero. Then the eye goes round him to where it sees him and what is before him: aside along
/// the wall, or above him. It turns no further from where the player looks than it must to keep him in the picture. The mode doesn't know: before the
/// next picture the camera has its own pose back.
/// </summary>
sealed class Overlook
{
    const float Good = 0.15f, Bad = 0.3f;               // what the usual place may cost: to come back, and to leave it
    const int Ticks = 60, MostTicks = 4, Looks = 2;     // a second, whatever the display's rate; in a picture; and in a tick, to notice walls
    const float Better = 0.1f;                        // by which another place has to be the better one
    const float Breadth = 66;                           // degrees that it sees at least
    const float Begins = 0.06f, Ends = 0.15f;           // seconds until it has nearly gone there, or come back
    const float Leaves = 6;                             // metres per second; it comes near at once
    const float Goes = 0.12f, Swings = 220;             // seconds; degrees per second round him
    const float Turns = 160, Hastens = 2000;            // degrees per second by which the view follows him, and by which that grows in a second
    const float Calms = 20;                             // share of the rest that it turns in a second at most
    const float Waits = 12;                             // degrees that the view may be behind, or he would drop out of the picture
    const float Highest = 80, Fine = 8;                 // degrees
    const float Inside = 0.8f;                          // of the way to the picture's side: nobody likes to see himself in its corner
    const float Nothing = 0.002f;                       // of the way: it has come back
    const float Arrives = 1;                            // seconds until all walls are there, too

    /// <summary>Degrees to the right round him from where he looks, and up.</summary>
    static readonly Vector2[] others =
    [
        new(0, 0), new(45, 0), new(-45, 0), new(70, 5), new(-70, 5), new(0, 40), new(90, 10), new(-90, 10), new(45, 35), new(-45, 35), new(0, 65),
        new(115, 15), new(-115, 15),
    ];

    static readonly Vector2[] beside = [new(Fine, 0), new(-Fine, 0), new(0, Fine), new(0, -Fine)];

    Vector2 goal;                                       // degrees: the heading and the height of the way from his head to where it wants to be
    Vector3 way;                                        // from his head, so far
    bool swims;                                         // so he can't look up that far
    float lowest;                                       // degrees
    float behind;                                       // degrees that it still has to turn
    float shareSpeed, turnSpeed, reach, watching, sinceCarried;
    long ticks;
    int look, turn;                                     // how often it has looked before itself, and about
    int filled;                                         // a bit for each part of the picture that a wall fills
    float cost;                                         // of the goal, when it was last looked at

    /// <summary>How far it has gone from the usual place to that, from 0 to 1.</summary>
    public float Share { get; private set; }

    /// <param name="distance">Metres from the head at which it would stand if there were no walls.</param>
    /// <param name="watches">What is before him matters more than he does.</param>
    /// <param name="swims">With his head above the water: nobody wants to see him from below.</param>
    /// <param name="lower">Metres below his head from which it looks: close above that is a ceiling.</param>
    public void Look(Camera camera, in Figure whom, float distance, bool isWanted, bool watches, bool swims, LastPicture last, CameraCollision walls, float lower)
    {
        var eye = camera.Transform;
        float time = camera.Clock.FrameTime;
        (this.swims, lowest) = (swims, swims ? 0 : -Highest);
        sinceCarried = last.IsCut ? 0 : sinceCarried + time;
        int due = Tick(camera.Clock);

        var head = walls.FreePoint(whom.Head - Vector3.UnitY * lower);
        var place = new Vantage(camera, whom, head, distance, walls);
        var usual = place.From(eye.Position);
        for (int i = 0; i < due * Looks; i++)
        {
            int part = look++ % Vantage.Parts;
            filled = filled & ~(1 << part) | (place.IsFilled(usual, part) ? 1 << part : 0);
        }
        bool lacksRoom = isWanted && place.Cost(usual, BitOperations.PopCount((uint)filled)) > (Share > 0 ? Good : Bad);
        if (sinceCarried == 0) Share = shareSpeed = 0;
        bool isNew = Share == 0 && sinceCarried < Arrives;
        var turned = Share == 0 ? default : last.Aside - last.LookedAfter;
        if (Share == 0)
            (way, goal, reach) = (-eye.Forward, AnglesOf(-eye.Forward), Vector3.Distance(eye.Position, head));
        Share = Damp.Towards(Share, lacksRoom ? 1 : 0, ref shareSpeed, lacksRoom ? Begins : Ends, time);
        if (!lacksRoom && Share < Nothing) Share = shareSpeed = turnSpeed = 0;
        if (Share == 0) return;
        goal.Y = MathF.Max(goal.Y, lowest);

        for (int i = 0; lacksRoom && i < due; i++) Choose(place);
        if (isNew) Settle(place, distance);
        else Go(place, WayTo(goal), time);
        var there = place.On(way);
        reach = MathF.Min(reach + Leaves * time * MathF.Max(1, whom.Half.Z), Vector3.Distance(there, head));
        eye.Position = walls.KeepOutside(head, Vector3.Lerp(eye.Position, head + way * reach, Share));
        camera.FieldOfView = float.Lerp(camera.FieldOfView, MathF.Max(camera.FieldOfView, Breadth), Share);
        watching = Math.Clamp(watching + (watches ? time : -time) / Begins, 0, 1);
        LookAtHim(eye, place, turned, time, atOnce: isNew);
    }

    /// <summary>How many are due since the last picture.</summary>
    int Tick(Clock clock)
    {
        long before = ticks;
        ticks = (long)Math.Round(clock.GameTime * Ticks);
        return (int)Math.Clamp(ticks - before, 0, MostTicks);
    }

    /// <summary>Feels its way to the best place near the last one, and looks at one other in each picture.</summary>
    void Choose(in Vantage place)
    {
        cost = place.CostOf(WayTo(goal));
        Try(place, goal + beside[turn % beside.Length], 0);
        Try(place, AnglesOf(-place.Ahead) + others[turn++ % others.Length], Better);
    }

    /// <summary>Awnings and eaves take long to find, so only a place that seems to be better is looked at closely.</summary>
    void Try(in Vantage place, Vector2 other, float better)
    {
        var (to, most) = (WayTo(other), cost - better);
        if (other.Y > Highest || other.Y < lowest || place.RoughCostOf(to, most) >= most) return;
        float price = place.CostOf(to, most);
        if (price < most) (goal, cost) = (other, price);
    }

    /// <summary>Whoever wakes up elsewhere sees himself at once.</summary>
    void Settle(in Vantage place, float distance)
    {
        for (int i = 0; i < others.Length; i++) Choose(place);
        (way, Share, reach) = (WayTo(goal), 1, distance);
    }

    /// <summary>From one side to the other, and out of a corner, the way leads over his head: behind him is the wall.</summary>
    void Go(in Vantage place, Vector3 to, float time)
    {
        const float opposite = 0.3f, over = 3, there = 0.95f, tight = 1.6f;         // the first and the third are cosines
        float near = Vector3.Dot(way, to), lift = MathF.Max(0, opposite - near) * over;
        if (near < there && reach < place.Tight && place.IsOpenAbove) lift = MathF.Max(lift, (1 - reach / place.Tight) * over);
        // Below a pier or a ceiling the way leads round him, or it would go through his head.
        var past = Vector3.UnitY;
        if (lift > 0 && place.IsLow && Vector3.Cross(Vector3.UnitY, way) is var side) past = Vector3.Dot(side, place.Ahead) > 0 ? -side : side;
        to = (to + past * lift).Normalized;
        // Below an awning his hair would fill the picture for seconds.
        bool isTight = reach < place.Tight * tight;
        float angle = Angles.Between(way, to), patience = isTight ? 1 : Math.Clamp(1.2f - behind / Waits, 0.45f, 1);
        if (angle == 0) return;
        float part = MathF.Min(1, MathF.Min(Swings / angle, 1 / Goes) * patience * time);
        way = Vector3.Transform(way, Quaternion.Slerp(Quaternion.Identity, Rotations.FromTo(way, to), part)).Normalized;
    }

    /// <param name="turned">Degrees down and to the right from where the player looks, so far.</param>
    void LookAtHim(Transform eye, in Vantage place, Vector2 turned, float time, bool atOnce)
    {
        float up = MathF.Asin(Math.Clamp(eye.Forward.Y, -1, 1)) * Angles.ToDegrees;
        float part = Share * (1 - watching) * (swims ? 1 : Framing.MindsHimself(eye.Forward));
        // Whoever looks from his wall to where he leaps, or takes aim, minds his goal, not his place in the picture.
        float inside = CameraManager.Instance.LooksPastHimself ? 1 : Inside;
        var rest = Round(place.Turn(eye.Position, eye.Rotation, inside) * part - turned);
        behind = rest.Length();
        turnSpeed = MathF.Min(turnSpeed + Hastens * time, MathF.Min(Turns, behind * Calms));
        float most = atOnce ? float.PositiveInfinity : turnSpeed * time;
        rest = AtMost(rest, most);
        // The way there may lead past him: then the view goes on looking at him.
        rest = AtMost(rest + place.Turn(eye.Position, Framing.Turned(eye.Rotation, turned + rest), inside) * part, most);
        turned += rest;
        turned.X = Math.Clamp(turned.X, up - Highest, up + Highest);
        eye.Rotation = Framing.Turned(eye.Rotation, turned);
    }

    static Vector2 Round(Vector2 turn) => turn with { Y = Angles.Between(0, turn.Y) };
    static Vector2 AtMost(Vector2 way, float most) => way.Length() > most ? Vector2.Normalize(way) * most : way;

    static Vector2 AnglesOf(Vector3 way) => new(Angles.Heading(way), MathF.Asin(Math.Clamp(way.Y, -1, 1)) * Angles.ToDegrees);
    static Vector3 WayTo(Vector2 angles) => Vector3.Transform(Vector3.UnitZ, Rotations.FromAngles(new(-angles.Y, angles.X, 0)));
}
