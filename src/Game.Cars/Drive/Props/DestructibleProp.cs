namespace Game.Cars;

/// <summary>Breaks when the car drives into it.</summary>
public sealed class DestructibleProp : Component
{
    public required Template objectToInstantiate;       // what is left of it
}
