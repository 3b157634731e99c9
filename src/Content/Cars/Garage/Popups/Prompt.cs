using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Windows that follow one another, over a garage out of focus. It opens by itself, once, at a certain visit to the garage.</summary>
public abstract class Prompt : Panel
{
    const float Blur = 2.5f, BlurTime = 0.6f;       // the time in seconds

    protected readonly MainGarageManager Garage;

    readonly List<Button> lastAnswers = [];

    protected Prompt(string name, MainGarageManager garage, Action leave) : base(name)
    {
        (Garage, Back) = (garage, leave);
        this.On(new Skin(0, Palette.Black.Fade(0.35f))).Hidden();
    }

    protected override void Enabled() => StartRoutine(Tweeners.IncreaseBlur(Blur, BlurTime, Garage.rig.mainCamera));

    /// <summary>The answer under the key is that of the window which is there.</summary>
    protected override void Frame() => StartsAt = lastAnswers.Find(static answer => answer.IsActive);

    /// <summary>Only the first one is there from the beginning.</summary>
    protected Column Window(string heading, string words, params ReadOnlySpan<Button> answers)
    {
        var window = new Column(16) { Skin = Skin.Floating, Padding = new(56, 48) }.Centre().Wide(760);
        var row = new Row(18) { Along = 1 };
        foreach (var answer in answers) row.Add(answer);
        answers[^1].Look = Button.Act;
        window.Add(new Text(heading, TextStyle.Heading), new Text(words, ink: Palette.AsphaltLight) { IsParagraph = true }, new Space(12), row);
        window.Add(new ElementTween(Motion.Up, -40, 0, 0.32f) { Ease = Ease.OutQuint });
        window.IsShown = lastAnswers.Count == 0;
        lastAnswers.Add(answers[^1]);
        StartsAt ??= answers[^1];
        Add(window);
        return window;
    }
}
