/*
 * Fades headlights by the eye's distance from one `pivot` per world; while that is null, their
 * brightness stays as it was.
 */
namespace Game.Cars;

/// <summary>The glare of a headlight.</summary>
public sealed class FrontLens : LensFlare
{
    static readonly PerWorld<Transform?> shared = new();

    public static Transform? pivot { get => shared.Value; set => shared.Value = value; }

    protected override Transform? Pivot => pivot;
    protected override float Strength => TheManager.currentHeadLensFlareStrenght * CarMaterials.headLampBrightness;
}
