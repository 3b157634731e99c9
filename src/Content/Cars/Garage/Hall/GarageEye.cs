namespace RooftopRedline.Content;

/// <summary>
/// Stands a little beside and before its rig: it keeps the car in the middle of the picture as long as no panel takes room beside it, and comes
/// nearer where the rig would carry it through the roof or a wall.
/// </summary>
sealed class GarageEye(MainGarageManager garage) : Component
{
    const float Height = 4.1f, Reach = 8.2f;            // metres, from the middle of the hall
    const float Shift = 0.35f;                          // seconds until most of a change of place is done

    Vector3 home;
    float middle = 1;                                   // 1 keeps the car there, 0 leaves it where the rig puts it

    protected override void Created() => home = Transform.LocalPosition;

    protected override void Late()
    {
        bool hasRoom = garage.currentMenu is "Garage" or "LookCar" or "Drive" or "Maps";
        middle += ((hasRoom ? 1 : 0) - middle) * (1 - MathF.Exp(-Clock.RealFrameTime / Shift));
        var rig = Object.Parent!.Transform;
        var place = home with { X = rig.ToLocal(garage.carPosition.Transform.Position).X * middle };
        Transform.LocalPosition = place with { Z = place.Z + StepInside(rig.ToWorld(place), rig.Forward) };
    }

    /// <summary>How far to go ahead until there is neither roof nor wall.</summary>
    static float StepInside(Vector3 place, Vector3 ahead)
    {
        float step = place.Y > Height && ahead.Y < 0 ? (Height - place.Y) / ahead.Y : 0;
        Vector2 flat = new(place.X, place.Z), way = new(ahead.X, ahead.Z);
        // Where the line of sight enters the circle that is free of walls.
        float along = Vector2.Dot(flat, way), size = way.LengthSquared(), beyond = flat.LengthSquared() - Reach * Reach;
        return beyond > 0 && along < 0 ? MathF.Max(step, (-along - MathF.Sqrt(MathF.Max(0, along * along - size * beyond))) / size) : step;
    }
}
