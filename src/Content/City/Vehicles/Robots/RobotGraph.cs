/*
 * Builds three animation graphs from one clip set: moving and striking on foot, changing shape,
 * and falling. Names tie them to other code: clip events such as Footfall, Landed and Locks match
 * methods of HeavySteps, and FallsAgain plays the state Falls. Renaming one side alone breaks the
 * link.
 */
using RooftopRedline.Engine.Animation;

namespace RooftopRedline.Content;

/// <summary>How the car that stands up moves on two legs, and how it gets there.</summary>
static class RobotGraph
{
    const float Breather = 3.4f;                        // seconds after each blow, in which he may get up and away

    static readonly PerWorld<AnimationGraph> onFoot = new(OnFoot), change = new(Unfolding), end = new(Falling);

    public static ClipSet Clips => World.Current.Assets.Get<ClipSet>("Machines/transformer");

    public static AnimationGraph Value => onFoot.Value;
    public static AnimationGraph Change => change.Value;
    public static AnimationGraph End => end.Value;

    static AnimationGraph OnFoot()
    {
        var clips = Clips;
        ClipEvent[] steps = [new(0.02f, "Footfall"), new(0.52f, "Footfall")];
        Clip idle = clips.Looping("idle"), walk = clips.Looping("walk", steps), run = clips.Looping("run", steps), smash = clips["smash"],
            punch = clips["punch"];
        smash.Events = [new(0.48f, "Smash")];
        var body = new AnimationGraph().StartWith("ShootSpeed", 1);
        var layer = body.Layer("Body");
        // Forward blends the three clips: 0.25 lies halfway between idle and walk, 0.75 between
        // walk and run.
        var grounded = layer.State("Grounded", Motion.Along("Forward", (0, idle), (0.5f, walk), (1, run)));
        var strolls = layer.State("Strolls", walk);
        grounded.To(strolls, 0.3f).When("Walk");
        strolls.To(grounded, 0.3f).Unless("Walk");

        State smashes = layer.State("Smash", smash), rests = layer.State("Rests", idle), punches = layer.State("Punch", punch);
        // Stretches one pass of idle to the length of Breather: a clip of 1.7 seconds would run at
        // half speed and take 3.4.
        rests.Speed = idle.Length / Breather;
        punches.Behaviours.Add(static () => new NPCMeleeHitAssistant());
        grounded.To(smashes, 0.15f).When("DoSmash");
        // Melee has to be above -1, so 0 already lets the punch through.
        grounded.To(punches, 0.1f).When("DoMelee").Above("Melee", -1);
        // A smash leads back only by way of Rests, which no blow can leave early, whereas a punch
        // returns straight to Grounded.
        smashes.To(rests, 0.2f).After(0.97f);
        punches.To(grounded, 0.2f).After(0.97f);
        rests.To(grounded, 0.2f).After(1);
        return body;
    }

    /// <summary>Each start plays it from the beginning, backwards too.</summary>
    static AnimationGraph Unfolding()
    {
        var clip = Clips["transform"];
        // Bonnet, wheels, wings and doors.
        clip.Events = [new(0.56f, "Locks"), new(0.63f, "Landed"), new(0.64f, "Locks"), new(0.7f, "Locks"), new(0.8f, "Locks")];
        var graph = new AnimationGraph();
        var layer = graph.Layer("Body");
        // Speed 0 holds the clip still until a change is asked for.
        layer.State("Waits", clip).Speed = 0;
        var changes = layer.State("Changes", clip);
        changes.SpeedBy = RooftopRedline.Engine.Animation.Parameter.Id("SpeedMultipler");
        // Starts from any state, and Again includes Changes itself, so a second trigger restarts a
        // change under way. The blend of 0 makes the cut immediate.
        layer.To(changes, 0).On("Transformating").Again();
        return graph;
    }

    static AnimationGraph Falling()
    {
        var clip = Clips["fall"];
        clip.Events = [new(0.57f, "Landed")];
        var graph = new AnimationGraph();
        // No transition leads back to the beginning, which is why FallsAgain plays this state by
        // name whenever it is enabled.
        graph.Layer("Body").State("Falls", clip);
        return graph;
    }
}
