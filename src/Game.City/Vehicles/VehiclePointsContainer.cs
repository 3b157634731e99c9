namespace Game.Vehicle;

public abstract partial class DrivableVehicle
{
    /// <summary>Places on a vehicle that others ask for.</summary>
    public sealed class VehiclePointsContainer
    {
        public Transform? CenterOfMass;
        public Transform? DriverPosition;
        public Transform? TrafficDriverPosition;
        public Transform? JumpOutPosition;

        /// <summary>
        /// Where the hero enters and leaves, the same on the other side, where a driver is thrown out, where the hero enters over him, where a dead
        /// one falls.
        /// </summary>
        public List<Transform> EnterFromPositions = [];
    }
}
