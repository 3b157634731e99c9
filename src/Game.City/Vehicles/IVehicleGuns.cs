namespace Game.Vehicle;

/// <summary>What fires from a vehicle while the hero drives it. It lives in a pool.</summary>
public interface IVehicleGuns
{
    /// <summary>The one that has to be loaded for each shot.</summary>
    RangedWeapon Launcher { get; }

    void DeInit();
}
