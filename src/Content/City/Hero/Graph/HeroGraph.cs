using RooftopRedline.Engine.Animation;

namespace RooftopRedline.Content;

/// <summary>All that the hero can do with his body, and how he gets from one movement to the next.</summary>
static class HeroGraph
{
    /// <summary>Shares of the full stick: held half, pushed, and with sprint.</summary>
    public const float Walk = 0.4f, Run = 0.8f, Sprint = 1;

    static readonly PerWorld<AnimationGraph> graph = new(Build);

    public static AnimationGraph Value => graph.Value;

    static AnimationGraph Build()
    {
        var clips = new HeroClips();
        var graph = new AnimationGraph().StartWith("OnGround", 1).StartWith("ShootSpeed", 1).StartWith("GroundedSpeedMultiplier", 1)
            .StartWith("MeleeWeaponAttackSpeed", 1).StartWith("RangedWeaponType", -1);
        var body = graph.Layer("Body");
        var grounded = FootStates.Add(body, clips);
        AirStates.Add(body, grounded, clips);
        WallStates.Add(body, grounded, clips);
        BlowStates.Add(body, grounded, clips, static () => new MeleeHitAssistant());
        RidingStates.Add(body, grounded, clips);
        body.Behaviours.Add(static () => new CarryStates.HandsFree());
        CarryStates.Add(graph.Layer("Carry"), clips);
        CarryStates.AddClubs(body, graph.Layer("Shoulder"), clips);
        ArmStates.Add(graph.Layer("Arms"), clips, static () => new ShootingAssistant());
        return graph;
    }
}
