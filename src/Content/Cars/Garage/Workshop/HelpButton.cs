using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Stands beside the title of every screen of the workshop that has something to explain.</summary>
sealed class HelpButton : Component
{
    readonly MainGarageManager garage;
    readonly QuestionMarkButton question = new();
    string screen = "";

    HelpButton(MainGarageManager garage) => this.garage = garage;

    public static Element Build(MainGarageManager garage)
    {
        var (help, button) = (new HelpButton(garage), Button.Round("info").Hidden());
        (button.Key, button.IsFocusable) = (Key.H, false);
        button.Add(help.question);
        return new Element("Help") { button, help }.Sized(64);
    }

    static string Of(string screen) => screen switch
    {
        "UPGRADE" => "Green is what the next level would add. The first levels of a part bring the most.",
        "LEDS" => "Light for the ground below the car. It costs no speed, and everybody knows who is coming.",
        "HEAD LAMPS" or "BRAKE LAMPS" => "Brighter lamps show more of the road at night, and more of you.",
        "WINDOW TINT" => "Dark panes hide who drives. From inside nothing changes.",
        "TUNING STANCE" => "Height is how far the body stands above its wheels. Camber leans the wheels in at their top. Both are for the eye.",
        "RIMS" => "The larger the rim, the flatter its tyre: the wheel itself stays as high as it is.",
        "TYRES" => "The higher the tyre, the smaller the rim in it. Grip is something else: that is among the upgrades.",
        "HOODS" or "SPOILERS" => "Paint and vinyls go over it. It makes nobody faster, except in conversation.",
        _ when screen.EndsWith(" VINYLS") => "A vinyl lies over the paint. White leaves it as it is, any other colour dyes it.",
        _ when screen.EndsWith(" PAINT") => "Gloss says how clearly lamps show in the paint: like water on the right, like chalk on the left.",
        _ when screen.EndsWith(" METAL") => "Metal has flakes in it that catch the light. A finish costs more for a larger part.",
        _ => "",
    };

    protected override void Frame()
    {
        string now = !garage.IsAtWorkbench ? "" : garage.currentMenu == "Upgrade" ? "UPGRADE" : garage.currentCustomizationName;
        if (now == screen) return;
        screen = now;
        question.explanation = Of(now);
        (question.questionParent, question.questionLabel) = (garage.messageParent, garage.messageLabel);
        Object.Children[0].Get<Element>().IsShown = question.explanation != "";
    }
}
