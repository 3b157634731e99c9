namespace Game.Character;

/// <summary>How hard kicks and blasts push each kind of thing.</summary>
public sealed class ForceMultipliers
{
    public float none = 1.5f, car = 2, motorcycle = 1.5f, human = 5, ragdoll = 5, PDO = 1.5f, hevyVehicle = 0.3f;
}
