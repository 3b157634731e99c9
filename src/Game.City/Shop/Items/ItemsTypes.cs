namespace Game.Items;

/// <summary>What is done with an item when it is put to use.</summary>
public enum ItemsTypes { None = -1, Weapon, PatronContainer, Clothes, Accessory, Ability, Pack, Bonus, PowerUp, Vehicle, Money, Property }
