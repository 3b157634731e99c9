namespace Game.Character;

/// <summary>Tells what it is worth to stand somewhere around whom one plays: whether one sees him well, and what is before him.</summary>
readonly struct Vantage(Camera camera, Figure whom, Vector3 head, float distance, CameraCollision walls)
{
    const float Lacking = 3, Turning = 1 / 60f;                     // what no room costs, and each degree
    const float Flank = 1;                                          // the same for a vehicle that is seen from its front
    const float Filled = 0.5f;                                      // each part of the picture before which a wall is near
    const float Hidden = 0.6f;                                      // eaves over a van's back
    const float Near = 1.4f, NearVehicle = 1.2f;       // times the room that it needs
    const float Nothing = 0.05f;                                    // metres
    const float Low = 0.6f;                                         // of the way to the picture's lower edge: one wants to see what he stands on

    static readonly Vector3[] parts = [new(0, 0, 1), new(0, -0.4f, 1), new(0, 0.4f, 1), new(0.45f, 0, 1), new(-0.45f, 0, 1), new(0.9f, 0, 1), new(-0.9f, 0, 1)];

    public static int Parts => parts.Length;

    public Vector3 Ahead => camera.Transform.Forward;

    /// <summary>Whoever stands there turns so far down and to the right until he sees whom one plays, and then looks that way.</summary>
    public readonly record struct View(Vector3 Eye, Vector2 Turn, Quaternion Look);

    public View From(Vector3 eye)
    {
        var turn = Turn(eye, camera.Transform.Rotation);
        return new(eye, turn, Framing.Turned(camera.Transform.Rotation, turn));
    }

    /// <summary>0 for a free view of him and of what is before him.</summary>
    /// <param name="most">What is dearer needn't be reckoned to the end.</param>
    float Cost(Vector3 eye, float most)
    {
        var view = From(eye);
        float cost = Cost(view, filled: 0);
        for (int part = 0; part < Parts && cost < most; part++)
            if (IsFilled(view, part)) cost += Filled;
        return cost < most && !walls.Shows(whom.NearEnd(eye), eye) ? cost + Hidden : cost;
    }

    /// <param name="filled">Parts of the picture in which a wall is near.</param>
    public float Cost(in View view, int filled)
    {
        float lack = whom.Shortage(view.Eye);
        // A walker is shown from the side. Whoever drives steers by what he sees, so one looks over his roof, or his head.
        var dear = whom.IsHero ? new Vector2(1.5f, 1) : whom.Walks ? new(1, 1.5f) : new(0.8f, 2);
        float cost = lack * lack * Lacking + (view.Turn * dear).Length() * Turning;
        if (!whom.Walks) cost += MathF.Abs(Angles.Between(Angles.Heading(head - view.Eye), Angles.Heading(Ahead))) / 180 * Flank;
        return cost + filled * Filled;
    }

    /// <summary>Whether a wall stands in a part of the picture, less than half as far away as he.</summary>
    public bool IsFilled(in View view, int part)
        => walls.IsWallAhead(view.Eye, Vector3.Transform(parts[part], view.Look), Vector3.Distance(view.Eye, whom.Middle) / 2);

    public float CostOf(Vector3 way, float most = float.PositiveInfinity) => Cost(On(way), most);

    /// <summary>The same, but for awnings and eaves.</summary>
    public float RoughCostOf(Vector3 way, float most) => Cost(walls.StopAtWalls(head, Farthest(way)), most);

    public float Tight => whom.Tight;
    public bool IsOpenAbove => !walls.IsWallAhead(head, Vector3.UnitY, whom.Enough);

    /// <summary>No eye fits between his head and what is above it.</summary>
    public bool IsLow => walls.IsWallAhead(head, Vector3.UnitY, whom.Tight);

    Vector3 Farthest(Vector3 way) => head + way * MathF.Min(distance, (whom.IsHero ? Near : NearVehicle) * whom.RoomOn(way));

    /// <summary>As far as one gets on a way from his head, but no farther away than it must.</summary>
    public Vector3 On(Vector3 way) => walls.KeepInSight(head, Farthest(way));

    /// <summary>Degrees down and to the right until one sees him from there. From within him that can't be told, so it asks from a little away.</summary>
    /// <param name="inside">Share of the way to the picture's side within which he has to be.</param>
    public Vector2 Turn(Vector3 eye, Quaternion look, float inside = 1)
    {
        var away = eye - whom.Head;
        if (away.Length() < whom.Tight) eye = whom.Head + (away.Length() > Nothing ? away.Normalized : -Ahead) * whom.Tight;
        var part = new Vector2(whom.Walks ? inside : 1, whom.IsHero && !CameraManager.Instance.LooksPastHimself ? Low : 1);
        return Framing.Turn(look, whom.Face - eye, whom.Breadth, Framing.HalfOf(camera) * part);
    }
}
