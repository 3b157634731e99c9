using RooftopRedline.Engine.Ui;

namespace Game.UI;

/// <summary>Warns the player as long as something harms him steadily. It sits beside the sign that it shows.</summary>
public sealed class DangerIndicator : Component
{
    public required Element Sign;

    static readonly PerWorld<DangerIndicator?> instance = new();

    public static DangerIndicator? Instance => instance.Living;

    protected override void Created()
    {
        instance.Value = this;
        Sign.IsShown = false;
    }

    public void Activate()
    {
        if (!Sign.IsShown) Sign.IsShown = true;
    }

    public void Deactivate()
    {
        if (Sign.IsShown) Sign.IsShown = false;
    }
}
