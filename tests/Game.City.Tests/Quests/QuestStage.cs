using RooftopRedline.Engine.Ui;

namespace Game.Tests;

/// <summary>The real hero on an empty plain, where a short story of the test's own is told. All quests begin 20 metres before him.</summary>
sealed class QuestStage : IDisposable
{
    public static readonly Vector3 Line = new(0, 0, 20);

    internal static GameEventManager Runner => GameEventManager.Instance;
    internal static PlayerInteractionsManager Riding => PlayerInteractionsManager.Instance;

    readonly HeroStage stage;

    /// <param name="quests">Entries of the book, as a designer writes them.</param>
    /// <param name="dialogs">Names of dialogs, each with one line.</param>
    public QuestStage(string quests, string[]? dialogs = null, ISaveFile? store = null, Func<SceneObject[]>? things = null, int rate = 60)
    {
        string book = $$"""{"questnewStartpoint": [{{Line.X}}, {{Line.Y}}, {{Line.Z}}], "MapMarksListTransform": ["Main"], "Quests": [{{quests}}]}""";
        string words = string.Join(", ", (dialogs ?? []).Select(static name => DialogText(name, "Twenty letters, count")));
        stage = new(store: store, things: things, rate: rate,
            quests: () => QuestServices.Build(name => name switch { "quests" => book, "Dialogs/test" => $"[{words}]", _ => null }));
        Play.Advance(0.3f);
    }

    public PlaySession Play => stage.Play;
    public Player Player => stage.Player;

    /// <summary>What has been written at the edge of the screen, or will be in a moment.</summary>
    public static List<string> Lines
    {
        get
        {
            var lines = new List<Text>();
            InGameLogManager.Instance.InGameLogPanel.Object.FindAllBelow(lines, alsoInactive: true);
            return [.. lines.Select(static line => line.Value)];
        }
    }

    /// <summary>Whether or not those before it are done.</summary>
    public static Qwest Begin(string name)
    {
        var quest = Runner.allQwests.Find(quest => quest.Name == name)!;
        Runner.availableQwests.Add(quest);
        Runner.StartQwest(quest);
        return quest;
    }

    public static string Names(IEnumerable<Qwest> quests) => string.Join(" ", quests.Select(static quest => quest.Name));

    public static string DialogText(string name, string words)
        => $$"""{"DialogName": "{{name}}", "SaveDialog": false, "Replics": [{"Actor": "Amparo", "Replica": "{{words}}"}]}""";

    public static string Quest(string name, string tasks, string more = "")
        => $$"""{"Name": "{{name}}", "QwestTitle": "{{name}}", "Chapter": "test", "Rewards": {"MoneyReward": 100}, {{more}} "Tasks": [{{tasks}}]}""";

    /// <summary>A step that is done at a place north of him.</summary>
    public static string Reach(float z = 300, string more = "") => Task("ReachPointTaskNode", $"\"PointPosition\": [0, 0, {z}]{more}");

    public static string Task(string node, string more = "", string name = "Step")
        => $$"""{"Name": "{{name}}", "Node": "{{node}}"{{(more == "" ? "" : ", " + more)}}}""";

    /// <summary>Puts him there and lets him feel it.</summary>
    public void Stand(Vector3 place)
    {
        Player.Transform.Position = place;
        Play.Advance(0.2f);
    }

    /// <summary>Starts all that is offered, one job with each visit.</summary>
    public void TakeAll()
    {
        for (int letters = GameEventManager.Instance.availableQwests.Count; letters > 0; letters--)
        {
            Stand(Line);
            Stand(default);
        }
    }

    public void Dispose() => stage.Dispose();
}
