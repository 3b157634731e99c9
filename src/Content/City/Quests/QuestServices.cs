/*
 * Puts together the "Society" object, under which the city's quest components, marks, arrow and
 * crowds hang. The story is read first, since the event manager, the bargains, the first call and
 * the crowds all take their parts from it. While reading, StoryReader calls back for map marks, so
 * their parent has to exist by then.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Everything that the city's quests need.</summary>
static class QuestServices
{
    /// <summary>The runner with the whole story, and what achievements there are.</summary>
    public static SceneObject Build() => Build(static name => World.Current.Assets.Find<string>("Story/" + name));

    /// <param name="open">Gives the text of a file of the story by its name.</param>
    public static SceneObject Build(Func<string, string?> open)
    {
        var world = World.Current;
        var marks = new SceneObject("Quest marks");
        var story = new StoryReader(open, fault => world.Log.Error(fault)).Read(names =>
        {
            // An array, not a lazy Select: that would make fresh marks at each pass, and those
            // handed back wouldn't be those hung under their parent. Mark i belongs to names[i].
            MarkForMiniMap[] made = [.. names.Select(static _ => StartMark())];
            foreach (var (i, mark) in made.Index()) marks.Add(new SceneObject(names[i], isOn: false) { mark });
            return made;
        });
        var goal = new SceneObject("Quest mark", isOn: false) { GoalMark() };
        var arrow = DirectionSign.Build();
        // Off until FirstCall switches it on: at its start if the profile already holds a quest
        // status, otherwise once a quest is resolved.
        var offers = new SceneObject("Calls", isOn: false) { new questTimer() };
        // Marks, goal, arrow and offers are both handed to their users and hung here; a user's
        // reference alone wouldn't put them into this tree.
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
            new StoryHours(),
            new NightFerry(),
            new SilenceTwo(),
            new HummingVan(),
            new BicycleLamp(),
            new LighthouseLamp(),
            new FreeStreets(),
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
        // The holder stays on, since QuestCrowd itself switches its posts on and off with its
        // task.
        foreach (var crowd in story.Crowds) crowds.Add(new SceneObject(crowd.Task.Object.Name) { crowd });
        return crowds;
    }
}
