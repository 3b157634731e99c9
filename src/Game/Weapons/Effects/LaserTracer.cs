/*
 * Draws a jittered line from the muzzle to the last hit after each attack of the gun on the same
 * object. The attack event fills the points and notes the time; Frame empties them once LifeTime
 * has passed, and Disabled does so at once. Each change to the points must be followed by Show,
 * which hands them to the line.
 */
using System.Runtime.InteropServices;

namespace Game.Weapons;

/// <summary>Draws the beam of the gun beside it: a line that trembles a little and is gone in half a second.</summary>
public sealed class LaserTracer : Component
{
    const float BeforeTheFirstShot = 100;       // metres

    public Line Beam = null!;
    public float SegmentLength = 5, LaserScatter = 0.2f;        // metres
    public float LifeTime = 0.5f;                               // seconds

    readonly List<Vector3> points = [];
    RangedWeapon currentRangedWeapon = null!;
    double lastLaserTime;

    protected override void Created()
    {
        currentRangedWeapon = Object.Get<RangedWeapon>();
        currentRangedWeapon.AfterAttackEvent += AttackEvent;
    }

    void AttackEvent(Weapon weapon)
    {
        ShootLaser();
        lastLaserTime = Clock.GameTime;
    }

    void ShootLaser()
    {
        if (!IsActive || currentRangedWeapon.Muzzle is not { } muzzle) return;
        var (from, way) = (muzzle.Position, currentRangedWeapon.LastHitDirectionVector.Normalized);
        var end = currentRangedWeapon.LastHitPosition;
        // A hit position of zero counts as no hit, and the beam then runs 100 metres along the
        // shot.
        float length = end == Vector3.Zero ? BeforeTheFirstShot : Vector3.Distance(from, end);
        points.Clear();
        points.Add(from);
        // Only the inner points tremble; both ends stay exact. A beam of 12 metres with segments
        // of 5 gets points at 0, 5, 10 and 12.
        for (float at = SegmentLength; at < length; at += SegmentLength)
            points.Add(from + way * at + muzzle.Right * Jitter + muzzle.Up * Jitter);
        points.Add(from + way * length);
        Show();
    }

    float Jitter => World.Random.Between(-LaserScatter, LaserScatter);

    protected override void Frame()
    {
        // The empty list doubles as the sign that nothing is shown, so the line is cleared just
        // once.
        if (points.Count == 0 || Clock.GameTime <= lastLaserTime + LifeTime) return;
        points.Clear();
        Show();
    }

    protected override void Disabled()
    {
        points.Clear();
        Show();
    }

    /// <summary>
    /// The span looks straight into the list, so the list must not grow or shrink while Draw reads
    /// it.
    /// </summary>
    void Show() => Beam.Draw(CollectionsMarshal.AsSpan(points));
}
