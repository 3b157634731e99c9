namespace Game.Traffic;

/// <summary>Vehicles to choose from.</summary>
public sealed class CarList : BaseListScriptable<Template>
{
    public Template GetRandomVehicle() => World.Current.Random.Pick(m_Details);
}
