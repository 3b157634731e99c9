namespace Game.Cars;

/// <summary>The glare of a lamp, which fades for whoever is far from that end of the car.</summary>
public abstract class LensFlare : Component
{
    public float distance;                  // metres to the eye, as last measured

    const float Reach = 70;                 // square metres by which it loses 1 of its brightness

    Glow lf = null!;
    float sb;                               // its brightness when it was new

    protected abstract Transform? Pivot { get; }
    protected virtual float Strength => 1;

    protected override void Started() => sb = (lf = Object.Get<Glow>()).Strength;

    protected override void Frame()
    {
        if (Pivot is not { Object.IsAlive: true } pivot || TheManager.cameraPosition is not { Object.IsAlive: true } eye) return;
        distance = Vector3.Distance(eye.Position, pivot.Position);
        lf.Strength = Math.Clamp(sb - distance * distance / Reach, 0, sb) * Strength;
    }
}
