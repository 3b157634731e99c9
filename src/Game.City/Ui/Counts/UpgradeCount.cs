/// <summary>Points that wait to be spent.</summary>
public sealed class UpgradeCount : CountScriptable
{
    public PlayerInfoType InfoType = PlayerInfoType.UpgradePoints;

    /// <summary>
    /// At zero the badge slides out; from 1 on it slides in.
    /// </summary>
    public override bool NeedShow() => PlayerInfoManager.Instance.GetInfoValue(InfoType) > 0;
    /// <summary>
    /// SimpleCountView also asks for this while hidden.
    /// </summary>
    public override string GetValue() => $"{PlayerInfoManager.Instance.GetInfoValue(InfoType)}";
}
