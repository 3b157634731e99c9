using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Short lines at the right edge: money, ammunition, the car one sits in.</summary>
public sealed class Messages : Column
{
    static readonly Template line = new("Message", static () => new Text("", new TextStyle(22, Weight.SemiBold))
    {
        new PanelAnimator(Motion.Across, away: 60),
    }.On(new Skin(Skin.Strip, Palette.Black.Fade(0.84f))).Padded(16, 5));

    readonly Element start = new Element("Start").Sized(0);

    public Messages() : base(8)
    {
        Aside = 1;
        start.IsLoose = true;
        Add(start);
        Log = new() { TextSample = line, InGameLogPanel = this, StartTextPosition = start };
    }

    /// <summary>Hangs above the display, which is off in menus.</summary>
    public InGameLogManager Log { get; }

    /// <summary>Nobody reads them while he is carried off behind a black picture.</summary>
    protected override void Frame() => start.IsShown = !BlackScreenShow.IsDark;

    protected override void Disabled() => Log.ForgetRead();
}
