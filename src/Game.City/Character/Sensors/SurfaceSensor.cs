/*
 * Adds a ray straight down to the count of waters in WaterSensor, each time CheckSurface runs from
 * Step or Init. Of what the ray meets, the highest ground and the highest water count. Heights and
 * normal keep their last values when nothing is met, so they mean something only together with
 * AboveGround, AboveWater or InWater.
 */
namespace Game.Character;

/// <summary>Also looks straight down: is there ground or water, and how high.</summary>
public class SurfaceSensor : WaterSensor
{
    public int SurfaceLayerMask = Layers.Surface;
    public Vector3 TransformPositionOffset;
    public float CheckingRayLenght = 3;     // metres

    readonly Hit[] hits = new Hit[10];
    float groundHeight = defaultSurfaceHeight;
    Body? own;

    public float CurrGroundSurfaceHeight => groundHeight;

    public Vector3 GroundNormal { get; private set; }

    public SurfaceStatePack CurrSurfaceStatePack => currSurfaceStatePack;

    public bool AboveGround
    {
        get => currSurfaceStatePack.AboveGround;
        set => currSurfaceStatePack.AboveGround = value;
    }

    protected override void Created() => own = Object.FindAbove<Body>();

    protected override void CheckSurface()
    {
        base.CheckSurface();
        int count = World.Physics.Queries.RayAll(Transform.Position + TransformPositionOffset, -Vector3.UnitY, CheckingRayLenght, hits,
            SurfaceLayerMask, own);
        // Cleared first, because in the loop they also tell whether something was found already:
        // the first hit replaces the old height, later ones only if higher. Ground at 2 and 5
        // gives 5, even if it was 9 before.
        currSurfaceStatePack.AboveGround = currSurfaceStatePack.AboveWater = false;
        foreach (var hit in hits.AsSpan(0, count))
        {
            if (hit.Collider.Layer == Layers.Water)
            {
                // While he is in water, the height from the entered trigger stands and the ray
                // doesn't touch it.
                if (!InWater) waterHeight = AboveWater ? MathF.Max(waterHeight, hit.Point.Y) : hit.Point.Y;
                currSurfaceStatePack.AboveWater = true;
            }
            else if (!hit.Collider.IsTrigger)
            {
                if (!AboveGround || hit.Point.Y > groundHeight) (groundHeight, GroundNormal) = (hit.Point.Y, hit.Normal);
                currSurfaceStatePack.AboveGround = true;
            }
        }
        // Whoever is in water isn't above it: after this at most one of the two is set.
        if (InWater) currSurfaceStatePack.AboveWater = false;
    }
}
