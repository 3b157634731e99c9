namespace Game.Weapons;

/// <summary>A reserve that is the hero's breath.</summary>
public sealed class EnergyAmmoContainer : JointAmmoContainer
{
    public bool IsPlayer;                   // otherwise it counts rounds like any other

    CharacterStat? stamina;

    protected override void Created()
    {
        if (IsPlayer) stamina = PlayerInteractionsManager.Instance.Player.stats.stamina;
    }

    protected override int GetAmmoCount() => stamina != null ? (int)stamina.Current : base.GetAmmoCount();
}
