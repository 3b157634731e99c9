namespace RooftopRedline.Engine;

/// <summary>
/// What polished things mirror around here, seen from this place: put it in the middle of a room. It is drawn once, and again when what
/// stands about has changed. Without one, and on slow computers, they mirror the sky.
/// </summary>
public sealed class Panorama : Component
{
    protected internal override void Enabled() => World.Graphics.Panoramas.Add(this);
    protected internal override void Disabled() => World.Graphics.Panoramas.Remove(this);
}
