/*
 * Builds the graph of states that the townspeople's animators share, and swaps single clips for a
 * single person. Build makes the states on foot around "Stand", then hands that state to the Add
 * methods, which hang bench, water, falls, towel and leaps beside them and lead back to it. No
 * pastime links straight to another, so whoever changes from one to the next passes through
 * "Stand".
 */
using RooftopRedline.Engine.Animation;

namespace RooftopRedline.Content;

/// <summary>
/// What people do in a city: "Walk" and "Panic" set them going, "Pastime" says what they do otherwise. They swim where "IsOnWater" holds,
/// and "GetUpFromBack" and "GetUpFromChest" bring them back to their feet.
/// </summary>
static class StreetGraph
{
    static readonly PerWorld<AnimationGraph> graph = new(Build);

    /// <summary>
    /// Pastime.Stand is the state "Stand" itself, and Sit and Sunbathe have groups of their own
    /// with a way to get up, so none of the three belongs in this table.
    /// </summary>
    static readonly (Pastime Pastime, string Clip)[] standing =
    [
        (Pastime.Talk, "stand_talk"), (Pastime.Listen, "stand_listen"), (Pastime.Phone, "stand_phone"), (Pastime.Message, "stand_text_phone"),
        (Pastime.Lean, "lean_wall"), (Pastime.Cheer, "cheer"), (Pastime.Cower, "cower"), (Pastime.HandsUp, "hands_up"),
        (Pastime.Dance, "dance_groove"), (Pastime.Clap, "clap"), (Pastime.PlayBall, "play_ball"),
    ];

    /// <summary>
    /// DialogView also lends this to the hero while he talks, so a change to the pastimes shows on
    /// him too.
    /// </summary>
    public static AnimationGraph Value => graph.Value;

    /// <summary>Everybody walks in a way of his own.</summary>
    public static void Walks(Animator animator, string clip)
    {
        // The swap is made on the animator, not in the graph, which others share.
        if (clip != "walk") animator.Replace(Round("walk"), Round(clip));
    }

    /// <summary>Three who look on must not stand there as one.</summary>
    public static void Listens(Animator animator, string clip)
    {
        if (clip != "stand_listen") animator.Replace(Round("stand_listen"), Round(clip));
    }

    static Clip Round(string name)
    {
        var clip = Once(name);
        clip.Loops = true;
        return clip;
    }

    static Clip Once(string name)
    {
        // The first theme that has the name wins: a clip in "city" hides one of the same name in
        // "move" or "fight".
        foreach (string theme in (string[])["city", "move", "fight"])
            if (World.Current.Assets.Get<ClipSet>($"People/clips_{theme}") is var clips && clips.Names.Contains(name)) return clips[name];
        throw new KeyNotFoundException($"There is no movement named {name}.");
    }

    static AnimationGraph Build()
    {
        var graph = new AnimationGraph();
        var body = graph.Layer("Body");
        var onFoot = body.Group("OnFoot");
        onFoot.OnGround = true;
        var idle = body.Start = onFoot.State("Stand", Round("idle"));
        var walk = onFoot.State("Walk", Round("walk"));
        var panic = onFoot.State("Panic", Round("run_panic"));
        onFoot.To(panic, 0.2f).When("Panic").InStep();
        // With Panic gone and Walk still set, this link and the next both fit. It comes first so
        // that he slows to a walk and does not stop.
        panic.To(walk, 0.4f).Unless("Panic").When("Walk").InStep();
        panic.To(idle, 0.4f).Unless("Panic");
        walk.To(idle, 0.3f).Unless("Walk");
        foreach (var (pastime, clip) in standing)
        {
            // Telephone compares the name of the state with those of Pastime.Phone and
            // Pastime.Message, so it must stay the name of the enum's member.
            var state = onFoot.State(pastime.ToString(), Round(clip));
            idle.To(state, 0.4f).Equal("Pastime", (int)pastime).Unless("Walk");
            Leave(state, idle, pastime);
            // TakenOut keeps the telephone it has made in a field, so the state is given a way to
            // make one, not a single one for everybody on this graph.
            if (pastime is Pastime.Phone or Pastime.Message) state.Behaviours.Add(static () => new Telephone.TakenOut());
        }
        idle.To(walk, 0.3f).When("Walk");
        AddBench(body, idle);
        AddWater(body, onFoot, idle);
        AddFalls(body, idle);
        AddTowel(body, idle);
        AddLeap(body, idle);
        return graph;
    }

    static void AddBench(Layer body, State idle)
    {
        var bench = body.Group("Bench");
        var down = bench.State("SitDown", Once("bench_sit_down"));
        var sit = bench.State("Sit", Round("bench_sit"));
        var up = bench.State("StandUp", Once("bench_stand_up"));
        // Leave sends him off the bench as soon as Walk is set, so without the last condition he
        // could sit down only to get up again.
        idle.To(down, 0.2f).Equal("Pastime", (int)Pastime.Sit).Unless("Walk");
        down.To(sit, 0.2f).After(0.97f);
        Leave(sit, up, Pastime.Sit);
        // The link from OnFoot to "Panic" does not reach this group. He gets up first, and runs
        // once he is back in "Stand".
        sit.To(up, 0.1f).When("Panic");
        up.To(idle, 0.2f).After(0.97f);
    }

    static void AddTowel(Layer body, State idle)
    {
        var towel = body.Group("Towel");
        var lie = towel.State(nameof(Pastime.Sunbathe), Round("sunbathe"));
        var up = towel.State("LeaveTowel", Once("get_up_back"));
        // No clip lies him down, so a longer blend than elsewhere has to do it.
        idle.To(lie, 0.8f).Equal("Pastime", (int)Pastime.Sunbathe).Unless("Walk");
        Leave(lie, up, Pastime.Sunbathe);
        lie.To(up, 0.2f).When("Panic");
        up.To(idle, 0.3f).After(0.97f);
    }

    /// <summary>Out of a car's way until "Landed", and a wave for one that only drives past. Code begins both, and moves him.</summary>
    static void AddLeap(Layer body, State idle)
    {
        var leap = body.Group("Aside");
        var off = leap.State("Leap", Once("jump_run_left"));
        var fly = leap.State("LeapOn", Round("jump_air"));
        var land = leap.State("LeapEnds", Once("land_soft"));
        var stare = leap.State("Stare", Once("startled"));
        off.To(fly, 0.1f).After(0.9f);
        // Leads out of the whole group, so a short leap may land before "LeapOn" has begun.
        leap.To(land, 0.1f).On("Landed");
        land.To(stare, 0.2f).After(0.7f);
        stare.To(idle, 0.3f).After(0.97f);
        var wave = body.State("Wave", Once("wave"));
        wave.OnGround = true;
        wave.To(idle, 0.3f).After(0.95f);
    }

    /// <summary>Whoever has somewhere to go, or something else to do.</summary>
    static void Leave(State state, State next, Pastime pastime)
    {
        // Each of the three links is enough by itself, and Below and Above together mean any other
        // pastime. Somebody who goes from Talk to Phone leaves by one of them for "Stand", where
        // the link that equals Phone takes him on.
        state.To(next, 0.4f).When("Walk");
        state.To(next, 0.4f).Below("Pastime", (int)pastime);
        state.To(next, 0.4f).Above("Pastime", (int)pastime);
    }

    static void AddWater(Layer body, Machine onFoot, State idle)
    {
        var water = body.Group("Water");
        var tread = water.State("TreadWater", Round("tread_water"));
        var swim = water.State("Swim", Round("swim"));
        // Leads from OnFoot only: whoever sits or lies has to get up before he can swim.
        onFoot.To(tread, 0.3f).When("IsOnWater");
        tread.To(swim, 0.4f).When("Walk");
        swim.To(tread, 0.5f).Unless("Walk");
        water.To(idle, 0.3f).Unless("IsOnWater");
    }

    static void AddFalls(Layer body, State idle)
    {
        var fallen = body.Group("Fallen");
        var fromBack = fallen.State("GetUpFromBack", Once("get_up_back"));
        var fromChest = fallen.State("GetUpFromChest", Once("get_up_chest"));
        // Leads from the whole layer, so it takes him out of whatever he was doing, be it on the
        // bench or in the water.
        body.To(fromBack, 0.5f).On("GetUpFromBack").Again();
        body.To(fromChest, 0.5f).On("GetUpFromChest").Again();
        fallen.To(idle, 0.3f).After(0.97f);
    }
}
