namespace RooftopRedline.Content;

/// <summary>Nothing burns in mid-air: what struck a wall or a car runs down to the ground and lies flat on it.</summary>
public sealed class Dripping : Component
{
    const float Speed = 9;                  // metres per second
    const float Above = 0.05f, Probe = 0.3f;

    protected override void Step()
    {
        var place = Transform.Position;
        var turn = Transform.Rotation;
        float way = Speed * Clock.StepLength;
        if (World.Physics.Queries.Line(place + Vector3.UnitY * Probe, place - Vector3.UnitY * (way + Above), out var ground, Layers.Ground, withTriggers: false))
            (way, turn) = (place.Y - ground.Point.Y - Above, Rotations.FromTo(Vector3.UnitY, ground.Normal));
        if (MathF.Abs(way) > 0.001f) Transform.Place(place - Vector3.UnitY * way, turn);
    }
}
