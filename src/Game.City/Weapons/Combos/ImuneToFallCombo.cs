/// <summary>Nothing throws him over.</summary>
public sealed class ImuneToFallCombo : BaseComboEffect
{
    public bool CollisionInvul, ExplosionInvul;

    Player owner = null!;

    // The hero counts who protects him: once for all stacks.
    protected override void Remember()
    {
        owner = Hero;
        Protect(true);
    }

    protected override void ClearStacksEffects() => Protect(false);

    void Protect(bool isOn)
    {
        if (CollisionInvul) owner.RDCollInvul = isOn;
        if (ExplosionInvul) owner.RDExpInvul = isOn;
    }
}
