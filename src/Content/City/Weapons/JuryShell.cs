namespace RooftopRedline.Content;

/// <summary>
/// What the police fires. Somebody on foot is thrown over by it, and up again before the next; whoever sits behind armour that no pistol scratches has to get
/// out of its way, or to be quicker.
/// </summary>
sealed class JuryShell : BallisticProjectile
{
    public float Pierces = 0.06f;                       // share of a machine's health

    protected override void ContactBegan(Contact contact)
    {
        var struck = contact.Other.Object;              // perhaps its turret
        if ((struck.FindBelow<VehicleStatus>() ?? struck.FindAbove<VehicleStatus>()) is { IsArmored: true } armour)
            armour.OnHit(DamageType.Explosion, currentOwner, armour.Health.Max * Pierces, contact.Point, contact.Normal, DefenceIgnorance);
        base.ContactBegan(contact);
    }
}
