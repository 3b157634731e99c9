/*
 * The instance that the base class keeps as the first collects the adapters of its object once, in
 * Created, and drops those for few unless this player was drawn. Each event goes through the base
 * class, which may log it, and then to the adapters left. A later instance keeps an empty list and
 * sends no session events.
 */
namespace Common.Analytics;

/// <summary>Hands every event to all adapters beside it.</summary>
public sealed class AnalyticsManager : BaseAnalyticsManager
{
    const string StateKey = "EnableGoogleAnalytic";
    const float UsersPercent = 0.5f;        // of all players are also counted by the service for few

    readonly List<BaseAnalyticsAdapter> adapters = [];

    protected override void Created()
    {
        base.Created();
        // IsFirst is only settled once base.Created has run, so that call has to come first.
        if (!IsFirst) return;
        Object.FindAll(adapters);
        if (!IsOneOfFew()) adapters.RemoveAll(static adapter => adapter.IsForFew);
    }

    protected override void Started()
    {
        if (!IsFirst) return;
        SendEvent(AnalyticEventActionType.T, nameof(AnalyticValueName.Session), "start");
        SendEvent(AnalyticEventActionType.T, nameof(AnalyticValueName.Session), "alive");
    }

    /// <summary>Drawn once, for good.</summary>
    bool IsOneOfFew() => BaseProfile.ResolveValue(StateKey, !BaseProfile.HasKey(StateKey) && World.Random.Between(0, 100) <= UsersPercent);

    public override void SendEvent(string eventName, string valueName, string value)
    {
        base.SendEvent(eventName, valueName, value);
        foreach (var adapter in adapters) adapter.SendEvent(eventName, valueName, value);
    }

    public override void SendEvent(string eventName)
    {
        base.SendEvent(eventName);
        foreach (var adapter in adapters) adapter.SendEvent(eventName);
    }
}
