using RooftopRedline.Engine.Ui;

namespace Game.MiniMap2;

/// <summary>The full map's touch area: a tap sets the player's mark and presses signs, a finger that moves takes the map along.</summary>
public sealed class TouchPadForUserMark : ScreenControl
{
    Vector2 way;            // of the finger since the last frame

    public TouchPadForUserMark() => (HorizontalAxisName, VerticalAxisName) = ("Horizontal_Map", "Vertical_Map");

    protected override void Created()
    {
        base.Created();
        area.Dragged += finger =>
        {
            if (finger == pointer) way += finger.Change;
        };
        area.Clicked += finger => MiniMap.Instance?.Tap(PositionAddiction(finger));
        area.Dropped += finger => MiniMap.Instance?.MarkOnClick(PositionAddiction(finger));
    }

    /// <summary>The map scrolls by two of its half heights for each unit of the axis: by exactly the way of the finger.</summary>
    protected override void Frame()
    {
        Write(way / MathF.Max(1, area.Rect.Height));        // not laid out yet in its first frame
        way = Vector2.Zero;
    }

    /// <summary>For whoever moves the map without a finger.</summary>
    /// <param name="units">As a finger would have gone.</param>
    public void Push(Vector2 units) => way += units;

    /// <summary>Metres from the middle of the map. One scale holds for both directions, whatever the shape of the window.</summary>
    public Vector3 PositionAddiction(Pointer finger)
    {
        var offset = (finger.Position - area.ScreenRect.Centre) * (2 * MiniMap.Instance!.OrthographicSize / area.Rect.Height);
        return new(offset.X, 0, offset.Y);
    }
}
