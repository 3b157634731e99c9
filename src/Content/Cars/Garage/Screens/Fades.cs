using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Paper before and after everything: the garage comes out of it, and goes back into it.</summary>
public sealed class Fades : Element
{
    public Fades(MainGarageManager garage) : base("Fades")
    {
        this.Fill();
        garage.gate.fadeStart = Sheet("Start", Out(0.6f));
        garage.gate.fadeLoading = Sheet("Return", Out(0.3f));
        garage.maps.nextFade = Sheet("Next",
            new ElementTween(Motion.Alpha, 0, 1, 0.25f) { Finished = () => garage.maps.nextFade.Play(Motion.Alpha, null, 0, 0.3f, after: 0.1f) });
        garage.gate.fadeClose = Sheet("Close", new ElementTween(Motion.Alpha, 0, 1, 0.25f));
        (garage.gate.fadeClose.IsModal, garage.gate.fadeClose.Catches) = (true, true);      // whoever is on his way out presses nothing any more
        garage.gate.fadeClose.Add(new RoofLine { Share = 0 }.OnLogo(656).Centre());       // where the red line begins to run in a moment
        garage.permission.restartSceneFirstFader = Sheet("Restart", new AlphaFaderClose { duration = 0.5f });
        Add(garage.gate.fadeStart, garage.gate.fadeLoading, garage.maps.nextFade, garage.gate.fadeClose, garage.permission.restartSceneFirstFader);
    }

    static ElementTween Out(float seconds) => new(Motion.Alpha, 1, 0, seconds) { HidesAfterwards = true };

    static Element Sheet(string name, Component motion) => new Element(name) { motion }.On(new Skin(0, Palette.White)).Fill().Hidden();
}
