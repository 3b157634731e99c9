/*
 * Turns each attack of the gun into a line that fades. AfterAttackEvent leads to ShootLaser, which
 * lays the points from the muzzle to the last hit, and then the time of the shot is noted. Frame
 * fades the line from that time on. The line is borrowed from the pool at the first shot, redrawn
 * by later ones and given back when the component is disabled.
 */
using System.Runtime.InteropServices;

namespace Game.Weapons;

/// <summary>Draws the beam of the gun beside it: a line that trembles a little and is gone in half a second.</summary>
public class LaserTracer : Component
{
    const float BeforeTheFirstShot = 100;                       // metres

    public required Template LaserPrefab;                       // with a `Line`
    public float SegmentLength = 5, LaserScatter = 0.2f;        // metres
    public float LifeTime = 0.5f;                               // seconds

    protected RangedWeapon currentRangedWeapon = null!;
    protected double lastLaserTime;

    readonly List<Vector3> points = [];
    Line? currentLaser;

    protected override void Created()
    {
        currentRangedWeapon = Object.Get<RangedWeapon>();
        currentRangedWeapon.AfterAttackEvent += AttackEvent;
    }

    protected override void Disabled() => PutAway(ref currentLaser);

    protected override void Frame() => Fade(currentLaser);

    void AttackEvent(Weapon weapon)
    {
        ShootLaser();
        lastLaserTime = Clock.GameTime;
    }

    public virtual void ShootLaser()
    {
        // The event still arrives while the component is off; without this check a line would be
        // borrowed after Disabled had put it away.
        if (IsActive && currentRangedWeapon.Muzzle is { } muzzle) LineFromMuzzle(muzzle, ref currentLaser);
    }

    /// <summary>To where the last shot ended.</summary>
    protected void LineFromMuzzle(Transform muzzle, ref Line? line)
    {
        line ??= PoolManager.Instance.GetFromPool<Line>(LaserPrefab);
        var (from, end) = (muzzle.Position, currentRangedWeapon.LastHitPosition);
        // Zero stands for a shot that met nothing; the beam then runs 100 metres along its
        // direction.
        if (end == Vector3.Zero) end = from + currentRangedWeapon.LastHitDirectionVector.Normalized * BeforeTheFirstShot;
        float length = Vector3.Distance(from, end);
        var way = (end - from).Normalized;          // the shot itself went from his shoulder
        points.Clear();
        points.Add(from);
        // Only the points in between tremble. For 12 metres in segments of 5 they lie near 5 and
        // 10, and the beam still ends exactly at 12.
        for (int i = 1; i < length / SegmentLength; i++)
            points.Add(from + way * (i * SegmentLength) + muzzle.Right * Jitter + muzzle.Up * Jitter);
        points.Add(from + way * length);
        line.Draw(CollectionsMarshal.AsSpan(points));
    }

    float Jitter => World.Random.Between(-LaserScatter, LaserScatter);

    protected void Fade(Line? line)
    {
        // With a LifeTime of 0.5 the strength is 1 at the shot and 0.5 after a quarter of a
        // second. Once the time is over, the line is drawn without points.
        line?.Strength = 1 - (float)((Clock.GameTime - lastLaserTime) / LifeTime);
        if (Clock.GameTime > lastLaserTime + LifeTime) line?.Draw();
    }

    /// <summary>
    /// Takes the field by reference to empty it, so the next shot borrows a new line.
    /// </summary>
    protected static void PutAway(ref Line? line)
    {
        line?.Draw();
        if (line.IsAlive) PoolManager.Instance.ReturnToPool(line);
        line = null;
    }
}
