/*
 * Builds the animation graph for people who fight or flee. The body layer starts in Grounded, and
 * falling, water, flinching and leaving a vehicle all lead back there, except for the dead.
 * Carrying and arms have layers of their own. The graph is built through PerWorld, and users read
 * it from Value.
 */
using RooftopRedline.Engine.Animation;

namespace RooftopRedline.Content;

/// <summary>How people fight and run: the hero's blows and ways to hold a gun, on legs that know fear.</summary>
static class FightGraph
{
    /// <summary>
    /// Marks along the blend in Grounded: 0.75 lies halfway between walk and run, 1.75 halfway
    /// between run and panic. Aiming knows only the first two.
    /// </summary>
    const float Walk = 0.5f, Run = 1, Panic = 2.5f;         // values of "Forward"

    static readonly PerWorld<AnimationGraph> graph = new(Build);

    public static AnimationGraph Value => graph.Value;

    static AnimationGraph Build()
    {
        var clips = new HeroClips();
        // OnGround starts at 1, or the way to Fall would be open at once.
        var graph = new AnimationGraph()
            .StartWith("OnGround", 1).StartWith("ShootSpeed", 1).StartWith("MeleeWeaponAttackSpeed", 1).StartWith("RangedWeaponType", -1);
        var body = graph.Layer("Body");
        var onFoot = body.Group("OnFoot");
        onFoot.OnGround = true;
        var grounded = body.Start = onFoot.State("Grounded",
            Motion.Along("Forward",
                (0, clips.Round("idle")), (Walk, clips.Round("walk")), (Run, clips.Round("run")), (Panic, clips.Round("run_panic"))));
        var aiming = onFoot.State("Aiming", FootStates.Around(clips, "idle", ("walk", Walk), ("run", Run)));
        grounded.To(aiming, 0.2f).When("Strafe").InStep();
        aiming.To(grounded, 0.2f).Unless("Strafe").InStep();

        // Ways out of a group hold for each state in it, so both Grounded and Aiming can fall or
        // get into water, and both water states lead back to land.
        var fall = body.State("Fall", clips.Round("fall"));
        onFoot.To(fall, 0.3f).Unless("OnGround");
        fall.To(grounded, 0.2f).When("OnGround");
        var water = body.Group("Water");
        var tread = water.State("TreadWater", clips.Round("tread_water"));
        var swim = water.State("Swim", clips.Round("swim"));
        onFoot.To(tread, 0.3f).When("IsOnWater");
        tread.To(swim, 0.4f).When("IsMoving");
        swim.To(tread, 0.5f).Unless("IsMoving");
        water.To(grounded, 0.3f).Unless("IsOnWater");

        ClimbOut(body, grounded, clips, VehicleType.Car, "car", "_left");
        ClimbOut(body, grounded, clips, VehicleType.Motorbike, "motorcycle", "");
        BlowStates.Add(body, grounded, clips, static () => new NPCMeleeHitAssistant());
        AddHits(body, grounded, clips);
        body.Behaviours.Add(static () => new CarryStates.HandsFree());
        CarryStates.Add(graph.Layer("Carry"), clips);
        ArmStates.Add(graph.Layer("Arms"), clips, static () => new NPCShootingAssistant());
        return graph;
    }

    /// <summary>
    /// One state for each side a blow can come from. They are entered from anywhere in the layer,
    /// but only on the ground, and the value of "Struck" picks the clip.
    /// </summary>
    static void AddHits(Layer body, State grounded, HeroClips clips)
    {
        var hurt = body.Group("Hurt");
        hurt.OnGround = true;
        foreach (var (from, clip) in (ReadOnlySpan<(Struck, string)>)
            [(Struck.InFront, "hit"), (Struck.Behind, "hit_back"), (Struck.OnTheLeft, "hit_left"), (Struck.OnTheRight, "hit_right")])
        {
            var state = hurt.State(clip, clips[clip]);
            body.To(state, 0.08f).On("Flinch").Equal("Struck", (int)from).When("OnGround");
            state.To(grounded, 0.2f).After(0.9f);
        }
    }

    /// <summary>From the seat to the street, the dead ones first.</summary>
    static void ClimbOut(Layer body, State grounded, HeroClips clips, VehicleType vehicle, string name, string side)
    {
        // All three share the conditions set in Way. GetOut adds none of its own, so it would suit
        // the dead and the forced too, and has to come last.
        Way("Dead", $"dead_out_{name}").When("DeadInCar");
        Way("Forced", $"force_out_{name}").When("ForceGet");
        Way("GetOut", $"get_out_{name}{side}");

        // Returns the way into the state, not the one out of it, so that the caller can add a
        // condition.
        Transition Way(string state, string clip)
        {
            var way = body.State(state + vehicle, clips[clip]);
            // The dead get no way back to Grounded, or they would stand up after the clip.
            if (state != "Dead") way.To(grounded, 0.25f).After(0.95f);
            // No blend, since he would otherwise be seen sliding from a standing pose into the
            // seat.
            return body.To(way, 0).On("StartInCar").Equal("VehicleType", (int)vehicle);
        }
    }
}
