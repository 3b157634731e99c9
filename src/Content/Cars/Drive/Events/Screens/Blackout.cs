using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Dark over the whole screen while something changes. As long as nothing is seen, nothing can be pressed, by keys either.</summary>
sealed class Blackout : Element
{
    const float Clears = 0.35f;             // seconds

    /// <param name="stays">Seconds until it begins to clear.</param>
    public Blackout(string name, float stays) : base(name)
    {
        Catches = true;
        Add(new ElementTween(Motion.Alpha, 1, 0, Clears) { Delay = stays, HidesAfterwards = true });
        this.On(new Skin(0, Palette.Black)).Fill().Hidden();
    }

    protected override void Enabled() => IsModal = true;

    protected override void Frame() => IsModal = Alpha >= 1;
}
