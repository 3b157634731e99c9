namespace Game.Weapons;

public sealed class DialogSuperpowerSlotHelper : DialogSlotHelper
{
    public bool Active;                                     // in the row of those that he uses, not of those that work by themselves

    public GameItemAbility? Ability => (Active ? PlayerAbilityManager.ActiveAbilities : PlayerAbilityManager.PasiveAbilities)[SlotIndex];
}
