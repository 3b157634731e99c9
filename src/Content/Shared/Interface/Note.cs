using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>A few words over whatever is shown, also over menus, that go by themselves. After a photograph the picture flashes first.</summary>
sealed class Note : Component
{
    const float Width = 900, Flash = 0.3f;          // units; seconds
    const float High = 96, BelowJob = 132;          // units from above: below titles and above what one presses; and below what the city writes up there
    const float Reading = 2.5f, PerLetter = 0.04f;  // seconds

    static readonly PerWorld<Note?> instance = new();

    readonly Text words = new("", TextStyle.Strong) { IsParagraph = true };
    readonly Element line, flash = new Element("Flash") { IsTouchable = false, Alpha = 0 }.On(new Skin(0, Palette.Pure)).Fill();
    readonly Sound click = SoundKit.All("speed_camera")[0];

    Note()
    {
        words.MostWide = Width;
        line = new Row(14) { words }.On(Skin.Glass).In(Palette.Pure).Padded(28, 14);
        (line.IsTouchable, line.Alpha) = (false, 0);
    }

    public static SceneObject Build()
    {
        var note = new Note();
        return new("Note") { note, new Canvas("Canvas", order: 190) { new Element("Words") { note.flash, note.line }.Fill() } };
    }

    public static void Tell(string words) => instance.Value?.Show(words, High);

    protected override void Created()
    {
        instance.Value ??= this;
        GameplayUtils.Photographed = file => After(0, () => ShowPhotograph(file));      // not in the photograph itself
    }

    void ShowPhotograph(string file)
    {
        flash.Play(Motion.Alpha, 0.9f, 0, Flash);
        World.Audio.Play(click);
        Show($"Photograph saved in {Path.GetDirectoryName(file)}", BelowJob);
    }

    void Show(string text, float from)
    {
        line.Top(from);
        words.Value = text;
        line.Play(Motion.Alpha, 1, 0, 0.5f, after: Reading + text.Length * PerLetter);
    }
}
