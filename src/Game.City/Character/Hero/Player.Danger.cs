namespace Game.Character.CharacterController;

public sealed partial class Player
{
    /// <summary>The one that he has to mind first. The red edge and the words on the screen follow it.</summary>
    public Danger Danger
        => IsSunk ? Danger.Sunk
        : ToHighToFly ? Danger.ThinAir
        : IsShortOfBreath ? Danger.Breath
        : WillBeHurt ? Danger.Fall
        : IsByABomb ? Danger.Bomb
        : IsBadlyHurt ? Danger.Wounds
        : Danger.None;

    /// <summary>The air is thin up there.</summary>
    bool ToHighToFly => IsFlying && Transform.Position.Y > animController.MaxHigh;

    void FeelDanger()
    {
        FeelFall();
        if (Danger != Danger.None) DangerIndicator.Instance?.Activate();
        else DangerIndicator.Instance?.Deactivate();
        if (ToHighToFly) OnHit(DamageType.Instant, null, animController.OverHighDamagePerTic * Clock.StepLength, Vector3.Zero, Vector3.Zero, 0);
    }
}
