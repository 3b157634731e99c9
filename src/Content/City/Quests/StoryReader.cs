/*
 * Turns the story's JSON into a tree of scene objects, quests with their tasks below them, and the
 * lists that go with it. Read takes the quests in the order of the book, then the crowds, offers
 * and first call, which look up quests in homes or dialogs in chapters. A DataFault thrown deep
 * inside is caught around the quest, crowd or dialog it belongs to, so the rest is still read.
 * Chapters are opened when a dialog of theirs is first asked for, and kept.
 */
namespace RooftopRedline.Content;

/// <summary>
/// Reads the story. Whatever is wrong is reported with its file and line, and only the quest that holds it stays away: those that follow it follow
/// the one before.
/// </summary>
/// <param name="open">Gives the text of a file of the story by its name, nothing if there is none.</param>
sealed class StoryReader(Func<string, string?> open, Action<string> report)
{
    const string Book = "quests";

    static readonly string[] linkMembers = ["NextTask", "PrevTask", "ReturnTask"];
    static readonly string[] places = ["PointPosition", "carSpawnPointPosition"];

    readonly Dictionary<string, Dictionary<string, string>> chapters = [];      // dialogs by name, as JSON text
    /// <summary>
    /// A quest that failed is entered too, but with the object its followers should hang below. If
    /// B follows A and its tasks are faulty, B leads to A, and C, which follows B, hangs below A.
    /// So a quest is there only if its home bears its own name.
    /// </summary>
    readonly Dictionary<string, SceneObject> homes = [];                        // by quest: where those that follow it hang
    readonly Story story = new();
    /// <summary>
    /// One for each name in story.Marks and in the same order: MarkOf uses one index for both.
    /// </summary>
    MarkForMiniMap[] marks = [];

    public Story Read(Func<string[], MarkForMiniMap[]> makeMarks)
    {
        try
        {
            var book = DataNode.Read(open(Book) ?? throw new DataFault($"There is no {FileOf(Book)}."), FileOf(Book));
            story.Start.Transform.Position = book.Get("questnewStartpoint").As<Vector3>();
            // The marks have to be there before the first quest is read, as it may point to one.
            marks = makeMarks(story.Marks = book.Get("MapMarksListTransform").As<string[]>());
            foreach (var quest in book.Get("Quests").Items) Add(quest);
            foreach (var crowd in book["People"]?.Items ?? []) Try(() => AddCrowd(crowd));
            if (book["StartSpontaiousQuest"] is { } offers) Try(() => ReadOffers(offers));
            if (book["FirstCall"] is { } call) Try(() => story.FirstCall = Dialog(call, "chapter1"));
        }
        catch (DataFault fault)
        {
            report(fault.Message);
        }
        return story;
    }

    void Try(Action read)
    {
        try
        {
            read();
        }
        catch (DataFault fault)
        {
            report(fault.Message);
        }
    }

    static string FileOf(string name) => $"assets/Story/{name}.json";

    // ---- quests --------------------------------------------------------------------------------------------------------

    void Add(DataNode entry)
    {
        // Where followers go if this entry fails before its own predecessor is known: to the home
        // of the latest quest.
        var before = homes.Count > 0 ? homes.Last().Value : story.Quests;
        string name = "";
        try
        {
            name = entry.Get("Name").Text;
            if (homes.ContainsKey(name)) throw entry.Get("Name").Fault($"there is another quest called {name}.");
            // Only quests further up are known here, so the book has to list a quest after the one
            // it follows.
            before = entry["Follows"] is not { } follows ? story.Quests : homes.GetValueOrDefault(follows.Text)
                ?? throw follows.Fault($"{name} follows {follows.Text}, which isn't among the quests above it.");
            // Built whole before it is hung up, so a fault halfway leaves no half quest in the
            // tree.
            var quest = BuildQuest(name, entry);
            before.Add(quest);
            homes.Add(name, quest);
        }
        catch (DataFault fault)
        {
            report(fault.Message);
            // TryAdd, as a second quest of the same name must not take the first one's home.
            homes.TryAdd(name, before);
        }
    }

    SceneObject BuildQuest(string name, DataNode entry)
    {
        string chapter = entry.Get("Chapter").Text;
        var node = Make<QwestNode>(entry["Node"]);
        node.AdditionalPointRadius = 1;
        // True tells Fill that the member is dealt with here, even if it is only passed over
        // because it is read elsewhere; false leaves it to Fill.
        entry.Fill(node, (member, value) =>
        {
            if (member == "MMMark") node.MMMark = MarkOf(value);
            else if (IsDialog(member)) value.WriteInto(node, member, _ => Dialog(value, chapter));
            else return member is "Name" or "Node" or "Follows" or "Chapter" or "Thanks" or "Tasks";
            return true;
        });
        if (entry["Thanks"] is { } thanks) node.Rewards.Thanks = thanks.Text;
        node.StartPosition = story.Start.Transform;
        var quest = new SceneObject(name) { node };
        AddTasks(quest, entry.Get("Tasks"), chapter);
        return quest;
    }

    MarkForMiniMap MarkOf(DataNode name)
        => Array.IndexOf(story.Marks, name.Text) is var place and >= 0 ? marks[place] : throw name.Fault($"there is no mark called {name.Text}.");

    void AddTasks(SceneObject quest, DataNode list, string chapter)
    {
        // A task may lead to one further down, so the links wait until all tasks of the quest are
        // there.
        var links = new List<(TaskNode From, string Member, DataNode To)>();
        foreach (var entry in list.Items)
        {
            var node = MakeStep(entry.Get("Node"));
            var task = new SceneObject(entry.Get("Name").Text) { node };
            if (quest.Child(task.Name) != null) throw entry.Fault($"there is another task called {task.Name}.");
            entry.Fill(node, (member, value) =>
            {
                // Fields that the step's class adds go to the step, those it has from BaseTask to
                // the node around it.
                object holder = node is StepNode { Written: var step } && IsItsOwn(step, member) ? step : node;
                // No else follows: the position moves the task's object, and goes into the step as
                // well if that has such a field of its own. Otherwise the last branch counts it as
                // done.
                if (places.Contains(member)) task.Transform.Position = value.As<Vector3>();
                if (linkMembers.Contains(member)) links.Add((node, member, value));
                else if (IsDialog(member)) value.WriteInto(holder, member, _ => Dialog(value, chapter));
                else if (holder != node) value.WriteInto(holder, member, value.As);
                else return places.Contains(member) || member is "Name" or "Node" or "Where";
                return true;
            });
            quest.Add(task);
        }
        if (quest.Children.Count == 0) throw list.Fault($"{quest.Name} has no task.");
        foreach (var (from, member, to) in links)
            to.WriteInto(from, member, _ => quest.Child(to.Text)?.Find<TaskNode>()
                ?? throw to.Fault($"{quest.Name} has no task called {to.Text}, which {from.Object.Name} leads to."));
    }

    /// <summary>What all steps have is written on their node.</summary>
    static bool IsItsOwn(BaseTask step, string member) => step.GetType().GetField(member)?.DeclaringType is { } kind && kind != typeof(BaseTask);

    /// <summary>A task may have a node of its own, which prepares it, or be named itself.</summary>
    static TaskNode MakeStep(DataNode kind) => KindOf(kind)?.IsSubclassOf(typeof(BaseTask)) == true ? new StepNode(Make<BaseTask>(kind)) : Make<TaskNode>(kind);

    /// <summary>
    /// Without a kind it makes a plain T. A named class has to be T or derive from it, and needs a
    /// constructor without parameters.
    /// </summary>
    static T Make<T>(DataNode? kind) where T : class
    {
        var type = kind == null ? typeof(T) : KindOf(kind);
        return type?.IsAssignableTo(typeof(T)) == true ? (T)Activator.CreateInstance(type)!
            : throw kind!.Fault($"there is no {typeof(T).Name} of the kind {kind.Text}.");
    }

    /// <summary>The kinds are the classes of the game with these names.</summary>
    static Type? KindOf(DataNode kind) => typeof(BaseTask).Assembly.GetType($"{typeof(BaseTask).Namespace}.{kind.Text}");

    // ---- dialogs -------------------------------------------------------------------------------------------------------

    /// <summary>Such a field names one of the chapter's.</summary>
    static bool IsDialog(string member) => member.Contains("Dialog", StringComparison.Ordinal);

    /// <summary>
    /// Gives the dialog's JSON text. A chapter is read once, even if it turns out empty, so its
    /// faults aren't reported again for the next dialog.
    /// </summary>
    string Dialog(DataNode name, string chapter)
    {
        if (!chapters.TryGetValue(chapter, out var known)) chapters.Add(chapter, known = ReadChapter(chapter));
        return known.GetValueOrDefault(name.Text) ?? throw name.Fault($"there is no dialog called {name.Text} in {FileOf("Dialogs/" + chapter)}.");
    }

    /// <summary>
    /// A missing file gives an empty chapter without a report; Dialog then throws for the name it
    /// looked for.
    /// </summary>
    Dictionary<string, string> ReadChapter(string chapter)
    {
        var dialogs = new Dictionary<string, string>();
        string file = "Dialogs/" + chapter;
        if (open(file) is { } text)
            Try(() =>
            {
                // The inner Try drops a single dialog, the outer one gives up the chapter if its
                // text can't be read.
                foreach (var entry in DataNode.Read(text, FileOf(file)).Items) Try(() => AddDialog(dialogs, entry));
            });
        return dialogs;
    }

    static void AddDialog(Dictionary<string, string> dialogs, DataNode entry)
    {
        // Parsed only to check it: what is kept is the entry's JSON.
        var dialog = entry.As<Dialog>();
        if (!dialog.HasWords || Array.Exists(dialog.Replics, static line => string.IsNullOrEmpty(line?.Replica)))
            throw entry.Fault($"{dialog.DialogName} has nothing to say, or a line without words.");
        if (!dialogs.TryAdd(dialog.DialogName, entry.Json)) throw entry.Fault($"there is another dialog called {dialog.DialogName}.");
    }

    // ---- the rest ------------------------------------------------------------------------------------------------------

    /// <summary>A quest that stays away needs nobody.</summary>
    void AddCrowd(DataNode entry)
    {
        string quest = entry.Get("For").Text;
        if (!homes.TryGetValue(quest, out var home)) throw entry.Fault($"there is no quest called {quest}.");
        // Its home is then that of an earlier quest or the root, and its own fault has been
        // reported already.
        if (home.Name != quest) return;
        var task = entry.Get("Task");
        var crowd = new QuestCrowd
        {
            Task = home.Child(task.Text)?.Find<TaskNode>() ?? throw task.Fault($"{quest} has no task called {task.Text}."),
            Again = entry.Get("Again").As<float>(),
        };
        foreach (var (who, posts) in entry.Get("Posts").Members)
        {
            if (!CityPeople.All.Any(person => person.Name == who)) throw posts.Fault($"nobody in the city is a {who}.");
            foreach (var post in posts.Items) crowd.Posts.Add((who, new(post.As<float[]>())));
        }
        // Only now, so a fault in any post leaves out the whole crowd.
        story.Crowds.Add(crowd);
    }

    void ReadOffers(DataNode entry) => entry.Fill(story.Offers, (member, value) =>
    {
        switch (member)
        {
            case "spontaneousQuestBranches":
                // Branches that are unknown or stayed away drop out without a report, as their
                // home is missing or bears another name.
                story.Offers.spontaneousQuestBranches = [.. value.Items.Where(branch => homes.GetValueOrDefault(branch.Text)?.Name == branch.Text)
                    .Select(branch => homes[branch.Text])];
                return true;
            case "bunchOfWeaponRewards": story.Weapons = value.As<int[]>(); return true;
            case "bunchOfVehicleRewards": story.Vehicles = value.As<int[]>(); return true;
            default: return member == "Note";
        }
    });
}
