namespace RooftopRedline.Content;

/// <summary>
/// Stands a little beside and before its rig: it keeps the car in the middle of the picture as long as no panel takes room beside it, and comes
/// nearer where the rig would carry it through the roof or a wall.
/// </summary>
sealed class GarageEye(MainGarageManager garage) : Component
{
    const float Height = 4.1f, Reach = 8.2f;            // metres, from the middle of the hall
    const float Shift = 0.35f;                          // seconds until most of a change of place is done

    const float CarMiddle = 0.62f;                      // metres above the floor
    const float BesidePanel = 0.3f, AboveCards = 0.3f, AboveFigures = 0.12f;       // shares of half the picture

    Vector3 home, homeAngles;
    float aside, lift, aims;                            // aims: 1 keeps the car's height in the picture, 0 leaves it to the rig

    protected override void Created() => (home, homeAngles) = (Transform.LocalPosition, Transform.LocalAngles);

    protected override void Late()
    {
        float share = 1 - MathF.Exp(-Clock.RealFrameTime / Shift);
        aside += ((garage.IsAtWorkbench ? BesidePanel : 0) - aside) * share;
        lift += ((garage.currentMenu == "Upgrade" ? AboveFigures : garage.IsAtWorkbench ? 0 : AboveCards) - lift) * share;
        aims += ((garage.currentMenu is "Upgrade" or "Visual" ? 1 : 0) - aims) * share;

        var rig = Object.Parent!.Transform;
        var car = rig.ToLocal(garage.carPosition.Transform.Position + Vector3.UnitY * CarMiddle);
        float tall = MathF.Tan(garage.mainCamera.FieldOfView / 2 * Angles.ToRadians), wide = tall * World.Screen.Size.X / World.Screen.Size.Y;
        var place = home with { X = car.X + aside * wide * (car.Z - home.Z) };
        place.Z += StepInside(rig.ToWorld(place), rig.Forward);
        Transform.LocalPosition = place;
        float pitch = (MathF.Atan2(place.Y - car.Y, car.Z - place.Z) + MathF.Atan(lift * tall)) * Angles.ToDegrees;
        Transform.LocalAngles = homeAngles with { X = Blend.Linear(homeAngles.X, pitch, aims) };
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
