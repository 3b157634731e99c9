namespace Game.GlobalComponent;

/// <summary>Keeps an eye on all props that have been knocked over.</summary>
public sealed class PDOManager : Component
{
    public PdoConfiguration[] m_PdoConfigs = [];

    protected override void Step()
    {
        foreach (var family in m_PdoConfigs) family.CallOnFixedUpdate();
    }
}
