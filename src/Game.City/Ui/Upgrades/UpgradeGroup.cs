namespace Game.Character.Stats;

/// <summary>The stats on one page of the upgrade screen.</summary>
public sealed class UpgradeGroup : BaseListScriptable<StatsList>
{
    public string m_Icon = "", Name = "";
}
