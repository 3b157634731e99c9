namespace Game.Character.CharacterController;

public sealed partial class Player
{
    const float Badly = 0.35f;                              // share of his health
    const double Lately = 4;                                // seconds after somebody's last hit
    const float Blast = 8;                                  // metres from a burning vehicle's middle

    double hurtAt = double.NegativeInfinity;

    public bool IsUnderFire => !Dead && Clock.GameTime < hurtAt + Lately;

    /// <summary>Somebody is about to kill him.</summary>
    public bool IsBadlyHurt => IsUnderFire && Health.Current < Health.Max * Badly;

    /// <summary>He has got out of it in time, but not far enough.</summary>
    public bool IsByABomb => !Dead && PlayerInteractionsManager.Instance.LastDrivableVehicle is { IsActive: true } ride
        && ride.GetVehicleStatus() is { IsBurning: true, IsDead: false } && Vector3.Distance(Transform.Position, ride.Transform.Position) < Blast;

    public override void OnHit(DamageType damageType, HitEntity? owner, float damage, Vector3 hitPos, Vector3 hitVector, float defenceReduction)
    {
        if (owner != null && owner != this) hurtAt = Clock.GameTime;
        base.OnHit(damageType, owner, damage, hitPos, hitVector, defenceReduction);
    }
}
