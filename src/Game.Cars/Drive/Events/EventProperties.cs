namespace Game.Cars;

/// <summary>What an event or a speed camera is, asks for and pays. It hangs where the car drives in.</summary>
public sealed class EventProperties : Component
{
    public string eventType = "";           // that of an EventKind
    public string eventNo = "";             // within its type; with it, it names the stored level
    public string eventName = "";
    public int winCash, loseCash;           // won, and staked at the start
    public int cashReward, cupReward;       // of a speed camera
    public float time;                      // seconds
    public int lap;                         // 0 leads once from start to finish
    public int requiredPointsToComplete;
    public bool driftCheckpointMode;        // judged at the last gate, not by the clock

    /// <summary>None for a type that nobody knows.</summary>
    public EventKind? Kind => EventKind.Find(eventType);

    /// <summary>One drives it, against the clock or for points. A speed camera only looks.</summary>
    public bool IsRun => Kind is { IsRun: true };

    // ---- its course, for whoever tells of it -----------------------------------------------------------------------------

    public int gates, boxes;                // boxes that count
    public float metres, goodTime;          // seconds that a good driver needs

    /// <summary>The time that one has, or what it takes where there is no hurry.</summary>
    public string TimeWords
    {
        get
        {
            if (time <= 0 && goodTime <= 0) return "no hurry";
            return time > 0 ? RunTime.Words(MathF.Ceiling(time)) : $"about {RunTime.Words(MathF.Ceiling(goodTime))}";
        }
    }

    public string LengthWords => metres >= 1000 ? $"{metres / 1000:0.0} km" : $"{MathF.Round(metres / 10) * 10:0} m";

    /// <summary>The key of the level that is stored for it.</summary>
    public string LevelKey => SavedKeys.EventLevel(eventType, eventNo);
}
