namespace Game.Cars;

/// <summary>Puts a camera on the tower that sees a car now: there is one for each stretch of the lap. A <see cref="StaticCam"/> turns it.</summary>
public sealed class TowerCut : Component
{
    public readonly record struct Tower(Vector3 Place, float From, float To);       // metres of the lap; may begin before the line

    public Tower[] towers = [];
    public TrackManager racer = null!;

    const float FarthestZoom = 9, WidestZoom = 46;      // degrees
    const float Lens = 1.6f;                // metres before the man who holds it, and his roof
    const float Frames = 7;                 // metres around the car that the picture shows

    Camera eye = null!;
    Tower now;

    protected override void Created() => eye = Object.Get<Camera>();

    protected override void Late()
    {
        float at = racer._progressDistance % TrackManager.LapLength;
        if (!Covers(now, at) && Array.Find(towers, tower => Covers(tower, at)) is { To: > 0 } next) now = next;
        if (now.To == 0) now = towers[0];
        var sight = racer.Transform.Position - now.Place;
        float distance = sight.Length();
        eye.FieldOfView = Math.Clamp(2 * MathF.Atan2(Frames, distance) * Angles.ToDegrees, FarthestZoom, WidestZoom);
        Transform.Position = now.Place + sight.Normalized * Lens;
    }

    static bool Covers(Tower tower, float at) => at >= tower.From && at < tower.To || at - TrackManager.LapLength >= tower.From;
}
