using RooftopRedline.Engine.Ui;

namespace Game.UI;

/// <summary>Takes the colours from the picture beside it, and gives them back.</summary>
public sealed class BlackWhiteAmimation : Component
{
    public float speed = 1;                 // share of the way in a second

    float targetFactor;

    public void SetBlackWhite(bool value) => targetFactor = value ? 1 : 0;

    protected override void Frame()
    {
        var picture = Object.Get<Picture>();
        picture.Grey += (targetFactor - picture.Grey) * Clock.RealShare(speed);
    }
}
