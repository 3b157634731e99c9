/*
 * Adds to the hero's body layer what he does off the ground, with the ways into and out of it. Add
 * makes the states of the air first, then hands them to AddLandings, AddFlight and AddRope, which
 * link to them. The layer must already hold the state TreadWater, and grounded must lie in a
 * group, since both are used unchecked.
 */
using RooftopRedline.Engine.Animation;

namespace RooftopRedline.Content;

/// <summary>Jumping, falling, landing, flying, gliding, and along the rope.</summary>
static class AirStates
{
    public static void Add(Layer body, State grounded, HeroClips clips)
    {
        // Transitions from the whole group let him leave the ground from its other states too, not
        // just from grounded.
        var onFoot = grounded.Parent!;
        var inAir = body.Group("InAir");
        var jump = inAir.State("Jump", clips["jump_charged"]);
        var leapLeft = inAir.State("LeapLeft", clips["jump_run_left"]);
        var leapRight = inAir.State("LeapRight", clips["jump_run_right"]);
        // Never the same pose for long: it changes with the speed of his rise and fall.
        var fall = inAir.State("Fall",
            Motion.Along("Jump", (-14, clips.Round("fall_long")), (-6, clips.Round("fall")), (3, clips.Round("jump_air"))));
        var feetFirst = inAir.State("FeetFirst", clips.Round("fall"));
        inAir.State("PushOff", clips["wall_push_off"]).To(fall, 0.3f).After(0.95f);
        fall.To(feetFirst, 0.22f).When("Bracing");
        feetFirst.To(fall, 0.3f).Unless("Bracing");
        jump.Speed = leapLeft.Speed = leapRight.Speed = 0.4f;

        // He has left the ground already: the bent knees are over.
        onFoot.To(leapLeft, 0.08f).Unless("OnGround").Above("Jump", 2).Above("Forward", 0.3f).Below("JumpLeg", 0).From(0.5f);
        // Has no condition on JumpLeg and so fits left leaps as well; it has to stay below the
        // line for those.
        onFoot.To(leapRight, 0.08f).Unless("OnGround").Above("Jump", 2).Above("Forward", 0.3f).From(0.5f);
        onFoot.To(jump, 0.08f).Unless("OnGround").Above("Jump", 2).From(0.7f);
        // With Jump between -1.5 and 2 none of these fires, so a small step down doesn't break his
        // walk.
        onFoot.To(fall, 0.3f).Unless("OnGround").Below("Jump", -1.5f);
        foreach (var start in (State[])[jump, leapLeft, leapRight]) start.To(fall, 0.5f).After(0.95f);

        AddLandings(body, inAir, grounded, clips);
        AddFlight(body, onFoot, inAir, grounded, fall, clips);
        AddRope(body, onFoot, inAir, grounded, fall, clips);
    }

    static void AddLandings(Layer body, Machine inAir, State grounded, HeroClips clips)
    {
        var landings = body.Group("Landings");
        landings.OnGround = true;
        var soft = landings.State("Land", clips["land_soft"]);
        var hard = landings.State("LandHard", clips["land_hard"]);
        var heroic = landings.State("LandHero", clips["land_hero"]);
        inAir.To(body.States.Find(static state => state.Name == "TreadWater")!, 0.25f).When("IsOnWater");
        // Several of these can fit at once, so they go from the narrow case to the wide one. With
        // Jump at -12 the heroic, hard and soft landings may all fit; at -9.5 without superhero
        // landings he runs on if Forward is above 0.2, and else lands softly.
        inAir.To(heroic, 0.08f).When("OnGround").When("UseSuperheroLandings").Below("Jump", -9).From(0.05f);
        inAir.To(hard, 0.06f).When("OnGround").Below("Jump", -10);
        inAir.To(grounded, 0.15f).When("OnGround").Above("Forward", 0.2f);
        inAir.To(soft, 0.08f).When("OnGround");
        soft.To(grounded, 0.2f).After(0.6f);
        // Whoever keeps moving gets out early, at 0.15 instead of 0.6; the hard and heroic
        // landings work the same way.
        soft.To(grounded, 0.2f).Above("Forward", 0.2f).After(0.15f);
        hard.To(grounded, 0.25f).After(0.9f);
        hard.To(grounded, 0.25f).Above("Forward", 0.2f).After(0.4f);
        heroic.To(grounded, 0.3f).Above("Forward", 0.2f).After(0.3f);
        heroic.To(grounded, 0.3f).After(0.9f);
        // Whoever wants to leap on doesn't wait until he has stood up.
        foreach (var landing in (State[])[soft, hard, heroic]) landing.To(grounded, 0.15f).When("Charging").After(0.25f);
    }

    static void AddFlight(Layer body, Machine onFoot, Machine inAir, State grounded, State fall, HeroClips clips)
    {
        const float stick = HeroGraph.Run;
        var flight = body.Group("Flight");
        var hover = flight.State("Hover", Motion.Over("StrafeDir", "Forward", (0, 0, clips.Round("fly_idle")), (0, stick, clips.Round("fly_ahead")),
            (0, -stick, clips.Round("fly_back")), (-stick, 0, clips.Round("fly_left")), (stick, 0, clips.Round("fly_right"))));
        var dash = flight.State("Dash",
            Motion.Along("Turn", (-0.6f, clips.Round("fly_bank_left")), (0, clips.Round("fly")), (0.6f, clips.Round("fly_bank_right"))));
        onFoot.To(hover, 0.3f).When("IsFlying");
        inAir.To(hover, 0.3f).When("IsFlying");
        hover.To(dash, 0.3f).When("Sprint").Above("Forward", 0.3f);
        dash.To(hover, 0.4f).Unless("Sprint");
        // Into the dash above 0.3, but out of it below 0.2: at 0.25 he keeps the state he has and
        // doesn't flicker between the two.
        dash.To(hover, 0.4f).Below("Forward", 0.2f);
        flight.To(grounded, 0.25f).Unless("IsFlying").When("OnGround");
        flight.To(fall, 0.35f).Unless("IsFlying");

        var glide = body.State("Glide",
            Motion.Along("StrafeDir", (-0.8f, clips.Round("glide_left")), (0, clips.Round("glide")), (0.8f, clips.Round("glide_right"))));
        inAir.To(glide, 0.4f).When("Gliding").Unless("Bracing");
        // FeetFirst is looked up by name, so Add has to make it before it calls AddFlight.
        glide.To(body.States.Find(static state => state.Name == "FeetFirst")!, 0.22f).When("Bracing");
        glide.To(fall, 0.4f).Unless("Gliding");
    }

    static void AddRope(Layer body, Machine onFoot, Machine inAir, State grounded, State fall, HeroClips clips)
    {
        var shoot = body.State("RopeShoot", clips["rope_shoot_air"]);
        var fly = body.State("RopeFly", clips.Round("rope_fly"));
        var drag = body.State("RopeDrag", clips["rope_drag"]);
        var fail = body.State("Fail", clips["rope_fail"]);
        drag.OnGround = fail.OnGround = true;
        body.To(shoot, 0.1f).On("ShootRopeFly");
        shoot.To(fly, 0.25f).After(0.7f);
        // Flying may be false during the first half of the shot without ending it; from 0.5 on he
        // falls instead of going on to RopeFly.
        shoot.To(fall, 0.3f).Unless("Flying").After(0.5f);
        fly.To(fall, 0.3f).Unless("Flying");
        foreach (var from in (Machine[])[onFoot, inAir])
        {
            from.To(drag, 0.12f).On("ShootRopeDrag");
            from.To(fail, 0.12f).On("RopeFail");
        }
        drag.To(grounded, 0.25f).After(0.9f);
        fail.To(grounded, 0.25f).After(0.9f);
        // A failed shot can be walked out of from 0.3; the drag has no such way and lasts until
        // 0.9.
        fail.To(grounded, 0.25f).Above("Forward", 0.2f).After(0.3f);
    }
}
