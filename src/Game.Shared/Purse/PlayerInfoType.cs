namespace Game.Character;

/// <summary>What the player owns and has reached. The names are names in the save store.</summary>
public enum PlayerInfoType
{
    Money, Gems, Experience, LvL, VipLvL, UpgradePoints, AllReceivedGems, TotalReceivedMoney, TotalSpentMoney, TotalTimeInGame,
}
