namespace RooftopRedline.Content;

/// <summary>
/// Stands a little beside and before its rig: it keeps the car in the middle of what panels and cards leave of the picture, goes to the part that
/// is being changed, and comes nearer where the rig would carry it through the roof or a wall.
/// </summary>
sealed class GarageEye(MainGarageManager garage) : Component
{
    const float Height = 4.1f, Reach = 8.2f;            // metres, from the middle of the hall
    const float Shift = 0.35f;                          // seconds until most of a change of place is done

    const float CarMiddle = 0.62f;                      // metres above the floor
    const float BesidePanel = 0.3f, BesideMenu = -0.24f, AboveCards = 0.3f, AboveFigures = 0.12f, BelowMiddle = -0.11f;     // shares of half the picture
    const float WalksAway = 35;                         // degrees that somebody has turned: he wants to see the whole car

    Vector3 home, part = Vector3.UnitY * CarMiddle;     // part: what one looks at, from the middle of the car
    CloseUp view = new(CarPart.Body, 5, 0.5f);
    float aside, lift, near;                            // near: 1 in front of that part, 0 where the rig is

    float Aside => garage.tuning.IsAtWorkbench ? BesidePanel : garage.page is GaragePage.Start or GaragePage.Drive ? BesideMenu : 0;

    /// <summary>How far the car stands above the middle, so that what lies below doesn't hide it.</summary>
    float Lift => garage.page switch
    {
        GaragePage.Upgrade => AboveFigures,
        GaragePage.Visual or GaragePage.Parts when garage.tuning.job == null => AboveCards,
        GaragePage.Cars => World.Screen.Size.X < CarsPage.Narrow ? AboveFigures : BelowMiddle,
        _ => 0,
    };

    CloseUp? View => garage.tuning.change?.CloseUp;

    protected override void Created() => (home, aside, lift) = (Transform.LocalPosition, Aside, Lift);

    protected override void Late()
    {
        float share = 1 - MathF.Exp(-Clock.RealFrameTime / Shift);
        aside += (Aside - aside) * share;
        lift += (Lift - lift) * share;

        GoNear(share);

        var rig = Object.Parent!.Transform;
        var car = rig.ToLocal(garage.lineUp.carPosition.Transform.ToWorld(part));
        float tall = MathF.Tan(garage.rig.mainCamera.FieldOfView / 2 * Angles.ToRadians), wide = tall * World.Screen.Size.X / World.Screen.Size.Y;
        float yaw = view.Turn * near, distance = Blend.Linear(car.Z - home.Z, view.Distance, near);
        var way = Rotations.About(Vector3.UnitY, yaw);
        Vector3 right = Vector3.Transform(Vector3.UnitX, way), ahead = Vector3.Transform(Vector3.UnitZ, way);
        var place = car + right * (aside * wide * distance) - ahead * distance;
        place.Y = Blend.Linear(home.Y, car.Y + view.Above, near);
        float step = StepInside(rig.ToWorld(place), Vector3.Transform(ahead, rig.Rotation));
        Transform.LocalPosition = place + ahead * step;
        float pitch = MathF.Atan2(place.Y - car.Y, distance - step) + MathF.Atan(lift * tall);
        Transform.LocalAngles = new(pitch * Angles.ToDegrees, yaw, 0);
    }

    void GoNear(float share)
    {
        float turned = 2 * MathF.Acos(MathF.Min(1, MathF.Abs(garage.rig.cameraRotatePivot.Transform.LocalRotation.W))) * Angles.ToDegrees;
        if (View is { } wanted)
        {
            view = new(wanted.Part, Blend.Linear(view.Distance, wanted.Distance, share), Blend.Linear(view.Above, wanted.Above, share),
                Blend.Linear(view.Turn, wanted.Turn, share));
            near += (Math.Clamp(1 - turned / WalksAway, 0, 1) - near) * share;
        }
        else near -= near * share;
        var goal = View is { } shown ? CarPlaces.Of(shown.Part, TheManager.carObject) : Vector3.Zero;
        part += (Vector3.Lerp(Vector3.UnitY * CarMiddle, goal, near) - part) * share;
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
