/*
 * Shows a heading and a text on a dimmed canvas until the button hides them. Build makes the page,
 * hidden, and has to come before Show, which finds it by the name in Root, swaps the words and
 * brings it up.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Something to read in peace, in front of everything else, until one has.</summary>
sealed class ReadingPage : Panel
{
    const string Root = "Page";
    const float Width = 860;

    readonly Text heading = new("", TextStyle.Heading), words = new("", ink: Palette.AsphaltLight) { IsParagraph = true };

    ReadingPage() : base("Page")
    {
        var done = new Button("All right", () => IsShown = false) { new BackButton() }.With(new KeyCap(Key.Enter));
        this.On(new Skin(0, Palette.Black.Fade(0.5f))).Hidden();
        Add(new FreeCursor());
        Add(new Column(18) { heading, words, new Space(12), new Row { done }.Aligned(1, 0.5f) }.On(Skin.Floating).Padded(56, 48).Wide(Width).Centre());
        StartsAt = done;
    }

    public static SceneObject Build() => new(Root) { new Canvas("Canvas", order: 150) { new ReadingPage() } };

    public static void Show(string heading, string words)
    {
        // A hidden page counts as inactive, hence the wider search; in a world without the page
        // nothing happens.
        if (World.Current.Find(Root)?.FindBelow<ReadingPage>(alsoInactive: true) is not { } page) return;
        (page.heading.Value, page.words.Value, page.IsShown) = (heading, words, true);
    }
}
