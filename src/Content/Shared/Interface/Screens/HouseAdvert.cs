/*
 * Draws a cinema over the whole screen, where a portrait changes between two pictures above a
 * shop's name and slogan. The constructor builds it and ties the close button to View, Enabled
 * picks the film whenever the panel comes on, and Frame moves arrows and portrait and closes by
 * way of View once its time has run out.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>The cinema on the beach: a sheet between two poles, deckchairs, and a short film by one of the town's shops, another one each time.</summary>
public sealed class HouseAdvert : Panel
{
    /// <summary>
    /// Each Face needs two pictures, People/sol and People/sol_2 for instance, as Enabled makes
    /// both paths from it.
    /// </summary>
    static readonly (string Face, string Name, string Words)[] films =
    [
        ("pym", "Corner Supply", "You came in for one thing."),
        ("sol", "Redline Garage", "If it rattles, Sol listens. If it doesn't, Sol waits."),
        ("captain_paz", "Aurora Beach", "Bring back the sand."),
    ];

    const float Serious = 1.1f, Smiling = 0.7f, Rise = 1.2f;       // seconds
    const float Height = 420, Nod = 5;                  // units, and degrees
    const float Seat = 150;                             // units from head to head
    const double Goodbye = 1.5;                         // seconds; then nobody has to close it

    readonly GifAnimator film = new() { m_TargetImage = new Picture("People/sol", Fit.Cover) { Radius = 130 }.Sized(260) };
    readonly Text name = new("", TextStyle.Title) { Side = 0.5f }, words = new("", TextStyle.SmallHeading) { Side = 0.5f };
    readonly Picture arrows = new Picture("arrows") { Ratio = 100f / 110, Tint = Palette.Pure.Fade(0.34f) }.Wide(620).Centre();
    double end;

    public HouseAdvert() : base("Video")
    {
        var close = new Button("").With(new Text("Back to the game", TextStyle.Button), new KeyCap(Key.Escape)).High(64).TopRight(56, 48).Hidden();
        View = new() { CloseButton = close };
        // Set only now, since View had to be given the button first.
        close.Clicked = _ => View.CloseButtonClick();
        close.Add(new BackButton());
        this.On(new Skin(0, Palette.Navy)).Hidden();
        Add(new Element("Screen")
        {
            arrows, new Column(10) { film.m_TargetImage, name, words }.Aligned(0, 0.5f).Centre(),
        }.On(new Skin(6, Palette.Amber) { Ring = (Palette.White, 14), Shadow = new(0, 120, 0.5f) }).Clipped().Sized(1180, 664).Centre(0, 70));
        // Thirteen heads, from -900 to 900 units off the middle. The remainder makes their heights
        // uneven but the same on both sides: place 0 sits at -70, 1 at -79, 2 and 3 at -106.
        for (int place = -6; place <= 6; place++)
            Add(new Element("Head").On(new Skin(99, Palette.Black)).Sized(96, 190).Pin(0.5f, 0, place * Seat, place * place % 5 * -9 - 70));
        Add(close);
        Add(View);
        Add(film);
        Add(new FreeCursor());
    }

    public OfflineAdsFullscreen View { get; }

    protected override void Enabled()
    {
        (string face, name.Value, words.Value) = World.Random.Pick(films);
        film.m_Images = [new("People/" + face, Serious), new($"People/{face}_2", Smiling)];
    }

    protected override void Frame()
    {
        // As long as time is left, end moves along with the clock and then stays put: if it stops
        // at 30, the panel closes just after 31.5.
        if (View.Left > 0) end = Now;
        else if (Now > end + Goodbye) View.CloseButtonClick();
        // Goes from 0 to 1 every 1.2 seconds and takes the arrows from -210 to 210; they are
        // transparent at both ends, which hides the jump back.
        float risen = (float)(Now / Rise % 1);
        (arrows.Shift, arrows.Alpha) = (new(0, (risen - 0.5f) * Height), MathF.Sin(risen * MathF.PI));
        film.m_TargetImage.Angle = MathF.Sin((float)Now * MathF.Tau / Serious) * Nod;
    }
}
