/*
 * Chooses how the hero leaves the wheel, alive or dead. GetOut weighs deep water, vehicle type,
 * speed and exit animation, then hands over to StepOut or JumpOut. Die sends a car's driver
 * through JumpOut as well, but turns any other into a ragdoll at once.
 */
namespace Game.Character;

/// <summary>He sits at the wheel. How it drives is up to the vehicle.</summary>
public sealed class Drives(Ride ride) : Aboard(ride)
{
    const float DropFromSpeedCar = 15, DropFromSpeedMoto = 7, DropFromSpeedFastMoto = 20;           // metres per second
    const float JumpOutFromCarAnimationLenght = 1.05f, JumpOutFromMotoAnimationLenght = 0.2f, JumpOutFromHelicopterAnimationLenght = 2.7f;

    /// <summary>As one leaves such a vehicle at such a speed.</summary>
    internal void GetOut()
    {
        var vehicle = Vehicle;
        Ride.GetsOut = true;
        float speed = vehicle.MainRigidbody.Velocity.Length();
        // Order counts: deep water comes before type and speed, and each fast case before the
        // plain one of its type. A car at 20 without an exit animation lands in the second car
        // case and is stopped first.
        switch (vehicle.GetVehicleType())
        {
            case var _ when vehicle.DeepInWater:
                Ride.StepOut.Out(crash: true);
                break;
            case VehicleType.Car when speed >= DropFromSpeedCar && vehicle.HasExitAnimation():
                Ride.JumpOut.Out(JumpOutFromCarAnimationLenght, falls: true);
                break;
            case VehicleType.Car:
                // Without a controller it counts as a crash too.
                bool crash = vehicle.controller is not { } controller || !controller.EnabledToExit();
                vehicle.controller?.StopVehicle(inMoment: true);
                Ride.StepOut.Out(crash);
                break;
            case VehicleType.Motorbike when speed >= DropFromSpeedMoto:
                // At 10 he jumps and keeps his feet; from 20 on he ends as a ragdoll.
                Ride.JumpOut.Out(JumpOutFromMotoAnimationLenght, falls: speed >= DropFromSpeedFastMoto);
                vehicle.MainRigidbody.IsRollLocked = false;
                break;
            case VehicleType.Motorbike:
                vehicle.StopVehicle();
                Ride.StepOut.Out();
                break;
            case VehicleType.Copter when vehicle is DrivableHelicopter { IsGrounded: false }:
                Ride.JumpOut.Out(JumpOutFromHelicopterAnimationLenght, inAir: true);
                break;
            default:
                Ride.StepOut.Out();
                break;
        }
    }

    internal void Die()
    {
        // Even with length 0 JumpOut lands him only in a later step, and falls makes that landing
        // a ragdoll.
        if (Vehicle.GetVehicleType() == VehicleType.Car)
            Ride.JumpOut.Out(Vehicle.HasExitAnimation() ? JumpOutFromCarAnimationLenght : 0, falls: true, canWakeUp: false);
        else
        {
            Ride.LoseHold();
            Hero.ReplaceOnRagdoll(canWakeUp: false, isDrowning: false);
        }
    }
}
