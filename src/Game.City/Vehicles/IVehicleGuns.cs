namespace Game.Vehicle;

/// <summary>What fires from a vehicle while the hero drives it. It lives in a pool.</summary>
public interface IVehicleGuns
{
    void DeInit();
}
