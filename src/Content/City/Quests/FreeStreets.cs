namespace RooftopRedline.Content;

/// <summary>Where a quest needs room to drive, other cars stay out of that street for as long as the player follows the quest.</summary>
sealed class FreeStreets : Component
{
    const float Period = 1;             // seconds
    const float Aside = 5;              // metres from the middle of the street

    Vector3[]? free;

    protected override void Started() => Every(Period, Arrange);

    void Arrange()
    {
        if (!TrafficManager.InstanceExists) return;
        var street = GameEventManager.Instance.MarkedQwest?.FreeStreet;
        if (street == free) return;
        free = street;
        TrafficManager.Instance.KeepFree(street == null ? null : place => LiesOn(street, place));
    }

    static bool LiesOn(Vector3[] street, Vector3 place)
    {
        var way = street[1] - street[0];
        float share = Math.Clamp(Vector3.Dot(place - street[0], way) / way.LengthSquared(), 0, 1);
        return Vector3.Distance(place, street[0] + way * share) < Aside;
    }
}
