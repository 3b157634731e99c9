namespace RooftopRedline.Content;

/// <summary>Dust where a vehicle's gun strikes, large enough to be seen from the air.</summary>
sealed class FarHits : Component
{
    const int Puffs = 3;
    const float Seen = 0.99f;                           // share of its reach; beyond, it has struck nothing

    readonly Particles dust = Blasts.Dust();
    RangedWeapon gun = null!;

    protected override void Created()
    {
        (dust.Size, dust.Speed) = ((0.3f, 0.7f), (1, 5));
        Object.Add(new SceneObject("Dust", angles: VehicleDamage.Upwards) { dust });
        gun = Object.Get<RangedWeapon>();
        gun.AfterAttackEvent += _ => Show();
    }

    void Show()
    {
        if (gun.Muzzle == null || Vector3.Distance(gun.Muzzle.Position, gun.LastHitPosition) > gun.AttackDistance * Seen) return;
        dust.Transform.Place(gun.LastHitPosition, Rotations.FromAngles(VehicleDamage.Upwards));
        dust.Emit(Puffs);
    }
}
