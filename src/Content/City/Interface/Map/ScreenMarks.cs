using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Signs on the screen over what one looks for in the city.</summary>
sealed class ScreenMarks : Element
{
    public const float Head = 2.2f;     // metres: a hand above the tallest, or it would hide whom he aims at

    static readonly Skin disc = new(99, Palette.Pure.Fade(0.94f)), goalDisc = new(99, Palette.Red) { Ring = (Palette.Pure, 4) };

    static readonly Template sign = new("Mark", static () =>
    {
        var icon = new Icon("quest", 38).Centre();
        return new Element { Tip(Palette.Pure.Fade(0.94f)), icon, new UIMarkViewBase { m_Image = icon, Above = 42 } }.On(disc).Sized(60).Centre().Object;
    });

    static readonly MarkDetails[] kinds =
    [
        new("None", "waypoint", Palette.Black),
        new("Pickup", "gift", Palette.Amber, offset: new(0, 1)),
        new("Kill", "aim", Palette.Red, scale: 0.65f, offset: new(0, Head)),       // one aims at whoever is below it
        new("Enter", "get_in", Palette.Black, offset: new(0, Head)),
        new("Exit", "get_out", Palette.Black, offset: new(0, Head)),
        new("Use", "action", Palette.Black, offset: new(0, 1)),
        new("Warning", "fists", Palette.Ochre, offset: new(0, Head), hideDistance: 0),         // nearer it is all the more true
        new("Run", "sprint", Palette.Red, offset: new(0, 2), hideDistance: 6),
        new("Letter", "letter", Palette.Red, offset: new(0, 3), hideDistance: 8),
        new("Machine", "mission", Palette.Red, offset: new(0, 3), hideDistance: 7),
        new("Own", "waypoint", CityMarks.Own, offset: new(0, 3), hideDistance: 8),
    ];

    /// <summary>Points down to what the sign is about.</summary>
    static Element Tip(Colour colour) => new Element("Tip") { Angle = 45 }.On(new Skin(3, colour)).Sized(16).Around(0.5f, -0.02f);

    readonly Icon goalSign = new Icon("quest", 34).Centre();

    public ScreenMarks(SignRoom room) : base("Marks")
    {
        this.Fill();
        IsTouchable = false;
        var (icon, distance) = (goalSign, new Text("", TextStyle.SmallStrong));
        var goal = new UIMarkView { m_Image = icon, m_DistanceLabel = distance, m_ColorA = Palette.Pure, m_ColorB = Palette.Amber, Above = 48 };
        Add(new Column(4) { new Element("Sign") { icon }.On(goalDisc).Sized(58), new Row { distance }.On(Skin.Glass).Padded(12, 3), goal }
            .Aligned(0, 0.5f).Centre().Hidden().Named("Goal"));
        Manager = new()
        {
            FreePlace = room.ClearBesideEdge, m_StaticMark = new(goal) { offset = new(0, Head, 0) },
            m_MarksData = kinds, m_MarkParent = this, m_UIMarkSimplePrefab = sign,
        };
    }

    /// <summary>Hangs above the display, which is off in menus.</summary>
    public UIMarkManager Manager { get; }

    protected override void Frame()
    {
        if (Manager.m_StaticMark.mark.Rect.IsActive) goalSign.Sign = QuestGoal.Sign;
    }
}
