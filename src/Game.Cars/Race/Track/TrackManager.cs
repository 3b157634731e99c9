namespace Game.Cars;

/// <summary>Knows how far a race car has come, and keeps a marker on the road ahead of it.</summary>
public sealed class TrackManager : Component
{
    public const float LapLength = 1860;    // metres

    public WaypointManager _waypointManager = null!;
    public Transform _target = null!;       // the marker
    public float _lato = 5, _latf = 0.1f;   // metres that it is ahead, and more for each metre per second
    public float _laso = 10, _lasf = 0.2f;  // the same for the place whose direction it shows
    public string _cName = "";              // the driver's
    public int _startPosition = 1;          // the player's place now
    public float _progressDistance;         // metres, over all laps

    const float Catches = 30;               // times what it lacks, in a second

    float _speed;
    Vector3 _lastPosition;

    public WaypointManager.RoutePoint _progressPoint { get; private set; }

    /// <summary>Metres along the way where the marker stands.</summary>
    public float TargetDistance { get; private set; }

    public int CurrentLap => (int)(_progressDistance / LapLength + 1);

    protected override void Started() => (_progressDistance, _lastPosition) = (0, Transform.Position);

    protected override void Frame()
    {
        var place = Transform.Position;
        if (Clock.FrameTime > 0)
            _speed = Blend.Linear(_speed, Vector3.Distance(_lastPosition, place) / Clock.FrameTime, Clock.FrameTime);
        TargetDistance = _progressDistance + _lato + _latf * _speed;
        _target.Position = _waypointManager.GetRoutePosition(TargetDistance);
        _target.Forward = _waypointManager.GetRoutePoint(_progressDistance + _laso + _lasf * _speed).direction;
        _progressPoint = _waypointManager.GetRoutePoint(_progressDistance);
        var behind = _progressPoint.position - place;
        // Only what lies along the way: who drives beside the middle isn't farther for it.
        float ahead = -Vector3.Dot(behind, _progressPoint.direction);
        if (ahead > 0) _progressDistance += ahead * Clock.Share(Catches);
        _lastPosition = place;
    }
}
