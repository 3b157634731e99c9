/// <summary>Shows the air that the hero cuts through while he super-flies.</summary>
public sealed class VFXTriggerableOnFly : TriggerableVFX
{
    Player hero = null!;
    AnimationController moves = null!;

    /// <summary>He may be in the air already.</summary>
    protected override void Started()
    {
        hero = PlayerManager.Instance.DefaulPlayer;
        moves = hero.Object.Get<AnimationController>();
        if (hero.IsFlying) StartVFX();
        SetTriggerEvent();
    }

    protected override void SetTriggerEvent()
    {
        moves.StartSuperFlyEvent += StartVFX;
        moves.StopSuperFlyEvent += StopVFX;
        hero.PlayerDisableEvent += StopVFX;
        hero.PlayerEnableEvent += StopVFX;
    }

    protected override void UnsetTriggerEvent()
    {
        moves?.StartSuperFlyEvent -= StartVFX;
        moves?.StopSuperFlyEvent -= StopVFX;
        hero?.PlayerDisableEvent -= StopVFX;
        hero?.PlayerEnableEvent -= StopVFX;
    }
}
