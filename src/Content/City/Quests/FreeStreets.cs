namespace RooftopRedline.Content;

/// <summary>
/// Where a quest needs room to drive, other cars and strollers stay out of that street for as long as the player follows the quest, and nobody parks
/// there. The police has been told, too: whoever comes to drive there has lost them.
/// </summary>
sealed class FreeStreets : Component
{
    const float Period = 1;             // seconds
    const float Aside = 5;              // metres from the middle of the street
    const float Told = 90;              // metres, so that a police car on his heels stops before it stands in his way

    Vector3[]? free;
    ParkedVehicles? parked;

    protected override void Started()
    {
        parked = World.Find<ParkedVehicles>();
        Every(Period, Arrange);
    }

    void Arrange()
    {
        if (!TrafficManager.InstanceExists) return;
        var quest = GameEventManager.Instance.MarkedQwest;
        var street = quest?.FreeStreet;
        if (street != null && quest!.currentTask is VehiclePointTask && Distance(street, PlayerInteractionsManager.Instance.GetPlayerPosition()) < Told)
            FactionsManager.Instance.Vanish();
        if (street == free) return;
        free = street;
        Predicate<Vector3>? isFree = street == null ? null : place => Distance(street, place) < Aside;
        TrafficManager.Instance.KeepFree(isFree);
        parked?.IsKeptFree = isFree;
    }

    static float Distance(Vector3[] street, Vector3 place) => Vector3.Distance(place, new Leg(street[0], street[1]).Nearest(place));
}
