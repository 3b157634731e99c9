using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>The full map for hands on the keys: they move it below a cross, and Space presses there as a finger would.</summary>
sealed class MapKeys : Element
{
    const float Speed = 900;            // units a second

    readonly (Element Control, Vector2 Way)[] ways;
    readonly TouchPadForUserMark pad;
    readonly Icon cross = new Icon("aim", 46, Palette.Black).Centre();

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
            var row = new Row(6) { new KeyCap(Key.W) { IsWholeStick = true } };
            row.Add(ofBoard);
            row.Add(new Text("Move", TextStyle.Hint));
            row.Add(new OfBoard(ofBoard));
            return row;
        }
    }

    /// <summary>Until the mouse moves again.</summary>
    public bool IsInUse { get; private set; }

    Element Held(Key key)
    {
        var control = new Element(key.ToString()).Sized(0).Clickable(static () => { }, key);
        Add(control);
        return control;
    }

    protected override void Disabled() => IsInUse = false;

    protected override void Frame()
    {
        var way = Vector2.Zero;
        foreach (var (control, push) in ways)
            if (Screen.IsPressedByKey(control)) way += push;        // whoever still runs doesn't mean the map
        pad.Push(way * (Speed * Clock.RealFrameTime));
        if (way != Vector2.Zero) IsInUse = true;
        else if (World.Input.MouseWay != Vector2.Zero) IsInUse = false;
        cross.Alpha = IsInUse ? 1 : 0;
    }

    void Press()
    {
        IsInUse = true;
        MiniMap.Instance?.LocateUserMark(Vector3.Zero);
        MiniMap.Instance?.MarkOnClick(Vector3.Zero);
    }
}
