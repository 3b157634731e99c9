/*
 * Supplies the number of achievements that aren't done, counted anew from GameEventManager at each
 * call, and asks to be shown only above zero.
 */
namespace Game.GameAchievements;

/// <summary>How many achievements are still open.</summary>
public sealed class AchievmentCount : CountScriptable
{
    public static int GetCount() => GameEventManager.Instance.allAchievements.Count(static achievement => !achievement.achiveParams.isDone);

    public override bool NeedShow() => GetCount() > 0;
    public override string GetValue() => $"{GetCount()}";
}
