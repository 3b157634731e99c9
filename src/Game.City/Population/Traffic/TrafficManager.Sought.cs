namespace Game.Traffic;

/// <summary>Somebody whom the hero has to find drives about near him, and comes round the next corner again whenever he has lost him.</summary>
public sealed partial class TrafficManager
{
    Predicate<DrivableVehicle>? seeks;

    /// <summary>The one that drives about for him, also once he has taken it.</summary>
    public DrivableVehicle? Sought { get; private set; }

    bool IsSoughtDue => seeks != null && Sought is not { IsFit: true };

    /// <param name="isSuch">Which of all that drive in the streets may be the one. None: nobody looks for any.</param>
    public void Seek(Predicate<DrivableVehicle>? isSuch) => seeks = isSuch;

    bool IsBeingSought(DrivableVehicle car) => seeks != null && car == Sought;

    void BeSought(DrivableVehicle car)
    {
        Sought = car;
        car.TrafficDriver?.Dawdle();
    }

    Template? FindSuch(CarList cars) => IsSoughtDue ? cars.m_Details.Find(template => seeks!(template.Prototype.Get<DrivableVehicle>())) : null;
}
