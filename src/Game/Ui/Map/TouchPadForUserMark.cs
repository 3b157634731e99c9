using RooftopRedline.Engine.Ui;

namespace Game.MiniMap2;

/// <summary>The full map's touch area: a tap sets the player's mark or presses a sign, a finger that moves takes the map along.</summary>
public sealed class TouchPadForUserMark : ScreenControl
{
    Vector2 last;
    bool isDrag;

    public TouchPadForUserMark() => (HorizontalAxisName, VerticalAxisName) = ("Horizontal_Map", "Vertical_Map");

    protected override void Created()
    {
        base.Created();
        area.Dragged += _ => isDrag = true;
    }

    public override void Press(Pointer pointer)
    {
        base.Press(pointer);
        (last, isDrag) = (pointer.Position, false);
    }

    public override void Release()
    {
        if (pointer != null && IsActive && MiniMap.Instance is { } map)
        {
            var offset = PositionAddiction(map, pointer.Position);
            if (!isDrag) map.LocateUserMark(offset);
            map.MarkOnClick(offset);
        }
        base.Release();
    }

    /// <summary>By exactly the way of the finger: the map scrolls by two of its half heights for each unit of the axis.</summary>
    protected override void Frame()
    {
        if (pointer == null) return;
        Write((pointer.Position - last) / area.Rect.Height);
        last = pointer.Position;
    }

    /// <summary>Metres from the middle of the map. One scale holds for both directions, whatever the shape of the window.</summary>
    Vector3 PositionAddiction(MiniMap map, Vector2 point)
    {
        var way = (point - area.ScreenRect.Centre) * (2 * map.OrthographicSize / area.Rect.Height);
        return new(way.X, 0, way.Y);
    }
}
