namespace Game.Weapons;

/// <summary>What all guns of a scene share: their flashes.</summary>
public sealed class WeaponManager : Component
{
    public GunSFX? GunShotSfx, LaserShotSfx, AlternativeLaserShotSfx;

    static readonly PerWorld<WeaponManager?> instance = new();

    public static WeaponManager? Instance => instance.Living;

    protected override void Created() => instance.Value = this;

    public GunSFX? GetShotSFX(ShotSFXType type) => type switch
    {
        ShotSFXType.AlternativeLaser => AlternativeLaserShotSfx,
        ShotSFXType.Laser => LaserShotSfx,
        _ => GunShotSfx,
    };

    public void StartShootSFX(Transform parent, ShotSFXType type) => GetShotSFX(type)?.Emit(parent.Position, parent.Forward);
}
