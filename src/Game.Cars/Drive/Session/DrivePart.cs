namespace Game.Cars;

/// <summary>One concern of the drive. It holds what it alone needs, and finds the others through the drive's controller.</summary>
[Order(-80)]
public abstract class DrivePart : Component
{
    protected MenuController Drive => field ??= Object.Get<MenuController>();

    protected static RoadCar kervController => TheManager.kerv_controller;
    protected static Transform Car => TheManager.carObject.Transform;
    protected static Body CarBody => TheManager.carObject.Get<Body>();
}
