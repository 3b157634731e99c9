/*
 * Switches the city, port, offroad and airport parents, and with them the four connecting roads,
 * the view distance, the headlights and the traffic. The Enable methods switch an area on whatever
 * its state, while the Disable methods return at once if theirs is not shown, then choose the
 * roads by which other areas still are. State lives in the scene objects held by Drive.gpm, so the
 * outcome depends on the order in which areas are switched.
 */
namespace Game.Cars;

/// <summary>A map may have up to four areas. Those that one has left are taken out, and only roads between neighbours are there.</summary>
public sealed class MapAreas : DrivePart
{
    /// <summary>
    /// SetView multiplies this, so it must be set before the city is switched either way.
    /// </summary>
    public float defaultCameraFar;              // metres; as the graphics level wants it
    public float defaultRange;                  // metres that the headlights reach

    // Without the city around it one sees farther.
    const float OffroadView = 2.2f, AirportView = 3;
    const float WideHeadlights = 150;           // metres

    /// <summary>
    /// Taken at the start, before SetView overwrites the headlight's length; without a headlight it
    /// is 0.
    /// </summary>
    protected override void Started() => defaultRange = TheManager.headLight?.Length ?? 0;

    public void EnableCity()
    {
        SetView(1, defaultRange);
        Switch(true, Drive.gpm.cityParent, Drive.gpm.cityDetailsParent);
        ShowTraffic(true);
    }

    public void DisableCity()
    {
        if (!IsShown(Drive.gpm.cityParent)) return;
        if (IsShown(Drive.gpm.portParent)) ShowRoads(portCity: true);
        // Each later case overrides the roads and view of the one before. With port and offroad
        // both shown, portCity goes on above and off again here.
        if (IsShown(Drive.gpm.offroadParent))
        {
            ShowRoads(cityOffroad: null, airportOffroad: true);
            SetView(OffroadView, WideHeadlights);
        }
        if (IsShown(Drive.gpm.airportParent))
        {
            ShowRoads(cityAirport: true, airportOffroad: true);
            SetView(AirportView, WideHeadlights);
        }
        Switch(false, Drive.gpm.cityParent, Drive.gpm.cityDetailsParent);
        ShowTraffic(false);
    }

    public void EnablePort() => Switch(true, Drive.gpm.portParent);

    public void DisablePort()
    {
        if (!IsShown(Drive.gpm.portParent)) return;
        Switch(false, Drive.gpm.portParent);
        // All three city roads come on, whether or not the city is shown; only airportOffroad
        // stays as it was.
        ShowRoads(cityOffroad: true, cityAirport: true, portCity: true, airportOffroad: null);
    }

    public void EnableOffroad()
    {
        // Loaded on first need and then kept; if no template is found the parent stays null and
        // Switch passes over it.
        if (Drive.gpm.offroadParent == null && World.Assets.Find<Template>("Misc/OffroadParent") is { } land) Drive.gpm.offroadParent = World.Instantiate(land);
        Switch(true, Drive.gpm.offroadParent);
        ShowRoads(cityOffroad: true, airportOffroad: true);
    }

    public void DisableOffroad()
    {
        if (!IsShown(Drive.gpm.offroadParent)) return;
        Switch(false, Drive.gpm.offroadParent);
        if (IsShown(Drive.gpm.cityParent)) ShowRoads(cityOffroad: true, cityAirport: true, portCity: true);
        // Runs after the city's case and wins: with both shown, cityOffroad ends off, while null
        // keeps the portCity just switched on.
        if (IsShown(Drive.gpm.airportParent)) ShowRoads(cityAirport: true, airportOffroad: true, portCity: null);
    }

    public void EnableAirport()
    {
        Switch(true, Drive.gpm.airportParent);
        ShowRoads(cityAirport: true, airportOffroad: true);
    }

    public void DisableAirport()
    {
        if (!IsShown(Drive.gpm.airportParent)) return;
        Switch(false, Drive.gpm.airportParent);
        if (IsShown(Drive.gpm.cityParent)) ShowRoads(cityOffroad: true, portCity: true, cityAirport: null);
        if (IsShown(Drive.gpm.offroadParent)) ShowRoads(cityOffroad: true, airportOffroad: true, portCity: null);
    }

    /// <summary>The traffic's cars stay where they are while they are out.</summary>
    public void ShowTraffic(bool shown)
    {
        if (TheManager.trafficMode) Drive.gpm.trafficSpawnerObject?.Get<TrafficSpawner>().Cars?.IsOn = shown;
    }

    /// <summary>Null leaves a road as it is.</summary>
    void ShowRoads(bool? cityOffroad = false, bool? cityAirport = false, bool? portCity = false, bool? airportOffroad = false)
    {
        // An argument left out means false, so a caller switches off each road it does not name. A
        // road that is null is skipped, and its right side is not evaluated.
        Drive.gpm.cityOffroadConnection?.IsOn = cityOffroad ?? Drive.gpm.cityOffroadConnection.IsOn;
        Drive.gpm.cityAirportConnection?.IsOn = cityAirport ?? Drive.gpm.cityAirportConnection.IsOn;
        Drive.gpm.portCityConnection?.IsOn = portCity ?? Drive.gpm.portCityConnection.IsOn;
        Drive.gpm.airportOffroadConnection?.IsOn = airportOffroad ?? Drive.gpm.airportOffroadConnection.IsOn;
    }

    void SetView(float times, float headlights)
    {
        TheManager.mainGamePlayCam.Far = defaultCameraFar * times;
        TheManager.headLight?.Length = headlights;
    }

    static bool IsShown(SceneObject? area) => area is { IsActive: true };

    static void Switch(bool on, params ReadOnlySpan<SceneObject?> parts)
    {
        foreach (var part in parts) part?.IsOn = on;
    }
}
