namespace Game.Cars;

/// <summary>Tells the drive what the car drives into, and knows whether it is in the air.</summary>
[OncePerBody]
public sealed class CarCollision : Component
{
    public MenuController menuController = null!;

    public bool grounded;                   // stands on its wheels
    public bool firstTimeGrounded;          // has landed once since the scene began
    public bool touched;                    // has hit something in the air, so this jump doesn't count
}
