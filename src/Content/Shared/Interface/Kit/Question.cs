/*
 * Builds the sheet for a yes-or-no question and connects its texts and buttons to a
 * UniversalYesNoPanel, which gets this panel as its Content. The panel starts hidden, and its
 * FreeCursor asks for the pointer only while it is on. Clicks go to YesClick and NoClick of Asks.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>The floating sheet on which the game asks its questions: "Are you sure?"</summary>
public sealed class Question : Panel
{
    readonly Column sheet = new(16) { Skin = Skin.Floating, Padding = new(56, 48) };

    public Question() : base("Question")
    {
        // Made beforehand, since the button shows them and the UniversalYesNoPanel needs them too,
        // as YesText and YesKey.
        var (yes, enter) = (new Text("Yes", TextStyle.Button), new KeyCap(Key.Enter));
        var asks = new UniversalYesNoPanel
        {
            Content = this, HeaderText = new Text("", TextStyle.Heading), HeaderContent = new Element("Header"),
            MessageText = new Text("", ink: Palette.AsphaltLight) { IsParagraph = true },
            YesButton = new Button("").With(yes, enter).Named("Yes"), YesText = yes, YesKey = enter,
            NoButton = new Button("No") { new BackButton() }.With(new KeyCap(Key.Escape)),
        };
        (asks.YesButton.Clicked, asks.NoButton.Clicked) = (_ => asks.YesClick(), _ => asks.NoClick());
        asks.HeaderContent.Add(asks.HeaderText.Left(0));
        sheet.Add(asks.HeaderContent, asks.MessageText, new Space(12), new Row(18) { asks.NoButton, asks.YesButton }.Aligned(1, 0.5f));
        Add(sheet.Centre().Wide(680));
        Add(new FreeCursor());
        this.On(new Skin(0, Palette.Black.Fade(0.5f))).Hidden();
        // Only kept here, not added to this panel: whoever builds the question has to place it.
        Asks = asks;
    }

    /// <summary>Hangs above the question, since that is switched off while nobody asks.</summary>
    public UniversalYesNoPanel Asks { get; }

    /// <summary>
    /// Runs at each showing, so the sheet grows and fades in anew every time.
    /// </summary>
    protected override void Enabled()
        => sheet.Play(Motion.Scale, 0.92f, 1, 0.28f, Ease.OutBack).Play(Motion.Alpha, 0, 1, 0.28f);
}
