/*
 * Lets the player see the stations and the chosen destination while the game is paused. Open asks
 * the menu for the panel, Enabled pauses and enlarges the marks, and Frame pulses the mark of the
 * manager's TerminusMetro. Disabled resumes the game and gives the marks their usual size and
 * colour. The stations and the choice belong to MetroManager, which Enabled fetches.
 */
using RooftopRedline.Engine.Ui;

namespace Game.GlobalComponent;

/// <summary>The map of the metro. While it is shown the game stands still, stations are large, and the chosen one pulses.</summary>
public sealed class MetroPanel : Component
{
    /// <summary>How the chosen station pulses.</summary>
    public sealed class AnimationSetup
    {
        public float Scale = 2;                         // times its size
        public Colour StartColor = new(1, 1, 1), EndColor = new(1, 1, 1);
        public float timePerFrame = 2;                  // seconds
    }

    const float ColourPace = 8, ScalePace = 2;          // shares of the way in a second

    public float MetroMapMarkDefaultScale = 20, MetroMapMarkScale = 40;
    public Colour m_DefaultColor = new(1, 1, 1);
    public required PanelAnimator MetroPaneleAnimator;
    public required MenuPanelManager MenuManager;
    public AnimationSetup AnimationSettings = new();

    static readonly PerWorld<MetroPanel?> instance = new();

    MetroManager? manager;
    Metro? animatedMetro;
    float timer;

    public static MetroPanel? Instance => instance.Living;

    protected override void Created() => instance.Value = this;

    public void Open()
    {
        if (!PlayerInteractionsManager.Instance.Player.Dead) MenuManager.OpenPanel(MetroPaneleAnimator);
    }

    protected override void Enabled()
    {
        manager = MetroManager.Instance;
        UIGame.Instance.Pause();
        foreach (var station in manager.Metros) station.MetroMark?.IconScale = MetroMapMarkScale;
        CheckSelected();
    }

    protected override void Disabled()
    {
        // Without a living manager nothing below runs, resuming included.
        if (manager is not { IsAlive: true }) return;
        UIGame.Instance.Resume();
        // The next opening then takes up its terminus at once, without the frame spent on a
        // change.
        animatedMetro = null;
        foreach (var station in manager.Metros)
        {
            if (station.MetroMark is not { } mark) continue;
            mark.IconScale = MetroMapMarkDefaultScale;
            mark.drawedIcon?.Colour = m_DefaultColor;
        }
        MiniMap.Instance?.ChangeMapSize(false);
    }

    public void CheckSelected()
    {
        // A call while the panel is closed does nothing; Enabled marks the stations afresh.
        if (!IsActive || manager == null) return;
        foreach (var station in manager.Metros)
        {
            // Tested first, so a station that is both current and terminus shows as current.
            if (station == manager.CurrentMetro) station.MetroMark?.SetCurrent();
            else if (station == manager.TerminusMetro) station.MetroMark?.Select();
            else station.MetroMark?.DisableSelected();
        }
    }

    protected override void Frame()
    {
        if (manager?.TerminusMetro is not { } terminus) return;
        animatedMetro ??= terminus;
        // After a new choice this frame only puts the old mark back to its large size; the next
        // one adopts the new terminus. The timer runs on, so the pulse may begin midway.
        if (animatedMetro != terminus)
        {
            animatedMetro.MetroMark?.IconScale = MetroMapMarkScale;
            animatedMetro = null;
            return;
        }
        float time = Clock.StepLength * Clock.RealPictures;         // game time stands still meanwhile
        timer += time;
        // With 2 seconds, the first one draws the mark towards StartColor and a scale of 80 (40 *
        // 2), the second towards EndColor and 40.
        bool isFirstHalf = timer < AnimationSettings.timePerFrame / 2;
        if (terminus.MetroMark is { drawedIcon: { } icon } mark)
        {
            // Blends from the present colour, not from a stored start, so the change of halves
            // causes no jump.
            icon.Colour = Blend.Linear(icon.Colour,
                isFirstHalf ? AnimationSettings.StartColor : AnimationSettings.EndColor, ColourPace * time);
            mark.IconScale = Blend.Linear(mark.IconScale,
                MetroMapMarkScale * (isFirstHalf ? AnimationSettings.Scale : 1), ScalePace * time);
        }
        if (timer > AnimationSettings.timePerFrame) timer = 0;
    }
}
