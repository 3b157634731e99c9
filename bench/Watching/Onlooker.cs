using Game.Character;
using Game.Character.CharacterController;

namespace RooftopRedline.Bench;

/// <summary>
/// Judges each picture. It is bad if less than half of whom one plays is seen, if a third of it is full of something less than half as far away, or if a
/// tenth of it shows what is behind the walls of a closed hall.
/// The eye turns and moves by itself as far as neither the player nor whom one plays does. It looks aside where the player doesn't see what he turns to.
/// Whoever aims may look past himself, but never through a wall: such pictures only count as unseen. In open ones a house gives way.
/// </summary>
sealed class Onlooker
{
    public const int PicturesPerSecond = 60;

    const int Turn = 8;                     // seconds
    const int Columns = 12, Rows = 8;
    const float Aside = 40;                 // degrees from where the player looks
    const float Leap = 3, Jump = 0.15f;     // degrees and metres that are worth telling
    const float Slow = 0.3f;                // degrees in a picture by which a view seems to turn
    const float Carried = 2;                // metres that he is moved by in a picture
    const int Telling = 6;                  // pictures in which one doesn't see him, until it is worth a photograph
    const int Arriving = 5;                 // pictures after that
    const float Slim = 0.96f;               // metres
    const float Person = 1.6f;              // metres to a person's head, as the camera has it
    const float Faded = 0.7f;               // opacity through which one sees him well
    const float Breached = 3;               // metres ahead in which a wall that he has at his back isn't drawn

    static readonly Vector3[] hero = [new(0, 1.65f, 0), new(0.2f, 1.4f, 0), new(-0.2f, 1.4f, 0), new(0, 1.1f, 0), new(0, 0.8f, 0), new(0, 0.4f, 0)];

    readonly PlaySession play;
    readonly Action<string>? tell;
    readonly string? album;                 // a folder for pictures of where he is long unseen
    readonly Stopwatches watches;
    readonly Hit[] hits = new Hit[8];
    readonly Collider[] around = new Collider[8];
    readonly List<(StillPiece Piece, StillBall Ball)> furniture = [];
    int arrives, all, hidden, full, outside, unseen, open, aside, turning, blind, longest;
    float widest, farthest;
    string cause = "";                      // what is in the way, or nothing if he is beside the picture
    (Quaternion Rotation, Quaternion Look, Vector3 Place)? before;
    Vector3 place;                          // of whom one plays
    bool isInHole;                          // he is only seen through one in a wall
    bool isInHall;
    Vector3? way;                           // of the eye, from the last picture but one to the last

    public Onlooker(PlaySession play, Action<string>? tell, string? album = null)
        => (this.play, this.tell, this.album, watches) = (play, tell, album, new(play.World));

    /// <summary>Some are taller.</summary>
    static Vector3[] Hero => CameraCollision.Instance!.GetHeadOffset() / Person is > 1.01f and var taller ? [.. hero.Select(point => point * taller)] : hero;

    public const string Heads = "  bad   hidden   filled  outside   unseen     open    aside  turning  longest    turn    jump    cost";

    public override string ToString()
        => $"{Share(hidden + full + outside),5:0.0} %{Share(hidden),7:0.0} %{Share(full),7:0.0} %{Share(outside),7:0.0} %{Share(unseen),7:0.0} %{Share(open),7:0.0} %{Share(aside),7:0.0} %{Share(turning),7:0.0} %{(float)longest / PicturesPerSecond,7:0.0} s"
            + $"{widest,6:0.0} °{farthest * 100,5:0} cm{watches.Cost,5:0} us";

    static Camera Eye => CameraManager.Instance.CorvaneCamera!;

    public static Vector3[] PointsOf(Vector3 size) =>
    [
        .. from x in (float[])[-0.35f, 0.35f] from y in (float[])[0.2f, 0.9f] from z in (float[])[-0.35f, 0, 0.35f] select size * new Vector3(x, y, z),
    ];

    float Share(int pictures) => pictures * 100f / Math.Max(all, 1);

    /// <summary>What he gets into or out of may fill a picture.</summary>
    public Body? Entered { private get; set; }

    public void Tell(string what) => tell?.Invoke(what);

    /// <summary>Turns the view once round.</summary>
    public void LookRound(Transform whom, Vector3[]? points = null)
    {
        Begin();
        float last = Angles.Heading(CameraManager.Instance.Ahead), turned = 0, speed = 2;
        for (int picture = 0; turned < 360 && picture < 3 * Turn * PicturesPerSecond; picture++)
        {
            play.World.Input.ReportMouse(default, new(speed, 0));
            play.Advance(1f / PicturesPerSecond);
            float heading = Angles.Heading(CameraManager.Instance.Ahead), way = Angles.Between(last, heading);
            (turned, last) = (turned + way, heading);
            speed = Math.Clamp(speed * (way > 0.02f ? MathF.Min(1.05f, 360f / Turn / PicturesPerSecond / way) : 1.05f), 0.2f, 30);
            Judge(whom, points ?? Hero, isTurned: true);
        }
    }

    /// <summary>While he moves.</summary>
    /// <param name="goOn">Steers in each picture; false ends it.</param>
    /// <param name="isTurned">The view, by the player.</param>
    public void Follow(float atMost, Func<bool> goOn, Transform? whom = null, Vector3[]? points = null, bool isTurned = false)
    {
        Begin();
        for (int picture = 0; picture < atMost * PicturesPerSecond && goOn(); picture++)
        {
            play.Advance(1f / PicturesPerSecond);
            Judge(whom ?? PlayerManager.Instance.Player.Transform, points ?? Hero, isTurned);
        }
    }

    void Begin() => (before, way, blind, isInHall) = (null, null, 0, play.World.Find<ArenaWalls>() != null);

    /// <summary>One picture of a fight in which somebody else steers.</summary>
    public void SeeHero() => Judge(PlayerManager.Instance.Player.Transform, Hero, isTurned: true);

    void Judge(Transform whom, Vector3[] points, bool isTurned)
    {
        watches.Read();
        if (GameplayUtils.OnPause)          // somebody talks to him, and is looked at
        {
            Begin();
            return;
        }
        if (FindFallen(whom) is { Hips.Transform: var hips } fallen) (whom, points) = (hips, [.. fallen.Bones.ToArray().Select(bone => hips.ToLocal(bone.Transform.Position))]);
        if (Vector3.Distance(whom.Position, place) > Carried) arrives = Arriving;
        if (arrives-- > 0) (before, way) = (null, null);
        place = whom.Position;
        FindFurniture();
        Feel(isTurned);
        all++;
        (cause, isInHole) = ("", false);
        bool isUnseen = IsHidden(whom, points, alsoBeside: true), isHidden = isUnseen && IsHidden(whom, points, !LooksPastHimself), isFull = !isHidden && IsFull(whom, points);
        if (isUnseen) unseen++;
        if (Eye.Opened.Count > 0) open++;
        if (isHidden) hidden++;
        bool isOutside = isInHall && !isHidden && !isFull && SeesOutside();
        if (isFull) full++;
        if (isOutside) outside++;
        blind = isHidden || isFull || isOutside ? blind + 1 : 0;
        longest = Math.Max(longest, blind);
        if (blind == Telling && album != null) play.Capture(Path.Combine(album, $"{play.Clock.GameTime:000.00}.png"));
        if (blind > 0)
            Tell($"{play.Clock.GameTime,7:0.00} s, {whom.Position:0.0} to {Angles.Heading(CameraManager.Instance.Ahead):0}: "
                + $"eye at {whom.ToLocal(Eye.Transform.Position):0.0} {(isFull ? "before" : isOutside ? "behind" : "hidden by")} {cause}");
    }

    /// <summary>Whoever was thrown down tumbles on as another body; his own stays where that began.</summary>
    static Ragdoll? FindFallen(Transform whom) => PlayerManager.Instance.Player is var hero && whom == hero.Transform ? hero.CurrentRagdoll?.Find<Ragdoll>() : null;

    static bool LooksPastHimself => InputManager.Instance.GetInput(InputType.Aim, false) || InputManager.Instance.GetInput(InputType.Fire, false);

    /// <summary>How far the eye has turned since the last picture, and how much further it has gone than in that.</summary>
    void Feel(bool isTurned)
    {
        var (eye, look) = (Eye.Transform, CameraManager.Instance.Look);
        if (Rotations.Between(look, eye.Rotation) > Aside) aside++;
        if (before is { } last)
        {
            var asked = isTurned ? look * Quaternion.Conjugate(last.Look) : Quaternion.Identity;
            var moved = eye.Position - last.Place;
            float turn = Rotations.Between(asked * last.Rotation, eye.Rotation), jump = way is { } usual ? Vector3.Distance(moved, usual) : 0;
            // Whoever throws his line from a view that has turned aside looks there from then on: what he sees stays.
            if (Rotations.Between(last.Look, look) > Leap) turn = MathF.Min(turn, Rotations.Between(last.Rotation, eye.Rotation));
            if (turn > Slow) turning++;
            if (turn > Leap || jump > Jump) Tell($"{play.Clock.GameTime,7:0.00} s, to {Angles.Heading(CameraManager.Instance.Ahead):0}: turns by {turn:0.0} degrees, jumps by {jump:0.00} m");
            (widest, farthest, way) = (MathF.Max(widest, turn), MathF.Max(farthest, jump), moved);
        }
        before = (eye.Rotation, look, eye.Position);
    }

    /// <param name="alsoBeside">The picture.</param>
    bool IsHidden(Transform whom, Vector3[] points, bool alsoBeside)
    {
        var from = Eye.Transform.Position;
        var own = whom.Object.FindAbove<Body>();
        int seen = 0;
        foreach (var point in points)
        {
            var place = whom.ToWorld(point);
            if (Eye.ToPicture(place) is not { X: > 0 and < 1, Y: > 0 and < 1, Z: > 0.5f } && alsoBeside) continue;
            if (Meets(from, place - from, Vector3.Distance(from, place), own, whom)) continue;
            float share = play.World.Graphics.FreeShare(place, from, sunk: 0.3f);
            var wall = Vector3.Lerp(place, from, share);
            if (share == 1 || IsOpen(wall, whom) || FindHouse(place, from) is var (name, house) && IsOpen(house, wall, whom)) seen++;
            else cause = name;
        }
        return seen * 2 < points.Length;
    }

    /// <summary>What one sees first on a way. Porches and signs belong to houses, too.</summary>
    (string Name, int House) FindHouse(Vector3 from, Vector3 to)
    {
        const float near = 12;              // metres
        var touch = new MeshTouch(from, to);
        var (first, found) = (1f, ("something drawn", 0));
        foreach (var block in play.World.Graphics.Still.Near(to, near))
            foreach (ref readonly var ball in block.HousesAlong(from, to))
            {
                ref readonly var piece = ref block.Pieces[ball.Piece];
                touch.Feel(piece.Mesh, piece.Place);
                if (touch.Share < first) (first, found) = (touch.Share, (piece.Mesh.Name, piece.House));
            }
        return found;
    }

    bool IsFull(Transform whom, Vector3[] points)
    {
        const float half = 0.5f, beforeHim = 0.9f;          // shares of the way to him
        if (IsInVehicle()) return true;
        float near = Vector3.Distance(Eye.Transform.Position, whom.ToWorld(points.Aggregate(Vector3.Add) / points.Length)) * (isInHole ? beforeHim : half);
        int full = 0;
        for (int x = 0; x < Columns; x++)
            for (int y = 0; y < Rows; y++)
            {
                var (start, way) = Eye.Ray(new((x + 0.5f) / Columns * Eye.World.Screen.Size.X, (y + 0.5f) / Rows * Eye.World.Screen.Size.Y));
                if (Meets(start, way, near, Entered) || MeetsFront(start, start + way * near)) full++;
            }
        return full * 3 > Columns * Rows;
    }

    /// <summary>Behind walls that give way there is nothing but rock.</summary>
    bool SeesOutside()
    {
        const float far = 100;              // metres
        int nothing = 0;
        for (int x = 0; x < Columns; x++)
            for (int y = 0; y < Rows; y++)
            {
                var (start, way) = Eye.Ray(new((x + 0.5f) / Columns * Eye.World.Screen.Size.X, (y + 0.5f) / Rows * Eye.World.Screen.Size.Y));
                if (!Meets(start, way, far, own: null)) nothing++;
            }
        cause = $"the wall: {nothing * 100 / (Columns * Rows)} %{(Eye.Breach is { } plane ? $", through one that looks to {Angles.Heading(plane.Normal):0}, {Plane.DotCoordinate(plane, Eye.Transform.Position):0.0} m, hero {Plane.DotCoordinate(plane, PlayerManager.Instance.Player.Transform.Position):0.00}, eye {Eye.Transform.Position - Arenas.Middle:0.0} to {Eye.Transform.Forward:0.0}" : "")}";
        return nothing * 10 > Columns * Rows;
    }

    /// <summary>Shutters, sills and signs have no body.</summary>
    bool MeetsFront(Vector3 from, Vector3 to)
    {
        float share = play.World.Graphics.FreeShare(from, to);
        if (share == 1 || IsBreached(Vector3.Lerp(from, to, share)) || FindHouse(from, to) is var (name, house) && Eye.Opened.Contains(house)) return false;
        cause = name;
        return true;
    }

    bool IsInVehicle()
    {
        int count = play.World.Physics.Queries.Overlap(Eye.Transform.Position, 0.05f, around, Layers.Mask(Layers.BigDynamic));
        foreach (var collider in around.AsSpan(0, count))
            if (!collider.IsTrigger && !IsFaded(collider))
            {
                cause = "the inside of " + collider.Object.Name;
                return true;
            }
        return false;
    }

    /// <summary>A house that gives way isn't drawn, nor what stands on his own before whom one looks at, but for a roof that leans.</summary>
    bool IsOpen(Vector3 wall, Transform? whom = null)
    {
        const float eaves = 0.6f;           // metres
        if (Eye.Opened.Count == 0 && (whom == null || Eye.Carrier == null) || play.World.Graphics.OwnerOf(wall, eaves) is not { } house) return false;
        return IsOpen(house.Number, wall, whom);
    }

    bool IsOpen(int house, Vector3 wall, Transform? whom)
    {
        if (Eye.Opened.Contains(house)) return true;
        if (whom == null || house == 0 || house != Eye.Carrier || wall.Y <= MathF.Max(whom.Position.Y, Eye.CarrierRidge)) return false;
        return isInHole = true;
    }

    /// <summary>Farther on the same plane stands the rest of the room.</summary>
    static bool IsBreached(Vector3 wall)
        => Eye.Breach is { } plane && Plane.DotCoordinate(plane, wall) < 0 && !(Eye.Held is { } held && Plane.DotCoordinate(held, wall) < 0) && Vector3.Dot(wall - Eye.Transform.Position, Eye.Transform.Forward) < Breached;

    /// <summary>A vehicle's look hangs beside what is solid of it. An old machine opens wherever it would be in the way.</summary>
    static bool IsFaded(Collider collider)
        => (collider.Object.Find<MovingModel>() ?? collider.Body?.Object.FindBelow<MovingModel>()) is { Opacity: < Faded } or { OpensAround: true };

    /// <summary>What stands near the eye and never gives way. Houses are felt for by themselves.</summary>
    void FindFurniture()
    {
        const float reach = 6, low = 0.5f;          // metres; grass hides nobody
        var eye = Eye.Transform.Position;
        furniture.Clear();
        foreach (var block in play.World.Graphics.Still.Near(eye, reach))
            foreach (ref readonly var piece in block.Pieces)
                if (piece is { Detail: Detail.Fine, GivesWay: false } && piece.Mesh.Bounds.Size.Y > low && Vector3.Distance(piece.Place.Translation, eye) < reach)
                    furniture.Add((piece, piece.BallAs(0)));
    }

    bool MeetsFurniture(Vector3 from, Vector3 way, float length)
    {
        way = way.Normalized * length;
        foreach (var (piece, ball) in furniture)
        {
            if (!ball.Touches(from, way)) continue;
            var touch = new MeshTouch(from, from + way);
            touch.Feel(piece.Mesh, piece.Place);
            if (touch.Share == 1) continue;
            cause = piece.Mesh.Name;
            return true;
        }
        return false;
    }

    /// <summary>Trunks, balconies and stalls vanish before they hide somebody, other things open around him, and painted scenery fades.</summary>
    /// <param name="whom">One looks at, if at anybody.</param>
    bool Meets(Vector3 from, Vector3 way, float length, Body? own, Transform? whom = null)
    {
        const float deep = 0.3f;            // metres into a wall
        int count = play.World.Physics.Queries.RayAll(from, way, length, hits, Layers.Ground | Layers.Mask(Layers.BigDynamic), own);
        foreach (ref readonly var hit in hits.AsSpan(0, count))
        {
            if (hit.Collider is { IsTrigger: true } or MeshCollider { IsLedge: true } || hit.Collider.Bounds.Size is { X: < Slim, Z: < Slim }) continue;
            if (hit.Collider.Object.Find<IgnoreCollision>() != null || IsFaded(hit.Collider) || IsOpen(hit.Point - hit.Normal * deep, whom) || IsBreached(hit.Point)) continue;
            cause = $"{hit.Collider.Object.Name} {hit.Collider.Bounds.Size:0.0}";
            return true;
        }
        return whom == null && MeetsFurniture(from, way, length);
    }
}
