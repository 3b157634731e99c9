/*
 * Finds a stat's row by scanning the list, and takes back what clothes add while the points spent
 * stay.
 */
namespace Game.Character.Stats;

/// <summary>The hero's stats. One that isn't listed reads 0.</summary>
public sealed class UpgradeList : BaseListScriptable<StatsMas>
{
    public Defence BonusDefence { get; private set; } = new();

    public StatsMas? GetStatMas(StatsList stat)
    {
        foreach (var row in m_Details)
            if (row.stat == stat) return row;
        // StatsManager.GetPlayerStat turns this into 0.
        return null;
    }

    public void ResetBonusValues()
    {
        foreach (var row in m_Details) row.bonusvalue = 0;
        BonusDefence = new();
    }
}
