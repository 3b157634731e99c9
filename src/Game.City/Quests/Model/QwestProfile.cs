namespace Game.GlobalComponent.Qwest;

/// <summary>What is kept of the quests from run to run.</summary>
public static class QwestProfile
{
    /// <summary>
    /// The names of those that are done, each with true. Some may be unknown: they are of a newer game, or their chapter can't be read today.
    /// </summary>
    public static Dictionary<string, bool> QwestStatus => Read(QwestProfileList.QwestStatus);

    /// <summary>Whether the player wants a sign on the screen over what a quest leads to.</summary>
    public static bool QwestArrow
    {
        get => BaseProfile.ResolveValue(nameof(QwestProfileList.QwestArrow), true);
        set => BaseProfile.StoreValue(value, nameof(QwestProfileList.QwestArrow));
    }

    /// <summary>True once for each thing that a quest gives money for.</summary>
    public static bool TakeAdvance(int item)
    {
        var taken = Read(QwestProfileList.QwestAdvances);
        if (!taken.TryAdd($"{item}", true)) return false;
        BaseProfile.StoreValue(taken, nameof(QwestProfileList.QwestAdvances));
        return true;
    }

    internal static Dictionary<string, bool> Remember(string quest)
    {
        var done = QwestStatus;
        if (done.TryAdd(quest, true)) BaseProfile.StoreValue(done, nameof(QwestProfileList.QwestStatus));
        return done;
    }

    static Dictionary<string, bool> Read(QwestProfileList key) => BaseProfile.ResolveRecord<Dictionary<string, bool>>(key.ToString());
}
