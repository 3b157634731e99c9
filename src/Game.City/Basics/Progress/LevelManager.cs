/*
 * Adds experience and, while the total reaches the threshold, raises the level, hands out a point
 * and carries the remainder over. Level, points and experience live in PlayerInfoManager; only the
 * threshold is kept here, worked out from the level.
 */
namespace Game.Character.Stats;

/// <summary>Turns experience into levels. Each one gives a point to spend on a stat.</summary>
public sealed class LevelManager : Component
{
    public int ExpForFirstLevel = 1000;
    public float PercenOfExpForNextLevel = 0.1f;

    public Action? OnLevelUpAction;

    static readonly PerWorld<LevelManager?> instance = new();

    public static LevelManager? Instance => instance.Living;

    public int ExpForNextLevel { get; private set; }

    protected override void Created()
    {
        instance.Value = this;
        UpdateThreshold();
    }

    void UpdateThreshold() => ExpForNextLevel = CalculateExpForLvl(PlayerInfoManager.Level, ExpForFirstLevel);

    public int CalculateExpForLvl(int lvl, int exp)
    {
        // Compounds and drops fractions at each step: 1000 gives 1100, then 1210. Level 0 returns
        // exp unchanged.
        for (; lvl > 0; lvl--) exp = (int)(exp + PercenOfExpForNextLevel * exp);
        return exp;
    }

    public void AddExperience(int exp, bool useVIPmult)
    {
        PlayerInfoManager.Instance.ChangeInfoValue(PlayerInfoType.Experience, exp, useVIPmult);
        while (PlayerInfoManager.Experience >= ExpForNextLevel)
        {
            LevelUp();
            // Taken before the threshold moves on, since the level just finished is what gets paid
            // for. From level 0, 2500 leaves 1500, then 400 at level 2.
            int rest = PlayerInfoManager.Experience - ExpForNextLevel;
            UpdateThreshold();
            PlayerInfoManager.Experience = rest;
        }
    }

    public void LevelUp()
    {
        PlayerInfoManager.UpgradePoints++;
        PlayerInfoManager.Level++;
        GameEventManager.Instance.Event.GetLevelEvent(PlayerInfoManager.Level);
        OnLevelUpAction.Raise();
        if (GameManager.ShowDebugs) World.Log.Message($"new lvl: {PlayerInfoManager.Level}", Object);
    }
}
