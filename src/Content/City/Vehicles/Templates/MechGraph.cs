using RooftopRedline.Engine.Animation;

namespace RooftopRedline.Content;

/// <summary>How a machine gets up, walks, turns and sits down again. Its clips move it.</summary>
static class MechGraph
{
    const float Pace = 1.25f;                           // times that for which the clips were made
    const float Haste = 1.7f;                           // backwards, out of a fight
    const float Still = 0.1f;                           // of the stick
    const float Bend = 47;                              // degrees a second, for a walk in a curve

    static readonly PerWorld<AnimationGraph> walker = new(static () => Build("mech_walker", isSpider: false)),
        spider = new(static () => Build("mech_spider", isSpider: true));

    public static AnimationGraph Walker => walker.Value;
    public static AnimationGraph Spider => spider.Value;

    public static ClipSet Clips(string model) => World.Current.Assets.Get<ClipSet>("Machines/" + model);

    static AnimationGraph Build(string model, bool isSpider)
    {
        var clips = Clips(model);
        var steps = Steps(2, from: 0.02f);
        Clip idle = clips.Looping("idle"), walk = clips.Looping("walk", steps), back = Curve(clips.Looping("back", steps), 0, Haste);
        var run = clips.Looping("walk_fast", isSpider ? Steps(4, from: 0.01f) : steps);
        var graph = new AnimationGraph();
        var body = graph.Layer("Body");
        var parked = body.Start = body.State("Parked", clips["stand_up"]);
        parked.Speed = 0;
        State up = body.State("Up", clips["stand_up"]), down = body.State("Down", clips["sit_down"]);
        // Pulled back all the way one on two legs turns round, and stands when it has done so.
        var walks = body.State("Walks", Motion.Over("Turn", "Forward",
            (0, 0, idle), (0, 0.5f, walk), (0, 1, run), (-0.7f, 0.7f, Curve(run, -Bend)), (0.7f, 0.7f, Curve(run, Bend)),
            (-1, 0, clips.Looping("turn_left", steps)), (1, 0, clips.Looping("turn_right", steps)),
            (0, -0.5f, back), (0, -0.9f, isSpider ? back : idle)));
        walks.Speed = Pace;
        body.To(up, 0.2f).On("Up");
        body.To(down, 0.3f).On("Down");
        up.To(walks, 0.3f).After(1);
        if (isSpider) return graph;

        clips["right90"].Events = Steps(4, from: 0.26f, apart: 0.225f);
        clips["left90"].Events = Steps(4, from: 0.26f, apart: 0.225f, rightFirst: true);
        clips["turn180"].Events = Steps(6, from: 0.19f, apart: 0.15f, rightFirst: true);
        foreach (var (trigger, clip) in (ReadOnlySpan<(string, string)>)[("Right90", "right90"), ("Left90", "left90"), ("Turn180", "turn180")])
        {
            var turn = body.State(trigger, clips[clip]);
            walks.To(turn, 0.2f).On(trigger);
            turn.To(walks, 0.3f).After(1);
        }
        var fires = body.State("Fires", clips.Looping("fire"));
        walks.To(fires, 0.15f).When("MakeShoot").Above("Forward", -Still);
        fires.To(walks, 0.25f).Unless("MakeShoot");
        fires.To(walks, 0.25f).Below("Forward", -Still);           // it fires, too, while it steps back
        return graph;
    }

    /// <summary>When its feet come down, in shares of a clip.</summary>
    static ClipEvent[] Steps(int count, float from, float? apart = null, bool rightFirst = false)
        => [.. Enumerable.Range(0, count).Select(i => new ClipEvent(from + i * (apart ?? 1f / count),
            i % 2 == 0 != rightFirst ? nameof(MechSteps.LeftStep) : nameof(MechSteps.RightStep)))];

    /// <summary>The same steps on a way that bends to the right.</summary>
    static Clip Curve(Clip walk, float degreesPerSecond, float haste = 1)
    {
        var way = new Vector3[walk.Frames];
        var heading = new float[walk.Frames];
        for (int i = 1; i < way.Length; i++)
        {
            heading[i] = degreesPerSecond * walk.Length * Angles.ToRadians * i / (way.Length - 1);
            way[i] = way[i - 1] + Vector3.Transform(walk.Way[i] - walk.Way[i - 1], Quaternion.CreateFromAxisAngle(Vector3.UnitY, heading[i]));
        }
        return new Clip
        {
            Name = walk.Name, Length = walk.Length / haste, Frames = walk.Frames, Loops = true,
            Events = walk.Events, Turns = walk.Turns, Hips = walk.Hips, Way = way, Heading = heading,
            Left = walk.Left, Right = walk.Right,
        };
    }
}
