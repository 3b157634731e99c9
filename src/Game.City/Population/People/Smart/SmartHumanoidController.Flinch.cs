namespace Game.Enemy;

/// <summary>A blow that he feels throws him back for a moment, and with it his own. Nobody can be held like that for good.</summary>
public sealed partial class SmartHumanoidController
{
    const float Felt = 0.08f;                           // share of his health; less doesn't impress him
    const float FlinchTime = 0.5f, Steadfast = 1.3f;    // seconds, and until the next one can do it again
    const float Front = 45, Back = 135;                 // degrees from where he looks

    double flinchedAt = double.NegativeInfinity;

    bool IsFlinching => Clock.GameTime < flinchedAt + FlinchTime;

    public void Flinch(HitEntity? striker)
    {
        if (!IsInited || striker == null || Clock.GameTime < flinchedAt + Steadfast || currentStatus.LastDamage < currentStatus.Health.Max * Felt
            || currentStatus.LastDamageType is not (DamageType.MeleeHit or DamageType.Bullet)) return;
        flinchedAt = Clock.GameTime;
        (WeaponController.CurrentWeapon as MeleeWeapon)?.BreakOff();
        float side = Angles.Heading(Npc.ToLocal(striker.Transform.Position));
        AnimationController.Flinch(MathF.Abs(side) < Front ? Struck.InFront : MathF.Abs(side) > Back ? Struck.Behind
            : side < 0 ? Struck.OnTheLeft : Struck.OnTheRight);
    }
}
