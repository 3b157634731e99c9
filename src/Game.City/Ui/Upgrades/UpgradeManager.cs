/*
 * Builds one row per stat of the chosen tab and turns upgrade points into stored stat levels. A
 * tab change, or enabling the screen, leads to SetGroup, which rebuilds the rows and the list that
 * UpdateViews later walks. A stored level is an index into the row's values, so its highest is the
 * length less one. While the screen is enabled, a change of the points refreshes the rows.
 */
using RooftopRedline.Engine.Ui;

namespace Game.Character.Stats;

/// <summary>The screen on which upgrade points become better stats, a page for each group of them.</summary>
public sealed class UpgradeManager : Component
{
    public List<UpgradeGroup> m_StatGroups = [];
    public StatIconList m_StatDefenition = new();
    public required Tabs m_Tabs;
    public required Element m_Content;
    public required Template m_StatItemView;
    public Func<StatsList, float, string> m_Words = static (_, value) => $"{value}";

    readonly List<(StatItemView View, StatsMas Row)> m_Records = [];

    bool isTurned;

    static int Stored(StatsMas row) => StatsManager.GetStat(row.stat);

    protected override void Created()
    {
        foreach (var group in m_StatGroups) m_Tabs.Add(group.Name, group.m_Icon);
        m_Tabs.Changed += SetGroup;
    }

    protected override void Enabled()
    {
        if (m_Tabs.Chosen < 0) m_Tabs.Choose(0);
        else SetGroup(m_Tabs.Chosen);
        PlayerInfoManager.Instance.AddOnValueChangedEvent(PlayerInfoType.UpgradePoints, OnSPvalueChange);
    }

    protected override void Disabled() => PlayerInfoManager.Instance.RemoveOnValueChangedEvent(PlayerInfoType.UpgradePoints, OnSPvalueChange);

    /// <summary>
    /// The number itself is not used, since one spent point can change whether every button on the
    /// page is usable.
    /// </summary>
    void OnSPvalueChange(int points) => UpdateViews();

    public void SetGroup(int index)
    {
        m_Content.Object.Empty();
        // Cleared together with the page, or UpdateViews would go on writing to views that are no
        // longer on it.
        m_Records.Clear();
        foreach (var stat in m_StatGroups[index].m_Details)
        {
            // A stat without a row of values gets no view.
            if (StatsManager.Instance?.upgradeValues.GetStatMas(stat) is not { } row) continue;
            var (shown, built) = (m_StatDefenition.GetDefinition(stat), m_StatItemView.Build(stat.ToString()));
            var view = built.Get<StatItemView>();
            view.SetIcon(shown.Icon);
            view.SetName(shown.ShowedName.ToUpperInvariant());
            // Levels count from 0: six values make five steps.
            view.SetMaxProgress(row.values.Length - 1);
            view.m_RaiseButton.Clicked = _ => RaiseStat(row);
            m_Content.Add(built);
            m_Records.Add((view, row));
        }
        UpdateViews();
        isTurned = true;
    }

    /// <summary>A page's first row has the keys, not what turns the pages. It comes after the panel has shown its first control.</summary>
    protected override void Frame()
    {
        if (!isTurned) return;
        isTurned = false;
        foreach (var (view, _) in m_Records)
        {
            if (!view.m_RaiseButton.IsShown) continue;
            World.Screen.FocusOn(view.m_RaiseButton, byKeys: true);
            return;
        }
    }

    public void UpdateViews()
    {
        foreach (var (view, row) in m_Records)
        {
            bool canRaise = CanRaiseStat(row);
            int points = Stored(row);
            bool isFull = points >= row.values.Length - 1;
            view.SetProgress(points);
            // A stored level beyond the row shows its last value instead of running off the end.
            view.m_ValueLabel?.Value = m_Words(row.stat, row.values[Math.Min(points, row.values.Length - 1)]);
            view.m_NextLabel?.Value = isFull ? "" : m_Words(row.stat, row.values[points + 1]);
            view.m_FullSign?.IsShown = isFull;
            view.m_RaiseButton.IsShown = !isFull;
            // A full stat has no button at all, while one that merely lacks points keeps an
            // unusable one.
            view.m_RaiseButton.IsUsable = canRaise;
        }
    }

    public bool CanRaiseStat(StatsMas row) => Stored(row) < row.values.Length - 1 && PlayerInfoManager.UpgradePoints > 0;

    public void RaiseStat(StatsMas row)
    {
        if (!CanRaiseStat(row)) return;
        // Saved before the point is spent, so that a refresh set off by the new number of points
        // already reads the higher level.
        StatsManager.SaveStat(row.stat, Stored(row) + 1);
        PlayerInfoManager.UpgradePoints--;
        PlayerManager.Instance.Player.UpdateStats(resetCurrent: true);
        World.Screen.Play("buy");
    }
}
