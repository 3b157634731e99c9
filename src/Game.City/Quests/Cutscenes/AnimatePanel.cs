/*
 * Fades the tint of CutscenePanel's image for TimeOut seconds, then ends by itself so that
 * CutsceneManager can go on. StartScene resets timer and colour, Frame moves the colour on, and
 * EndScene clears the tint however the fade ends.
 */
namespace Game.GlobalComponent;

/// <summary>Tints the whole picture on its way from one colour to another.</summary>
public sealed class AnimatePanel : Cutscene
{
    public Colour StartColor = new(0, 0, 0, 0), EndColor = new(0, 0, 0);
    public float TimeOut = 1;                       // seconds
    public float Speed = 1;

    Colour CurrentColor;
    float timer;

    public override void StartScene()
    {
        base.StartScene();
        (timer, CurrentColor) = (0, StartColor);
    }

    /// <summary>Ever faster.</summary>
    protected override void Frame()
    {
        if (!IsPlaying) return;
        if (timer > TimeOut)
        {
            EndScene(isCheck: true);
            return;
        }
        timer += Clock.FrameTime;
        // Each blend starts from the colour reached so far, and its share grows with the timer.
        CurrentColor = Blend.Linear(CurrentColor, EndColor, Clock.Share(timer * Speed));
        CutscenePanel.Instance.Image.Tint = CurrentColor;
    }

    public override void EndScene(bool isCheck)
    {
        // Cleared before the base call, which may already begin the next frame.
        CutscenePanel.Instance.Image.Tint = new(0, 0, 0, 0);
        base.EndScene(isCheck);
    }
}
