using Game.Mission.Boss;
using RooftopRedline.Engine.Animation;

namespace RooftopRedline.Content;

/// <summary>How a boss sleeps, gets up, walks, strikes and lies down again. It treads on the spot: its agent moves it.</summary>
static class BossGraph
{
    public const string Wake = "Wake", Turn = "Turn", Hurt = "Hurt";

    const float Still = 1e-4f;                          // a clip that plays so slowly backwards stays at its end

    public static AnimationGraph Build(BossPlan plan, ClipSet clips)
    {
        ClipEvent[] steps = [new(0.02f, nameof(BossPresence.Tread)), new(0.52f, nameof(BossPresence.Tread))];
        Clip idle = clips.Looping("idle"), walk = clips.Looping("walk", steps);
        var graph = new AnimationGraph();
        var body = graph.Layer("Body");
        State asleep = body.Start = body.State("Sleeps", clips["death"]), rises = body.State("Rises", clips["death"]);
        (asleep.Speed, rises.Speed) = (-Still, -1);
        var moves = body.State("Moves", Motion.Over(Turn, "Velocity", (0, 0, idle), (0, plan.Speed, walk), (-1, 0, clips.Looping("turn_left", steps)),
            (1, 0, clips.Looping("turn_right", steps))));
        var strikes = body.State(BossAnimationController.ActionStateName, Twin(idle, BossAnimationController.ActionAnimationClipName));
        var flinches = body.State("Flinches", clips["hurt"]);
        var falls = body.State("Falls", clips["death"]);
        asleep.To(rises, 0.3f).On(Wake);
        rises.To(moves, 0.4f).After(1);
        moves.To(strikes, 0.25f).When("DoAction");
        moves.To(flinches, 0.1f).On(Hurt).Below("Velocity", 0.2f);
        flinches.To(strikes, 0.15f).When("DoAction");
        flinches.To(moves, 0.25f).After(0.9f);
        strikes.To(moves, 0.3f).After(1);
        body.To(falls, 0.2f).When("Die");
        return graph;
    }

    /// <summary>The same movement under another name, which tells where the blows go.</summary>
    static Clip Twin(Clip clip, string name) => new()
    {
        Name = name, Length = clip.Length, Frames = clip.Frames, Turns = clip.Turns, Hips = clip.Hips, Offsets = clip.Offsets, Way = clip.Way,
        Heading = clip.Heading, Left = clip.Left, Right = clip.Right,
    };
}
