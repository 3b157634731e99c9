/*
 * Gives the menu controller its own switching of areas, working on its gpm. Enabling or disabling
 * an area changes its parent object and, except for the city's and port's enabling, sets the
 * connecting roads too. Only the city's methods touch camera distance, headlights and traffic:
 * they widen the view when it goes with offroad or airport shown, and restore it when it returns.
 */
namespace Game.Cars;

// A map may have up to four areas. Those that one has left are taken out, and only roads between neighbours are there.
public sealed partial class MenuController
{
    public float defaultCameraFar;              // metres; as the graphics level wants it
    /// <summary>
    /// EnableCity writes this back to the headlight, so it must hold the ordinary length by then.
    /// </summary>
    public float defaultRange;                  // metres that the headlights reach

    // Without the city around it one sees farther.
    const float OffroadView = 2.2f, AirportView = 3;
    const float WideHeadlights = 150;           // metres

    public void EnableCity()
    {
        SetView(1, defaultRange);
        Switch(true, gpm.cityParent, gpm.cityDetailsParent);
        ShowTraffic(true);
    }

    public void DisableCity()
    {
        // A repeated call ends here, leaving roads and view as the first one set them.
        if (!IsShown(gpm.cityParent)) return;
        if (IsShown(gpm.portParent)) ShowRoads(portCity: true);
        if (IsShown(gpm.offroadParent))
        {
            ShowRoads(cityOffroad: null, airportOffroad: true);
            SetView(OffroadView, WideHeadlights);
        }
        // Checked last, so the airport outranks offroad: with both shown and a defaultCameraFar of
        // 1000, the far distance is set to 2200 and then to 3000, and cityOffroad ends off.
        if (IsShown(gpm.airportParent))
        {
            ShowRoads(cityAirport: true, airportOffroad: true);
            SetView(AirportView, WideHeadlights);
        }
        Switch(false, gpm.cityParent, gpm.cityDetailsParent);
        ShowTraffic(false);
    }

    public void EnablePort() => Switch(true, gpm.portParent);

    public void DisablePort()
    {
        if (!IsShown(gpm.portParent)) return;
        Switch(false, gpm.portParent);
        ShowRoads(cityOffroad: true, cityAirport: true, portCity: true, airportOffroad: null);
    }

    public void EnableOffroad()
    {
        if (gpm.offroadParent == null && World.Assets.Find<Template>("Misc/OffroadParent") is { } land) gpm.offroadParent = World.Instantiate(land);
        Switch(true, gpm.offroadParent);
        // The two roads not named, cityAirport and portCity, go off here.
        ShowRoads(cityOffroad: true, airportOffroad: true);
    }

    public void DisableOffroad()
    {
        if (!IsShown(gpm.offroadParent)) return;
        Switch(false, gpm.offroadParent);
        // If neither city nor airport is shown, the roads stay as they are.
        if (IsShown(gpm.cityParent)) ShowRoads(cityOffroad: true, cityAirport: true, portCity: true);
        if (IsShown(gpm.airportParent)) ShowRoads(cityAirport: true, airportOffroad: true, portCity: null);
    }

    public void EnableAirport()
    {
        Switch(true, gpm.airportParent);
        ShowRoads(cityAirport: true, airportOffroad: true);
    }

    public void DisableAirport()
    {
        if (!IsShown(gpm.airportParent)) return;
        Switch(false, gpm.airportParent);
        if (IsShown(gpm.cityParent)) ShowRoads(cityOffroad: true, portCity: true, cityAirport: null);
        // With the city shown too, this case has the last word: cityAirport goes off and
        // airportOffroad on, while portCity keeps the true it got above.
        if (IsShown(gpm.offroadParent)) ShowRoads(cityOffroad: true, airportOffroad: true, portCity: null);
    }

    /// <summary>The traffic's cars stay where they are while they are out.</summary>
    public void ShowTraffic(bool shown)
    {
        // Switches the spawner's Cars, not the spawner object itself, and does nothing outside
        // traffic mode.
        if (TheManager.trafficMode) gpm.trafficSpawnerObject?.Get<TrafficSpawner>().Cars?.IsOn = shown;
    }

    /// <summary>Null leaves a road as it is.</summary>
    void ShowRoads(bool? cityOffroad = false, bool? cityAirport = false, bool? portCity = false, bool? airportOffroad = false)
    {
        // Null falls through to the road's present state, which is written back unchanged.
        gpm.cityOffroadConnection?.IsOn = cityOffroad ?? gpm.cityOffroadConnection.IsOn;
        gpm.cityAirportConnection?.IsOn = cityAirport ?? gpm.cityAirportConnection.IsOn;
        gpm.portCityConnection?.IsOn = portCity ?? gpm.portCityConnection.IsOn;
        gpm.airportOffroadConnection?.IsOn = airportOffroad ?? gpm.airportOffroadConnection.IsOn;
    }

    void SetView(float times, float headlights)
    {
        TheManager.mainGamePlayCam.Far = defaultCameraFar * times;
        TheManager.headLight?.Length = headlights;
    }

    /// <summary>
    /// A null area counts as not shown, so an area the map lacks needs no check of its own.
    /// </summary>
    static bool IsShown(SceneObject? area) => area is { IsActive: true };

    static void Switch(bool on, params ReadOnlySpan<SceneObject?> parts)
    {
        foreach (var part in parts) part?.IsOn = on;
    }
}
