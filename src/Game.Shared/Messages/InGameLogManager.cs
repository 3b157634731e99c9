using RooftopRedline.Engine.Ui;

namespace Game.GlobalComponent;

/// <summary>Short coloured lines over the game. They wait their turn, and the oldest makes room for the newest.</summary>
public sealed class InGameLogManager : Component
{
    public Template TextSample = null!;             // a text
    public Element InGameLogPanel = null!;          // gives all lines their place
    public Element StartTextPosition = null!;       // hidden, it lets all lines wait
    public int MaxMessageCount = 4;
    public float StartedShowTime = 0.45f;           // seconds between two lines
    public float MessageLifeTime = 4;               // seconds

    static readonly PerWorld<InGameLogManager?> instance = new();

    static readonly Dictionary<MessageType, (string Pattern, Colour Colour)> presets = new()
    {
        [MessageType.Money] = ("{0} money", new(0.8f, 1, 0.8f)),
        [MessageType.HealthPack] = ("+{0}HP", new(1, 0.8f, 0.8f)),
        [MessageType.Item] = ("{0}", new(0.7f, 0.4f, 0.7f)),
        [MessageType.Bullets] = ("{0} ammo", new(0.8f, 0.8f, 0.8f)),
        [MessageType.QuestItem] = ("{0}", new(0.8f, 0.8f, 1)),
        [MessageType.QuestStart] = ("'{0}' starting.", new(1, 1, 0.8f)),
        [MessageType.QuestFinished] = ("'{0}' complete!", new(1, 1, 0.8f)),
        [MessageType.QuestFailed] = ("'{0}' failed!", new(1, 0, 0)),
        [MessageType.SitInCar] = ("{0}", new(1, 0.8f, 0.1f)),
        [MessageType.AddQuestTime] = ("+{0} seconds", new(1, 0.5f, 0.5f)),
        [MessageType.RadioName] = ("{0}", new(0, 0.5f, 1)),
        [MessageType.Enegry] = ("+{0} enegry", new(1, 0.5f, 1)),
        [MessageType.Experience] = ("+{0} EXP", new(0, 0.8f, 0)),
        [MessageType.Gems] = ("+{0} Gems", new(1, 1, 1)),
        [MessageType.Collect] = ("{0}", new(1, 1, 1)),
        [MessageType.NegativeMoney] = ("{0} money", new(1, 0, 0)),
    };

    readonly Queue<Text> messageStack = [];
    readonly List<(Text Line, double Until)> showedMessage = [];        // the oldest first
    double lastMessageShowedTime = double.NegativeInfinity;

    public static bool InstanceExists => instance.Value.IsAlive;
    public static InGameLogManager Instance => instance.Needed;

    public bool LogFree => Clock.GameTime > lastMessageShowedTime + StartedShowTime;

    protected override void Created() => instance.Value = this;

    public void RegisterNewMessage(MessageType messageType, string specificString)
    {
        if (!PoolManager.Instance.TryGetFromPool(TextSample, Vector3.Zero, out var line)) return;
        var (pattern, colour) = presets[messageType];
        line.SetParent(InGameLogPanel, keepWorldPose: false);
        var text = line.Get<Text>();
        (text.Value, text.Ink) = (string.Format(pattern, specificString), Readable(colour));
        line.IsOn = false;
        messageStack.Enqueue(text);
    }

    /// <summary>Lines lie on dark glass, where a pure red or blue can't be read.</summary>
    static Colour Readable(Colour colour)
    {
        const float least = 0.62f;                  // of the light of white
        float light = colour.R * 0.3f + colour.G * 0.59f + colour.B * 0.11f;
        return light >= least ? colour : new(Vector4.Lerp(colour.Values, Vector4.One, (least - light) / (1 - light)));
    }

    protected override void Frame()
    {
        if (showedMessage.Count > 0 && Clock.GameTime >= showedMessage[0].Until) RemoveOldest();
        if (!StartTextPosition.IsActive) return;
        if (LogFree && messageStack.TryDequeue(out var line)) Show(line);
        if (showedMessage.Count >= MaxMessageCount) RemoveOldest();
    }

    void Show(Text line)
    {
        line.IsShown = true;
        showedMessage.Add((line, Clock.GameTime + MessageLifeTime));
        lastMessageShowedTime = Clock.GameTime;
    }

    /// <summary>Something else fills the picture: what he has read by now isn't news any more when he comes back.</summary>
    public void ForgetRead()
    {
        const float read = 1;                       // seconds
        while (showedMessage.Count > 0 && Clock.GameTime >= showedMessage[0].Until - MessageLifeTime + read) RemoveOldest();
    }

    /// <summary>A card has said all of it.</summary>
    public void ForgetAll()
    {
        while (showedMessage.Count > 0) RemoveOldest();
        while (messageStack.TryDequeue(out var line)) PoolManager.Instance.ReturnToPool(line.Object);
    }

    void RemoveOldest()
    {
        var line = showedMessage[0].Line;
        showedMessage.RemoveAt(0);
        PoolManager.Instance.ReturnToPool(line.Object);
    }
}
