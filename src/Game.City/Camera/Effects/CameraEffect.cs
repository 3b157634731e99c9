/*
 * Runs the clock and the fades of a timed camera effect, while subclasses supply the movement in
 * OnUpdate. Init must come before the first Turn, since it fetches the camera. Play then starts
 * the clock, and each PostUpdate advances it, picks the fade state that Fade reads, and calls
 * OnUpdate. The effect ends by itself after Length, starts again if it loops, or is cut short by
 * Stop.
 */
using Game.Character.Utils;

namespace Game.Character.CameraEffects;

/// <summary>A short disturbance on top of the pose that the camera mode has set. It comes softly, and goes so.</summary>
public abstract class CameraEffect : Component
{
    public bool Loop;
    public float Length = 1, FadeIn = 0.5f, FadeOut = 0.5f;     // seconds

    protected enum FadeState { FadeIn, Full, FadeOut }

    protected float timeout, fadeInNormalized, fadeOutNormalized;
    protected FadeState fadeState;
    protected Camera corvaneCamera = null!;
    protected Vector3 diff;                                     // degrees by which it turns the camera now

    public bool Playing { get; private set; }

    /// <summary>From 0 to 1 and back over the effect's length.</summary>
    protected float Fade => fadeState switch
    {
        FadeState.FadeIn => Interpolation.LerpS3(0, 1, 1 - fadeInNormalized),
        FadeState.FadeOut => Interpolation.LerpS2(1, 0, fadeOutNormalized),
        _ => 1,
    };

    /// <summary>One that stands in the scene makes itself known.</summary>
    protected override void Started() => EffectManager.Instance?.Register(this);

    public virtual void Init()
    {
        Playing = false;
        corvaneCamera = CameraManager.Instance.CorvaneCamera!;
    }

    protected virtual void OnPlay() { }
    protected virtual void OnStop() { }
    protected virtual void OnUpdate() { }

    public void Play()
    {
        timeout = 0;
        Playing = true;
        // Neither fade may outlast the effect: with a Length of 0.3, a FadeOut of 0.5 would begin
        // 40 percent done. The fields themselves are changed, and a negative Length makes Clamp
        // throw.
        FadeIn = float.Clamp(FadeIn, 0, Length);
        FadeOut = float.Clamp(FadeOut, 0, Length);
        OnPlay();
    }

    /// <summary>
    /// Cut off in the middle, the camera is still turned by diff, so the manager is handed that
    /// rest. An effect that runs out goes straight to End without this.
    /// </summary>
    public void Stop()
    {
        if (Playing) EffectManager.Instance?.Settle(diff);
        End();
    }

    public void Delete() => EffectManager.Instance?.Delete(this);

    /// <summary>
    /// Doesn't look at Playing, so each call moves the clock on.
    /// </summary>
    public void PostUpdate()
    {
        timeout += Clock.FrameTime;
        fadeState = FadeState.Full;
        if (FadeIn > 0)
        {
            fadeInNormalized = MathF.Min(timeout / FadeIn, 1);
            if (timeout < FadeIn) fadeState = FadeState.FadeIn;
        }
        if (FadeOut > 0)
        {
            fadeOutNormalized = float.Clamp((timeout - (Length - FadeOut)) / FadeOut, 0, 1);
            // Comes second, so it wins where the fades overlap: with Length 1, FadeIn 0.8 and
            // FadeOut 0.5, the effect already fades out at 0.6.
            if (timeout > Length - FadeOut) fadeState = FadeState.FadeOut;
        }
        if (timeout > Length)
        {
            if (Loop) Play();
            else End();
        }
        // Also runs in the step that ends or restarts the effect, with the fade state worked out
        // before that.
        OnUpdate();
    }

    /// <summary>
    /// Adds to the present angles, so turns pile up unless the pose is set anew in between. diff
    /// keeps only the latest call, for Stop.
    /// </summary>
    protected void Turn(Vector3 angles)
    {
        diff = angles;
        corvaneCamera.Transform.Angles += angles;
    }

    void End()
    {
        Playing = false;
        OnStop();
    }
}
