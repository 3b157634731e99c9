using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Shows its element when something about it changes, and for some seconds more. Its keys work all the time.</summary>
/// <param name="news">A number that is another one whenever there is something to see.</param>
/// <param name="stays">Whether it has to be seen anyway.</param>
public sealed class Fleeting(Func<float> news, Func<bool>? stays = null) : Component
{
    public float Lasts = 4, Comes = 0.15f, Goes = 0.5f;         // seconds

    Element element = null!;
    float known = float.NaN;
    double until;

    protected override void Created() => element = Object.Get<Element>();

    protected override void Frame()
    {
        float now = news();
        if (now != known || stays?.Invoke() == true) (known, until) = (now, Clock.RealTime + Lasts);
        bool isSeen = Clock.RealTime < until;
        element.Alpha = Blend.Towards(element.Alpha, isSeen ? 1 : 0, Clock.RealFrameTime / (isSeen ? Comes : Goes));
    }
}
