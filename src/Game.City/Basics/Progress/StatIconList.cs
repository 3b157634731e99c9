namespace Game.Character.Stats;

/// <summary>Signs and names of all stats that are shown.</summary>
public sealed class StatIconList : BaseListScriptable<StatIcon>
{
    /// <summary>An empty one for a stat that isn't listed.</summary>
    public StatIcon GetDefinition(StatsList stat)
    {
        foreach (var known in m_Details)
            if (known.StatType == stat) return known;
        return default;
    }
}
