namespace Game.Character.CharacterController;

/// <summary>Two rays ahead, from the chest and from above the head: is there a wall, and does it go on.</summary>
public sealed class ClimbingSensors : Component
{
    public float RaycastLength = 1;         // metres
    public Transform TopPoint = null!, BottomPoint = null!;
    public int HookLayerMask = Layers.Mask(Layers.SimpleStaticObject, Layers.ComplexStaticObject);
    public int maxNoWallTick = 10;          // checks for which a lost wall still counts
    public float disableTime = 1;           // seconds after a jump off it

    public float Away;                      // metres that he is further from the wall than usual
    public Hit Wall;                        // that was found last

    const float Slim = 1.5f;                // metres
    const float Slant = 0.1f;               // of a normal

    Transform playerTransform = null!;
    Body? own;
    double lastCheckTime;
    int timer;
    bool prevHasWall, disabled;

    /// <summary>He has just leapt off a wall.</summary>
    public bool IsOff => disabled;

    /// <summary>High enough to be climbed, just now, and no post or trunk: up those he only gets by a leap.</summary>
    public bool IsBeforeWall => !disabled && Feels(TopPoint) && Feels(BottomPoint, out var wall) && !IsSlim(wall.Collider);

    public bool IsBeforePost => Feels(BottomPoint, out var thing) && IsPost(thing.Collider);

    /// <summary>The way up along it, where he climbs a slanted one.</summary>
    public Vector3? Beam => Wall.Collider is { } wall ? BeamOf(wall) : null;

    /// <param name="height">Metres above his soles.</param>
    public bool IsHigherThan(float height) => Feels(playerTransform.Position + Vector3.UnitY * height);

    /// <summary>Where somebody with his feet there has a wall before both hands.</summary>
    public Hit? FindHold(Vector3 feet, Vector3 ahead, float reach)
    {
        var up = Vector3.UnitY;
        return Meets(feet + up * TopPoint.LocalPosition.Y, ahead, reach, out _) && Meets(feet + up * BottomPoint.LocalPosition.Y, ahead, reach, out var wall)
            ? wall : null;
    }

    /// <summary>Whether his hand finds something there: this wall, or the next one in an inner corner.</summary>
    /// <param name="aside">Metres to his right.</param>
    public bool HasHold(float aside)
    {
        var (right, chest) = (playerTransform.Right, BottomPoint.Position);
        return Feels(chest + right * aside) || Feels(TopPoint.Position + right * aside)
            || Meets(chest, right * MathF.Sign(aside), MathF.Abs(aside), out _);
    }

    protected override void Created()
    {
        own = Object.FindAbove<Body>();
        playerTransform = own?.Transform ?? Transform;
    }

    public void CheckWall(out bool hasWall, out bool shouldClimbToTop)
    {
        const float forgetful = 0.5f;       // seconds
        hasWall = shouldClimbToTop = false;
        if (disabled || Clock.GameTime > lastCheckTime + forgetful) prevHasWall = false;
        if (disabled) return;
        bool top = Feels(TopPoint), bottom = Feels(BottomPoint, out var wall);
        if (bottom) Wall = wall;
        (hasWall, shouldClimbToTop) = (top && bottom, bottom && !top);
        if (!hasWall && prevHasWall)
        {
            hasWall = timer < maxNoWallTick && GoesOnAbove();
            timer = hasWall ? timer + 1 : 0;
        }
        (prevHasWall, lastCheckTime) = (hasWall, Clock.GameTime);
    }

    /// <summary>A window is a gap in a wall; above a parapet there is nothing to hold on to.</summary>
    bool GoesOnAbove()
    {
        const float window = 1.5f, shopFront = 3;           // metres
        return Feels(TopPoint.Position + Vector3.UnitY * window) || Feels(TopPoint.Position + Vector3.UnitY * shopFront);
    }

    public void DisableSensorsForJumpOffTheWall()
    {
        disabled = true;
        CancelCalls(EnableSensors);
        After(disableTime, EnableSensors);
    }

    public void EnableSensors() => disabled = false;

    bool Feels(Transform point) => Feels(point, out _);
    bool Feels(Transform point, out Hit wall) => Feels(point.Position, out wall);
    bool Feels(Vector3 from) => Feels(from, out _);

    /// <summary>From behind him: where a wall leans over his head, the point itself may already be within it.</summary>
    bool Feels(Vector3 from, out Hit wall)
    {
        const float behind = 0.5f;
        var ahead = playerTransform.Forward;
        return Meets(from - ahead * behind, ahead, behind + RaycastLength + Away, out wall);
    }

    bool Meets(Vector3 from, Vector3 way, float length, out Hit wall)
        => World.Physics.Queries.Ray(from, way, length, out wall, HookLayerMask, own, withTriggers: false) && wall.Collider.Object.Find<SmoothWalls>() == null
            && !IsUnderBeam(wall);

    /// <summary>From there nobody climbs it: it would press him down.</summary>
    public static bool IsUnderBeam(in Hit wall) => wall.Normal.Y < -Slant && BeamOf(wall.Collider) != null;

    static Vector3? BeamOf(Collider thing)
    {
        const float steep = 0.7f, upright = 0.999f;         // cosines
        return thing is BoxCollider && thing.Transform.Up is { Y: > steep and < upright } up ? up : null;
    }

    /// <summary>A lamp, a trunk: no part of a house.</summary>
    public static bool IsPost(Collider thing) => thing.Layer == Layers.ComplexStaticObject && IsSlim(thing);

    static bool IsSlim(Collider thing) => thing.Bounds.Size is var size && MathF.Max(size.X, size.Z) < Slim;
}
