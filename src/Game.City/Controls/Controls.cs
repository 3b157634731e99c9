/*
 * Forwards named input queries to the current world's registry, and panel switches to
 * ControlsPanelManager. It keeps no state of its own, so an answer is as fresh as the registry
 * behind it.
 */
namespace Game.GlobalComponent;

/// <summary>What the player does, by name. A control that isn't shown reads 0 and not pressed.</summary>
public static class Controls
{
    /// <summary>
    /// Looked up on each call, so queries follow World.Current when another world takes its place.
    /// </summary>
    static InputRegistry Registry => World.Current.Input.Registry;

    public static float GetAxis(string axeName) => Registry.Axis(axeName);
    public static bool GetButton(string btnName) => Registry.IsHeld(btnName);
    public static bool GetButtonDown(string btnName) => Registry.WentDown(btnName);
    public static bool GetButtonUp(string btnName) => Registry.WentUp(btnName);

    public static void SetControlsByType(ControlsType type) => ControlsPanelManager.Instance.SwitchPanel(type);
    public static void SetControlsSubPanel(ControlsType type, int index) => ControlsPanelManager.Instance.SwitchSubPanel(type, index);

    /// <summary>Boats and planes keep what is shown.</summary>
    public static void SetControlsByVehicle(VehicleType vehicleType)
    {
        // Nullable, so that a vehicle type without an arm gives null and skips the switch below.
        // Motorbike leads to Moto, and Bicycle to Bike.
        ControlsType? panel = vehicleType switch
        {
            VehicleType.Car => ControlsType.Car,
            VehicleType.Motorbike => ControlsType.Moto,
            VehicleType.Bicycle => ControlsType.Bike,
            VehicleType.Tank => ControlsType.Tank,
            VehicleType.Copter => ControlsType.Copter,
            VehicleType.Mech => ControlsType.Mech,
            _ => null,
        };
        if (panel is { } type) SetControlsByType(type);
    }
}
