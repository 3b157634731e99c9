namespace RooftopRedline.Content;

/// <summary>Nothing burns in mid-air: what struck a wall or a car runs down to the ground.</summary>
public sealed class Dripping : Component
{
    const float Speed = 9;                  // metres per second
    const float Above = 0.05f, Probe = 0.3f;

    protected override void Step()
    {
        var place = Transform.Position;
        float way = Speed * Clock.StepLength;
        if (World.Physics.Queries.Line(place + Vector3.UnitY * Probe, place - Vector3.UnitY * (way + Above), out var ground, Layers.Ground, withTriggers: false))
            way = place.Y - ground.Point.Y - Above;
        if (MathF.Abs(way) > 0.001f) Transform.Position = place - Vector3.UnitY * way;
    }
}
