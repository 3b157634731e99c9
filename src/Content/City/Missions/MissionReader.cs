/*
 * Turns the text of the missions file into a MissionBook. Marks are read first, then bosses, then
 * missions, because a mission looks up its mark and its boss by name among those already read.
 * Each entry runs in a Try of its own, so a DataFault thrown deep inside ends that entry alone and
 * goes to the report. DataNode.Fill sets the plain members, while the callbacks take those that
 * need a lookup or a conversion. A boss also brings its shots and a graph of states, which are
 * checked before it enters the book.
 */
using Game.Mission.Boss;
using Game.Mission.Boss.AI;

namespace RooftopRedline.Content;

/// <summary>
/// Reads the missions and those who wait in them. Whatever is wrong is reported with its file and line,
/// and only the mission that needs it stays away.
/// </summary>
sealed class MissionReader(Action<string> report)
{
    const string File = "assets/Story/missions.json";

    /// <summary>
    /// Book and marks are kept between calls, so one reader serves one text.
    /// </summary>
    readonly MissionBook book = new();
    readonly Dictionary<string, MarkMiniMapConfig> marks = [];

    public MissionBook Read(string text)
    {
        // The outer Try is for faults of the file as a whole. What was read before such a fault
        // stays in the book, which is returned in either case.
        Try(() =>
        {
            var file = DataNode.Read(text, File);
            foreach (var (name, look) in file.Get("Marks").Members) Try(() => marks.Add(name, Mark(look)));
            foreach (var boss in file.Get("Bosses").Items) Try(() => Add(Boss(boss), boss));
            foreach (var mission in file.Get("Missions").Items) Try(() => AddMission(mission));
        });
        return book;
    }

    /// <summary>
    /// Only a DataFault is caught here; any other exception passes on to whoever called Read.
    /// </summary>
    void Try(System.Action read)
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

    static Colour Colour(DataNode name) => PaletteColours.Find(name.Text) ?? throw name.Fault($"the palette has no colour called {name.Text}.");

    // ---- missions ------------------------------------------------------------------------------------------------------

    static MarkMiniMapConfig Mark(DataNode entry)
    {
        var look = new MarkMiniMapConfig();
        // By returning true a callback tells Fill that it has dealt with the member itself; false
        // leaves it to Fill. A colour is written as a palette name, so it is looked up here.
        entry.Fill(look, (member, value) =>
        {
            if (member != nameof(look.IconColor)) return false;
            look.IconColor = Colour(value);
            return true;
        });
        return look;
    }

    /// <summary>
    /// The mission enters the book only after the last check, so a fault on the way leaves no half
    /// of it behind. Of two with the same missionId the first stays and the second is reported.
    /// </summary>
    void AddMission(DataNode entry)
    {
        var (mission, words, echo) = (new SimpleMission(), new MissionWords(), new VictoryEcho());
        entry.Fill(mission, (member, value) =>
        {
            switch (member)
            {
                case nameof(mission.startPosition): mission.startPosition = Place(value); return true;
                case nameof(mission.exitPosition): mission.exitPosition = Place(value); return true;
                case nameof(mission.sceneName): Settle(mission, value); return true;
                case nameof(mission.bossObject): mission.bossObject = TemplateOf(value); return true;
                case nameof(mission.m_MarkMapConfig):
                    mission.m_MarkMapConfig = marks.GetValueOrDefault(value.Text) ?? throw value.Fault($"no mark looks like {value.Text}.");
                    return true;
                case nameof(mission.m_RewardList): mission.m_RewardList.AddRange(value.Items.Select(Reward)); return true;
                case "Words": value.Fill(words); return true;
                case "Echo": value.Fill(echo); return true;
                default: return false;
            }
        });
        if (mission.missionId == "" || book.Missions.GetDefinition(mission.missionId) != null) throw entry.Fault("it needs a missionId of its own.");
        if (mission.bossObject == null || mission.sceneName == "") throw entry.Fault($"{mission.missionId} has no boss, or no arena.");
        mission.Load();
        book.Missions.Add(mission);
        book.Words.Add(mission, words);
        book.Echoes.Add(mission, echo);
    }

    /// <summary>x, y, z, and the direction in degrees.</summary>
    static MissionPoint Place(DataNode value)
        => value.As<float[]>() is [var x, var y, var z, var heading] ? new(new(x, y, z), Rotations.About(Vector3.UnitY, heading))
            : throw value.Fault("a place is x, y, z and a direction in degrees.");

    /// <summary>The arena knows who stands where in it.</summary>
    static void Settle(MissionConfigBase mission, DataNode value)
    {
        // The arena's name also settles where hero and boss stand and which level points there
        // are, so the file needs only the name. An unknown arena costs the whole mission.
        mission.sceneName = value.Text;
        var arena = Arenas.Find(value.Text) ?? throw value.Fault($"there is no arena called {value.Text}.");
        (mission.teleportPosition, mission.bossSpawnPosition) = (arena.Place("hero"), arena.Place("boss"));
        mission.m_LevelPoints = arena.Rounds;
    }

    /// <summary>
    /// The name is looked up now, so a wrong one is reported while reading; the boss itself is
    /// built only when the template calls for it.
    /// </summary>
    Template TemplateOf(DataNode name)
        => book.Bosses.TryGetValue(name.Text, out var plan) ? new(plan.Name, () => BossTemplate.Build(plan))
            : throw name.Fault($"there is no boss called {name.Text}.");

    static MissionReward Reward(DataNode entry)
    {
        var reward = new SimpleReward();
        entry.Fill(reward, (member, value) =>
        {
            if (member != nameof(reward.iconColor)) return false;
            reward.iconColor = Colour(value);
            return true;
        });
        return reward;
    }

    // ---- bosses --------------------------------------------------------------------------------------------------------

    void Add(BossPlan plan, DataNode entry)
    {
        if (!book.Bosses.TryAdd(plan.Name, plan)) throw entry.Fault($"there is another boss called {plan.Name}.");
    }

    /// <summary>
    /// Mind checks attacks against plan.weapons, so the weapons have to be filled before the
    /// AIGraph is read.
    /// </summary>
    static BossPlan Boss(DataNode entry)
    {
        var plan = new BossPlan();
        entry.Fill(plan, (member, value) =>
        {
            switch (member)
            {
                case nameof(plan.HitEntityConfig): Toughen(plan.HitEntityConfig, value); return true;
                case nameof(plan.Shots): AddShots(plan, value); return true;
                case "AIGraph": plan.Mind = Mind(value, plan); return true;
                default: return false;
            }
        });
        // Done after Fill, when both weapons and shots are known, whichever came first. Zip pairs
        // each weapon with its node, so that the fault points at the right entry.
        foreach (var (blow, node) in plan.weapons.Zip(entry.Get("weapons").Items))
            if (!plan.Shots.ContainsKey(blow.m_ShotPrefab)) throw node.Fault($"{plan.Name} has no shot called {blow.m_ShotPrefab}.");
        return plan;
    }

    static void Toughen(HitEntityConfig config, DataNode entry)
        => entry.Fill(config, (member, shares) => member == "Defence" && Defend(config, shares));

    static bool Defend(HitEntityConfig config, DataNode shares)
    {
        // Kinds that the entry doesn't name keep the value they had.
        foreach (var (kind, share) in shares.Members)
        {
            if (!Enum.TryParse<DamageType>(kind, out var type)) throw share.Fault($"there is no DamageType called {kind}.");
            config.m_BaseDefence.SetValue(type, share.As<float>());
        }
        return true;
    }

    /// <summary>Each is made once now, so that a slip of the pen is found before the fight.</summary>
    static void AddShots(BossPlan plan, DataNode shots)
    {
        // Two rounds: the first gives every shot's name a template, the second makes them. So a
        // shot can refer to one that stands further down.
        foreach (var (name, shot) in shots.Members) plan.Shots.Add(name, new(name, () => BossShots.Build(name, shot, plan.Shots)));
        foreach (var shot in shots.Members.Values) BossShots.Make(shot, plan.Shots);
    }

    // ---- what goes on in their heads -----------------------------------------------------------------------------------

    static AIGraph Mind(DataNode entry, BossPlan plan)
    {
        // States are registered by name before any transition is read, so a way may lead to a
        // later state or back to its own. The dictionary keeps the file's order for the nodes.
        var states = new OrderedDictionary<string, (State State, DataNode Entry)>();
        foreach (var state in entry.Get("States").Items)
            if (!states.TryAdd(state.Get("Name").Text, (new() { Name = state.Get("Name").Text }, state)))
                throw state.Fault("there is another state of this name.");
        foreach (var (state, node) in states.Values)
        {
            // A state without actions or transitions gets empty lists.
            state.actions = [.. (node["actions"]?.Items ?? []).Select(action => Act(action, plan))];
            state.transitions = [.. (node["transitions"]?.Items ?? []).Select(way => Way(way, Find))];
        }
        return new() { nodes = [.. states.Values.Select(static known => known.State)], m_StartState = Find(entry.Get(nameof(AIGraph.m_StartState))) };

        // Hands out the very State objects that end up in nodes, so the transitions and the start
        // state point into the same graph.
        State Find(DataNode name)
            => states.TryGetValue(name.Text, out var found) ? found.State : throw name.Fault($"{plan.Name} has no state called {name.Text}.");
    }

    static Game.Mission.Boss.Action Act(DataNode entry, BossPlan plan)
    {
        var action = Make<Game.Mission.Boss.Action>(entry.Get("Action"));
        // "Action" has already chosen the class in Make and is no member to fill, so it is passed
        // over.
        entry.Fill(action, static (member, _) => member == "Action");
        // As uint, -1 becomes 4294967295, so one comparison catches negative numbers too: with
        // three weapons, 0 to 2 pass.
        if (action is AttackAction attack && (uint)attack.indexWeapon >= plan.weapons.Length)
            throw entry.Fault($"{plan.Name} has no weapon {attack.indexWeapon}.");
        return action;
    }

    static Transition Way(DataNode entry, Func<DataNode, State> find)
    {
        var kind = entry.Get("Decision");
        // This one decision comes from BossMinds instead of being made from its class name; the
        // entry's other members are filled in all the same.
        var decision = kind.Text == nameof(SelectPlayerTransformDecision) ? BossMinds.KnowsHero : Make<Decision>(kind);
        entry.Fill(decision, static (member, _) => member is "Decision" or nameof(Transition.trueState) or nameof(Transition.falseState));
        // A side that the entry leaves out stays null; one that is named must exist, or find
        // throws.
        return new()
        {
            decision = decision,
            trueState = entry[nameof(Transition.trueState)] is { } yes ? find(yes) : null,
            falseState = entry[nameof(Transition.falseState)] is { } no ? find(no) : null,
        };
    }

    /// <summary>The kinds are the classes of the game with these names.</summary>
    static T Make<T>(DataNode kind) where T : class
        => typeof(T).Assembly.GetType($"Game.Mission.Boss.AI.{kind.Text}") is { } type && type.IsAssignableTo(typeof(T))
            ? (T)Activator.CreateInstance(type)! : throw kind.Fault($"there is no {typeof(T).Name} called {kind.Text}.");
}
