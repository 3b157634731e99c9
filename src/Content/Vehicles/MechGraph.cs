using RooftopRedline.Engine.Animation;

namespace RooftopRedline.Content;

/// <summary>How a machine on two legs gets up, walks, turns and sits down again. Its clips move it.</summary>
static class MechGraph
{
    const float Pace = 1.25f;                           // times that for which the clips were made
    const float Bend = 40;                              // degrees for each round of a walk in a curve

    static readonly PerWorld<AnimationGraph> graph = new(Build);

    public static AnimationGraph Value => graph.Value;

    public static ClipSet Clips => World.Current.Assets.Get<ClipSet>("Machines/mech_walker");

    static AnimationGraph Build()
    {
        ClipEvent[] steps = [new(0.02f, "Footfall"), new(0.52f, "Footfall")];
        Clip idle = Clips.Looping("idle"), walk = Clips.Looping("walk", steps), run = Clips.Looping("walk_fast", steps);
        var graph = new AnimationGraph();
        var body = graph.Layer("Body");
        var parked = body.Start = body.State("Parked", Clips["stand_up"]);
        parked.Speed = 0;
        State up = body.State("Up", Clips["stand_up"]), down = body.State("Down", Clips["sit_down"]);
        // Pulled back all the way it turns round, and stands when it has done so.
        var walks = body.State("Walks", Motion.Over("Turn", "Forward",
            (0, 0, idle), (0, 0.5f, walk), (0, 1, run), (-0.7f, 0.7f, Curve(run, -Bend)), (0.7f, 0.7f, Curve(run, Bend)),
            (-1, 0, Clips.Looping("turn_left", steps)), (1, 0, Clips.Looping("turn_right", steps)), (0, -0.5f, Clips.Looping("back", steps)), (0, -0.9f, idle)));
        walks.Speed = Pace;
        body.To(up, 0.2f).On("Up");
        body.To(down, 0.3f).On("Down");
        up.To(walks, 0.3f).After(1);

        foreach (var (trigger, clip) in (ReadOnlySpan<(string, string)>)[("Right90", "right90"), ("Left90", "left90"), ("Turn180", "turn180")])
        {
            var turn = body.State(trigger, Clips[clip]);
            walks.To(turn, 0.2f).On(trigger);
            turn.To(walks, 0.3f).After(1);
        }
        var fires = body.State("Fires", Clips.Looping("fire"));
        walks.To(fires, 0.15f).When("MakeShoot");
        fires.To(walks, 0.25f).Unless("MakeShoot");
        return graph;
    }

    /// <summary>The same steps on a way that bends to the right.</summary>
    static Clip Curve(Clip walk, float degrees)
    {
        var way = new Vector3[walk.Frames];
        var heading = new float[walk.Frames];
        for (int i = 1; i < way.Length; i++)
        {
            heading[i] = degrees * Angles.ToRadians * i / (way.Length - 1);
            way[i] = way[i - 1] + Vector3.Transform(walk.Way[i] - walk.Way[i - 1], Quaternion.CreateFromAxisAngle(Vector3.UnitY, heading[i]));
        }
        return new Clip
        {
            Name = walk.Name, Length = walk.Length, Frames = walk.Frames, Loops = true, Events = walk.Events, Turns = walk.Turns, Hips = walk.Hips, Way = way, Heading = heading,
            Left = walk.Left, Right = walk.Right,
        };
    }
}
