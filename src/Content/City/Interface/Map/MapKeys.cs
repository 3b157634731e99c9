using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>The full map for hands on the keys: they move it below a cross, and Space presses there as a finger would.</summary>
sealed class MapKeys : Element
{
    const float Speed = 900;            // units a second
    const float Slow = 0.25f, GetsGoing = 0.6f;             // share of that at first, and seconds to all of it
    const float Reach = 45, Settles = 12;                 // units from a sign, and shares of the way to it in a second
    const float OnIt = 6;               // units
    const float Slip = 10;              // units that a thumb goes without meaning it

    readonly (Element Control, Vector2 Way)[] ways;
    readonly TouchPadForUserMark pad;
    float pushed;                       // seconds
    MapSprite? left;                    // on which the cross lay before he pushed it away
    bool stickRested, keysRested;       // since the map came up: whoever still runs, or drives, doesn't mean it
    bool follows;                       // his mark, which has gone to the nearest street
    readonly Icon cross = new Icon("aim", 64, Palette.Red) { Rim = 2 }.Centre();

    public MapKeys(TouchPadForUserMark pad) : base("Keys")
    {
        this.pad = pad;
        this.Fill();
        cross.Alpha = 0;
        ways =
        [
            (Held(Key.W), -Vector2.UnitY), (Held(Key.S), Vector2.UnitY), (Held(Key.A), Vector2.UnitX), (Held(Key.D), -Vector2.UnitX),
            (Held(Key.Up), -Vector2.UnitY), (Held(Key.Down), Vector2.UnitY), (Held(Key.Left), Vector2.UnitX), (Held(Key.Right), -Vector2.UnitX),
        ];
        Add(cross, new Element("Press").Sized(0).Clickable(Press, Key.Space), new Element("Choose").Sized(0).Clickable(Press, Key.Enter));
    }

    public static Row Words
    {
        get
        {
            Element[] ofBoard = [new KeyCap(Key.A), new KeyCap(Key.S), new KeyCap(Key.D), new Text("or drag:", TextStyle.Hint)];
            var keys = new Row(6) { new KeyCap(Key.W) { IsWholeStick = true } };
            keys.Add(ofBoard);
            return new Row(10) { keys, new Text("Move", TextStyle.Hint), new OfBoard(ofBoard) };
        }
    }

    /// <summary>From the beginning, since Space works at once, until the mouse moves.</summary>
    public bool IsInUse { get; private set; }

    /// <summary>At first the cross lies on himself, and nobody has asked what else is there.</summary>
    public bool HasMoved { get; private set; }

    Element Held(Key key)
    {
        var control = new Element(key.ToString()).Sized(0).Clickable(static () => { }, key);
        Add(control);
        return control;
    }

    protected override void Enabled() => (IsInUse, stickRested, keysRested, HasMoved, follows) = (Screen.Hand != Hand.Fingers, false, false, Screen.Hand == Hand.Pad, false);
    protected override void Disabled() => IsInUse = false;

    protected override void Frame()
    {
        var way = Way();
        if (pushed == 0 && way != Vector2.Zero) left = Nearest(OnIt, except: null).Sign;
        pushed = way == Vector2.Zero ? 0 : pushed + Clock.RealFrameTime;
        pad.Push(way * (Speed * MathF.Min(1, Slow + pushed / GetsGoing) * Clock.RealFrameTime));
        if (way == Vector2.Zero && IsInUse && HasMoved) SettleOnSign();
        if (way != Vector2.Zero) (IsInUse, HasMoved, follows) = (true, true, false);
        else if (World.Input.MouseWay != Vector2.Zero) IsInUse = false;
        cross.Alpha = IsInUse ? 1 : 0;
    }

    /// <summary>As far as a stick leans, or all of it by a key. A trigger that still gives gas is one, too, and holds up no stick.</summary>
    Vector2 Way()
    {
        stickRested |= World.Input.Stick == Vector2.Zero;
        keysRested |= !Array.Exists(ways, way => World.Input.IsHeld(way.Control.Key) && !World.Input.WentDown(way.Control.Key));
        var stick = stickRested ? Screen.StickOver(ways[0].Control) : Vector2.Zero;
        if (stick != Vector2.Zero) return -stick;
        if (!keysRested) return Vector2.Zero;
        var way = Vector2.Zero;
        foreach (var (control, push) in ways)
            if (Screen.IsPressedByKey(control)) way += push;
        return way;
    }

    /// <summary>Nobody lets go exactly over it. Whoever has pushed the cross off a sign means the next one there, however near they lie, or the bare street.</summary>
    void SettleOnSign()
    {
        var way = follows && MiniMap.Instance is { UserMark: { IsOn: true } mark } ? WayTo(mark.Transform.Position) : MeantSign().Way;
        pad.Push(-way * Clock.RealShare(Settles));
    }

    (MapSprite? Sign, Vector2 Way) MeantSign()
        => Nearest(Reach, except: left) is { Sign: not null } next ? next : Nearest(left == null ? Reach : Slip, except: null);

    /// <summary>And the way to it from the cross, in units. None that lies beyond the sign that he has left.</summary>
    (MapSprite? Sign, Vector2 Way) Nearest(float reach, MapSprite? except)
    {
        if (MiniMap.Instance is not { } map) return default;
        var behind = except == null ? Vector2.Zero : WayTo(except.Middle);
        (MapSprite? Sign, Vector2 Way) nearest = default;
        foreach (var sign in map.Sprites)
        {
            if (!sign.IsOn || sign.Heading != null || sign.IsPin || sign == except) continue;       // his own pin stands above another sign
            var way = WayTo(sign.Middle);
            if (way.Length() >= reach || Vector2.Dot(way - behind, -behind) < 0) continue;
            (nearest, reach) = ((sign, way), way.Length());
        }
        return nearest;
    }

    Vector2 WayTo(Vector3 place)
    {
        var map = MiniMap.Instance!;
        float metres = 2 * map.OrthographicSize / MathF.Max(1, pad.Object.Get<Element>().Rect.Height);
        return new Vector2(place.X - map.Transform.Position.X, place.Z - map.Transform.Position.Z) / metres;
    }

    /// <summary>A cross that is still on its way to a sign means that.</summary>
    public MapSprite? Meant => IsInUse && HasMoved && pushed == 0 && !follows ? MeantSign().Sign : null;

    /// <summary>Whoever has used the mouse sees first where the mark would be.</summary>
    void Press()
    {
        if (IsInUse && MiniMap.Instance is { } map)
        {
            map.Tap(Meant is { } sign ? sign.Middle - map.Transform.Position : Vector3.Zero);
            follows = true;
        }
        IsInUse = true;
    }
}
