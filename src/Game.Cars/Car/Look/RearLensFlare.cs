namespace Game.Cars;

/// <summary>The glare of a lamp at the back.</summary>
public sealed class RearLensFlare : LensFlare
{
    static readonly PerWorld<Transform?> shared = new();

    public static Transform? pivot { get => shared.Value; set => shared.Value = value; }

    protected override Transform? Pivot => pivot;
    protected override float Strength => CarMaterials.brakeLampBrightness;
}
