namespace Game.Items;

/// <summary>What a bonus improves. A weapon slot opens by being bought.</summary>
public enum BonusTypes { VIP, Money, WeaponSlot, EXP }
