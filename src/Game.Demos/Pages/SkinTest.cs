/*
 * Fills a debug panel with four windows that try out its controls. Created hands Fill to a
 * DebugPanel, and Fill gives each window a body that draws its rows. The bodies write what the
 * controls return into the same few fields, so a change in one window shows in the others too.
 */
using RooftopRedline.Engine.Ui;

/// <summary>Four windows with everything that a developer's panel can have. All toggles are one, and so are all sliders.</summary>
public sealed class SkinTest : Component
{
    public Rect rctWindow1 = new(20, 20, 320, 400), rctWindow2 = new(360, 30, 320, 420), rctWindow3 = new(700, 30, 320, 200),
        rctWindow4 = new(1040, 20, 320, 400);
    public bool blnToggleState;
    public float fltSliderValue = 0.5f, scrollPosition;

    const int Items = 20;
    const float Line = 28, Gap = 8, Most = 1.1f;

    string typed = "Im a textfield";

    protected override void Created() => Object.Add(new DebugPanel(Fill));

    void Fill(DebugPanel panel)
    {
        // The rectangle that comes back is stored and handed in at the next call, so what the
        // panel changes in it lasts.
        rctWindow1 = panel.Window(rctWindow1, "First window", room => DoMyWindow(panel, room));
        rctWindow2 = panel.Window(rctWindow2, "Second window", room => DoMyWindow2(panel, room));
        rctWindow3 = panel.Window(rctWindow3, "Compound Control - Toggle Listbox", room => gcListBox(panel, room));
        rctWindow4 = panel.Window(rctWindow4, "Fourth window", room => DoMyWindow(panel, room));
    }

    void DoMyWindow(DebugPanel panel, Rect room)
    {
        var line = First(room);
        panel.Label(line, "Im a Label");
        // Assigning inside the argument moves the line on for the control after it as well;
        // without it two controls would share a row.
        panel.Button(line = Next(line), "Im a Button");
        typed = panel.Field(line = Next(line), typed);
        blnToggleState = panel.Toggle(line = Next(line), "Im a Toggle button", blnToggleState);
        fltSliderValue = panel.Slider(line = Next(line), fltSliderValue, 0, Most);
        panel.Box(Next(line) with { Height = 90 }, "Im a test Box");
    }

    void DoMyWindow2(DebugPanel panel, Rect room)
    {
        var line = First(room);
        panel.Label(line, "3D Graphics Settings");
        // Each toggle gets what the one before it returned, so a change reaches the rest of the
        // list in the same pass.
        foreach (string words in (ReadOnlySpan<string>)["Soft Shadows", "Particle Effects", "Enemy Shadows", "Object Glow"])
            blnToggleState = panel.Toggle(line = Next(line), words, blnToggleState);
        panel.Button(line = Next(line), "Im a Button");
        fltSliderValue = panel.Slider(Next(line), fltSliderValue, 0, Most);
    }

    /// <summary>
    /// The height given to Scroll has to match the rows drawn: 20 rows of 28 make 560, and row 3
    /// starts 84 below the top of the list.
    /// </summary>
    void gcListBox(DebugPanel panel, Rect room)
        => scrollPosition = panel.Scroll(room, Items * Line, scrollPosition, list =>
        {
            for (int i = 0; i < Items; i++) gcListItem(panel, list with { Y = list.Y + i * Line, Height = Line }, $"I'm listItem number {i}");
        });

    void gcListItem(DebugPanel panel, Rect row, string strItemName) => blnToggleState = panel.Toggle(row, strItemName, blnToggleState);

    static Rect First(Rect room) => new(room.X + Gap, room.Y + Gap, room.Width - 2 * Gap, Line);
    static Rect Next(Rect line) => line with { Y = line.Y + Line + Gap };
}
