namespace Game.Cars;

/// <summary>What an event or a speed camera is, asks for and pays. It hangs where the car drives in.</summary>
public sealed class EventProperties : Component
{
    public string eventType = "";           // "TimeTrial", "Parkour", "StreetShow", "DriftExtreme" or "SpeedCamera"
    public string eventNo = "";             // within its type; with it, it names the stored level
    public string eventName = "";
    public int winCash, loseCash;           // won, and staked at the start
    public int cashReward, cupReward;       // of a speed camera
    public float time;                      // seconds
    public int lap;                         // 0 leads once from start to finish
    public int requiredPointsToComplete;
    public bool driftCheckpointMode;        // judged at the last gate, not by the clock

    /// <summary>The key of the level that is stored for it.</summary>
    public string LevelKey => eventType + "Level" + eventNo;
}
