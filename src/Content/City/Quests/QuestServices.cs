using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Everything that the city's quests need.</summary>
static class QuestServices
{
    // The texts alone: the story itself holds objects of its scene.
    static readonly PerWorld<(Dictionary<string, string> Missed, Dictionary<string, string> Pitch, Dictionary<string, string> Thanks)> words
        = new(static () => ([], [], []));

    /// <summary>What to say when a quest's time is up.</summary>
    public static string MissedWords(string quest) => words.Value.Missed.GetValueOrDefault(quest, "Too late this time");

    /// <summary>What to say for a job that looks for the hero.</summary>
    public static string PitchOf(string quest) => words.Value.Pitch.GetValueOrDefault(quest, "Somebody has a job for you.");

    /// <summary>What somebody has written on the card with its pay.</summary>
    public static string ThanksFor(string title) => words.Value.Thanks.GetValueOrDefault(title, "This was on the Line before you were back.");

    /// <summary>The runner with the whole story, and what achievements there are.</summary>
    public static SceneObject Build() => Build(static name => World.Current.Assets.Find<string>("Story/" + name));

    /// <param name="open">Gives the text of a file of the story by its name.</param>
    public static SceneObject Build(Func<string, string?> open)
    {
        var world = World.Current;
        var marks = new SceneObject("Quest marks");
        var story = new StoryReader(open, fault => world.Log.Error(fault)).Read(names =>
        {
            MarkForMiniMap[] made = [.. names.Select(static _ => StartMark())];
            foreach (var (i, mark) in made.Index()) marks.Add(new SceneObject(names[i], isOn: false) { mark });
            return made;
        });
        words.Value = (story.Missed, story.Pitch, story.Thanks);
        var goal = new SceneObject("Quest mark", isOn: false) { GoalMark() };
        var arrow = DirectionSign.Build();
        var offers = new SceneObject("Calls", isOn: false) { new questTimer() };
        return new("Society")
        {
            new FactionsManager { m_RelationManager = Alliances.Build() },
            new GameEventManager
            {
                questnewStartpoint = story.Start, MMMark = goal.Get<MarkForMiniMap>(), MapMarksListTransform = marks.Transform,
                QwestStartPrefab = QuestPoints.Start, QwestPointPrefab = QuestPoints.OnFoot, QwestVehiclePointPrefab = QuestPoints.ByVehicle,
                questPickUps = QuestItems.All, startSpontaniousQuest = story.Offers, Arrow = arrow.Get<DirectionArrow>(),
                IsOnMission = static () => !MissionServices.Manager.MissionInactive(),
            },
            story.Offers,
            new Bargains(story),
            new WayToVehicle(),
            new StoryPeople(),
            new QuestFinds(),
            new StoryHours(story),
            new NightFerry(),
            new SilenceTwo(),
            new BicycleLamp(),
            new LighthouseLamp(),
            new FreeStreets(story),
            new Refunds(),
            new DialogView(),
            new HeroPortrait(),
            new FirstCall { Dialog = story.FirstCall, Others = offers },
            new SceneObject("Story") { new QwestMaker(), story.Quests },
            marks, goal, story.Start, arrow, offers, Crowds(story), Goals.Build(),
        };
    }

    static MarkForMiniMap StartMark() => new()
    {
        IconImage = "letter", ArrowImage = "letter", Color = Palette.Red, SortLayer = 1.5f, highLight = true,
    };

    static MarkForMiniMap GoalMark() => new() { IconImage = "quest", ArrowImage = "quest", Color = Palette.Red, SortLayer = 1.6f, highLight = true };

    static SceneObject Crowds(Story story)
    {
        var crowds = new SceneObject("Quest people");
        foreach (var crowd in story.Crowds) crowds.Add(new SceneObject(crowd.Task.Object.Name) { crowd });
        return crowds;
    }
}
