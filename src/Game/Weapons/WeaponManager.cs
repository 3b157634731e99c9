namespace Game.Weapons;

/// <summary>What all weapons of a scene share: the flashes of the guns, and the panel where the hero chooses.</summary>
public sealed class WeaponManager : Component
{
    public GunSFX? GunShotSfx, LaserShotSfx, AlternativeLaserShotSfx;
    public SceneObject? chooseWeaponPanel;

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

    /// <summary>The game stood still while it was open.</summary>
    public void CloseWeaponPanel()
    {
        chooseWeaponPanel?.IsOn = false;
        UIGame.Instance.Resume();
    }
}
