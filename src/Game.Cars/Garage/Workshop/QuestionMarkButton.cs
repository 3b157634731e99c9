using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>Explains something in a few words, in front of everything else.</summary>
public sealed class QuestionMarkButton : Component
{
    public string explanation = "";
    public Element questionParent = null!;
    public Text questionLabel = null!;

    protected override void Created() => Object.Get<Element>().Clicked += _ => Explain();

    void Explain()
    {
        questionLabel.Value = explanation;
        questionParent.IsShown = true;
        Tweeners.AlphaTweener(questionParent);
    }
}
