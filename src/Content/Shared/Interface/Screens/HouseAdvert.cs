using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>A word from one of the city's own shops, another one each time, with the seconds that it still takes.</summary>
public sealed class HouseAdvert : Panel
{
    static readonly (string Face, string Name, string Words)[] shops =
    [
        ("pym", "Corner Supply", "You came in for one thing."),
        ("sol", "Redline Garage", "If it rattles, Sol listens. If it doesn't, Sol waits."),
        ("captain_paz", "Aurora Beach", "The sand is free! You'll take some home!"),
    ];

    const float Serious = 1.1f, Smiling = 0.7f, Rise = 1.2f;       // seconds
    const float Height = 420, Nod = 5;                  // units, and degrees
    const double Goodbye = 1.5;                         // seconds; then nobody has to close it

    readonly GifAnimator film = new() { m_TargetImage = new Picture("People/sol", Fit.Cover) { Radius = 160 }.Sized(320) };
    readonly Text name = new("", TextStyle.Giant) { Side = 0.5f }, words = new("", TextStyle.Heading) { Side = 0.5f },
        left = new("", TextStyle.Strong);
    readonly Element clock;
    double end;
    readonly Picture arrows = new Picture("arrows") { Ratio = 100f / 110, Tint = Palette.Pure.Fade(0.34f) }.Wide(820).Centre();

    public HouseAdvert() : base("Video")
    {
        var close = new Button("").With(new Text("Back to the game", TextStyle.Button), new KeyCap(Key.Escape)).High(64).TopRight(56, 48).Hidden();
        View = new() { CloseButton = close };
        close.Clicked = _ => View.CloseButtonClick();
        close.Add(new BackButton());
        clock = new Element("Left") { left.Centre() }.On(Skin.Tag).In(Palette.Pure).Sized(64).TopRight(56, 48);
        this.On(new Skin(0, Palette.Amber)).Hidden();
        Add(arrows);
        Add(new Column(14) { film.m_TargetImage, name, words }.Aligned(0, 0.5f).Centre(), clock, close);
        Add(View);
        Add(film);
        Add(new FreeCursor());
    }

    public OfflineAdsFullscreen View { get; }

    protected override void Enabled()
    {
        (string face, name.Value, words.Value) = World.Random.Pick(shops);
        film.m_Images = [new("People/" + face, Serious), new($"People/{face}_2", Smiling)];
    }

    protected override void Frame()
    {
        left.Write($"{Math.Ceiling(View.Left):0}");
        clock.IsShown = View.Left > 0;
        if (View.Left > 0) end = Now;
        else if (Now > end + Goodbye) View.CloseButtonClick();
        float risen = (float)(Now / Rise % 1);
        (arrows.Shift, arrows.Alpha) = (new(0, (risen - 0.5f) * Height), MathF.Sin(risen * MathF.PI));
        film.m_TargetImage.Angle = MathF.Sin((float)Now * MathF.Tau / Serious) * Nod;
    }
}
