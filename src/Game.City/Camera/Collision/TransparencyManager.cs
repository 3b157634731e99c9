namespace Game.Character;

/// <summary>Fades what the camera has to look through, and brings it back when it is out of the way.</summary>
public sealed class TransparencyManager : Component
{
    public float TransparencyMax = 0.5f;                    // opacity of what is in the way
    public float TransparencyFadeOut = 0.2f;                // seconds back
    public float TransparencyFadeIn = 0.07f;

    const float fadeoutTimerMax = 0.1f;                     // seconds after the last report
    const float Nothing = 0.001f;                           // the way back would never quite end

    static readonly PerWorld<TransparencyManager?> instance = new();

    readonly List<TransObject> objects = [];

    public static TransparencyManager Instance
    {
        get
        {
            if (!instance.Value.IsAlive) instance.Value = CameraInstance.CreateInstance<TransparencyManager>(nameof(TransparencyManager));
            return instance.Value;
        }
    }

    /// <summary>The object is in the way in this step.</summary>
    /// <param name="opacity">What is left of it, if not as much as of others.</param>
    public void UpdateObject(SceneObject obj, float? opacity = null)
    {
        float least = opacity ?? TransparencyMax;
        foreach (var known in objects)
        {
            if (known.Object != obj) continue;
            bool isFirst = known.fadeoutTimer > 0;              // since the last picture
            (known.fadeIn, known.fadeoutTimer, known.least) = (true, 0, isFirst ? least : MathF.Min(least, known.least));
            return;
        }
        objects.Add(new TransObject(obj, GetAlpha(obj), least));
    }

    protected override void Frame()
    {
        for (int i = objects.Count - 1; i >= 0; i--)
            if (!objects[i].Object.IsAlive || !Fade(objects[i])) objects.RemoveAt(i);
    }

    /// <summary>False when it is whole again.</summary>
    bool Fade(TransObject faded)
    {
        faded.fadeoutTimer += Clock.FrameTime;
        if (faded.fadeoutTimer > fadeoutTimerMax) faded.fadeIn = false;
        var (goal, time) = faded.fadeIn ? (faded.least, TransparencyFadeIn) : (faded.originalAlpha, TransparencyFadeOut);
        float alpha = Damp.Towards(GetAlpha(faded.Object), goal, ref faded.fadeVelocity, time, Clock.FrameTime);
        bool isWhole = !faded.fadeIn && MathF.Abs(alpha - faded.originalAlpha) < Nothing;
        SetAlpha(faded.Object, isWhole ? faded.originalAlpha : alpha);
        return !isWhole;
    }

    /// <summary>This picture shows something else than the last one, so what is in its way is seen through from the first.</summary>
    public void Arrive()
    {
        foreach (var faded in objects)
            if (faded.Object.IsAlive) SetAlpha(faded.Object, faded.fadeIn ? faded.least : faded.originalAlpha);
    }

    /// <summary>The next picture shows something else, where none of it is in the way.</summary>
    public void Restore()
    {
        foreach (var faded in objects)
            if (faded.Object.IsAlive) SetAlpha(faded.Object, faded.originalAlpha);
        objects.Clear();
    }

    protected override void Destroyed() => Restore();

    public static float GetAlpha(SceneObject obj) => obj.Find<MovingModel>()?.Opacity ?? 1;

    public static void SetAlpha(SceneObject obj, float alpha)
    {
        if (obj.Find<MovingModel>() is { } look) (look.Opacity, look.IsInTheWay) = (alpha, true);
    }
}
