namespace Game.Character;

/// <summary>
/// With a wall at his back there is no place behind the hero. Then the eye goes round him to where it sees him and what is before him: aside along
/// the wall, or above him. It turns no further from where the player looks than it must to keep him in the picture. The mode doesn't know: before the
/// next picture the camera has its own pose back.
/// </summary>
sealed class Overlook
{
    const float Good = 0.15f, Bad = 0.3f;               // what the usual place may cost: to come back, and to leave it
    const int Looks = 2;                                // in each picture, to notice walls
    const float Better = 0.25f;                         // by which another place has to be the better one
    const float Breadth = 66;                           // degrees that it sees at least
    const float Begins = 0.2f, Ends = 0.4f;             // seconds
    const float Leaves = 6;                             // metres per second; it comes near at once
    const float Goes = 0.12f, Swings = 220;             // seconds; degrees per second round him
    const float Turns = 160;                            // degrees per second by which the view follows him
    const float Waits = 12;                             // degrees that the view may be behind, or he would drop out of the picture
    const float Highest = 80, Fine = 8;                 // degrees
    const float Level = 8, Up = 30;                     // degrees: whoever looks up further sees what is there, not himself
    const float Carried = 5, Arrives = 1;               // metres in a picture: he hasn't gone there; seconds until all walls are there, too

    /// <summary>Degrees to the right round him from where he looks, and up.</summary>
    static readonly Vector2[] others =
    [
        new(0, 0), new(45, 0), new(-45, 0), new(70, 5), new(-70, 5), new(0, 40), new(90, 10), new(-90, 10), new(45, 35), new(-45, 35), new(0, 65),
        new(115, 15), new(-115, 15),
    ];

    static readonly Vector2[] beside = [new(Fine, 0), new(-Fine, 0), new(0, Fine), new(0, -Fine)];

    readonly SoftWay softly = new();
    Vector2 goal;                                       // degrees: the heading and the height of the way from his head to where it wants to be
    Vector3 way;                                        // from his head, so far
    Vector2 turned;                                     // degrees that the view has turned down and to the right
    float behind;                                       // degrees that it still has to turn
    float share, reach, watching, sinceCarried;
    int look, turn;                                     // how often it has looked before itself, and about
    int filled;                                         // a bit for each part of the picture that a wall fills
    float cost;                                         // of the goal, when it was last looked at
    Vector3 last;                                       // where his head was
    (Vector3 Position, Quaternion Rotation) own, raised;

    /// <summary>What shakes the picture stays. Whoever else has turned the camera meanwhile is right.</summary>
    public void Undo(Transform eye)
    {
        const float shake = 10;             // degrees
        var (place, turn) = (eye.Position - raised.Position, eye.Rotation * Quaternion.Conjugate(raised.Rotation));
        if (raised != own && Rotations.Between(eye.Rotation, raised.Rotation) < shake) eye.Place(own.Position + place, turn * own.Rotation);
        raised = own;
    }

    /// <summary>Where the player looks.</summary>
    public Quaternion LookOf(Transform eye) => raised == own ? eye.Rotation : own.Rotation;

    /// <summary>From now on he looks where the view has turned to.</summary>
    public void Keep()
    {
        if (raised == own) return;
        own.Rotation = Rotations.About(Vector3.UnitY, turned.Y) * own.Rotation;
        turned.Y = 0;
    }

    /// <summary>Where he aims who looks that way. That the eye was taken elsewhere isn't his fault.</summary>
    public (Vector3 From, Vector3 Way) Aim((Vector3 From, Vector3 Way) ray) => raised == own ? ray
        : (own.Position, Vector3.Transform(ray.Way, own.Rotation * Quaternion.Conjugate(raised.Rotation)));

    /// <param name="distance">Metres from the head at which it would stand if there were no walls.</param>
    /// <param name="fights">What is before him matters more than he does.</param>
    public void Look(Camera camera, in Figure whom, float distance, bool isWanted, bool fights, CameraCollision walls)
    {
        var eye = camera.Transform;
        own = raised = (eye.Position, eye.Rotation);
        float time = camera.Clock.FrameTime;
        (sinceCarried, last) = (Vector3.Distance(last, whom.Head) > Carried ? 0 : sinceCarried + time, whom.Head);

        var head = walls.FreePoint(whom.Head);
        var place = new Vantage(camera, whom, head, distance, walls);
        var usual = place.From(eye.Position);
        for (int i = 0; i < Looks; i++)
        {
            int part = look++ % Vantage.Parts;
            filled = filled & ~(1 << part) | (place.IsFilled(usual, part) ? 1 << part : 0);
        }
        bool lacksRoom = isWanted && place.Cost(usual, BitOperations.PopCount((uint)filled)) > (share > 0 ? Good : Bad);
        if (sinceCarried == 0) share = 0;
        bool isNew = share == 0 && sinceCarried < Arrives;
        if (share == 0)
            (way, goal, turned, reach) = (-eye.Forward, AnglesOf(-eye.Forward), default, Vector3.Distance(eye.Position, head));
        share = lacksRoom ? MathF.Min(1, share + time / Begins) : MathF.Max(0, share - time / Ends);
        if (share == 0) return;

        if (lacksRoom) Choose(place);
        if (isNew) Settle(place, distance);
        else Go(place, WayTo(goal), time);
        var there = place.On(way);
        reach = MathF.Min(reach + Leaves * time * MathF.Max(1, whom.Half.Z), Vector3.Distance(there, head));
        eye.Position = walls.KeepOutside(head, Vector3.Lerp(eye.Position, head + way * reach, Soft(share)));
        camera.FieldOfView = float.Lerp(camera.FieldOfView, MathF.Max(camera.FieldOfView, Breadth), Soft(share));
        watching = Math.Clamp(watching + (fights ? time : -time) / Begins, 0, 1);
        LookAtHim(eye, place, isNew ? float.PositiveInfinity : Turns * time);
        raised = (eye.Position, eye.Rotation);
    }

    /// <summary>Wherever the eye has to be now, it is seen to go there.</summary>
    public void GoSoftly(Transform eye, CameraCollision walls)
    {
        eye.Position = softly.Follow(eye.Position, own.Rotation, walls);
        raised = (eye.Position, eye.Rotation);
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
        if (other.Y > Highest || place.RoughCostOf(to, most) >= most) return;
        float price = place.CostOf(to, most);
        if (price < most) (goal, cost) = (other, price);
    }

    /// <summary>Whoever wakes up elsewhere sees himself at once.</summary>
    void Settle(in Vantage place, float distance)
    {
        for (int i = 0; i < others.Length; i++) Choose(place);
        (way, share, reach) = (WayTo(goal), 1, distance);
    }

    /// <summary>From one side to the other, and out of a corner, the way leads over his head: behind him is the wall.</summary>
    void Go(in Vantage place, Vector3 to, float time)
    {
        const float opposite = 0.3f, over = 3, there = 0.95f;           // the first and the last are cosines
        float near = Vector3.Dot(way, to), lift = MathF.Max(0, opposite - near) * over;
        if (near < there && reach < Figure.Tight && place.IsOpenAbove) lift = MathF.Max(lift, (1 - reach / Figure.Tight) * over);
        to = (to + Vector3.UnitY * lift).Normalized;
        float angle = Angles.Between(way, to), patience = Math.Clamp(1.2f - behind / Waits, 0.2f, 1);
        if (angle == 0) return;
        float part = MathF.Min(1, MathF.Min(Swings / angle, 1 / Goes) * patience * time);
        way = Vector3.Transform(way, Quaternion.Slerp(Quaternion.Identity, Rotations.FromTo(way, to), part)).Normalized;
    }

    void LookAtHim(Transform eye, in Vantage place, float most)
    {
        float up = MathF.Asin(Math.Clamp(eye.Forward.Y, -1, 1)) * Angles.ToDegrees;
        float part = Soft(share) * (1 - watching) * (1 - Math.Clamp((up - Level) / (Up - Level), 0, 1));
        var rest = place.Turn(eye.Position) * part - turned;
        behind = rest.Length();
        turned += behind > most ? rest / behind * most : rest;
        eye.Rotation = Rotations.About(Vector3.UnitY, turned.Y) * Rotations.About(eye.Right, turned.X) * eye.Rotation;
    }

    static Vector2 AnglesOf(Vector3 way) => new(Angles.Heading(way), MathF.Asin(Math.Clamp(way.Y, -1, 1)) * Angles.ToDegrees);
    static Vector3 WayTo(Vector2 angles) => Vector3.Transform(Vector3.UnitZ, Rotations.FromAngles(new(-angles.Y, angles.X, 0)));

    static float Soft(float share) => share * share * (3 - 2 * share);
}
