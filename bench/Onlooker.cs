/*
 * Turns the view round somebody with mouse movements, one frame at a time, and counts the pictures
 * in which he is hidden or the view is blocked, and the leaps of the camera. LookRound asks
 * IsHidden first and IsFull only if that says no; both send rays through Meets, which notes the
 * cause. The counts add up over all calls of LookRound, and ToString gives them as shares of all
 * pictures.
 */
using Game.Character;

namespace RooftopRedline.Bench;

/// <summary>
/// Turns the view once round and judges each picture. It is bad if less than half of whom one plays is seen, or if a third of it is full of something
/// less than half as far away. The camera leaps if it turns further than the player and 3 degrees more.
/// </summary>
sealed class Onlooker(World world)
{
    public const int PicturesPerSecond = 60;

    const int Turn = 8;                     // seconds
    const int Columns = 12, Rows = 8;
    const float Leap = 3;                   // degrees
    const float Slim = 0.81f;               // metres
    const float Faded = 0.7f;               // opacity through which one sees him well

    /// <summary>
    /// Points on his body in metres from his feet, from the head down. The one at half the length
    /// of the list, here 1.1 m up, also stands for his distance in IsFull.
    /// </summary>
    static readonly Vector3[] hero = [new(0, 1.65f, 0), new(0.2f, 1.4f, 0), new(-0.2f, 1.4f, 0), new(0, 1.1f, 0), new(0, 0.8f, 0), new(0, 0.4f, 0)];

    readonly Hit[] hits = new Hit[8];
    int all, hidden, full, leaps;
    float widest;
    string cause = "";                      // what is in the way, or nothing if he is beside the picture

    static Camera Eye => CameraManager.Instance.CorvaneCamera!;

    /// <summary>
    /// Twelve points inside a box of that size, between 0.2 and 0.9 of its height, counted from its
    /// foot.
    /// </summary>
    public static Vector3[] PointsOf(Vector3 size) =>
    [
        .. from x in (float[])[-0.35f, 0.35f] from y in (float[])[0.2f, 0.9f] from z in (float[])[-0.35f, 0, 0.35f] select size * new Vector3(x, y, z),
    ];

    public override string ToString()
        => $"{Share(hidden + full),6:0.0} %  {Share(hidden),6:0.0} %  {Share(full),6:0.0} %  {Share(leaps),6:0.00} %  {widest,5:0}";

    /// <summary>
    /// Before the first picture this gives 0 instead of dividing by zero.
    /// </summary>
    float Share(int pictures) => pictures * 100f / Math.Max(all, 1);

    public void Run(float seconds)
    {
        for (int i = 0; i < seconds * PicturesPerSecond; i++) world.RunFrame(1f / PicturesPerSecond);
    }

    public void LookRound(Transform whom, Vector3[]? points = null, Action<string>? tell = null)
    {
        var before = Eye.Transform.Rotation;
        float start = Angles.Heading(CameraManager.Instance.Ahead), last = start, turned = 0, speed = 2;
        // Stops after 1440 pictures, three times the planned number, in case the view cannot turn
        // all the way.
        for (int picture = 0; turned < 360 && picture < 3 * Turn * PicturesPerSecond; picture++)
        {
            world.Input.ReportMouse(default, new(speed, 0));
            world.RunFrame(1f / PicturesPerSecond);
            float heading = Angles.Heading(CameraManager.Instance.Ahead), way = Angles.Between(last, heading);
            (turned, last) = (turned + way, heading);
            // Aims at 360 / 8 / 60 = 0.75 degrees for each picture. If a speed of 2 turned the
            // view by 1.5, it is halved to 1; if the view hardly moved, the speed grows by 5
            // percent.
            speed = Math.Clamp(speed * (way > 0.02f ? MathF.Min(1.05f, 360f / Turn / PicturesPerSecond / way) : 1.05f), 0.2f, 30);
            // What the camera turned beyond the turn that was asked for: 5 degrees against 0.75
            // leave 4.25, which is a leap.
            float leap = Rotations.Between(before, Eye.Transform.Rotation) - MathF.Abs(way);
            before = Eye.Transform.Rotation;
            widest = MathF.Max(widest, leap);
            if (leap > Leap) leaps++;
            all++;
            cause = "";
            // A picture counts as hidden or as full, not both, so that ToString may add the two.
            if (IsHidden(whom, points ?? hero)) hidden++;
            else if (IsFull(whom, points ?? hero)) full++;
            else continue;
            tell?.Invoke($"{Angles.Between(start, heading),5:0} {whom.ToLocal(Eye.Transform.Position):0.0} by {cause}");
        }
    }

    bool IsHidden(Transform whom, Vector3[] points)
    {
        var from = Eye.Transform.Position;
        var own = whom.Object.FindAbove<Body>();
        int seen = 0;
        foreach (var point in points)
        {
            var place = whom.ToWorld(point);
            // A point beside the picture counts as unseen, just like one behind a wall.
            if (Eye.ToPicture(place) is not { X: > 0 and < 1, Y: > 0 and < 1, Z: > 0.5f }) continue;
            if (Meets(from, place - from, Vector3.Distance(from, place), own)) continue;
            if (world.Graphics.FreeShare(place, from, sunk: 0.3f) == 1) seen++;
            else cause = "something drawn";
        }
        // Of six points three are enough; with two he is hidden.
        return seen * 2 < points.Length;
    }

    bool IsFull(Transform whom, Vector3[] points)
    {
        float near = Vector3.Distance(Eye.Transform.Position, whom.ToWorld(points[points.Length / 2])) / 2;
        int full = 0;
        for (int x = 0; x < Columns; x++)
            for (int y = 0; y < Rows; y++)
            {
                // Through the middle of each field of a grid of 12 by 8.
                var (start, way) = Eye.Ray(new((x + 0.5f) / Columns * Eye.World.Screen.Size.X, (y + 0.5f) / Rows * Eye.World.Screen.Size.Y));
                if (Meets(start, way, near, null)) full++;
            }
        // Of 96 rays it takes 33; 32 are exactly a third and still pass.
        return full * 3 > Columns * Rows;
    }

    /// <summary>Lamps and trunks vanish before they hide somebody, and painted scenery fades.</summary>
    bool Meets(Vector3 from, Vector3 way, float length, Body? own)
    {
        int count = world.Physics.Queries.RayAll(from, way, length, hits, Layers.Ground | Layers.Mask(Layers.BigDynamic), own);
        foreach (ref readonly var hit in hits.AsSpan(0, count))
        {
            // Both sides must be slim: a post of 0.3 by 0.3 m is passed over, a wall of 0.2 by 4 m
            // is not.
            if (hit.Collider.IsTrigger || hit.Collider.Bounds.Size is { X: < Slim, Z: < Slim }) continue;
            if (hit.Object.Find<MovingModel>() is { Opacity: < Faded }) continue;
            cause = $"{hit.Collider.Object.Name} {hit.Collider.Bounds.Size:0.0}";
            return true;
        }
        return false;
    }
}
