namespace Game.Cars;

/// <summary>A page, a window or a concern of the garage: it holds what it alone needs, and its operations are what the buttons there do.</summary>
public abstract class GarageSection(MainGarageManager garage)
{
    protected readonly MainGarageManager Garage = garage;

    protected CarLineUp Cars => Garage.lineUp;
    protected GarageRig Rig => Garage.rig;
    protected World World => Garage.World;

    protected Routine StartRoutine(IEnumerator<Wait> steps) => Garage.StartRoutine(steps);
}
