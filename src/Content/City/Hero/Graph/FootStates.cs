/*
 * Lays the ground of the body layer: the on-foot group, the dead state and the water group.
 * HeroGraph calls Add first, because the returned grounded state is where the other builders send
 * him back to, and its parent is where blows begin. Gaits are blended by the Forward and StrafeDir
 * parameters, at the stick shares that HeroGraph names.
 */
using RooftopRedline.Engine.Animation;

namespace RooftopRedline.Content;

/// <summary>Standing, walking, running, crouching, in water, and dead.</summary>
static class FootStates
{
    /// <returns>The state from which everything begins. Only here he may jump.</returns>
    public static State Add(Layer body, HeroClips clips)
    {
        // Names count here: CarryStates.HandsFree looks for "OnFoot", and WallStates finds
        // Grounded and the swimming states by name. Rename them in both places.
        var onFoot = body.Group("OnFoot");
        onFoot.OnGround = true;
        var grounded = onFoot.State("Grounded", Motion.Along("Forward",
            (0, clips.Round("idle")), (HeroGraph.Walk, clips.Round("walk")),
            (HeroGraph.Run, clips.Round("run")), (HeroGraph.Sprint, clips.Round("sprint"))));
        grounded.SpeedBy = Parameter.Id("GroundedSpeedMultiplier");
        var crouch = onFoot.State("Crouch", Around(clips, "crouch_idle", ("crouch", HeroGraph.Run)));
        var aiming = onFoot.State("Aiming", Around(clips, "idle", ("walk", HeroGraph.Walk), ("run", HeroGraph.Run)));
        body.Start = grounded;

        grounded.To(crouch, 0.25f).When("Crouch").InStep();
        grounded.To(aiming, 0.2f).When("Strafe").InStep();
        crouch.To(grounded, 0.25f).Unless("Crouch").InStep();
        crouch.To(aiming, 0.2f).When("Strafe").InStep();
        aiming.To(grounded, 0.2f).Unless("Strafe").InStep();

        var dead = body.State("Dead", clips["death_back"]);
        // Hung on the layer and not on one state, so that death can break into whatever he is
        // doing.
        body.To(dead, 0.15f).On("Die");
        dead.To(grounded, 0.3f).On("Reset");

        AddWater(body, onFoot, grounded, clips);
        return grounded;
    }

    /// <summary>He keeps looking ahead and goes anywhere.</summary>
    public static Motion Around(HeroClips clips, string still, params (string Gait, float Stick)[] gaits)
    {
        // Sine and cosine of 45 degrees, so slanting steps lie on the same circle as straight
        // ones: walk at 0.4 puts ahead_left at (-0.28, 0.28).
        const float diagonal = 0.7071f;
        var places = new List<(float, float, Clip)> { (0, 0, clips.Round(still)) };
        foreach (var (gait, stick) in gaits)
        {
            // Only the forward crouch has a clip name of its own; its other ways are crouch_left,
            // crouch_back and so on, like those of the other gaits.
            places.Add((0, stick, clips.Round(gait == "crouch" ? "crouch_walk" : gait)));
            foreach (var (way, x, y) in ((string, float, float)[])
                [("ahead_left", -diagonal, diagonal), ("ahead_right", diagonal, diagonal), ("left", -1, 0), ("right", 1, 0), ("back", 0, -1),
                ("back_left", -diagonal, -diagonal), ("back_right", diagonal, -diagonal)])
                places.Add((x * stick, y * stick, clips.Round($"{gait}_{way}")));
        }
        return Motion.Over("StrafeDir", "Forward", [.. places]);
    }

    static void AddWater(Layer body, Machine onFoot, State grounded, HeroClips clips)
    {
        var water = body.Group("Water");
        var tread = water.State("TreadWater", clips.Round("tread_water"));
        // No blend: arms that go full circle have no way in between.
        var swim = water.State("Swim", clips.Round("swim"));
        var fast = water.State("SwimFast", clips.Round("swim_fast"));
        onFoot.To(tread, 0.3f).When("IsOnWater");
        // Going in at 0.15 and out at 0.1 leaves a gap, so a stick that trembles around one value
        // does not flip the state. The fast stroke does the same with 0.9 and 0.85.
        tread.To(swim, 0.4f).Above("Forward", 0.15f);
        swim.To(tread, 0.5f).Below("Forward", 0.1f);
        swim.To(fast, 0.4f).When("Sprint").Above("Forward", 0.9f);
        fast.To(swim, 0.4f).Below("Forward", 0.85f);
        water.To(grounded, 0.3f).Unless("IsOnWater");
    }
}
