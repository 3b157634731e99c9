namespace Game.Weapons;

/// <summary>What all weapons of a scene share: the flashes of the guns, and the panel where the hero chooses.</summary>
public sealed class WeaponManager : Component
{
    public GunSFX? GunShotSfx, LaserShotSfx, AlternativeLaserShotSfx;
    public SceneObject? chooseWeaponPanel;
    public bool DoFlash = true;                 // otherwise a flash lasts until it is stopped
    public float FlashDuration = 0.1f;          // seconds

    static readonly PerWorld<WeaponManager?> instance = new();

    float flashTimeout;

    public static WeaponManager? Instance => instance.Living;

    /// <summary>Somebody has just fired.</summary>
    public bool IsFlashing { get; private set; }

    protected override void Created() => instance.Value = this;

    protected override void Frame()
    {
        if (!DoFlash || !IsFlashing) return;
        flashTimeout -= Clock.FrameTime;
        if (flashTimeout < 0) StopShootSFX();
    }

    public GunSFX? GetShotSFX(ShotSFXType type) => type switch
    {
        ShotSFXType.AlternativeLaser => AlternativeLaserShotSfx,
        ShotSFXType.Laser => LaserShotSfx,
        _ => GunShotSfx,
    };

    public void StartShootSFX(Transform parent, ShotSFXType type)
    {
        (IsFlashing, flashTimeout) = (true, FlashDuration);
        GetShotSFX(type)?.Emit(parent.Position, parent.Forward);
    }

    public void StopShootSFX() => IsFlashing = false;

    /// <summary>Also brings the flashes home from whatever they were hung on.</summary>
    public void ResetShootSFX()
    {
        StopShootSFX();
        foreach (var flash in (GunSFX?[])[GunShotSfx, LaserShotSfx, AlternativeLaserShotSfx]) flash?.Object.SetParent(Object);
    }

    /// <summary>A bullet's way, as far as it came.</summary>
    public void StartTraceSfx(Transform parent, Vector3 shootDirection, float traceLength)
        => TraceSFX.Instance?.Emit(parent.Position, shootDirection, traceLength);

    /// <summary>The game stood still while it was open.</summary>
    public void CloseWeaponPanel()
    {
        chooseWeaponPanel?.IsOn = false;
        UIGame.Instance.Resume();
    }
}
