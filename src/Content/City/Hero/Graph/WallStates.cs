/*
 * Adds the two short climbs, the wall climb and the step over the edge to the body layer. The
 * short climbs start by trigger from anywhere in the layer, the wall only from the states named in
 * the list. Those are looked up by name, so FootStates and AirStates must have added theirs
 * before.
 */
using RooftopRedline.Engine.Animation;

namespace RooftopRedline.Content;

/// <summary>Over obstacles and up walls.</summary>
static class WallStates
{
    public static void Add(Layer body, State grounded, HeroClips clips)
    {
        const float stick = HeroGraph.Run;
        // Moments in seconds, which HeroClips divides by the length of the clip.
        var low = body.State("ClimbLow", clips["climb_low", (0.05f, "ClimbStart"), (0.85f, "ClimbEnd")]);
        var medium = body.State("ClimbMedium", clips["climb_medium", (0.05f, "ClimbStart"), (1.15f, "ClimbEnd")]);
        body.To(low, 0.12f).On("ClimbLow");
        body.To(medium, 0.12f).On("ClimbMedium");
        low.To(grounded, 0.2f).After(0.97f);
        medium.To(grounded, 0.2f).After(0.97f);

        var wall = body.State("WallClimb", Motion.Over("StrafeDir", "Forward",
            (0, 0, clips.Round("wall_idle")), (0, stick, clips.Round("wall_climb")),
            (0, -stick, clips.Round("wall_down")), (-stick, 0, clips.Round("wall_left")), (stick, 0, clips.Round("wall_right"))));
        wall.SpeedBy = Parameter.Id("ClimbingSpeed");
        wall.Speed = 0.9f;
        var top = body.State("OverEdge", clips["wall_top"]);
        top.Speed = 1.3f;
        // "OverEdge" is in the list too, so the state above must exist before this loop.
        foreach (string from in (string[])["Grounded", "Jump", "LeapLeft", "LeapRight",
            "Fall", "FeetFirst", "Glide", "RopeShoot", "RopeFly", "OverEdge",
            "TreadWater", "Swim", "SwimFast"])
            Named(from).To(wall, 0.2f).When("NearWall").Unless("Flying").Unless("OnGround");
        wall.To(top, 0.1f).On("OverEdge");
        wall.To(Named("PushOff"), 0.08f).On("PushOff").From(0.5f);
        wall.To(grounded, 0.2f).When("OnGround");
        wall.To(Named("Fall"), 0.25f).Unless("NearWall");
        top.To(grounded, 0.25f).After(0.9f);

        // Find gives null for an unknown name and the mark only quiets the compiler, so renaming a
        // state elsewhere breaks the building of the graph here.
        State Named(string name) => body.States.Find(state => state.Name == name)!;
    }
}
