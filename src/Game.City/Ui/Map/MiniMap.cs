using RooftopRedline.Engine.Ui;

namespace Game.MiniMap2;

/// <summary>
/// Where the map looks: at the hero or what he drives, or, while the full map is open, where the player has moved it. North is always
/// up. The interface draws a picture of the city and the signs of `Sprites`; nothing of the city is drawn twice.
/// </summary>
[Order(-10)]    // marks place their arrows around the new middle
public sealed class MiniMap : Component
{
    const float AdditionalBorderSize = 1000;
    const float There = 5, Leaves = 1;          // metres from the player's own mark, and that he has gone away from it again
    const float NearUserMark = 64;              // metres; a tap there takes the mark away
    const float AboveCity = 300;
    const float WheelZoom = 5, WheelEase = 0.3f;

    public SceneObject? Target;
    public Vector3? Entrance;                   // while he is in a room below the city: where he went down
    public required SceneObject UserMark, PlayerMark;
    public Element? PlayerIcon, VisibleAreaImage;

    public Rect WorldSpace = new(-600, -600, 1200, 1200);       // metres east and north; what the picture of the city shows
    public Texture? Picture;                                    // another one than the city's
    // metres from the middle to the upper edge
    public float MiniMapOrthographicSize = 120, FullMapOrthographicSize = 550, MinOrthographicSize = 250;
    public float ScrollSpeed = 2, ZoomSpeed = 10;
    public float Arrived = 5;                   // metres from the player's own mark: whoever was so near and goes away again has been there

    static readonly PerWorld<MiniMap?> instance = new();

    readonly List<MapSprite> sprites = [];
    float wheel;
    float nearest;                              // metres from his own mark that he has been

    public static MiniMap? Instance => instance.Found;

    public bool IsFullScreen { get; private set; }
    public float OrthographicSize { get; private set; }
    public Items<MapSprite> Sprites => new(sprites);
    public Vector3 Here => Entrance ?? Target!.Transform.Position;

    protected override void Created()
    {
        OrthographicSize = MiniMapOrthographicSize;
        PlayerMark.IsOn = UserMark.IsOn = false;
    }

    public void SetTarget(SceneObject newTarget) => Target = newTarget;

    public void ResetTarget() => Target = PlayerManager.Instance.Player.Object;

    public void ChangeMapSize(bool fullScreen)
    {
        IsFullScreen = fullScreen;
        OrthographicSize = fullScreen ? FullMapOrthographicSize : MiniMapOrthographicSize;
        wheel = 0;
        if (fullScreen && Target.IsAlive)
        {
            PlayerMark.Transform.Position = Here;
            PlayerMark.Get<MarkForMiniMap>().RotateIcon(Target.Transform.Angles);
        }
        PlayerMark.IsOn = fullScreen;
    }

    /// <summary>Shows a part of the full map, for screens that lead there.</summary>
    /// <param name="size">Metres from the middle to the upper edge.</param>
    public void Look(Vector3 middle, float size) => (Transform.Position, OrthographicSize) = (middle with { Y = 0 }, size);

    internal void Add(MapSprite sprite)
    {
        int place = sprites.FindIndex(other => other.Layer > sprite.Layer);
        sprites.Insert(place < 0 ? sprites.Count : place, sprite);
    }

    internal void Remove(MapSprite sprite) => sprites.Remove(sprite);

    protected override void Late()
    {
        if (!Target.IsAlive) return;
        if (IsFullScreen)
        {
            ControlFullMap();
            return;
        }
        Transform.Position = Here with { Y = 0 };
        // Or it would lead him back while he follows a quest.
        if (UserMark.IsOn && HasBeenAt(Vector3.Distance(UserMark.Transform.Position.Level, Transform.Position))) UserMark.IsOn = false;
        PlayerIcon?.Angle = Target.Transform.Angles.Y;
        if (World.Graphics.MainCamera is { } camera) VisibleAreaImage?.Angle = camera.Transform.Angles.Y;
    }

    bool HasBeenAt(float away)
    {
        bool leaves = away > nearest + Leaves;
        nearest = away < Arrived ? MathF.Min(nearest, away) : away;
        return away < Arrived && (leaves || away < There);
    }

    // ---- the full map ------------------------------------------------------------------------------------------------

    void ControlFullMap()
    {
        var input = World.Input;
        var here = Transform.Position;
        var middle = new Vector3(WorldSpace.Centre.X, 0, WorldSpace.Centre.Y);
        float maxSize = WorldSpace.Width / 2 + AdditionalBorderSize;
        float zoom = (input.Registry.Axis("MapZoom") + TurnOfWheel()) * ZoomSpeed;
        float size = Math.Clamp(OrthographicSize + zoom, MinOrthographicSize, maxSize);

        var scroll = new Vector3(input.Registry.Axis("Horizontal_Map"), 0, input.Registry.Axis("Vertical_Map"));
        var place = here - scroll * (ScrollSpeed * OrthographicSize);
        if (Vector3.Distance(place, middle) > maxSize - size)
            place = zoom > 0 && size != maxSize ? Blend.Towards(here, middle, zoom) : here;
        Transform.Position = place;
        OrthographicSize = size;
    }

    /// <summary>As the wheel does, for buttons.</summary>
    /// <param name="notches">Above 0 brings the map nearer.</param>
    public void Zoom(float notches) => wheel -= notches * WheelZoom;

    /// <summary>One notch is spread over some pictures, so that the map glides.</summary>
    float TurnOfWheel()
    {
        Zoom(World.Input.Wheel);
        float part = wheel * Clock.RealShare(WheelEase * Clock.UsualRate);
        wheel -= part;
        return part;
    }

    /// <summary>Sets the player's own mark on the nearest street or pavement, or takes it away.</summary>
    /// <param name="offset">From the middle of the map, in metres.</param>
    public void LocateUserMark(Vector3 offset)
    {
        if (PlayerInteractionsManager.Instance is { IsPlayerInMetro: true }) return;
        var place = FindClosestTrafficPoint(Transform.Position + offset);
        if (!WorldSpace.Contains(new(place.X, place.Z))) return;
        var way = (UserMark.Transform.Position - place) with { Y = 0 };
        if (UserMark.IsOn && way.Length() < NearUserMark)
        {
            UserMark.IsOn = false;
            return;
        }
        UserMark.Transform.Position = place;
        UserMark.IsOn = true;
    }

    /// <summary>A tap sets the player's mark and presses the sign there. Whoever taps a sign means its place.</summary>
    public void Tap(Vector3 offset)
    {
        var sign = MarkedBy(offset);
        if (sign == null) LocateUserMark(offset);
        else MarkThing(sign);
        sign?.Clicked?.Invoke();
    }

    MapSprite? MarkedBy(Vector3 offset) => SignAt(offset, static sign => sign.Clicked != null || sign.Heading == null);

    /// <summary>Whether a tap there would.</summary>
    public bool TakesMarkAway(Vector3 offset)
        => UserMark is { IsOn: true, Transform.Position: var mark }
            && (MarkedBy(offset) is { } sign ? sign.Position == mark : (mark - Transform.Position - offset).Level.Length() < NearUserMark);

    /// <summary>What lies on a roof or a beach is found there, not in the nearest street. The second time the mark goes.</summary>
    void MarkThing(MapSprite thing)
    {
        if (PlayerInteractionsManager.Instance is { IsPlayerInMetro: true }) return;
        UserMark.IsOn = !UserMark.IsOn || UserMark.Transform.Position != thing.Position;
        UserMark.Transform.Position = thing.Position;
    }

    /// <summary>Presses the sign there.</summary>
    public void MarkOnClick(Vector3 offset) => SignAt(offset, static sign => sign.Clicked != null)?.Clicked!.Invoke();

    /// <summary>The one that fits whose middle is nearest: a finger's width around a sign belongs to it, and its neighbours lie in there.</summary>
    public MapSprite? SignAt(Vector3 offset, Predicate<MapSprite> fits)
    {
        var place = Transform.Position + offset;
        MapSprite? nearest = null;
        float least = float.PositiveInfinity;
        for (int i = sprites.Count - 1; i >= 0; i--)
        {
            var way = Vector3.Abs(sprites[i].Middle - place);
            float away = MathF.Max(way.X, way.Z);
            if (sprites[i].IsOn && away <= sprites[i].Scale / 2 && away < least && fits(sprites[i])) (nearest, least) = (sprites[i], away);
        }
        return nearest;
    }

    /// <summary>Heights count, so the search begins on the ground: from high above, far hills would be nearer than the street below.</summary>
    public Vector3 FindClosestTrafficPoint(Vector3 location)
    {
        if (!TrafficManager.InstanceExists || !TrafficManager.Instance.Awaked) return location;
        if (World.Physics.Queries.Ray(location with { Y = AboveCity }, -Vector3.UnitY, AboveCity * 2, out var ground, Layers.Mask(Layers.Terrain)))
            location = ground.Point;
        var road = TrafficManager.Instance.FindClosestRoadPointFullSearch(location)?.Point;
        var pavement = TrafficManager.Instance.FindClosestPedestrianPointFullSearch(location)?.Point;
        if (road is not { } onRoad) return pavement ?? location;
        if (pavement is not { } onPavement) return onRoad;
        return Vector3.DistanceSquared(onRoad, location) < Vector3.DistanceSquared(onPavement, location) ? onRoad : onPavement;
    }
}
