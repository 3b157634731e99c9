/// <summary>How many quests have been begun.</summary>
public sealed class QuestCount : CountScriptable
{
    public static int GetCount() => GameEventManager.Instance.ActiveQwests.Count;

    public override bool NeedShow() => GetCount() > 0;
    public override string GetValue() => $"{GetCount()}";
}
