using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>How things go from one screen of the garage to the next. Axes that aren't named keep what they have.</summary>
static class GarageMoves
{
    const float Way = 1;                                // seconds

    public static void Move(this SceneObject item, float? x = null, float? y = null, float? z = null, float seconds = Way,
        Ease ease = Ease.InOutCubic, bool isLocal = false)
        => Set(item.Transform.MoveTo(new(x ?? 0, y ?? 0, z ?? 0), seconds), x, y, z, ease, isLocal);

    public static void Turn(this SceneObject item, float? x = null, float? y = null, float? z = null, bool isLocal = false)
        => Set(item.Transform.TurnTo(new(x ?? 0, y ?? 0, z ?? 0), Way), x, y, z, Ease.InOutCubic, isLocal);

    static void Set(Tween tween, float? x, float? y, float? z, Ease ease, bool isLocal)
    {
        tween.Axes = new(x == null ? 0 : 1, y == null ? 0 : 1, z == null ? 0 : 1);
        (tween.Ease, tween.IsLocal) = (ease, isLocal);
    }

    /// <summary>Parts of the interface move by their height above where they belong, in real time.</summary>
    public static void Rise(this Element pivot, float up, float seconds) => pivot.Play(Motion.Up, null, up, seconds, Ease.InOutCubic);

    public static void FadeIn(this Element element)
    {
        element.Alpha = 0;
        element.IsShown = true;
        Tweeners.AlphaTweener(element);
    }
}
