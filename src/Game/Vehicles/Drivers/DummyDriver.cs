namespace Game.Vehicle;

/// <summary>The figure at the wheel of a vehicle that the game drives.</summary>
public abstract class DummyDriver : Component
{
    public bool DriverDead;
    public DriverStatus? DriverStatus;

    /// <summary>Somebody sits there.</summary>
    public abstract bool HaveDriver { get; }

    /// <summary>The health of those whom he stands for.</summary>
    public abstract HitEntity? DriverNPCStatus { get; }

    /// <summary>He has died in his seat.</summary>
    public abstract void DriverDie();

    /// <summary>He climbs out, or is pulled out by whoever wants the vehicle.</summary>
    public abstract void InitOutOfVehicle(bool force, HitEntity? disturber, bool isReplaceOnRagdoll);

    /// <summary>He is thrown out and lies there.</summary>
    public abstract void DropRagdoll(HitEntity? disturber, Vector3 direction, bool canWakeUp, bool isOnWater, float waterHight);
}
