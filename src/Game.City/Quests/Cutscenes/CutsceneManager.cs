/*
 * Runs the frames in Scenes while CutscenePanel is open. Init starts the first; StopFrame ends the
 * current one and starts the next, called by CheckFrame when its parts are over or by
 * CutscenePanel to skip. After the last, StopScene calls callback, whereas lost time or the hero's
 * death leads to StopAllFrame and fCallback. Inited is true while it plays and keeps either ending
 * from running twice.
 */
namespace Game.GlobalComponent;

/// <summary>Plays frames one after the other. If one takes too long, or the hero dies, all of it is over at once.</summary>
public sealed class CutsceneManager : Component
{
    public delegate void Callback();

    public CutsceneFrame[] Scenes = [];

    Callback? callback, fCallback;
    Player? player;
    int sceneIndex;
    float timer;                                    // seconds left

    public bool Inited { get; private set; }
    public int CurrentIndex() => sceneIndex;

    public void Init(Callback cb, Callback forcedCallback)
    {
        player = PlayerInteractionsManager.Instance.Player;
        CutscenePanel.Instance.Open(this);
        (sceneIndex, callback, fCallback, Inited) = (0, cb, forcedCallback, true);
        player.DiedEvent += StopAllFrame;
        StartMove();
    }

    void StartMove()
    {
        // Each frame gets its own time. There must be at least one, as Init comes here without
        // looking.
        timer = Scenes[sceneIndex].Time;
        foreach (var scene in Scenes[sceneIndex].Scenes)
        {
            scene.Init(this);
            scene.StartScene();
        }
    }

    /// <summary>One of them has ended by itself.</summary>
    public void CheckFrame(Cutscene scene)
    {
        if (!Inited) return;
        if (scene.IsMainAction && Scenes[sceneIndex].EndMainAction) StopFrame();
        // Asked again because StopFrame above may have ended the whole cutscene.
        if (Inited && !Array.Exists(Scenes[sceneIndex].Scenes, static other => other.IsPlaying)) StopFrame();
    }

    public void StopFrame()
    {
        // With isCheck false they don't report back to CheckFrame, which would end the frame a
        // second time.
        foreach (var scene in Scenes[sceneIndex].Scenes)
            if (scene.IsPlaying) scene.EndScene(isCheck: false);
        if (++sceneIndex < Scenes.Length)
        {
            StartMove();
            return;
        }
        // Back to a valid index: after the last of three frames it is 3 and becomes 2.
        sceneIndex = Scenes.Length - 1;
        StopScene();
    }

    public void StopScene()
    {
        if (!Inited) return;
        Leave();
        callback?.Invoke();
    }

    public void StopAllFrame()
    {
        if (!Inited) return;
        // Comes first, so that parts ended below find Inited false and can tell that no frame
        // follows.
        Leave();
        fCallback?.Invoke();
        foreach (var frame in Scenes)
            foreach (var scene in frame.Scenes)
                if (scene.IsPlaying) scene.EndScene(isCheck: false);
    }

    void Leave()
    {
        player!.DiedEvent -= StopAllFrame;          // or his next death would end it again
        Inited = false;
        CutscenePanel.Instance.Close();
    }

    protected override void Frame()
    {
        if (!Inited) return;
        timer -= Clock.FrameTime;
        if (timer <= 0) StopAllFrame();
    }
}
