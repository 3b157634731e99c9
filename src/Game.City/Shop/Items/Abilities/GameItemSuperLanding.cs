namespace Game.Items;

/// <summary>He lands unhurt from any height, or throws down whoever is near.</summary>
public sealed class GameItemSuperLanding : GameItemAbility
{
    public bool SuperLandingExplosion;

    protected override void Switch(bool on)
    {
        if (SuperLandingExplosion)
        {
            Hero.UseSuperLandingExplosion = on;
            return;
        }
        Moves.useSuperheroLandings = on;
        Hero.UpdateOnFallImpact();
    }
}
