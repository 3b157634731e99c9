namespace Common.Analytics;

/// <summary>By which elements of a scene ask for an event that is described elsewhere.</summary>
public enum EventsLabels
{
    Disabled, GamePlayed20sec, MoneyEarned, MoneySpent, TotalTimeInGame, ExitToMenu, Settings, Quests, Upgrades, Achievments, Shop, BackToGame,
    InAppGems,
    Weapon, Skins, Bonuses, Money, Patrons, Superpowers, Vehicles,
}
