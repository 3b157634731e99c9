using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>A question of the market, or its answer. Whichever offer has asked hears what the player says.</summary>
sealed class MarketQuestion : Panel
{
    public readonly Text Words;
    public readonly Element Sheet;
    public ShopManager1? Asker;

    readonly Row answers = new(18) { Along = 1 };

    public MarketQuestion(string name, string heading, string words) : base(name)
    {
        Words = new Text(words, ink: Palette.AsphaltLight) { IsParagraph = true };
        Sheet = new Column(16)
        {
            new Text(heading, TextStyle.Heading), Words, new Space(12), answers,
            new ElementTween(Motion.Scale, 0.92f, 1, 0.28f) { Ease = Ease.OutBack },
        }.On(Skin.Floating).Padded(56, 48).Wide(680).Centre();
        this.On(new Skin(0, Palette.Black.Fade(0.5f))).Hidden();
        Add(Sheet);
    }

    /// <summary>The first one is also what Escape says, the last one what Enter does.</summary>
    public void Answer(params ReadOnlySpan<(string Words, ButtonLook Look, Action<ShopManager1> Then)> all)
    {
        foreach (var (words, look, then) in all)
        {
            var button = new Button(words, () => then(Asker!)) { Look = look };
            answers.Add(button);
            StartsAt = button;
        }
        var first = all[0].Then;
        Back = () => first(Asker!);
    }
}
