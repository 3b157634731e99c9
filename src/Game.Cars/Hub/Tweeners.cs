using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>Parts of the interface carry their motions as an <see cref="ElementTween"/>; these let them play again.</summary>
public static class Tweeners
{
    const float FadeTime = 0.25f;                       // seconds, for what carries no fade of its own
    const float BlurUnit = 0.0016f;                     // shares of the picture's height

    public static void ScaleTweener(SceneObject item) => ElementTween.Restart(item, Motion.Scale);
    public static void RotationTweener(SceneObject item) => ElementTween.Restart(item, Motion.Angle);

    /// <summary>A colour that lies over something comes and goes.</summary>
    public static void ColorTweener(SceneObject item) => ElementTween.Restart(item, Motion.CrossAlpha);

    public static void PositionTweener(SceneObject item)
    {
        ElementTween.Restart(item, Motion.Across);
        ElementTween.Restart(item, Motion.Up);
    }

    /// <summary>Fades it in, whether or not somebody has thought of that.</summary>
    public static void AlphaTweener(SceneObject item)
    {
        if (!ElementTween.Restart(item, Motion.Alpha)) item.Find<Element>()?.Play(Motion.Alpha, 0, 1, FadeTime);
    }

    /// <summary>Softens what a camera shows, in real time. A routine: somebody has to start it.</summary>
    public static IEnumerator<Wait> IncreaseBlur(float size, float duration, Camera eye)
    {
        var clock = eye.Clock;
        double start = clock.RealTime;
        eye.Blur = 0;
        yield return Wait.NextFrame;
        for (float share = 0; share < 1; share = (float)(clock.RealTime - start) / duration)
        {
            eye.Blur = size * share * BlurUnit;
            yield return Wait.NextFrame;
        }
        eye.Blur = size * BlurUnit;
    }
}
