namespace Game.Cars;

/// <summary>Sets the stage of every drive scene before anybody else wakes up: the car, the events that wait, prizes, traffic, light.</summary>
[Order(-90)]
public sealed class GamePlayManager : Component
{
    /// <summary>Here the player's car stands at the beginning, looking ahead.</summary>
    public SceneObject carStartPositionMain = null!;

    public MenuController menuController = null!;

    /// <summary>Where all event starters hang.</summary>
    public SceneObject eventsParent = null!;

    /// <summary>Money that lies about, hidden during a run.</summary>
    public SceneObject? cashParent;

    public SceneObject? trafficSpawnerObject;

    /// <summary>Places whose details are only there while the car is near. The first child of each holds them.</summary>
    public List<SceneObject> detailAreas = [];
    public SceneObject? detailAreasParent;

    // Areas of the map and the roads between them; a small map has only the city.
    public SceneObject? cityParent, cityDetailsParent, portParent, airportParent, offroadParent;
    public SceneObject? cityOffroadConnection, cityAirportConnection, portCityConnection, airportOffroadConnection;

    public void SetActiveAllDetailAreas(bool active)
    {
        foreach (var area in detailAreas) area.Children[0].IsOn = active;
    }
}
