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

    float _speed, behind;                   // metres that he has lost again, since he turned round or was put back
    Vector3 _lastPosition;

    public WaypointManager.RoutePoint _progressPoint { get; private set; }

    /// <summary>Metres along the way where the marker stands.</summary>
    public float TargetDistance { get; private set; }

    /// <summary>Metres along the way where the car is now. What it has come never becomes less.</summary>
    public float Here => _progressDistance - behind;

    public int CurrentLap => (int)(_progressDistance / LapLength + 1);

    protected override void Started() => (_progressDistance, _lastPosition) = (0, Transform.Position);

    /// <summary>The car was put there.</summary>
    internal void GoOnFrom(float place) => behind = _progressDistance - place;

    protected override void Frame()
    {
        var place = Transform.Position;
        if (Clock.FrameTime > 0)
            _speed = Blend.Linear(_speed, Vector3.Distance(_lastPosition, place) / Clock.FrameTime, Clock.FrameTime);
        TargetDistance = _progressDistance + _lato + _latf * _speed;
        _target.Position = _waypointManager.GetRoutePosition(TargetDistance);
        _target.Forward = _waypointManager.GetRoutePoint(_progressDistance + _laso + _lasf * _speed).direction;
        _progressPoint = _waypointManager.GetRoutePoint(_progressDistance);
        var here = _waypointManager.GetRoutePoint(Here);
        behind = MathF.Max(0, behind - Vector3.Dot(place - here.position, here.direction));
        // Only what lies along the way: who drives beside the middle isn't farther for it.
        float ahead = Vector3.Dot(place - _progressPoint.position, _progressPoint.direction);
        if (behind == 0 && ahead > 0) _progressDistance += ahead * Clock.Share(Catches);
        _lastPosition = place;
    }
}
