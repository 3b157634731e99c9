using RooftopRedline.Engine.Ui;

namespace Game.GlobalComponent.Training;

/// <summary>
/// An overlay of the tutorial through which one goes on playing: whatever lies under the finger gets the touch, and keeps it until the
/// finger is lifted, wherever that is. Buttons on the overlay work as ever.
/// </summary>
public sealed class ClickableReverse : Component
{
    protected override void Enabled() => Object.Get<Element>().Catches = false;
}
