/*
 * Shows face, name and remaining health of the boss one fights. The constructor hands the elements
 * to a BossView, along with the curves for shaking them. Frame adds what is done here: it lets the
 * bar run up from empty after the element is enabled, and writes the health as a number.
 */
using Game.Mission.UI;
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Who fights here, and how much of it is left.</summary>
sealed class BossBar : Element
{
    const float Broad = 700, Face = 58;
    const float Fills = 0.8f;                           // seconds at the start

    readonly Text number = new("", TextStyle.Strong);
    readonly Bar bar = new(Palette.Red);
    double came;

    public BossBar() : base("Boss")
    {
        var (face, name) = (new Picture(fit: Fit.Cover) { Radius = Face / 2 }.Sized(Face), new Text("", TextStyle.SmallHeading));
        var holder = new Row(18)
        {
            face, new Column(8) { new Row(18) { name.Growing(), number }, bar.High(16) }.Growing(),
        }.On(Skin.Glass).Padded(new Sides(22, 16, 26, 20)).FullWidth();
        Add(holder.Named("Holder"));
        this.Wide(Broad).Hidden();
        View = new()
        {
            m_Icon = face, m_Label = name, m_Slider = bar, m_Holder = holder, m_ShakePower = 6, m_ShakeSpeed = 2.2f,
            m_OffsetX = new((0, 0), (0.1f, 1), (0.28f, -0.8f), (0.46f, 0.5f), (0.66f, -0.25f), (1, 0)),
            m_OffsetY = new((0, 0), (0.14f, -0.5f), (0.36f, 0.35f), (0.6f, -0.15f), (1, 0)),
        };
        Add(View);
    }

    public BossView View { get; }

    /// <summary>
    /// The filling is timed from here, so the bar runs up again whenever it is shown.
    /// </summary>
    protected override void Enabled() => came = Clock.GameTime;

    protected override void Frame()
    {
        if (MissionServices.Manager.m_Variables.m_CurrentBoss is not { } boss) return;
        float share = (float)(Clock.GameTime - came) / Fills;
        // After 1.1 times the filling time, 0.88 seconds, the bar is no longer written here and is
        // left to the View, which holds it as its slider. The tenth beyond 1 leaves room for a
        // frame at the full share.
        if (share < 1.1f) bar.Share = Ease.OutCubic.At(Math.Clamp(share, 0, 1)) * boss.GetHpStatus();
        // Rounded up, so that a boss with 0.4 health left shows 1 and not 0.
        number.Write($"{MathF.Ceiling(boss.m_HitEntity.Health.Current):N0}");
    }
}
