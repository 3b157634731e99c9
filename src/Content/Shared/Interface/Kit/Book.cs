using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>A sheet over the whole screen with a list of pages at its left. Q and E turn them.</summary>
public class Book : Panel
{
    static readonly TextStyle entry = new(30, Weight.Bold, 1.35f, -0.015f);

    readonly Tabs tabs = new(isColumn: true, entry, gap: 0);
    readonly List<Element> pages = [];

    public Book(string title, Action close) : base(title)
    {
        this.On(new Skin(0, Palette.White)).Hidden();
        Add(new PanelAnimator(Motion.Alpha, away: 0));
        Add(new FreeCursor());
        var back = BackArrow.Build(close);
        tabs.Changed = Open;
        Add(new Column
        {
            back, new Space(44), new Text(title, TextStyle.Title), new Space(44), tabs.Turning(Key.Q, Key.E), new Space(),
            new Row(24)
            {
                new Row(10) { new KeyCap(Key.Q), new KeyCap(Key.E), new Text("Page", TextStyle.Hint) },
                new Hints { { Key.Escape, "Back" } },
            }.In(Palette.AsphaltLight),
        }.Aligned(0, 0).Wide(360).Left(96).FullHeight(64, 64));
    }

    /// <summary>The first page that is added is open.</summary>
    public void Add(string name, string icon, Element page)
    {
        pages.Add(page);
        Add(page.Named(name).Fill(540, 64, 96, 64).Hidden());
        tabs.Add(name, icon);
        if (pages.Count > 1) return;
        tabs.Choose(0);
        StartsAt = tabs[0];
    }

    void Open(int page)
    {
        foreach (var other in pages)
            if (other != pages[page]) other.IsShown = false;        // first, since some of them look at the same scene
        pages[page].IsShown = true;
        pages[page].Play(Motion.Alpha, 0, 1, 0.28f).Play(Motion.Across, 16, 0, 0.32f, Ease.OutQuint);
    }
}
