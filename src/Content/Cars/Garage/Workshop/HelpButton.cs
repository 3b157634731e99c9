/*
 * Keeps a help button up to date with what is open in the workshop. Build puts the button and this
 * component on one element; Frame then hands the question its text and the places to show it, and
 * hides the button when there is nothing to say.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Stands beside the title of every screen of the workshop that has something to explain.</summary>
sealed class HelpButton : Component
{
    const string Upgrades = "Green is what the next level would add. The first levels of a part bring the most.";

    readonly MainGarageManager garage;
    readonly QuestionMarkButton question = new();

    HelpButton(MainGarageManager garage) => this.garage = garage;

    public static Element Build(MainGarageManager garage)
    {
        var (help, button) = (new HelpButton(garage), Button.Round("info").Hidden());
        (button.Key, button.IsFocusable) = (Key.H, false);
        button.Add(help.question);
        return new Element("Help") { button, help }.Sized(64);
    }

    protected override void Frame()
    {
        // A change's own help comes first, even if it is empty, which hides the button. Only null
        // falls through to the text on upgrades.
        question.explanation = garage.tuning.change?.Help ?? (garage.tuning.IsAtWorkbench ? Upgrades : "");
        (question.questionParent, question.questionLabel) = (garage.messages.messageParent, garage.messages.messageLabel);
        // The button is child 0 because Build adds it first.
        Object.Children[0].Get<Element>().IsShown = question.explanation != "";
    }
}
