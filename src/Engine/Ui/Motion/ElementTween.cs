namespace RooftopRedline.Engine.Ui;

/// <summary>A motion that an element carries. It plays whenever the element appears, and whenever somebody asks for it again.</summary>
public sealed class ElementTween(Motion kind, float from, float to, float seconds = 0.3f) : Component
{
    public float From = from, To = to, Seconds = seconds;
    public float Delay;                     // seconds until it begins
    public Ease Ease = Ease.OutCubic;
    public bool HidesAfterwards;            // the whole element
    public Action? Finished;

    public Motion Motion => kind;

    protected internal override void Enabled() => Play();

    public void Play() => Object.Get<Element>().Play(kind, From, To, Seconds, Ease, Delay, Finish);

    void Finish()
    {
        if (HidesAfterwards) Object.IsOn = false;
        Finished.Raise();
    }

    /// <summary>Lets those of one kind on this object, and only there, begin anew. Tells whether there are any.</summary>
    public static bool Restart(SceneObject item, Motion kind)
    {
        bool found = false;
        foreach (var component in item.Components)
        {
            if (component is not ElementTween tween || tween.Motion != kind) continue;
            found = true;
            if (!tween.IsOn) tween.IsOn = true;
            else if (tween.IsActive) tween.Play();
        }
        return found;
    }
}
