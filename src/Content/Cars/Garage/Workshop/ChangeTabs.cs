using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>What shares a card with what is being changed: lists of vinyls, the lights of a car.</summary>
public sealed class ChangeTabs : Column
{
    readonly Tuning tuning;
    readonly Dictionary<Job, Tabs> all = [];

    public ChangeTabs(Tuning tuning)
    {
        this.tuning = tuning;
        this.Named("Kinds").Aligned(0, 0).Hidden();
        tuning.ChangeOpened += Show;
    }

    void Show()
    {
        var job = tuning.job!;
        IsShown = job.Spots == null && job.Changes.Length > 1;
        if (!IsShown) return;
        if (!all.ContainsKey(job)) Add(all[job] = TabsOf(job));
        foreach (var (other, tabs) in all) tabs.IsShown = other == job;
        all[job].Choose(Array.IndexOf(job.Changes, tuning.change));
    }

    Tabs TabsOf(Job job)
    {
        var tabs = new Tabs(gap: 26).Turning(Key.Q, Key.E);
        foreach (var change in job.Changes) tabs.Add(change.Tab);
        tabs.Changed = chosen =>
        {
            if (job.Changes[chosen] != tuning.change) tuning.Open(job.Changes[chosen]);         // or what somebody has mixed meanwhile would be lost
        };
        return tabs;
    }
}
