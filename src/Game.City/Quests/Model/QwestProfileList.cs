namespace Game.GlobalComponent.Qwest;

/// <summary>The names under which quests are saved. A new game forgets them.</summary>
public enum QwestProfileList { QwestStatus, QwestArrow, QwestAdvances, FirstCall }
