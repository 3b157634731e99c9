namespace Game.Character.CharacterController;

public sealed partial class Player
{
    const float Badly = 0.35f;                              // share of his health
    const double Lately = 4;                                // seconds after somebody's last hit
    const float InRange = 80;                               // metres
    const float Blast = 8;                                  // metres from a burning vehicle's middle

    const float Arm = 1.5f, Singed = 0.25f;                 // metres from its side; share of health that its blast leaves whoever has run
    const double Tumbles = 5;                               // seconds

    double hurtAt = double.NegativeInfinity, thrownAt = double.NegativeInfinity;

    public bool IsUnderFire => !Dead && Clock.GameTime < hurtAt + Lately;

    /// <summary>Somebody is about to kill him. Whom he has left behind, or who lies there, doesn't any more.</summary>
    public bool IsBadlyHurt => IsUnderFire && Health.Current < Health.Max * Badly
        && LastHitOwner is { IsActive: true, IsDead: false } foe && Vector3.Distance(foe.Transform.Position, PlayerInteractionsManager.Instance.GetPlayerPosition()) < InRange;

    /// <summary>He has got out of it in time, but not far enough.</summary>
    public bool IsByABomb => !Dead && PlayerInteractionsManager.Instance.LastDrivableVehicle is { IsActive: true } ride
        && ride.GetVehicleStatus() is { IsBurning: true, IsDead: false } && Vector3.Distance(Transform.Position, ride.Transform.Position) < Blast;

    public override bool BearsHisFall => Clock.GameTime < thrownAt + Tumbles;

    /// <summary>From his own burning vehicle, before it blew up.</summary>
    bool HasRunFrom(DrivableVehicle? ride)
    {
        if (PlayerInteractionsManager.Instance.inVehicle || ride?.GetVehicleStatus() is not { IsBurning: true, MainCollider.Bounds: var side }) return false;
        return Vector3.Distance(Transform.Position, Vector3.Clamp(Transform.Position, side.Low, side.High)) > Arm;
    }

    public override void OnHit(DamageType damageType, HitEntity? owner, float damage, Vector3 hitPos, Vector3 hitVector, float defenceReduction)
    {
        if (owner != null && owner != this) hurtAt = Clock.GameTime;
        if (damageType == DamageType.Explosion && HasRunFrom(PlayerInteractionsManager.Instance.LastDrivableVehicle))
        {
            thrownAt = Clock.GameTime;
            damage = Health.Bearable(damage, Singed);
        }
        base.OnHit(damageType, owner, damage, hitPos, hitVector, defenceReduction);
    }
}
