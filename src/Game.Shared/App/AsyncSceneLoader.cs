using RooftopRedline.Engine.Ui;

/// <summary>Loads a scene behind a panel that shows how far it is.</summary>
public sealed class AsyncSceneLoader : Component
{
    public Gauge? m_Slider;
    public SceneObject? m_Panel;

    const float StartsAfter = 0.5f;     // seconds of game time
    const float HeadStart = 0.1f;       // the bar is full when the scene is ready to come

    float progress;
    bool loading;

    /// <summary>Asked twice, it goes on with the first.</summary>
    public void LoadScene(string scene)
    {
        if (loading) return;
        (progress, loading) = (0, true);
        m_Panel?.IsOn = true;
        StartRoutine(Run(scene));
    }

    IEnumerator<Wait> Run(string scene)
    {
        yield return Wait.Seconds(StartsAfter);
        for (var load = World.Scenes.Load(scene); !load.IsDone; progress = load.Progress) yield return Wait.NextFrame;
        m_Panel?.IsOn = false;
        loading = false;
    }

    protected override void Frame() => m_Slider?.Share = progress + HeadStart;
}
