using Game.GlobalComponent.Qwest;
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>
/// Which key the present step of an errand wants, and what for. The line is named only to somebody who hardly knows it, and while it would find
/// something.
/// </summary>
sealed class StepHint : HintLine
{
    const float LooksEvery = 0.25f, Lingers = 1.5f;         // seconds

    readonly Habit flights = new("LineFlight");
    readonly KeyCap cap = new(Key.E);
    readonly Text words = new("", TextStyle.Strong);
    Key shown = Key.E;
    double helpsUntil;
    bool flew;

    public StepHint() : base("Step hint")
    {
        Add(cap, words);
        Alpha = 0;
    }

    /// <summary>The same key is named at the vehicle itself.</summary>
    static bool IsSaidThere(Key key) => key == Key.E && PlayerInteractionsManager.Instance is { inVehicle: false, GetInVehicleButton.IsActive: true };

    static AnimationController Moves => PlayerManager.Instance.AnimationController;

    protected override void Started() => Every(LooksEvery, LookAtLine);

    void LookAtLine()
    {
        if (Moves.IsRopeFlying && !flew) flights.Practise();
        flew = Moves.IsRopeFlying;
        if (shown == Key.R && flights.IsNew && Moves.RopeHasTarget && !PlayerManager.Instance.Player.IsUnderFire) helpsUntil = Clock.GameTime + Lingers;
    }

    protected override void Frame()
    {
        var (key, says) = GameEventManager.Instance.MarkedQwest?.currentTask.Hint ?? default;
        Alpha = says != null && !IsSaidThere(key) && (key != Key.R || flights.IsNew && Clock.GameTime < helpsUntil) ? 1 : 0;
        if (says == null) return;
        words.Value = says;
        cap.IsShown = key != Key.None;
        if (key != shown) cap.Show(shown = key);
    }
}
