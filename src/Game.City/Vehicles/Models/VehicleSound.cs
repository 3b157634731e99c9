namespace Game.Vehicle;

/// <summary>The engine of a vehicle as one hears it.</summary>
public sealed class VehicleSound : Component
{
    public Sound? GearShiftSound, Horn;
    public List<Sound> EngineSounds = [];       // one for each gear
}
