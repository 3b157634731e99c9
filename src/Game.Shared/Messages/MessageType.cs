/*
 * Names the kinds of log line; InGameLogManager.presets needs an entry for each.
 */
namespace Game.GlobalComponent;

public enum MessageType
{
    Money, HealthPack, Item, Bullets, QuestItem, QuestStart, QuestFinished, QuestFailed, SitInCar, AddQuestTime, RadioName, Enegry, Experience, Gems,
    Collect,
    NegativeMoney,
}
