namespace Game.Weapons;

/// <summary>Nothing burns in mid-air: what struck a wall or a car runs down to the ground and lies flat on it. On water it floats.</summary>
public sealed class Dripping : Component
{
    const float Speed = 9;                  // metres per second
    const float Above = 0.05f;

    protected override void Step()
    {
        var place = Transform.Position;
        var turn = Transform.Rotation;
        float way = Speed * Clock.StepLength;
        if (World.Physics.Queries.Below(place, way + Above, out var under, out _))
            (way, turn) = (place.Y - under.Point.Y - Above, Rotations.FromTo(Vector3.UnitY, under.Normal));
        if (MathF.Abs(way) > 0.001f) Transform.Place(place - Vector3.UnitY * way, turn);
    }
}
