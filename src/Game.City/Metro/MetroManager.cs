namespace Game.GlobalComponent;

/// <summary>The metro: knows its stations, whether the hero is below, and where he wants to go.</summary>
public sealed class MetroManager : Component
{
    const int MaxCopStarsToLostAttention = 2;
    const float DistanceToDisableButton = 7;            // metres
    const float SlowUpdateProcTime = 2;                 // seconds
    const float LostAttention = 2;                      // twice

    public bool InMetro;                                // from the first step down until he is up again
    public Metro? CurrentMetro;                         // where he is, or was last
    public Metro? TerminusMetro;                        // where he wants to go
    public MetroPanel? MetroPanel;
    public readonly List<Metro> Metros = [];

    static readonly PerWorld<MetroManager?> instance = new();

    readonly SlowUpdateProc slowUpdate;

    public MetroManager() => slowUpdate = new(HideButton, SlowUpdateProcTime);

    public static bool InstanceExists => instance.Value.IsAlive;
    public static MetroManager Instance
        => instance.Value is { IsAlive: true } found ? found : throw new InvalidOperationException("Metro Manager not find");

    /// <summary>Stars that nobody counts any more since he went down.</summary>
    public int StarsLost { get; private set; }

    /// <summary>Otherwise he has only looked at the map, and comes back up the same stairs.</summary>
    public bool HasRidden { get; private set; }

    protected override void Created() => instance.Value = this;

    protected override void Step() => slowUpdate.ProceedOnFixedUpdate();

    public void RegisterMetro(Metro m)
    {
        if (!Metros.Contains(m)) Metros.Add(m);
    }

    /// <summary>Whoever comes there is on his way to a train.</summary>
    public bool LeadsDown(Vector3 place)
    {
        foreach (var station in Metros)
            if (station.LeadsDown(place)) return true;
        return false;
    }

    public void GetInMetro()
    {
        if (InMetro || CurrentMetro is not { } station) return;
        (InMetro, HasRidden) = (true, false);
        station.EnterInMetro(ShowMap);
    }

    void ShowMap()
    {
        World.Log.Message("AdShow", Object);
        ChangePoliceRelationOnEnter();
        MiniMap.Instance?.ChangeMapSize(true);
        Adverts.ShowInterstitialIfReady();
        MetroPanel?.Open();
    }

    /// <summary>Whoever is only wanted a little has been lost from sight.</summary>
    public void ChangePoliceRelationOnEnter()
    {
        var factions = FactionsManager.Instance;
        int stars = (int)(MathF.Abs(factions.GetPlayerRelationsValue(Faction.Police)) * 0.5f);
        StarsLost = stars is >= 1 and <= MaxCopStarsToLostAttention ? stars : 0;
        if (StarsLost == 0) return;
        factions.ChangePlayerRelations(Faction.Police, LostAttention);
        factions.ChangePlayerRelations(Faction.Police, LostAttention);
    }

    public void SetTerminus(Metro? metro) => TerminusMetro = metro;

    public void TakeTheSubway()
    {
        if (CurrentMetro == null || TerminusMetro is not { } terminus) return;
        HasRidden = terminus != CurrentMetro;
        if (HasRidden) TrafficManager.Instance?.Mislead();
        ComboManager.Instance?.ResetAllCombos();
        UIGame.Instance.Resume();
        terminus.ExitFromMetro();
    }

    /// <summary>Back up the same stairs.</summary>
    public void ExitMetro() => CurrentMetro?.ExitFromMetro();

    void HideButton()
    {
        if (CurrentMetro == null || PlayerInteractionsManager.Instance is not { } riding) return;
        if (Vector3.Distance(riding.GetPlayerPosition(), CurrentMetro.Transform.Position) > DistanceToDisableButton)
            riding.GetInMetroButton?.IsOn = false;
    }
}
