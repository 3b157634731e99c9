using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Dark over the whole screen for the moment in which something changes. Until it clears nothing can be pressed, by keys either.</summary>
sealed class Blackout : Element
{
    const float Darkens = 0.12f, Clears = 0.25f;            // seconds

    readonly float begins, stays;
    bool isClearing;

    /// <param name="begins">Seconds until it gets dark.</param>
    /// <param name="stays">Seconds until it clears again.</param>
    public Blackout(string name, float begins, float stays) : base(name)
    {
        (this.begins, this.stays, Catches) = (begins, stays, true);
        this.On(new Skin(0, Palette.Black)).Fill().Hidden();
    }

    protected override void Enabled()
    {
        (isClearing, IsModal) = (false, true);
        this.Play(Motion.Alpha, 0, 1, Darkens, after: begins, then: Clear);
    }

    void Clear()
    {
        isClearing = true;
        this.Play(Motion.Alpha, 1, 0, Clears, after: stays, then: () => IsShown = false);
    }

    protected override void Frame() => IsModal = !isClearing || Alpha >= 1;
}
