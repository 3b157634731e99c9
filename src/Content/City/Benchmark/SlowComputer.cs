using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Says what a slow computer can expect, and leaves the choice to the player.</summary>
public sealed class SlowComputer : Poster
{
    public SlowComputer(PerformanceDetecting detecting) : base("Slow computer", Palette.Ochre, Sign("graphics"))
    {
        detecting.ResultPanel = this;
        Say("This may stutter", "The city is large for this computer. It will run at the lowest quality, and not always smoothly.");
        Body.Add(new Button("Play anyway", detecting.PlayAnyway) { Look = Button.Act }, new Space(6));
        Body.Add(new Button("Just look around, test again later", detecting.PlayBonusGame));
    }
}
