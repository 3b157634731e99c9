using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>A sheet in front of a page that waits for an answer. Escape is the careful one.</summary>
public class Ask : Panel
{
    protected readonly Column Sheet = new(16) { Skin = Skin.Floating, Padding = new(56, 48) };

    public Ask(string name, float width, Action? leave) : base(name)
    {
        Back = leave;
        this.On(new Skin(0, Palette.Black.Fade(0.5f))).Hidden();
        Add(Sheet.Centre().Wide(width));
        Sheet.Add(new ElementTween(Motion.Scale, 0.92f, 1, 0.28f) { Ease = Ease.OutBack });
        Sheet.Add(new ElementTween(Motion.Alpha, 0, 1, 0.28f));
    }

    /// <summary>The last one is the answer under the key.</summary>
    protected void Answers(params ReadOnlySpan<Button> buttons)
    {
        buttons[^1].Look = Button.Act;
        StartsAt = buttons[^1].With(new KeyCap(Key.Enter));
        if (buttons.Length > 1) buttons[0].With(new KeyCap(Key.Escape));
        var row = new Row(18) { Along = 1 };
        foreach (var button in buttons) row.Add(button);
        Sheet.Add(new Space(12), row);
    }

    /// <summary>For a question that one may come upon by going back once too often: any key stays.</summary>
    protected void AnswersWithCare(Button yes, Button no)
    {
        no.Look = Button.Act;
        StartsAt = no.With(new KeyCap(Key.Enter));
        Sheet.Add(new Space(12), new Row(18) { yes, no }.Aligned(1, 0.5f));
    }

    protected static Text Heading(string words) => new(words, TextStyle.Heading);
    protected static Text Words(string words) => new(words, ink: Palette.AsphaltLight) { IsParagraph = true };
}
