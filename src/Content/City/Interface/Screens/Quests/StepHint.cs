using Game.GlobalComponent.Qwest;
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>
/// Which key the present step of an errand wants, and what for. The line is named only to somebody who hardly knows it, and while it would find
/// something; the map only until he has read that, in peace, and once for each step. Whoever is told to save himself isn't told to fight on.
/// </summary>
sealed class StepHint : HintLine
{
    const float LooksEvery = 0.25f, Lingers = 1.5f, ReadingTime = 6;            // seconds

    readonly Habit flights = new("LineFlight"), ways = new("WayOnMap");
    readonly KeyCap cap = new(Key.E);
    readonly Text words = new("", TextStyle.Strong);
    Key shown = Key.E;
    double helpsUntil;
    float read;                                             // seconds, of the map
    BaseTask? readFor;
    bool flew;

    public StepHint() : base("Step hint")
    {
        Add(cap, words);
        Alpha = 0;
    }

    /// <summary>The same key is named at the vehicle itself.</summary>
    static bool IsSaidThere(Key key) => key == Key.E && PlayerInteractionsManager.Instance is { inVehicle: false, GetInVehicleButton.IsActive: true };

    bool Helps(Key key) => key switch
    {
        Key.R => flights.IsNew && Clock.GameTime < helpsUntil,
        Key.M => ways.IsNew && readFor != GameEventManager.Instance.MarkedQwest?.currentTask && !GoodMoment.IsFighting,
        _ => true,
    };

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
        var runner = GameEventManager.Instance;
        var (key, says) = runner.IsOnMission?.Invoke() == true ? default : runner.MarkedQwest?.currentTask.Hint ?? default;
        Alpha = says != null && PlayerManager.Instance.Player.Danger == Danger.None && !IsSaidThere(key) && Helps(key) ? 1 : 0;
        if (key == Key.M && Alpha > 0 && CrossAlpha > 0 && ((read += Clock.FrameTime) > ReadingTime || Moves.IsWallClimbing))        // he knows
        {
            ways.Practise();
            (read, readFor) = (0, GameEventManager.Instance.MarkedQwest!.currentTask);
        }
        if (says == null) return;
        words.Value = says;
        cap.IsShown = key != Key.None;
        if (key != shown) cap.Show(shown = key);
    }
}
