namespace Game.Mission.Boss;

/// <summary>Lets a boss strike: the blow's clip first, and when that says so, what it does.</summary>
public sealed class BossShooting : Component
{
    public required BossAnimationController m_AnimationController;
    public BossManager manager = null!;
    public BossWeapon[] weapons = [];
    public SoundSource? m_ShootingAudio;
    public int m_WeaponIndex;                   // the one that was wanted last, also in vain

    public void Atack(int weaponIndex)
    {
        if (weaponIndex < 0 || weaponIndex >= weapons.Length) return;
        m_WeaponIndex = weaponIndex;
        var weapon = weapons[weaponIndex];
        if (!m_AnimationController.CanPlayAction() || !weapon.IsReady() || weapon.weaponAnimationClip is not { } clip) return;
        m_AnimationController.PlayAction(clip, ActionHandler);
    }

    public void ActionHandler()
    {
        World.Log.Message("ActionHandler !!!", Object);
        var weapon = weapons[m_WeaponIndex];
        if (weapon.weaponShotClip is not { } sound || !weapon.IsReady()) return;
        m_ShootingAudio?.PlayOnce(sound);
        weapon.Shot(1, manager);
    }
}
