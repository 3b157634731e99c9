namespace RooftopRedline.Content;

/// <summary>Some stats once took more points to rise as high as they do now: whoever has spent those gets them back.</summary>
sealed class SpareRaises : Component
{
    protected override void Created()
    {
        foreach (var row in HeroStats.Build().upgradeValues.m_Details)
        {
            int most = row.values.Length - 1, spare = StatsManager.GetStat(row.stat) - most;
            if (spare <= 0) continue;
            StatsManager.SaveStat(row.stat, most);
            PlayerInfoManager.UpgradePoints += spare;
        }
    }
}
