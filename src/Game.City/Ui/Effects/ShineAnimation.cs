using RooftopRedline.Engine.Ui;

namespace Game.UI;

/// <summary>Lets light run over the picture beside it, again and again.</summary>
public sealed class ShineAnimation : Component
{
    public Curve animCurve = new(loops: true, (0, -0.4f), (1, 1.8f), (3, 1.8f));        // the way by seconds; it rests at its end
    public float speed = 1;

    float t;

    protected override void Enabled() => t = 0;

    protected override void Frame()
    {
        t += Clock.RealFrameTime * speed;
        Object.Get<Picture>().Shine = new(animCurve[t], Width: 0.16f, Gain: 0.45f);
    }
}
