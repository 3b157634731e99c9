/*
 * Turns the changing distance between two fingers on its element into an input axis. Presses and
 * releases keep the list; each frame writes only the difference from the frame before.
 */
using RooftopRedline.Engine.Ui;

namespace Game.MiniMap2;

/// <summary>Two fingers that close make the axis positive, which shows more of the map.</summary>
[Order(ScreenControl.BeforeReaders)]
public sealed class ZoomPinch : Component
{
    public string AxisName = "MapZoom";

    readonly List<Pointer> fingers = [];
    InputAxis zoomAxis = null!;
    float distance;

    protected override void Created()
    {
        zoomAxis = new(AxisName);
        var area = Object.Get<Element>();
        area.Pressed += finger =>
        {
            fingers.Add(finger);
            // Another pair has another distance: its first frame only measures, so the map doesn't
            // leap.
            distance = 0;
        };
        area.Released += finger => fingers.Remove(finger);
    }

    protected override void Enabled() => World.Input.Registry.Add(zoomAxis);

    protected override void Disabled()
    {
        World.Input.Registry.RemoveAxis(AxisName);
        fingers.Clear();
    }

    protected override void Frame()
    {
        zoomAxis.Value = 0;
        if (fingers.Count != 2) return;
        float now = Vector2.Distance(fingers[0].Position, fingers[1].Position);
        // Fingers that go from 200 to 180 units apart give +20.
        if (distance > 0) zoomAxis.Value = distance - now;
        distance = now;
    }
}
