using RooftopRedline.Engine.Animation;

namespace Game.Mission.Boss;

/// <summary>One of the blows that a boss knows.</summary>
public abstract class BossWeapon : Component
{
    public Clip? weaponAnimationClip;
    public Sound? weaponShotClip;               // without it the blow does nothing

    public abstract void Shot(float damageMul, BossManager? bossManager);
    public abstract bool IsReady();
}
