using Game.GlobalComponent.Qwest;
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Which key the present step of an errand wants, and what for.</summary>
sealed class StepHint : HintLine
{
    readonly KeyCap cap = new(Key.E);
    readonly Text words = new("", TextStyle.Strong);
    Key shown = Key.E;

    public StepHint() : base("Step hint")
    {
        Add(cap, words);
        Alpha = 0;
    }

    protected override void Frame()
    {
        var (key, says) = GameEventManager.Instance.MarkedQwest?.currentTask.Hint ?? default;
        Alpha = says != null ? 1 : 0;
        if (says == null) return;
        words.Value = says;
        cap.IsShown = key != Key.None;
        if (key != shown) cap.Show(shown = key);
    }
}
