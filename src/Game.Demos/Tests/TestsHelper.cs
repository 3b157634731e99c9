namespace Game.Tools;

/// <summary>Hurts whom one likes, the hero if nobody is named.</summary>
public sealed class TestsHelper : Component
{
    public HitEntity? CurrentHitEntity;
    public float dmg = 100;
    public bool CanWakeUp = true;

    protected override void Created() => CurrentHitEntity ??= PlayerManager.Instance?.Player;

    public void SetDamage()
    {
        if (CurrentHitEntity == null) throw new InvalidOperationException("Don't have hit entity for set damage");
        CurrentHitEntity.OnHit(DamageType.Instant, null, dmg, Vector3.Zero, Vector3.Zero, 0);
    }

    public void ChangeOnRagdoll()
    {
        if (CurrentHitEntity == null) throw new InvalidOperationException("Don't have hit entity for change on ragdoll");
        if (CurrentHitEntity is not Human human) throw new InvalidOperationException("Can't change on ragdoll");
        human.ReplaceOnRagdoll(CanWakeUp, isDrowning: false);
    }

    /// <summary>Offers of help need no pause between them any more.</summary>
    public void HelpfulAds() => HelpfullAdsManager.Instance!.HelpTimerLength = 0;
}
