using RooftopRedline.Engine.Ui;

namespace Game.UI;

/// <summary>Shows pictures one after the other, again and again, also while the game stands still.</summary>
public sealed class GifAnimator : Component
{
    /// <param name="Frame">A picture of the interface.</param>
    /// <param name="Delay">Seconds until the next one.</param>
    public readonly record struct GifImage(string Frame, float Delay);

    public required Picture m_TargetImage;
    public GifImage[] m_Images = [];

    protected override void Enabled() => StartRoutine(Show());

    IEnumerator<Wait> Show()
    {
        while (true)
        {
            foreach (var image in m_Images)
            {
                m_TargetImage.Texture = World.Assets.Get<Texture>("Interface/Pictures/" + image.Frame);
                yield return Wait.ForRealSeconds(image.Delay);
            }
            yield return Wait.NextFrame;
        }
    }
}
