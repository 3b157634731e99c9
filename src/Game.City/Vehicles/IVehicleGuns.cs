namespace Game.Vehicle;

/// <summary>What fires from a vehicle while the hero drives it. It lives in a pool.</summary>
public interface IVehicleGuns
{
    /// <summary>The one that has to be loaded for each shot.</summary>
    RangedWeapon Launcher { get; }

    /// <summary>How far beside where the player looks they hit somebody: the cosine. Below -1 it may be anywhere.</summary>
    float LeastAhead { get; }

    void DeInit();
}
