namespace Game.Character;

/// <summary>Celebrates a new level around the hero, unless he drives. The effect itself ends it.</summary>
public sealed class OnLevelUpEffectEnabler : Component
{
    public required SceneObject Effect;

    protected override void Created()
    {
        Effect.IsOn = false;
        LevelManager.Instance?.OnLevelUpAction += Activate;
    }

    protected override void Destroyed() => LevelManager.Instance?.OnLevelUpAction -= Activate;

    void Activate()
    {
        if (!PlayerInteractionsManager.Instance.IsDrivingAVehicle()) Effect.IsOn = true;
    }
}
