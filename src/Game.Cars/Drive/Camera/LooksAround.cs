namespace Game.Cars;

/// <summary>
/// Whoever moves the mouse or leans the right stick sees what is beside his car and behind it. The view comes back as soon as he lets the stick go, or
/// drives on without touching the mouse.
/// </summary>
public sealed class LooksAround : Component
{
    const float ByMouse = 0.2f;             // degrees for each unit of the screen
    const float Behind = 180, Highest = 30, Lowest = -10;       // degrees
    const float Rests = 0.8f;               // seconds after which the mouse means nothing any more
    const float Drives = 2;                 // metres per second; who stands has time to look
    const float Follows = 9;                // share of what is missing, per second

    Vector2 wanted;
    double restsAt;
    bool isByStick;

    /// <summary>Degrees to the right and up by which it looks past the road.</summary>
    public Vector2 Way { get; private set; }

    protected override void Sense()
    {
        if (Clock.Scale == 0) return;
        var (stick, mouse) = World.Screen.HasPanel ? default : (World.Input.LookStick, World.Input.LocksCursor ? World.Input.MouseWay : Vector2.Zero);
        if (stick != Vector2.Zero) (wanted, isByStick) = (Leant(stick), true);
        else if (isByStick) (wanted, isByStick) = (Vector2.Zero, false);
        else if (mouse != Vector2.Zero)
        {
            wanted += mouse * ByMouse;
            wanted = new(Math.Clamp(wanted.X, -Behind, Behind), Math.Clamp(wanted.Y, Lowest, Highest));
            restsAt = Clock.GameTime + Rests;
        }
        else if (Clock.GameTime > restsAt && TheManager.carObject?.Find<Body>()?.Velocity.Length() > Drives) wanted = Vector2.Zero;
        Way += (wanted - Way) * Clock.Share(Follows);
    }

    /// <summary>It points to where he looks: to the right, back, and ahead only up.</summary>
    static Vector2 Leant(Vector2 stick)
        => new(MathF.Atan2(stick.X, stick.Y) * Angles.ToDegrees * stick.Length(), MathF.Max(0, stick.Y) * Highest);
}
