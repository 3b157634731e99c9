namespace Game.Character.Stats;

/// <summary>What the hero is able to do: points spent, plus what he wears.</summary>
public sealed class StatsManager
{
    public int TimeForFullStaminaRegeneration = 60;         // seconds
    public CharacterStat stamina = new() { Name = "Stamina" };
    public UpgradeList upgradeValues = new();

    static readonly PerWorld<StatsManager?> instance = new();

    public static StatsManager? Instance => instance.Value;

    public void Init()
    {
        instance.Value = this;      // the last one, since the hero of an earlier scene has gone
        UpdateSpentPoints();
        UpdateStats(resetCurrent: true);
    }

    /// <summary>Its bars would keep the whole scene in memory.</summary>
    public void End()
    {
        if (Instance == this) instance.Value = null;
    }

    public static void SaveStat(StatsList name, int value)
    {
        BaseProfile.StoreValue(value, name.ToString());
        Instance?.Init();
    }

    public static int GetStat(StatsList name) => BaseProfile.ResolveValue(name.ToString(), 0);

    public void UpdateSpentPoints()
    {
        foreach (var row in upgradeValues.m_Details) row.SpentPoints = GetStat(row.stat);
    }

    public void UpdateStats(bool resetCurrent)
    {
        float most = GetPlayerStat(StatsList.Stamina);
        stamina.Setup(resetCurrent ? most : stamina.Current, most);
        stamina.RegenPerSecond = most / TimeForFullStaminaRegeneration;
    }

    public float GetPlayerStat(StatsList stat) => upgradeValues.GetStatMas(stat)?.ActualValue ?? 0;
}
