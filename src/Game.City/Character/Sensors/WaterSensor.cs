/*
 * Turns the entering and leaving of water colliders into a count, a height and the InWater flag.
 * The trigger methods change only count and height; the flag follows when CheckSurface runs, from
 * Step or Init. Derived sensors read the same waterHeight and extend CheckSurface.
 */
namespace Game.Character;

/// <summary>Counts the waters that its collider is in, and knows how high the last one stands.</summary>
public class WaterSensor : Component
{
    /// <summary>
    /// So low that any usual place lies far above it and no depth comes out positive.
    /// </summary>
    public const float defaultSurfaceHeight = -1000;

    protected float waterHeight = defaultSurfaceHeight;         // metres in the world
    protected int waterTriggersCount;
    protected Collider? lastEnteredTrigger;
    protected SurfaceStatePack currSurfaceStatePack;

    public bool InWater => currSurfaceStatePack.InWater;
    public bool AboveWater => currSurfaceStatePack.AboveWater;
    public float CurrWaterSurfaceHeight => waterHeight;

    public virtual void Init() => CheckSurface();

    public virtual void Reset()
    {
        (waterTriggersCount, lastEnteredTrigger, currSurfaceStatePack, waterHeight) = (0, null, default, defaultSurfaceHeight);
    }

    protected virtual void CheckSurface() => currSurfaceStatePack.InWater = waterTriggersCount > 0;

    protected override void Step() => CheckSurface();

    protected override void TriggerEntered(Collider other)
    {
        // The same collider reported twice running counts once.
        if (other.Layer != Layers.Water || other == lastEnteredTrigger) return;
        (waterHeight, lastEnteredTrigger) = (other.Transform.Position.Y, other);
        waterTriggersCount++;
    }

    protected override void TriggerLeft(Collider other)
    {
        if (other.Layer != Layers.Water) return;
        // Forgotten, so that entering the same water again counts. The height stays until another
        // entry or Reset.
        if (other == lastEnteredTrigger) lastEnteredTrigger = null;
        // After a Reset within water, leaving would otherwise give -1, and the next entry only 0.
        waterTriggersCount = Math.Max(0, waterTriggersCount - 1);
    }
}
