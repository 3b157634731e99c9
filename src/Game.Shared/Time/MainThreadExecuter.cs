using System.Collections.Concurrent;

namespace Game.GlobalComponent;

/// <summary>Takes work from any thread and does it in the frames of the game, a little at a time. One lives for the whole run.</summary>
public sealed class MainThreadExecuter : Component
{
    public int RunsPerFrame = 5;

    static readonly PerWorld<MainThreadExecuter?> instance = new();

    readonly ConcurrentQueue<Action> runnables = [];

    public static MainThreadExecuter? Instance => instance.Value;

    protected override void Created()
    {
        if (!instance.KeepFirst(this)) return;
    }

    /// <summary>The one operation that other threads may call.</summary>
    public void Run(Action runnable) => runnables.Enqueue(runnable);

    protected override void Frame()
    {
        for (int left = RunsPerFrame; left > 0 && runnables.TryDequeue(out var runnable); left--) runnable();
    }
}
